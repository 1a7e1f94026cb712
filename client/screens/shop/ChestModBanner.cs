/*
 * Looks for the first shop gacha whose chest has an element bonus and makes a banner face with
 * that chest, the element's name and the percentage. Find keeps the gacha in m_gacha and returns
 * null when there is none. OnClick reads the same field to open the shop at that gacha's section,
 * so it needs a Find that succeeded.
 */
namespace View;

/// <summary>Tells that chests of the shop hold more of one element now.</summary>
public sealed class ChestModBanner : MapBanner
{
    GachaConfig? m_gacha;

    protected override Face? Find()
    {
        // A bonus of 20 percent with Type 2 passes; one of 0 percent, or with Type -1, is passed
        // over. The range keeps the casts to ElementType below within 0 to 3.
        m_gacha = KillSwitches.ShopChestModBannerEnabled ? ShopMenuContent.GetGachas().FirstOrDefault(static gacha => ChestOf(gacha)?.ElementTypeBonus is { Percent: > 0, Type: >= 0 and <= 3 }) : null;
        if (m_gacha == null) return null;

        // The cast and the null override hold because ChestOf gives a config only for a
        // RewardBlueprintChest, and the filter above has already had one for this gacha.
        var (bonus, chest) = (ChestOf(m_gacha)!.ElementTypeBonus, ((RewardBlueprintChest)m_gacha.RewardBlueprint).ChestType);
        var element = ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[(ElementType)bonus.Type];
        return new(Sprites.Find("shop_offer_bg"), Sprites.Find(ConfigUi.ChestTypeVisualConfigs[chest].FloaterClosed), NameOf((ElementType)bonus.Type).ToUpperLoca(), $"+{bonus.Percent}%", (Color)element.ColorMenu);
    }

    protected override void OnClick() => Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, ShopMenuContent.SectionNames[m_gacha!.Placement], TrackingEvent.TrackingNavigationSource.Map);

    /// <summary>What stands alone: the name of an element itself may be bent to go with "damage".</summary>
    static string NameOf(ElementType element) => element switch
    {
        ElementType.Fire => Loca.ChestFireNameSimple,
        ElementType.Frost => Loca.ChestFrostNameSimple,
        ElementType.Void => Loca.ChestVoidNameSimple,
        _ => Loca.ChestPhysicalNameSimple,
    };

    /// <summary>
    /// Null for a gacha outside the two chest sections, or whose reward is not a chest.
    /// </summary>
    static ChestConfig? ChestOf(GachaConfig gacha) =>
        gacha.Placement is ShopMenuContent.ItemChests or ShopMenuContent.SetChests && gacha.RewardBlueprint is RewardBlueprintChest { ChestType: var type } ? App.Binder.DynamicConfig.Chests.GetChestConfig(type) : null;
}
