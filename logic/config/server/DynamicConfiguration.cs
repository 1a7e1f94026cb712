using MessagePack;

namespace App;

/// <summary>
/// What the server tunes for a player. A part that it does not send has its compiled-in default. Whoever holds the
/// configuration only reads it; the next login brings a new one.
/// </summary>
[MessagePackObject]
public class DynamicConfiguration : IAfterReading
{
    [Key(0)] public ConfigBalance Balance { get; set; } = new();
    [Key(1)] public ConfigEventDungeons EventDungeons { get; set; } = new();
    [Key(2)] public ConfigItems Items { get; set; } = new();
    [Key(3)] public ConfigLoot Loot { get; set; } = new();
    [Key(4)] public ConfigResources Resources { get; set; } = new();
    [Key(5)] public ConfigShop Shop { get; set; } = new();
    [Key(6)] public ConfigDungeonFrames DungeonFrames { get; set; } = new();

    /// <summary>Only kept: the game sells the products of the realtime configuration.</summary>
    [Key(7)] public ConfigIapProducts IapProducts { get; set; }
    [Key(8)] public ConfigKillSwitches KillSwitches { get; set; } = new();
    [Key(9)] public ConfigCampaignDynamic Campaign { get; set; } = new();
    [Key(10)] public ConfigRewardAds RewardAds { get; set; } = new();
    [Key(11)] public ConfigBounties Bounties { get; set; } = new();
    [Key(12)] public ConfigChests Chests { get; set; } = new();
    [Key(13)] public ConfigCompanions Companions { get; set; } = new();
    [Key(14)] public ConfigConquestDynamic Conquest { get; set; } = new();
    [Key(15)] public ConfigTournamentDynamic Tournament { get; set; } = new();
    [Key(16)] public ConfigBadlandsDynamic Badlands { get; set; } = new();
    [Key(17)] public ConfigTutorialsDynamic Tutorials { get; set; } = new();
    [Key(18)] public ConfigPetsDynamic Pets { get; set; } = new();
    [Key(19)] public ConfigStrongholdDynamic Stronghold { get; set; } = new();
    [Key(20)] public ConfigRumbleDynamic Rumble { get; set; } = new();

    /// <summary>A part that is no more.</summary>
    [Key(21)] public object Blacksmith => null;
    [Key(22)] public ConfigCarnivalDynamic Carnival { get; set; } = new();
    [Key(23)] public ConfigTechDynamic Tech { get; set; } = new();
    [Key(24)] public ConfigReforgeDynamic Reforge { get; set; } = new();
    [Key(25)] public ConfigUnlockUdiDynamic UnlockUdi { get; set; } = new();
    [Key(26)] public ConfigCampaignV2 ConfigCampaignV2 { get; set; } = new();
    [Key(27)] public ConfigChallengeDynamic Challenge { get; set; } = new();
    [Key(28)] public ConfigSurvivalDynamic Survival { get; set; } = new();
    [Key(29)] public ConfigRemoteAssets ConfigRemoteAssets { get; set; } = new();
    [Key(30)] public ConfigGameplayBoostsDynamic ConfigGameplayBoostsDynamic { get; set; } = new();

    /// <summary>The server's name for this version. It travels in every command, never with the configuration.</summary>
    [IgnoreMember] public byte ConfigId { get; set; }

    public DynamicConfiguration() => ConfigCampaignV2.GenerateHelpers();

    public static DynamicConfiguration CreateDefault() => new();

    void IAfterReading.AfterReading()
    {
        Balance ??= new();
        EventDungeons ??= new();
        Items ??= new();
        Loot ??= new();
        Resources ??= new();
        Shop ??= new();
        DungeonFrames ??= new();
        Conquest ??= new();
        Tournament ??= new();
        Badlands ??= new();
        Tutorials ??= new();
        Pets ??= new();
        Stronghold ??= new();
        Rumble ??= new();
        Carnival ??= new();
        Tech ??= new();
        Reforge ??= new();
        UnlockUdi ??= new();
        ConfigCampaignV2 ??= new();
        Challenge ??= new();
        Survival ??= new();
        ConfigRemoteAssets ??= new();
        ConfigGameplayBoostsDynamic ??= new();
        ConfigCampaignV2.GenerateHelpers();
    }

    /// <summary>
    /// Gives the parts that may travel as nothing their defaults, too. Before that, a configuration has to the byte what the
    /// server has hashed.
    /// </summary>
    public void FillGaps()
    {
        KillSwitches ??= new();
        Campaign ??= new();
        RewardAds ??= new();
        Bounties ??= new();
        Chests ??= new();
        Companions ??= new();
    }
}
