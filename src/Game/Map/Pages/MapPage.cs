namespace Lumo.Game.Map;

/// <summary>The pages of the map's scene. All but the last lie side by side.</summary>
public enum MapPage { Shop, Lives, Map, Setting, Leaderboard, Social }
