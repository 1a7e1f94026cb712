namespace View;

/// <summary>Tells on the map that chests of the shop hold more of one element now, and leads to them.</summary>
public sealed class ChestModBanner : Component
{
    const float RefreshSeconds = 2;

    GachaConfig? m_gacha;
    PrettyButton m_button;
    Image m_chest;
    Text m_element, m_bonusPercent;
    float m_refreshAt;

    internal static ChestModBanner Make() => Ui.Part<ChestModBanner>(banner =>
    [
        banner.m_button = Ui.Pressable(banner.OnShowShop, Ui.Column(0,
            Ui.Stack(Ui.Image(Sprites.Find("shop_offer_bg")).Size(300, 188), banner.m_chest = Ui.Image(null, 180)),
            banner.m_element = Ui.Label().Heavy(),
            banner.m_bonusPercent = Ui.Heading()).Gather(Align.Center)),
    ]);

    protected override void OnEnable() => Reconstruct();

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_refreshAt) Reconstruct();
    }

    void Reconstruct()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        m_gacha = App.Binder.DynamicConfig.KillSwitches.ShopChestModBannerEnabled ? ShopMenuContent.GetGachas().FirstOrDefault(static gacha => ChestOf(gacha)?.ElementTypeBonus is { Percent: > 0, Type: >= 0 and <= 3 }) : null;
        m_button.Object.ActiveSelf = m_gacha != null;
        if (m_gacha == null) return;

        var (bonus, chest) = (ChestOf(m_gacha)!.ElementTypeBonus, ((RewardBlueprintChest)m_gacha.RewardBlueprint).ChestType);
        var element = ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[(ElementType)bonus.Type];
        m_chest.Sprite = Sprites.Find(ConfigUi.ChestTypeVisualConfigs[chest].FloaterClosed);
        m_element.Colored((Color)element.ColorMenu).Value = element.NameLoca.ToUpperLoca();
        m_bonusPercent.Colored((Color)element.ColorMenu).Value = $"+{bonus.Percent}%";
    }

    static ChestConfig? ChestOf(GachaConfig gacha) =>
        gacha.Placement is ShopMenuContent.ItemChests or ShopMenuContent.SetChests && gacha.RewardBlueprint is RewardBlueprintChest { ChestType: var type } ? App.Binder.DynamicConfig.Chests.GetChestConfig(type) : null;

    void OnShowShop() => Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, ShopMenuContent.SectionNames[m_gacha!.Placement]);
}
