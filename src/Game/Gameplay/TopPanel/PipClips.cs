using static Lumo.Game.Gameplay.PipLook;

namespace Lumo.Game.Gameplay;

/// <summary>What Pip does. Ears, hair and bell come a moment after the head, as they hang on it.</summary>
public static class PipClips
{
    private static readonly Clip Breathe = new Clip("Breathe", 3.2f)
    {
        { Torso, Moves.ScaleY, (0, 1), (0.8f, 1.035f), (1.6f, 1), (2.4f, 1.035f), (3.2f, 1) },
        { Chest, Moves.Y, (0, 0), (0.85f, 0.035f), (1.65f, 0), (2.45f, 0.035f), (3.2f, 0) },
        { Head, Moves.Angle, (0, 0), (1.6f, 2), (3.2f, 0) },
        { Tail, Moves.Angle, (0, 0), (0.8f, 7), (1.6f, 0), (2.4f, 7), (3.2f, 0) },
        { EarRight, Moves.Angle, (0, 12), (2, 12), (2.08f, 24), (2.2f, 10), (2.28f, 18), (2.45f, 12) },
    }.Wearing((0, EyesOpen, MouthSmile), (1.2f, EyesClosed, MouthSmile), (1.33f, EyesOpen, MouthSmile));

    private static readonly Clip LookAbout = new Clip("LookAbout", 3.4f)
    {
        { Torso, Moves.ScaleY, (0, 1), (0.85f, 1.035f), (1.7f, 1), (2.55f, 1.035f), (3.4f, 1) },
        { Chest, Moves.Y, (0, 0), (0.9f, 0.035f), (1.75f, 0), (2.6f, 0.035f), (3.4f, 0) },
        { Face, Moves.X, (0, 0), (0.35f, -0.09f, Ease.InOutQuad), (1.3f, -0.09f), (1.65f, 0.09f, Ease.InOutQuad), (2.6f, 0.09f), (2.95f, 0, Ease.InOutQuad) },
        { Head, Moves.Angle, (0, 0), (0.45f, 4), (1.3f, 4), (1.75f, -5), (2.6f, -5), (3.1f, 0) },
        { Hair, Moves.X, (0, 0), (0.4f, -0.03f), (1.35f, -0.03f), (1.75f, 0.03f), (2.65f, 0.03f), (3.05f, 0) },
        { EarLeft, Moves.Angle, (0, -4), (0.3f, -14), (0.55f, -8), (1.3f, -8), (1.75f, 2), (2.6f, 2), (3.1f, -4) },
        { EarRight, Moves.Angle, (0, 12), (0.45f, 18), (1.3f, 18), (1.7f, 6), (2.6f, 6), (3.1f, 12) },
    }.Wearing((0, EyesOpen, MouthSmile), (0.1f, EyesClosed, MouthSmile), (0.24f, EyesOpen, MouthSmile),
        (1.42f, EyesClosed, MouthSmile), (1.56f, EyesOpen, MouthSmile), (2.7f, EyesClosed, MouthSmile), (2.84f, EyesOpen, MouthSmile));

    /// <summary>Something on the board has caught his eye.</summary>
    private static readonly Clip Wonder = new Clip("Wonder", 2.8f)
    {
        { Torso, Moves.ScaleY, (0, 1), (0.7f, 1.035f), (1.4f, 1), (2.1f, 1.035f), (2.8f, 1) },
        { Chest, Moves.Y, (0, 0), (0.75f, 0.035f), (1.45f, 0), (2.15f, 0.035f), (2.8f, 0) },
        { Face, Moves.X, (0, 0), (0.3f, -0.06f), (2.1f, -0.06f), (2.5f, 0) },
        { Face, Moves.Y, (0, 0), (0.3f, -0.05f), (2.1f, -0.05f), (2.5f, 0) },
        { Head, Moves.Angle, (0, 0), (0.35f, 11, Ease.OutBack), (2.1f, 11), (2.5f, 0) },
        { EarLeft, Moves.Angle, (0, -4), (0.4f, -22, Ease.OutBack), (2.1f, -20), (2.6f, -4) },
        { EarRight, Moves.Angle, (0, 12), (0.45f, 2), (2.1f, 2), (2.6f, 12) },
        { Tail, Moves.Angle, (0, 0), (1, -10), (2.1f, -10), (2.6f, 0) },
    }.Wearing((0, EyesOpen, MouthSmile), (1.3f, EyesClosed, MouthSmile), (1.42f, EyesOpen, MouthSmile));

    private static readonly Clip Wave = new Clip("Wave", 2.6f)
    {
        { Torso, Moves.ScaleY, (0, 1), (0.65f, 1.035f), (1.3f, 1), (1.95f, 1.035f), (2.6f, 1) },
        { Whole, Moves.Angle, (0, 0), (0.3f, 3), (2.1f, 3), (2.5f, 0) },
        { Head, Moves.Angle, (0, 0), (0.35f, 6), (2.1f, 6), (2.5f, 0) },
        { Tail, Moves.Angle, Swings(0, 0.12f, 19, 16) },
        { PawRight, Moves.Active, Hidden(0.1f, 2.3f) },
        { RaisedRight, Moves.Active, Shown(0.1f, 2.3f) },
        { RaisedRight, Moves.X, (0, 0.14f), (0.4f, 0.34f), (2, 0.34f), (2.3f, 0.14f) },
        { RaisedRight, Moves.Angle, (0, 10), (0.4f, 140, Ease.OutBack), (0.62f, 118), (0.84f, 146), (1.06f, 118), (1.28f, 146), (1.5f, 118), (1.72f, 142), (2, 130), (2.3f, 10, Ease.InQuad) },
        { EarLeft, Moves.Angle, (0, -4), (0.4f, -14), (2.1f, -14), (2.5f, -4) },
    }.Wearing((0, EyesOpen, MouthSmile), (0.25f, EyesHappy, MouthOpen), (2.2f, EyesOpen, MouthSmile));

    /// <summary>A rocket: he hops after it.</summary>
    private static readonly Clip Hop = new Clip("Hop", 1.7f)
    {
        { Whole, Moves.ScaleY, (0, 1), (0.12f, 0.88f), (0.26f, 1.08f), (0.5f, 1), (0.62f, 0.9f), (0.76f, 1.06f), (0.95f, 1), (1.06f, 0.94f), (1.2f, 1) },
        { Whole, Moves.Y, (0, 0), (0.12f, 0), (0.34f, 0.18f, Ease.OutQuad), (0.56f, 0, Ease.InQuad), (0.66f, 0), (0.84f, 0.12f, Ease.OutQuad), (1.02f, 0, Ease.InQuad) },
        { Face, Moves.Y, (0, 0), (0.2f, 0.07f), (1.1f, 0.05f), (1.5f, 0) },
        { Head, Moves.Angle, (0, 0), (0.3f, -7), (0.8f, 5), (1.4f, 0) },
        { EarLeft, Moves.Angle, (0, -4), (0.14f, 8), (0.36f, -30), (0.6f, -80), (0.8f, -6), (1.04f, -50), (1.3f, -4, Ease.OutBack) },
        { EarRight, Moves.Angle, (0, 12), (0.14f, -4), (0.36f, 34), (0.6f, 80), (0.8f, 8), (1.04f, 54), (1.3f, 12, Ease.OutBack) },
        { Hair, Moves.Y, (0, 0.75f), (0.34f, 0.75f), (0.58f, 0.82f), (0.74f, 0.73f), (0.95f, 0.75f) },
        { Bell, Moves.Angle, Swings(0.2f, 0.11f, 10, 24) },
        { Tail, Moves.Angle, Swings(0, 0.09f, 17, 20) },
    }.Wearing((0, EyesOpen, MouthOpen), (0.5f, EyesHappy, MouthOpen), (1.45f, EyesOpen, MouthSmile));

    /// <summary>A bomb: he can't look, and then he is glad that he did.</summary>
    private static readonly Clip Cringe = new Clip("Cringe", 1.9f)
    {
        { Whole, Moves.ScaleY, (0, 1), (0.14f, 0.9f), (0.7f, 0.9f), (0.86f, 1.08f), (1.1f, 1) },
        { Whole, Moves.X, (0, 0), (0.2f, 0.015f), (0.26f, -0.015f), (0.32f, 0.015f), (0.38f, -0.015f), (0.44f, 0.015f), (0.5f, -0.015f), (0.56f, 0.015f), (0.62f, -0.015f), (0.7f, 0) },
        { Whole, Moves.Y, (0, 0), (0.72f, 0), (0.94f, 0.14f, Ease.OutQuad), (1.14f, 0, Ease.InQuad) },
        { PawLeft, Moves.Active, Hidden(0.06f, 1.6f) },
        { PawRight, Moves.Active, Hidden(0.06f, 1.6f) },
        { RaisedLeft, Moves.Active, Shown(0.06f, 1.6f) },
        { RaisedRight, Moves.Active, Shown(0.06f, 1.6f) },
        { RaisedLeft, Moves.Angle, (0, -20), (0.16f, -158), (0.7f, -158), (0.86f, -138), (1.35f, -138), (1.6f, -10) },
        { RaisedRight, Moves.Angle, (0, 20), (0.16f, 158), (0.7f, 158), (0.86f, 138), (1.35f, 138), (1.6f, 10) },
        { EarLeft, Moves.Angle, (0, -4), (0.16f, 14), (0.7f, 14), (1, -40), (1.3f, -4, Ease.OutBack) },
        { EarRight, Moves.Angle, (0, 12), (0.16f, -12), (0.7f, -12), (1, 44), (1.3f, 12, Ease.OutBack) },
        { Tail, Moves.Angle, Swings(0.7f, 0.09f, 11, 20) },
    }.Wearing((0, EyesClosed, MouthWorried), (0.74f, EyesHappy, MouthOpen), (1.6f, EyesOpen, MouthSmile));

    /// <summary>A disco ball: he dances.</summary>
    private static readonly Clip Dance = new Clip("Dance", 2.4f)
    {
        { Whole, Moves.Angle, (0, 0), (0.22f, 9), (0.66f, -9), (1.1f, 9), (1.54f, -9), (1.98f, 7), (2.3f, 0) },
        { Whole, Moves.Y, Beats(0, 0.22f, 10, 0.12f) },
        { Head, Moves.Angle, (0, 0), (0.3f, -12), (0.74f, 12), (1.18f, -12), (1.62f, 12), (2.06f, -8), (2.35f, 0) },
        { PawLeft, Moves.Active, Hidden(0.1f, 2.2f) },
        { PawRight, Moves.Active, Hidden(0.1f, 2.2f) },
        { RaisedLeft, Moves.Active, Shown(0.1f, 2.2f) },
        { RaisedRight, Moves.Active, Shown(0.1f, 2.2f) },
        { RaisedLeft, Moves.Angle, (0, -20), (0.22f, -60), (0.66f, -150), (1.1f, -60), (1.54f, -150), (1.98f, -60), (2.2f, -10) },
        { RaisedRight, Moves.Angle, (0, 20), (0.22f, 150), (0.66f, 60), (1.1f, 150), (1.54f, 60), (1.98f, 150), (2.2f, 10) },
        { EarLeft, Moves.Angle, (0, -4), (0.32f, -26), (0.76f, 6), (1.2f, -26), (1.64f, 6), (2.08f, -18), (2.35f, -4) },
        { EarRight, Moves.Angle, (0, 12), (0.32f, -4), (0.76f, 32), (1.2f, -4), (1.64f, 32), (2.08f, 4), (2.35f, 12) },
        { Bell, Moves.Angle, Swings(0, 0.22f, 10, 20) },
        { Tail, Moves.Angle, Swings(0, 0.11f, 20, 20) },
    }.Wearing((0, EyesHappy, MouthOpen), (2.25f, EyesOpen, MouthSmile));

    private static readonly Clip Nod = new Clip("Nod", 0.9f)
    {
        { Head, Moves.Y, (0, 0.8f), (0.14f, 0.73f), (0.3f, 0.82f), (0.46f, 0.75f), (0.64f, 0.8f) },
        { Face, Moves.Y, (0, 0), (0.14f, -0.07f), (0.3f, 0.03f), (0.46f, -0.06f), (0.66f, 0) },
        { Hair, Moves.Y, (0, 0.75f), (0.18f, 0.77f), (0.34f, 0.73f), (0.5f, 0.77f), (0.7f, 0.75f) },
        { EarLeft, Moves.Angle, (0, -4), (0.18f, -20), (0.34f, 4), (0.5f, -16), (0.72f, -4) },
        { EarRight, Moves.Angle, (0, 12), (0.18f, 28), (0.34f, 4), (0.5f, 24), (0.72f, 12) },
        { Bell, Moves.Angle, Swings(0.1f, 0.12f, 6, 18) },
        { Tail, Moves.Angle, Swings(0, 0.1f, 8, 18) },
    }.Wearing((0, EyesHappy, MouthOpen), (0.7f, EyesOpen, MouthSmile));

    /// <summary>Few moves are left. He looks over to their lantern.</summary>
    private static readonly Clip Worry = new Clip("Worry", 2.8f)
    {
        { Torso, Moves.ScaleY, (0, 1), (0.3f, 0.97f), (0.6f, 1.02f), (0.9f, 0.97f), (1.2f, 1.02f), (1.5f, 0.97f), (1.8f, 1.02f), (2.1f, 0.97f), (2.5f, 1) },
        { Head, Moves.Y, (0, 0.8f), (0.35f, 0.73f), (2.3f, 0.73f), (2.7f, 0.8f) },
        { Head, Moves.Angle, (0, 0), (0.35f, 6), (2.3f, 5), (2.7f, 0) },
        { Face, Moves.X, (0, 0), (0.3f, -0.1f), (1.2f, -0.1f), (1.4f, 0), (1.6f, -0.1f), (2.3f, -0.1f), (2.7f, 0) },
        { EarLeft, Moves.Angle, (0, -4), (0.4f, 13), (2.3f, 13), (2.7f, -4) },
        { EarRight, Moves.Angle, (0, 12), (0.4f, -13), (2.3f, -13), (2.7f, 12) },
        { PawLeft, Moves.Active, Hidden(0.15f, 2.5f) },
        { RaisedLeft, Moves.Active, Shown(0.15f, 2.5f) },
        { RaisedLeft, Moves.X, (0, -0.14f), (0.4f, -0.2f), (2.2f, -0.2f), (2.5f, -0.14f) },
        { RaisedLeft, Moves.Y, (0, 0.62f), (0.4f, 0.5f), (2.2f, 0.5f), (2.5f, 0.62f) },
        { RaisedLeft, Moves.Angle, (0, -10), (0.4f, -168), (0.8f, -160), (1.2f, -168), (1.6f, -160), (2.2f, -168), (2.5f, -10) },
        { Tail, Moves.Angle, (0, 0), (0.4f, -28), (2.3f, -28), (2.7f, 0) },
    }.Wearing((0, EyesOpen, MouthWorried), (1.3f, EyesClosed, MouthWorried), (1.42f, EyesOpen, MouthWorried), (2.6f, EyesOpen, MouthSmile));

    private static readonly Clip Grieve = new Clip("Grieve", 3)
    {
        { Torso, Moves.ScaleY, (0, 1), (0.5f, 0.95f), (3, 0.95f) },
        { Head, Moves.Y, (0, 0.8f), (0.2f, 0.84f), (0.7f, 0.66f), (3, 0.66f) },
        { Head, Moves.Angle, (0, 0), (0.7f, 6), (1.7f, 6), (2, 3), (2.3f, 6) },
        { Face, Moves.Y, (0, 0), (0.7f, -0.06f), (3, -0.06f) },
        { EarLeft, Moves.Angle, (0, -4), (0.8f, 14), (3, 14) },
        { EarRight, Moves.Angle, (0, 12), (0.8f, -14), (3, -14) },
        { Tail, Moves.Angle, (0, 0), (0.7f, -35), (3, -35) },
        { Tear, Moves.Active, Shown(1.1f, 2.6f) },
        { Tear, Moves.Y, (1.1f, 0.25f), (1.5f, 0.2f), (2.5f, -0.18f, Ease.InQuad) },
        { Tear, Moves.Alpha, (1.1f, 0), (1.3f, 1), (2.2f, 1), (2.5f, 0) },
    }.Wearing((0, EyesSad, MouthSad));

    /// <summary>There is hope again: he shakes the sadness off.</summary>
    private static readonly Clip Recover = new Clip("Recover", 1.8f)
    {
        { Head, Moves.Y, (0, 0.7f), (0.3f, 0.76f), (0.8f, 0.8f) },
        { Head, Moves.Angle, (0, 0), (0.12f, 13), (0.24f, -13), (0.36f, 13), (0.48f, -13), (0.6f, 10), (0.76f, 0) },
        { Hair, Moves.X, (0, 0), (0.16f, -0.07f), (0.28f, 0.07f), (0.4f, -0.07f), (0.52f, 0.07f), (0.68f, 0) },
        { EarLeft, Moves.Angle, (0, 10), (0.16f, -44), (0.28f, 26), (0.4f, -44), (0.52f, 26), (0.68f, -30), (1, -4, Ease.OutBack) },
        { EarRight, Moves.Angle, (0, -10), (0.16f, -26), (0.28f, 44), (0.4f, -26), (0.52f, 44), (0.68f, 0), (1, 12, Ease.OutBack) },
        { Whole, Moves.ScaleY, (0, 1), (0.7f, 1), (0.82f, 0.9f), (0.96f, 1.06f), (1.2f, 1) },
        { Whole, Moves.Y, (0, 0), (0.82f, 0), (1.04f, 0.16f, Ease.OutQuad), (1.26f, 0, Ease.InQuad) },
        { Tail, Moves.Angle, Swings(0.7f, 0.1f, 9, 20) },
    }.Wearing((0, EyesClosed, MouthWorried), (0.72f, EyesHappy, MouthOpen), (1.6f, EyesOpen, MouthSmile));

    private static readonly Clip Cheer = new Clip("Cheer", 2.8f)
    {
        { Whole, Moves.ScaleY, (0, 1), (0.12f, 0.86f), (0.28f, 1.1f), (0.58f, 0.9f), (0.74f, 1.1f), (1.04f, 0.9f), (1.2f, 1.1f), (1.5f, 0.9f), (1.7f, 1) },
        { Whole, Moves.Y, (0, 0), (0.14f, 0), (0.36f, 0.2f, Ease.OutQuad), (0.58f, 0, Ease.InQuad), (0.82f, 0.2f, Ease.OutQuad), (1.04f, 0, Ease.InQuad), (1.28f, 0.2f, Ease.OutQuad), (1.5f, 0, Ease.InQuad) },
        { Head, Moves.Angle, (0, 0), (0.36f, 8), (0.82f, -8), (1.28f, 8), (1.7f, 0) },
        { PawLeft, Moves.Active, Hidden(0.1f, 2.6f) },
        { PawRight, Moves.Active, Hidden(0.1f, 2.6f) },
        { RaisedLeft, Moves.Active, Shown(0.1f, 2.6f) },
        { RaisedRight, Moves.Active, Shown(0.1f, 2.6f) },
        { RaisedLeft, Moves.Angle, (0, -20), (0.3f, -150), (0.58f, -110), (0.82f, -150), (1.04f, -110), (1.28f, -150), (1.6f, -142), (2.3f, -142), (2.6f, -10) },
        { RaisedRight, Moves.Angle, (0, 20), (0.3f, 150), (0.58f, 110), (0.82f, 150), (1.04f, 110), (1.28f, 150), (1.6f, 142), (2.3f, 142), (2.6f, 10) },
        { EarLeft, Moves.Angle, (0, -4), (0.36f, -24), (0.6f, -80), (0.82f, -10), (1.06f, -80), (1.28f, -10), (1.52f, -70), (1.8f, -4, Ease.OutBack) },
        { EarRight, Moves.Angle, (0, 12), (0.36f, 28), (0.6f, 80), (0.82f, 14), (1.06f, 80), (1.28f, 14), (1.52f, 72), (1.8f, 12, Ease.OutBack) },
        { Bell, Moves.Angle, Swings(0.2f, 0.11f, 16, 24) },
        { Tail, Moves.Angle, Swings(0, 0.09f, 28, 22) },
    }.Wearing((0, EyesHappy, MouthOpen), (2.6f, EyesOpen, MouthSmile));

    /// <summary>What he may do in a state; where there are several, he takes one by chance.</summary>
    public static IReadOnlyList<Clip> Of(DogState state) => state switch
    {
        DogState.Idle => [Breathe, Breathe, LookAbout, Wonder],
        DogState.SpecialIdle => [Wave],
        DogState.Rocket => [Hop],
        DogState.Bomb => [Cringe],
        DogState.Disco => [Dance],
        DogState.PreDie => [Worry],
        DogState.Die => [Grieve],
        DogState.Relive => [Recover],
        DogState.Success => [Cheer],
        DogState.TargetChange => [Nod],
        _ => [],
    };

    // ---- words for the clips above

    /// <summary>Changes eyes and mouth at some times, the first one at the start.</summary>
    private static Clip Wearing(this Clip clip, params (float Time, Part Eyes, Part Mouth)[] faces)
    {
        foreach (var part in faces.SelectMany(static face => (Part[])[face.Eyes, face.Mouth]).Append(EyesOpen).Append(MouthSmile).Distinct())
            clip.Add(part, Moves.Active, Switched([.. faces.Select(face => (face.Time, face.Eyes == part || face.Mouth == part))]));
        return clip;
    }

    private static ClipKey[] Shown(float from, float to) => Switched((0, false), (from, true), (to, false));

    private static ClipKey[] Hidden(float from, float to) => Switched((0, true), (from, false), (to, true));

    /// <summary>Each value holds until the next one.</summary>
    private static ClipKey[] Switched(params (float Time, bool On)[] values) =>
        [.. values.SelectMany((value, i) => (ClipKey[])[(value.Time - 0.001f, values[Math.Max(0, i - 1)].On ? 1 : 0), (value.Time, value.On ? 1 : 0)])];

    /// <summary>To and fro, calming down.</summary>
    private static ClipKey[] Swings(float start, float seconds, int count, float angle) =>
    [
        (start, 0),
        .. Enumerable.Range(1, count).Select(i => new ClipKey(start + i * seconds, i == count ? 0 : (i % 2 == 0 ? -angle : angle) * (1 - 0.5f * i / count))),
    ];

    /// <summary>Up and down, so many times.</summary>
    private static ClipKey[] Beats(float start, float seconds, int count, float height) =>
        [.. Enumerable.Range(0, count + 1).Select(i => new ClipKey(start + i * seconds, i % 2 * height, i % 2 == 0 ? Ease.InQuad : Ease.OutQuad))];
}
