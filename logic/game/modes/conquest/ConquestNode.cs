using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class ConquestNode : DungeonNode
{
    public ConquestInstance ConquestInstance { get; private set; }

    public override bool IsRunResumable(DynamicConfiguration dc, long now) => dc.KillSwitches.Conquest == FeatureState.Enabled && !ConquestInstance.HasEnded(now);

    public static string GenerateNodeId(int number) => $"Conq_N{number}";

    public void Inject(ConquestInstance instance, StaticConfiguration sc, DynamicConfiguration dc)
    {
        ConquestInstance = instance;
        Inject(sc, dc, "v1");
    }
}
