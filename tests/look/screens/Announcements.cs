/*
 * Fills the banner popup with sample contents, chosen by the word given on the command line.
 * Banner returns the parameters that the popup is opened with, and each case fills another set of
 * properties, so that together they show the banner's different layouts. The word must match
 * exactly, capitals included; any other word, or none, gives the banner of a title.
 */
namespace Look;

/// <summary>
/// The cases that write the type out give the switch its type, and the bare new() cases take theirs
/// from it; the method's own return type, object, has none of these properties. The title case
/// needs at least one active title with a template and a first tier, or it throws.
/// </summary>
static class AnnouncementSamples
{
    /// <summary>"./look Assets/Menu/BannerPopupContent pet" tells of a pet, "item" of an item with rewards, "loot" of several, "feast" of a won campaign, and without a word of a title.</summary>
    [Sample(MenuContentType.BannerPopupContent)]
    static object Banner() => Gallery.Word switch
    {
        "pet" => new BannerPopupContent.InputParameters
        {
            Title = "A NEW FRIEND", AvatarId = "Pet003_1", Subtitle = "Today only", Description = "Come and see who waits for you in the shop.", ReadMoreCallback = () => { },
        },
        "feast" => new BannerPopupContent.InputParameters
        {
            Title = Loca.AnnouncementCampaignDifficultyUnlockTitle.ToUpperLoca(), Description = Loca.AnnouncementCampaignDifficultyUnlockDescription("<color=#FDFBDC>Normal</color>"),
            ShieldSprite = Sprites.Find("sprite_rumble_trophy"), OverrideShieldSize = new(350), IsFeast = true,
        }.Triumphant(),
        "item" => new()
        {
            Title = "YOU HAVE WON", ItemId = "Weapon028", Description = "Your guild was the strongest of them all.", FxRaysRarity = ItemRarity.Legendary,
            VisualizedRewardBlueprints =
            [
                new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 250 }, new RewardBlueprintChest { ChestType = ChestType.Luxury },
                new RewardBlueprintFixedPet { PetCharacterId = "Pet002", Amount = 10 },
            ],
        },
        "loot" => new()
        {
            Title = Loca.AnnouncementCampaignExpandedLootPoolTitle.ToUpperLoca(), Description = Loca.AnnouncementCampaignExpandedLootPoolDescription(5), FxRaysRarity = ItemRarity.Epic,
            LootPreviewItemIds = ["Weapon028", "Armor009", "Helmet012", "Weapon009", "Weapon018"],
        },
        _ => new()
        {
            Title = Loca.TitlesTitleUnlocked.ToUpperLoca(), Description = Loca.TitlesUnlockedDescription($"<color=white>{Loca.TitleFirestarter}</color>"),
            ShieldSprite = Sprites.Find(ConfigTitles.GetTemplate(ConfigTitles.ActiveTitles.First())!.Tiers[0].Icon),
        },
    };
}
