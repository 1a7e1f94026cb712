/*
 * Shows in a popup how much the player owns of each resource on offer, and below it his power
 * stones. OnPreShow and Refresh both go through Reconstruct, which fills the two grids by way of
 * Show. A click on a cell opens a tooltip, which for some resources also gets a way to the place
 * where they are used. HasNews is for the outside: it is true until the popup has been opened with
 * mint leaves in hand.
 */
namespace View;

/// <summary>All that the hero has besides his things to wear: money, marks, shards and stones. A click says what each is for.</summary>
public sealed class InventoryPopupContent : MenuContent
{
    /// <summary>
    /// The order here is the order on the screen; what an event collects is put behind it.
    /// </summary>
    static readonly ResourceType[] s_first =
    [
        ResourceType.Coin, ResourceType.Gem, ResourceType.Key, ResourceType.Token, ResourceType.MintLeaf, ResourceType.LuckyCharm, ResourceType.TournamentChip, ResourceType.EpicMark,
        ResourceType.LegendaryVoucher, ResourceType.StrongholdVoucher, ResourceType.TowerCore, ResourceType.ShardPhysical, ResourceType.ShardFrost, ResourceType.ShardFire, ResourceType.ShardVoid,
    ];

    CellGrid<RewardCell> m_resources, m_stones;
    ScrollView m_list;
    LinearLayout m_stonePart;
    PrettyButton m_craftButton;

    /// <summary>He has found mint leaves, and not yet seen here what they are for.</summary>
    public static bool HasNews =>
        Dc.KillSwitches.MintLeavesEnabled && Player.Resources.GetResourceAmount(ResourceType.MintLeaf) > 0
            && PlayerPreferences.BoolKeyDoesNotExistOrIsFalse(PlayerPreferencesBoolKey.MintLeafNotifierSuppressed);

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>
    /// The craft button lies outside the scrolled list and the stones inside it, so both have to be
    /// switched.
    /// </summary>
    public override void Reconstruct()
    {
        m_resources.Show(s_first.Where(IsOffered).Concat(EventItems()), Show);
        m_stonePart.Object.ActiveSelf = m_craftButton.Object.ActiveSelf = Dc.KillSwitches.PowerStonesEnabled;
        m_stones.Show(PowerStoneCreationPopupContent.Stones, Show);
    }

    /// <summary>Where things are used, fewer are left.</summary>
    public override void Refresh() => Reconstruct();

    /// <summary>
    /// Whatever has no case of its own is shown, so a new resource that can be switched off needs
    /// one here.
    /// </summary>
    static bool IsOffered(ResourceType type) => type switch
    {
        ResourceType.MintLeaf => Dc.KillSwitches.MintLeavesEnabled,
        ResourceType.LuckyCharm => Dc.KillSwitches.LuckyCharmsEnabled,
        _ => true,
    };

    /// <summary>What is collected in an event has a place as long as it goes on.</summary>
    static IEnumerable<ResourceType> EventItems() =>
        Player.CollectLtes?.CurrentCollectLte is { } collecting && !collecting.HasEnded(App.Binder.Time.ServerSynchronizedTime) ? [collecting.ItemAResourceType, collecting.ItemBResourceType] : [];

    static void Show(RewardCell cell, ResourceType type)
    {
        var owned = Player.Resources.GetResourceAmount(type);
        // Starts with an amount of 0; the shortened amount is written afterwards, so the order of
        // these lines counts.
        cell.InitializeWithResource(type, 0, OnCellClicked);
        // The click handler is static and gets nothing but the cell, so the type travels with it.
        // Without it the cast there would throw.
        cell.Payload = type;
        cell.Text.Value = StringHelpers.MinimizeBigValue(owned);
        cell.ShowFull(Player.Resources.IsResourceAtCap(type, Player, Dc));
        // What he has none of stays in the list, but faint.
        cell.Icon.Color = Color.White.WithAlpha(owned > 0 ? 1 : 0.3f);
    }

    static void OnCellClicked(RewardCell cell)
    {
        var type = (ResourceType)cell.Payload!;
        // The amount is read again at the click, so what has been used up meanwhile gets no way to
        // use it.
        InfoTooltip.Open(cell.RectTm, type, Player.Resources.GetResourceAmount(type) > 0 ? WayToUse(type) : null);
    }

    /// <summary>Clovers are used on an item of the collection, mint leaves at the smith's.</summary>
    static (string Name, Action Go)? WayToUse(ResourceType type) => type switch
    {
        ResourceType.LuckyCharm => (Loca.ItemCollectionTitle, static () => ItemCollectionMenuContent.Open()),
        ResourceType.MintLeaf when Dc.KillSwitches.MintItems == FeatureState.Enabled => (Loca.UiPromptMintify, OpenMint),
        _ => null,
    };

    static void OpenMint() => ItemPopupContent.Open(new() { ForgeFunction = ForgeFunction.Mintify, ItemInventory = Player.Characters.ActiveCharacter.ItemInventory });

    public static void Open() => OpenPopup<InventoryPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // With no leaves the mark is not set, so that the first ones he finds later still count as
        // news.
        if (Player.Resources.GetResourceAmount(ResourceType.MintLeaf) > 0) PlayerPreferences.SetBool(PlayerPreferencesBoolKey.MintLeafNotifierSuppressed, true);
        Reconstruct();
    }

    protected override System.Collections.IEnumerator OnShow(object? parameter)
    {
        // Begins at the top at each opening. Refresh leaves the position alone, so the list does
        // not jump when something is used.
        m_list.VerticalPosition = 1;
        yield break;
    }

    [Template("Assets/Menu/InventoryPopupContent")]
    static SceneObject Layout() => Ui.Screen<InventoryPopupContent>(screen =>
    [
        Ui.Popup(Loca.ResourceInventoryTitle, screen.Close,
            screen.m_list = Ui.Scroll(
                screen.m_resources = Ui.Cells(5, 164, Ui.Reward),
                screen.m_stonePart = Ui.Column(20,
                    Ui.Divider(),
                    Ui.Label(Loca.PowerStones),
                    screen.m_stones = Ui.Cells(5, 164, Ui.Reward)).Wide()).Height(1060).Wide(),
            screen.m_craftButton = Ui.Button(Loca.PowerStonesPopupTitle, PowerStoneCreationPopupContent.Open, Tone.Gold)),
    ]);
}
