/*
 * Chooses entries by weight, by highest value or evenly, and shuffles. A weighted pick adds up the
 * weights, rolls below the total and walks until the running sum passes the roll. Even picks use
 * the roll as a position, and those with a hash reduce it to a position through IndexOf.
 */
using System.Runtime.InteropServices;

/// <summary>
/// Picks by chance out of collections. The server repeats them, so each draws exactly so often and walks its collection
/// in its own order. Those that take a hash draw nothing.
/// </summary>
public static partial class LangUtil
{
    public static T? GetKeyFromDictionaryWithWeights<T>(Dictionary<T, int> weightedDict, IRandom rand)
    {
        var total = 0;
        foreach (var weight in weightedDict.Values) total += weight;

        // With weights 2, 0 and 3 the total is 5: rolls 0 and 1 give the first key, 2 to 4 the
        // third. When all weights are 0 the loop ends without a pick and the default comes back.
        var roll = rand.Range(0, total);
        var sum = 0;
        foreach (var (key, weight) in weightedDict)
        {
            sum += weight;
            if (weight >= 1 && roll < sum) return key;
        }
        return default;
    }

    public static T? GetKeyFromListWithWeights<T>(List<KeyValuePair<T, int>> weightedList, IRandom rand)
    {
        var index = IndexAt(weightedList, rand.Range(0, TotalWeight(weightedList)));
        return index < 0 ? default : weightedList[index].Key;
    }

    /// <summary>The key and its place in the list, or the default and -1.</summary>
    public static KeyValuePair<T, int> GetKeyFromListWithWeights<T>(List<KeyValuePair<T, int>> weightedList, int rand)
    {
        var total = TotalWeight(weightedList);
        // A total below 1 is caught first, as a remainder by 0 would throw. With a total of 5, a
        // rand of 12 becomes the roll 2.
        var index = total < 1 ? -1 : IndexAt(weightedList, rand % total);
        return index < 0 ? new(default, -1) : new(weightedList[index].Key, index);
    }

    static int TotalWeight<T>(List<KeyValuePair<T, int>> weightedList)
    {
        var total = 0;
        foreach (var entry in weightedList) total += entry.Value;
        return total;
    }

    static int IndexAt<T>(List<KeyValuePair<T, int>> weightedList, int roll)
    {
        var sum = 0;
        for (var i = 0; i < weightedList.Count; i++)
        {
            var weight = weightedList[i].Value;
            sum += weight;
            if (weight >= 1 && roll < sum) return i;
        }
        return -1;
    }

    public static T GetKeyWithHighestIntValueFromDictionary<T>(Dictionary<T, int> dict) => Highest(dict, int.MinValue);
    public static T GetKeyWithHighestDoubleValueFromDictionary<T>(Dictionary<T, double> dict) => Highest(dict, double.MinValue);

    static T Highest<T, V>(Dictionary<T, V> dict, V best) where V : IComparisonOperators<V, V, bool>
    {
        T result = default;
        foreach (var (key, value) in dict)
        {
            // Of equal values the first met keeps its place. Written as a negation, the test also
            // skips NaN, which is greater than nothing.
            if (!(value > best)) continue;

            best = value;
            result = key;
        }
        return result;
    }

    public static K GetRandomKeyFromDict<K, V>(Dictionary<K, V> dict, IRandom rand) => RandomEntry(dict, rand).Key;
    public static V GetRandomValueFromDict<K, V>(Dictionary<K, V> dict, IRandom rand) => RandomEntry(dict, rand).Value;

    /// <summary>
    /// A dictionary has no positions, so the entries are counted off: a roll of 2 gives the third.
    /// The key and value getters each roll anew, so calling both need not give a pair that belongs
    /// together.
    /// </summary>
    static KeyValuePair<K, V> RandomEntry<K, V>(Dictionary<K, V> dict, IRandom rand)
    {
        var left = rand.Range(0, dict.Count);
        foreach (var entry in dict)
            if (left-- == 0) return entry;
        return default;
    }

    public static V? GetRandomValueFromHashSet<V>(HashSet<V> set, IRandom rand)
    {
        var left = rand.Range(0, set.Count);
        foreach (var value in set)
            if (left-- == 0) return value;
        return default;
    }

    /// <summary>
    /// Throws on an empty list, unlike TryGetRandomValueFromList.
    /// </summary>
    public static T GetRandomValueFromList<T>(List<T> list, IRandom rand) => list[rand.Range(0, list.Count)];

    /// <summary>An empty list gives the default and costs no draw.</summary>
    public static T? TryGetRandomValueFromList<T>(List<T> list, IRandom rand) => list.Count == 0 ? default : GetRandomValueFromList(list, rand);
    public static T GetRandomValueFromList<T>(List<T> list, int hash) => list[IndexOf(hash, list.Count)];
    public static T GetRandomValueFromArray<T>(T[] array, IRandom rand) => array[rand.Range(0, array.Length)];
    public static T GetRandomValueFromEnum<T>(IRandom rand) where T : struct, Enum => EnumOf<T>.Values[rand.Range(0, EnumOf<T>.Values.Length)];

    /// <summary>
    /// The span is the list's own storage, so the swaps change the list itself.
    /// </summary>
    public static void Shuffle<T>(List<T> list, IRandom rand) => Shuffle(CollectionsMarshal.AsSpan(list), rand);

    public static T[] Shuffle<T>(T[] array, IRandom rand)
    {
        Shuffle(array.AsSpan(), rand);
        return array;
    }

    public static void Shuffle<T>(List<T> list, int hash)
    {
        for (var n = list.Count; n > 1; n--)
        {
            // Adding n gives each step another number to hash, in place of a draw. The sum may
            // overflow and then wraps round.
            var k = IndexOf(HashUtil.GetHashCode(unchecked(hash + n)), n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }

    static void Shuffle<T>(Span<T> items, IRandom rand)
    {
        // Moves a random one of the first n items to their end, where later steps leave it alone.
        // Four items cost three draws; one or none costs nothing.
        for (var n = items.Length; n > 1; n--) Swap(ref items[rand.Range(0, n)], ref items[n - 1]);
    }

    public static void Swap<T>(ref T lhs, ref T rhs) => (lhs, rhs) = (rhs, lhs);

    /// <summary>
    /// The cast to long comes before Abs, which would throw for int.MinValue as an int. A hash of
    /// -7 with a count of 5 gives 2, and a count of 0 gives 0 instead of a division by zero.
    /// </summary>
    static int IndexOf(int hash, int count) => count == 0 ? 0 : (int)(Math.Abs((long)hash) % count);
}
