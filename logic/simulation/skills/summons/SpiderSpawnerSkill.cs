using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>Spiders burst out of a big one, also when it dies.</summary>
[Skill(SkillType.SpiderSpawner)]
public static class SpiderSpawnerSkill
{
    public static ConfigSkills.SpiderSpawner GetConfig(Character c) => c.GetElement() switch
    {
        ElementType.Fire => ConfigSkills.Instance.SpiderSpawnerFire,
        ElementType.Frost => ConfigSkills.Instance.SpiderSpawnerFrost,
        ElementType.Void => ConfigSkills.Instance.SpiderSpawnerVoid,
        _ => ConfigSkills.Instance.SpiderSpawnerDefault,
    };

    /// <summary>It comes by itself, when its mother dies.</summary>
    public static bool IsWanted(DefaultChaseState chase) => false;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseHeroes(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        ExecuteStatic(c, ep);
        yield break;
    }

    /// <summary>Out of a dead one they fly away from its killer.</summary>
    /// <param name="executionParameters">None when it dies.</param>
    public static void ExecuteStatic(Character character, SkillExecutionParameters? executionParameters)
    {
        var config = GetConfig(character);
        var (place, direction) = character.IsDead
            ? (character.PositionAtTimeOfDeath, GroundDirection(character.KillerPositionAtTimeOfDeath, character.PositionAtTimeOfDeath))
            : (character.Position, character.Facing);
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(
            CurrentRoom, place, config.SummonCount.GetRandom(Rand), Burst(direction, config.BurstSpawnMaxArcDegrees), character.Family, config.SummonCharacterId, character.PackNumber);
        TellMidpoint(character, SkillType.SpiderSpawner, executionParameters ?? new());
    }
}
