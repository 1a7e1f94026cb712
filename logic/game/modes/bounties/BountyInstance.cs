/*
 * Keeps one open bounty: the template it follows, the count at which it began and the reward
 * rolled for it. Progress is the template's present count less the starting one, measured against
 * the requirement. Template is not serialized, so Inject must set it after loading.
 */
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

    [IgnoreMember] public BountyTemplate Template { get; private set; }

    public void Inject(DynamicConfiguration dc) => Template = dc.Bounties.GetTemplate(Id);

    /// <summary>In percent; above 100 once more was done than asked for.</summary>
    public int GetProgressNormalized0100(Player player, HeroStats? cachedStats) =>
        Template.Requirement == 0 ? 0 : (int)((Template.GetReferenceValue(player, cachedStats) - StartReferenceValue) * 100 / Template.Requirement);
    /// <summary>
    /// The division drops fractions: with a requirement of 1000, 999 done gives 99 and is not
    /// enough, while 1000 gives 100. A requirement of 0 gives 0 percent and can't be completed.
    /// </summary>
    public bool CanBeCompleted(Player player, HeroStats? cachedStats) => GetProgressNormalized0100(player, cachedStats) > 99;
    /// <summary>
    /// Held at 0 when the count lies below the start value; the percentage has no such floor.
    /// </summary>
    public long GetCurrentValueLocal(Player player, HeroStats? cachedStats) => Math.Max(Template.GetReferenceValue(player, cachedStats) - StartReferenceValue, 0);
}
