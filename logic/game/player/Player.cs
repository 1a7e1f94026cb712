/*
 * Gathers an account's progress in one tree that is serialized by numbered keys, so a number once
 * saved must stay with its member. Inject hands the configuration tables down this tree, to
 * heroes, pets, campaigns, modes and the running dungeon. NodeHolders and TimedModes are views of
 * the same members and carry no key; Inject uses the first to reach whatever has nodes. The
 * questions at the end weigh saved progress against the tables handed to them and change nothing,
 * while NewUid does move a saved counter.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The whole saved game of one account. Only player commands change it.</summary>
[MessagePackObject]
public class Player
{
    /// <summary>
    /// Filled when TimedModes is first read and then kept, so a mode object put in place of another
    /// after that does not show up in the list.
    /// </summary>
    List<ITimedMode>? m_timedModes;

    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public int RenameCount { get; set; }
    [Key(3)] public int Rank { get; set; } = 1;
    [Key(4)] public ResourceInventory Resources { get; set; } = new();
    [Key(5)] public Preferences Preferences { get; set; } = new();
    [Key(6)] public RewardInventory Rewards { get; set; } = new();
    [Key(7)] public CharacterInventory Characters { get; set; } = new();
    [Key(8)] public Campaign Campaign { get; set; }
    [Key(9)] public EventDungeons EventDungeons { get; set; } = new();
    [Key(10)] public long CheatLocalTimeOffset { get; set; }
    /// <summary>
    /// A fresh one stands at index -1, and the processor stamps index + 1, so a player without
    /// history gets command 0.
    /// </summary>
    [Key(11)] public CommandExecutionMetadata CommandExecutionMetadata { get; set; } = new();
    [Key(12)] public Tutorials Tutorials { get; set; } = new();
    [Key(13)] public ActiveDungeonSynced ActiveDungeonSynced { get; set; }
    [Key(14)] public QuestInventory Quests { get; set; } = new();
    [Key(15)] public Vendor Vendor { get; set; } = new();
    [Key(16)] public string LastEnteredNodeId { get; set; }
    [Key(17)] public Bounties Bounties { get; set; } = new();
    [Key(18)] public Badlands Badlands { get; set; } = new();
    [Key(19)] public AdMetadata AdMetadata { get; set; } = new();
    [Key(20)] public Tournaments Tournaments { get; set; } = new();
    [Key(21)] public ShopOffers ShopOffers { get; set; } = new();
    [Key(22)] public Titles Titles { get; set; } = new();
    /// <summary>
    /// Saved with the player, so the numbers go on after a reload and do not start over.
    /// </summary>
    [Key(23)] public int UidCounter { get; set; }
    [Key(24)] public PetInventory Pets { get; set; } = new();
    [Key(25)] public Conquests Conquests { get; set; } = new();
    [Key(26)] public Subscriptions Subscriptions { get; set; } = new();
    [Key(27)] public Inbox Inbox { get; set; } = new();
    [Key(28)] public HeroCosmetics HeroCosmetics { get; set; } = new();
    [Key(29)] public Strongholds Strongholds { get; set; } = new();
    [Key(30)] public Rumbles Rumbles { get; set; } = new();
    [Key(31)] public BlacksmithEvents BlacksmithEvents { get; set; } = new();
    [Key(32)] public Carnivals Carnivals { get; set; } = new();
    [Key(33)] public ReportMetadata ReportMetadata { get; set; } = new();
    [Key(34)] public string DeviceQualityId { get; set; }
    [Key(35)] public Campaign CampaignV2 { get; set; }
    [Key(36)] public PromoCodes PromoCodes { get; set; } = new();
    [Key(37)] public CollectLtes CollectLtes { get; set; } = new();
    [Key(38)] public PlayerChallenge PlayerChallenge { get; set; } = new();
    [Key(39)] public AccountDeletionStatus AccountDeletion { get; set; } = new();
    [Key(40)] public Survivals Survivals { get; set; } = new();
    [Key(41)] public PitySystem PitySystem { get; set; } = new();
    [Key(42)] public WishList WishList { get; set; } = new();
    [Key(43)] public GuildHistory GuildHistory { get; set; } = new();

    /// <summary>All that has places to enter. Only today's campaign is played.</summary>
    public List<INodeHolder> NodeHolders => [.. new object[] { CampaignV2, Tutorials, PlayerChallenge }.Concat(TimedModes).OfType<INodeHolder>()];

    /// <summary>In the order in which their events begin and end.</summary>
    public List<ITimedMode> TimedModes => m_timedModes ??= [Conquests, Strongholds, Rumbles, Survivals, Badlands, Carnivals, CollectLtes, Tournaments];

    /// <summary>Binds what was read to the tables of today. Runs before any command does.</summary>
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        foreach (var hero in Characters.Instances) hero.Inject(sc, dc);
        Pets.Inject(sc);
        Titles.Inject();
        // This campaign is not among NodeHolders, so the loop below would miss it.
        Campaign?.Inject(sc, dc, "v1");
        // Reaches CampaignV2, the tutorials, the challenge and those timed modes that hold nodes;
        // OfType drops the rest, and a null campaign with them.
        foreach (var holder in NodeHolders) holder.Inject(sc, dc);
        EventDungeons.Inject(sc, dc);
        Carnivals.CurrentCarnival?.Inject();
        Bounties.Inject(dc);
        // Gets the player himself, whose heroes, campaigns and bounties are bound by now.
        ActiveDungeonSynced?.Inject(this, dc);
        // Comes after the loop, so the campaign has its tables before it is asked for a next node.
        // Without acts, or with nothing to recommend, the saved highlight stays.
        if (CampaignV2?.Acts.Count > 0 && CampaignV2.GetNextRecommendedCampaignNode(this, out _) is { } next) CampaignV2.HighlightedAct = next.NodeId;
    }

    public HeroStats GetHeroStats() => Characters.ActiveCharacter.HeroStats;
    /// <summary>
    /// Gives the number before the step: a counter at 7 returns 7 and stands at 8.
    /// </summary>
    public int NewUid() => UidCounter++;

    /// <summary>
    /// Needs every listed shop tutorial completed; an empty list would count as unlocked.
    /// </summary>
    public bool IsGuildFeatureUnlocked() => ConfigTutorials.ShopTutorials.TrueForAll(Tutorials.CompletedTutorials.Contains);
    public bool IsTorvaneModeUnlocked(DynamicConfiguration dc) => CampaignV2.HasCompletedNode(dc.UnlockUdi.TorvaneModeUnlockUdi);

    public bool IsAtMaxRank(ConfigBalance balance) => Rank >= balance.XpRankCap;
    /// <summary>
    /// Reaching a rank counts as claiming it: at rank 5, milestone 5 is claimed and 6 is not.
    /// </summary>
    public bool IsRankMilestoneClaimed(int rank) => Rank >= rank;
    /// <summary>
    /// The cap is asked first, so the XP table is not consulted at or above it. The price is looked
    /// up by the present rank, not the next.
    /// </summary>
    public bool CanRankUp(ConfigBalance balance) =>
        !IsAtMaxRank(balance) && Resources.GetResourceAmount(ResourceType.Xp) >= balance.XpRequiredForPlayerRankUp(Rank);
}
