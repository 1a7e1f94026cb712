namespace View;

/// <summary>Asks whether the player enjoys the game. Who does is asked for a review, and who does not for what is wrong.</summary>
public sealed class AppEnjoymentPopupContent : MenuContent
{
    void OnYesClicked()
    {
        RatingPrompts.SetRateUsStatus("Rated");
        Execute(new CmdReportGameRated());
        AppRaterPopupContent.Open();
    }

    void OnNoClicked()
    {
        RatingPrompts.SetRateUsStatus("Dissatisfied");
        AppFeedbackPopupContent.Open();
    }

    [Template("Assets/Menu/AppEnjoymentPopupContent")]
    static SceneObject Layout() => Ui.Screen<AppEnjoymentPopupContent>(screen => [RatingPrompts.Ask(Loca.AppRateDialogDescription, screen.Close,
        Ui.Button(Loca.UiPromptNo.ToUpperLoca(), screen.OnNoClicked).Grow(),
        Ui.Button(Loca.UiPromptYes.ToUpperLoca(), screen.OnYesClicked, Tone.Gold).OnEnter().Grow())]);
}

/// <summary>Asks for a review.</summary>
public sealed class AppRaterPopupContent : MenuContent
{
    public static void Open() => OpenPopup<AppRaterPopupContent>(closeTop: true);

    void Answer(string status)
    {
        RatingPrompts.SetRateUsStatus(status);
        Close();
    }

    [Template("Assets/Menu/AppRaterPopupContent")]
    static SceneObject Layout() => Ui.Screen<AppRaterPopupContent>(screen => [RatingPrompts.Ask(Loca.AppRateDialogAskForRating, screen.Close,
        Ui.Button(Loca.UiPromptNoThanks.ToUpperLoca(), () => screen.Answer("Refused")).Grow(),
        Ui.Button(Loca.UiPromptLater.ToUpperLoca(), () => screen.Answer("Later")).Grow(),
        Ui.Button(Loca.UiPromptSure.ToUpperLoca(), screen.Close, Tone.Gold).OnEnter().Grow())]);
}

/// <summary>Asks what is wrong.</summary>
public sealed class AppFeedbackPopupContent : MenuContent
{
    public static void Open() => OpenPopup<AppFeedbackPopupContent>(closeTop: true);

    void OnSupportClicked()
    {
        Web.Open(ConfigTechShared.CustomerSupportUrl);
        Close();
    }

    [Template("Assets/Menu/AppFeedbackPopupContent")]
    static SceneObject Layout() => Ui.Screen<AppFeedbackPopupContent>(screen => [RatingPrompts.Ask(Loca.AppRateDialogFeedbackDescription, screen.Close,
        Ui.Button(Loca.UiPromptDismiss.ToUpperLoca(), screen.Close).Grow(),
        Ui.Button(Loca.UiPromptSupport.ToUpperLoca(), screen.OnSupportClicked, Tone.Gold).OnEnter().Grow())]);
}

/// <summary>Nobody asks on the desktop, where there is no store that takes reviews.</summary>
static class RatingPrompts
{
    /// <summary>Remembers the answer, from which follows when to ask again.</summary>
    internal static void SetRateUsStatus(string status)
    {
        PlayerPreferences.SetString(PlayerPreferencesStringKey.GameRatedStatus, status);
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GameRatedTimestamp, App.Binder.Time.ServerSynchronizedTime);
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GameRatedVersion, ConfigVersioning.CurrentVersionAsNumber(ConfigVersioning.VersionContext.Server));
    }

    internal static LinearLayout Ask(string question, Action close, params ReadOnlySpan<Element> answers) =>
        Ui.Popup("Torvane 2", close, Ui.Story(question).Wrapped().Aligned(Align.Center), Ui.Row(24, answers).Wide());
}
