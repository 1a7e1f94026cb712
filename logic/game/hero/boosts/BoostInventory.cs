/*
 * Groups the hero's boosts so that their perks add up as one stat modifier, and answers questions
 * by type from the first match.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BoostInventory : StatModifierGroup
{
    public BoostInventory() { }
    /// <summary>
    /// Copies the instances too, so that changes to one inventory do not reach the other.
    /// </summary>
    public BoostInventory(BoostInventory another) => Instances = another.Instances.ConvertAll(boost => new BoostInstance(boost));

    [Key(0)] public List<BoostInstance> Instances { get; set; } = [];

    public void Inject(DynamicConfiguration dc)
    {
        foreach (var boost in Instances) boost.Inject(dc);
    }

    protected override int MemberCount => Instances.Count;
    protected override ICharacterStatModifier Member(int index) => Instances[index];

    public BoostInstance? GetFirstInstanceOfType(BoostType type) => Instances.Find(boost => boost.Type == type);
    public bool HasInstanceOfType(BoostType type) => GetFirstInstanceOfType(type) != null;
    /// <summary>
    /// Goes by the flag, so a boost past its time counts as active until it is ended.
    /// </summary>
    public bool IsBoostActive(BoostType type) => GetFirstInstanceOfType(type) is { Ended: false };
    public long GetBoostEndTimestamp(BoostType type) => GetFirstInstanceOfType(type) is { } boost ? boost.StartTimestamp + boost.DurationSeconds : 0;
}
