using System.Runtime.CompilerServices;

namespace App;

/// <summary>Every table reads its file when it is first asked. The large ones are asked ahead, side by side, while the window opens.</summary>
public static class Tables
{
    static readonly Type[] s_large =
    [
        typeof(ConfigSkills), typeof(ConfigCampaign), typeof(ConfigDungeons), typeof(ConfigPerks), typeof(ConfigUi), typeof(ConfigCharacters),
        typeof(ConfigDungeonModifiers), typeof(ConfigAchievements), typeof(ConfigGameplay), typeof(ConfigObjectPools), typeof(ConfigThemes), typeof(ConfigTitles),
        typeof(ConfigMoods), typeof(ConfigToys),
    ];

    public static Task WarmUp() => Task.WhenAll(s_large.Select(table => Task.Run(() => RuntimeHelpers.RunClassConstructor(table.TypeHandle))));
}
