namespace Lumo.Game.Scenes;

/// <summary>The map, as the rest of the game knows it.</summary>
public sealed class MapManager : Component
{
    private static readonly WorldValue<MapManager?> _instance = new();

    /// <summary>The one of the current scene, or null on other scenes.</summary>
    public static MapManager? Instance => _instance.Value is { Destroyed: false } manager ? manager : null;

    public bool IsMapReady => true;

    protected override void OnWake() => _instance.Value = this;
}
