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
