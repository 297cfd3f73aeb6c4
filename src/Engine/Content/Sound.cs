namespace Lumo.Engine;

/// <summary>A packaged sound or song. Its length is known without loading it.</summary>
/// <param name="Name">For example "ClassicExplode2" or "Musics/map1".</param>
/// <param name="File">Path below the content folder.</param>
/// <param name="Seconds">Playing time.</param>
public sealed record Sound(string Name, string File, float Seconds);
