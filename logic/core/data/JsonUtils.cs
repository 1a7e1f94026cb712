using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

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
