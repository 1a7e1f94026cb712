/*
 * Covers the game from its first picture until a scene is ready, and tells what goes wrong before
 * that. Show makes the screen; Begin reads the tables, asks for a server if it must, and boots the
 * AppContext with this screen, through which progress, session states and faults can be shown. Bar
 * and prompt take turns: Prompt hides the bar and EndPrompt brings it back. AnimateToTransparent
 * puts the cover and the gate to sleep, and Cover wakes both again.
 */
using System.Collections;

namespace View;

/// <summary>The game's name over its gate, and a bar that fills while the game is made behind them.</summary>
public sealed class Splash : Component, IBootScreen
{
    const float FadeSeconds = 0.35f;

    /// <summary>Over all that is not ready to be seen.</summary>
    const int Order = CanvasOrder.Waiting + 100;

    CanvasGroup m_group = null!;
    ProgressBar m_bar = null!;
    Image m_logo = null!;
    LinearLayout? m_prompt;
    /// <summary>
    /// Text of the open prompt, empty when there is none; Prompt compares with it to know whether
    /// anything is new.
    /// </summary>
    string m_promptText = "";

    /// <summary>Covers the game; it also outlives it, when the game starts over.</summary>
    public static Splash Instance { get; private set; } = null!;

    /// <summary>In the language in which the game is about to speak.</summary>
    static string LogoName => LocaSystem.FindLanguage() is LanguageCodes.ChineseSimplified or LanguageCodes.ChineseTraditional ? "splash_logo_cn" : "splash_logo";

    public bool IsVisible => Object.ActiveSelf;
    /// <summary>
    /// True for any open prompt, so the question for a server counts as well.
    /// </summary>
    public bool HasFailed => m_prompt != null;
    public bool IsInTransition => Binder.MenuSystem is { InTransition: true };

    public static Splash Show()
    {
        Ui.Show(() => [Resources.Instantiate<Splash>("Assets/Menu/Splash")], Order).Object.KeptOnLoad = true;
        // OnCreate has set this while the line above made the screen.
        return Instance;
    }

    /// <summary>Starts the game behind it.</summary>
    public void Begin() => StartRoutine(Start());

    public Context CreateViewContext() => new SceneObject(nameof(ViewContext)).Add<ViewContext>();

    public void UpdateProgressBar(float progress) => m_bar.AnimateTo(progress);

    /// <summary>Lets a popup be seen, with the gate behind it.</summary>
    public bool MakesWay
    {
        // Switches off the group and not the object, so IsVisible stays true while a popup is
        // seen. A prompt hangs in the group and hides with it.
        set => m_group.Object.ActiveSelf = !value;
    }

    public void ShowSession(SessionService session)
    {
        // Every other status puts the cover back.
        MakesWay = session.Status == SessionService.SessionStatus.Conflict;
        switch (session.Status)
        {
            case SessionService.SessionStatus.Failed: OfferRetry(session.LoginError); break;
            case SessionService.SessionStatus.UpdateRequired: Prompt(Loca.ErrorOldClientVersion, (Loca.UiPromptUpdate, static () => Web.Open(ConfigTechShared.DownloadUrl))); break;
            case SessionService.SessionStatus.Banned:
                Prompt(DescribeBan(session.BanTimeRemaining, session.BanReason),
                    (Loca.SettingsPrivacyPolicyTitle, static () => Web.Open(ConfigTechShared.PrivacyPolicyUrl)), (Loca.SettingsCustomerSupportTitle, static () => Web.Open(ConfigTechShared.CustomerSupportUrl)));
                break;
            // Comes after the named states, so a late session that is banned still tells of the
            // ban. A session that is neither late nor in trouble closes the prompt and shows the
            // bar again.
            case var _ when session.IsLate: OfferRetry(UserFacingError.Login_ConnectionError); break;
            default: EndPrompt(); break;
        }
    }

    /// <summary>A developer cannot get at his panel from here, so he is offered the way back from a server that is not there.</summary>
    void OfferRetry(UserFacingError error)
    {
        var (text, retry) = (UserFacingErrorUtil.GetUserFacingErrorString(error), (Loca.UiPromptRetry, (Action)OnRetry));
        // Retry stands last because Enter presses the last button; a developer leaves his server
        // only by a click.
        if (ConfigApp.IsForDevelopers) Prompt(text, (ConfigNetwork.OfflineServerEntry.Name, LeaveServer), retry);
        else Prompt(text, retry);
    }

    static void LeaveServer()
    {
        PlayerPreferences.SetString(PlayerPreferencesStringKey.DevServerId, ConfigNetwork.OfflineServerEntry.Id);
        App.Binder.AppContext.MoveTo(ConfigNetwork.OfflineServerEntry);
    }

    static string DescribeBan(long secondsRemaining, BanReason reason)
    {
        // The largest long marks a ban without end, which gets a title of its own and no remaining
        // time. The region is named in the title only for such a ban.
        var isForEver = secondsRemaining == long.MaxValue;
        var title = !isForEver ? Loca.BanTimeout : reason == BanReason.UnsupportedRegion ? Loca.BanUnsuportedRegion : Loca.BanTimeoutPermanent;
        var why = reason switch
        {
            BanReason.AbusiveLanguage => Loca.BanReasonAbusiveLanguage,
            BanReason.UnsupportedRegion => Loca.BanReasonUnsuportedRegion,
            BanReason.Cheating => Loca.BanReasonCheating,
            _ => "",
        };
        if (!isForEver) title += $"\n{Loca.BanTimeRemaining} {StringHelpers.ColoredText(StringHelpers.SecondsToStringDaysHours(secondsRemaining), "#FF5040")}";
        // A reason without a text of its own gives "", and then the line about the reason is left
        // out.
        return why == "" ? title : $"{title}\n{Loca.BanReasonTitle} {StringHelpers.ColoredText(why, "#FFC312")}";
    }

    public void ExplainTracking(Action understood) => IDFAExplainerPanel.Show(Order + 1, understood);

    public void Cover()
    {
        // Also empties m_promptText; otherwise a fault with the same message as the prompt before
        // it would be taken for one already shown. The line at the end undoes what the fade and
        // MakesWay changed, and looks for the logo again because the language may be another by
        // now.
        EndPrompt();
        TitleScene.IsShown = true;
        (Object.ActiveSelf, MakesWay, m_group.Alpha, m_bar.Value, m_logo.Sprite) = (true, false, 1, 0, Sprites.Find(LogoName));
    }

    public void ShowFault(Exception fault)
    {
        // Must come before the prompt, since Cover closes whichever prompt is open.
        Cover();
        Prompt($"{Loca.ErrorUnknown}\n{fault.GetBaseException().Message}", (Loca.UiPromptRetry, OnRetry));
    }

    /// <summary>In place of the bar, until another comes or the game goes on. Enter presses the last button.</summary>
    void Prompt(string text, params (string Text, Action OnClick)[] buttons) =>
        Prompt(text, () => Ui.Column(16, [.. buttons.Select((button, i) => (Element)(i == buttons.Length - 1 ? Ui.Button(button.Text, button.OnClick, Tone.Gold).OnEnter() : Ui.Button(button.Text, button.OnClick)))]));

    void Prompt(string text, Func<Element> makeAnswers)
    {
        // The text alone tells prompts apart: asking again with the same text keeps the panel and
        // its buttons, so a status that is reported repeatedly does not rebuild them.
        if (m_promptText == text) return;

        EndPrompt();
        (m_promptText, m_bar.Object.ActiveSelf) = (text, false);
        m_prompt = Ui.Add(m_group.Transform, () => Ui.Panel(Ui.Story(text).Wrapped(860).Aligned(Align.Center), makeAnswers()).At(Align.Down, 0, 160));
    }

    /// <summary>
    /// May be called with no prompt open; then it just makes sure that the bar is there.
    /// </summary>
    void EndPrompt()
    {
        if (m_prompt != null) m_prompt.Object.Destroy();
        (m_prompt, m_promptText, m_bar.Object.ActiveSelf) = (null, "", true);
    }

    public IEnumerator AnimateToTransparent()
    {
        yield return Motions.Run(FadeSeconds, part => m_group.Alpha = 1 - part);
        // After this IsVisible is false, which is how Rehearsal knows that the first scene has
        // come.
        Object.ActiveSelf = TitleScene.IsShown = false;
    }

    protected override void OnCreate() => Instance = this;

    IEnumerator Start()
    {
        // The tables are read away from the main thread but waited for, so nothing below runs
        // without them. The art is started and left to itself, and the boot does not wait for it.
        yield return Task.Run(Preparations.ReadTables);
        _ = Task.Run(Preparations.MakeArt);
        if (ServerSelection.MustAsk) yield return AskForServer();
        new SceneObject("App").Add(new App.AppContext { Screen = Instance }).Boot();
    }

    /// <summary>He can change his mind in the panel. Enter leaves him by himself.</summary>
    IEnumerator AskForServer()
    {
        // The panel does not call back: the loop looks once a frame whether ServerSelection still
        // has to ask.
        Prompt("Where do you want to play?", ServerChoice.Make);
        while (ServerSelection.MustAsk) yield return null;
        EndPrompt();
    }

    void OnRetry() => App.Binder.AppContext.HardReset();

    [Template("Assets/Menu/Splash")]
    static SceneObject Layout() => Ui.Screen<Splash>(screen =>
    [
        screen.m_group = Ui.Make("All").Object.Add<CanvasGroup>().Fill().With(group => Ui.Put(group.Transform,
            screen.m_logo = Ui.Icon(LogoName, 1080).At(Align.Up, 0, 60),
            screen.m_bar = Ui.Bar(Tone.Gold, height: 44).Size(760, 44).At(Align.Down, 0, 190))),
    ]);
}
