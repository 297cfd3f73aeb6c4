using Lumo.Game.Advertisements;

namespace Lumo.Workbench;

/// <summary>For showcases: videos and a banner that advertise nothing. It can be as unreliable as any.</summary>
internal sealed class MadeUpCinema : IPush
{
    private const float Seconds = 1.5f;
    private const int Banner = 70;

    private SceneObject? _banner;

    /// <summary>What comes back, in this order, when a video is over. Nothing at all for none.</summary>
    public IReadOnlyList<AdPlayResultCode> Answers { get; set; } = [AdPlayResultCode.Success];

    public bool HasBanner { get; init; }

    public void ShowAdAndVideo(int position, Answer<AdPlayResultCode> ended)
    {
        if (position > 0) return;
        var bar = Kit.Stretched(Art.Ui.Strip, new(0, -1.6f), new(5, 0.3f));
        bar.LocalScale = new Vector3(0, 1, 1);
        var film = new SceneObject("Film", scale: Kit.ScaleFor(11, 8))
        {
            new SortingGroup { Layer = Layers.LoadingScreen },
            Kit.Stretched(Art.Ui.TrayWarm, default, new(40)),
            ItemPictures.Draw(Art.Ui.ButtonPlay, default, 2),
            bar,
        }.Enter();
        new Sequence().Append(bar.ScaleTo(Vector3.One, Seconds)).Call(() =>
        {
            film.Destroy();
            foreach (var answer in Answers) ended.Give(answer);
        });
    }

    public void ShowBanner(int position, Answer<bool> shown)
    {
        if (HasBanner) _banner = new SceneObject("Banner") { new SortingGroup { Layer = Layers.LoadingScreen }, new BannerStrip() }.Enter();
        shown.Give(HasBanner);
    }

    public void HideBanner()
    {
        _banner.OrNull()?.Destroy();
        _banner = null;
    }

    public int GetBannerHeight() => Banner;

    public string GetGamePromotionData(int position) => """[{ "id": 7, "title": "Bear with me", "description": "A quiet game about a bear who looks for his other slipper." }]""";

    /// <summary>Covers the upper edge of the window, whatever its shape.</summary>
    private sealed class BannerStrip : Component, IUpdated
    {
        private readonly SceneObject _strip = Kit.Stretched(Art.Ui.TrayWarm, default, new(1));

        public void Update()
        {
            var height = Banner / World.Current.Screen.Size.Y * CameraHelper.Height;
            Object.LocalPosition = new Vector3(0, (CameraHelper.Height - height) / 2, 0);
            _strip.Get<Sprite>()!.Size = new Vector2(CameraHelper.Width, height) / Kit.PictureScale;
        }

        protected override void OnWake()
        {
            Object.Add(_strip);
            Update();
        }
    }
}
