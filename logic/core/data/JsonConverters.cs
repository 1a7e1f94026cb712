using System.Globalization;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace App;

/// <summary>Writes numbers with two decimals, so that a last bit makes no difference.</summary>
sealed class DecimalHashConverter : JsonConverter
{
    public override bool CanRead => false;
    public override bool CanConvert(Type type) => type == typeof(decimal) || type == typeof(double) || type == typeof(float);
    public override void WriteJson(JsonWriter writer, object value, JsonSerializer serializer) =>
        writer.WriteRawValue(value is decimal exact ? Written(Math.Round(exact, 2)) : Written(Math.Round(Convert.ToDouble(value), 2)));
    public override object ReadJson(JsonReader reader, Type type, object existingValue, JsonSerializer serializer) => throw new NotImplementedException();

    static string Written(IFormattable number) => number.ToString("F2", CultureInfo.InvariantCulture);
}

/// <summary>Writes a map as a list of pairs in the order of its numbers, whichever came first.</summary>
public sealed class SortedDictionaryConverter : JsonConverter
{
    public override bool CanRead => false;
    public override bool CanConvert(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GenericTypeArguments[0] == typeof(int);
    public override void WriteJson(JsonWriter writer, object value, JsonSerializer serializer)
    {
        var entries = JObject.FromObject(value).Properties().Select(entry => KeyValuePair.Create(int.Parse(entry.Name, CultureInfo.InvariantCulture), entry.Value));
        serializer.Serialize(writer, entries.OrderBy(entry => entry.Key).ToList());
    }

    public override object ReadJson(JsonReader reader, Type type, object existingValue, JsonSerializer serializer) => throw new NotImplementedException();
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

/// <summary>For readers that know JSON only as maps of plain values: makes such a map a value of the game, and back.</summary>
public abstract class PlainJsonConverter
{
    public abstract bool CanConvert(Type type);
    public abstract Dictionary<string, object> WriteJson(Type type, object value);
    public abstract object ReadJson(Type type, Dictionary<string, object> value);
}

public sealed class ColorJsonConverter : PlainJsonConverter
{
    public override bool CanConvert(Type type) => type == typeof(Color);

    public override Dictionary<string, object> WriteJson(Type type, object value)
    {
        var color = (Color)value;
        return new() { ["r"] = color.R, ["g"] = color.G, ["b"] = color.B, ["a"] = color.A };
    }

    public override object ReadJson(Type type, Dictionary<string, object> value)
    {
        float Part(string name) => Convert.ToSingle(value[name], CultureInfo.InvariantCulture);
        return new Color(Part("r"), Part("g"), Part("b"), Part("a"));
    }
}

/// <summary>Maps by resource, chest, skill and the like, whose keys are written as names or numbers. It only reads.</summary>
public sealed class DictionaryJsonConverter<TKey, TValue> : PlainJsonConverter where TKey : struct
{
    public override bool CanConvert(Type type) => type == typeof(Dictionary<TKey, TValue>);
    public override Dictionary<string, object> WriteJson(Type type, object value) => throw new NotSupportedException();
    public override object ReadJson(Type type, Dictionary<string, object> value) =>
        value.ToDictionary(entry => typeof(TKey).IsEnum ? Enum.Parse<TKey>(entry.Key) : Plain<TKey>(entry.Key), entry => Plain<TValue>(entry.Value));

    static T Plain<T>(object value) => JToken.FromObject(value).ToObject<T>();
}
