using System.Collections;

namespace View;

static partial class Binder
{
    public static AnnouncementSystem AnnouncementSystem { get; set; } = null!;
}

/// <summary>Shows what the player has won and not seen yet, one thing after another, as soon as nothing else goes on.</summary>
public sealed class AnnouncementSystem : Component
{
    Routine? m_announcement;

    static Player Player => GameLogic.Binder.GameState.Player;
    static bool IsFree => GameLogic.Binder.GameState.ActiveDungeon == null && Binder.NavHud.IsUndisturbed && Splash.Instance is not { IsVisible: true };

    protected override void OnFrame()
    {
        if (m_announcement is { IsRunning: true } || !IsFree) return;

        if (Player.Rewards.UnclaimedRewards.Find(static reward => !reward.IsLocked) is { } reward)
        {
            if (reward.IsEmpty) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward) });
            else m_announcement = StartRoutine(Celebrate(new(reward)));
        }
        else if (Player.CanRankUp(App.Binder.DynamicConfig.Balance)) RankUp();
        else if (Player.Bounties.GetFirstInstance(BountyCategory.BossChallenge) is { } challenge && challenge.CanBeCompleted(Player, null)
            && GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteBounty { InstanceIdx = Player.Bounties.GetIndexForInstance(challenge) }) is { IsOk: true, MutateResult: Reward prize })
            m_announcement = StartRoutine(Celebrate(new(prize)));
    }

    void RankUp()
    {
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdRankUpPlayer()) is not { IsOk: true, MutateResult: Reward risen }) return;

        HeroStatsCacheUtils.TryFlush();
        if (!Binder.TutorialSystem.WillTeach("T040C")) HeadlessPlayer.UseFreeSkills(Player.Characters.ActiveCharacter);
        m_announcement = StartRoutine(Celebrate(new(risen)
        {
            SkipRewardClaiming = true, OverrideBanderollText = Loca.UiPromptLevelUp.ToUpperLoca(), OverridePromptText = Loca.CeremonyLootEntryPromptActive.ToUpperLoca(),
        }));
    }

    static IEnumerator Celebrate(LootCeremony.InputParameters what)
    {
        var menus = Binder.MenuSystem;
        yield return menus.TransitionToMenu(MenuType.CeremonyMenu, MenuContentType.LootCeremony, new CeremonyMenu.InputParameters { CeremonyPayload = what });
        while (menus.InTransition || menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) yield return null;
    }

    [ViewService(ViewStep.Announcements)]
    static void Make(Transform parent) => Binder.AnnouncementSystem = Context.CreatePersistentSceneObject<AnnouncementSystem>(parent);
}
