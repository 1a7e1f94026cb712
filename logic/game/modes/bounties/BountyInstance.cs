using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BountyInstance : INamesContent
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public long StartReferenceValue { get; set; }
    [Key(2)] public bool Inspected { get; set; }
    [Key(3)] public Reward RewardPrototype { get; set; }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => dc.Bounties.BountyTemplates.Exists(template => template.Id == Id);
}
