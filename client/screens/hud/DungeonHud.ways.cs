namespace View;

// The ways out of a fight, and those to what can be changed in the middle of it.
partial class DungeonHud
{
    static bool IsBusy => Binder.MenuSystem.InTransition || Binder.NavHud.IsVisible || Dungeon is not { CurrentGameplayState: not GameplayState.END_CEREMONY };

    static void OnQuickSkillsClicked()
    {
        if (!IsBusy) SkillMenuContent.OpenInFight();
    }

    static void OnQuickPetsClicked()
    {
        if (!IsBusy) PetMenuContent.Open();
    }

    static void OnSkipTutorialsButtonClicked()
    {
        if (!IsBusy) YesNoPopupContent.Open(new()
        {
            TitleText = Loca.TutorialSkipTitle,
            DescriptionText = Loca.TutorialSkipDescription,
            LeftButtonText = Loca.UiPromptBack,
            RightButtonText = Loca.UiPromptSkip,
            RightButtonCallback = Binder.TutorialSystem.SkipTutorials,
            NavigateBackEqualsToLeftButton = true,
            DisableCloseButton = true,
        });
    }

    internal static void OnForfeitButtonClicked() => YesNoPopupContent.Open(new()
    {
        TitleText = Loca.UiPromptForfeit,
        DescriptionText = Loca.UiPromptForfeitDescription,
        LeftButtonText = Loca.UiPromptNo,
        RightButtonText = Loca.UiPromptYes,
        RightButtonCallback = static () =>
        {
            // The run may have ended while he was asked.
            if (GameLogic.Binder.GameState.Player.ActiveDungeonSynced == null) return;
            GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdForfeitDungeon());
            GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        },
        NavigateBackEqualsToLeftButton = true,
        DisableCloseButton = true,
    });
}
