using MessagePack;

namespace GameLogic;

/// <summary>The arena in which the player fights the hero of somebody whom he has looked up.</summary>
[UnionKey(9)]
[MessagePackObject]
public class ChallengeDungeonNode : DungeonNode
{
    public override GameplayMode GetGameplayMode() => GameplayMode.Rumble;
    public override DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Arena;
    public override DungeonThemeType GetTheme() => DungeonThemeType.Forge;
    public override string GetName() => Loca.ChallengeDuelContentTitle;
    public override bool ShouldAwardBossRewards() => false;
    public override LootTable<string> GetEncounterPool() => null;

    public override void EndRun(IDungeonExit exit)
    {
        var (challenge, isWon) = (exit.Player.PlayerChallenge, exit.Run.WasVictory);
        FloorInstances[0].Completed = true;
        if (challenge.DuelType == PlayerChallenge.ChallengeType.Friendly)
        {
            challenge.TotalFriendlyCount++;
            if (isWon) challenge.TotalFriendlyVictoryCount++;
            return;
        }
        challenge.TotalCombatCount++;
        challenge.CountFromNewDay();
        challenge.CombatDuelsDayNr++;
        challenge.DateLastCombatDuel = PlayerChallenge.Today;
        if (!isWon) return;

        challenge.TotalCombatVictoryCount++;
        if (exit.Dc.Challenge.CombatDropTable.Roll(exit.Random)?.Value.Instantiate(exit.Player, exit.Sc, exit.Dc, exit.Random) is not { } reward) return;

        reward.Source = RewardSourceType.ChallengeCombat;
        exit.Player.Rewards.UnclaimedRewards.Add(reward);
    }

    public static string GenerateNodeId(int number) => $"Challenge_N{number}";

    public DungeonModifierType GetFirstNonDefaultModifier() => DungeonModifiers.Find(modifier => modifier != DungeonModifierType.Rumble);
}
