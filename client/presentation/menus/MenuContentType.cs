/*
 * Numbers the screens and ties each class to its template by name. MenuContentResources parses the
 * class name into a kind, derives the template's path from it and keeps one screen under it;
 * MenuSystem uses the kind to find out whether a screen is already open. A class whose name is not
 * listed here throws when its kind is looked up, so class and entry must be renamed together.
 */
namespace View;

/// <summary>All screens, by the names of their classes and templates. What is saved and counted may name one by its number.</summary>
public enum MenuContentType
{
    /// <summary>
    /// No entry has a written value, so its place is its number: NONE is 0, AppRaterPopupContent 1
    /// and BadlandsMapContent 6. A name put in between would move all later ones up by one. NONE
    /// has no template, and MenuSystem does not search the open menus for it.
    /// </summary>
    NONE, AppRaterPopupContent, ApprovePushNotificationsPopupContent, BadgePopupContent, BadlandsEndCeremony, BadlandsLeaderboardPopupContent,
    BadlandsMapContent, BadlandsVortexPopupContent, BannerPopupContent, BoostTooltip, ConfirmationPopupContent, BountyPopupContent, BuyGemsPopupContent,
    CampaignDifficultySwitcherPopupContent, CarnivalInfoPopupContent, CarnivalMapContent, CarnivalShopPopupContent, CarnivalTasksPopupContent,
    /// <summary>
    /// The names are compared with upper and lower case, so a class must be spelled just like its
    /// entry, the capital T in CheatInfoToolTip included.
    /// </summary>
    CheatInfoToolTip, CheatPopupContent, CheatVariableInputContent, CheatStringPickerContent, ChestInfoPopupContent, YesNoPopupContent,
    ConfirmationTooltip, CraftingTooltip, CampaignMapContent, CommunicationSubmenuTooltip, ConquestDifficultyPopupContent, ConquestMapContent,
    ConquestShopPopupContent, DungeonNodePopupContent, EmpowerRechargeTooltip, ErrorPopupContent, FacebookConnectPopupContent, FarmClosedCeremony,
    ForgeSubmenuTooltip, FriendsPopupContent, GuildChatContent, GuildChatFilterTooltip, GuildChestInfoPopupContent, GuildEmblemPopupContent,
    GuildLauncherContent, GuildInfoPopupContent, GuildInspectTooltip, GuildMenuContent, GuildSearchPopupContent, GuildSettingsPopupContent,
    HeroMenuContent, HeroNamingPopupContent, HeroSubmenuTooltip, InfoTooltip, InspectMenuContent, InventoryPopupContent, ItemCollectionMenuContent,
    /// <summary>
    /// MenuSystem asks for ItemPopupContent by name: once its menu has left the stack, the hero on
    /// the stage may show his equip animation.
    /// </summary>
    ItemCosmeticTooltip, ItemDetailsTooltip, ItemEmpowerCeremony, ItemMintifyCeremony, ItemPerkSelectionCeremony, ItemPopupContent, ItemRefineCeremony,
    /// <summary>
    /// LootCeremony2 is made from the template of LootCeremony but kept as a screen of its own.
    /// Under one kind, opening the second ceremony would first close the menu that shows the first.
    /// </summary>
    LanguageConfirmationPopupContent, LoadoutNamingPopupContent, LoadoutTooltip, LootCeremony, LootCeremony2, LootCeremonyChoice, LootCeremonySimple,
    MapMenuContent, MilestoneRewardPopupContent, OutOfResourcesPopupContent, PerkFilterTooltip, PerkListPopupContent, PerkTooltip, PetCosmeticTooltip,
    PetLevelUpCeremony, PetMenuContent, PetPopupContent, PlayerGuildJoinRequestTooltip, PlayerInspectTooltip, PowerStoneSellConfirmationTooltip,
    PowerStoneCreationPopupContent, PowerStoneCreationTooltip, PowerStoneSocketingCeremony, PowerStoneSocketingTooltip, PreferencesPopupContent,
    ReportPlayerPopupContent, RumbleEndCeremony, RumbleLeaderboardPopupContent, RumbleLogPopupContent, RumblePopupContent, RumbleMapContent,
    AccountRestorationPopupContent, QuestsPopupContent, RequiredClientUpdateContent, ResumeGameCountdownPopupContent, RewardCacheTooltip,
    RewardOfferPopupContent, RewardPopupContent, RewardStashTooltip, RumbleInfoPopupContent, RumbleMilestoneRewardPopupContent, ShareItemTooltip,
    ShopMenuContent, SkillLevelUpCeremony, SkillMenuContent, SkillPopupContent, StatsPopupContent, StoryPopup, StrongholdEndCeremony,
    StrongholdInfoPopupContent, StrongholdLeaderboardPopupContent, StrongholdMapContent, StrongholdMilestoneRewardPopupContent,
    StrongholdTowerLevelUpCeremony, StrongholdTowerPopupContent, SurvivalEndCeremony, TalentLevelUpCeremony, TalentMenuContent, TalentPopupContent,
    TechPopupContent, TournamentEndCeremony, TournamentInfoPopupContent, TournamentLeaderboardPopupContent, TournamentMapContent, TowerAbilityTooltip,
    LuckyCharmTooltip, InboxPopupContent, AnnouncementPopupContent, AnnouncementBackPopupContent, RewardPassBanner, ShopOfferBanner,
    InfoRegenBonusTooltip, ChestModBanner, IapPopupContent, InsertPromoCodePopupContent, CollectLtePopupContent, StashChestsContent,
    SpecialPromotionsContent, SpecialPromotionDescriptionContent, ChallengeEndCeremony, ChallengePopupContent, ChallengeDescriptionContent,
    AccountDeletionPopupContent, AccountDeletionGameStartPopup, AppEnjoymentPopupContent, AppFeedbackPopupContent, BossSurvivalMapContent,
    BossSurvivalInfoPopupContent, BossSurvivalLeaderboardPopupContent, BossSurvivalClosedCeremony, DungeonNodeStatsPopupContent,
    StrongholdInspectLeaderboardPopupContent, BadlandsInspectLeaderboardPopupContent, InspectSkillsPopupContent, PerkFilterTooltipQuality,
    /// <summary>
    /// New entries belong after the last one, where they leave the other numbers as they are.
    /// </summary>
    UnlockingTooltip,
}
