/*
 * Supplies the shared ceremony base with what it needs after a stronghold node: the guild's
 * milestones and won nodes, the node to go on to, and the music started before the base shows
 * itself.
 */
using System.Collections;

namespace View;

/// <summary>A place of the stronghold is held.</summary>
public sealed class StrongholdEndCeremony : SeasonEndCeremony
{
    public static Routine? Open(ActiveDungeon run) => OpenCeremony<StrongholdEndCeremony>(run);

    protected override bool IsContinuous => Dc.KillSwitches.ContinuousStrongholdEnabled;
    protected override (IReadOnlyList<MilestoneReward>, int) Milestones => (GameLogic.Binder.GameState.ClientsideGuildState.GetStrongholdMilestones(), StrongholdMapContent.NodesWon);

    /// <summary>
    /// The last node is offered only while it is uncompleted; earlier ones are offered either way.
    /// With 50 nodes, a win at 30 leads to 31 even if that is completed, a win at 49 leads to 50
    /// unless it is completed, and a win at 50 gives null.
    /// </summary>
    protected override DungeonNode? FindNext(int wonNode)
    {
        if (Player.Strongholds.CurrentStronghold is not { } stronghold || wonNode >= stronghold.GetMaxNodeNumber()) return null;
        return stronghold.GetNode(wonNode + 1) is var next && next.IsCompleted && next.NodeNumber == stronghold.GetMaxNodeNumber() ? null : next;
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        Binder.AudioSystem?.PlayCeremony();
        return base.OnShow(parameter);
    }

    [Template("Assets/Menu/StrongholdEndCeremony")]
    static SceneObject Layout() => Ui.Screen<StrongholdEndCeremony>(static screen => screen.Make(Loca.CeremonyStrongholdEndDescription, ConfigUi.DungeonNodes.StrongholdDefaultNodeBg, Tone.Frost));
}
