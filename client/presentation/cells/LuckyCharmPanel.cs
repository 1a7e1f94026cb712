namespace View;

/// <summary>Lets the player spend a lucky clover, so that the next great chest holds this very card.</summary>
public sealed class LuckyCharmPanel : Component
{
    WishItem m_item = null!;
    Image m_clover = null!;
    Text m_text = null!;
    PrettyButton m_use = null!, m_reclaim = null!;
    string m_isWished = "", m_canBeWished = "";

    static Player Player => GameLogic.Binder.GameState.Player;
    static ConfigLoot Loot => App.Binder.DynamicConfig.Loot;

    /// <summary>With what it says of a card that is wished for, and of one that can be.</summary>
    public void Show(WishType type, string name, string isWished, string canBeWished)
    {
        (m_item, m_isWished, m_canBeWished) = (new() { Item = name, ItemType = type }, isWished, canBeWished);
        Refresh();
    }

    void Refresh()
    {
        var isWished = Player.WishList.IsItemLuckyCharmed(m_item);
        var isFighting = Player.ActiveDungeonSynced != null || GameLogic.Binder.GameState.ActiveDungeon != null;
        m_text.Value = isWished ? m_isWished : m_canBeWished;
        m_clover.Color = isWished ? Color.White : Color.Black.WithAlpha(0.3f);
        m_use.Object.ActiveSelf = !isWished;
        m_reclaim.Object.ActiveSelf = isWished;
        m_use.Interactable = m_reclaim.Interactable = !isFighting;
        m_use.ShowPrice(ResourceType.LuckyCharm, 1);
    }

    void OnUse()
    {
        var charms = Player.Resources.GetResourceAmount(ResourceType.LuckyCharm);
        if (Player.WishList.CanLuckyCharmedItem(m_item, Player, App.Binder.DynamicConfig)) Do(new CmdUseLuckyCharmWishList { Item = m_item });
        else if (Player.WishList.CountAncientLuckyCharmedItems() >= Loot.MaxNumLuckyCharmedWishList) SayThatThereAreEnough();
        else if (charms < 1) MenuHelpers.TryOpenOutOfResourcesMenu(OutOfResourcesContext.UseLuckyCharm, OnUse, (ResourceType.LuckyCharm, 1));
    }

    void OnReclaim()
    {
        if (Player.WishList.IsItemLuckyCharmed(m_item)) Do(new CmdReclaimLuckyCharmWishList { Item = m_item });
    }

    void Do(BasePlayerCommand command)
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(command);
        Refresh();
        m_clover.Pulse();
    }

    void SayThatThereAreEnough() => Binder.MenuSystem.TransitionToMenu(MenuType.TooltipMenu, MenuContentType.InfoTooltip, new TooltipMenu.InputParameters
    {
        CenterOnTm = m_use.TooltipTm,
        MenuContentParams = new InfoTooltip.InputParameters { Title = ConfigUi.GetResourceTypeVisualConfig(ResourceType.LuckyCharm).NameLoca.ToUpperLoca(), Text = Loca.ItemLuckyCharmMaxLimitWarning },
    });

    internal static LuckyCharmPanel Make() => Ui.Part<LuckyCharmPanel>(panel =>
    [
        Ui.Card(
            panel.m_clover = Ui.Icon("icon_mini_clover", 110),
            panel.m_text = Ui.Story().Wrapped(500).Aligned(Align.Left),
            Ui.Space(),
            panel.m_use = Ui.PriceButton("", "", "icon_mini_clover", panel.OnUse),
            panel.m_reclaim = Ui.IconButton("icon_mini_button_close", panel.OnReclaim, Tone.Blue, 104)),
    ]).Wide();
}

public static partial class Ui
{
    public static LuckyCharmPanel LuckyCharm() => LuckyCharmPanel.Make();
}
