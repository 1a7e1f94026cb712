using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class BadlandsDungeonNode : DungeonNode
{
    public BadlandsInstance BadlandsInstance { get; private set; }

    public override bool HasLeaderboard => true;
    public override bool StartsAnewAfterInterruption => true;
    public override bool IsRunResumable(DynamicConfiguration dc, long now) => dc.KillSwitches.Badlands == FeatureState.Enabled && !BadlandsInstance.HasEnded(now);

    public static string GenerateNodeId(int number) => $"B_N{number}";

    public void Inject(BadlandsInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        BadlandsInstance = instance;
        Inject(sc, dc, "v1");
    }
}
