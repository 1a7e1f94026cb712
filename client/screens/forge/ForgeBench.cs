/*
 * Lets the player refine, reforge, reroll or mintify one item. Show sets item and function, Begin
 * resets the choice of perks when either changes, and Refresh redraws everything from these
 * fields. A click on the button passes the checks for obstacles and cost, then goes to Work
 * directly, by way of a warning, or through RollChoices, where a new perk is picked first. Work
 * sends the command and Celebrate follows once it is confirmed, with a ceremony or with Reveal.
 * While m_isRevealing is set, Refresh does nothing, so the flag must be cleared before the bench
 * can be redrawn.
 */
using System.Collections;

namespace View;

/// <summary>The smith's bench: an item, one thing that can be done with it, what that costs and what comes of it.</summary>
public sealed partial class ForgeBench : Component
{
    /// <summary>
    /// Indices into the item's random perks. Reforge keeps at most one, Reroll any number, and the
    /// other functions leave it empty.
    /// </summary>
    readonly SortedSet<int> m_selected = [];
    /// <summary>
    /// Not set before the first Show, which therefore has to come before any cost or refresh.
    /// </summary>
    ItemInstance m_item;
    ForgeFunction m_function;

    /// <summary>New perks take the places of the old ones, and until then those are still to be seen.</summary>
    bool m_isRevealing;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static Player Player => GameLogic.Binder.GameState.Player;
    static ItemInventory Items => Player.Characters.ActiveCharacter.ItemInventory;

    public IEnumerable<RerollPerkCell> Perks => m_perks.Cells;

    KeyValuePair<ResourceType, long> PrimaryCost => Dc.Items.GetPrimaryForgeCost(m_function, m_item, Player, Dc);
    /// <summary>
    /// Depends on how many perks are selected, so each change of the selection needs a Refresh to
    /// correct the price.
    /// </summary>
    KeyValuePair<ResourceType, long> SecondaryCost => Dc.Items.GetSecondaryForgeCost(m_function, m_item, Player, Dc, m_selected.Count);
    bool CanPay => Player.Resources.HasEnoughResources(PrimaryCost) && Player.Resources.HasEnoughResources(SecondaryCost);
    bool ChoosesPerks => m_function is ForgeFunction.Reforge or ForgeFunction.Reroll;

    /// <summary>An item that is mint already can have its perks rolled again instead.</summary>
    public void Show(ItemInstance item, ForgeFunction function)
    {
        // Swapped before the comparison below, so an item that has just turned mint counts as a
        // change of function and starts with a fresh selection.
        if (function == ForgeFunction.Mintify && item.Mint) function = ForgeFunction.Reroll;
        // Showing the same item for the same function again keeps the player's selection and only
        // redraws.
        if (m_item != item || m_function != function) Begin(item, function);
        Refresh();
    }

    void Begin(ItemInstance item, ForgeFunction function)
    {
        // Has to happen before the item changes, or a running Reveal would go on writing perks of
        // the new item into cells of the old.
        EndRevealing();
        (m_item, m_function) = (item, function);
        m_selected.Clear();
        // Reroll starts with everything chosen, so three perks give 0, 1 and 2; Reforge starts
        // with nothing and waits for a click.
        if (function == ForgeFunction.Reroll) m_selected.UnionWith(Enumerable.Range(0, item.RandomPerks.Instances.Count));
        m_perkList.VerticalPosition = 1;
    }

    /// <summary>
    /// A reveal cut short by hiding the bench must not leave its flag set, because Refresh and
    /// clicks on perks would be ignored from then on.
    /// </summary>
    protected override void OnDisable() => EndRevealing();

    void Refresh()
    {
        // The item may already hold its new perks, and drawing them now would give them away
        // before Reveal does.
        if (m_isRevealing) return;

        var perks = m_item.RandomPerks.Instances;
        // An item that can be refined names its own step. One above Legendary is told it is
        // finished, and any other that cannot be refined gets the general text, which speaks of
        // Epic.
        m_description.Value = IsRefining
            ? Refinement(m_item.GetRarity())
            : m_function == ForgeFunction.Refine && m_item.GetRarity() > ItemRarity.Legendary ? Loca.ItemRefineFinished : Describe(m_function);
        m_plain.Object.ActiveSelf = perks.Count == 0;
        m_perks.Show(perks, (cell, perk) =>
        {
            var index = perks.IndexOf(perk);
            // Shows beforehand what the next rarity adds to this perk; with any other function the
            // gain is 0.
            var gain = IsRefining ? perk.CalculateBaseModifierImprovementForNewRarity(m_item, m_item.GetRarity(), Dc, guaranteeSomeImprovement: true) : 0;
            // Null for selection and callback makes a cell that only shows its perk; true or false
            // is given only where perks can be chosen.
            cell.Initialize(perk, index, m_item, ChoosesPerks ? m_selected.Contains(index) : null, ChoosesPerks ? OnRerollPerkCellClick : null, gain: gain);
        });
        // Each refinement brings a random perk, and the step from Legendary also names a socket.
        m_gains.Value = m_item.GetRarity() == ItemRarity.Legendary ? $"{Loca.ItemPerkRandomPlaceholder}, {Loca.ItemRefineSocket}" : Loca.ItemPerkRandomPlaceholder;
        m_gains.Object.ActiveSelf = IsRefining;
        m_perkInfo.Object.ActiveSelf = ChoosesPerks;

        // Price and button vanish together when there is nothing to do: Refine needs an item that
        // can be refined, Reforge and Reroll need at least one perk, and Mintify has no such
        // condition.
        m_work.Object.ActiveSelf = m_function == ForgeFunction.Refine ? IsRefining : !ChoosesPerks || perks.Count > 0;
        m_primary.Show(PrimaryCost);
        m_secondary.Show(SecondaryCost);
        GenericForgeButton.Word = Word;
    }

    string Word => m_function switch
    {
        ForgeFunction.Refine => Loca.UiPromptRefine,
        ForgeFunction.Reforge => Loca.UiPromptReforge,
        ForgeFunction.Reroll => Loca.UiPromptReroll,
        _ => Loca.UiPromptMintify,
    };

    /// <summary>
    /// Also serves callers that have no item at hand, which is why Refine is described from Epic
    /// on.
    /// </summary>
    internal static string Describe(ForgeFunction function) => function switch
    {
        ForgeFunction.Refine => Refinement(ItemRarity.Epic),
        ForgeFunction.Reforge => Loca.ForgeReforgeDescription,
        ForgeFunction.Reroll => Loca.ForgeRerollDescription,
        _ => Loca.ForgeMintifyDescription,
    };

    /// <summary>
    /// The next rarity is the enum's next value, so the order of ItemRarity matters here.
    /// </summary>
    static string Refinement(ItemRarity from) =>
        Dc.Items.RefineMintifies ? Loca.ForgeRefineAndMintifyDescription(NameOf(from), NameOf(from + 1)) : Loca.ForgeRefineDescription(NameOf(from), NameOf(from + 1));

    /// <summary>
    /// The rarity's number is used as an index, so Tone.Rarities has to follow the order of the
    /// enum.
    /// </summary>
    static string NameOf(ItemRarity rarity) => StringHelpers.ColoredText(ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca, ColorUtil.ColorToHex(Tone.Rarities[(int)rarity].Light));

    bool IsRefining => m_function == ForgeFunction.Refine && CanBeRefined(m_item);

    /// <summary>
    /// The or belongs to the pattern, so the limit on refinements holds for both rarities: a
    /// Legendary item with a count of 1 passes, one with 2 does not.
    /// </summary>
    internal static bool CanBeRefined(ItemInstance item) => item.RefineCount <= 1 && item.GetRarity() is ItemRarity.Epic or ItemRarity.Legendary;

    /// <summary>One perk is reforged at a time; any number is rolled again together.</summary>
    void OnRerollPerkCellClick(RerollPerkCell cell)
    {
        if (m_isRevealing) return;

        // Remove tells whether the perk was chosen, so a second click takes it back. In Reforge,
        // with perk 1 chosen, a click on 2 leaves only 2, and another click on 2 leaves none. In
        // Reroll, a click on 1 turns 0, 1, 2 into 0, 2.
        var wasSelected = m_selected.Remove(cell.PerkIndex);
        if (m_function == ForgeFunction.Reforge) m_selected.Clear();
        if (!wasSelected) m_selected.Add(cell.PerkIndex);
        Refresh();
    }

    /// <summary>
    /// What forbids the work comes first, then the cost, and only then the ways to do it. The menu
    /// for missing resources gets this very method as its callback, so all checks run again before
    /// anything is forged.
    /// </summary>
    void OnGenericForgeButtonClicked()
    {
        if (m_isRevealing)
        {
            // A click during the reveal skips to its end. The flag has to fall before Refresh,
            // which would otherwise return at once.
            EndRevealing();
            Refresh();
        }
        else if (Obstacle() is { } obstacle) InfoTooltip.Open(GenericForgeButton.TooltipTm, Word, obstacle);
        else if (!CanPay) MenuHelpers.TryOpenOutOfResourcesMenu(Context, OnGenericForgeButtonClicked, (PrimaryCost.Key, PrimaryCost.Value), (SecondaryCost.Key, SecondaryCost.Value));
        else if (m_function == ForgeFunction.Reforge) MenuHelpers.WithServer(RollChoices);
        else if (m_function == ForgeFunction.Reroll && m_selected.Any(index => m_item.RandomPerks.Instances[index].IsReforgeExclusive)) AskAboutExclusivePerks();
        else Work();
    }

    /// <summary>
    /// Gives the text that explains why the work cannot be done, or null if nothing stands in its
    /// way. Missing resources are not its concern; CanPay judges those.
    /// </summary>
    string? Obstacle()
    {
        if (m_item.Locked && Dc.Items.BlockOnLock)
            return m_function switch
            {
                ForgeFunction.Refine => Loca.ItemRefineDescription,
                ForgeFunction.Reforge => Loca.ItemReforgeDescription,
                ForgeFunction.Reroll => Loca.ItemRerollDescription,
                _ => Loca.ItemMintifyUnlockDescription,
            };
        // Refine and Mintify need no selection; the other two need at least one perk.
        if (!ChoosesPerks || m_selected.Count > 0) return null;
        return m_function == ForgeFunction.Reforge ? Loca.ItemReforgeNoSelectionTooltip : Loca.ItemRerollAtLeastOnePerk;
    }

    OutOfResourcesContext Context => m_function switch
    {
        ForgeFunction.Refine => OutOfResourcesContext.ForgeRefine,
        ForgeFunction.Reforge => OutOfResourcesContext.Reforge,
        _ => OutOfResourcesContext.ForgeReroll,
    };

    /// <summary>
    /// The warning's button calls Work directly, since obstacle and cost have been checked before
    /// it opens.
    /// </summary>
    void AskAboutExclusivePerks() =>
        ConfirmationTooltip.Open(GenericForgeButton, new() { Description = Loca.ItemRerollExclusiveWarning, OkButtonText = Loca.UiPromptReroll, OkCallback = Work });

    /// <summary>Nothing is paid before one of the three is chosen.</summary>
    void RollChoices()
    {
        // Reforge allows one perk at a time and Obstacle has refused an empty choice, so Min is
        // the chosen one.
        var (item, index) = (m_item, m_selected.Min);
        var roll = new CmdRollReforgePerkChoices
        {
            ItemSlotIdx = Items.GetSlotIndexForItemInstance(item), ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(item), RandomPerkIndex = index,
        };
        if (!GameLogic.Binder.PlayerCommandProcessor.Execute(roll).IsOk) return;

        // The choices lie on the item under the type of the perk to be replaced, and are read only
        // once the roll is confirmed. Picking one leads on to Work, which does the forging.
        MenuHelpers.WhenConfirmed(() => ItemPerkSelectionCeremony.Open(new()
        {
            ItemInstance = item, PerkChoices = item.DictCachedReforgePerkChoices[item.RandomPerks.Instances[index].Type], Cost = (PrimaryCost, SecondaryCost), SelectCallback = Work,
        }));
    }

    /// <summary>
    /// For everything that offers no choice between new perks; the command then carries 0 as its
    /// chosen place.
    /// </summary>
    void Work() => Work(0);

    void Work(int choice)
    {
        var command = new CmdForgeItem
        {
            ForgeFunction = m_function, ItemSlotIdx = Items.GetSlotIndexForItemInstance(m_item), ItemInstanceIdx = Items.GetNonEquippedItemInstanceIndex(m_item),
            ParametersInt = [.. m_selected], PerkChosenIdx = choice,
        };
        // Set before the command runs, so that a Refresh caused by it leaves the old perks in
        // view. If the command is refused, EndRevealing takes the flag back.
        m_isRevealing = ChoosesPerks;
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(command).IsOk) MenuHelpers.WhenConfirmed(Celebrate);
        else EndRevealing();
    }

    void Celebrate()
    {
        if (m_isRevealing)
        {
            // The cells are copied into a list, so the routine goes through a fixed set even if
            // the selection changes while it runs.
            StartRoutine(Reveal([.. m_perks.Cells.Where(cell => m_selected.Contains(cell.PerkIndex))]));
            return;
        }
        // Reached with Reforge or Reroll when the player has clicked the reveal away before the
        // confirmation came; the new perks are on view already, so there is nothing left to
        // celebrate.
        if (ChoosesPerks) return;

        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_Empower);
        if (m_function == ForgeFunction.Refine) ItemRefineCeremony.Open(m_item);
        else if (m_function == ForgeFunction.Mintify) ItemMintifyCeremony.Open(m_item);
    }

    /// <summary>One perk after another takes its place, and then it is told how good each is.</summary>
    IEnumerator Reveal(List<RerollPerkCell> cells)
    {
        // A cell takes 0.15 + 0.15 + 0.03 = 0.33 seconds to change and 0.2 to be judged, so three
        // cells need about 1.6 seconds.
        const float SecondsToMove = 0.15f, SecondsBetween = 0.03f, SecondsToRead = 0.2f, Way = 75;
        // All ratings go before the first perk changes, so none is seen until the last has
        // arrived.
        foreach (var cell in cells) cell.HideQuality();
        foreach (var cell in cells)
        {
            cell.FadeOut(SecondsToMove);
            yield return Wait.RealSeconds(SecondsToMove);
            // The perk is read from the item again by its index, because the command has put a new
            // one in that place.
            cell.Initialize(m_item.RandomPerks.Instances[cell.PerkIndex], cell.PerkIndex, m_item, isSelected: true, OnRerollPerkCellClick);
            cell.HideQuality();
            // The new text has to be laid out before the slide begins, so that the cell moves to
            // its proper place.
            Canvas.ForceUpdate();
            cell.SlideIn(0, -Way, SecondsToMove).FadeIn(SecondsToMove);
            yield return Wait.RealSeconds(SecondsToMove);
            Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_Reroll01);
            yield return Wait.RealSeconds(SecondsBetween);
        }
        foreach (var cell in cells)
        {
            cell.RevealQuality();
            yield return Wait.RealSeconds(SecondsToRead);
        }
        // Cleared before Refresh, which then draws the new perks with their selection and the new
        // prices.
        m_isRevealing = false;
        Refresh();
    }

    void EndRevealing()
    {
        if (!m_isRevealing) return;
        m_isRevealing = false;
        StopAllRoutines();
        // The stopped routine may have left a cell faded out, so all are made visible at once.
        foreach (var cell in m_perks.Cells) cell.FadeIn(0);
    }
}
