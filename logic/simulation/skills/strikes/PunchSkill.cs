/*
 * Turns to the target and lands one blow on it through StrikeTarget, which does the waiting and
 * checks target and reach again at contact. The blow itself staggers, hits and then pushes.
 * GetConfig picks the numbers, and is asked only when the blow lands.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>A blow that staggers and throws back.</summary>
[Skill(SkillType.Punch, Rank = 4)]
public static class PunchSkill
{
    public static ConfigSkills.Punch GetConfig(Character c)
    {
        // The champion test comes first, so the ids below matter for champions alone.
        if (!c.IsChampion) return ConfigSkills.Instance.PunchDefault;
        return c.CharacterId is "ZombieChampion002" or "ZombieVoidChampion004" or "ZombieFireChampion001"
            ? ConfigSkills.Instance.PunchBossZombie
            : ConfigSkills.Instance.PunchBoss;
    }

    public static bool IsWanted(DefaultChaseState chase) => chase.IsInRange;

    /// <summary>
    /// Without a target the caster keeps its facing.
    /// </summary>
    public static void PreExecute(Character c, SkillExecutionParameters ep) => FaceTarget(c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => StrikeTarget(c, static (c, target) =>
    {
        var config = GetConfig(c);
        AttackUtils.TryStagger(config.StaggerProcChance, c, target, Dungeon);
        Hit(c, target, SkillDamage(c, SkillType.Punch), SourceOf(c, SkillType.Punch));
        Push(c, target, config.KnockbackForce);
    });
}
