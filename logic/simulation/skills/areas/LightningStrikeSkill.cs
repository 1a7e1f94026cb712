/*
 * Strikes one chosen enemy at once and then its neighbours one by one. PreExecute picks the target
 * and aims at it, or flags ep as failed when nobody is in reach. ExecuteRoutine takes the target
 * from the character and ends without effect if there is none. Before each hit, ep is given the
 * position or character that TellMidpoint is to pass on.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A bolt for one enemy, and smaller ones for those who stand beside it.</summary>
[Skill(SkillType.LightningStrike)]
public static class LightningStrikeSkill
{
    static ConfigSkills.LightningStrike ConfigOf(Character c) => Config<ConfigSkills.LightningStrike>(SkillType.LightningStrike, c);

    /// <summary>A champion before an elite, and that before one from the middle of the crowd.</summary>
    public static Character GetPrimaryTargetCharacter(ActiveDungeon activeDungeon, Character character, float searchRadius)
    {
        var enemies = ListPool<Character>.Get();
        activeDungeon.ActiveRoom.GetEnemyCharactersWithinRadiusSortedByDistance(character.Position, searchRadius, lineOfSight: false, character, enemies);
        // The list is sorted by distance, so Find gives the nearest of its kind. Of 5 ordinary
        // enemies index 2 is taken, the third nearest; an empty list gives null.
        var target = enemies.Find(static enemy => enemy.IsChampion) ?? enemies.Find(static enemy => enemy.IsElite) ?? enemies.ElementAtOrDefault(enemies.Count / 2);
        ListPool<Character>.Return(enemies);
        return target;
    }

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        if (GetPrimaryTargetCharacter(Dungeon, c, ConfigOf(c).PrimaryTargetSearchRadius) is { } target) Aim(c, target);
        else ep.PreExecuteFailed = true;
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter is not { } target) yield break;

        var (config, damage, source) = (ConfigOf(c), SkillDamage(c, SkillType.LightningStrike), SourceOf(c, SkillType.LightningStrike));
        var others = CurrentRoom.GetEnemyCharactersWithinRadius(target.Position, config.SecondaryTargetRadius, lineOfSight: false, c);
        // The target stands in its own circle and would otherwise be struck twice.
        others.Remove(target);
        Face(c, target.Position);
        ep.TargetWorldPos = target.Position;
        TellMidpoint(c, SkillType.LightningStrike, ep, 1);
        Hit(c, target, damage, source, ep);
        foreach (var other in others)
        {
            // Asked before the wait, so one who is already dead costs no pause.
            if (other.IsDead) continue;

            yield return TimeUtil.WaitForFixedSeconds(config.StrikeTimeInterval.GetRandom(Rand));
            ep.TargetCharacter = other;
            TellMidpoint(c, SkillType.LightningStrike, ep, 2);
            Hit(c, other, Math.Max(damage * config.SecondaryTargetDamageNormal, 1), source, ep);
        }
    }
}
