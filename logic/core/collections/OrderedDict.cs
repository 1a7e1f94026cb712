/*
 * Holds two containers that don't depend on each other. OrderedDict keeps keys and values in
 * parallel lists, with a dictionary from key to position for quick lookup, and each change must
 * keep all three in step. RingBuffer moves two indices round a fixed array and throws when it is
 * full or empty.
 */
namespace App;

/// <summary>A map that is walked by position in the order in which its keys came.</summary>
public sealed class OrderedDict<K, V>
{
    /// <summary>
    /// For each key, Keys[m_positions[key]] is that key and Values has its value at the same
    /// position.
    /// </summary>
    readonly Dictionary<K, int> m_positions;

    public OrderedDict() => (Keys, Values, m_positions) = ([], [], []);
    /// <summary>
    /// The copy has its own lists and positions, but elements of reference types are shared.
    /// </summary>
    public OrderedDict(OrderedDict<K, V> another) => (Keys, Values, m_positions) = ([.. another.Keys], [.. another.Values], new(another.m_positions));

    /// <summary>
    /// This is the live list: adding or removing here directly would leave m_positions wrong.
    /// </summary>
    public List<K> Keys { get; }
    public List<V> Values { get; }
    public int Count => Keys.Count;
    public V this[K key] => Get(key);

    public K KeyAt(int position) => Keys[position];
    public V ValueAt(int position) => Values[position];
    public bool contains(K key) => m_positions.ContainsKey(key);
    public V Get(K key) => Values[m_positions[key]];

    public void Add(K key, V value)
    {
        // Comes first because it throws on a duplicate key, before either list has changed.
        m_positions.Add(key, Keys.Count);
        Keys.Add(key);
        Values.Add(value);
    }

    public void Set(K key, V value)
    {
        // A known key keeps its place in the order; only its value changes.
        if (m_positions.TryGetValue(key, out var position)) Values[position] = value;
        else Add(key, value);
    }

    /// <summary>Fails for a key that is not there.</summary>
    public void Remove(K key)
    {
        if (!m_positions.Remove(key, out var position)) throw new ArgumentOutOfRangeException(nameof(key), $"There is no {key}.");

        Keys.RemoveAt(position);
        Values.RemoveAt(position);
        // Later entries have moved down by one. Removing position 1 of 4 rewrites positions 1 and
        // 2, so the cost grows with what follows.
        for (var i = position; i < Keys.Count; i++) m_positions[Keys[i]] = i;
    }

    public void Clear()
    {
        Keys.Clear();
        Values.Clear();
        m_positions.Clear();
    }
}

/// <summary>A queue with a fixed number of slots, one of which stays free.</summary>
public sealed class RingBuffer<T>(int size)
{
    readonly T[] m_buffer = new T[size];
    int m_getIndex, m_addIndex;

    public bool Empty => m_getIndex == m_addIndex;

    public void Push(T element)
    {
        // Equal indices mean empty, so a push that would make them equal is refused: size 4 holds
        // three elements.
        var next = NextIndex(m_addIndex);
        if (next == m_getIndex) throw new ArgumentOutOfRangeException(nameof(element), "Ring buffer overflow");

        m_buffer[m_addIndex] = element;
        m_addIndex = next;
    }

    public T Pop()
    {
        if (Empty) throw new InvalidOperationException("Ring buffer empty when trying to get");

        var element = m_buffer[m_getIndex];
        m_getIndex = NextIndex(m_getIndex);
        return element;
    }

    public T Peek() => Empty ? throw new InvalidOperationException("Ring buffer empty when trying to peek") : m_buffer[m_getIndex];

    int NextIndex(int index) => index + 1 < m_buffer.Length ? index + 1 : 0;
}
