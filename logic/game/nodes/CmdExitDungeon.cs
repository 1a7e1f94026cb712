/*
 * Takes the active run off the player and books its result. On a victory the boss pays first, then
 * the floor is marked as completed, and the node itself is completed when this was its last floor
 * and no other is open. The node gets this command as an IDungeonExit, through which it can unlock
 * nodes and acts or grant resources. Most steps share m_run, which InternalMutate sets before
 * anything else.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Ends a run and books all that came of it.</summary>
[UnionKey(5)]
[MessagePackObject]
public partial class CmdExitDungeon : ClientInitiatedPlayerCommand, IDungeonExit
{
    static readonly Action s_tellExit = () =>
    {
        PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.TransientDungeonPoints);
        Binder.EventBus.DungeonExited();
    };

    /// <summary>
    /// Node and IDungeonExit.Run read this, so neither can be used before InternalMutate has set
    /// it.
    /// </summary>
    ActiveDungeonSynced m_run;

    [Key(6)] public bool WasVictory { get; set; }
    [Key(7)] public int ActivePlaytimeSeconds { get; set; }
    [Key(8)] public string CombatLog { get; set; }

    ActiveDungeonSynced IDungeonExit.Run => m_run;
    PlayerState IDungeonExit.PlayerState => m_cc.PlayerState;
    Player IDungeonExit.Player => Player;
    StaticConfiguration IDungeonExit.Sc => Sc;
    DynamicConfiguration IDungeonExit.Dc => Dc;
    SynchronizedRandom IDungeonExit.Random => m_random;
    DungeonNode Node => m_run.Node;

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Cannot exit without Player.ActiveDungeonSynced object");
    }

    protected override object InternalMutate()
    {
        m_run = Player.ActiveDungeonSynced;
        // The run is gone even if its node or floor can't be found; then nothing is paid, tracked
        // or announced.
        Player.ActiveDungeonSynced = null;
        if (Node?.GetFloorInstance(m_run.Floor) is not { } floor) return null;

        (m_run.WasVictory, m_run.ActivePlaytimeSeconds) = (WasVictory, ActivePlaytimeSeconds);
        // Kept from before the booking, so that tracking can tell the gain: 120 now and 150 later
        // gives 30.
        var fame = Player.Rumbles.CurrentRumble?.Fame ?? 0;
        // Must stay ahead of the booking, because the rewards ask whether the node was completed
        // before this victory.
        if (WasVictory && Node.ShouldAwardBossRewards()) AwardBossEncounterRewards();
        if (WasVictory) BookVictory(floor);
        Node.EndRun(this);
        // BookVictory has marked this floor by now, so AllFloorsCompleted counts it too.
        if (WasVictory && floor.IsLastFloor() && Node.AllFloorsCompleted()) CompleteNode();

        Track(() => TrackingEvent.CreateExitFloorEvent(m_run, Dc, Player, (Player.Rumbles.CurrentRumble?.Fame ?? 0) - fame));
        m_run.DungeonPoints = m_run.UnsynchronizedDungeonPoints = 0;
        Announce(s_tellExit);
        return null;
    }

    void BookVictory(DungeonFloorInstance floor)
    {
        var stats = Player.GetHeroStats();
        if (Node.Kind.HasBoss)
        {
            // Without a weapon the boss still counts, only not for any weapon.
            var weapon = Hero.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.ItemId;
            if (Node.GetBossEncounter(m_run.Floor)?.EncounterId == EncounterId.EC_ElitePackBossFight)
            {
                if (weapon != null) stats.UpdateEliteBossesKilledWithWeapon(weapon, 1);
                stats.EliteBossesKilled++;
            }
            else
            {
                if (weapon != null) stats.UpdateChampionBossesKilledWithWeapon(weapon, 1);
                stats.ChampionBossesKilled++;
            }
        }
        // A new list, empty if the run had no companions, so the node doesn't share the run's own.
        Node.LastCompletionCompanionPlayerIds = [.. m_run.CompanionPlayerIds ?? []];
        floor.Completed = true;
        if (m_run.TorvaneModeActive) stats.NumTorvaneModeFloorCompletions++;
    }

    void CompleteNode()
    {
        var stats = Player.GetHeroStats();
        Node.CompletionCount++;
        // The next entry has to be paid for again.
        Node.Closed = true;
        Node.CountCompletion(stats);
        Node.Complete(this);

        Node.Kind.CountCompletion(stats);
        // The modifiers are counted apart, so a node with two of them raises two counters.
        if (Node.HasDungeonModifier(DungeonModifierType.Horde)) stats.NumHordeNodeCompletions++;
        if (Node.HasDungeonModifier(DungeonModifierType.Paranormal)) stats.NumParanormalNodeCompletions++;
        if (Node.HasDungeonModifier(DungeonModifierType.Nightmare)) stats.NumNightmareNodeCompletions++;
    }

    void IDungeonExit.Unlock(DungeonNode node)
    {
        // The unlocking runs as a part of this command, and the ceremony is marked after it.
        ExecuteEmbedded(new CmdUnlockNode { Udi = node.NodeId });
        node.PendingUnlockCeremony_ = true;
    }

    void IDungeonExit.Unlock(CampaignActInstance act)
    {
        ExecuteEmbedded(new CmdUnlockCampaignAct { ActId = act.ActId });
        act.PendingUnlockCeremony = true;
    }

    void IDungeonExit.Gain(ResourceType type, long amount, RewardSourceType source) => GainResources(type, amount, source);
}
