namespace Lumo.Game.Gameplay;

/// <summary>What soap looks like, and how it foams.</summary>
public static class SoapLook
{
    private static readonly Color Pink = Color.Hex("#FF8FC2");

    private static readonly Template Foams = Debris.Effect("SoapFoams",
        Debris.Light with { Colors = [Pink] },
        Debris.Puff with { Pictures = [Art.Items.Foam], Bursts = [new(0, 9, 10)], Life = (0.4f, 0.65f), Speed = (1, 2.6f), Size = (0.26f, 0.46f), Area = new(0.3f), Angle = (-25, 25), Opacity = new(new(0, 1), new(0.5f, 1), new(1, 0)) },
        Debris.Pieces with { Pictures = [Art.Effects.CubePiece1, Art.Effects.CubePiece2], Bursts = [new(0, 6, 7)], Size = (0.16f, 0.28f), Colors = [Pink, Color.Hex("#F0549B")] },
        Debris.Drops with { Pictures = [Art.Board.Bubble], Bursts = [new(0, 10, 12)], Points = false, Pull = new(0, 2), Speed = (1.5f, 4), Size = (0.08f, 0.2f), Life = (0.5f, 0.9f) });

    public static readonly ItemResources Resources = new()
    {
        Template = new("Soap", static () => new SoapItem
        {
            FallListener = new SquashAndStrechOnFall(),
            Picture = { new Sprite(Art.Items.Soap) },
        }.Build()),
        Hits = [new(AudioTag.ItemSoap1, Foams) { Variants = [Sounds.ItemSoap2] }],
        Pools = [(BubbleLook.Flight, 18)],
        GoalPicture = Art.Items.Soap,
    };

    [Showcase("Soap")]
    private static void Show(IItemStage stage) => stage.Show(TiledEditorId.Soap, ("soapgoal", 2), "ooooooo", "oxoooxo", "ooooooo", "ooooooo", "oooxooo");
}
