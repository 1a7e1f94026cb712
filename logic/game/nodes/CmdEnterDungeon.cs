/*
 * Checks that the player may enter a floor, then builds the run and makes it his active one. The
 * run takes its chances from the configuration at this moment, and the node's kind and a current
 * carnival may add to them. A closed node costs keys, and completing it in CmdExitDungeon closes
 * it again. The other commands of a run find it in Player.ActiveDungeonSynced.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Begins a run, and pays for it.</summary>
[UnionKey(7)]
[MessagePackObject]
public class CmdEnterDungeon : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
    [Key(7)] public List<Guid> CompanionPlayerIds { get; set; }

    protected override void Validate()
    {
        // The later checks all need the node and floor parsed here, so this one comes first.
        if (!App.Udi.TryParse(Udi, Player, out var node, out var floor)) Refuse($"Invalid node: {Udi}");
        if (node.IsLocked()) Refuse($"Node is locked: {Udi}");
        if (node.GetEntranceRefusal(Player, Dc) is { } reason) Refuse(reason + Udi);
        if (!node.IsFloorAccessible(floor)) Refuse($"Floor not accessible: UDI={Udi} / Floor={floor}");
        if (node.Closed) ValidatePlayerHasEnoughResources(ResourceType.Key, node.GetOpeningCost());
    }

    protected override object InternalMutate()
    {
        var run = new ActiveDungeonSynced { Udi = Udi, DungeonStartTimestamp = Timestamp };
        // Inject comes before the first use of run.Node.
        run.Inject(Player, Dc);
        var node = run.Node;
        // Asked while the keys are still unspent, and with the key limit in force.
        run.TorvaneModeActive = node.UsesTorvaneMode(Player, Dc, bypassKeyLimit: false);
        CopyChances(run);
        AddCarnivalGreenies(run);
        run.MinionCountMultiplierPctBase = node.GetMinionCountMultiplierPct();

        // Stashed chests wait only for a player who stays where he won them.
        var discarded = Player.Rewards.StashedRewards.RemoveAll(reward => reward.Metadata.DropUdi != node.NodeId);
        if (node.Closed)
        {
            // Once paid for, the node stays open, so another try after a defeat costs no keys.
            SpendKeys(node.GetOpeningCost());
            node.Closed = false;
        }
        node.AttemptCount++;
        node.Inspected = true;
        run.FullySynchronizedLoot = node.IsLootFullySynchronized();
        node.BeginRun(Player, Dc, Timestamp);
        node.DungeonNodeStats = new();
        run.CompanionPlayerIds = CompanionPlayerIds;
        // The run becomes the active one only when it is filled in, so BeginRun above can't find
        // it here yet.
        Player.ActiveDungeonSynced = run;
        Player.LastEnteredNodeId = node.NodeId;
        // What an earlier run left unsent would be told of this one.
        Announce(static () => App.Binder.ActionLog.FlushLog());
        Track(() => TrackingEvent.CreateEnterFloorEvent(run, Dc, m_cc.PlayerState.ServerControlledState?.NodeCompanionData.GetValueOrDefault(node.NodeId), Player, discarded));
        return null;
    }

    /// <summary>A run keeps the chances with which it began.</summary>
    void CopyChances(ActiveDungeonSynced run)
    {
        var loot = Dc.Loot;
        (run.MinionCoinDropChance, run.WildEliteCoinDropChance) = (loot.MinionCoinDropChance, loot.WildEliteCoinDropChance);
        (run.MinionShardDropChance, run.WildEliteShardDropChance) = (loot.MinionShardDropChance, loot.WildEliteShardDropChance);
        (run.MinionTokenDropChance, run.WildEliteTokenDropChance) = (loot.MinionTokenDropChance, loot.WildEliteTokenDropChance);
        (run.MinionItemDropChance, run.WildEliteItemDropChance) = (loot.MinionItemDropChance, loot.WildEliteItemDropChance);
        // Comes after the general chances, so the node's kind can overrule them.
        run.Node.Kind.CopyChances(run, loot);
        // Only a start: CmdRefreshDungeonFrame raises the chance with each encounter without wild
        // elites.
        if (run.WildElitesCanSpawn()) run.WildEliteSpawnChance = Dc.DungeonFrames.WildEliteSpawnChanceBase;
    }

    /// <summary>They come for as long as the carnival asks for them.</summary>
    void AddCarnivalGreenies(ActiveDungeonSynced run)
    {
        // The pattern fails for a missing carnival, a missing task and a completed one. A task
        // that has all it needs, but isn't completed yet, brings no more of them either.
        if (Player.Carnivals.CurrentCarnival?.GetFirstTaskInstance(TaskType.KillCarnivalGreenies) is not { Completed: false } task || task.CanBeCompleted(Sc, Player, null)) return;

        run.SpecialMinionSpawnChances.Add(new(ConfigCarnival.KillCarnivalGreeniesTask.CharacterId, ConfigCarnival.KillCarnivalGreeniesTask.SpawnChancePctPerEncounter));
    }
}
