using System.Text.Json;

namespace Lumo.Engine;

/// <summary>Small values by key that outlast the program. What a frame has set is written at its end.</summary>
public sealed class Preferences
{
    private readonly string? _file;
    private readonly Action<string> _log;
    private readonly Dictionary<string, string> _values = [];
    private bool _changed, _unsaved, _failing;

    /// <param name="file">Where they are kept; null keeps them in memory only.</param>
    /// <param name="log">Told when the file can't be used. The game goes on.</param>
    public Preferences(string? file, Action<string> log)
    {
        _file = file;
        _log = log;
        // one that can't be read now may be whole: nothing is written over it
        if (File.Exists(file) && !Guard(Read)) _file = null;
    }

    public bool Has(string key) => _values.ContainsKey(key);

    public string GetText(string key, string missing = "") => _values.GetValueOrDefault(key, missing);

    public int GetInt(string key, int missing = 0) =>
        int.TryParse(GetText(key), out var value) ? value : missing;

    public float GetFloat(string key, float missing = 0) =>
        float.TryParse(GetText(key), out var value) ? value : missing;

    public void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out var old) && old == value) return;
        _values[key] = value;
        _changed = _unsaved = true;
    }

    public void Set(string key, int value) => Set(key, value.ToString());

    public void Delete(string key)
    {
        if (_values.Remove(key)) _changed = _unsaved = true;
    }

    /// <summary>Writes them whole or not at all. What could not be written is tried again with the next change, and at a pause.</summary>
    public void Save()
    {
        _changed = false;
        if (_unsaved && _file != null) Guard(Write);
    }

    internal void EndFrame()
    {
        if (_changed) Save();
    }

    private void Read()
    {
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(_file!)) ?? [])
                _values[key] = value;
        }
        catch (JsonException)
        {
            // a damaged file is set aside, not overwritten: someone may want to look at it
            File.Move(_file!, _file + ".damaged", overwrite: true);
        }
    }

    private void Write()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        File.WriteAllBytes(_file + ".new", JsonSerializer.SerializeToUtf8Bytes(_values));
        File.Move(_file + ".new", _file!, overwrite: true);
        _unsaved = false;
    }

    private bool Guard(Action step)
    {
        try
        {
            step();
            _failing = false;
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // said once, not with each change
            if (!_failing) _log($"The game can't use its file {_file}. {e.Message}");
            _failing = true;
            return false;
        }
    }
}
