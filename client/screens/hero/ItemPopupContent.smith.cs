namespace View;

/// <summary>What the smith can do with the item, tab by tab, and its sockets.</summary>
partial class ItemPopupContent
{
    static readonly ForgeFunction[] s_tabs = [ForgeFunction.NONE, ForgeFunction.Refine, ForgeFunction.Reforge, ForgeFunction.Mintify];

    /// <summary>His work, what is made anew and what must be recharged is paid with tokens and such, empowering with shards.</summary>
    public override bool WantsShards => InputParams.Mode == Mode.Default && Function == ForgeFunction.NONE && !EmpowerRechargeButton.Object.ActiveInHierarchy;
    public override ResourceType WantedCounter => Function switch
    {
        ForgeFunction.Refine when Dc.Items.RefineMintifies => ResourceType.EpicMark,
        ForgeFunction.Reforge or ForgeFunction.Mintify => ResourceType.TournamentChip,
        _ => ResourceType.NONE,
    };

    ForgeFunction Function => s_tabs[m_tabs.Selected];

    public PowerStoneSlot GetPowerStoneSlot(int socket) => m_sockets[socket];

    /// <summary>What the hero wears comes first, then the bag by kind. What has just been made stays, even when no more can be made of it.</summary>
    void ListForSmith()
    {
        foreach (var slot in Items.ItemSlots)
            if (slot.ItemInstance is { } worn && (worn == m_activeItemInstance || CanBeWorkedOn(worn))) m_listed.Add(worn);
        var bag = Items.ItemInstances.FindAll(item => item == m_activeItemInstance || CanBeWorkedOn(item));
        bag.Sort(ItemInstanceComparerWide);
        m_listed.AddRange(bag);
    }

    bool CanBeWorkedOn(ItemInstance item) => !item.IsDisabled(Dc) && InputParams.ForgeFunction switch
    {
        ForgeFunction.Refine => ForgeBench.CanBeRefined(item),
        ForgeFunction.Mintify => !item.IsMint(Dc),
        _ => item.RandomPerks.Instances.Count > 0,
    };

    /// <summary>The first tab is the item itself.</summary>
    void ShowSmith(ItemInstance item)
    {
        m_tabs.Object.ActiveSelf = !item.IsDisabled(Dc);
        if (item.IsDisabled(Dc)) m_tabs.Selected = 0;
        FitWork();
        m_tabs.SetShown(Array.IndexOf(s_tabs, ForgeFunction.Mintify), Dc.KillSwitches.MintItems == FeatureState.Enabled);
        Bench.Object.ActiveSelf = Function != ForgeFunction.NONE;
        m_perkList.Object.ActiveSelf = Function == ForgeFunction.NONE;
        if (Function == ForgeFunction.NONE) return;

        m_changes.Object.ActiveSelf = m_choice.Object.ActiveSelf = m_forge.Object.ActiveSelf = false;
        Bench.Show(item, Function);
    }

    void HideSmith()
    {
        FitWork();
        m_tabs.Object.ActiveSelf = Bench.Object.ActiveSelf = false;
        m_perkList.Object.ActiveSelf = true;
    }

    void ShowSockets(ItemInstance? item)
    {
        for (var i = 0; i < m_sockets.Length; i++)
        {
            var stone = item != null && i < item.PowerStoneSlots.Count && Dc.KillSwitches.PowerStonesEnabled ? item.PowerStoneSlots[i] : (ResourceType?)null;
            m_sockets[i].SetMode(stone switch
            {
                null => PowerStoneSlot.Mode.Hidden,
                not ResourceType.NONE => PowerStoneSlot.Mode.Slotted,
                _ when InputParams.Mode != Mode.Default => PowerStoneSlot.Mode.Hidden,
                _ => Player.Resources.HasPowerStones(Dc) ? PowerStoneSlot.Mode.Available : PowerStoneSlot.Mode.Dimmed,
            }, stone ?? ResourceType.NONE);
        }
    }

    /// <summary>It flies back to where the others are.</summary>
    void OnPowerStoneUnsocketed(ItemInstance item, ResourceType stone, int socket)
    {
        var place = m_sockets[socket].Button.TooltipTm;
        var reward = new Reward { Contents = [new() { Category = RewardCategory.Resource, Id = $"{stone}", Amount = 1 }] };
        m_figure.Sparkle();
        MenuHelpers.VisualizeRewardCollection(reward, ignoreChestType: false, place.Middle, fromMenu: true, skipBlingFx: true);
        QueueReconstruct();
    }

    /// <summary>Whoever looks at somebody else's item learns what shines in it.</summary>
    void OnPowerStoneSlotClicked(int socket)
    {
        if (m_activeItemInstance is not { } item) return;
        var place = m_sockets[socket].Button.TooltipTm;
        if (InputParams.Mode == Mode.Default)
        {
            PowerStoneSocketingTooltip.Open(place, item, socket);
            return;
        }
        var stone = item.PowerStoneSlots[socket];
        var look = ConfigUi.GetResourceTypeVisualConfig(stone);
        InfoTooltip.Open(place, look.NamePluralLoca, look.GetDescriptionLoca(stone, Dc));
    }
}
