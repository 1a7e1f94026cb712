/*
 * Replaces an ordinary node's answers with those of a duel: a fixed arena and theme, no encounter
 * pool, and a rival that each concrete subclass must supply. Rules of the run itself come from the
 * nested DuelRun, which the node returns as its kind.
 */
namespace GameLogic;

/// <summary>An arena in which the hero meets another player's.</summary>
public abstract class DuelNode : DungeonNode
{
    /// <summary>
    /// One instance serves all duel nodes, so it must not hold anything about a single run.
    /// </summary>
    static readonly RunKind s_duel = new DuelRun();

    public override RunKind Kind => s_duel;
    public override DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Arena;
    public override DungeonThemeType GetTheme() => DungeonThemeType.Forge;
    public override LootTable<string> GetEncounterPool() => null;
    public abstract override PlayerCompanionData? GetRival(Player player);

    /// <summary>What is special about these duels.</summary>
    public DungeonModifierType GetFirstNonDefaultModifier() => DungeonModifiers.Find(modifier => modifier != DungeonModifierType.Rumble);

    sealed class DuelRun : RunKind
    {
        public override GameplayMode GameplayMode => GameplayMode.Rumble;
        public override bool HasBoss => false;
        public override bool AwardsBossRewards => false;
        public override DungeonStage Stage => new("RumbleArena", "RumbleArena_001", false);
        public override DungeonMoodType? GetMood(DungeonThemeType theme) => DungeonMoodType.MoodRumble;
        public override int HeroSpawnpoint => 0;
        /// <summary>
        /// Beating the rival is the only task.
        /// </summary>
        public override List<(DungeonTaskType Type, string Param)> GetTasks(ActiveDungeon dungeon) => [(DungeonTaskType.BeatRivalHero, null)];
    }
}
