/*
 * Strikes once around the caster, without waiting. A cast through ExecuteRoutine and a direct call
 * both end in ExecuteStatic, which pushes foes, hits them if there is damage to deal, and then
 * turns to the toys and decorations in the same radius.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Water that throws everybody back. How hard it hits, the mariner's set decides.</summary>
[Skill(SkillType.DeepSeaNova, Rank = 5)]
public static class DeepSeaNovaSkill
{
    public static ConfigSkills.DeepSeaNova GetConfig(Character c) =>
        c.IsChampion ? ConfigSkills.Instance.DeepSeaNovaBoss : ConfigSkills.Instance.DeepSeaNovaDefault;

    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget <= GetConfig(chase.Character).Radius;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        ExecuteStatic(c, ep);
        yield break;
    }

    /// <param name="ep">None when no cast set it off.</param>
    public static void ExecuteStatic(Character c, SkillExecutionParameters? ep)
    {
        // A missing ep is replaced at once, since both this call and the kill count below need
        // one.
        TellMidpoint(c, SkillType.DeepSeaNova, ep ??= new());
        var (config, source) = (GetConfig(c), SourceOf(c, SkillType.DeepSeaNova));
        // The set's strength is a percentage: 50 skill damage at strength 200 gives 100. At
        // strength 0 the wave only pushes foes.
        var damage = c.GetSkillDamage(SkillType.NONE) * c.SetStrength(PerkType.SetMariner) * 0.01;
        foreach (var other in CurrentRoom.GetCharactersWithinRadius(c.Position, config.Radius))
        {
            if (other.IsFriendlyTowards(c, ignoreTemporaryConditions: true)) continue;

            if (damage > 0) Hit(c, other, damage, source);
            Push(c, other, config.KnockbackForce);
            if (other.IsDead) ep.KillCount++;
        }
        Hit(c, CurrentRoom.GetToysWithinRadius(c.Position, config.Radius), damage, source, config.KnockbackForce);
        CmdDealDamageToDecos.ExecuteStatic(c, c.Position, config.Radius, damage, critted: false, source);
    }
}
