/*
 * Sets the strength of monsters and champions from balance figures that do not depend on the node
 * number, and picks the mood from a hash.
 */
namespace GameLogic;

partial class TournamentDungeonNode
{
    public override int GetMonsterHealth(ConfigBalance balance) => balance.TournamentEnemyHealthMultiplier;
    public override int GetMonsterDamage(ConfigBalance balance) => balance.TournamentEnemyDamageMultiplier;
    public override int GetChampionHealth(ConfigBalance balance) => balance.TournamentEnemyChampionHealthMultiplier;
    public override int MonsterSpeedBonusPct => ConfigTournament.MonsterMovementSpeedModifier;
    public override bool IsFestive => true;
    /// <summary>
    /// The floor plays no role, so a node keeps one mood throughout.
    /// </summary>
    public override DungeonMoodType GetMood(int floor) => GetMoodOfTheme(Math.Abs(HashUtil.GetHashCode(TournamentNumber, NodeNumber)));
}
