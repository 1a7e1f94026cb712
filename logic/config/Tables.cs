using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace App;

/// <summary>
/// Each table reads its file when it is first asked, which costs a moment. At the start all are asked ahead, side by side;
/// whoever needs one sooner waits for that one only. A new table is found by its name, Config and whatever it holds.
/// </summary>
public static class Tables
{
    /// <summary>They take longest, so they come first.</summary>
    static readonly Type[] s_slow =
    [
        typeof(ConfigLoca), typeof(ConfigSkills), typeof(ConfigCampaign), typeof(ConfigDungeons), typeof(ConfigPerks), typeof(ConfigUi), typeof(ConfigCharacters),
        typeof(ConfigDungeonModifiers), typeof(ConfigAchievements), typeof(ConfigGameplay), typeof(ConfigObjectPools), typeof(ConfigTitles), typeof(ConfigThemes),
        typeof(ConfigBadlands), typeof(ConfigMoods), typeof(ConfigConditions), typeof(ConfigBoosts), typeof(ConfigDecos), typeof(ConfigNetwork),
        typeof(ConfigDungeonScoring), typeof(ConfigToys), typeof(ConfigCarnival), typeof(ConfigVersioning), typeof(ConfigTowerAbilities), typeof(ConfigTournament),
        typeof(ConfigHeroCosmetics), typeof(ConfigCollectLte), typeof(ConfigGameplayBoosts), typeof(ConfigQuests), typeof(ConfigGuild), typeof(ConfigTutorials),
        typeof(ConfigTalents), typeof(ConfigPlayer),
    ];

    /// <summary>More threads would only wait for one another in the compiler.</summary>
    const int Threads = 4;

    public static Task WarmUp()
    {
        var tables = All().GetEnumerator();
        return Task.WhenAll(Enumerable.Range(0, Threads).Select(_ => Task.Run(() =>
        {
            while (Next(tables) is { } table) RuntimeHelpers.RunClassConstructor(table.TypeHandle);
        })));
    }

    static Type Next(IEnumerator<Type> tables)
    {
        lock (tables) return tables.MoveNext() ? tables.Current : null;
    }

    static IEnumerable<Type> All()
    {
        foreach (var table in s_slow) yield return table;
        foreach (var type in FindByName())
            if (!s_slow.Contains(type)) yield return type;
    }

    /// <summary>Looks at the assembly's own list of names: to load each of its types takes far longer.</summary>
    static unsafe List<Type> FindByName()
    {
        var found = new List<Type>();
        var assembly = typeof(Tables).Assembly;
        if (!assembly.TryGetRawMetadata(out var bytes, out var length)) throw new NotSupportedException("The assembly of the tables has no list of its types.");

        var names = new MetadataReader(bytes, length);
        foreach (var handle in names.TypeDefinitions)
            if (names.StringComparer.StartsWith(names.GetTypeDefinition(handle).Name, "Config")
                && assembly.ManifestModule.ResolveType(MetadataTokens.GetToken(handle)) is { IsGenericTypeDefinition: false } type)
                found.Add(type);
        return found;
    }
}
