using System.Reflection;
using MessagePack;
using Newtonsoft.Json;

namespace App;

/// <summary>Base of every union: a family of records that travels as the key of its member and the record itself.</summary>
public abstract class UnionBase
{
    public const string UnionKey = "$union";

    static readonly Lazy<Dictionary<(Type Family, int Key), Type>> s_members = new(() => typeof(UnionBase).Assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(UnionKeyAttribute), inherit: false))
        .ToDictionary(type => (type.BaseType, KeyOf(type))));

    static readonly Dictionary<Type, int> s_keys = [];

    [IgnoreMember]
    [JsonProperty(UnionKey)]
    public int QueltJsonUnion
    {
        get
        {
            if (!s_keys.TryGetValue(GetType(), out var key)) s_keys[GetType()] = key = KeyOf(GetType());
            return key;
        }
    }

    internal static Type MemberOf(Type family, int key) =>
        s_members.Value.TryGetValue((family, key), out var member) ? member : throw new KeyNotFoundException($"{family.Name} has no member with the key {key}.");

    static int KeyOf(Type type) => type.GetCustomAttribute<UnionKeyAttribute>(inherit: false)?.Key ?? 0;
}
