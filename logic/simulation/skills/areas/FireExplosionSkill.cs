using System.Collections;

namespace GameLogic;

/// <summary>As a poison explosion, in strength, reach and look; but it burns.</summary>
[Skill(SkillType.FireExplosion)]
public static class FireExplosionSkill
{
    public static ConfigSkills.PoisonExplosion GetConfig(Character c) => PoisonExplosionSkill.GetConfig(c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        ExecuteStatic(c, ep);
        yield break;
    }

    public static void ExecuteStatic(Character c, SkillExecutionParameters ep) => PoisonExplosionSkill.Explode(c, ep, CharacterConditionType.Burning);
}
