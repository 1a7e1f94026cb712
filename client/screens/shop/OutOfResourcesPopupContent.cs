/*
 * Lists the resources that the player lacks and, if CanBePurchased, sells them all for gems.
 * OnPreShow stores the parameters, Reconstruct fills the texts and cells, and Refresh sets only
 * the button and its price. That price is calculated from MissingResources whenever Cost is read.
 * A press leads to the gem menu when gems are short; otherwise it runs the purchase command, and
 * only its success closes the popup here.
 */
namespace View;

/// <summary>Says what is missing and where it is found, or fills it in for gems.</summary>
public sealed partial class OutOfResourcesPopupContent : MenuContent
{
    InputParameters m_inputParams;

    public sealed record InputParameters(bool CanBePurchased, Dictionary<ResourceType, long> MissingResources, OutOfResourcesContext Context, Action? PurchaseCallback);

    long Cost => CmdBuyMissingResources.CalculateCost(App.Binder.DynamicConfig, m_inputParams.MissingResources);

    public static void Open(InputParameters missing) => OpenPopup<OutOfResourcesPopupContent>(missing, PassingPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        var missing = m_inputParams.MissingResources;
        // One missing resource is named in the title; none or several get the plain title.
        m_title.Value = (missing.Count == 1 ? Loca.ResourceMissingExplicitTitle(ConfigUi.GetResourceTypeVisualConfig(missing.Keys.First()).NamePluralLoca) : Loca.ResourceMissingPlainTitle).ToUpperLoca();
        m_text.Value = GetCallToActionText(m_inputParams.Context, missing, m_inputParams.CanBePurchased);
        // The cells stop at MostShown, but Cost counts everything: with five resources missing,
        // three are seen and the price is for five. An amount of 0 is passed when nothing can be
        // bought.
        m_resources.Show(missing.Take(MostShown), (cell, one) => cell.InitializeWithResource(one.Key, m_inputParams.CanBePurchased ? one.Value : 0));
        Refresh();
    }

    public override void Refresh()
    {
        BuyButton.Object.ActiveSelf = m_inputParams.CanBePurchased;
        if (m_inputParams.CanBePurchased) BuyButton.ShowPrice(ResourceType.Gem, Cost);
    }

    public static string GetCallToActionText(OutOfResourcesContext context, Dictionary<ResourceType, long> missing, bool canBePurchased)
    {
        // This comes before the switch, so a context without an arm there is fine as long as
        // nothing can be bought. The text tells the source of the first resource only, and the
        // test for an empty dictionary keeps First from throwing.
        if (!canBePurchased) return missing.Count == 0 ? Loca.ResourceMissingPlainTitle : ConfigUi.GetResourceTypeVisualConfig(missing.Keys.First()).SourceLoca;
        // A context in which the missing resources can be bought needs an arm here; without one,
        // Reconstruct throws while the popup is being shown.
        return context switch
        {
            OutOfResourcesContext.BossChallenge or OutOfResourcesContext.EnterShardPortal or OutOfResourcesContext.EnterCoinPortal or OutOfResourcesContext.EnterSurvival => Loca.ResourceMissingActionUseKey,
            OutOfResourcesContext.CompleteCarnivalTask => Loca.ResourceMissingActionCompleteCarnivalTask,
            OutOfResourcesContext.CraftItem => Loca.ResourceMissingActionCraft,
            OutOfResourcesContext.ForgeEmpower => Loca.ResourceMissingActionEmpower,
            OutOfResourcesContext.ForgeRecharge => Loca.ResourceMissingActionEmpowerReset,
            OutOfResourcesContext.ForgeRefine => Loca.ResourceMissingActionRefine,
            OutOfResourcesContext.ForgeReroll => Loca.ResourceMissingActionReroll,
            OutOfResourcesContext.PowerStoneUnsocketing => Loca.ResourceMissingActionPowerStoneUnsocketing,
            OutOfResourcesContext.Reforge => Loca.ResourceMissingActionReforge,
            OutOfResourcesContext.ShopPurchase or OutOfResourcesContext.UpgradePet or OutOfResourcesContext.UpgradeSkill or OutOfResourcesContext.UpgradeTalent => Loca.ResourceMissingActionPurchase,
            OutOfResourcesContext.UniversalFeaturedLootTagging => Loca.ResourceMissingActionUniversallyFeaturedLootTagging,
            OutOfResourcesContext.UnlockChest => Loca.ResourceMissingActionUnlockChest,
            OutOfResourcesContext.UpgradeTower => Loca.ResourceMissingActionUpgrade,
            _ => throw new NotImplementedException($"{context} should not be available for missing resource purchase"),
        };
    }

    void OnBuyButtonClicked()
    {
        // Cost is compared with the gems at the time of the press. If the command fails, the popup
        // stays open and PurchaseCallback is not handed on.
        if (!Player.Resources.HasEnoughResources(ResourceType.Gem, Cost)) MenuHelpers.TryOpenOutOfGemsMenu(Cost);
        else if (Execute(new CmdBuyMissingResources { MissingAmounts = m_inputParams.MissingResources, Context = m_inputParams.Context })) Close(m_inputParams.PurchaseCallback);
    }
}
