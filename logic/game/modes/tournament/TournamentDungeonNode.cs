using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class TournamentDungeonNode : DungeonNode
{
    /// <summary>The tournament that the node belongs to.</summary>
    public TournamentInstance TournamentInstance { get; set; }

    public override bool HasLeaderboard => true;
    public override bool StartsAnewAfterInterruption => true;
    public override bool IsRunResumable(DynamicConfiguration dc, long now) => dc.KillSwitches.Tournament == FeatureState.Enabled;
    public override bool IsLootFullySynchronized() => true;
    public override int GetPowerCap(DynamicConfiguration dc) => dc.KillSwitches.TournamentPowerCapEnabled ? dc.Tournament.PowerCap : -1;
    public override int GetScoreMultiplierPct() => TournamentInstance.BucketMetadata.Configuration.GetScoreDifficultyMultiplierPct(NodeNumber);
    public override bool IsEventOver(Player player, long now) => player.Tournaments?.CurrentTournamentInstance?.BucketMetadata?.HasEnded(now) == true;

    public static string GenerateNodeId(int number) => $"Tour_N{number}";

    public void Inject(TournamentInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        TournamentInstance = instance;
        Inject(sc, dc, "v1");
    }
}
