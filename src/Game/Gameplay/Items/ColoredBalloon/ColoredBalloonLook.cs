namespace Lumo.Game.Gameplay;

/// <summary>What balloons in the colours of cubes look like.</summary>
public static class ColoredBalloonLook
{
    public static readonly ItemResources Resources = new()
    {
        Template = new("ColoredBalloon", static () => new ColoredBalloonItem
        {
            FallListener = new BalloonSquashAndStretchOnFall(),
            Picture = { new Sprite(Art.Items.ColoredBalloonYellow) },
        }.Build()),
        Sprites =
        [
            Art.Items.ColoredBalloonYellow, Art.Items.ColoredBalloonRed, Art.Items.ColoredBalloonBlue,
            Art.Items.ColoredBalloonGreen, Art.Items.ColoredBalloonPurple, Art.Items.ColoredBalloonOrange,
        ],
        Hits = [BalloonLook.Pops],
        GoalPicture = Art.Shared.ColoredBalloonGoal,
    };
}
