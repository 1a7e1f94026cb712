/*
 * Keeps one boost's start, length and ended flag, and passes its template's perk to the hero's
 * stats. Inject or CopyFrom must set Template before the perk is read, since it is not serialized.
 * Time alone does not stop the perk: Ended has to be set.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A hero's boost. It exists before it is won, ended, and adds its perk while it runs.</summary>
[MessagePackObject]
public class BoostInstance : StatModifierGroup, INamesContent
{
    public BoostInstance() { }
    public BoostInstance(BoostType type) => Type = type;
    public BoostInstance(BoostInstance prototype) => CopyFrom(prototype);

    [Key(0)] public BoostType Type { get; set; }
    [Key(1)] public long StartTimestamp { get; set; }
    [Key(2)] public long DurationSeconds { get; set; }
    [Key(3)] public bool Ended { get; set; }

    public BoostTemplate Template { get; private set; }

    public void CopyFrom(BoostInstance another)
    {
        Type = another.Type;
        StartTimestamp = another.StartTimestamp;
        DurationSeconds = another.DurationSeconds;
        Ended = another.Ended;
        Template = another.Template;
    }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigBoosts.GetTemplate(Type) != null;
    public void Inject(DynamicConfiguration dc) => Template = ConfigBoosts.GetTemplate(Type);
    /// <summary>
    /// Start 1000 and duration 60 leave 10 at 1050 and 0 at 1100; Ended is not considered.
    /// </summary>
    public long GetSecondsRemaining(long now) => Math.Max(StartTimestamp + DurationSeconds - now, 0);

    protected override int MemberCount => Ended ? 0 : 1;
    protected override ICharacterStatModifier Member(int index) => Template.PerkInstance;

    /// <summary>
    /// The list may already hold other members' sources, so the stamping begins at the count from
    /// before the base call.
    /// </summary>
    public override void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources)
    {
        var first = outPerkSources.Count;
        base.GetPerkSources(perkType, outPerkSources);
        for (var i = first; i < outPerkSources.Count; i++) outPerkSources[i] = outPerkSources[i] with { BoostInstance = this };
    }
}
