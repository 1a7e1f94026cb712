namespace View;

// The ways out of a fight.
partial class DungeonHud
{
    internal static void OnForfeitButtonClicked() => Binder.MenuSystem.TransitionToMenu(MenuType.CustomPopupMenu, MenuContentType.YesNoPopupContent, new YesNoPopupContent.InputParameters
    {
        TitleText = Loca.UiPromptForfeit,
        DescriptionText = Loca.UiPromptForfeitDescription,
        LeftButtonText = Loca.UiPromptNo,
        RightButtonText = Loca.UiPromptYes,
        RightButtonCallback = static () =>
        {
            GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdForfeitDungeon());
            GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        },
        NavigateBackEqualsToLeftButton = true,
        DisableCloseButton = true,
    });
}
