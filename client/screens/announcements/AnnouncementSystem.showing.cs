namespace View;

// How things are told.
partial class AnnouncementSystem
{
    /// <summary>Others come first, and then the fault is told.</summary>
    Routine? m_errorRoutine;

    /// <summary>The player wants a chest to stay locked; the others like it are not shown before the next start either.</summary>
    bool m_hasLeftLockedChest;

    /// <summary>Opens a reward before the player's eyes.</summary>
    internal static bool Celebrate(LootCeremony.InputParameters what, bool closeTop = false, bool isSecond = false)
    {
        var (menu, screen) = isSecond ? (MenuType.CeremonyMenu2, MenuContentType.LootCeremony2) : (MenuType.CeremonyMenu, MenuContentType.LootCeremony);
        Menus.TransitionToMenu(menu, screen, new CeremonyMenu.InputParameters
        {
            CeremonyPayload = what,
            HideCallback = () => Binder.AnnouncementSystem.m_hasLeftLockedChest |= what.Reward.IsLocked && Player.Rewards.UnclaimedRewards.Contains(what.Reward),
        }, closeTopmostActiveMenuBeforeTransition: closeTop);
        return true;
    }

    static bool ShowBanner(BannerPopupContent.InputParameters what, MenuType menu = MenuType.CustomPopupMenu2, bool closeTop = false)
    {
        BannerPopupContent.Open(what, menu, closeTop);
        return true;
    }

    static bool ShowError(ErrorPopupContent.InputParameters what)
    {
        Binder.NavHud.HideIfGameplayRunning(instant: false);
        var system = Binder.AnnouncementSystem;
        system.m_errorRoutine = system.StartRoutine(ErrorPopupContent.OpenAlone(what));
        return true;
    }

    static Reward? FindUnclaimed(RewardSourceType source) => Player.Rewards.UnclaimedRewards.Count == 0 ? null : Player.Rewards.GetFirstUnclaimedReward(source);

    static bool Execute(BasePlayerCommand command) => Processor.Execute(command).IsOk;

    /// <summary>Runs the first command of a kind that the server has sent. False when there is none; a refusal is only logged.</summary>
    static bool ExecuteSent<T>(out PlayerCommandProcessor.ExecuteResult result) where T : ServerInitiatedPlayerCommand
    {
        result = default;
        // Until the player has read of a fault nothing runs, and what is tried would be lost.
        if (Processor.PendingValidationRecovery || Processor.TryGetFirstServerInitiatedCommandOfType<T>() is not { } command) return false;

        result = Processor.Execute(command, customValidationHandling: true);
        if (!result.IsOk) Binder.Log.Error($"Validation error in {typeof(T).Name}: {result.Exception}");
        return true;
    }

    /// <summary>Runs all commands of a kind that the server has sent, in their order.</summary>
    internal static void ExecuteAllSent<T>() where T : ServerInitiatedPlayerCommand
    {
        while (ExecuteSent<T>(out _)) { }
    }
}
