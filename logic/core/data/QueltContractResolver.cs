using System.Globalization;
using System.Reflection;
using MessagePack;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace App;

/// <summary>
/// Decides which members of a record appear, and under which names. The library would look for a dozen marks on each of
/// thousands of members and compile code for every type; a game that starts cannot wait for that.
/// </summary>
sealed class QueltContractResolver : DefaultContractResolver
{
    /// <summary>What it has found out about a type serves all settings.</summary>
    public static readonly QueltContractResolver Shared = new();

    /// <summary>What there is much of has numbers for names.</summary>
    public bool UsesCompactForm { get; init; } = true;

    /// <summary>A save holds hundreds of these.</summary>
    static readonly HashSet<Type> s_compactFormTypes =
    [
        typeof(DungeonNode), typeof(CampaignDungeonNode), typeof(EventDungeonNode), typeof(DebugDungeonNode), typeof(TutorialDungeonNode),
        typeof(BadlandsDungeonNode), typeof(TournamentDungeonNode), typeof(ItemInstance), typeof(PerkInstance), typeof(DungeonFloorInstance),
        typeof(FarmDungeonParameters), typeof(SurvivalDungeonParameters), typeof(TowerSurvivalDungeonParameters),
    ];

    static readonly JsonProperty s_unionKey = new()
    {
        PropertyName = UnionBase.UnionKey,
        PropertyType = typeof(int),
        ValueProvider = new MemberValue(typeof(UnionBase).GetProperty(nameof(UnionBase.QueltJsonUnion))),
        Readable = true,
    };

    protected override JsonObjectContract CreateObjectContract(Type type)
    {
        if (!type.IsDefined(typeof(MessagePackObjectAttribute))) return base.CreateObjectContract(type);

        var contract = new JsonObjectContract(type) { DefaultCreator = () => Activator.CreateInstance(type) };
        object fresh = null;
        foreach (var member in type.GetMembers(BindingFlags.Instance | BindingFlags.Public))
        {
            if (member.GetCustomAttribute<KeyAttribute>() is not { } key) continue;

            var property = Describe(member);
            if (UsesCompactForm && s_compactFormTypes.Contains(member.DeclaringType)) Shorten(property, key.IntKey, fresh ??= Activator.CreateInstance(type));
            contract.Properties.AddProperty(property);
        }
        if (type.IsSubclassOf(typeof(UnionBase))) contract.Properties.AddProperty(s_unionKey);
        return contract;
    }

    protected override JsonArrayContract CreateArrayContract(Type type) =>
        type.IsArray ? base.CreateArrayContract(type) : new(type) { DefaultCreator = () => Activator.CreateInstance(type) };

    protected override JsonDictionaryContract CreateDictionaryContract(Type type) => new(type)
    {
        DefaultCreator = () => Activator.CreateInstance(type),
        DictionaryKeyResolver = ResolveDictionaryKey,
        Converter = type.GenericTypeArguments is [{ IsClass: true } key, _] && key.IsDefined(typeof(MessagePackObjectAttribute))
            ? (JsonConverter)Activator.CreateInstance(typeof(RecordMapConverter<,>).MakeGenericType(type.GenericTypeArguments))
            : null,
    };

    static JsonProperty Describe(MemberInfo member) => new()
    {
        PropertyName = member.Name,
        UnderlyingName = member.Name,
        PropertyType = member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType,
        ValueProvider = new MemberValue(member),
        Readable = true,
        Writable = member is FieldInfo or PropertyInfo { SetMethod: not null },
    };

    /// <summary>What a new record has anyway is left out: reading begins with a new record.</summary>
    static void Shorten(JsonProperty property, int? key, object fresh)
    {
        property.DefaultValueHandling = DefaultValueHandling.Ignore;
        property.DefaultValue = property.ValueProvider.GetValue(fresh);
        if (key is { } number) property.PropertyName = number.ToString(CultureInfo.InvariantCulture);
    }
}

/// <summary>Reads and writes a member through the delegates of its property. The library would compile code for each of a thousand.</summary>
sealed class MemberValue(MemberInfo member) : IValueProvider
{
    IValueProvider m_way;

    IValueProvider Way => m_way ??= member is PropertyInfo { DeclaringType.IsValueType: false } property
        ? (IValueProvider)Activator.CreateInstance(typeof(PropertyValue<,>).MakeGenericType(property.DeclaringType, property.PropertyType), property)
        : new ReflectionValueProvider(member);

    public object GetValue(object target) => Way.GetValue(target);
    public void SetValue(object target, object value) => Way.SetValue(target, value);
}

sealed class PropertyValue<TOwner, TValue>(PropertyInfo property) : IValueProvider where TOwner : class
{
    readonly Func<TOwner, TValue> m_get = property.GetMethod.CreateDelegate<Func<TOwner, TValue>>();
    readonly Action<TOwner, TValue> m_set = property.SetMethod?.CreateDelegate<Action<TOwner, TValue>>();

    public object GetValue(object target) => m_get((TOwner)target);
    public void SetValue(object target, object value) => m_set((TOwner)target, (TValue)value);
}
