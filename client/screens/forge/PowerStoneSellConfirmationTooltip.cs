/*
 * Asks whether an item should be sold, and offers to take its power stones out first. OnPreShow
 * locks the sell button and OnShow starts CountDown, which unlocks it after SellCountdownSeconds.
 * Reconstruct looks for stones still in the item: if there are none it unlocks the button at once,
 * otherwise it shows the price for taking out the first. Unsocket calls it again, so the stones go
 * one at a time until selling is open.
 */
using System.Collections;

namespace View;

/// <summary>An item is to be sold with the stones in it: they can be saved first, and nobody sells by a hasty click.</summary>
public sealed class PowerStoneSellConfirmationTooltip : MenuContent
{
    const int SellCountdownSeconds = 3;

    InputParameters m_ip;
    Text m_question, m_warning;

    public PrettyButton SellButton { get; private set; }
    public PrettyButton UnsocketButton { get; private set; }

    public sealed record InputParameters(ItemInstance ItemInstance, string Question, Action SellCallback);

    /// <summary>
    /// The first slot that is filled, or -1 if all are empty.
    /// </summary>
    int Socket => m_ip.ItemInstance.PowerStoneSlots.FindIndex(stone => stone != ResourceType.NONE);
    /// <summary>
    /// Only valid while Socket is not -1, as it indexes the slots with it; without stones
    /// Reconstruct hides the button that leads here.
    /// </summary>
    KeyValuePair<ResourceType, long> Price => App.Binder.DynamicConfig.Resources.GetResourceTypeConfig(m_ip.ItemInstance.PowerStoneSlots[Socket]).UnsocketPrice;

    public override void Reconstruct()
    {
        var hasStones = Socket >= 0;
        m_warning.Object.ActiveSelf = UnsocketButton.Object.ActiveSelf = hasStones;
        if (hasStones) UnsocketButton.ShowPrice(Price.Key, Price.Value);
        else AllowSelling();
    }

    public static void Open(RectTransform beside, InputParameters question) => OpenTooltip<PowerStoneSellConfirmationTooltip>(beside, question, dims: true);

    protected override void OnPreShow(object? parameter)
    {
        m_ip = (InputParameters)parameter!;
        m_question.Value = m_ip.Question;
        (SellButton.Interactable, SellButton.Text!.Value) = (false, Counted(SellCountdownSeconds));
        // Must follow the locking above, since it unlocks the button again for an item without
        // stones.
        Reconstruct();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        StartRoutine(CountDown());
        yield break;
    }

    IEnumerator CountDown()
    {
        // Shows 3, 2, 1 for a second each, and stops early if Reconstruct has unlocked the button,
        // so the countdown does not overwrite its word.
        for (var left = SellCountdownSeconds; left > 0 && !SellButton.Interactable; left--)
        {
            SellButton.Text!.Value = Counted(left);
            yield return Wait.RealSeconds(1);
        }
        AllowSelling();
    }

    void AllowSelling() => (SellButton.Interactable, SellButton.Word) = (true, Loca.UiPromptSell);

    static string Counted(int seconds) => $"{Loca.UiPromptSell.ToUpperLoca()} ({seconds})";

    void OnSellClicked() => Close(m_ip.SellCallback);

    void OnUnsocketButtonClick()
    {
        if (Player.Resources.HasEnoughResources(Price)) Unsocket();
        else MenuHelpers.TryOpenOutOfResourcesMenu(OutOfResourcesContext.PowerStoneUnsocketing, Unsocket, (Price.Key, Price.Value));
    }

    void Unsocket()
    {
        var items = Player.Characters.ActiveCharacter.ItemInventory;
        // The index counts among the items that are not worn, so the item must be one of these.
        Execute(new CmdUnsocketPowerStone { ItemInstanceIdx = items.GetNonEquippedItemInstanceIndex(m_ip.ItemInstance), PowerStoneSlot = Socket });
        Reconstruct();
    }

    [Template("Assets/Menu/PowerStoneSellConfirmationTooltip")]
    static SceneObject Layout() => Ui.Tooltip<PowerStoneSellConfirmationTooltip>(screen =>
    [
        Ui.Label(Loca.UiPromptConfirm.ToUpperLoca()),
        screen.m_question = Ui.Story().Wrapped(620).Aligned(Align.Center),
        screen.m_warning = Ui.Story(Loca.ItemSellPowerStoneWarning).Wrapped(620).Aligned(Align.Center).Colored(TextColor.Gold),
        screen.UnsocketButton = Ui.PriceButton(Loca.UiPromptUnsocket, "", "icon_resource_gem_green", screen.OnUnsocketButtonClick),
        screen.SellButton = Ui.Button("", screen.OnSellClicked, Tone.Red),
    ]);
}
