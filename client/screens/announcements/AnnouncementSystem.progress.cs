/*
 * Turns what the player has earned by progress, such as ranks, bounties, titles and campaign
 * difficulties, into a ceremony or a banner. The marked functions are polled in the order of their
 * places; each looks for something due, runs the command that grants or acknowledges it, and
 * answers true, which ends that look and leaves the others for a later one. What is pending is
 * cleared or changed before its screen opens, or the same news would come again. CelebrateProgress
 * asks for ranks and bounties by itself, outside the polling.
 */
using System.Collections;

namespace View;

// What the player has reached.
partial class AnnouncementSystem
{
    const string SecretCosmetic = "Weapon018_1", NameColor = "#FDFBDC";
    const int SecretPoints = 2500;

    /// <summary>Nobody is torn out of a fight with a boss, or out of floors that follow each other without an end.</summary>
    static bool IsRunBusy() =>
        Dungeon is { } dungeon && (dungeon.ActiveDungeonSynced.TorvaneModeActive || dungeon.ActiveRoom is { BossEncounterTriggered: true, CompletionTriggered: false });

    /// <summary>What a run has brought is told before the player leaves it.</summary>
    public static IEnumerator CelebrateProgress()
    {
        // A rank goes before a bounty, because the bounty is asked for only when no rank is due.
        // After each one the menus must close before both are asked again, so two ranks in a row
        // give two ceremonies. A busy run or a menu in transition makes both answer false and ends
        // the loop.
        while (PlayerRankUpAnnouncement(skipRewardVisualizationAtEnd: true, forceShow: false) || BountyAutoClaimAnnouncement(forceShow: false))
            while (Menus.InTransition || Menus.GetTopmostActiveMenu() != null) yield return null;
    }

    /// <summary>
    /// Handlers are bound as Func&lt;bool&gt;, so the polled form takes no arguments and hands
    /// fixed ones to the overload.
    /// </summary>
    [Announcement(AnnouncementLayer.Menu, 12)]
    static bool PlayerRankUpAnnouncement() => PlayerRankUpAnnouncement(skipRewardVisualizationAtEnd: false, forceShow: false);

    /// <param name="forceShow">The player has asked for it.</param>
    public static bool PlayerRankUpAnnouncement(bool skipRewardVisualizationAtEnd, bool forceShow)
    {
        // Being asked for lifts only the rule about busy runs; a menu in transition or a rank that
        // is not yet due still refuses.
        if (Menus.InTransition || !forceShow && IsRunBusy() || !Player.CanRankUp(App.Binder.DynamicConfig.Balance)) return false;
        if (Processor.Execute(new CmdRankUpPlayer()) is not { IsOk: true } risen) return false;

        if (!Binder.TutorialSystem.WillTeach("T040C")) HeadlessPlayer.UseFreeSkills(Player.Characters.ActiveCharacter);
        // A rank without a reward answers true as well, though no screen opens. A reward comes
        // straight from the command's result, so the ceremony is told not to claim it. The rank is
        // read after the command and is therefore the new one.
        return risen.MutateResult is not Reward reward || Celebrate(new(reward)
        {
            SkipRewardClaiming = true, SkipRewardVisualizationAtEnd = skipRewardVisualizationAtEnd, Level = Player.Rank,
            OverrideBanderollText = Loca.CeremonyLevelUp.ToUpperLoca(), OverridePromptText = Loca.CeremonyLootEntryPromptActive.ToUpperLoca(),
        });
    }

    [Announcement(AnnouncementLayer.Menu, 13)]
    static bool BountyAutoClaimAnnouncement() => BountyAutoClaimAnnouncement(forceShow: false);

    public static bool BountyAutoClaimAnnouncement(bool forceShow)
    {
        if (Menus.InTransition || !forceShow && IsRunBusy()) return false;
        // TryComplete comes last because it acts and does not only look: it must not run while a
        // transition or a busy run holds the ceremony back.
        if (Player.Bounties.GetFirstInstance(BountyCategory.BossChallenge) is not { } challenge || GameLogic.Binder.BountySystem.TryComplete(challenge) is not { } reward) return false;

        // Only a chest gets a ceremony. Anything else is consumed without a screen, by its present
        // index in the unclaimed list, and a refusal answers false.
        return reward.IsWrappedInsideChest ? Celebrate(new(reward)) : Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward) });
    }

    [Announcement(AnnouncementLayer.Menu, 16)]
    static bool AcknowledgeReportsAnnouncement()
    {
        if (IsRunBusy() || Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdAcknowledgeReports>() is not { } thanks || !Execute(thanks)) return false;

        // Minus one picks the text without a limit; any other number, zero too, is named in the
        // text.
        var left = Player.ReportMetadata.ReportsRemainingThisPeriod;
        return ShowBanner(new()
        {
            Title = Loca.ReportAcknowledgeTitle.ToUpperLoca(), Description = left == -1 ? Loca.ReportAcknowledgeDescription : Loca.ReportAcknowledgeDescriptionReportLimit(left),
            ShieldSprite = Sprites.Find("floater_banhammer"),
        }, MenuType.CustomPopupMenu, closeTop: true);
    }

    [Announcement(AnnouncementLayer.Menu, 19)]
    static bool TitleTierUnlockAnnouncement()
    {
        if (Player.Titles.GetFirstUnlockableInstance() is not { } title || !Execute(new CmdUnlockNextTitleTier { TitleId = title.Id })) return false;

        return ShowBanner(new()
        {
            Title = Loca.TitlesTitleUnlocked.ToUpperLoca(), Description = Loca.TitlesUnlockedDescription(StringHelpers.ColoredText(title.GetNameLoca(title.UnlockedTier), "white")),
            ShieldSprite = Sprites.Find(title.GetIcon(title.UnlockedTier)),
        });
    }

    [Announcement(AnnouncementLayer.Menu, 20)]
    static bool CampaignDifficultyCompletionAnnouncement()
    {
        var campaign = Player.CampaignV2;
        var won = campaign.PendingDifficultyCompletionCeremony;
        if (won <= 0) return false;

        campaign.PendingDifficultyCompletionCeremony = 0;
        Execute(new CmdMarkCampaignDifficultyCompletionAsAnnounced { Difficulty = won });
        // The key is the next difficulty: after a win on 1 the items under 2 are copied for the
        // handler at place 21, which can show them once this banner has closed.
        if (App.Binder.DynamicConfig.Loot.ItemsUnlockedByCampaignDifficulty.TryGetValue(won + 1, out var items)) campaign.PendingExpandedLootPoolCeremony = [.. items];
        var difficulties = App.Binder.DynamicConfig.Campaign.DifficultyConfigs;
        var story = Loca.AnnouncementCampaignDifficultyUnlockDescription(NameOf(won));
        // The next difficulty is named only if the player has reached it and it is configured.
        // With 1 won and 2 as the highest, the Badlands text is added; with 2 won and 2 as the
        // highest, nothing is.
        if (won < campaign.HighestActDifficulty && difficulties?.ContainsKey(won + 1) == true)
            story += "\n\n" + (won == 1 ? Loca.AnnouncementCampaignDifficultyUnlockDescription2WithBadlands(NameOf(won + 1)) : Loca.AnnouncementCampaignDifficultyUnlockDescription2(NameOf(won + 1)));
        return ShowBanner(new BannerPopupContent.InputParameters
        {
            Title = Loca.AnnouncementCampaignDifficultyUnlockTitle.ToUpperLoca(), Description = story,
            ShieldSprite = Sprites.Find(difficulties?.GetValueOrDefault(won)?.IconSprite) ?? Sprites.Find("sprite_rumble_trophy"), OverrideShieldSize = new(350), IsFeast = true,
        }.Triumphant());

        // A difficulty without a configured name is looked up under a key made from its number,
        // such as CampaignDifficulty3.
        string NameOf(int difficulty) => StringHelpers.ColoredText(ConfigLoca.Lookup(difficulties?.GetValueOrDefault(difficulty)?.Name ?? $"CampaignDifficulty{difficulty}"), NameColor);
    }

    [Announcement(AnnouncementLayer.Menu, 21)]
    static bool CampaignExpandedLootPoolAnnouncement()
    {
        if (Player.CampaignV2.PendingExpandedLootPoolCeremony is not { } items) return false;

        // Cleared before the banner opens, so that the list is told once; the local variable still
        // holds it.
        Player.CampaignV2.PendingExpandedLootPoolCeremony = null!;
        return ShowBanner(new()
        {
            Title = Loca.AnnouncementCampaignExpandedLootPoolTitle.ToUpperLoca(), Description = Loca.AnnouncementCampaignExpandedLootPoolDescription(items.Count), LootPreviewItemIds = items,
            FxRaysRarity = ItemRarity.Epic,
        });
    }

    /// <summary>Whoever is true to a humble weapon for long enough finds out what it can look like.</summary>
    [Announcement(AnnouncementLayer.Menu, 22)]
    static bool SecretUnlockAnnouncement()
    {
        // Exactly 2500 points are enough. Once the cosmetic is unlocked the second test keeps this
        // from coming again.
        if (Player.Resources.GetSecretPoints(0) < SecretPoints || Player.Characters.ActiveCharacter.ItemInventory.IsCosmeticUnlocked(SecretCosmetic)) return false;

        return Execute(new CmdUnlockItemCosmetic { CosmeticId = SecretCosmetic })
            && Celebrate(new(new() { Contents = [new() { Category = RewardCategory.ItemCosmetic, Id = SecretCosmetic, Amount = 1 }] }) { SkipRewardClaiming = true });
    }
}
