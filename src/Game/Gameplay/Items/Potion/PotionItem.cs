namespace Lumo.Game.Gameplay;

/// <summary>A bottle whose liquid takes the next of the level's colours after every turn. Only cubes of that colour can break it.</summary>
public sealed class PotionItem(Sprite liquid, Sprite next) : LayeredItem, IExplodeAware
{
    private const float ChangeSeconds = 0.5f;

    private MatchType _color;
    private int _number;
    private Sequence? _change;

    protected override Color? EffectColor => EffectColors.Of(_color);

    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => sourceType == _color;
    public override void OnFallEnded() => Play(Chance.Looks.Pick(PotionLook.Drops));

    public override void SetUp(ItemFactory factory)
    {
        _color = Description.Color;
        _number = factory.Level.Potions.GetPotionMatchTypeIndex(_color);
        if (_number < 0) _color = factory.Level.Potions.GetRandomMatchType(ref _number);
    }

    public override void UpdateView() => liquid.Picture = PictureOf(_color);

    public void ExplosionOccured(int movesLeft)
    {
        if (CurrentCell?.HasCellItem() == true) return;
        _color = CurrentLevel!.Potions.GetNextMatchType(ref _number);
        _change?.Kill(complete: true);
        if (PictureOf(_color) is not { } picture) return;
        React(PotionLook.Changes);
        next.Picture = picture;
        next.Alpha = 0;
        _change = new Sequence().Of(Object).Append(next.FadeTo(1, ChangeSeconds)).OnDone(() =>
        {
            liquid.Picture = picture;
            next.Alpha = 0;
        });
    }

    private Picture? PictureOf(MatchType color) => color == MatchType.None ? null : Resources.Sprites[(int)color];
}
