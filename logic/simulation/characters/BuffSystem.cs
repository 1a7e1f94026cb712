using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BuffSystem BuffSystem { get; set; }
}

/// <summary>Starts buffs, lets them work and ends them.</summary>
public sealed partial class BuffSystem : Component
{
    // Starting.
    public void StartBuff(Character c, Buff buff) { }
    public void StartBuffFromPerk(
        Character c, PerkType perk, float duration, int modifier, BuffSource source, Character sourceCharacter, bool hudShowValue = false) { }
    public void StartOrRefreshBuff(Buff buff, float duration) { }
    public void StartOrRefreshBuffFromPerk(
        Character c, PerkType perk, float duration, int modifier, BuffSource source, Character sourceCharacter, bool hudShowValue = false) { }
    public void TryGrantSprintBuff(Character c) { }
    public void RefreshBuffDuration(Buff buff, float newDuration) { }
    public void ProlongBuffDuration(Buff buff, float addedSeconds) { }
    public void RefreshBuffModifierAndDuration(Buff buff, int modifier, float newDuration) { }

    // Ending.
    public void EndBuff(Buff buff) { }
    public void EndBuffsForCharacter(Character c, bool includePermanentBuffs) { }

    /// <summary>All that it laid on others.</summary>
    public void EndBuffsFromCharacter(Character c) { }
    public void EndBuffsFromSkill(Character c, SkillType skill) { }
    public void EndBuffsFromCharacterInstance(CharacterInstance instance) { }
    public void EndBuffsWithId(Character c, string id) { }

    /// <param name="condition">NONE is any.</param>
    public void EndConditionBuffsForCharacter(Character c, CharacterConditionType condition) { }

    // Looking up.
    public int GetBaseStatModifierSumFromActiveBuffs(Character c, BaseStatType stat) => 0;
    public int GetGenericModifierSumFromActiveBuffsWithId(Character c, string id) => 0;
    public int GetSkillCooldownModifierSumFromActiveBuffs(Character c, SkillType skill) => 0;
    public void GetBuffsWithAfflictionCondition(Character c, CharacterConditionType condition, List<Buff> outBuffs) { }
    public void GetBuffsFromPerk(Character c, PerkType perk, List<Buff> outBuffs) { }
    public Buff GetBuffFromPerk(Character c, PerkType perk) => null;
    public Buff GetBuffFromSkill(Character c, SkillType skill) => null;
    public Buff GetBuffFromSource(Character c, BuffSource source) => null;
    public Buff GetBuffWithId(Character c, string id, Character sourceCharacter = null) => null;
    public Buff GetBuffWithLeastTimeRemaining(Character c, string id) => null;
    public Buff GetBuffWithLeastTimeRemaining(Character c, CharacterConditionType condition) => null;
    public Buff GetBuffWithMostTimeRemaining(Character c, string id) => null;
    public Buff GetFirstBuffWithAfflictionCondition(Character c, CharacterConditionType condition) => null;
    public bool HasBuffFromPerk(Character c, PerkType perk) => GetBuffFromPerk(c, perk) != null;
    public bool HasBuffFromSkill(Character c, SkillType skill) => GetBuffFromSkill(c, skill) != null;
    public bool HasInvulnerabilityFromActiveBuffs(Character c) => false;
}
