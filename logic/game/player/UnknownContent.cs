using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using MessagePack;

namespace GameLogic;

/// <summary>A saved record that is nothing without the content that it names.</summary>
public interface INamesContent
{
    bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc);
}

/// <summary>
/// Takes out of a saved game what today's tables do not know: what was dropped since, and what a later version brought.
/// Every record of a save is looked at, so that no content can keep a player from his game.
/// </summary>
sealed class UnknownContent(StaticConfiguration sc, DynamicConfiguration dc)
{
    const int MostNamed = 20;

    static readonly ConcurrentDictionary<Type, PropertyInfo[]> s_members = new();

    readonly List<string> m_dropped = [];

    /// <summary>Other players may have a newer game than this one. The rest of them can be seen all the same.</summary>
    public static void DropFromOthers(object record) => new UnknownContent(App.Binder.StaticConfig, App.Binder.DynamicConfig).Clean(record);

    /// <summary>For what must stay as the server knows it: the record itself, or a copy of what is known of it.</summary>
    public static T Without<T>(T record, StaticConfiguration sc, DynamicConfiguration dc)
    {
        var (search, copy) = (new UnknownContent(sc, dc), MsgPackUtils.DeepCopy(record));
        search.Clean(copy);
        return search.m_dropped.Count == 0 ? record : copy;
    }

    /// <summary>Says whether there was any.</summary>
    public bool DropFrom(PlayerState state)
    {
        KeepOneHero(state.Player);
        Clean(state);
        foreach (var items in state.Player.Characters.Instances.Select(hero => hero.ItemInventory).OfType<ItemInventory>()) Clean(items);
        if (m_dropped.Count == 0) return false;

        var more = m_dropped.Count > MostNamed ? $" and {m_dropped.Count - MostNamed} more" : "";
        Binder.Log.Warning($"The save names what this version does not know. It was passed over: {string.Join(", ", m_dropped.Take(MostNamed))}{more}");
        return true;
    }

    /// <summary>Whoever the hero was, his things are the player's.</summary>
    void KeepOneHero(Player player)
    {
        var heroes = player.Characters.Instances;
        if (heroes.Exists(hero => hero?.IsKnown(sc, dc) == true)) return;

        var first = heroes.Find(hero => hero != null);
        m_dropped.Add($"hero {first?.CharacterId}");
        if (first == null) heroes.Add(first = new());
        first.CharacterId = PlayerFactory.FirstHero;
    }

    /// <summary>Here only names are kept, not records. Of choices that are no longer complete, new ones can be rolled.</summary>
    void Clean(ItemInventory items)
    {
        var all = new List<ItemInstance>();
        items.GetAllItemInstances(all);
        foreach (var choices in all.Select(item => item.DictCachedReforgePerkChoices).Where(choices => choices != null))
            foreach (var perk in choices.Where(entry => entry.Value?.Count != CmdRollReforgePerkChoices.ChoiceCount).Select(entry => entry.Key).ToList()) choices.Remove(perk);

        foreach (var marked in new[] { items.LuckyCharmedItemIds, items.AncientLuckyCharmedItemIds, items.UniversallyFeaturedItemIds }) marked.RemoveAll(IsGone);
        foreach (var collection in items.ItemCollections.Values)
            foreach (var id in collection.NumItemsCollected.Keys.Where(IsGone).ToList()) collection.NumItemsCollected.Remove(id);

        bool IsGone(string id)
        {
            if (sc.ItemDatabase.HasEntry(id)) return false;

            m_dropped.Add($"item {id}");
            return true;
        }
    }

    void Clean(object value)
    {
        if (value is string) return;
        if (value is IDictionary map) CleanMap(map);
        else if (value is IList list) CleanList(list);
        else if (value is IEnumerable set) CleanSet(set);
        else if (!value.GetType().IsValueType) CleanRecord(value);
    }

    void CleanRecord(object record)
    {
        FitLook(record);
        foreach (var member in s_members.GetOrAdd(record.GetType(), FindMembers))
            if (member.GetValue(record) is { } value && !Keep(value)) member.SetValue(record, null);
    }

    /// <summary>Looks are numbers, and the first of each kind is always there.</summary>
    void FitLook(object record)
    {
        switch (record)
        {
            case ItemInstance item when sc.ItemDatabase.FindEntry(item.ItemId) is { } template:
                item.ActiveCosmeticNumber = Fit(item.ActiveCosmeticNumber, template.HasCosmetic, item.ItemId);
                break;
            case PetInstance pet when sc.CharacterDatabase.FindEntry(pet.CharacterId) is { } template:
                pet.ActiveCosmeticNumber = Fit(pet.ActiveCosmeticNumber, template.HasCosmetic, pet.CharacterId);
                break;
            case CharacterCustomizationData face:
                face.SkinColorId = Fit(face.SkinColorId, ConfigCharacters.SkinColorConfigs.ContainsKey, "skin");
                face.EyeColorId = Fit(face.EyeColorId, ConfigCharacters.EyeColorConfigs.ContainsKey, "eyes");
                face.HairColorId = Fit(face.HairColorId, ConfigCharacters.HairColorConfigs.ContainsKey, "hair colour");
                face.HairStyleId = Fit(face.HairStyleId, ConfigCharacters.HairStyleConfigs.ContainsKey, "hair");
                break;
        }
    }

    T Fit<T>(T look, Predicate<T> isKnown, string owner) where T : struct
    {
        if (isKnown(look)) return look;

        m_dropped.Add($"look {look} of {owner}");
        return default;
    }

    void CleanMap(IDictionary map)
    {
        List<object> gone = null;
        foreach (DictionaryEntry entry in map)
            if (!Keep(entry.Key) || entry.Value != null && !Keep(entry.Value)) (gone ??= []).Add(entry.Key);
        foreach (var key in gone ?? []) map.Remove(key);
    }

    /// <summary>An empty place can have a meaning, but not among things that are named.</summary>
    void CleanList(IList list)
    {
        var isNamed = typeof(INamesContent).IsAssignableFrom(list.GetType().GenericTypeArguments.FirstOrDefault());
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i] is { } value ? !Keep(value) : isNamed) list.RemoveAt(i);
    }

    void CleanSet(IEnumerable set)
    {
        foreach (var value in set.Cast<object>().Where(value => value != null && !Keep(value)).ToList()) set.GetType().GetMethod("Remove", [value.GetType()])!.Invoke(set, [value]);
    }

    /// <summary>Cleans what can stay.</summary>
    bool Keep(object value)
    {
        if (!IsKnown(value))
        {
            m_dropped.Add(Describe(value));
            return false;
        }
        Clean(value);
        return true;
    }

    bool IsKnown(object value) => value switch
    {
        Enum => Enum.IsDefined(value.GetType(), value),
        INamesContent named => named.IsKnown(sc, dc),
        _ => !IsPair(value.GetType()) || IsKnownPart(value, "Key") && IsKnownPart(value, "Value"),
    };

    bool IsKnownPart(object pair, string part) => pair.GetType().GetProperty(part)!.GetValue(pair) is not { } value || IsKnown(value);
    static bool IsPair(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeyValuePair<,>);

    static string Describe(object value)
    {
        var type = value.GetType();
        return value is INamesContent && FirstMember(type) is { } name ? $"{type.Name} {name.GetValue(value)}" : $"{type.Name} {value}";
    }

    static PropertyInfo FirstMember(Type type) => Array.Find(type.GetProperties(), member => member.GetCustomAttribute<KeyAttribute>()?.IntKey == 0);

    static PropertyInfo[] FindMembers(Type record) =>
        [.. record.GetProperties().Where(member => member.SetMethod != null && member.IsDefined(typeof(KeyAttribute)) && MayName(member.PropertyType))];

    /// <summary>Most of a save is numbers and texts, which are passed by.</summary>
    static bool MayName(Type type) =>
        type.IsEnum ? !type.IsDefined(typeof(FlagsAttribute))
        : type.IsGenericType ? type.GenericTypeArguments.Any(MayName)
        : type.IsDefined(typeof(MessagePackObjectAttribute)) || type.IsSubclassOf(typeof(UnionBase));
}
