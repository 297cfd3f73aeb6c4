using Lumo.Game.Events;

namespace Lumo.Game.Map;

/// <summary>How the level button celebrates a win, and how crowns come to it.</summary>
internal static class LevelButtonClips
{
    public const string StartParticles = "StartParticles", ChangeLevelText = "ChangeLevelText", StartCrownParticles = "StartCrownParticles";

    public static readonly Part Body = new("Body"), Caption = new("Caption");

    /// <summary>Ducks, jumps with the new number on it, and comes to rest.</summary>
    public static readonly Clip LevelButtonUnlockAnimation = new("LevelButtonUnlockAnimation", 0.85f)
    {
        { Body, Moves.ScaleX, (0, 1), (0.14f, 1.08f), (0.28f, 0.93f), (0.42f, 1.05f), (0.58f, 0.98f), (0.75f, 1) },
        { Body, Moves.ScaleY, (0, 1), (0.14f, 0.84f), (0.28f, 1.16f), (0.42f, 0.95f), (0.58f, 1.03f), (0.75f, 1) },
        { Body, Moves.Y, (0, 0), (0.14f, -0.1f), (0.28f, 0.42f, Ease.OutSine), (0.42f, 0, Ease.InSine), (0.5f, 0.06f), (0.58f, 0) },
        { Caption, Moves.Scale, (0, 1), (0.2f, 1), (0.3f, 1.3f), (0.5f, 1) },
        { 0.2f, ChangeLevelText },
        { 0.2f, StartParticles },
    };

    /// <summary>How a crown comes, by the number of those that are there already.</summary>
    public static readonly IReadOnlyList<Clip> CrownAnimations =
    [
        // the first one brings the plate along, which comes up from behind the button
        Arrival(crown: 1, new Clip("LevelButtonCrownStage1Animation", 1.1f)
        {
            { CrownDisplay.Plate, Moves.Active, (0, 1) },
            { CrownDisplay.Plate, Moves.Y, (0, -0.95f), (0.2f, -0.95f), (0.45f, 0, Ease.OutBack) },
        }),
        Arrival(crown: 2, new Clip("LevelButtonCrownStage2Animation", 1.1f)),
        Arrival(crown: 3, new Clip("LevelButtonCrownStage2Animation", 1.1f)),
        // there is no room for more, so those that are there jump for joy
        Jumps(new Clip("LevelButtonCrownStage3Animation", 1.1f)),
    ];

    /// <summary>A crown appears large above its place, drops into it and springs.</summary>
    private static Clip Arrival(int crown, Clip clip)
    {
        // by then the light of the new level has faded
        const float at = 0.6f, seen = 0.3f;
        var part = CrownDisplay.Crowns[crown - 1];
        clip.Add(part, Moves.Active, (0, 1));
        clip.Add(part, Moves.ScaleX, (seen, 0), (seen + 0.14f, 2.1f, Ease.OutBack), (at, 1, Ease.InSine), (at + 0.07f, 1.3f), (at + 0.2f, 0.92f), (at + 0.34f, 1));
        clip.Add(part, Moves.ScaleY, (seen, 0), (seen + 0.14f, 2.1f, Ease.OutBack), (at, 1, Ease.InSine), (at + 0.07f, 0.7f), (at + 0.2f, 1.12f), (at + 0.34f, 1));
        clip.Add(part, Moves.Y, (seen + 0.14f, 1.5f), (at, 0, Ease.InQuad), (at + 0.07f, -0.06f), (at + 0.2f, 0.05f), (at + 0.34f, 0));
        clip.Add(part, Moves.Angle, (seen, -25), (seen + 0.14f, 12), (at, 0));
        clip.Add(at, StartCrownParticles);
        return clip;
    }

    private static Clip Jumps(Clip clip)
    {
        for (var i = 0; i < CrownDisplay.Crowns.Count; i++)
        {
            var (crown, at) = (CrownDisplay.Crowns[i], 0.35f + 0.1f * i);
            clip.Add(crown, Moves.Y, (at, 0), (at + 0.14f, 0.42f, Ease.OutSine), (at + 0.28f, 0, Ease.InSine), (at + 0.36f, 0.07f), (at + 0.44f, 0));
            clip.Add(crown, Moves.Angle, (at, 0), (at + 0.14f, 14), (at + 0.28f, -8), (at + 0.44f, 0));
        }
        return clip;
    }
}
