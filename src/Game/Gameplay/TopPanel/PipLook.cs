namespace Lumo.Game.Gameplay;

/// <summary>Pip the puppy, a paper doll of many parts. What he does with them stands in <see cref="PipClips"/>.</summary>
public static class PipLook
{
    // what turns and moves
    public static readonly Part Whole = new("whole"), Torso = new("torso"), Chest = new("chest"), Tail = new("tail"), Bell = new("bell");
    public static readonly Part Head = new("head"), Face = new("face"), Hair = new("hair"), EarLeft = new("left ear"), EarRight = new("right ear");

    /// <summary>Paws hang behind the collar. One that is raised before the face is another picture of it.</summary>
    public static readonly Part PawLeft = new("left paw"), PawRight = new("right paw"), RaisedLeft = new("raised left paw"), RaisedRight = new("raised right paw");

    // one of each is seen
    public static readonly Part EyesOpen = new("open eyes"), EyesClosed = new("closed eyes"), EyesHappy = new("happy eyes"), EyesSad = new("sad eyes");
    public static readonly Part MouthSmile = new("smile"), MouthOpen = new("open mouth"), MouthWorried = new("worried mouth"), MouthSad = new("sad mouth");

    public static readonly Part Tear = new("tear");

    /// <summary>He sits on the point that his object is at.</summary>
    public static SceneObject Build() => new("Pip")
    {
        new SceneObject("Whole", part: Whole)
        {
            Draw(Art.Figures.PipTail, 0, Tail, new(0.41f, 0.45f)),
            Draw(Art.Figures.PipBody, 1, Torso, new(0, 0.05f)),
            new SceneObject("Chest", part: Chest)
            {
                Draw(Art.Figures.PipPawLeft, 2, PawLeft, new(-0.11f, 0.6f)),
                Draw(Art.Figures.PipPawRight, 3, PawRight, new(0.11f, 0.6f)),
                Draw(Art.Figures.PipCollar, 4, null, new(0, 0.72f)),
                Draw(Art.Figures.PipBell, 5, Bell, new(0, 0.7f)),
                BuildHead(),
                Draw(Art.Figures.PipPawLeft, 20, RaisedLeft, new(-0.3f, 0.64f), shown: false),
                Draw(Art.Figures.PipPawRight, 21, RaisedRight, new(0.3f, 0.64f), shown: false),
            },
        },
    };

    private static SceneObject BuildHead()
    {
        // the parts' places are those in the whole figure
        var neck = new Vector2(0, 0.8f);
        return new SceneObject("Head", at: neck, part: Head)
        {
            Draw(Art.Figures.PipHead, 6, null, Vector2.Zero),
            Draw(Art.Figures.PipEarLeft, 7, EarLeft, new Vector2(-0.42f, 1.6f) - neck, angle: -4),
            Draw(Art.Figures.PipEarRight, 8, EarRight, new Vector2(0.42f, 1.6f) - neck, angle: 12),
            new SceneObject("Face", part: Face)
            {
                Draw(Art.Figures.PipEyesOpen, 9, EyesOpen, new Vector2(0, 1.18f) - neck),
                Draw(Art.Figures.PipEyesClosed, 9, EyesClosed, new Vector2(0, 1.18f) - neck, shown: false),
                Draw(Art.Figures.PipEyesHappy, 9, EyesHappy, new Vector2(0, 1.18f) - neck, shown: false),
                Draw(Art.Figures.PipEyesSad, 9, EyesSad, new Vector2(0, 1.18f) - neck, shown: false),
                Draw(Art.Figures.PipMouthSmile, 10, MouthSmile, new Vector2(0, 0.91f) - neck),
                Draw(Art.Figures.PipMouthOpen, 10, MouthOpen, new Vector2(0, 0.91f) - neck, shown: false),
                Draw(Art.Figures.PipMouthWorried, 10, MouthWorried, new Vector2(0, 0.91f) - neck, shown: false),
                Draw(Art.Figures.PipMouthSad, 10, MouthSad, new Vector2(0, 0.91f) - neck, shown: false),
                Draw(Art.Figures.PipNose, 11, null, new Vector2(0, 1.04f) - neck),
                Draw(Art.Figures.PipTear, 13, Tear, new Vector2(-0.3f, 1.05f) - neck, shown: false),
            },
            Draw(Art.Figures.PipHair, 12, Hair, new Vector2(0, 1.55f) - neck),
        };
    }

    private static SceneObject Draw(Picture picture, int order, Part? part, Vector2 at, float angle = 0, bool shown = true) =>
        new(picture.Name, at: at, angle: angle, part: part, active: shown) { new Sprite(picture) { Order = order } };
}
