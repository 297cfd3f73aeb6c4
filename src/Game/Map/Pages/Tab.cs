namespace Lumo.Game.Map;

/// <summary>Leads to a page. It knows what waits there, and greets what arrives.</summary>
public sealed class Tab
{
    public const float Height = 128 * Kit.Pixel;

    /// <summary>Middle of an icon on a tab that is closed.</summary>
    public const float IconY = 64 * Kit.Pixel;

    private const float OpenIconY = 104 * Kit.Pixel, NameY = 29 * Kit.Pixel;
    private const float IconScale = 0.7f, OpenIconScale = 1;

    private readonly Collider _area = new(1, Height, offset: new(0, Height / 2));
    private readonly Sprite _face;
    private readonly Text _count = Kit.Words(Inks.Dark, 3.6f, 0.5f);
    private readonly SceneObject _icon, _picture, _name, _badge;

    /// <param name="icon">Stands for the page.</param>
    /// <param name="name">Id of its name.</param>
    /// <param name="choose">What a tap does.</param>
    public Tab(Picture icon, string name, Action choose)
    {
        _face = new Sprite(icon);
        _badge = new SceneObject("Badge", at: new(0.45f, 0.38f), z: -0.01f, scale: 1 / Kit.PictureScale, active: false)
        {
            new SceneObject("Ground", scale: 0.85f * Kit.PictureScale) { new Sprite(Art.Ui.BadgeCount) },
            new SceneObject("Count", at: new(0, 0.02f)) { _count },
        };
        _picture = new SceneObject("Picture") { _face, _badge };
        _icon = new SceneObject("Icon") { _picture };
        _name = Kit.Label(name, new(0, NameY), Inks.OnPlate, 3.3f, 1.9f);
        Object = new SceneObject("Tab " + name, tag: SpriteButtonListener.SpriteButtonTag) { new EventBasedButton(choose), _area, _icon, _name };
    }

    public SceneObject Object { get; }

    /// <summary>Where its icon is, in the world.</summary>
    public Vector3 Position => _icon.Position;

    /// <summary>How much of the icon is seen.</summary>
    public float Alpha
    {
        set => _face.Alpha = value;
    }

    /// <summary>What lies on the page has changed.</summary>
    /// <param name="icon">Stands for it.</param>
    /// <param name="name">Id of its name.</param>
    public void Rename(Picture icon, string name)
    {
        _face.Picture = icon;
        var words = _name.Get<FastLocalize>()!;
        words.Term = name;
        words.Localized();
    }

    /// <summary>Tells how many things wait on the page; nothing for 0.</summary>
    public void ShowCount(int count)
    {
        _badge.Active = count > 0;
        _count.Words = count.ToString();
    }

    /// <summary>Something has reached the page.</summary>
    public void PlayHitAnimation()
    {
        Punch(0.12f, 0.25f, 8);
        MapEffects.Play(MapEffects.CoinCollectParticle, Position);
    }

    /// <summary>Lets the icon swell and swing back; see <see cref="Tweens.PunchScale"/>.</summary>
    public void Punch(float by, float seconds, int vibrato)
    {
        _picture.KillTweens(complete: true);
        _picture.PunchScale(by, seconds, vibrato);
    }

    /// <param name="x">Its middle.</param>
    /// <param name="width">From edge to edge.</param>
    /// <param name="openness">0 for a closed one, 1 for the open one.</param>
    public void Show(float x, float width, float openness)
    {
        Object.LocalPosition = new Vector3(x, 0, 0);
        _area.Size = new Vector2(width, Height);
        _icon.LocalPosition = new Vector3(0, float.Lerp(IconY, OpenIconY, openness), 0);
        _icon.LocalScale = new Vector3(float.Lerp(IconScale, OpenIconScale, openness) * Kit.PictureScale);
        _name.Get<Text>()!.Alpha = openness;
        _name.LocalScale = new Vector3(0.5f + openness / 2);
    }
}
