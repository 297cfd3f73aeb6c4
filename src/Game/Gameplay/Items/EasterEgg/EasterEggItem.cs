namespace Lumo.Game.Gameplay;

/// <summary>
/// A white egg that takes the colour of the first cubes that go off beside it. From then on only cubes of that colour can
/// break it from there.
/// </summary>
public sealed class EasterEggItem(Sprite glow) : LayeredItem(layers: 2)
{
    private MatchType _color = MatchType.None;
    private bool _isPainted;

    protected override int PictureNumber => _isPainted ? 1 + (int)ShownColor : 0;
    protected override Color? EffectColor => EffectColors.Of(_color);

    private MatchType ShownColor => _color == MatchType.None ? MatchType.Yellow : _color;

    public override bool CanCastShadow() => true;
    public override bool CanExplodeDueToExplodeInNeigbour(MatchType sourceType) => _color == MatchType.None || sourceType == _color;

    protected override void LoseLayer(Hit hit)
    {
        Take(hit.Beside ?? Draw());
        // one that draws something without a colour takes it again and again, but shows it only once
        if (_isPainted) return;
        _isPainted = true;
        glow.Color = EffectColors.Of(ShownColor);
        base.LoseLayer(hit);
    }

    public override void RemoveAllLayers()
    {
        if (_color == MatchType.None) Take(Chance.Play.Pick(Enum.GetValues<MatchType>()));
    }

    private void Take(MatchType color)
    {
        _color = color;
        LayerCount = color == MatchType.None ? 2 : 1;
    }

    private MatchType Draw()
    {
        if (CurrentLevel!.CurrentItemGroups.TryGetValue(GroupId.Group1, out var group) && group.GetRandomItemType() is var type && type != ItemType.None)
            return type.AsMatchType();
        LogManager.Error(LogTags.EasterEgg, "Can not find a match from Group!");
        return MatchType.Blue;
    }
}
