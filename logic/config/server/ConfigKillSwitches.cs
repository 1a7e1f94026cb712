/*
 * Carries the feature flags as one MessagePack object with integer keys, so each switch travels by
 * its position in an array and not by its name. Renaming a property leaves the format alone, while
 * changing a Key number hands its value to another switch. The initial values describe an instance
 * that nothing has filled yet. Two methods interpret the flags: IsItemDisabled looks up an item
 * id, and IsActionLoggable lets ActionLogEnabled choose which Udi test a dungeon id must pass. The
 * rest is plain data that callers test for themselves.
 */
using MessagePack;

namespace App;

/// <summary>Switches that turn features off or on without a new game.</summary>
[MessagePackObject]
public class ConfigKillSwitches
{
    /// <summary>
    /// Starts empty, so no item is blocked until ids are listed. IsItemDisabled reads the list
    /// without a null check, so it must not be set to null.
    /// </summary>
    [Key(0)] public List<string> DisabledItems { get; set; } = [];
    /// <summary>
    /// Polarity follows the name: true closes a switch ending in Disabled but opens one ending in
    /// Enabled. Check the ending before copying a condition from one switch to another.
    /// </summary>
    [Key(1)] public bool EmpowerRechargingDisabled { get; set; }
    [Key(2)] public bool CraftingDisabled { get; set; }
    [Key(3)] public bool BountiesDisabled { get; set; }
    /// <summary>
    /// Without an initial value a FeatureState starts at the enum's zero member. MessagePack writes
    /// enums as their numbers by default, so renumbering FeatureState would change both this start
    /// and the meaning of data already written.
    /// </summary>
    [Key(4)] public FeatureState Badlands { get; set; }
    /// <summary>
    /// Starts as true, so companion rewards count as disabled until a configuration says otherwise.
    /// </summary>
    [Key(5)] public bool CompanionRewardsDisabled { get; set; } = true;
    [Key(6)] public FeatureState Tournament { get; set; }
    [Key(7)] public FeatureState BadlandsLeaderboards { get; set; }
    [Key(8)] public FeatureState MintItems { get; set; }
    [Key(9)] public FeatureState Guilds { get; set; }
    [Key(10)] public bool RandomCompanionsDisabled { get; set; }
    [Key(11)] public FeatureState GuildChest { get; set; }
    [Key(12)] public bool TitlesDisabled { get; set; }
    [Key(13)] public bool TorvaneModeDisabled { get; set; } = true;
    [Key(14)] public FeatureState Conquest { get; set; }
    [Key(15)] public bool ConquestUnlockGoToWorldMapDisabled { get; set; }
    [Key(16)] public bool GameStartsFromOverworld { get; set; } = true;
    [Key(17)] public bool MintLeavesEnabled { get; set; } = true;
    /// <summary>
    /// Not a yes or no despite its name: the value picks the kind of dungeon that IsActionLoggable
    /// accepts. With EnabledBadlands a campaign dungeon gives false. EnabledRumble also accepts
    /// challenge nodes, and the combined value accepts rumble, tournament, badlands and challenge
    /// nodes. A value without its own case logs nothing, so a new enum member needs a new case
    /// there.
    /// </summary>
    [Key(18)] public bool ConquestShopOfferEnabled { get; set; } = true;
    [Key(19)] public bool LuckyCharmsEnabled { get; set; } = true;
    [Key(20)] public List<string> DisabledPets { get; set; } = [];
    [Key(21)] public List<string> DisabledPetCosmetics { get; set; } = [];
    [Key(22)] public List<string> DisabledPromotions { get; set; } = [];
    [Key(23)] public bool PowerStonesEnabled { get; set; } = true;
    [Key(24)] public bool ItemAutoSellEnabled { get; set; } = true;
    [Key(25)] public FeatureState Stronghold { get; set; }
    [Key(26)] public FeatureState StrongholdLeaderboards { get; set; }
    [Key(27)] public FeatureState Rumble { get; set; }
    [Key(28)] public ActionLogState ActionLogEnabled { get; set; }
    /// <summary>
    /// The one FeatureState here with an explicit start, so an unfilled instance reports the
    /// blacksmith as temporarily disabled and not as the enum's zero member.
    /// </summary>
    [Key(29)] public FeatureState Blacksmith { get; set; } = FeatureState.TemporarilyDisabled;
    [Key(30)] public FeatureState Carnival { get; set; }
    [Key(31)] public bool DuplicateCosmeticConversionEnabled { get; set; } = true;
    [Key(32)] public bool RealtimeConfigurationUpdatesEnabled { get; set; }
    /// <summary>
    /// A FeatureState although the name ends in Enabled, so it has to be compared with a member and
    /// cannot be used directly as a condition. SurvivalsEnabled is the same.
    /// </summary>
    [Key(33)] public bool CarnivalRewardPassBannedEnabled { get; set; } = true;
    [Key(34)] public bool CarnivalPopupEnabled { get; set; } = true;
    [Key(35)] public bool ShopSpecialOfferBannedEnabled { get; set; } = true;
    [Key(36)] public bool DoubleGoodieBoxEnabled { get; set; } = true;
    [Key(37)] public bool ShopChestModBannerEnabled { get; set; } = true;
    [Key(38)] public bool ReviveEnabled { get; set; } = true;
    [Key(39)] public bool IapPopupsEnabled { get; set; } = true;
    [Key(40)] public bool CanSkipTutorialsEnabled { get; set; }
    [Key(41)] public bool PromoCodeEnabled { get; set; } = true;
    [Key(42)] public bool RumbleSkillsEnabled { get; set; } = true;
    [Key(43)] public FeatureState CollectLteEnabled { get; set; }
    [Key(44)] public bool StashedChestsEnabled { get; set; }
    [Key(45)] public bool ContinuousTournamentEnabled { get; set; } = true;
    [Key(46)] public bool ContinuousBadlandsEnabled { get; set; } = true;
    [Key(47)] public bool ContinuousStrongholdEnabled { get; set; } = true;
    /// <summary>
    /// Occupies index 48 of the array. Giving this number to a new switch would make that switch
    /// read whatever the sender puts at this position.
    /// </summary>
    [Key(48)] public RawElement Reserved48 { get; set; }
    [Key(49)] public bool SpecialPromotionsEnabled { get; set; } = true;
    [Key(50)] public bool ChallengePlayerEnabled { get; set; } = true;
    /// <summary>
    /// Separate from the FeatureState StrongholdLeaderboards at key 26. Nothing in this class keeps
    /// the two in step, so setting one leaves the other as it was.
    /// </summary>
    [Key(51)] public bool StrongholdLeaderboardEnabled { get; set; } = true;
    [Key(52)] public bool Powerstone8Enabled { get; set; } = true;
    [Key(53)] public bool HeroPowerRequiredTournamentEnabled { get; set; } = true;
    [Key(54)] public bool HeroPowerRequiredBadlandsEnabled { get; set; } = true;
    [Key(55)] public bool HeroPowerRequiredStrongholdEnabled { get; set; } = true;
    [Key(56)] public bool AccountDeletionEnabled { get; set; } = true;
    [Key(57)] public bool AddressableEnabled { get; set; } = true;
    [Key(58)] public FeatureState SurvivalsEnabled { get; set; }
    [Key(59)] public RawElement Reserved59 { get; set; }
    [Key(60)] public bool QuickSwitchPetsEnabled { get; set; }
    [Key(61)] public bool QuickSwitchSkillsEnabled { get; set; } = true;
    [Key(62)] public RawElement Reserved62 { get; set; }
    [Key(63)] public bool DungeonStatsScreenEnabled { get; set; } = true;
    [Key(64)] public RawElement Reserved64 { get; set; }
    [Key(65)] public RawElement Reserved65 { get; set; }
    [Key(66)] public RawElement Reserved66 { get; set; }
    [Key(67)] public RawElement Reserved67 { get; set; }
    [Key(68)] public RawElement Reserved68 { get; set; }
    [Key(69)] public RawElement Reserved69 { get; set; }
    [Key(70)] public RawElement Reserved70 { get; set; }
    [Key(71)] public RawElement Reserved71 { get; set; }
    [Key(72)] public bool AutoWinNodesEnabled { get; set; } = true;
    /// <summary>
    /// Starts off, while the mint bonus switches for stronghold, rumble, survival and conquest
    /// start on.
    /// </summary>
    [Key(73)] public bool SendHashCommandEnabled { get; set; }
    [Key(74)] public bool UseAppiraterRateUsEnabled { get; set; } = true;
    [Key(75)] public bool AncientStackingEnabled { get; set; } = true;
    [Key(76)] public bool AdjustTrackingEnabled { get; set; } = true;
    [Key(77)] public bool NetworkCheckGeneral { get; set; } = true;
    [Key(78)] public bool NetworkCheckExitDungeon { get; set; } = true;
    [Key(79)] public bool NetworkCheckPingSystem { get; set; } = true;
    [Key(80)] public bool NetworkCheckPingSystemExitDungeon { get; set; } = true;
    [Key(81)] public bool NetworkCheckPingSystemUseInternal { get; set; } = true;
    [Key(82)] public bool StrongholdGuildJoinCheck { get; set; }
    [Key(83)] public bool MintBonusBadlandsEnabled { get; set; }
    [Key(84)] public bool MintBonusStrongholdEnabled { get; set; } = true;
    [Key(85)] public bool MintBonusRumbleEnabled { get; set; } = true;
    [Key(86)] public bool MintBonusSurvivalEnabled { get; set; } = true;
    [Key(87)] public bool MintBonusConquestEnabled { get; set; } = true;
    [Key(88)] public bool UnlockItemsGemsEnabled { get; set; } = true;
    [Key(89)] public bool OneShotProtectionEnabled { get; set; }
    [Key(90)] public bool InterstitialAdsEnabled { get; set; } = true;
    [Key(91)] public bool TournamentPowerCapEnabled { get; set; } = true;
    [Key(92)] public bool StrongholdBestFinishEnabled { get; set; } = true;

    /// <summary>
    /// Compares whole ids with regard to case, walking the list from the start. An id that is not
    /// listed counts as not disabled, so a misspelt entry blocks nothing.
    /// </summary>
    public bool IsItemDisabled(string itemId) => DisabledItems.Contains(itemId);

    /// <summary>Whether a run in this dungeon keeps a combat log.</summary>
    public bool IsActionLoggable(string udi) => ActionLogEnabled switch
    {
        ActionLogState.EnabledBadlands => Udi.IsBadlandsNodeUdi(udi),
        ActionLogState.EnabledCampaign => Udi.IsCampaignNodeUdi(udi),
        ActionLogState.EnabledConquest => Udi.IsConquestNodeUdi(udi),
        ActionLogState.EnabledStronghold => Udi.IsStrongholdNodeId(udi),
        ActionLogState.EnabledTournament => Udi.IsTournamentNodeUdi(udi),
        ActionLogState.EnabledRumble => Udi.IsRumbleNodeUdi(udi) || Udi.IsChallengeNodeUdi(udi),
        ActionLogState.EnabledRumbleAndTournamentAndBadlands =>
            Udi.IsRumbleNodeUdi(udi) || Udi.IsTournamentNodeUdi(udi) || Udi.IsBadlandsNodeUdi(udi) || Udi.IsChallengeNodeUdi(udi),
        _ => false,
    };
}
