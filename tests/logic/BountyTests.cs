/// <summary>
/// Plays the bounty board through a started game: how it fills over time, and how a finished bounty
/// is paid and removed. The constructor completes the node that unlocks bounties, then each test
/// moves the clock with Pass and reads the board. Pass must run before a test looks for bounties,
/// since the board is filled while the engine steps.
/// </summary>
public sealed class BountyTests
{
    const int Hour = 3600;

    readonly Player m_player = Game.Start();

    public BountyTests() => m_player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.BountiesAndTitlesUnlockUdi).CompletionCount = 1;

    Bounties Board => m_player.Bounties;
    /// <summary>
    /// Within this class the name System means this property and hides the namespace.
    /// </summary>
    static BountySystem System => GameLogic.Binder.BountySystem;

    /// <summary>
    /// SyncTime takes milliseconds, the clock reads seconds. The 45 frames are 1.5 seconds of play
    /// in which the systems react, so Pass(0) is useful too.
    /// </summary>
    static void Pass(int seconds)
    {
        App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + seconds) * 1000);
        for (var frame = 0; frame < 45; frame++) Engine.Host.Step(1 / 30f);
    }

    int Count(BountyCategory category) => Board.CountInstances(category);

    [Fact]
    public void One_bounty_comes_for_each_interval_while_there_is_room()
    {
        Pass(0);
        Assert.Equal([0, 1, 3], Board.Instances.Select(bounty => (int)bounty.Id));
        Pass(3 * Hour);
        Assert.Equal((1, 2), (Count(BountyCategory.BossChallenge), Count(BountyCategory.Silver)));
        Pass(2 * Hour);
        Assert.Equal((1, 3), (Count(BountyCategory.BossChallenge), Count(BountyCategory.Silver)));
        // Far more time than the free places need: silver stops at 4, and a full category has no
        // countdown, hence the zeros below.
        Pass(100 * Hour);
        Assert.Equal((2, 4), (Count(BountyCategory.BossChallenge), Count(BountyCategory.Silver)));
        Assert.Equal((0, 0), (Board.GetSlotRefreshSecondsRemaining(BountyCategory.Silver, App.Binder.Time.ServerSynchronizedTime), Board.CategoryRefreshTimestamps[BountyCategory.Silver]));
        Assert.Equal(4, Board.Instances.Where(bounty => bounty.Template.Category == BountyCategory.Silver).DistinctBy(bounty => bounty.Id).Count());
    }

    [Fact]
    public void What_was_done_pays_once()
    {
        Pass(0);
        Pass(30 * Hour);
        var (challenge, hunt) = (Board.GetFirstInstance(BountyCategory.BossChallenge), Board.GetFirstInstance(1));
        Assert.Null(System.TryComplete(hunt));

        m_player.GetHeroStats().EnemiesKilledWithWeaponDamage += 200;
        m_player.GetHeroStats().EliteBossesKilled += 5;
        Assert.True(Board.HasNotifiers(m_player, null));
        // Arguments are evaluated from left to right, so the promised amount is read before the
        // bounty is completed.
        Assert.Equal(hunt.RewardPrototype.Contents[0].Amount, System.TryComplete(hunt).Contents[0].Amount);
        Assert.Equal((1, false), (Board.CountCompletions(1), Board.Instances.Contains(hunt)));
        // The full wait of four hours shows that the countdown starts when a place becomes free,
        // not while the board was full.
        Assert.Equal(4 * Hour, Board.GetSlotRefreshSecondsRemaining(BountyCategory.Silver, App.Binder.Time.ServerSynchronizedTime));

        Assert.Equal(ChestType.Black, System.TryComplete(challenge).Chest);
        // The hero's counters stay raised, yet the challenge now first reads 0: the same kills do
        // not count again.
        Assert.Equal(0, Board.GetFirstInstance(BountyCategory.BossChallenge).GetProgressNormalized0100(m_player, null));
        Assert.Equal([RewardSourceType.Bounty, RewardSourceType.Bounty], m_player.Rewards.UnclaimedRewards.Select(reward => reward.Source));
    }
}
