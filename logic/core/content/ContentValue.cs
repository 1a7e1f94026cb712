/*
 * Turns the text of a table cell into a boxed value of the type asked for. ContentValue.Parse
 * fetches a parser for the type from s_forms, and Form builds one at first use when none is
 * listed. ContentList and ContentPairs recognise collection types and assemble them, while their
 * elements go back through Parse one by one. A wrong part raises InvalidValueException, which
 * passes up unchanged until ContentRow adds file, line and column.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace App;

/// <summary>
/// The short forms in which designers' files write values: "Fire", "0.5..2", "Menu/icon_coin", "#FFC312",
/// "Fire=3;Frost=1" for weighted choices and "a;b;c" for lists, "\n" for a line break. A type of its own form has a static Parse(string).
/// </summary>
static class ContentValue
{
    /// <summary>
    /// A type listed here never reaches Form, so its entry wins over the general rules there.
    /// Form's results join the same dictionary, which spares later cells the reflection.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Func<string, object>> s_forms = new()
    {
        [typeof(string)] = text => text.Replace("\\n", "\n"),
        [typeof(bool)] = text => bool.Parse(text),
        [typeof(short)] = text => short.Parse(text, CultureInfo.InvariantCulture),
        [typeof(int)] = text => int.Parse(text, CultureInfo.InvariantCulture),
        [typeof(long)] = text => long.Parse(text, CultureInfo.InvariantCulture),
        [typeof(float)] = text => Float(text),
        [typeof(double)] = Double,
        [typeof(MinMax)] = text => Range(text, Float, (min, max) => new MinMax(min, max)),
        [typeof(MinMaxInt)] = text => Range(text, int.Parse, (min, max) => new MinMaxInt(min, max)),
        [typeof(Vector2)] = text => text.Split(' ') is [var x, var y] ? new Vector2(Float(x), Float(y)) : throw new FormatException(),
        [typeof(Vector3)] = text => text.Split(' ') is [var x, var y, var z] ? new Vector3(Float(x), Float(y), Float(z)) : throw new FormatException(),
        [typeof(Quaternion)] = text =>
            text.Split(' ') is [var x, var y, var z, var w] ? new Quaternion(Float(x), Float(y), Float(z), Float(w)) : throw new FormatException(),
        [typeof(ColorInt)] = Colour,
        [typeof(SpriteAtlasEntry)] = text => text.Split('/') is [var atlas, var sprite] ? new SpriteAtlasEntry(atlas, sprite) : throw new FormatException(),
        [typeof(PerkInstance)] = Perk,
        [typeof(RewardBlueprint)] = Give.Parse,
        [typeof(SkillInstance)] = text => new SkillInstance { SkillType = (SkillType)Parse(typeof(SkillType), text) },
    };

    /// <summary>Fails with a message about the part that is wrong: of "Leap;Slma" only 'Slma'.</summary>
    public static object Parse(Type type, string text)
    {
        // When Form throws, GetOrAdd stores nothing, so an unsupported type fails anew at each
        // use.
        try { return s_forms.GetOrAdd(type, Form)(text); }
        catch (Exception fault) when (fault is not InvalidValueException and (FormatException or OverflowException or ArgumentException))
        {
            // InvalidValueException is itself a FormatException, so the filter must exclude it by
            // name. Otherwise the message about 'Slma' would be replaced by one about the whole
            // list.
            throw new InvalidValueException($"'{text}' is no {NameOf(type)}");
        }
    }

    public static string NameOf(Type type) =>
        type == typeof(int) || type == typeof(long) || type == typeof(short) ? "whole number" : type == typeof(float) || type == typeof(double) ? "number" : type.Name;

    /// <summary>
    /// The first rule that fits decides, so a type with its own Parse(string) uses that even if it
    /// is also a list. Reflection runs here once, and the returned function only parses.
    /// </summary>
    static Func<string, object> Form(Type type)
    {
        if (type.IsEnum) return Names(type);
        // A boxed nullable is just its boxed inner value, so the inner parser's result fits as it
        // is. Empty cells have become null in ContentRow before this.
        if (Nullable.GetUnderlyingType(type) is { } inner) return text => Parse(inner, text);
        // Without DoNotWrapExceptions a FormatException from the method would arrive as a
        // TargetInvocationException and slip past the filter in Parse.
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse)
            return text => parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null);
        // Select is lazy: items are parsed while Build enumerates them, still inside the try of
        // the outer Parse. Empty items are kept, so "a;" has two.
        if (ContentList.Of(type) is { } list) return text => list.Build(text.Split(';', StringSplitOptions.TrimEntries).Select(item => Parse(list.Item, item)));
        // Each pair needs exactly one "=". Spaces are trimmed around the pair, not beside the "=",
        // so "Fire =3" looks for the name "Fire ".
        if (ContentPairs.Of(type) is { } pairs)
            return text => pairs.Build(text.Split(';', StringSplitOptions.TrimEntries).Select(pair => pair.Split('=') is [var key, var value]
                ? (Parse(pairs.Key, key), Parse(pairs.Value, value))
                : throw InvalidValueException.NoPair(pair)));
        throw new InvalidValueException($"{type.Name} has no short form");
    }

    /// <summary>
    /// Accepts only declared names in their exact case. Enum.Parse would also take "3", even where
    /// no member has that value.
    /// </summary>
    static Func<string, object> Names(Type type)
    {
        var names = System.Enum.GetNames(type);
        var values = System.Enum.GetValues(type);
        var members = new Dictionary<string, object>(names.Length);
        // GetNames and GetValues are both sorted by value, so equal positions belong together. Two
        // names for one value each get an entry.
        for (var i = 0; i < names.Length; i++) members.Add(names[i], values.GetValue(i));
        return text => members.TryGetValue(text, out var member) ? member : throw new FormatException();
    }

    /// <summary>"1.2f" is the single-precision number, widened: what the first version of a table has computed with.</summary>
    static object Double(string text) => text[^1] == 'f' ? (double)Float(text[..^1]) : double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>"1,9" is no number: left to itself, the parser would take it for 19.</summary>
    static float Float(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>"1..3", or "3" for a range of one value.</summary>
    static object Range<T>(string text, Func<string, T> parse, Func<T, T, object> make) where T : IComparable<T>
    {
        // "0.5..2" splits into "0.5" and "2". Without exactly two parts the whole text must be one
        // number, so "1..2..3" fails in parse.
        var (min, max) = text.Split("..") is [var first, var last] ? (parse(first), parse(last)) : (parse(text), parse(text));
        // Equal ends are allowed; "3..1" fails with a message of its own, which Parse lets
        // through.
        return min.CompareTo(max) <= 0 ? make(min, max) : throw new InvalidValueException($"'{text}' begins above its end");
    }

    static object Colour(string text)
    {
        int Channel(int at) => int.Parse(text.AsSpan(at, 2), NumberStyles.HexNumber);
        // The length is checked before any channel is read. "#FFC312" gives 255, 195, 18 and a
        // fourth value of 255; nine characters bring their own fourth.
        if (text[0] != '#' || text.Length is not (7 or 9)) throw new FormatException();

        return new ColorInt(Channel(1), Channel(3), Channel(5), text.Length == 9 ? Channel(7) : 255);
    }

    /// <summary>"Frenzy" or "Frenzy 50".</summary>
    static object Perk(string text)
    {
        var words = text.Split(' ');
        // An unknown name is reported alone, as no PerkType. A bad number is reported with the
        // whole text, as no PerkInstance.
        return new PerkInstance { Type = (PerkType)Parse(typeof(PerkType), words[0]), BaseModifier = words.Length > 1 ? int.Parse(words[1]) : 0 };
    }
}

/// <summary>Its message tells a designer what is wrong with a value.</summary>
sealed class InvalidValueException(string message) : FormatException(message)
{
    public static InvalidValueException NoPair(string text) => new($"'{text}' is not of the form Name=3");
}

/// <summary>Builds lists, arrays and sets of a type known at run time only.</summary>
sealed class ContentList
{
    static readonly ConcurrentDictionary<Type, ContentList> s_known = new();

    public Type Item { get; private init; }
    public Func<IEnumerable<object>, object> Build { get; private init; }

    /// <summary>Null for what is no list.</summary>
    public static ContentList Of(Type type) => s_known.GetOrAdd(type, Find);

    static ContentList Find(Type type)
    {
        if (type.IsArray) return new() { Item = type.GetElementType(), Build = items => Array(type.GetElementType(), items) };
        // GetGenericTypeDefinition throws for a type that is not generic, so this must come first.
        if (!type.IsGenericType) return null;

        var definition = type.GetGenericTypeDefinition();
        var item = type.GenericTypeArguments[0];
        // A list of KeyValuePair is left to ContentPairs, as its items are written "Name=3".
        if (definition == typeof(List<>) && !ContentPairs.IsPair(item)) return new() { Item = item, Build = items => List(type, items) };
        // HashSet has no untyped Add as IList has, so a typed Set is made for the item type. The
        // int merely names the method.
        return definition == typeof(HashSet<>) ? new() { Item = item, Build = Generic.Method<Func<IEnumerable<object>, object>>(Set<int>, item) } : null;
    }

    static object Array(Type item, IEnumerable<object> items)
    {
        // The array needs its length beforehand, and enumerating items twice would parse them
        // twice.
        var all = items.ToList();
        var array = System.Array.CreateInstance(item, all.Count);
        for (var i = 0; i < all.Count; i++) array.SetValue(all[i], i);
        return array;
    }

    static object List(Type type, IEnumerable<object> items)
    {
        var list = (IList)Activator.CreateInstance(type);
        foreach (var item in items) list.Add(item);
        return list;
    }

    /// <summary>
    /// Repeated items collapse: "a;b;a" gives two.
    /// </summary>
    static object Set<T>(IEnumerable<object> items) => items.Cast<T>().ToHashSet();
}

/// <summary>Builds what is written as names with values: dictionaries, lists of pairs and weighted choices.</summary>
sealed class ContentPairs
{
    public delegate object Builder(IEnumerable<(object Key, object Value)> pairs);

    static readonly ConcurrentDictionary<Type, ContentPairs> s_known = new();

    public Type Key { get; private init; }
    public Type Value { get; private init; }
    public Builder Build { get; private init; }

    public static bool IsPair(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeyValuePair<,>);

    /// <summary>Null for what has no names.</summary>
    public static ContentPairs Of(Type type) => s_known.GetOrAdd(type, Find);

    static ContentPairs Find(Type type)
    {
        if (!type.IsGenericType) return null;

        var arguments = type.GenericTypeArguments;
        var definition = type.GetGenericTypeDefinition();
        if (definition == typeof(Dictionary<,>)) return new() { Key = arguments[0], Value = arguments[1], Build = pairs => Map(type, pairs) };
        // The table's type argument is what can be drawn; weights are whole numbers whatever it
        // is.
        if (definition == typeof(LootTable<>)) return new() { Key = arguments[0], Value = typeof(int), Build = Generic.Method<Builder>(Loot<int>, arguments) };
        if (definition != typeof(List<>) || !IsPair(arguments[0])) return null;

        var pair = arguments[0].GenericTypeArguments;
        return new() { Key = pair[0], Value = pair[1], Build = Generic.Method<Builder>(Pairs<int, int>, pair) };
    }

    static object Map(Type type, IEnumerable<(object Key, object Value)> pairs)
    {
        var map = (IDictionary)Activator.CreateInstance(type);
        // A repeated name throws ArgumentException, which Parse reports against the whole cell.
        foreach (var (key, value) in pairs) map.Add(key, value);
        return map;
    }

    /// <summary>
    /// Unlike Map, this keeps the order of the cell and repeated names.
    /// </summary>
    static object Pairs<TKey, TValue>(IEnumerable<(object Key, object Value)> pairs) =>
        pairs.Select(pair => new KeyValuePair<TKey, TValue>((TKey)pair.Key, (TValue)pair.Value)).ToList();

    static object Loot<T>(IEnumerable<(object Key, object Value)> pairs) =>
        new LootTable<T> { Entries = [.. pairs.Select(pair => new LootTableEntry<T> { Value = (T)pair.Key, Weight = Weight(pair.Key, (int)pair.Value) })] };

    /// <summary>
    /// Zero is allowed. The name is already parsed here, so the message shows the value's own text
    /// form.
    /// </summary>
    static int Weight(object name, int weight) => weight >= 0 ? weight : throw new InvalidValueException($"'{name}={weight}' weighs less than nothing");
}

/// <summary>
/// Method takes the open definition behind a sample such as Set&lt;int&gt; and closes it over the
/// given types. The function's signature must not mention its type parameters, or the result would
/// not fit the delegate T; hence the builders take and return object.
/// </summary>
static class Generic
{
    /// <summary>A generic function for types that are known at run time only. It is named by any use of it.</summary>
    public static T Method<T>(T use, params Type[] types) where T : Delegate => use.Method.GetGenericMethodDefinition().MakeGenericMethod(types).CreateDelegate<T>();
}
