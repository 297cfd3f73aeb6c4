namespace Lumo.Tables;

/// <summary>A song and where it is heard. Those of one scene take turns, level after level.</summary>
public sealed class UDataSoundProp : UDataBase
{
    /// <summary>"Map" or "GamePlay".</summary>
    public string Scene { get; init; } = "";

    /// <summary>How loud it is, from 0 to 1.</summary>
    public float Volume { get; init; } = 1;

    public override IEnumerable<string> FindFaults()
    {
        if (Name.Length == 0) yield return "it names no song";
        if (Scene is not ("Map" or "GamePlay")) yield return $"\"{Scene}\" is no scene with songs; there are \"Map\" and \"GamePlay\"";
        if (Volume is not (>= 0 and <= 1)) yield return "a volume lies between 0 and 1";
    }
}
