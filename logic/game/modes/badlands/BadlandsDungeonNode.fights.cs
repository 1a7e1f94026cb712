/*
 * Sets the combat values of a Badlands node: health and damage come from balance fields of its
 * own, and the power adjustment is calculated with the isBadlands flag set.
 */
namespace GameLogic;

partial class BadlandsDungeonNode
{
    public override int GetMonsterHealth(ConfigBalance balance) => balance.BadlandsEnemyHealthMultiplier;
    public override int GetMonsterDamage(ConfigBalance balance) => balance.BadlandsEnemyDamageMultiplier;
    public override int GetMonsterAdjustment(ConfigBalance balance, int power, int heroPower) =>
        balance.CalculateMonsterHealthAndDamageAdjustmentPct(power, heroPower, isBadlands: true);
    public override bool HealsAtRest => false;
    public override DungeonMoodType? OwnMood => DungeonMoodType.MoodBadlands;
}
