namespace Lumo.Game.Core;

/// <summary>Remembers values for as many insertions as it has room for, and forgets the oldest first. Reading a value doesn't keep it.</summary>
public sealed class SimpleLimitedCache<TKey, TValue>(int capacity) where TKey : notnull
{
    private readonly Queue<TKey> _keysQueue = new();
    private readonly Dictionary<TKey, TValue> _map = [];

    public IReadOnlyCollection<KeyValuePair<TKey, TValue>> KeyValuePairs => _map;

    public void Put(TKey key, TValue value)
    {
        if (_keysQueue.Count >= capacity) _map.Remove(_keysQueue.Dequeue());
        _keysQueue.Enqueue(key);
        _map[key] = value;
    }

    /// <summary>The value, or the empty value of its type.</summary>
    public TValue? Get(TKey key) => _map.GetValueOrDefault(key);

    public bool HasKey(TKey key) => _map.ContainsKey(key);

    public void Clear()
    {
        _map.Clear();
        _keysQueue.Clear();
    }
}
