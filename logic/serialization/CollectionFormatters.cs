/*
 * Turns lists, sets, queues, linked lists, arrays and dictionaries into MessagePack and back. The
 * abstract base fixes the form, nil for null or else a count followed by the elements, and its
 * subclasses only count, create, fill and walk their own kind of collection. Arrays borrow the
 * form of lists, while dictionaries are maps of alternating keys and values. Elements go through
 * the formatter of their declared type, so nested collections recurse. The bytes do not name the
 * type, so reading must take values in just the order in which writing gave them.
 */
using System.Runtime.InteropServices;
using MessagePack;

namespace App;

/// <summary>A collection travels as the array of its elements, in the order in which it gives them.</summary>
abstract class CollectionFormatter<C, T> : Formatter<C> where C : class
{
    /// <summary>Room made before the elements are seen. More is made as they come, so that a false count costs little.</summary>
    const int FirstCapacity = 256;

    protected abstract int Count(C collection);
    /// <summary>
    /// Must write exactly as many elements as Count returned, because the header is already out;
    /// one more or one fewer shifts everything behind it.
    /// </summary>
    protected abstract void WriteAll(ref MessagePackWriter to, C collection);
    /// <summary>
    /// The capacity is a hint of at most FirstCapacity, not the final size, so an implementation
    /// may ignore it.
    /// </summary>
    protected abstract C New(int capacity);
    protected abstract void Add(C collection, T value);

    public sealed override void Write(ref MessagePackWriter to, C collection)
    {
        if (collection == null)
        {
            to.WriteNil();
            return;
        }
        to.WriteArrayHeader(Count(collection));
        WriteAll(ref to, collection);
    }

    public sealed override C Read(ref ByteReader from)
    {
        if (from.Nil()) return null;
        var count = from.ArrayHeader();
        // A header of 3 makes room for 3, one of 1000 makes room for 256 and the collection grows
        // while the loop adds the rest.
        var collection = New(Math.Min(count, FirstCapacity));
        var element = Formatter<T>.It;
        for (var i = 0; i < count; i++) Add(collection, element.Read(ref from));
        return collection;
    }
}

sealed class ListFormatter<T> : CollectionFormatter<List<T>, T>
{
    protected override int Count(List<T> list) => list.Count;
    protected override List<T> New(int capacity) => new(capacity);
    protected override void Add(List<T> list, T value) => list.Add(value);

    protected override void WriteAll(ref MessagePackWriter to, List<T> list)
    {
        var element = Formatter<T>.It;
        // The span looks straight into the list's own storage and has no check for changes, so the
        // list must not grow or shrink while its elements are written.
        foreach (var value in CollectionsMarshal.AsSpan(list)) element.Write(ref to, value);
    }
}

sealed class SetFormatter<T> : CollectionFormatter<HashSet<T>, T>
{
    protected override int Count(HashSet<T> set) => set.Count;
    /// <summary>
    /// The set gets the default comparer; a special one in the written set does not travel.
    /// </summary>
    protected override HashSet<T> New(int capacity) => new(capacity);
    /// <summary>
    /// A repeated element is dropped without an error: 1, 1, 2 gives a set of two. Dictionaries
    /// refuse a repeated key instead.
    /// </summary>
    protected override void Add(HashSet<T> set, T value) => set.Add(value);

    protected override void WriteAll(ref MessagePackWriter to, HashSet<T> set)
    {
        foreach (var value in set) Formatter<T>.It.Write(ref to, value);
    }
}

sealed class QueueFormatter<T> : CollectionFormatter<Queue<T>, T>
{
    protected override int Count(Queue<T> queue) => queue.Count;
    protected override Queue<T> New(int capacity) => new(capacity);
    /// <summary>
    /// A queue is walked from its oldest element, so adding in reading order restores who leaves
    /// first.
    /// </summary>
    protected override void Add(Queue<T> queue, T value) => queue.Enqueue(value);

    protected override void WriteAll(ref MessagePackWriter to, Queue<T> queue)
    {
        foreach (var value in queue) Formatter<T>.It.Write(ref to, value);
    }
}

sealed class LinkedListFormatter<T> : CollectionFormatter<LinkedList<T>, T>
{
    protected override int Count(LinkedList<T> list) => list.Count;
    protected override LinkedList<T> New(int capacity) => new();
    protected override void Add(LinkedList<T> list, T value) => list.AddLast(value);

    protected override void WriteAll(ref MessagePackWriter to, LinkedList<T> list)
    {
        foreach (var value in list) Formatter<T>.It.Write(ref to, value);
    }
}

sealed class ArrayFormatter<T> : Formatter<T[]>
{
    /// <summary>
    /// Copied into a list so that an array and a list with the same elements have the same bytes;
    /// null is passed on, as spreading it would throw.
    /// </summary>
    public override void Write(ref MessagePackWriter to, T[] array) => Formatter<List<T>>.It.Write(ref to, array == null ? null : [.. array]);
    public override T[] Read(ref ByteReader from) => Formatter<List<T>>.It.Read(ref from)?.ToArray();
}

sealed class MapFormatter<K, V> : Formatter<Dictionary<K, V>>
{
    public override void Write(ref MessagePackWriter to, Dictionary<K, V> map)
    {
        if (map == null)
        {
            to.WriteNil();
            return;
        }
        to.WriteMapHeader(map.Count);
        foreach (var (key, value) in map)
        {
            Formatter<K>.It.Write(ref to, key);
            Formatter<V>.It.Write(ref to, value);
        }
    }

    public override Dictionary<K, V> Read(ref ByteReader from)
    {
        if (from.Nil()) return null;
        // Made without a capacity, so the count in the header reserves nothing.
        var map = new Dictionary<K, V>();
        for (var left = from.MapHeader(); left > 0; left--)
        {
            var key = Formatter<K>.It.Read(ref from);
            // Tested before TryAdd, which would throw its own error for a null key.
            if (key == null) throw new MessagePackSerializationException("A key of a map is nil.");
            // The value is read as an argument of TryAdd, so its bytes are consumed even when the
            // key turns out to be a repeat.
            if (!map.TryAdd(key, Formatter<V>.It.Read(ref from))) throw new MessagePackSerializationException($"A map has the key {key} twice.");
        }
        return map;
    }
}
