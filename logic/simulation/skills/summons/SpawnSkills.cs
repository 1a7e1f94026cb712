/*
 * Lets monsters multiply through the CharacterSpawningSystem: a nest sends out a fish, and a goo
 * splits or calls another. Both skills refuse casters of the hero team in PreExecute. Both look at
 * IsCrowded only when they run, and end without a spawn if the room has reached its soft limit.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>A nest lets out one small fish, while the room isn't crowded.</summary>
[Skill(SkillType.FishySpawnerSpawn)]
public static class FishySpawnerSpawnSkill
{
    const string FishId = "Fish001";

    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseHeroes(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (IsCrowded) yield break;

        var config = Config<ConfigSkills.FishySpawnerSpawn>(SkillType.FishySpawnerSpawn, c);
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(
            CurrentRoom, c.Position, 1, Burst(AnyDirection()) with { MinDistance = config.MinDistanceToSpawn, MaxDistance = config.MaxDistanceToSpawn }, c.Family, FishId, c.PackNumber);
    }
}

/// <summary>Out of one goo come two, or one more beside it.</summary>
[Skill(SkillType.GooSplit, Rank = 1, Needs = SkillNeeds.Cooldown)]
public static class GooSplitSkill
{
    /// <summary>
    /// The roll comes last, so it is made only once health is down to the threshold.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) => Config<ConfigSkills.GooSplit>(SkillType.GooSplit, chase.Character) is var split
        && chase.Character.CurrentHpNormalized <= split.HealthThreshold && chase.ProcSkillExecution(SkillType.GooSplit, split.ProcChance);

    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseHeroes(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.GooSplit>(SkillType.GooSplit, c);
        Stand(c);
        // A crowded room stops every goo, while DoBossesSplit matters only for champions. This
        // must stay ahead of the kill, or a goo could die and leave nothing behind.
        if (IsCrowded || c.IsChampion && !config.DoBossesSplit) yield break;

        // Read before the kill, so that the summon doesn't depend on a goo that has just been
        // destroyed.
        var (id, place, pack) = (config.SplitResultCharacterId ?? c.CharacterId, c.Position, c.PackNumber);
        if (!config.SpawnInsteadOfSplit) Binder.DeathSystem.KillCharacter(c, c, critted: false, instantDestruction: true, new() { SkillType = SkillType.GooSplit });
        // Either way the aim is one goo more than before: one beside the living one, or two in
        // place of the dead one.
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(
            CurrentRoom, place, config.SpawnInsteadOfSplit ? 1 : 2, Burst(AnyDirection()), CharacterFamily.Goo, id, pack);
    }
}
