using System.Numerics;
using Lumo.Engine;

namespace Lumo.Desktop;

/// <summary>What a tour can do. Each step gives numbers of frames to let pass before it goes on.</summary>
internal static class TourSteps
{
    private const string Known =
        "wait 2, tap 0.5 0.8, drag 0.5 0.8 0.5 0.2 0.4, play, key Escape, type TEXT, size 1080 1920, shot map.png, quit";

    /// <summary>In pixels; graphics cards draw no larger pictures.</summary>
    private const int LongestSide = 16384;

    /// <summary>Reads one line without doing anything yet, so that a mistyped one shows at once.</summary>
    public static Func<GameWindow, IEnumerable<int>> Read(string line)
    {
        var words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        var rest = words.Length > 1 ? words[1] : "";
        var numbers = Array.ConvertAll(rest.Split(' ', StringSplitOptions.RemoveEmptyEntries),
            static word => float.TryParse(word, out var number) && float.IsFinite(number) && number >= 0 ? number : float.NaN);
        if (numbers.Contains(float.NaN)) numbers = [];
        return (words[0], numbers) switch
        {
            ("wait", [var seconds]) => _ => [Frames(seconds)],
            ("tap", [<= 1 and var x, <= 1 and var y]) => window => Tap(window, new(x, y)),
            ("drag", [<= 1 and var x, <= 1 and var y, <= 1 and var toX, <= 1 and var toY, var seconds]) => window => Drag(window, new(x, y), new(toX, toY), seconds),
            ("size", [> 0 and var width, > 0 and var height]) => window => Resize(window, new(width, height)),
            ("key", _) when Enum.TryParse<Key>(rest, out var key) && key.ToString() == rest => window => Do(() => window.Input.Press(key)),
            ("type", _) when rest.Length > 0 => window => Do(() => window.Input.Type(rest)),
            ("shot", _) when rest.Length > 0 => window => Do(() => window.Shoot(rest)),
            ("play", _) when rest.Length == 0 => TourPlayer.Play,
            ("quit", _) when rest.Length == 0 => window => Do(window.Quit),
            _ => throw new Refusal($"there is no such step. Steps look like these: {Known}"),
        };
    }

    private static IEnumerable<int> Do(Action action)
    {
        action();
        yield return 1;
    }

    private static IEnumerable<int> Tap(GameWindow window, Vector2 at)
    {
        window.Touch(at);
        window.Input.Press(window.ToGame(at));
        yield return 4;
        window.Input.Release(window.ToGame(at));
        yield return 1;
    }

    private static IEnumerable<int> Drag(GameWindow window, Vector2 from, Vector2 to, float seconds)
    {
        window.Touch(from);
        window.Input.Press(window.ToGame(from));
        yield return 1;
        var frames = Frames(seconds);
        for (var frame = 1; frame <= frames; frame++)
        {
            window.Input.Move(window.ToGame(Vector2.Lerp(from, to, (float)frame / frames)));
            yield return 1;
        }
        window.Input.Release(window.ToGame(to));
        yield return 1;
    }

    private static IEnumerable<int> Resize(GameWindow window, Vector2 size)
    {
        if (MathF.Max(size.X, size.Y) > LongestSide) throw new Refusal($"a window has at most {LongestSide} pixels a side");
        window.Size = size;
        for (var frame = 0; frame < World.StepsPerSecond; frame++)
        {
            yield return 1;
            if (window.Size == size) yield break;
        }
        throw new Refusal($"the window has become {window.Size.X} x {window.Size.Y}");
    }

    private static int Frames(float seconds) => Math.Max(1, (int)MathF.Round(seconds * World.StepsPerSecond));
}
