/*
 * Plays the server's part in opening and closing the survival event. StartSurvival builds the
 * command that opens one, and ResolveSurvival builds the one that closes it with a standing and
 * rewards. The standing comes from RankHunters, which sets the player among the dummy players by
 * waves. The methods return commands and leave it to those to set or clear CurrentSurvival.
 */
namespace GameLogic;

partial class OfflineServer
{
    /// <summary>As many as most hunters survive.</summary>
    const int WavesOfHunt = 5;

    public static SiCmdStartSurvival StartSurvival(long now)
    {
        // The day count since the epoch serves as both event number and survival number, so it
        // grows with time.
        var number = DaysSince(ConfigSurvival.SurvivalEpoch, now);
        return new SiCmdStartSurvival
        {
            SurvivalInstanceTemplate = SurvivalInstanceTemplate.Generate(number, new()
            {
                StartTimeEpoch = now, DurationSeconds = YearSeconds, DungeonModifier = DungeonModifierType.BossSurvivalFire, BossId = ConfigSurvival.DefaultBossId, SurvivalNumber = number,
            }),
        };
    }

    /// <summary>All who hunt the great bosses. Each companion has been on one hunt more than the next, and strikes about as hard as the player.</summary>
    public static List<LeaderboardEntry> RankHunters(Player player)
    {
        var (total, balance) = (Binder.GameState.PlayerState.ServerControlledState?.Survival?.TotalScore ?? new(), App.Binder.DynamicConfig.Balance);
        var (own, size) = (LeaderboardEntry.Of(player, total.HighestWave) with { Damage = total.HighestDamage }, Network.Binder.DummyPlayerDatabase.GetDatabase().Count + 1);
        double Typical(int power) => balance.PowerCurve(power, balance.EnemyHealthMultiplier * balance.EnemyEliteHealthMultiplier);
        // The player's damage per wave against what is typical for his power, but at least 1. With
        // 6000 damage in 3 waves and a typical 1000, skill is 2. The inner Max avoids dividing by
        // zero waves.
        var skill = Math.Max(total.HighestDamage / Math.Max(total.HighestWave, 1) / Typical(own.Power), 1);
        return PlaceAmongOthers(own, size, (other, place) =>
        {
            // The place is turned round: with size 100, place 0 passes 99 and place 98 passes 1.
            var waves = ScoreOf(other, size - 1 - place, WavesOfHunt);
            return other with { Score = waves, Score2 = 0, Damage = waves * skill * Typical(other.Power) };
        });
    }

    /// <summary>Whoever has not hunted is not ranked.</summary>
    public static SiCmdResolveSurvival ResolveSurvival(Player player)
    {
        // Needs a current survival, as its number is read without a null check.
        var survival = player.Survivals.CurrentSurvival;
        var result = new SiCmdResolveSurvival { SurvivalNumber = survival.SurvivalNumber };
        // Here FinalStanding stays 0 and Rewards stays null.
        if (survival.DungeonsCompleted < 1) return result;

        result.FinalStanding = FindPlace(player, RankHunters(player));
        result.Rewards = App.Binder.GlobalDynamicConfiguration.Survival.GetRewardsForStanding(result.FinalStanding);
        return result;
    }
}
