/*
 * Groups the abilities of a tower so that the base class can reach them through MemberCount and
 * Member. Inject hands the configuration on and must run before unlocked abilities are asked for
 * modifiers.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TowerAbilityInventory : StatModifierGroup
{
    [Key(0)] public List<TowerAbilityInstance> Instances { get; set; } = [];

    public void Inject(DynamicConfiguration dc)
    {
        foreach (var ability in Instances) ability.Inject(dc);
    }

    protected override int MemberCount => Instances.Count;
    protected override ICharacterStatModifier Member(int index) => Instances[index];

    /// <summary>
    /// Null if the type is missing.
    /// </summary>
    public TowerAbilityInstance GetFirstInstanceOfType(TowerAbilityType type) => Instances.Find(ability => ability.TowerAbilityType == type);
    public bool HasInstanceOfType(TowerAbilityType type) => GetFirstInstanceOfType(type) != null;
    /// <summary>
    /// UNSPECIFIED counts as unlocked, a missing ability does not.
    /// </summary>
    public bool IsTowerAbilityTypeUnlocked(TowerAbilityType type) => type == TowerAbilityType.UNSPECIFIED || GetFirstInstanceOfType(type)?.IsUnlocked() == true;
}
