using MessagePack;

namespace GameLogic;

[UnionKey(7)]
[MessagePackObject]
public class StrongholdDungeonNode : DungeonNode
{
    public StrongholdInstance StrongholdInstance { get; private set; }

    public override bool HasLeaderboard => true;
    public override DungeonNodeType GetNodeType() => DungeonNodeType.TowerSurvival;

    /// <summary>Without the guild's towers there is nothing to defend.</summary>
    public override bool IsEventOver(Player player, long now) =>
        player.Strongholds?.CurrentStronghold?.HasEnded(now) != false || Binder.GameState.ClientsideGuildState.GetCurrentStronghold() == null;

    public static string GenerateNodeId(int number) => $"Stro_N{number}";

    public void Inject(StrongholdInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        StrongholdInstance = instance;
        Inject(sc, dc, "v1");
    }
}
