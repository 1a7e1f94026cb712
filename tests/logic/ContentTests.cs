/*
 * Forces the static tables of the configuration classes to load, so that a slip in content shows
 * up here, and checks that each dungeon mood is lit.
 */
using System.Runtime.CompilerServices;

public class ContentTests
{
    /// <summary>A row that names an unknown perk, item, monster or text fails here, with its file and line.</summary>
    [Fact]
    public void Every_table_loads()
    {
        // Static constructors run only on first use, so they are called by hand. Types with open
        // generic parameters are left out because they cannot be run. The innermost exception
        // carries the useful message.
        foreach (var holder in typeof(ConfigSkills).Assembly.GetTypes().Where(type => type.Namespace == "App" && type.Name.StartsWith("Config") && !type.ContainsGenericParameters))
            try { RuntimeHelpers.RunClassConstructor(holder.TypeHandle); }
            catch (TypeInitializationException fault) { Assert.Fail($"{holder.Name}: {fault.GetBaseException().Message}"); }
    }

    [Fact]
    public void Every_mood_has_its_light_and_finds_its_weather()
    {
        var moods = new DungeonMoodResources();
        Assert.Equal(EffectType.Weather_Snowstorm, moods.GetMood(DungeonMoodType.MoodSnowDen02).WeatherEffect);
        Assert.Equal(EffectType.NONE, moods.GetMood(DungeonMoodType.MoodCastle001).WeatherEffect);
        Assert.All(Enum.GetValues<DungeonMoodType>(), type => Assert.True(moods.GetMood(type).AmbientLightColor.Luminance > 0.1f, $"{type} is dark"));
    }
}
