using System.Numerics;
using Lumo.Engine;
using Raylib_cs;
using Color = Raylib_cs.Color;

namespace Lumo.Desktop;

/// <summary>
/// What fills a window around the game's picture: the same picture, dark, without any detail, and slow to change,
/// so that it doesn't draw the eye.
/// </summary>
internal sealed class Backdrop(Painter painter) : IDisposable
{
    private const int Width = 48;
    private const int Height = 64;

    /// <summary>How much of the picture a bar shows.</summary>
    private const float Edge = 0.12f;

    /// <summary>Pixels of the shadow that the game's picture casts on the bars.</summary>
    private const int Shadow = 28;

    private static readonly Color Dark = new(0, 0, 0, 130), Clear = new(0, 0, 0, 0);

    /// <summary>How much of the old picture a new one covers, out of 255.</summary>
    private const byte Freshness = 20;

    private const string Blur = """
        #version 330
        in vec2 fragTexCoord;
        in vec4 fragColor;
        uniform sampler2D texture0;
        out vec4 pixel;
        void main()
        {
            vec3 sum = vec3(0.0);
            float weights = 0.0;
            for (int x = -8; x <= 8; x++)
                for (int y = -8; y <= 8; y++)
                {
                    float weight = exp(-float(x * x + y * y) / 24.0);
                    sum += weight * texture(texture0, fragTexCoord + vec2(x, y) / textureSize(texture0, 0)).rgb;
                    weights += weight;
                }
            pixel = vec4(sum / weights, 1.0) * fragColor;
        }
        """;

    private readonly RenderTexture2D _small = Load();
    private readonly RenderTexture2D _soft = Load();
    private readonly Raylib_cs.Shader _blur = Raylib.LoadShaderFromMemory(null, Blur);
    private bool _begun;

    /// <summary>Takes in a new picture of the game. Not while another picture is being drawn.</summary>
    public void Renew(Canvas canvas)
    {
        Raylib.BeginTextureMode(_small);
        painter.Draw(canvas, new Fit(0, 0, Width, Height), Height);
        Raylib.EndTextureMode();

        Raylib.BeginTextureMode(_soft);
        Raylib.BeginShaderMode(_blur);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        var cover = _begun ? Freshness : byte.MaxValue;
        Raylib.DrawTexturePro(_small.Texture, new(0, 0, Width, -Height), new(0, 0, Width, Height), Vector2.Zero, 0, new Color(cover, cover, cover, cover));
        Raylib.EndBlendMode();
        Raylib.EndShaderMode();
        Raylib.EndTextureMode();
        _begun = true;
    }

    /// <summary>
    /// Fills the bars beside the game's place in the window, or above and below it. Each continues the picture's edge as a mirror
    /// does, and shows nothing of its middle: a bright dialog doesn't shine beside a dark board.
    /// </summary>
    public void Draw(Vector2 window, Fit fit)
    {
        const float wide = Width * Edge, high = Height * Edge;
        if (fit.X > 0)
        {
            DrawBar(new(0, 0, -wide, -Height), new(0, 0, fit.X, window.Y));
            DrawBar(new(Width - wide, 0, -wide, -Height), new(fit.X + fit.Width, 0, window.X - fit.X - fit.Width, window.Y));
            Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
            Raylib.DrawRectangleGradientH((int)fit.X - Shadow, 0, Shadow, (int)window.Y, Clear, Dark);
            Raylib.DrawRectangleGradientH((int)(fit.X + fit.Width), 0, Shadow, (int)window.Y, Dark, Clear);
            Raylib.EndBlendMode();
        }
        if (fit.Y > 0)
        {
            DrawBar(new(0, Height - high, Width, high), new(0, 0, window.X, fit.Y));
            DrawBar(new(0, 0, Width, high), new(0, fit.Y + fit.Height, window.X, window.Y - fit.Y - fit.Height));
        }
    }

    public void Dispose()
    {
        Raylib.UnloadRenderTexture(_small);
        Raylib.UnloadRenderTexture(_soft);
        Raylib.UnloadShader(_blur);
    }

    private static RenderTexture2D Load()
    {
        var target = Raylib.LoadRenderTexture(Width, Height);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
        return target;
    }

    /// <param name="part">Of the picture, which stands upside down in its texture.</param>
    private void DrawBar(Rectangle part, Rectangle bar) =>
        Raylib.DrawTexturePro(_soft.Texture, part, bar, Vector2.Zero, 0, new Color(120, 115, 130, 255));
}
