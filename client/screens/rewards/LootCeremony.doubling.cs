/*
 * Offers a second helping of a reward for watching an advertisement, and settles what happens if
 * the player declines. OnDoubleClicked keeps the first reward in Player.Rewards and ends the
 * ceremony into the ad menu; a later ceremony with IncludePartialRewardInSummary takes it out
 * again through TakePartialReward.
 */
using static App.TrackingEvent;

namespace View;

// A free chest can be had twice: the second one is for an advertisement.
partial class LootCeremony
{
    const AdPlacement Doubling = AdPlacement.DoubleGoodieBox;

    static AdsSystem Ads => App.Binder.AdsSystem;
    static RewardInventory Rewards => Player.Rewards;
    bool OffersDouble => m_inputParams.OfferDoubleReward && Ads.Initialized;

    void PrepareDoubling()
    {
        m_noAdWarning.Object.ActiveSelf = false;
        if (OffersDouble) Ads.TryActivatePlacement(Doubling);
    }

    /// <summary>
    /// The item instances are stored as a copy, since the next OnPreShow clears the dictionary of
    /// this ceremony.
    /// </summary>
    void OnDoubleClicked()
    {
        if (!Ads.IsAdReady(Doubling))
        {
            m_noAdWarning.Object.ActiveSelf = true;
            m_noAdWarning.Pop();
            return;
        }
        (Rewards.PartialReward, Rewards.PartialItemInstances) = (Reward, new(m_claimedItemInstances));
        // Must stand before End: without the offer DeclineDoubling does nothing, and the callback
        // opens the ad in place of closing.
        m_inputParams = m_inputParams with { OfferDoubleReward = false, CloseCallback = () => FullscreenAdMenu.Open(new(AdType.RewardedVideo, Doubling, nameof(RewardSourceType.DoubleGoodieBox).ToLowerInvariant())) };
        End();
    }

    /// <summary>What the player had before he watched, to be seen beside the rest.</summary>
    List<RewardEntry> TakePartialReward()
    {
        if (!m_inputParams.IncludePartialRewardInSummary || Rewards.PartialReward is not { } partial) return [];

        // Lets the cells of the first reward find their items like those of the second.
        foreach (var (entry, item) in Rewards.PartialItemInstances) m_claimedItemInstances[entry] = item;
        (Rewards.PartialReward, Rewards.PartialItemInstances) = (null!, []);
        return partial.Contents;
    }

    void DeclineDoubling()
    {
        if (!m_inputParams.OfferDoubleReward || !AdMetadata.IsAdPrepared(Doubling, Player) || FullscreenAdMenu.TryOpenInstead()) return;

        // A failure is only logged; the ceremony ends all the same.
        if (!GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdDeclineAdView { Placement = Doubling }, customValidationHandling: true).IsOk)
            Binder.Log.Error("Failed to clear DoubleGoodieBox rigged reward");
    }
}
