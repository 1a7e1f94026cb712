/*
 * Small helpers for strings, dictionaries, lists and enumerations, which keep no state but the
 * value array that EnumOf caches per type. The enumeration helpers read that array, and those that
 * return a list copy it first so that callers can change their result. Methods differ in how they
 * treat a key that exists already: some fail, some keep the old value, some overwrite or add to
 * it. Check this before swapping one for another.
 */
using System.Collections;
using System.Globalization;

/// <summary>The values of an enumeration in their order, without a new array on each question.</summary>
public static class EnumOf<T> where T : struct, Enum
{
    /// <summary>Shared by all: only for reading.</summary>
    public static readonly T[] Values = Enum.GetValues<T>();
}

static partial class LangUtil
{
    /// <summary>"Node12" gives 12. The first character never counts, and what is no number gives 0.</summary>
    public static int TryParseIntFromEndOfString(string str)
    {
        // Walks back over digits but stops at index 1, so "Node12" leaves "12" and "12" leaves
        // only "2".
        var start = str.Length;
        while (start - 1 > 0 && char.IsNumber(str[start - 1])) start--;
        // An empty rest, a number too big for an int, or a numeric character outside 0 to 9 fails
        // to parse and gives 0.
        return int.TryParse(str.AsSpan(start), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>
    /// Adds up UTF-16 code units: "ab" gives 97 + 98 = 195, and so does "ba", since order plays no
    /// part.
    /// </summary>
    public static int GetCharSum(string str)
    {
        var sum = 0;
        foreach (var c in str) sum += c;
        return sum;
    }

    /// <summary>
    /// With length 5, index 0 becomes 4 and 4 becomes 0.
    /// </summary>
    public static int GetReverseArrayIndex(int idx, int length) => length - 1 - idx;
    public static int CountOccurences(this string self, char needle) => self.AsSpan().Count(needle);
    public static string FirstLetterToUpper(string str) => string.IsNullOrEmpty(str) ? str : char.ToUpper(str[0]) + str[1..];

    public static void AddOrUpdateDictionaryEntry<K, V>(Dictionary<K, V> dictionary, K key, V value) => dictionary[key] = value;

    /// <summary>Fails when both have a key.</summary>
    public static Dictionary<K, V> CombineDictionaries<K, V>(Dictionary<K, V> a, Dictionary<K, V> b)
    {
        // Sized for both at once to avoid growing; the inputs stay unchanged.
        var both = new Dictionary<K, V>(a.Count + b.Count);
        CombineDictionaries(both, a, skipDuplicates: false);
        CombineDictionaries(both, b, skipDuplicates: false);
        return both;
    }

    /// <summary>
    /// Writes into master. With skipDuplicates master's own value wins; without it Add throws at
    /// the first shared key, and the entries added before that stay.
    /// </summary>
    public static void CombineDictionaries<K, V>(Dictionary<K, V> master, Dictionary<K, V> slave, bool skipDuplicates)
    {
        foreach (var (key, value) in slave)
            if (!skipDuplicates || !master.ContainsKey(key)) master.Add(key, value);
    }

    public static bool DictionaryContainsKeyFromList<K, V>(Dictionary<K, V> dict, List<K> list) => list.Exists(dict.ContainsKey);
    /// <summary>
    /// The order of the list decides, not that of the dictionary. No match gives the default of K,
    /// which for an int key is 0.
    /// </summary>
    public static K? GetFirstKeyFromDictionaryMatchingListElement<K, V>(Dictionary<K, V> dict, List<K> list) => list.Find(dict.ContainsKey);
    /// <summary>
    /// A dictionary promises no order, so "first" is whichever entry the enumeration yields. An
    /// empty one gives the default.
    /// </summary>
    public static K GetFirstKeyFromDict<K, V>(Dictionary<K, V> dict) => dict.FirstOrDefault().Key;
    public static V GetFirstValueFromDict<K, V>(Dictionary<K, V> dict) => dict.FirstOrDefault().Value;
    /// <summary>
    /// A missing key gives 0, the same as a stored 0.
    /// </summary>
    public static int TryGetIntValueFromDictionary<T>(Dictionary<T, int> dict, T key) => dict.GetValueOrDefault(key);
    public static float TryGetFloatValueFromDictionary<T>(Dictionary<T, float> dict, T key) => dict.GetValueOrDefault(key);

    public static Dictionary<K, V> HashtableToDictionary<K, V>(Hashtable table)
    {
        var dictionary = new Dictionary<K, V>(table.Count);
        // The casts unbox and need the exact type: a boxed int does not cast to long but throws.
        foreach (DictionaryEntry entry in table) dictionary.Add((K)entry.Key, (V)entry.Value);
        return dictionary;
    }

    /// <summary>
    /// Throws when a key occurs twice in the list.
    /// </summary>
    public static Dictionary<K, V> KeyValuePairListToDictionary<K, V>(List<KeyValuePair<K, V>> list) => new(list);

    /// <summary>
    /// The separator follows the last entry too: "a : 1, b : 2, ".
    /// </summary>
    public static string DictionaryContentToString<K, V>(Dictionary<K, V> dict, bool newlineSeparator) =>
        string.Concat(dict.Select(entry => $"{entry.Key} : {entry.Value}{(newlineSeparator ? "\n" : ", ")}"));

    public static void PrintDictionaryWithWeights<T>(Dictionary<T, int> weightedDict) =>
        Engine.Log.Info(string.Concat(weightedDict.Select(entry => $"{entry.Key}:{entry.Value}  ")));

    /// <summary>
    /// Makes a new list each time, because the cached array is shared and must not be changed.
    /// </summary>
    public static List<T> GetEnumValues<T>() where T : struct, Enum => [.. EnumOf<T>.Values];

    /// <summary>For the lists of everything but "none".</summary>
    public static List<T> GetEnumValuesWithException<T>(T except) where T : struct, Enum
    {
        // This copy is what makes the removal below harmless to the shared values.
        var values = GetEnumValues<T>();
        values.RemoveAll(value => EqualityComparer<T>.Default.Equals(value, except));
        return values;
    }

    public static List<string> GetEnumNamesWithException<T>(T except) where T : struct, Enum => [.. Enum.GetNames<T>().Where(name => name != Enum.GetName(except))];

    /// <summary>
    /// The last value wraps to the first. A value that is not defined has index -1, so it also
    /// leads to the first.
    /// </summary>
    public static T GetNextCycledValueFromEnum<T>(T currentValue) where T : struct, Enum =>
        EnumOf<T>.Values[(Array.IndexOf(EnumOf<T>.Values, currentValue) + 1) % EnumOf<T>.Values.Length];

    public static T GetPreviousCycledValueFromEnum<T>(T currentValue) where T : struct, Enum
    {
        var index = Array.IndexOf(EnumOf<T>.Values, currentValue);
        // Index 0 wraps to the last value, and so does -1 for a value that is not defined.
        return EnumOf<T>.Values[index > 0 ? index - 1 : ^1];
    }

    /// <summary>
    /// Text that does not parse gives the zero value. Digits do parse, even for a number that no
    /// member has.
    /// </summary>
    public static T TryParseEnum<T>(string value) where T : struct, Enum => Enum.TryParse<T>(value, out var parsed) ? parsed : default;

    public static List<T> HashSetToList<T>(HashSet<T> hashSet) => [.. hashSet];
    public static List<K> MergeArrays<K>(params K[][] arrays) => [.. arrays.SelectMany(array => array)];
    public static List<K> MergeLists<K>(params List<K>[] lists) => [.. lists.SelectMany(list => list)];

    /// <summary>How often an element stands in a list does not count.</summary>
    public static bool ListContentEqualsIgnoreOrder<T>(List<T> listA, List<T> listB) => listA.Count == listB.Count && listA.TrueForAll(listB.Contains);
}

public static class CollectionExtensions
{
    /// <summary>
    /// Changes self and returns that same instance for chaining; where both have a key, the value
    /// of another wins.
    /// </summary>
    public static Dictionary<TKey, TValue> Apply<TKey, TValue>(this Dictionary<TKey, TValue> self, Dictionary<TKey, TValue> another)
    {
        foreach (var (key, value) in another) self[key] = value;
        return self;
    }

    /// <summary>Adds to the number that stands beside the key, or puts both at the end.</summary>
    public static void AddOrAppend<T>(this List<KeyValuePair<T, int>> self, T key, int value)
    {
        var index = self.FindIndex(entry => EqualityComparer<T>.Default.Equals(entry.Key, key));
        // A pair can't be changed in place, so it is replaced: 2 beside the key plus 3 becomes 5
        // at the same position.
        if (index < 0) self.Add(new(key, value));
        else self[index] = new(self[index].Key, self[index].Value + value);
    }

    /// <summary>
    /// Keeps the order of another and adds an item repeated there once; duplicates already in self
    /// stay. Each check searches the whole list, which is slow for long ones.
    /// </summary>
    public static void AddRangeUnique<T>(this List<T> self, List<T> another)
    {
        foreach (var item in another)
            if (!self.Contains(item)) self.Add(item);
    }
}

namespace App
{
    public static class DictionaryExtensions
    {
        /// <summary>The dictionary and the key may be null.</summary>
        public static TValue GetValueOrDefaultQxr<TKey, TValue>(this IDictionary<TKey, TValue> dic, TKey key, TValue defaultValue = default) =>
            dic != null && key != null && dic.TryGetValue(key, out var value) ? value : defaultValue;
    }
}
