namespace View;

/// <summary>After a fight with a boss: how far the player is with those that his bounty asks for.</summary>
static class BossChallengeProgress
{
    public static BountyInstance? Challenge =>
        App.Binder.DynamicConfig.KillSwitches.BountiesDisabled ? null : Player.Bounties.GetFirstInstance(BountyCategory.BossChallenge);

    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>As it was before the fight. Without such a bounty there is no bar.</summary>
    public static void Prepare(ProgressBar bar)
    {
        bar.Object.ActiveSelf = Challenge != null;
        if (Challenge != null) bar.Value = Write(bar, Challenge, bossesAgo: 1);
    }

    public static void Advance(ProgressBar bar)
    {
        if (Challenge != null) bar.AnimateTo(Write(bar, Challenge, bossesAgo: 0));
    }

    static float Write(ProgressBar bar, BountyInstance challenge, int bossesAgo)
    {
        var needed = Math.Max(challenge.Template.Requirement, 1);
        var done = Math.Clamp(challenge.GetCurrentValueLocal(Player, HeroStatsCacheUtils.CachedHeroStats) - bossesAgo, 0, needed);
        bar.Label.Value = $"{challenge.Template.NameLoca}  {done} / {needed}";
        return (float)done / needed;
    }
}
