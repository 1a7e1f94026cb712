using System.Collections;

namespace App;

partial class ConfigGameplay
{
    /// <summary>Runs before any cost is paid; may choose a target or refuse.</summary>
    public delegate void SkillPreExecute(Character c, SkillExecutionParameters executionParameters);

    public delegate IEnumerator SkillExecute(Character c, SkillExecutionParameters executionParameters);

    /// <summary>Undoes what the skill left in place, however it ended.</summary>
    public delegate void SkillCleanup(Character c, SkillExecutionParameters executionParameters);

    /// <summary>What a monster's row has in its column Skills. One that no monster ever casts is a fault.</summary>
    public static IEnumerable<SkillType> ReadMonsterSkills(ContentRow row) => (row.Enums<SkillType>("Skills") ?? []).Select(skill => MONSTER_WISHES.ContainsKey(skill)
        ? skill
        : throw row.Fault("Skills", $"no monster ever casts {skill}: its class wants an operation IsWanted"));

    /// <summary>What all skills have in common, as this caster's variant of the skill has it. Without a caster the default.</summary>
    public static ConfigSkills.SharedData GetSharedSkillConfig(SkillType skillType, Character c) =>
        GetSkillConfig(skillType, c)?.SharedData ?? ConfigSkills.GetDefaultSharedData(skillType);

    /// <summary>The variant of the skill that this caster has; null for a skill that has no record.</summary>
    public static ISkillConfig GetSkillConfig(SkillType skillType, Character c) =>
        c != null && s_skillConfigs.TryGetValue(skillType, out var config) ? config(c) : ConfigSkills.GetDefaultConfig(skillType);

    public static T GetSkillConfig<T>(SkillType skillType, Character c) where T : class, ISkillConfig => (T)GetSkillConfig(skillType, c);
}
