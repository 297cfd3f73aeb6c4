using System.Text;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>One program that colours pixels.</summary>
internal sealed unsafe class Shader : IDisposable
{
    private const int FragmentShader = 0x8B30;
    private const int VertexShader = 0x8B31;

    // pictures are mostly drawn smaller than they are; half a level of detail more than usual keeps them crisp

    /// <summary>Shows the texture as it is.</summary>
    public const string Plain = """
        #version 330
        in vec2 texel;
        in vec4 ink;
        uniform sampler2D picture;
        out vec4 pixel;
        void main() { pixel = texture(picture, texel, -0.5) * ink; }
        """;

    /// <summary>Stands before an effect, which gets and returns colours that are not multiplied by alpha.</summary>
    public const string BeforeEffect = """
        #version 330
        in vec2 texel;
        in vec2 share;
        in vec4 ink;
        uniform sampler2D picture;
        out vec4 pixel;
        vec4 effect(vec4 color);
        void main()
        {
            vec4 color = texture(picture, texel, -0.5);
            if (color.a > 0.0) color.rgb /= color.a;
            color = effect(color);
            pixel = vec4(color.rgb * color.a, color.a) * ink;
        }
        #line 1

        """;

    private const string Corners = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 cornerTexel;
        layout(location = 2) in vec2 cornerShare;
        layout(location = 3) in vec4 cornerInk;
        out vec2 texel;
        out vec2 share;
        out vec4 ink;
        void main()
        {
            gl_Position = vec4(place, 0.0, 1.0);
            texel = cornerTexel;
            share = cornerShare;
            ink = cornerInk;
        }
        """;

    private readonly List<Uniform> _uniforms = [];

    public Shader(string file, string code)
    {
        var (corners, pixels) = (Compile(Corners, VertexShader), Compile(code, FragmentShader));
        Id = pixels == 0 ? 0 : Rlgl.LoadShaderProgram(corners, pixels);
        if (Id == 0) throw new ContentException(file, "can't be used by the graphics card");
        foreach (var line in code.Split('\n'))
            if (line.Split([' ', ';'], StringSplitOptions.RemoveEmptyEntries) is ["uniform", "float" or "vec4", ..] words)
                _uniforms.Add(new Uniform(words[2], PlaceOf(words[2]), words[1] == "float" ? ShaderUniformDataType.Float : ShaderUniformDataType.Vec4));
    }

    public uint Id { get; }

    /// <summary>Hands over all numbers, also those that are 0: the last user's would stay otherwise.</summary>
    public void Set(Effect effect)
    {
        foreach (var uniform in _uniforms)
        {
            var value = effect.ValueOf(uniform.Name);
            Rlgl.SetUniform(uniform.Place, &value, (int)uniform.Type, 1);
        }
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(Id);

    private static uint Compile(string code, int type)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(code + '\0')) return Rlgl.CompileShader((sbyte*)text, type);
    }

    private int PlaceOf(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(Id, (sbyte*)text);
    }

    private readonly record struct Uniform(string Name, int Place, ShaderUniformDataType Type);
}
