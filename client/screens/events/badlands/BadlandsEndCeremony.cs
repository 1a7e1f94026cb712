/*
 * Gives the shared ceremony at a season's end what belongs to the Badlands: the switch for going
 * on at once, the milestones with the player's progress, and the place to fight for next.
 */
namespace View;

/// <summary>A place of the Badlands is won.</summary>
public sealed class BadlandsEndCeremony : SeasonEndCeremony
{
    public static Routine? Open(ActiveDungeon run) => OpenCeremony<BadlandsEndCeremony>(run);

    protected override bool IsContinuous => Dc.KillSwitches.ContinuousBadlandsEnabled;
    protected override (IReadOnlyList<MilestoneReward>, int) Milestones => (Dc.Badlands.GetMilestoneRewards(), Player.Badlands.GetHighestCompletedNodeNumber());

    /// <summary>Who fights as the season ends wins that place, and no other.</summary>
    protected override DungeonNode? FindNext(int wonNode)
    {
        // Null means that there is nowhere to go on to. The last check also keeps GetNode within
        // the season: with 50 places, a win at 50 stops here and 51 is not asked for.
        if (Player.Badlands.CurrentBadlandsInstance is not { } season || season.HasEnded(App.Binder.Time.ServerSynchronizedTime) || wonNode >= season.GetMaxNodeNumber()) return null;
        // A completed place may be fought for again, except the last one, which then ends the way.
        return season.GetNode(wonNode + 1) is var next && next.IsCompleted && next.NodeNumber == season.GetMaxNodeNumber() ? null : next;
    }

    [Template("Assets/Menu/BadlandsEndCeremony")]
    static SceneObject Layout() => Ui.Screen<BadlandsEndCeremony>(static screen => screen.Make(Loca.CeremonyBadlandsEndDescription, new("Map", "map_node_badlands"), Tone.Fire));
}
