using MessagePack;

namespace GameLogic;

[UnionKey(10)]
[MessagePackObject]
public class SurvivalDungeonNode : DungeonNode
{
    public SurvivalInstance SurvivalInstance { get; private set; }

    public override bool HasLeaderboard => true;
    public override DungeonNodeType GetNodeType() => DungeonNodeType.BossSurvival;
    public override bool IsEventOver(Player player, long now) => player.Survivals?.CurrentSurvival?.HasEnded(now) != false;

    public static string GenerateNodeId(int number) => $"Survivor_N{number}";

    public void Inject(SurvivalInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        SurvivalInstance = instance;
        Inject(sc, dc, "v1");
    }
}
