/*
 * Gathers the server's tuning of five timed modes in one serialized object. Each section starts
 * with its defaults, and AfterReading restores that for sections that were read as null.
 */
using MessagePack;

namespace App;

/// <summary>What the server tunes for all players of the timed modes alike.</summary>
[MessagePackObject]
public class GlobalDynamicConfiguration : IAfterReading
{
    [Key(0)] public ConfigTournamentGlobalDynamic Tournaments { get; set; } = new();
    [Key(1)] public ConfigStrongholdGlobalDynamic Stronghold { get; set; } = new();
    [Key(2)] public ConfigRumbleGlobalDynamic Rumble { get; set; } = new();
    [Key(3)] public ConfigBossSurvivalGlobalDynamic Survival { get; set; } = new();
    [Key(4)] public ConfigBadlandsGlobalDynamic Badlands { get; set; } = new();

    public static GlobalDynamicConfiguration CreateDefault() => new();

    /// <summary>
    /// The initialisers alone are not enough, since a null in the data overwrites them. A new
    /// section needs its line here too.
    /// </summary>
    void IAfterReading.AfterReading()
    {
        Tournaments ??= new();
        Stronghold ??= new();
        Rumble ??= new();
        Survival ??= new();
        Badlands ??= new();
    }
}
