using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Draws the batches of a canvas.</summary>
internal sealed unsafe class Painter(GameFiles files, Textures textures) : IDisposable
{
    private readonly Shaders _shaders = new(files);
    private readonly uint _array = Rlgl.LoadVertexArray();
    private uint _buffer;
    private int _room;

    /// <summary>Draws into a part of whatever is drawn on at the moment.</summary>
    /// <param name="to">The part, in pixels from the upper left corner.</param>
    /// <param name="height">Height of the whole.</param>
    public void Draw(Canvas canvas, Fit to, int height)
    {
        textures.Prepare(canvas.Batches);
        var ground = canvas.Background;
        Raylib.DrawRectangle(to.X, to.Y, to.Width, to.Height, Raylib.ColorFromNormalized(new(ground.R, ground.G, ground.B, 1)));
        // what raylib has collected so far lies below
        Rlgl.DrawRenderBatchActive();
        var bottom = height - to.Y - to.Height;
        Rlgl.Viewport(to.X, bottom, to.Width, to.Height);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableScissorTest();
        Rlgl.EnableVertexArray(_array);
        Upload(canvas.Vertices);
        Rlgl.ActiveTextureSlot(0);
        foreach (var batch in canvas.Batches)
        {
            var (left, right) = ((int)MathF.Round(batch.Cut.X * to.Width), (int)MathF.Round(batch.Cut.Right * to.Width));
            var (low, high) = ((int)MathF.Round(batch.Cut.Y * to.Height), (int)MathF.Round(batch.Cut.Top * to.Height));
            if (right <= left || high <= low) continue;
            Rlgl.Scissor(to.X + left, bottom + low, right - left, high - low);
            _shaders.Use(batch.Effect);
            Rlgl.EnableTexture(textures.Get(batch.Texture));
            Rlgl.DrawVertexArray(batch.First, batch.Count);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
        Rlgl.DisableScissorTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    public void Dispose()
    {
        _shaders.Dispose();
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_buffer);
    }

    private void Upload(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.Length > _room) Grow(vertices.Length);
        fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(_buffer, first, vertices.Length * sizeof(Vertex), 0);
    }

    private void Grow(int vertices)
    {
        _room = Math.Max(vertices, _room * 2);
        if (_buffer != 0) Rlgl.UnloadVertexBuffer(_buffer);
        _buffer = Rlgl.LoadVertexBuffer(null, _room * sizeof(Vertex), true);
        Attribute(0, 2, Rlgl.FLOAT, 0);
        Attribute(1, 2, Rlgl.FLOAT, 8);
        Attribute(2, 2, Rlgl.FLOAT, 16);
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, 24);

        static void Attribute(uint number, int parts, int type, int offset)
        {
            Rlgl.SetVertexAttribute(number, parts, type, type == Rlgl.UNSIGNED_BYTE, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute(number);
        }
    }
}
