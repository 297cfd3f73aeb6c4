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
        Draw(_small, new Rectangle(0, 0, Width, Height), new Color(cover, cover, cover, cover));
        Raylib.EndBlendMode();
        Raylib.EndShaderMode();
        Raylib.EndTextureMode();
        _begun = true;
    }

    /// <summary>Covers the window, so that the game's place in it lies over the same part of the picture.</summary>
    public void Draw(Vector2 window, Fit fit)
    {
        var size = new Vector2(fit.Width, fit.Height);
        size *= MathF.Max(window.X / size.X, window.Y / size.Y);
        Draw(_soft, new Rectangle((window - size) / 2, size), new Color(120, 115, 130, 255));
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

    /// <summary>What was drawn into a texture stands upside down in it.</summary>
    private static void Draw(RenderTexture2D from, Rectangle to, Color tint) =>
        Raylib.DrawTexturePro(from.Texture, new Rectangle(0, 0, Width, -Height), to, Vector2.Zero, 0, tint);
}
