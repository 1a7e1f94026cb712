/*
 * Opens a survival event from the template in the command. Start builds a SurvivalInstance, copies
 * times and modifier into it, resets the scores in the server-controlled state and adds the
 * prepared nodes. Only then does it inject the configuration, make the instance current and
 * announce it.
 */
using MessagePack;

namespace GameLogic;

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
        // Entries start full, so LastEntryTimestamp can stay 0 until the first run sets it.
        var survival = new SurvivalInstance
        {
            SurvivalNumber = SurvivalInstanceTemplate.SurvivalNumber,
            BossID = SurvivalInstanceTemplate.BossId,
            BestScore = new(),
            TotalScore = new(),
            EntriesLeft = Dc.Survival.MaxEntries,
        };
        survival.UpdateSurvivalSettings(SurvivalInstanceTemplate);
        // CmdSaveDungeonDamageBossSurvival adds to these scores and RankHunters reads them, so the
        // last event's sums must not carry over.
        if (m_cc.PlayerState.ServerControlledState?.Survival is { } results) (results.BestScore, results.TotalScore) = (new(), new());
        for (var number = 1; number <= ConfigSurvival.MapNodeCount; number++)
            survival.Nodes.Add(Prepare(new SurvivalDungeonNode { NodeId = SurvivalDungeonNode.GenerateNodeId(number), BossSurvivalDungeonParameters = new() }, floors: 1,
                SurvivalInstanceTemplate.DungeonModifier, Dc.KillSwitches.MintBonusSurvivalEnabled ? DungeonModifierType.MintBonus : DungeonModifierType.NONE));
        // Must follow the loop, as it reaches only nodes already in the list.
        survival.Inject(Sc, Dc);
        Player.Survivals.CurrentSurvival = survival;
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewSurvivalNotifier, true);
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.EntryAvailableSurvivalNotifier, true);
        Announce(() => Binder.EventBus.SurvivalRefreshed());
    }
}
