using MessagePack;

namespace App;

/// <summary>Which record stands under which key of a union.</summary>
public interface IUnionKeys
{
    /// <summary>-1 for a record that the union does not have.</summary>
    int KeyOf(Type member);

    /// <summary>Null for a key that the union does not have.</summary>
    Type MemberOf(int key);

    IEnumerable<Type> Members { get; }
}

/// <summary>
/// A union travels as the key of its member and the member itself. What it does not list is written as nil, and a key
/// that it does not know is read as null, so that two versions of the game can talk.
/// </summary>
public abstract class UnionFormatter<T> : Formatter<T>, IUnionKeys where T : class
{
    readonly Dictionary<int, Type> m_members;
    readonly Dictionary<Type, int> m_keys;

    protected UnionFormatter(params ReadOnlySpan<(int Key, Type Member)> members)
    {
        m_members = new(members.Length);
        m_keys = new(members.Length);
        foreach (var (key, member) in members)
        {
            m_members.Add(key, member);
            m_keys.Add(member, key);
        }
    }

    public int KeyOf(Type member) => m_keys.GetValueOrDefault(member, -1);
    public Type MemberOf(int key) => m_members.GetValueOrDefault(key);
    public IEnumerable<Type> Members => m_members.Values;

    public sealed override void Write(ref MessagePackWriter to, T value)
    {
        var member = value?.GetType();
        // A family of commands is itself a union, and stands for each command that derives from it, however far.
        for (var family = member?.BaseType; family is { IsAbstract: true }; family = family.BaseType)
            if (m_keys.ContainsKey(family)) member = family;
        if (member == null || !m_keys.TryGetValue(member, out var key))
        {
            to.WriteNil();
            return;
        }
        to.WriteArrayHeader(2);
        to.Write(key);
        Of(member).WriteUntyped(ref to, value);
    }

    public sealed override T Read(ref ByteReader from)
    {
        if (from.Nil()) return null;
        if (from.ArrayHeader() != 2) throw new InvalidOperationException($"Invalid Union data was detected. Type:global::{typeof(T).FullName.Replace('+', '.')}");
        if (m_members.TryGetValue(from.Int(), out var member)) return (T)Of(member).ReadUntyped(ref from);
        from.Skip();
        return null;
    }
}
