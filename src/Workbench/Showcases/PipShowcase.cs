/*
 * Collects the clips of all DogState values and shows each on a figure of its own, with its name
 * beneath, starting it again whenever it completes.
 */
using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>All that Pip does, side by side and again and again.</summary>
internal static class PipShowcase
{
    private const int Columns = 4;

    [Showcase("Pip")]
    private static void Build()
    {
        _ = new SceneObject("Ground") { new Sprite(Picture.White) { Size = new(20, 20), Color = Color.Hex("#5A4FA8"), Order = -1 } }.Enter();
        // Clips that several states share are shown once.
        var clips = Enum.GetValues<DogState>().SelectMany(PipClips.Of).Distinct().ToList();
        // Rows fill from the left and go down: clip 5 is in column 1 of row 1, at x = -1.1 and y =
        // 0.8.
        for (var i = 0; i < clips.Count; i++) Show(clips[i], i % Columns * 2.2f - 3.3f, 4.4f - i / Columns * 3.6f);
    }

    private static void Show(Clip clip, float x, float y)
    {
        var animator = new Animator(clip) { Blend = 0.15f };
        animator.Completed += _ => animator.Play(clip);
        var pip = PipLook.Build();
        pip.Add(animator);
        pip.Add(new SortingGroup());
        _ = new SceneObject(clip.Name, at: new(x, y)) { pip, new SceneObject("Name", at: new(0, -0.3f)) { new Text(clip.Name) { Size = 2.6f } } }.Enter();
        animator.Play(clip);
    }
}
