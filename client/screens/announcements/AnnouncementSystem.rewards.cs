/*
 * Runs the commands that the server has sent about purchases, advertisements and gifts, and shows
 * the rewards that lie in the player's unclaimed list. Most handlers look for one source of reward
 * and open it in a ceremony with texts of its own. The handler with the highest place takes
 * whatever is left, whatever its source, so a new special handler needs a smaller place than that
 * one. A true answer ends the look even when only a command has run and nothing is on the screen.
 */
namespace View;

// What the player has bought or was given.
partial class AnnouncementSystem
{
    /// <summary>
    /// TryTriggerAnnouncement also calls this directly at the end of a duel, when the menu layer is
    /// closed to all other handlers.
    /// </summary>
    [Announcement(AnnouncementLayer.Menu, 1)]
    public static bool IapPurchaseRewardsAnnouncement()
    {
        // One command is run per look, and the reward is sought only when none is left to run.
        // Several purchases are therefore all received before the first ceremony opens.
        if (ExecuteSent<SiCmdReceiveIapPurchaseRewards>(out _)) return true;
        if (FindUnclaimed(RewardSourceType.IapPurchase) is not { } reward) return false;

        // What was bought for a locked chest does not close it.
        return Celebrate(new(reward) { ForceHighlightAllRewardEntries = true }, closeTop: Menus.GetTopmostActiveMenuType() != MenuType.CeremonyMenu, isSecond: true);
    }

    [Announcement(AnnouncementLayer.Menu, 2)]
    static bool AdRewardsAnnouncement()
    {
        // None of these three steps ends the look: whichever of them has brought a reward, it is
        // found below in the same pass.
        ExecuteSent<SiCmdAdRewardRevive>(out _);
        PreclaimAdReward();
        // The revenue is tracked with the server's command and not with the early claim, so an
        // advertisement that takes both ways is not counted twice.
        if (!ConfigTech.CheatIgnoreServerAdRewards && ExecuteSent<SiCmdClaimAdReward>(out _)) App.Binder.AdjustTracking.TrackEvent(AdjustTracking.AdRevenue);
        return FindUnclaimed(RewardSourceType.Ad) is { } reward && Celebrate(new(reward)
        {
            OverrideBanderollText = Loca.CeremonyLootEntryBanderollAd.ToUpperLoca(), OverridePromptText = Loca.CeremonyLootEntryPromptPassive, ForceHighlightAllRewardEntries = true,
            OverrideHighlightDescription2 = Loca.CeremonyLootEntryBanderollAd,
        }, closeTop: true);
    }

    /// <summary>Whoever has watched need not wait for the server to say so.</summary>
    static void PreclaimAdReward()
    {
        var (ads, dc, now) = (Player.AdMetadata, App.Binder.DynamicConfig, App.Binder.Time.ServerSynchronizedTime);
        // A trigger time of zero or less turns early claims off.
        if (dc.RewardAds.PrerewardTriggerSeconds <= 0 || !ads.CanPreclaim(now, dc)) return;

        foreach (var placement in ads.PreparedAdRewards.Keys)
        {
            // With a trigger of 5 seconds, an advertisement that ended at 100 may be claimed from
            // 105 on. Turning the negation into a plain > would treat a null time differently,
            // since such comparisons with null are false.
            if (!(App.Binder.AdsSystem.PreviousCompletionTime(placement) <= now - dc.RewardAds.PrerewardTriggerSeconds)) continue;

            // One placement per look. Leaving at once also means that the loop never goes on over
            // keys that the command may have changed.
            Execute(new CmdPreclaimAdReward { Placement = placement });
            return;
        }
    }

    [Announcement(AnnouncementLayer.Menu, 3)]
    static bool AdDoubleRewardAnnouncement() =>
        FindUnclaimed(RewardSourceType.DoubleGoodieBox) is { } reward
            && Celebrate(new(reward) { ForceHighlightAllRewardEntries = true, IncludePartialRewardInSummary = true }, closeTop: true, isSecond: true);

    [Announcement(AnnouncementLayer.Menu, 4)]
    static bool SubscriptionRefreshAnnouncement()
    {
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdRefreshSubscription>() is not { } refresh) return false;

        // Must be read before the command runs, for afterwards a renewal could not be told from a
        // first activation. Only the latter opens the popup.
        var wasActive = Player.Subscriptions.IsActive(refresh.SubscriptionType);
        if (ExecuteSent<SiCmdRefreshSubscription>(out var result) && result.IsOk && !wasActive)
            ConfirmationPopupContent.Open(new()
            {
                Title = Loca.ShopSubscriptionActivatedTitle, Description = Loca.ShopSubscriptionActivatedDescription, ButtonText = Loca.UiPromptContinue,
            }, closeTop: true);
        return true;
    }

    [Announcement(AnnouncementLayer.Menu, 5)]
    static bool PurchaseCarnivalRewardPassAnnouncement()
    {
        if (ExecuteSent<SiCmdReceiveCarnivalRewardPass>(out _)) return true;
        if (Player.Carnivals.CurrentCarnival?.RewardPassOffer is not { PendingPurchaseCeremony: true } offer) return false;

        // Cleared before the banner opens, or every later look would show it again.
        offer.PendingPurchaseCeremony = false;
        return ShowBanner(new()
        {
            Title = Loca.CarnivalRewardPassPurchaseBannerTitle.ToUpperLoca(), Description = Loca.CarnivalRewardPassPurchaseBannerDescription, ShieldSprite = Sprites.Find("sprite_carnival_passbracelet"),
        });
    }

    /// <summary>Of several the others wait for their own turn.</summary>
    [Announcement(AnnouncementLayer.Menu, 6)]
    static bool ExternalRewardsAnnouncement()
    {
        if (!ExecuteSent<SiCmdReceiveExternalRewards>(out var result)) return false;

        // The pattern fails for a missing or empty list, and then nothing is shown. The answer is
        // true all the same, because a command has run.
        if (result.MutateResult is List<Reward> and [var first, ..])
            Celebrate(new(first) { OverrideBanderollText = first.Source == RewardSourceType.AdminTool ? Loca.CeremonyLootEntryBanderollGift.ToUpperLoca() : null }, closeTop: true);
        return true;
    }

    [Announcement(AnnouncementLayer.Menu, 11)]
    static bool CompanionRewardsAnnouncement() => FindUnclaimed(RewardSourceType.Companion) is { } reward && Celebrate(new(reward)
    {
        OverrideSummaryBanderollText = Loca.CeremonyLootSummaryBanderollWelcomeBack.ToUpperLoca(),
        OverrideSummaryDescriptionText = Loca.CeremonyLootSummaryCompanionDescription(reward.Metadata.ContributorCount ?? 0, new(255, 207, 1)),
    });

    [Announcement(AnnouncementLayer.Menu, 23)]
    static bool VendorPurchaseRewardsAnnouncement() => FindUnclaimed(RewardSourceType.Vendor) is { } reward && Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });

    [Announcement(AnnouncementLayer.Menu, 24)]
    static bool OfferPurchaseRewardsAnnouncement() => FindUnclaimed(RewardSourceType.OfferPurchase) is { } reward && Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });

    /// <summary>Many chests at once are seen at a glance.</summary>
    [Announcement(AnnouncementLayer.Menu, 30)]
    static bool AutoWinRewardAnnouncement() => FindUnclaimed(RewardSourceType.AutoWin) is { } reward && Celebrate(new(reward) { SkipHighlighting = true }, closeTop: true);

    /// <summary>The player is not told when the server takes back what he should not have.</summary>
    [Announcement(AnnouncementLayer.Menu, 31)]
    static bool RemoveResourceAnnouncement() => ExecuteSent<SiCmdRemoveResource>(out _);

    /// <summary>Whatever nobody else has told is told here, so that nothing that was won is ever lost. A chest without a key is shown once after each start.</summary>
    [Announcement(AnnouncementLayer.Menu, 99)]
    static bool UnclaimedRewardsAnnouncement()
    {
        if (IsRunBusy()) return false;
        // Each branch that changes the unclaimed list returns right after, because the loop must
        // not go on over a changed list.
        foreach (var reward in Player.Rewards.UnclaimedRewards)
        {
            // The flag is set when a ceremony closes and its locked chest is still unclaimed; from
            // then on locked rewards are passed over and those behind them get their turn.
            if (reward.IsLocked && Binder.AnnouncementSystem.m_hasLeftLockedChest) continue;
            // Three loose rewards from one source become one ceremony; a chest, or a reward with
            // no other like it, is shown alone.
            if (!reward.IsEmpty) return Celebrate(FindAlike(reward) is { Count: > 1 } alike ? TakeTogether(alike) : new(reward));

            // An empty reward is consumed without a screen, or it would be met again at each look
            // and hold up those behind it.
            Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward) });
            return true;
        }
        return false;
    }

    /// <summary>What lies loose, and is from the same event.</summary>
    static List<Reward> FindAlike(Reward reward) =>
        Player.Rewards.UnclaimedRewards.FindAll(other => other.Source == reward.Source && !other.IsLocked && !other.IsWrappedInsideChest && !other.IsEmpty && !reward.IsWrappedInsideChest);

    /// <summary>Nobody wants to be handed the milestones of a whole season one by one.</summary>
    static LootCeremony.InputParameters TakeTogether(List<Reward> rewards)
    {
        // Filled by all the commands below and handed to the ceremony, which claims nothing itself
        // and so must be told which items and conversions came out.
        var (items, conversions) = (new Dictionary<RewardEntry, ItemInstance>(), new Dictionary<RewardEntry, CmdConsumeReward.RewardEntryConversionResult>());
        // The index is looked up anew for each reward, since consuming one can shift the rest. The
        // list walked here is a separate one made by FindAll.
        foreach (var reward in rewards)
            Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward), OutClaimedItemInstances = items, OutConvertedRewardEntries = conversions });

        var entries = rewards.SelectMany(static reward => reward.Contents).ToLookup(static entry => entry.Category == RewardCategory.Resource);
        // Resources with the same id are added up: 100 and 50 become one entry of 150. The sum
        // goes into a new entry, so those of the rewards keep their amounts. All other entries
        // pass on as the same objects, which are the keys of the two dictionaries.
        var sums = entries[true].GroupBy(static entry => entry.Id).Select(static alike => new RewardEntry(alike.First()) { Amount = alike.Sum(static entry => entry.Amount) });
        // The first source stands for all, as FindAlike has matched them by it. The list must not
        // be empty, and the caller comes here only with two or more.
        return new(new() { Source = rewards[0].Source, Contents = [.. entries[false], .. sums] })
        {
            SkipRewardClaiming = true, OverrideClaimedItemInstances = items, OverrideConvertedRewardEntries = conversions,
        };
    }
}
