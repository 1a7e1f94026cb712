namespace View;

/// <summary>Tells on the map of a special offer in the shop, each time of another one, and leads there.</summary>
public sealed class ShopOfferBanner : Component
{
    const float RefreshSeconds = 1;
    const int RefreshesBetweenShines = 3;

    /// <summary>Whose turn it is.</summary>
    static int s_turn;

    MultiEntryOfferInstance? m_offer;
    PrettyButton m_button;
    Image m_ground, m_goods;
    Text m_title, m_time;
    float m_refreshAt;
    int m_refreshes;

    internal static ShopOfferBanner Make() => Ui.Part<ShopOfferBanner>(banner =>
    [
        banner.m_button = Ui.Pressable(Open, Ui.Column(4,
            Ui.Stack(banner.m_ground = Ui.Image(null).Size(360, 225), banner.m_goods = Ui.Image(null).Size(300, 200)),
            banner.m_title = Ui.Caption().Colored(TextColor.White).Heavy(),
            banner.m_time = Ui.Label().Golden().Heavy()).Gather(Align.Center)),
    ]);

    static void Open() => Binder.NavHud.Show(NavHud.TAB_IDX_SHOP, "Offers");

    protected override void OnEnable()
    {
        Hear(BeginAnew, On.VendorRefreshed);
        ShowNext();
    }

    protected override void OnFrame()
    {
        if (Time.RealNow < m_refreshAt) return;

        if (m_offer == null || !ShopMenuContent.GetOffers().Contains(m_offer) || m_offer.PurchasedDuringCurrentSession) ShowNext();
        else Refresh();
    }

    void BeginAnew()
    {
        s_turn = 0;
        ShowNext();
    }

    void ShowNext()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        var offers = ShopMenuContent.GetOffers().FindAll(offer => !offer.PurchasedDuringCurrentSession);
        var isOpen = App.Binder.DynamicConfig.KillSwitches.ShopSpecialOfferBannedEnabled && GameLogic.Binder.GameState.Player.Tutorials.HasCompletedTutorial(Vendor.UnlockTutorial);
        m_offer = isOpen && offers.Count > 0 ? offers[s_turn++ % offers.Count] : null;
        m_button.Object.ActiveSelf = m_offer != null;
        if (m_offer == null) return;

        var rewards = m_offer.GetRewardBlueprints();
        var goods = GetPicture(rewards);
        var isGeneral = goods == "shop_offer_general";
        m_title.Value = isGeneral ? Loca.ShopLimitedTimeOffer : Loca.ShopOfferTitle;
        m_goods.Sprite = Sprites.Find(goods);
        m_ground.Sprite = Sprites.Find(!isGeneral ? "shop_offer_bg" : HasItem(rewards, "Weapon060") ? "shop_offer_bg4" : HasItem(rewards, "Weapon059") ? "shop_offer_bg3" : "shop_offer_bg2");
        Refresh();
    }

    void Refresh()
    {
        m_refreshAt = Time.RealNow + RefreshSeconds;
        m_time.Value = StringHelpers.SecondsToStringDaysHoursOrMinutes(Math.Max(m_offer!.SecondsRemaining(App.Binder.Time.ServerSynchronizedTime), 0), roundDown: false, verbose: true);
        if (++m_refreshes % RefreshesBetweenShines == 0) m_goods.Shine();
    }

    static bool HasItem(List<RewardBlueprint> rewards, string id) => rewards.Exists(reward => reward is RewardBlueprintFixedItem item && item.ItemId == id);

    /// <summary>The goods that matter most decide.</summary>
    static string GetPicture(List<RewardBlueprint> rewards)
    {
        var resources = rewards.OfType<RewardBlueprintFixedResource>().Select(reward => reward.ResourceType).ToList();
        var chests = rewards.OfType<RewardBlueprintChest>().Select(reward => reward.ChestType).ToHashSet();
        var (hasGems, hasTokens, hasKeys) = (resources.Contains(ShopCardConfigResourceType.Gem), resources.Contains(ShopCardConfigResourceType.Token), resources.Contains(ShopCardConfigResourceType.Key));
        var hasStones = resources.Exists(type => type is >= ShopCardConfigResourceType.PowerStone1 and <= ShopCardConfigResourceType.PowerStone7);
        var hasLuxury = chests.Contains(ChestType.Luxury);
        return hasGems && hasTokens && hasKeys ? "shop_offer_reward8"
            : hasGems && hasLuxury && chests.Contains(ChestType.Grande) ? "shop_offer_reward1"
            : hasGems && hasKeys && hasLuxury ? "shop_offer_reward2"
            : hasGems && hasTokens && hasStones ? "shop_offer_reward3"
            : hasLuxury && chests.Contains(ChestType.CardPackPlatinum) ? "shop_offer_reward4"
            : resources.Count(type => type == ShopCardConfigResourceType.Gem) == 2 ? "shop_offer_reward5"
            : hasGems && hasTokens ? "shop_offer_reward6"
            : hasGems && hasStones ? "shop_offer_reward7"
            : "shop_offer_general";
    }
}
