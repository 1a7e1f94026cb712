/*
 * Ends a duel in the arena against the opponent stored in PlayerChallenge. EndRun counts every
 * duel by its type; friendly duels stop there, while a won combat duel also rolls for a reward,
 * which waits among the unclaimed ones.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The arena in which the player fights the hero of somebody whom he has looked up.</summary>
[UnionKey(9)]
[MessagePackObject]
public class ChallengeDungeonNode : DuelNode
{
    public override string GetName() => Loca.ChallengeDuelContentTitle;
    public override PlayerCompanionData? GetRival(Player player) => player.PlayerChallenge?.CurrentOpponent;

    public override void EndRun(IDungeonExit exit)
    {
        var (challenge, isWon) = (exit.Player.PlayerChallenge, exit.Run.WasVictory);
        // Set whether the duel was won or lost.
        FloorInstances[0].Completed = true;
        if (challenge.DuelType == PlayerChallenge.ChallengeType.Friendly)
        {
            challenge.TotalFriendlyCount++;
            if (isWon) challenge.TotalFriendlyVictoryCount++;
            return;
        }
        challenge.TotalCombatCount++;
        // Comes before the day's count goes up and before the date becomes today, since afterwards
        // a change of day could no longer be seen.
        challenge.CountFromNewDay();
        challenge.CombatDuelsDayNr++;
        challenge.DateLastCombatDuel = PlayerChallenge.Today;
        if (!isWon) return;

        challenge.TotalCombatVictoryCount++;
        // The victory is already counted, so a roll that yields nothing costs only the reward.
        if (exit.Dc.Challenge.CombatDropTable.Roll(exit.Random)?.Value.Instantiate(exit.Player, exit.Sc, exit.Dc, exit.Random) is not { } reward) return;

        reward.Source = RewardSourceType.ChallengeCombat;
        exit.Player.Rewards.UnclaimedRewards.Add(reward);
    }

    public static string GenerateNodeId(int number) => $"Challenge_N{number}";
}
