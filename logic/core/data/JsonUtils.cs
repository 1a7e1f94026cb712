using System.Globalization;
using System.Reflection;
using MessagePack;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace App;

/// <summary>
/// Records as JSON: the saved game, and what people read in logs. Exactly those members appear that also travel as bytes.
/// What there is much of in a save has numbers for names.
/// </summary>
public static class JsonUtils
{
    public static readonly JsonSerializerSettings DefaultSerializationSettings = CreateDefaultSettings();

    /// <summary>Every member has its own name, as in saves from before version 1.3.</summary>
    public static readonly JsonSerializerSettings Pre_1_3_0_CompatibleSerializationSettings =
        CreateDefaultSettings(settings => settings.ContractResolver = new QueltContractResolver { UsesCompactForm = false });

    /// <summary>For texts that are compared as a whole: numbers are rounded, and what holds itself is not written again.</summary>
    public static readonly JsonSerializerSettings HashSettings = CreateDefaultSettings(settings =>
    {
        settings.Converters = [new MsgPackUnionConverter(), new DecimalHashConverter()];
        settings.ReferenceLoopHandling = ReferenceLoopHandling.Ignore;
    });

    static readonly JsonSerializerSettings s_diffSettings = CreateDefaultSettings(settings => settings.Converters = [new MsgPackUnionConverter()]);
    static readonly JsonSerializerSettings s_debugSettings = new()
    {
        ContractResolver = QueltContractResolver.Shared,
        Converters = [new Newtonsoft.Json.Converters.StringEnumConverter()],
        Formatting = Formatting.Indented,
    };

    public static JsonSerializerSettings CreateDefaultSettings(Action<JsonSerializerSettings>? additionalSettings = null)
    {
        var settings = new JsonSerializerSettings
        {
            ContractResolver = QueltContractResolver.Shared,
            Converters = [new MsgPackUnionConverter(), new TimeOfWeekJsonConverter()],
            // A player may call himself "2026-12-24".
            DateParseHandling = DateParseHandling.None,
            NullValueHandling = NullValueHandling.Ignore,
            ObjectCreationHandling = ObjectCreationHandling.Replace,
        };
        additionalSettings?.Invoke(settings);
        return settings;
    }

    /// <summary>Makes the settings of somebody else's reader or writer treat records as the game does.</summary>
    public static void InjectDefaultSettings(JsonSerializerSettings settings)
    {
        var own = DefaultSerializationSettings;
        (settings.Converters, settings.ContractResolver) = (own.Converters, own.ContractResolver);
        (settings.DefaultValueHandling, settings.NullValueHandling, settings.ObjectCreationHandling) = (own.DefaultValueHandling, own.NullValueHandling, own.ObjectCreationHandling);
    }

    public static string Serialize(object obj, JsonSerializerSettings? settings = null) => JsonConvert.SerializeObject(obj, settings ?? DefaultSerializationSettings);
    public static T Deserialize<T>(string data, JsonSerializerSettings? settings = null) => JsonConvert.DeserializeObject<T>(data, settings ?? DefaultSerializationSettings);
    public static object Deserialize(string data, Type type, JsonSerializerSettings? settings = null) =>
        JsonConvert.DeserializeObject(data, type, settings ?? DefaultSerializationSettings);

    public static string SerializeForDebugLog(object obj) => JsonConvert.SerializeObject(obj, s_debugSettings);
    public static string Prettify(string json) => JToken.Parse(json).ToString(Formatting.Indented);

    /// <summary>The places at which two records differ, for the report of a game that no longer agrees with its server.</summary>
    public static string GetDiff<T>(T obj1, T obj2) => Diff(obj1, obj2, JsonDiff.Compare);

    /// <summary>Also tells what only the second has, and where the order of the members differs.</summary>
    public static string GetDiff2<T>(T obj1, T obj2) => Diff(obj1, obj2, JsonDiff.CompareStrictly);

    public static string GetDiff(string json1, string json2, string topLevelObjectName) =>
        JsonDiff.Compare(JObject.Parse(json1), JObject.Parse(json2), topLevelObjectName);

    /// <summary>What the server keeps for itself does not count.</summary>
    public static string GetPlayerStateSynchDiff(PlayerState obj1, PlayerState obj2)
    {
        var (own, other) = (obj1.ServerControlledState?.ServerStats, obj2.ServerControlledState?.ServerStats);
        try
        {
            SetStats(obj1, null);
            SetStats(obj2, null);
            return GetDiff(obj1, obj2);
        }
        finally
        {
            SetStats(obj1, own);
            SetStats(obj2, other);
        }
    }

    static void SetStats(PlayerState state, ServerStats stats)
    {
        if (state.ServerControlledState != null) state.ServerControlledState.ServerStats = stats;
    }

    static string Diff<T>(T obj1, T obj2, Func<JObject, JObject, string, string> compare)
    {
        var (type, other) = (obj1.GetType(), obj2.GetType());
        if (type != other) return $"Mismatching types: {type.FullName} != {other.FullName}";

        var serializer = JsonSerializer.Create(s_diffSettings);
        return compare(JObject.FromObject(obj1, serializer), JObject.FromObject(obj2, serializer), type.Name);
    }
}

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

/// <summary>JSON has only texts for keys, so a map whose keys are records is a list of pairs.</summary>
sealed class RecordMapConverter<TKey, TValue> : JsonConverter<Dictionary<TKey, TValue>>
{
    public override void WriteJson(JsonWriter writer, Dictionary<TKey, TValue> map, JsonSerializer serializer) => serializer.Serialize(writer, map.ToList());

    public override Dictionary<TKey, TValue> ReadJson(JsonReader reader, Type type, Dictionary<TKey, TValue> existing, bool hasExisting, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        if (reader.TokenType == JsonToken.StartArray) return new(serializer.Deserialize<List<KeyValuePair<TKey, TValue>>>(reader));

        // Older saves have the name of the record's class here, which tells nothing.
        reader.Skip();
        return [];
    }
}

/// <summary>The text comes from a version that has more kinds of a thing.</summary>
public sealed class UnknownMemberException(string message) : JsonSerializationException(message);

/// <summary>Reads a member of a union as what its key says that it is.</summary>
sealed class MsgPackUnionConverter : JsonConverter
{
    public override bool CanWrite => false;
    public override bool CanConvert(Type type) => type.IsAbstract && type.IsSubclassOf(typeof(UnionBase));

    public override object ReadJson(JsonReader reader, Type type, object existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;

        var record = JObject.Load(reader);
        if (!int.TryParse((string)record[UnionBase.UnionKey], out var key))
            throw new JsonSerializationException($"Missing UnionKey in a MsgPackUnion serializable JObject of type: {type.Name}");
        var member = ((IUnionKeys)Formatter.Of(type)).MemberOf(key) ?? throw new UnknownMemberException($"{type.Name} has no member with the key {key}.");
        return record.ToObject(member, serializer);
    }

    public override void WriteJson(JsonWriter writer, object value, JsonSerializer serializer) => throw new NotSupportedException();
}
