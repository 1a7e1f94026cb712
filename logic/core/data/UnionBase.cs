using MessagePack;

namespace App;

/// <summary>Base of every union: a family of records that travels as the key of its member and the record itself.</summary>
public abstract class UnionBase
{
    public const string UnionKey = "$union";

    /// <summary>The record's own key in its family, by which JSON tells what it is.</summary>
    [IgnoreMember]
    public int QueltJsonUnion => ((IUnionKeys)Formatter.Of(GetType().BaseType)).KeyOf(GetType());
}
