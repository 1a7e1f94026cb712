/*
 * Works on one socket of one item: an empty one offers a choice of stones to set, a filled one the
 * removal of its stone. OnPreShow picks the stone to begin with, and Reconstruct draws either
 * state by looking at Socketed. A click on a stone changes m_selectedPowerStone and draws again.
 * The two buttons send a command for the socket; after setting a stone the tooltip closes and
 * PowerStoneSocketingCeremony opens.
 */
namespace View;

/// <summary>Sets a power stone into an item, or takes it out again for a price.</summary>
public sealed partial class PowerStoneSocketingTooltip : MenuContent
{
    ResourceType m_selectedPowerStone;

    /// <param name="PowerStoneSlot">The number of the socket.</param>
    public sealed record InputParameters(ItemInstance ItemInstance, int PowerStoneSlot);

    public InputParameters InputParams { get; private set; }

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;

    ResourceType Socketed => InputParams.ItemInstance.PowerStoneSlots[InputParams.PowerStoneSlot];
    /// <summary>
    /// Has meaning only while the socket is filled, since it goes by the stone in it.
    /// </summary>
    KeyValuePair<ResourceType, long> UnsocketPrice => Dc.Resources.GetResourceTypeConfig(Socketed).UnsocketPrice;
    bool IsWorn => Items.IsItemEquipped(InputParams.ItemInstance);
    /// <summary>
    /// Worn and unworn items are counted separately, so the index means nothing without IsWorn; the
    /// commands get both.
    /// </summary>
    int ItemIndex => IsWorn ? Items.GetEquippedItemInstanceIndex(InputParams.ItemInstance) : Items.GetNonEquippedItemInstanceIndex(InputParams.ItemInstance);

    public static void Open(RectTransform beside, ItemInstance item, int socket) => OpenTooltip<PowerStoneSocketingTooltip>(beside, new InputParameters(item, socket), dims: true);

    protected override void OnPreShow(object? parameter)
    {
        InputParams = (InputParameters)parameter!;
        m_selectedPowerStone = Socketed != ResourceType.NONE ? Socketed : Player.Resources.GetHighestPowerStoneOwned(Dc);
        // With none owned the first kind is chosen, so there is still a name and a picture to
        // show; the amount of 0 then disables the socket button.
        if (m_selectedPowerStone == ResourceType.NONE) m_selectedPowerStone = ResourceType.PowerStone1;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        var look = ConfigUi.GetResourceTypeVisualConfig(m_selectedPowerStone);
        var isEmpty = Socketed == ResourceType.NONE;
        m_title.Value = look.NameLoca.ToUpperLoca();
        m_icon.Sprite = Sprites.Find(look.FancyFloater ?? look.Floater);
        m_power.Value = $"+{Dc.Resources.GetResourceTypeConfig(m_selectedPowerStone).PowerBoost}";
        m_description.Value = isEmpty ? Loca.PowerStonesSocketingDescription(look.NamePluralLoca.Golden()) : Loca.PowerStonesUnsocketingDescription(look.NameLoca.Golden());

        SocketButton.Object.ActiveSelf = m_stones.Object.ActiveSelf = isEmpty;
        UnsocketButton.Object.ActiveSelf = !isEmpty;
        if (!isEmpty)
        {
            UnsocketButton.ShowPrice(UnsocketPrice.Key, UnsocketPrice.Value);
            // The stone list and the socket button are hidden now and need no filling.
            return;
        }
        SocketButton.Interactable = Player.Resources.GetResourceAmount(m_selectedPowerStone) > 0;
        m_stones.Show(Dc.Resources.PowerStones.Where(stone => stone != ResourceType.PowerStone8 || Dc.KillSwitches.Powerstone8Enabled), (cell, stone) =>
        {
            var owned = Player.Resources.GetResourceAmount(stone);
            cell.InitializeWithResource(stone, owned, OnInventoryRewardCellClicked);
            // The cell carries its stone so that the click handler can tell which was chosen.
            cell.Payload = stone;
            cell.Icon.Color = Color.White.WithAlpha(owned > 0 ? 1 : 0.3f);
            cell.Selected.Object.ActiveSelf = stone == m_selectedPowerStone;
        });
    }

    void OnInventoryRewardCellClicked(RewardCell cell)
    {
        m_selectedPowerStone = (ResourceType)cell.Payload!;
        Reconstruct();
    }

    void OnSocketButtonClick()
    {
        var (item, stone) = (InputParams.ItemInstance, m_selectedPowerStone);
        // A refused command leaves the tooltip open, without sound or ceremony.
        if (!Execute(new CmdSocketPowerStone { ItemInstanceIdx = ItemIndex, ItemIsEquipped = IsWorn, PowerStone = stone, PowerStoneSlot = InputParams.PowerStoneSlot })) return;

        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_Empower);
        Close(() => PowerStoneSocketingCeremony.Open(item, stone));
    }

    void OnUnsocketButtonClick()
    {
        if (Player.Resources.HasEnoughResources(UnsocketPrice))
        {
            Unsocket();
            Close();
        }
        else MenuHelpers.TryOpenOutOfResourcesMenu(OutOfResourcesContext.PowerStoneUnsocketing, Unsocket, (UnsocketPrice.Key, UnsocketPrice.Value));
    }

    /// <summary>
    /// Index and slot are worked out when this runs, so it can also serve as the callback that the
    /// out-of-resources menu gets.
    /// </summary>
    void Unsocket() => Execute(new CmdUnsocketPowerStone { ItemInstanceIdx = ItemIndex, ItemIsEquipped = IsWorn, PowerStoneSlot = InputParams.PowerStoneSlot });
}
