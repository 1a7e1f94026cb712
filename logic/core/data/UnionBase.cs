using MessagePack;

namespace App;

/// <summary>Base of every union: a family of records that travels as the key of its member and the record itself.</summary>
public abstract class UnionBase
{
    public const string UnionKey = "$union";

    /// <summary>The record's own key in its family, by which JSON tells what it is.</summary>
    [IgnoreMember]
    public int QueltJsonUnion => ((IUnionKeys)Formatter.Of(FamilyOf(GetType()))).KeyOf(GetType());

    /// <summary>Classes between a record and its family only share code, unless they have a key: then they are a family too.</summary>
    static Type FamilyOf(Type record)
    {
        var family = record.BaseType;
        while (family.BaseType != typeof(UnionBase) && !family.IsDefined(typeof(UnionKeyAttribute), inherit: false)) family = family.BaseType;
        return family;
    }
}
