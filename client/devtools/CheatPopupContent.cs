/*
 * Opens and closes the cheat panel and keeps its texts up to date. OnPreShow brings back the tab
 * chosen last and then calls Refresh, which reads the captions, the state of the player and the
 * last refusal anew.
 */
namespace View;

/// <summary>The developers' panel: a tab for each kind of shortcut, a button for each function marked as a <see cref="Cheat"/>.</summary>
sealed partial class CheatPopupContent : MenuContent
{
    static readonly string[] s_tabs = ["Rewards", "Progress", "Debug"];

    public static void Toggle()
    {
        if (!ConfigApp.CheatPopupEnabled || MenuSystem.InTransition) return;
        // On top, the panel closes; beneath another menu it stays as it is, so it never gets into
        // the stack twice from here.
        if (MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.CheatPopupContent) MenuSystem.ReturnToPreviousMenu();
        else if (!MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.CheatPopupContent)) OpenPopup<CheatPopupContent>(menu: MenuType.StackedPopupMenu);
    }

    protected override void OnPreShow(object? parameter)
    {
        ShowTab(m_tabBar.Selected);
        Refresh();
    }

    void ShowTab(int tab)
    {
        for (var i = 0; i < s_tabs.Length; i++) m_pages[i].Object.ActiveSelf = i == tab;
    }

    public override void Refresh()
    {
        // A caption comes from its cheat each time, as its text can change with use.
        foreach (var (cheat, button) in m_buttons) button.Text!.Value = cheat.Text;
        var hero = Player.Characters.ActiveCharacter;
        m_state.Value = $"{TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime):ddd d MMM yyyy HH:mm} UTC   ·   Rank {Player.Rank}   ·   Power {hero.GetPower(-1)}";
        m_refusal.Value = Cheat.Refusal;
    }
}
