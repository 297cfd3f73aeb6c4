using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>The programs that colour pixels: a plain one, and one for each effect of the content folder, made when it is first drawn.</summary>
internal sealed class Shaders(GameFiles files) : IDisposable
{
    private readonly Dictionary<string, Shader> _effects = [];
    private readonly Shader _plain = new("plain", Shader.Plain);

    /// <summary>Makes a program the current one and hands the effect's numbers to it.</summary>
    public void Use(Effect? effect)
    {
        if (effect == null)
        {
            Rlgl.EnableShader(_plain.Id);
            return;
        }
        if (!_effects.TryGetValue(effect.Name, out var shader))
        {
            var file = $"effects/{effect.Name}.glsl";
            _effects[effect.Name] = shader = new Shader(file, Shader.BeforeEffect + files.ReadText(file));
        }
        Rlgl.EnableShader(shader.Id);
        shader.Set(effect);
    }

    public void Dispose()
    {
        _plain.Dispose();
        foreach (var shader in _effects.Values) shader.Dispose();
    }
}
