/*
 * Holds the player's saved conquest state: the running conquest, the running week, unlock flags
 * and counters. Through ITimedMode it tells shared code how the mode is unlocked, and through
 * INodeHolder it finds dungeon nodes by their id. Both the conquest and the week may be null, and
 * the members that reach into them allow for it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Conquests : ITimedMode, INodeHolder
{
    [Key(0)] public ConquestInstance? CurrentConquest { get; set; }
    [Key(1)] public List<VendorShopCard> VendorShopCards { get; set; } = [];
    [Key(2)] public bool Unlocked { get; set; }
    [Key(3)] public bool DifficultiesUnlocked { get; set; }
    [Key(4)] public ConquestPetOfferInstance ActivePetOffer { get; set; }
    /// <summary>
    /// A newly started conquest takes its difficulty from here while difficulties are enabled.
    /// </summary>
    [Key(5)] public int PreviousDifficulty { get; set; }
    [Key(6)] public int LatestStartedConquestNumber { get; set; }
    [Key(7)] public int NumNodeCompletions { get; set; }
    [Key(8)] public ConquestWeeklyInstance? CurrentConquestWeekly { get; set; }

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Conquest(dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.ConquestUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockConquest();
    int ITimedMode.UnlockStep => 0;

    /// <summary>The next week forgets what the player has reached in this one.</summary>
    public IEnumerable<ClaimMilestoneCommand> ClaimsLeft => CurrentConquestWeekly is { } week
        ? ClaimMilestoneCommand.ForRest<CmdClaimConquestWeeklyMilestoneReward>(App.Binder.DynamicConfig.Conquest.WeeklyMilestoneRewards, week.NumUniqueNodeCompletions, week.ClaimedMilestoneRewards) : [];

    /// <summary>
    /// Looks at the form of the id alone, so it can be true while GetNode returns null for want of
    /// a current conquest.
    /// </summary>
    bool INodeHolder.Owns(string nodeId) => Udi.IsConquestNodeUdi(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentConquest?.GetNode(nodeId);
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentConquest?.Inject(sc, dc);
}
