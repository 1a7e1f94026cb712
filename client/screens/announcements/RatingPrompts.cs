/*
 * Leads from one question to one of two follow-up popups. AppRaterAnnouncement opens the first
 * when its conditions hold; a yes goes on to AppRaterPopupContent, a no to
 * AppFeedbackPopupContent. Answers are stored through RatingPrompts.SetRateUsStatus as a status, a
 * time and a version, and IsDue reads the same three to decide when the question may return.
 * Closing the first popup without an answer stores nothing.
 */
namespace View;

/// <summary>Asks whether the player enjoys the game. Who does is asked for a review, and who does not for what is wrong.</summary>
public sealed class AppEnjoymentPopupContent : MenuContent
{
    public static void Open() => OpenPopup<AppEnjoymentPopupContent>(menu: MenuType.CustomPopupMenu);

    void OnYesClicked()
    {
        // Stored as soon as the player says yes, before he is asked for a review. The next popup
        // overwrites it if he refuses or puts it off.
        RatingPrompts.SetRateUsStatus("Rated");
        Execute(new CmdReportGameRated());
        AppRaterPopupContent.Open();
    }

    void OnNoClicked()
    {
        // IsDue has no case for this word, so it falls under the longest wait, four months.
        RatingPrompts.SetRateUsStatus("Dissatisfied");
        AppFeedbackPopupContent.Open();
    }

    [Template("Assets/Menu/AppEnjoymentPopupContent")]
    static SceneObject Layout() => Ui.Screen<AppEnjoymentPopupContent>(screen => [RatingPrompts.Ask(Loca.AppRateDialogDescription, screen.Close,
        Ui.Button(Loca.UiPromptNo, screen.OnNoClicked).Grow(),
        Ui.Button(Loca.UiPromptYes, screen.OnYesClicked, Tone.Gold).OnEnter().Grow())]);
}

/// <summary>Asks for a review.</summary>
public sealed class AppRaterPopupContent : MenuContent
{
    /// <summary>
    /// Takes the place of the popup on top, which is the first question when the player comes from
    /// there.
    /// </summary>
    public static void Open() => OpenPopup<AppRaterPopupContent>(closeTop: true);

    /// <summary>
    /// Writes no status: the "Rated" from the first question stands.
    /// </summary>
    void OnSure()
    {
        Web.Open(ConfigTechShared.DownloadUrl);
        Close();
    }

    /// <summary>
    /// The word must match a case in IsDue exactly. Another spelling would not fail, but would mean
    /// a wait of four months.
    /// </summary>
    void Answer(string status)
    {
        RatingPrompts.SetRateUsStatus(status);
        Close();
    }

    [Template("Assets/Menu/AppRaterPopupContent")]
    static SceneObject Layout() => Ui.Screen<AppRaterPopupContent>(screen => [RatingPrompts.Ask(Loca.AppRateDialogAskForRating, screen.Close,
        Ui.Button(Loca.UiPromptNoThanks, () => screen.Answer("Refused")).Grow(),
        Ui.Button(Loca.UiPromptLater, () => screen.Answer("Later")).Grow(),
        Ui.Button(Loca.UiPromptSure, screen.OnSure, Tone.Gold).OnEnter().Grow())]);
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
        Ui.Button(Loca.UiPromptDismiss, screen.Close).Grow(),
        Ui.Button(Loca.UiPromptSupport, screen.OnSupportClicked, Tone.Gold).OnEnter().Grow())]);
}

// Nobody asks on a desktop, where there is no store that takes reviews.
partial class AnnouncementSystem
{
    /// <summary>
    /// A highest hero power of 41 is enough; 40 is not.
    /// </summary>
    const int LeastPower = 41;

    /// <summary>The player has not answered yet, and is not asked again before the next start.</summary>
    bool m_isShowingRateUs;

    /// <summary>Who has just won is in the mood to be asked.</summary>
    public bool VictoryLastDungeon { get; private set; }

    /// <summary>
    /// Holds the last result alone, so a defeat after a victory takes the chance to ask away again.
    /// </summary>
    void SetDungeonFinished(bool wasVictory) => VictoryLastDungeon = wasVictory;
    internal void EndRating() => m_isShowingRateUs = false;

    /// <summary>
    /// Returns true when it has opened the popup, and false when nothing was shown.
    /// </summary>
    [Announcement(AnnouncementLayer.Menu, 10)]
    static bool AppRaterAnnouncement()
    {
        var system = Binder.AnnouncementSystem;
        if (Outside.Store == null || system.m_isShowingRateUs || !system.VictoryLastDungeon
            || !Player.Tutorials.HasCompletedTutorial("T120C") || Player.GetHeroStats().HighestHeroPower < LeastPower)
            return false;
        if (!RatingPrompts.IsDue()) return false;

        // Stays set until an answer reaches EndRating. From then on the time and version just
        // stored keep IsDue from being true at once.
        system.m_isShowingRateUs = true;
        AppEnjoymentPopupContent.Open();
        return true;
    }
}

static class RatingPrompts
{
    /// <summary>
    /// In seconds: a week is 7 * 86,400, and a month is a twelfth of a year, about 30.4 days.
    /// </summary>
    const long Week = 604_800, Month = 2_629_743;

    /// <summary>A new version of the game is worth a new question.</summary>
    internal static bool IsDue()
    {
        // Comes before the status, so when the stored version differs, even a fresh refusal does
        // not delay the question.
        if (PlayerPreferences.GetLong(PlayerPreferencesLongKey.GameRatedVersion) != ConfigVersioning.CurrentVersionAsNumber(ConfigVersioning.VersionContext.Server)) return true;

        var patience = PlayerPreferences.GetString(PlayerPreferencesStringKey.GameRatedStatus) switch { "Later" => Week, "Refused" => Month, _ => 4 * Month };
        // The wait must be exceeded, not just reached: "Later" stored at 1,000,000 is due from
        // 1,604,801 on. Server time is used for storing and comparing, so the device's clock does
        // not decide.
        return App.Binder.Time.ServerSynchronizedTime - PlayerPreferences.GetLong(PlayerPreferencesLongKey.GameRatedTimestamp) > patience;
    }

    /// <summary>Remembers the answer, from which follows when to ask again.</summary>
    internal static void SetRateUsStatus(string status)
    {
        // Lifts the mark that blocks AppRaterAnnouncement, whichever popup the answer came from.
        Binder.AnnouncementSystem.EndRating();
        PlayerPreferences.SetString(PlayerPreferencesStringKey.GameRatedStatus, status);
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GameRatedTimestamp, App.Binder.Time.ServerSynchronizedTime);
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.GameRatedVersion, ConfigVersioning.CurrentVersionAsNumber(ConfigVersioning.VersionContext.Server));
    }

    /// <summary>
    /// The common frame of the three popups: the question above, the answers in one row below.
    /// </summary>
    internal static LinearLayout Ask(string question, Action close, params ReadOnlySpan<Element> answers) =>
        Ui.Popup("Torvane 2", close, Ui.Story(question).Wrapped().Aligned(Align.Center), Ui.Row(24, answers).Wide());
}
