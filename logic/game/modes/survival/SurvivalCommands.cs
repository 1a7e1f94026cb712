/*
 * Groups the commands that carry a survival event from unlocking to its end. SiCmdStartSurvival
 * creates the instance, SiCmdUpdateSurvival changes its settings, and SiCmdResolveSurvival files
 * the result and clears it. Between these, one client command adds damage to the active dungeon
 * and another books a run's waves and damage in the server-controlled state. Those booked scores
 * are what the ranking and the final record read, while the instance holds entries and progress.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(153)]
[MessagePackObject]
public class CmdSaveDungeonDamageBossSurvival : ClientInitiatedPlayerCommand
{
    [Key(6)] public double Damage { get; set; }
    [Key(7)] public int Waves { get; set; }
    [Key(8)] public DungeonNode Node { get; set; }

    protected override object InternalMutate()
    {
        // Both the server-controlled results and a current event are needed; without either, the
        // run is not booked.
        if (m_cc.PlayerState.ServerControlledState?.Survival is not { } shown || Player.Survivals.CurrentSurvival is not { } survival) return null;

        var (total, best) = (shown.TotalScore ??= new(), shown.BestScore ??= new());
        // The totals are sums over runs, whatever their names say. Runs of 4 waves with 100 damage
        // and 6 waves with 250 make 10 and 350, while the best score becomes 6 and 250.
        total.HighestDamage += Damage;
        total.HighestWave += Waves;
        // Damage alone decides the best run, and a tie keeps the earlier one. The waves below go
        // with that run, so they can be fewer than in another.
        if (Damage <= best.HighestDamage) return null;

        (best.HighestWave, best.HighestDamage) = (Waves, Damage);
        // Reached only by a new best run, so the inspect data, survival number and power describe
        // the hero who set it. A null Node passes null stats.
        shown.InspectDataAtHighestCompletedNode = new(Player, null, Dc, Node?.DungeonNodeStats);
        (shown.SurvivalNumber, shown.PlayerPower) = (survival.SurvivalNumber, Hero.GetPower(-1));
        return null;
    }
}

[UnionKey(150)]
[MessagePackObject]
public class CmdUpdateDamageBossSurvival : ClientInitiatedPlayerCommand
{
    [Key(6)] public double Damage { get; set; }

    protected override object InternalMutate()
    {
        // Adds up over the run. With no active dungeon, or on a node without boss survival
        // parameters, the damage is dropped quietly.
        if (Player.ActiveDungeonSynced?.Node.BossSurvivalDungeonParameters is { } hunt) hunt.DamageDealt += Damage;
        return null;
    }
}

/// <summary>Ends the hunt with the final standing.</summary>
[UnionKey(32)]
[MessagePackObject]
public class SiCmdResolveSurvival : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int SurvivalNumber { get; set; }

    protected override object InternalMutate()
    {
        // Stands outside the check below, so rewards do not depend on an event still being
        // current. ResolveSurvival leaves Rewards null for a player with no finished run.
        GrantRanking(Rewards, RewardSourceType.BossSurvivalLeaderboard);
        Track(() => TrackingEvent.CreateBossSurvivalFinished(SurvivalNumber, FinalStanding));
        // An older command cannot close a newer event: number 11 leaves event 12 open, while 12 or
        // 13 closes it.
        if (Player.Survivals.CurrentSurvival is { } survival && SurvivalNumber >= survival.SurvivalNumber)
        {
            var results = m_cc.PlayerState.ServerControlledState?.Survival;
            // Without server-controlled results no record is made, yet the event is still cleared
            // below. Missing total scores are recorded as 0 waves and 0 damage, and fractions of
            // damage are cut off.
            results?.SurvivalFinishData.Add(new()
            {
                Rank = FinalStanding,
                WavesCompleted = results.TotalScore?.HighestWave ?? 0,
                SurvivalNumber = survival.SurvivalNumber,
                TotalDamageString = StringHelpers.MinimizeBigValue(Math.Truncate(results.TotalScore?.HighestDamage ?? 0)),
            });
            Player.Survivals.CurrentSurvival = null;
        }
        Announce(() => Binder.EventBus.SurvivalRefreshed());
        return null;
    }
}

partial class EventBus
{
    public partial void SurvivalRefreshed();
}

/// <summary>Opens the hunt for the great bosses.</summary>
[UnionKey(31)]
[MessagePackObject]
public class SiCmdStartSurvival : StartLteCommand
{
    [Key(8)] public SurvivalInstanceTemplate SurvivalInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => SurvivalInstanceTemplate;

    protected override void Start()
    {
        // EntriesLeft starts at the maximum, which lets the first BeginRun start the clock for
        // refilling entries.
        var survival = new SurvivalInstance
        {
            SurvivalNumber = SurvivalInstanceTemplate.SurvivalNumber,
            BossID = SurvivalInstanceTemplate.BossId,
            BestScore = new(),
            TotalScore = new(),
            EntriesLeft = Dc.Survival.MaxEntries,
        };
        survival.UpdateSurvivalSettings(SurvivalInstanceTemplate);
        // These are the scores that runs are booked on, separate from the new ones in the
        // instance.
        if (m_cc.PlayerState.ServerControlledState?.Survival is { } results) (results.BestScore, results.TotalScore) = (new(), new());
        // Node numbers start at 1, and GetNode(int) finds a node by the same generated id. Each
        // has one floor, the event's modifier and, if the switch is on, the mint bonus.
        for (var number = 1; number <= ConfigSurvival.MapNodeCount; number++)
            survival.Nodes.Add(Prepare(new SurvivalDungeonNode { NodeId = SurvivalDungeonNode.GenerateNodeId(number), BossSurvivalDungeonParameters = new() }, floors: 1,
                SurvivalInstanceTemplate.DungeonModifier, Dc.KillSwitches.MintBonusSurvivalEnabled ? DungeonModifierType.MintBonus : DungeonModifierType.NONE));
        // Hands the instance to its nodes, so it comes after they are added and before the event
        // becomes current.
        survival.Inject(Sc, Dc);
        Player.Survivals.CurrentSurvival = survival;
        Track(() => TrackingEvent.CreateBossSurvivalStarted(survival.SurvivalNumber));
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewSurvivalNotifier, true);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.EntryAvailableSurvivalNotifier, true);
        Announce(() => Binder.EventBus.SurvivalRefreshed());
    }
}

[UnionKey(37)]
[MessagePackObject]
public class SiCmdUpdateSurvival : UpdateLteCommand
{
    [Key(8)] public SurvivalInstanceTemplate SurvivalsInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => SurvivalsInstanceTemplate;

    protected override Action Update()
    {
        // An update that arrives with no current event changes nothing.
        if (Player.Survivals.CurrentSurvival is not { } survival) return null;

        survival.UpdateSurvivalSettings(SurvivalsInstanceTemplate);
        return Binder.EventBus.SurvivalRefreshed;
    }
}

[UnionKey(149)]
[MessagePackObject]
public class CmdUnlockBossSurvival() : UnlockModeCommand("Survivals")
{
    /// <summary>
    /// Survivals supplies the state and the unlock place through ITimedMode.
    /// </summary>
    protected override ITimedMode Mode => Player.Survivals;
}
