/*
 * Offers to spend a lucky clover on one card or item, or to take that wish back. Show and ShowItem
 * wrap their differing rules and commands in a Wish, so that the rest of the panel treats cards,
 * items and ancient items alike. Refresh draws the state by asking the Wish, and a click runs
 * through OnUse or OnReclaim to Do, which executes the command and refreshes. One of the show
 * methods has to come before any Refresh or click, since m_wish is null until then.
 */
namespace View;

/// <summary>Lets the player spend a lucky clover, so that the next great chest holds this very card or item.</summary>
public sealed class LuckyCharmPanel : Component
{
    Wish m_wish = null!;
    Image m_clover = null!;
    AnimatedSweepFx m_shine = null!;
    Text m_text = null!, m_hint = null!;
    PrettyButton m_use = null!, m_reclaim = null!;
    string m_isWished = "", m_canBeWished = "";

    /// <summary>
    /// Looked up at each use, so the functions held in a Wish ask the player of that moment, not
    /// the one present when the panel was shown.
    /// </summary>
    static Player Player => GameLogic.Binder.GameState.Player;
    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;
    static ConfigLoot Loot => App.Binder.DynamicConfig.Loot;

    /// <summary>One thing that can be wished for, and how. What he has enough of, he can only give up.</summary>
    sealed record Wish(Func<bool> IsWished, Func<bool> CanBeWished, Func<bool> AreThereEnough, Func<BasePlayerCommand> Use, Func<BasePlayerCommand> Reclaim, bool HasEnough = false);

    /// <summary>With the player's own card, and what it says of one that is wished for, and of one that can be.</summary>
    public void Show(WishType type, string name, Card? own, string isWished, string canBeWished)
    {
        var item = new WishItem { Item = name, ItemType = type };
        // The functions are asked again at each Refresh or click, but HasEnough is worked out
        // once, here; a card that gains duplicates needs a new Show. Without an own card the
        // comparison with true gives false, so the panel stays open to a wish.
        Show(new(
            () => Player.WishList.IsItemLuckyCharmed(item), () => Player.WishList.CanLuckyCharmedItem(item, Player, App.Binder.DynamicConfig),
            static () => Player.WishList.CountAncientLuckyCharmedItems() >= Loot.MaxNumLuckyCharmedWishList,
            () => new CmdUseLuckyCharmWishList { Item = item }, () => new CmdReclaimLuckyCharmWishList { Item = item },
            own?.IsAtMaxLevelOrHasEnoughDuplicatesForMaxLevel(App.Binder.DynamicConfig) == true), isWished, canBeWished);
    }

    /// <summary>An item shall be the next of its rarity; an ancient one is wished for by itself.</summary>
    public void ShowItem(ItemTemplate item, bool isAncient)
    {
        // Neither kind of item passes HasEnough, so it stays false and Refresh keeps the panel
        // visible for them. Both counts are measured against MaxNumLuckyCharmedItems, while cards
        // have a limit of their own.
        var (id, rarity) = (item.Id, ConfigUi.Items.ItemRarityVisualConfigs[item.Rarity].NameLoca);
        if (isAncient)
            Show(new(
                () => Items.IsAncientLuckyCharmed(id), () => Items.CanAncientLuckyCharmItem(id, Player, App.Binder.DynamicConfig),
                static () => Items.CountAncientLuckyCharmedItems() >= Loot.MaxNumLuckyCharmedItems,
                () => new CmdUseLuckyCharmAncient { ItemId = id }, () => new CmdReclaimLuckyCharmAncient { ItemId = id }), Loca.ShopCollectionsThisAncientLuckyClover(rarity), Loca.ShopCollectionsAncientLuckyClover(rarity));
        else
            Show(new(
                () => Items.IsItemLuckyCharmed(id), () => Items.CanLuckyCharmItem(id, Player, App.Binder.DynamicConfig),
                static () => Items.CountLuckyCharmedItems() >= Loot.MaxNumLuckyCharmedItems,
                () => new CmdUseLuckyCharm { ItemId = id }, () => new CmdReclaimLuckyCharm { ItemId = id }), Loca.ItemLuckyCharmDescription2(rarity), Loca.ItemLuckyCharmDescription1(rarity));
    }

    void Show(Wish wish, string isWished, string canBeWished)
    {
        (m_wish, m_isWished, m_canBeWished) = (wish, isWished, canBeWished);
        Refresh();
    }

    void Refresh()
    {
        var isWished = m_wish.IsWished();
        // Hidden only if the thing is not wished for and the player has enough of it. A wish
        // already made keeps the panel visible even then, or it could not be taken back.
        Object.ActiveSelf = isWished || !m_wish.HasEnough;
        // Either sign of a dungeon counts as fighting, and it blocks both buttons below; the hint
        // appears only while there is no wish yet.
        var isFighting = Player.ActiveDungeonSynced != null || GameLogic.Binder.GameState.ActiveDungeon != null;
        m_text.Value = isWished ? m_isWished : m_canBeWished;
        m_hint.Object.ActiveSelf = isFighting && !isWished;
        m_clover.Color = isWished ? Color.White : Color.Black.WithAlpha(0.3f);
        m_shine.Enabled = isWished;
        m_use.Object.ActiveSelf = !isWished;
        m_reclaim.Object.ActiveSelf = isWished;
        m_use.Interactable = m_reclaim.Interactable = !isFighting;
        m_use.ShowPrice(ResourceType.LuckyCharm, 1);
    }

    /// <summary>
    /// The order of the questions decides the answer: with the limit reached and no clovers left,
    /// the player is told of the limit and is not sent to get more clovers. OnUse is also handed to
    /// the resources menu as its callback, and then runs all the checks afresh. If no branch fits,
    /// the click does nothing.
    /// </summary>
    void OnUse()
    {
        var charms = Player.Resources.GetResourceAmount(ResourceType.LuckyCharm);
        if (m_wish.CanBeWished()) Do(m_wish.Use());
        else if (m_wish.AreThereEnough()) SayThatThereAreEnough();
        else if (charms < 1) MenuHelpers.TryOpenOutOfResourcesMenu(OutOfResourcesContext.UseLuckyCharm, OnUse, (ResourceType.LuckyCharm, 1));
    }

    void OnReclaim()
    {
        // Asked again at the click, because the wish may have ended since the last Refresh drew
        // the button.
        if (m_wish.IsWished()) Do(m_wish.Reclaim());
    }

    void Do(BasePlayerCommand command)
    {
        // Refresh has to follow the command, as it reads the wish from the player's state and
        // swaps the two buttons by it.
        GameLogic.Binder.PlayerCommandProcessor.Execute(command);
        Refresh();
        m_clover.Pulse();
    }

    void SayThatThereAreEnough() => InfoTooltip.Open(m_use.TooltipTm, ConfigUi.GetResourceTypeVisualConfig(ResourceType.LuckyCharm).NameLoca, Loca.ItemLuckyCharmMaxLimitWarning);

    internal static LuckyCharmPanel Make() => Ui.Part<LuckyCharmPanel>(panel =>
    [
        Ui.Card(
            panel.m_clover = Ui.Icon("icon_mini_clover", 110).With(clover => panel.m_shine = clover.Object.Add(new AnimatedSweepFx { DelayBetweenSweeps = 1 })),
            Ui.Column(8,
                panel.m_text = Ui.Story().Wrapped(500).Aligned(Align.Left),
                panel.m_hint = Ui.Caption(Loca.LuckyCharmDuringRun).Wrapped(500).Aligned(Align.Left)).Gather(Align.Left),
            Ui.Space(),
            panel.m_use = Ui.PriceButton("", "", "icon_mini_clover", panel.OnUse),
            panel.m_reclaim = Ui.IconButton("icon_mini_button_close", panel.OnReclaim, Tone.Blue, 104)),
    ]).Wide();
}

public static partial class Ui
{
    public static LuckyCharmPanel LuckyCharm() => LuckyCharmPanel.Make();
}
