/*
 * Lets the player equip, level up and inspect skill cards, and prefer the skill of an item. Where
 * a command overrides Validate, that method refuses bad input; InternalMutate then looks the card
 * up again and uses it without a null check, so it relies on those conditions. Each mutation
 * changes the hero first and then announces the change on the event bus.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Puts a skill into its slot. The one that was there steps back.</summary>
[UnionKey(8)]
[MessagePackObject]
public class CmdEquipSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }
    [Key(7)] public bool QuickSwitch { get; set; }

    protected override void Validate()
    {
        // NONE passes this test, as it counts as unlocked. The null test below refuses it, because
        // no card is ever found for NONE.
        if (!Hero.Skills.IsSkillTypeUnlocked(SkillType)) Refuse($"SkillType not unlocked: {SkillType}");

        var skill = Hero.Skills.GetFirstInstanceOfType(SkillType);
        if (skill == null) Refuse($"No SkillInstance found with type: {SkillType}");
        if (skill.Equipped) Refuse($"SkillInstance already equipped: {SkillType}");
    }

    protected override object InternalMutate()
    {
        var skill = Hero.Skills.GetFirstInstanceOfType(SkillType);
        var slot = skill.GetSlot();
        // Has to be read before the loop below clears the flags, or the event would report NONE as
        // the replaced skill.
        var replaced = Hero.Skills.GetEquippedInstance(slot)?.SkillType ?? SkillType.NONE;
        // Clears every equipped card of the slot, so that at most one stays equipped once the new
        // card is set.
        foreach (var other in Hero.Skills.GetEquippedInstances(slot)) other.Equipped = false;
        skill.Equipped = true;
        // Keeps the equipped loadout, if there is one, in step with the cards.
        if (Hero.Loadouts.GetEquippedInstance() is { } loadout) loadout.GetSkillSlot(slot).SkillType = SkillType;
        Announce(() => Binder.EventBus.SkillsChanged(SkillType, replaced, QuickSwitch));
        return null;
    }
}

/// <summary>Whether the skill of an item is used in place of the hero's own.</summary>
[UnionKey(32)]
[MessagePackObject]
public class CmdEquipItemSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }
    [Key(7)] public bool NewEquippedState { get; set; }
    [Key(8)] public bool QuickSwitch { get; set; }

    protected override object InternalMutate()
    {
        if (NewEquippedState) Hero.PreferredItemSkillTypes.Add(SkillType);
        else Hero.PreferredItemSkillTypes.Remove(SkillType);

        // The event takes the skill gained first and the skill lost second, so switching off
        // reports NONE and then SkillType.
        var (equipped, unequipped) = NewEquippedState ? (SkillType, SkillType.NONE) : (SkillType.NONE, SkillType);
        Announce(() => Binder.EventBus.SkillsChanged(equipped, unequipped, QuickSwitch));
        return null;
    }
}

[UnionKey(21)]
[MessagePackObject]
public class CmdLevelUpSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }

    protected override void Validate() => RequireLevelUp(Hero.Skills.GetFirstInstanceOfType(SkillType), SkillType);

    protected override object InternalMutate()
    {
        var skill = Hero.Skills.GetFirstInstanceOfType(SkillType);
        skill.LevelUp(Dc);
        Announce(() => Binder.EventBus.SkillLevelUpped(skill));
        return null;
    }
}

[UnionKey(15)]
[MessagePackObject]
public class CmdInspectSkill : ClientInitiatedPlayerCommand
{
    [Key(6)] public int SkillInstanceIdx { get; set; }

    protected override void Validate()
    {
        // The index counts positions in Hero.Skills.Instances; negative ones and those past the
        // end give null and are refused.
        if (Hero.Skills.GetInstance(SkillInstanceIdx) == null) Refuse($"No SkillInstance found: {SkillInstanceIdx}");
    }

    protected override object InternalMutate()
    {
        var skill = Hero.Skills.GetInstance(SkillInstanceIdx);
        skill.Inspected = true;
        Announce(() => Binder.EventBus.SkillInspected(skill));
        return null;
    }
}
