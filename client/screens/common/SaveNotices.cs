namespace View;

/// <summary>Tells the player what he should know about his save, as soon as there is room for it.</summary>
sealed class SaveNotices : Component
{
    /// <summary>The save was read before anybody listened.</summary>
    bool m_isWaiting = true;

    protected override void OnEnable() => GameLogic.Binder.EventBus.OnSaveNoticeRaised += OnSaveNoticeRaised;
    protected override void OnDisable() => GameLogic.Binder.EventBus.OnSaveNoticeRaised -= OnSaveNoticeRaised;

    protected override void OnFrame()
    {
        if (!m_isWaiting || Splash.Instance is { IsVisible: true } || Binder.MenuSystem.InTransition || Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.TechPopupMenu)) return;

        m_isWaiting = false;
        if (PlayerLoader.TakeNotice() is { } notice)
            Binder.MenuSystem.TransitionToMenu(MenuType.TechPopupMenu, MenuContentType.ConfirmationPopupContent, new ConfirmationPopupContent.InputParameters
            {
                Title = Loca.UiStatusWarning, Description = notice, ButtonText = Loca.UiPromptOk,
            });
    }

    void OnSaveNoticeRaised() => m_isWaiting = true;

    [ViewService(ViewStep.Announcements)]
    static void Make(Transform parent) => Context.CreatePersistentSceneObject<SaveNotices>(parent);
}
