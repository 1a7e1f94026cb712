/*
 * Lets the bubble above the shop's button come and go. One timer, counted down in real time by
 * RefreshFeaturedReward on each frame, serves both the showing and the pause. After
 * RestartFeaturedRewards the first bubble comes after 0.6 seconds and stays for 4; then pauses of
 * 2 to 3 seconds alternate with bubbles of 3 to 5.
 */
namespace View;

/// <summary>Above the shop's button a bubble shows one thing after another that it sells.</summary>
partial class ConquestMapContent
{
    float m_featuredShopRewardTimer;
    bool m_pendingFirstFeaturedShopRefresh;
    RewardBlueprint? m_lastShownFeaturedShopBlueprint;

    void RestartFeaturedRewards()
    {
        m_featuredShopReward.Hide(instant: true);
        (m_featuredShopRewardTimer, m_pendingFirstFeaturedShopRefresh) = (0.6f, true);
    }

    void RefreshFeaturedReward()
    {
        m_featuredShopRewardTimer -= Time.RealStep;
        if (m_featuredShopRewardTimer > 0) return;
        if (m_featuredShopReward.IsVisible)
        {
            m_featuredShopReward.Hide();
            m_featuredShopRewardTimer = Binder.EngineRandom.Range(2f, 3f);
            return;
        }
        m_lastShownFeaturedShopBlueprint = ChooseFeaturedReward();
        if (m_lastShownFeaturedShopBlueprint is { } reward)
        {
            m_featuredShopReward.Initialize(reward, ConquestShopPopupContent.Open);
            m_featuredShopReward.Show();
        }
        // Set even if nothing was found to show, so an empty shop is looked through again after
        // seconds and not on each frame.
        m_featuredShopRewardTimer = m_pendingFirstFeaturedShopRefresh ? 4 : Binder.EngineRandom.Range(3f, 5f);
        // Cleared last, because both the choice and the timer above depend on it.
        m_pendingFirstFeaturedShopRefresh = false;
    }

    /// <summary>The day's bundle first, and never the same twice if there is anything else.</summary>
    RewardBlueprint? ChooseFeaturedReward()
    {
        var bundle = Conquest!.ShopOffer is { StacksRemaining: > 0 } offer ? offer.RewardBlueprints : [];
        if (m_pendingFirstFeaturedShopRefresh && bundle.Count > 0) return bundle[0];

        List<RewardBlueprint> choices = [.. bundle];
        foreach (var card in ShopMenuContent.GetKnown(Conquest.ShopVendorCards))
            if (card is { RewardBlueprint: not RewardBlueprintRandomItem } && card.GetCurrentStackSize() > 0) choices.Add(card.RewardBlueprint);
        // A single choice is kept and may therefore repeat. Before the first bubble there is
        // nothing to remove, and the list stays whole.
        if (choices.Count > 1) choices.Remove(m_lastShownFeaturedShopBlueprint!);
        return choices.Count == 0 ? null : choices[Binder.EngineRandom.Range(0, choices.Count)];
    }
}
