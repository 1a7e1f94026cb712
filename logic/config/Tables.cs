using System.Runtime.CompilerServices;

namespace App;

/// <summary>
/// Each table reads its file when it is first asked, which costs a moment. At the start all that cost one are asked ahead,
/// side by side and the slowest first; whoever needs one sooner waits for that one only.
/// </summary>
public static class Tables
{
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
        var next = -1;
        return Task.WhenAll(Enumerable.Range(0, Threads).Select(_ => Task.Run(() =>
        {
            for (int i; (i = Interlocked.Increment(ref next)) < s_slow.Length;) RuntimeHelpers.RunClassConstructor(s_slow[i].TypeHandle);
        })));
    }
}
