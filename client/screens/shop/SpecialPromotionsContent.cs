/*
 * Runs the shop where collected points are spent, and the popup that explains how they are earned.
 * The selected tab decides everything shown: it picks the placement whose offers are listed, the
 * purse and the reset time. Reconstruct rebuilds the whole page for that tab, while OnFrame calls
 * Refresh about once a second for the countdown. When offers are missing or the countdown has
 * ended, AskForOffers sends a command to the server, waits, and rebuilds the page.
 */
using System.Collections;

namespace View;

/// <summary>What the player spends to collect points. Each kind has a tab.</summary>
public enum SpecialOffersType { TOPUPREWARDS = 0, DAILYSPECIAL = 1, GEMSSHOP = 2 }

/// <summary>What the points buy that the player collects by spending money, tokens and gems: a tab for each kind. The server counts them.</summary>
public sealed partial class SpecialPromotionsContent : MenuContent
{
    /// <summary>
    /// All in seconds. An answer is awaited for 10 and given 1 more to settle, so a question's
    /// routine ends after about 11, well before the next may be asked at 30.
    /// </summary>
    const float RefreshSeconds = 1, SecondsBetweenQuestions = 30, SecondsForAnswer = 10, SecondsToSettle = 1;

    /// <summary>
    /// Indexed by the selected tab, so the order must match the values of SpecialOffersType and the
    /// order of the tabs in the layout.
    /// </summary>
    static readonly ShopOffers.IngamePlacement[] s_placements = [ShopOffers.IngamePlacement.SPTopUpReward, ShopOffers.IngamePlacement.SPDailySpecial, ShopOffers.IngamePlacement.SpGemsShop];

    float m_refreshAt, m_askAt;

    static long Now => App.Binder.Time.ServerSynchronizedTime;
    static SpecialPromotionsPoints Purse => GameLogic.Binder.GameState.PlayerState.ServerControlledState.SpecialPromotionsPoints;

    /// <summary>Only a server has such offers.</summary>
    internal static bool IsOffered => App.Binder.DynamicConfig.KillSwitches.SpecialPromotionsEnabled
        && (!ServerSelection.OfflineSelected || Array.Exists(s_placements, static placement => Player.ShopOffers.GetActiveInstances(placement) is { Count: > 0 }));

    ShopOffers.IngamePlacement Placement => s_placements[m_tabs.Selected];

    internal SpecialOffersType Kind => (SpecialOffersType)m_tabs.Selected;

    (long Points, long ResetsAt) Shown => Kind switch
    {
        SpecialOffersType.TOPUPREWARDS => (Purse.CurrencyPoints, (long)Purse.TopupRewardsResetDate),
        SpecialOffersType.DAILYSPECIAL => (Purse.TokenPoints, (long)Purse.DailySpecialResetDate),
        _ => (Purse.GemsPoints, (long)Purse.GemShopResetDate),
    };

    public static void Open(SpecialOffersType kind) => OpenPopup<SpecialPromotionsContent>(kind, MenuType.CustomPopupMenu);
    public static void Open() => Open(SpecialOffersType.TOPUPREWARDS);

    protected override void OnPreShow(object? parameter)
    {
        // The tab comes first, because Reconstruct reads it through Placement, Kind and Shown.
        // Opening without a kind lands on the top-up tab.
        m_tabs.Selected = (int)(parameter is SpecialOffersType kind ? kind : SpecialOffersType.TOPUPREWARDS);
        // Runs before the page is built, so that offers these announcements bring are in the first
        // list.
        AnnouncementSystem.ExecuteAllSent<SiCmdTriggerMultiEntryShopOffer>();
        Reconstruct();
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Refresh();
    }

    protected override void OnEnable() => Hear(QueueReconstruct, On.RewardConsumed);

    public override void Reconstruct()
    {
        m_banner.Sprite = Sprites.Find($"pellmar_specialoffers_banner_{m_tabs.Selected + 1}");
        m_points.Value = Loca.SpecialPromotionContentPoints($"<color=#F5E100>{Shown.Points}</color>");
        // No list at all is treated like an empty one: the grid is cleared and the server is
        // asked.
        var offers = Player.ShopOffers.GetActiveInstances(Placement) ?? [];
        m_offers.Show(offers, (cell, offer) => cell.Attach(offer, OnOfferClicked, Placement, points: Shown.Points));
        // Back to the top, since the new tab's list has nothing to do with the old scroll
        // position.
        m_page.VerticalPosition = 1;
        if (offers.Count == 0) AskForOffers();
        Refresh();
    }

    public override void Refresh()
    {
        // Set on each call, so a Refresh made by Reconstruct also puts off the next one from
        // OnFrame.
        m_refreshAt = Time.RealNow + RefreshSeconds;
        // A reset time already past counts as 0 and not as a negative rest. With 599 left the text
        // has minutes and seconds, with 600 hours and minutes, from 86400 on days and hours.
        var left = Math.Max(Shown.ResetsAt - Now, 0);
        m_timeText.Value = left switch
        {
            < 600 => StringHelpers.SecondsToStringMinutesSeconds(left),
            < 86400 => StringHelpers.SecondsToStringHoursMinutes(left),
            _ => StringHelpers.SecondsToStringDaysHours(left),
        };
        // A finished countdown means the offers are due for renewal. This comes up every second
        // while the rest stays 0; AskForOffers holds the questions apart.
        if (left == 0) AskForOffers();
    }

    void AskForOffers()
    {
        if (Time.RealNow < m_askAt || ServerSelection.OfflineSelected) return;

        // Set before the routine starts. With an empty list and a finished countdown, Reconstruct
        // gets here twice in a row, and the second call must find the time already moved.
        m_askAt = Time.RealNow + SecondsBetweenQuestions;
        StartRoutine(Ask());

        IEnumerator Ask()
        {
            Execute(new CmdRefreshSpecialPromotionsOffers());
            yield return Wait.RealSeconds(SecondsForAnswer);
            AnnouncementSystem.ExecuteAllSent<SiCmdTriggerMultiEntryShopOffer>();
            yield return Wait.RealSeconds(SecondsToSettle);
            // If the list is still empty, this asks again, but the 30 seconds are not over by then
            // and the call returns at once.
            Reconstruct();
        }
    }

    /// <summary>
    /// The claim names the offer by placement and promotion, taken from the cell that was clicked.
    /// The shop closes right after sending, without waiting for a result.
    /// </summary>
    void OnOfferClicked(MultiEntryOfferCell cell) => MenuHelpers.WithServer(() =>
    {
        Execute(new CmdClaimIngameMultiEntryOffer { Placement = cell.Placement, PromotionId = cell.OfferInstance.PromotionId });
        Close();
    });

    void OnInfo() => SpecialPromotionDescriptionContent.Open(Kind);
}

/// <summary>Tells how the points of one kind are earned, over the shop where they are spent.</summary>
public sealed class SpecialPromotionDescriptionContent : MenuContent
{
    Text m_title, m_description;

    public static void Open(SpecialOffersType kind) => OpenPopup<SpecialPromotionDescriptionContent>(kind);

    /// <summary>
    /// No parameter counts as the top-up kind, and the last case takes whatever is neither of the
    /// first two.
    /// </summary>
    protected override void OnPreShow(object? parameter)
    {
        (m_title.Value, m_description.Value) = parameter switch
        {
            null or SpecialOffersType.TOPUPREWARDS => (Loca.SpecialPromotionDescriptionContentTRTitle.ToUpperLoca(), Loca.SpecialPromotionDescriptionContentTRDescription.Trim()),
            SpecialOffersType.DAILYSPECIAL => (Loca.SpecialPromotionDescriptionContentDSTitle.ToUpperLoca(), Loca.SpecialPromotionDescriptionContentDSDescription.Trim()),
            _ => (Loca.SpecialPromotionDescriptionContentGSTitle.ToUpperLoca(), Loca.SpecialPromotionDescriptionContentGSDescription.Trim()),
        };
    }

    [Template("Assets/Menu/SpecialPromotionDescriptionContent")]
    static SceneObject Layout() => Ui.Screen<SpecialPromotionDescriptionContent>(screen =>
        [Ui.Popup(screen.m_title = Ui.Heading(), screen.Close, screen.m_description = Ui.Story().Wrapped())]);
}
