namespace Lumo.Game.Events;

/// <summary>A plate with the player's crowns, where a level is about to begin. Without crowns it isn't there.</summary>
public sealed class CrownDisplay : Component
{
    private const float Height = 0.72f;

    /// <summary>What clips move: the plate with all that is on it, and each crown.</summary>
    public static readonly Part Plate = new("Plate");

    public static readonly IReadOnlyList<Part> Crowns = [new("Crown 1"), new("Crown 2"), new("Crown 3")];

    private readonly SceneObject _plate = new("Plate", part: Plate) { Kit.Stretched(Art.Ui.Pill, default, new(3.1f, 1)), CrownRow.Build(0, new(0, 0.03f), Height) };
    private readonly SceneObject[] _crowns = new SceneObject[CrownRow.Places];

    /// <param name="at">Its middle.</param>
    /// <param name="crownStage">Crowns at first.</param>
    public static CrownDisplay Build(Vector2 at, int crownStage = 0)
    {
        var display = new CrownDisplay();
        for (var i = 0; i < CrownRow.Places; i++)
        {
            display._crowns[i] = new SceneObject("Crown", part: Crowns[i]) { ItemPictures.Draw(Art.Ui.Crown, default, Height) };
            display._plate.Add(new SceneObject("Place", at: CrownRow.PlaceOf(i, Height) + new Vector2(0, 0.03f)) { display._crowns[i] });
        }
        display.PrepareCrown(crownStage);
        _ = new SceneObject("CrownDisplay", at: at) { display, display._plate };
        return display;
    }

    public void PrepareCrown(int crownStage)
    {
        _plate.Active = crownStage > 0;
        for (var i = 0; i < _crowns.Length; i++) _crowns[i].Active = i < crownStage;
    }

    /// <summary>Where a crown lies, in the world.</summary>
    public Vector3 PlaceOf(int crown) => _crowns[crown - 1].Parent!.Position;
}
