/*
 * Shows one shop offer with up to three costs, and buys it. Make builds the cell with its cost
 * rows, and Attach fills them and keeps the offer, which Redeem needs later. The purchase runs as
 * a command that names the offer by its index in the current collection. Costs and stock are
 * written only in Attach, so they change on screen when the cell is attached again.
 */
namespace View;

/// <summary>Something that can be had for what was collected, with all that it costs.</summary>
public sealed class CollectShopCell : Component
{
    /// <summary>
    /// Must not be less than the number of entries in GetCosts, as Attach uses an entry's position
    /// as index into m_costs.
    /// </summary>
    const int MostCosts = 3;

    static readonly Color s_lacking = Color.Hex("ff7a88"), s_enough = Color.Hex("8be78f");

    readonly IconWithText[] m_costs = new IconWithText[MostCosts];
    RewardCell m_reward;
    Text m_stock;

    public PrettyButton RedeemButton { get; private set; }
    public CollectLteShopOffer CollectLteShopOffer { get; private set; }

    static Player Player => GameLogic.Binder.GameState.Player;

    internal static CollectShopCell Make() => Ui.Part<CollectShopCell>(cell =>
    [
        Ui.Card(
            cell.m_reward = Ui.Reward(190),
            Ui.Column(10, [.. cell.MakeCosts()]).Gather(Align.Left).Grow(),
            Ui.Column(10,
                cell.RedeemButton = Ui.Button(Loca.Redeem, cell.OnRedeemClick, Tone.Gold).With(static button => button.Text!.Sized(38)).Size(270, 110),
                cell.m_stock = Ui.Caption())).Padding(24, 18).Wide(),
    ]).Wide();

    /// <summary>
    /// An iterator: m_costs is filled only while the result is walked through, which the spread in
    /// Make does at once.
    /// </summary>
    IEnumerable<Element> MakeCosts()
    {
        for (var i = 0; i < MostCosts; i++)
        {
            var (icon, amount) = (Ui.Icon(null, 62), Ui.Label().Sized(40));
            m_costs[i] = Ui.Row(12, icon, amount).Object.Add<IconWithText>();
            (m_costs[i].Icon, m_costs[i].Text) = (icon, amount);
            yield return m_costs[i];
        }
    }

    public void Attach(CollectLteShopOffer offer)
    {
        CollectLteShopOffer = offer;
        m_reward.InitializeWithPrize(offer.RewardBlueprint);
        m_stock.Value = Loca.UiStatusLabelled(Loca.Stock, $"{offer.StacksRemaining}");
        // Stays true for an offer without costs, which then needs nothing but stock.
        var canPay = true;
        // With costs of 100, 0 and 5 and 250, 9 and 3 owned, the first row shows 100 of 100 in
        // s_enough, the second is hidden, the third shows 3 of 5 in s_lacking, and the button is
        // disabled.
        foreach (var (place, (type, cost)) in GetCosts(offer).Index())
        {
            var owned = Player.Resources.GetResourceAmount(type);
            m_costs[place].Object.ActiveSelf = cost > 0;
            if (cost < 1) continue;

            canPay &= owned >= cost;
            m_costs[place].Icon.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
            m_costs[place].Text.Value = $"{ResourceBlock.Write(Math.Min(owned, cost))} / {ResourceBlock.Write(cost)}";
            m_costs[place].Text.Color = owned >= cost ? s_enough : s_lacking;
        }
        RedeemButton.Interactable = canPay && offer.StacksRemaining > 0;
    }

    static (ResourceType Type, long Amount)[] GetCosts(CollectLteShopOffer offer)
    {
        // Attach may run only while there is a collection; the popup's Reconstruct checks that
        // before it fills the cells.
        var collection = Player.CollectLtes.CurrentCollectLte!;
        return [(collection.ItemAResourceType, offer.ItemACostAmount), (collection.ItemBResourceType, offer.ItemBCostAmount), (offer.ItemCCostType, offer.ItemCCostAmount)];
    }

    void OnRedeemClick() => MenuHelpers.WithServer(Redeem);

    void Redeem()
    {
        // The collection is fetched again, since it may have ended after Attach; then nothing is
        // bought. A reward is taken only if the command succeeded and returned one.
        if (Player.CollectLtes.CurrentCollectLte is { } collection
            && GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdPurchaseCollectLteShopOffer { InstanceIdx = collection.GetIndexForShopOffer(CollectLteShopOffer) }) is { IsOk: true, MutateResult: Reward reward })
            MenuHelpers.TakeReward(reward, m_reward.RectTm);
    }
}
