using System.Runtime.CompilerServices;
using System.Text;
using MessagePack;

namespace App;

/// <summary>A record that has something to do once all its members are read.</summary>
public interface IAfterReading
{
    void AfterReading();
}

/// <summary>A member that keeps its starting value where the bytes end before it; every other member becomes zero or null.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class KeptWhenAbsentAttribute : Attribute;

/// <summary>What all records share. The generator writes the rest: the members of each.</summary>
public abstract class RecordFormatter<T> : Formatter<T>
{
    static readonly bool s_isValue = typeof(T).IsValueType;

    protected abstract void WriteMembers(ref MessagePackWriter to, T record);
    protected abstract void ReadMember(ref ByteReader from, ref T record, int index);
    protected abstract void ReadMembers(ref ByteReader from, ref T record);

    /// <summary>A record without a constructor for this starts with every member at zero.</summary>
    protected virtual T New() => s_isValue ? default : (T)RuntimeHelpers.GetUninitializedObject(typeof(T));

    public sealed override void Write(ref MessagePackWriter to, T record)
    {
        if (record == null) to.WriteNil();
        else WriteMembers(ref to, record);
    }

    public sealed override T Read(ref ByteReader from)
    {
        if (from.Nil())
        {
            if (s_isValue && !from.IsNothing) throw new InvalidOperationException("typecode is null, struct not supported");
            return default;
        }
        from.Enter();
        var record = New();
        ReadMembers(ref from, ref record);
        (record as IAfterReading)?.AfterReading();
        from.Leave();
        return record;
    }

    /// <summary>Called as a filter, before the stack unwinds: the innermost record comes first.</summary>
    protected static bool Note(Exception error, object member)
    {
        error.Data[MsgPackUtils.PlaceOfError] = $"{typeof(T)}, {member}" + (error.Data[MsgPackUtils.PlaceOfError] is string inner ? $" > {inner}" : "");
        return false;
    }
}

/// <summary>A record as an array: element n is the member with key n, and nil where there is none.</summary>
public abstract class ArrayRecordFormatter<T>(int length) : RecordFormatter<T>
{
    protected sealed override void ReadMembers(ref ByteReader from, ref T record)
    {
        var count = from.ArrayHeader();
        var index = 0;
        try
        {
            for (; index < count; index++) ReadMember(ref from, ref record, index);
        }
        catch (Exception error) when (Note(error, index))
        {
        }
        var nothing = ByteReader.Nothing;
        for (; index < length; index++) ReadMember(ref nothing, ref record, index);
    }
}

/// <summary>A record as a map: from the name of each member to its value.</summary>
public abstract class MapRecordFormatter<T> : RecordFormatter<T>
{
    const int LongestName = 100;

    readonly Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> m_indexes;
    readonly string[] m_names;

    protected MapRecordFormatter(params string[] names)
    {
        m_names = names;
        var indexes = new Dictionary<string, int>(names.Length);
        foreach (var name in names) indexes.Add(name, indexes.Count);
        m_indexes = indexes.GetAlternateLookup<ReadOnlySpan<char>>();
    }

    protected sealed override void ReadMembers(ref ByteReader from, ref T record)
    {
        Span<bool> isRead = stackalloc bool[m_names.Length];
        for (var left = from.MapHeader(); left > 0; left--)
        {
            var index = Find(from.Utf8());
            if (index < 0)
            {
                from.Skip();
                continue;
            }
            try
            {
                ReadMember(ref from, ref record, index);
            }
            catch (Exception error) when (Note(error, m_names[index]))
            {
            }
            isRead[index] = true;
        }
        var nothing = ByteReader.Nothing;
        for (var index = 0; index < m_names.Length; index++)
        {
            if (!isRead[index]) ReadMember(ref nothing, ref record, index);
        }
    }

    int Find(ReadOnlySpan<byte> name)
    {
        if (name.Length > LongestName) return -1;
        Span<char> text = stackalloc char[LongestName];
        return m_indexes.TryGetValue(text[..Encoding.UTF8.GetChars(name, text)], out var index) ? index : -1;
    }
}
