/*
 * Shows the current collection with its two items, shop offers and possible drops. OnPreShow
 * remembers the collection in m_visited, and Reconstruct fills the screen only while that is still
 * the current one. OnFrame closes the screen once it is not, and otherwise keeps the time left up
 * to date. A consumed reward or a refreshed collection queues a rebuild, so amounts and offers are
 * drawn anew. Buying is left to the CollectShopCells.
 */
namespace View;

/// <summary>What the chests of these weeks hold besides, and what it can be turned into.</summary>
public sealed class CollectLtePopupContent : MenuContent
{
    const float RefreshSeconds = 1;

    CollectLteInstance? m_visited;
    float m_refreshAt;
    Text m_title, m_subtitle, m_timeLeft;
    Image m_banner;
    PrettyButton m_itemA, m_itemB;
    CellGrid<CollectShopCell> m_offers;
    CellGrid<RewardCell> m_drops;

    static CollectLteInstance? Collection => Player.CollectLtes.CurrentCollectLte;

    public static void Open() => OpenScreen<CollectLtePopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // Must be set before Reconstruct, which does nothing when it differs from the current
        // collection.
        m_visited = Collection;
        Reconstruct();
    }

    protected override void OnEnable() => Hear(QueueReconstruct, On.RewardConsumed, On.CollectLteRefreshed);

    /// <summary>When the collection has ended, that is told first.</summary>
    protected override void OnFrame()
    {
        // Asked anew in each frame: with another menu on top or a transition under way, closing
        // just waits until this screen is topmost and at rest.
        if (Collection != m_visited && !MenuSystem.InTransition && MenuSystem.GetTopmostActiveMenuContentType() == ContentType) Close();
        // m_refreshAt starts at 0, so the first frame writes the time at once instead of leaving
        // the label blank for a second.
        if (Time.RealNow < m_refreshAt || Collection is not { } collection) return;

        m_refreshAt = Time.RealNow + RefreshSeconds;
        m_timeLeft.Value = MenuHelpers.TimeLeft(collection.GetSecondsRemaining(App.Binder.Time.ServerSynchronizedTime));
    }

    public override void Reconstruct()
    {
        // After a change the old contents stay until OnFrame closes the screen, so that another
        // collection's offers never appear in it.
        if (Collection is not { } collection || collection != m_visited) return;

        m_title.Value = collection.GetTitleLoca().ToUpperLoca();
        m_subtitle.Value = collection.GetSubtitleLoca();
        // The shop picture is used unless it is the default info sprite or cannot be found; then
        // the home card's picture, or its default, stands in.
        m_banner.Sprite = FindPicture(collection, collection.ShopSprite);
        Show(m_itemA, collection.ItemAResourceType);
        Show(m_itemB, collection.ItemBResourceType);
        // Comparing with true also drops offers that have no blueprint, where the call yields
        // null.
        m_offers.Show(collection.ShopOffers.Where(static offer => offer.RewardBlueprint?.IsValid(App.Binder.StaticConfig, App.Binder.DynamicConfig) == true), static (cell, offer) => cell.Attach(offer));
        m_drops.Show(GetDrops(collection), static (cell, drop) => cell.InitializeWithPrize(drop));
    }

    /// <param name="sent">What all others have as well says nothing.</param>
    static Sprite? FindPicture(CollectLteInstance collection, SpriteAtlasEntry? sent) =>
        (sent?.SpriteId == ConfigCollectLte.DefaultInfoSprite.SpriteId ? null : Sprites.FindSent(sent)) ?? Sprites.Find(collection.HomeCardSprite ?? ConfigCollectLte.DefaultHomeCardSprite);

    /// <summary>
    /// Works only on buttons made by Purse, which sets the icon and text that are filled here.
    /// </summary>
    static void Show(PrettyButton purse, ResourceType type)
    {
        purse.Icon!.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
        purse.Text!.Value = ResourceBlock.Write(Player.Resources.GetResourceAmount(type));
    }

    /// <summary>What nobody finds at any other time, and what is in the event's own chest before all else.</summary>
    static IEnumerable<RewardBlueprint> GetDrops(CollectLteInstance collection)
    {
        var chests = App.Binder.DynamicConfig.Chests;
        // The order matters when the shop does not decide: the sort below is stable, so if both
        // chests or neither are sold, ItemCosmeticCollectLte2 is tried first. If only
        // ItemCosmeticCollectLte is sold, true sorts before false in descending order, and that
        // one leads.
        var ofEvent = new[] { ChestType.ItemCosmeticCollectLte2, ChestType.ItemCosmeticCollectLte };
        // Only a chest's first fill step is looked at. A chest without loot entries there is
        // passed over for the other one, and if both lack them the list of drops is empty.
        foreach (var chest in ofEvent.OrderByDescending(chest => collection.ShopOffers.Exists(offer => offer.RewardBlueprint is RewardBlueprintChest sold && sold.ChestType == chest)))
            if (chests.GetChestConfig(chest).FillSteps is [{ LootTable.Entries: { Count: > 0 } entries }, ..]) return entries.Select(static entry => entry.Value);
        return [];
    }

    /// <summary>
    /// The item comes as a function, so its type is taken from the collection that is current at
    /// the click, not from the time the layout was built.
    /// </summary>
    void OnItemClicked(PrettyButton purse, Func<CollectLteInstance, ResourceType> item)
    {
        if (Collection is { } collection && ConfigUi.GetResourceTypeVisualConfig(item(collection)) is { } look)
            InfoTooltip.Open((RectTransform)purse.Transform, look.NameLoca, ConfigLoca.Lookup(look.Source));
    }

    /// <summary>Where both things are found; what they buy stands on the screen itself.</summary>
    void OnInfoButtonClicked()
    {
        // The button remains while an ended collection waits to be closed, so there may be nothing
        // to tell.
        if (Collection is not { } collection) return;
        BannerPopupContent.Open(new()
        {
            Title = collection.GetTitleLoca().ToUpperLoca(), Description = $"{collection.GetSubtitleLoca()}\n\n{TellSource(collection.ItemAResourceType)}\n\n{TellSource(collection.ItemBResourceType)}",
            ShieldSprite = FindPicture(collection, collection.InfoSprite), OverrideShieldSize = new(800, 450),
        }, MenuType.CustomPopupMenu);
    }

    static string TellSource(ResourceType item)
    {
        var look = ConfigUi.GetResourceTypeVisualConfig(item);
        return $"{look.NameLoca.Golden()}\n{ConfigLoca.Lookup(look.Source)}";
    }

    /// <summary>
    /// The click handlers read m_itemA and m_itemB when they run, and by then the assignments
    /// around them are done.
    /// </summary>
    [Template("Assets/Menu/CollectLtePopupContent")]
    static SceneObject Layout() => Ui.Screen<CollectLtePopupContent>(screen =>
    [
        Ui.Backdrop(),
        screen.MakeBanner(),
        Ui.Column(8, Ui.Plate(screen.m_title = Ui.Heading()), screen.m_subtitle = Ui.Label(), screen.m_timeLeft = Ui.Label().Golden()).At(Align.Up, 0, 30),
        Ui.Row(40,
            screen.m_itemA = Purse(() => screen.OnItemClicked(screen.m_itemA, static collection => collection.ItemAResourceType)),
            screen.m_itemB = Purse(() => screen.OnItemClicked(screen.m_itemB, static collection => collection.ItemBResourceType))).At(Align.Up, 0, 252),
        Ui.IconButton("icon_mini_info", screen.OnInfoButtonClicked, size: 92).At(Align.UpperRight, 40, 40),
        Ui.Panel(Ui.Scroll(24,
            screen.m_offers = Ui.Rows(18, CollectShopCell.Make),
            Ui.Label(Loca.ChestPotentialDrops),
            screen.m_drops = Ui.Cells(5, 190, Ui.Reward))).Fill(20, 190, 20, 420),
        Ui.Button(Loca.UiPromptClose, screen.Close).At(Align.Down, 0, 40),
    ]);

    /// <summary>A strip of the event's picture, behind its name.</summary>
    Image MakeBanner()
    {
        var frame = Ui.Image(Skins.Well(Tone.Navy)).Size(1202, 400).At(Align.Up, 0, 8);
        (frame.Type, frame.KeepsAspect) = (ImageType.NinePart, false);
        // The picture is larger than its frame, 1290 by 460 against 1202 by 400. Centred, it
        // reaches 44 beyond the left and right edges and 30 beyond top and bottom, and the mask
        // cuts that off.
        frame.Object.Add<Mask>();
        Ui.Put(frame.Transform, m_banner = Ui.Image(null).Size(1290, 460).Tinted(Color.Hex("9aa0c8")).At(Align.Center));
        (m_banner.KeepsAspect, m_banner.Covers) = (false, true);
        return frame;
    }

    /// <summary>
    /// Icon and amount start empty and are hung on the button itself, where Show finds them at each
    /// rebuild.
    /// </summary>
    static PrettyButton Purse(Action onClick)
    {
        var (icon, amount) = (Ui.Icon(null, 96), Ui.Label().Heavy());
        var purse = Ui.Pressable(onClick, Ui.Card(icon, amount).Padding(24, 12).Gather(Align.Center).Width(300));
        (purse.Icon, purse.Text) = (icon, amount);
        return purse;
    }
}
