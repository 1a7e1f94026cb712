namespace View;

/// <summary>Says why the player is about to be asked whether he may be recognised in other games. There are no menus yet when it is needed.</summary>
public sealed class IDFAExplainerPanel : Component
{
    Action? m_understood;

    /// <param name="order">Above what covers the game while it starts.</param>
    public static void Show(int order, Action understood) => Ui.Show(() =>
    [
        Resources.Instantiate<IDFAExplainerPanel>("Assets/Menu/IDFAExplainerPanel").With(panel => panel.m_understood = understood),
    ], order);

    void OnOk()
    {
        Canvas.Of(Transform)!.Object.Destroy();
        m_understood?.Invoke();
    }

    [Template("Assets/Menu/IDFAExplainerPanel")]
    static SceneObject Layout() => Ui.Screen<IDFAExplainerPanel>(panel =>
    [
        Ui.Shade(),
        Ui.Popup(Loca.IDFAExplainerTitle, null,
            Ui.Story(Loca.IDFAExplainerSupport.Replace("\n", " ")).Wrapped(860).Aligned(Align.Center),
            Reason("icon_mini_logo_adventure", Loca.IDFAExplainerReason1("Torvane 2")),
            Reason("icon_mini_milestone", Loca.IDFAExplainerReason2),
            Ui.Button(Loca.UiPromptOk, panel.OnOk, Tone.Gold).OnEnter().Width(420)).Pop(),
    ]);

    static Element Reason(string icon, string text) => Ui.Row(24, Ui.Icon(icon, 110), Ui.Label(text).Aligned(Align.Left)).Wide();
}
