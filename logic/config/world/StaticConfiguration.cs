namespace App;

/// <summary>What the game reads from files that ship with it, and the switches of features that rest.</summary>
public partial class StaticConfiguration
{
    public static bool QUESTS_FEATURE_ENABLED { get; set; }
    public static readonly bool TIMER_CHEST_FEATURE_ENABLED = false;
    public static readonly bool EVENT_DUNGEONS_FEATURE_ENABLED = false;
    public static readonly bool SKILL_MASTERY_FEATURE_ENABLED = false;
    public static readonly bool RAGDOLLS_ENABLED = false;
    public static readonly bool BADLANDS_VORTEX_FEATURE_ENABLED = false;
    public static bool STARS_ENABLED { get; set; }
    public static readonly bool PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED = false;

    public ItemDatabase ItemDatabase { get; set; }
    public CharacterDatabase CharacterDatabase { get; set; }
    public ProfanityFilter ProfanityFilter { get; set; } = new();

    /// <summary>Reads everything that ships with the game.</summary>
    public static StaticConfiguration CreateDefault() => new() { ItemDatabase = new(), CharacterDatabase = new() };
}
