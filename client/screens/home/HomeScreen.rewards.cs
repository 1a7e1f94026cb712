using System.Collections;

namespace View;

/// <summary>What the player has won and not seen yet is opened at home, one after another.</summary>
partial class HomeScreen
{
    bool m_isCelebrating;

    /// <summary>Some come while a menu is open, such as what was bought there. A chest without a key was left as it is.</summary>
    void ShowNewRewards()
    {
        if (!m_isCelebrating && !m_result.Object.ActiveSelf && Player.Rewards.UnclaimedRewards.Exists(reward => !reward.IsLocked)) StartRoutine(ShowRewards());
    }

    IEnumerator ShowRewards()
    {
        m_isCelebrating = true;
        try { yield return ShowEachReward(); }
        finally { m_isCelebrating = false; }
    }

    IEnumerator ShowEachReward()
    {
        // Whoever has just closed a menu may want to open the next one.
        yield return null;
        while (Splash.Instance is { IsVisible: true }) yield return null;
        foreach (var reward in Player.Rewards.UnclaimedRewards.ToArray())
        {
            // Somebody else may have given it to him while the others were opened.
            if (!Player.Rewards.UnclaimedRewards.Contains(reward)) continue;
            if (reward.IsEmpty && !reward.IsLocked) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward) });
            else yield return Celebrate(new(reward));
            yield return RankUp();
        }
        yield return RankUp();
        HeroStatsCacheUtils.TryFlush();
        if (Player.Bounties.GetFirstInstance(BountyCategory.BossChallenge) is { } challenge && challenge.CanBeCompleted(Player, null)
            && GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteBounty { InstanceIdx = Player.Bounties.GetIndexForInstance(challenge) }) is { IsOk: true, MutateResult: Reward prize })
            yield return Celebrate(new(prize));
        if (!Binder.TutorialSystem.WillTeach("T040C")) HeadlessPlayer.UseFreeSkills(Player.Characters.ActiveCharacter);
    }

    IEnumerator RankUp()
    {
        while (m_home.Object.ActiveSelf && Player.CanRankUp(App.Binder.DynamicConfig.Balance) && GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRankUpPlayer()) is { IsOk: true, MutateResult: Reward risen })
            yield return Celebrate(new(risen)
            {
                SkipRewardClaiming = true, OverrideBanderollText = Loca.UiPromptLevelUp.ToUpperLoca(), OverridePromptText = Loca.CeremonyLootEntryPromptActive.ToUpperLoca(),
            });
    }

    /// <summary>Waits for its turn, and until it is over. Who has gone into a dungeon meanwhile sees it when he is back.</summary>
    IEnumerator Celebrate(LootCeremony.InputParameters what)
    {
        var menus = Binder.MenuSystem;
        while (menus.InTransition || menus.GetActiveMenuStackSize() > 0) yield return null;
        if (!m_home.Object.ActiveSelf) yield break;

        yield return menus.TransitionToMenu(MenuType.CeremonyMenu, MenuContentType.LootCeremony, new CeremonyMenu.InputParameters { CeremonyPayload = what });
        while (menus.InTransition || menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) yield return null;
        if (!Player.Rewards.IsRewardUnclaimedOrStashed(what.Reward)) Collect(what.Reward);
    }

    /// <summary>What has a purse flies into it.</summary>
    void Collect(Reward reward)
    {
        for (var i = 0; i < s_purse.Length; i++)
        {
            var purse = m_amounts[i].Text;
            if (reward.GetTotalContentsAmount(RewardCategory.Resource, $"{s_purse[i]}") is > 0 and var amount && Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(s_purse[i]).Floater) is { } icon)
                Flight.Start(icon, amount, new(Screen.Width / 2, Screen.Height / 2), purse.Rect, (_, _) => purse.Pulse(1.15f, 0.15f));
        }
    }
}
