/*
 * Fills three card grids from the active character's talents and answers clicks on them. What a
 * click means hangs on m_dragged: while it holds a talent, the click chooses the slot for that
 * talent, otherwise it opens the popup of the clicked one. The popup sets it through
 * SetDraggedTalent when no slot is free, and a rebuild, a click, a dismissed tooltip or the
 * cleanup clears it. Changes are made by commands, and the events heard in OnEnable queue the
 * rebuild that shows them.
 */
using System.Collections;

namespace View;

/// <summary>
/// All talents: those in use above, then those that wait, then those still to be found. When all places are taken, a new
/// talent is exchanged for one of them here.
/// </summary>
public sealed partial class TalentMenuContent() : CardMenuContent(RewardCategory.Talent)
{
    /// <summary>What shall take the place of another talent.</summary>
    TalentType m_dragged;

    static TalentInventory Talents => Player.Characters.ActiveCharacter.Talents;

    /// <summary>
    /// Searches in the order of AllCells, so a cell in the upper grid wins; null when no cell shows
    /// this type.
    /// </summary>
    public CardCell? GetFirstTalentCellForTalentType(TalentType type) => AllCells.FirstOrDefault(cell => cell.TalentType == type);

    IEnumerable<CardCell> AllCells => m_equipped.Cells.Concat(m_unlocked.Cells).Concat(m_locked.Cells);

    /// <summary>Asks which talent this one shall replace.</summary>
    public void SetDraggedTalent(TalentType type)
    {
        m_dragged = type;
        // Lent talents have slot -1 and cannot be replaced, so they stay still, as do cells
        // without a card. With NONE the same loop ends the shaking.
        foreach (var cell in m_equipped.Cells) cell.IsShaking = type != TalentType.NONE && cell is { SlotIdx: >= 0, Card: not null };
        if (type == TalentType.NONE) return;

        InfoTooltip.Open((RectTransform)m_equipped.Transform, Loca.UiPromptEquip, Loca.TalentReplaceDescription, isBelow: true, closeTop: true);
    }

    public override void Reconstruct()
    {
        // A pending exchange is dropped before the cells are filled anew, so that no cell goes on
        // shaking for a choice made on the old ones.
        SetDraggedTalent(TalentType.NONE);
        m_equipped.Show(Places(), ShowPlace);
        m_unlocked.Show(Sorted(talent => talent.IsUnlocked() && !talent.IsEquipped()), (cell, talent) => cell.Initialize(talent, OnTalentCellClick));
        m_locked.Show(Sorted(talent => talent.IsLocked()), (cell, talent) => cell.Initialize(talent, OnTalentCellClick));
    }

    public static void Open() => OpenScreen<TalentMenuContent>();

    protected override void OnPreShow(object? parameter)
    {
        MenuSystem.ResetAndShowOwnHero();
        Reconstruct();
    }

    protected override IEnumerator OnShow(object? parameter)
    {
        m_list.VerticalPosition = 1;
        AllCells.Deal();
        yield break;
    }

    protected override void OnCleanup()
    {
        // FindAll gathers the talents in a list of its own before the first command runs, so the
        // commands cannot disturb the loop.
        foreach (var talent in Talents.Instances.FindAll(talent => talent.IsUnlocked() && !talent.Inspected)) Execute(new CmdInspectTalent { TalentType = talent.TalentType });
        SetDraggedTalent(TalentType.NONE);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Hear(QueueReconstruct, On.TalentEquipped, On.TalentInspected, On.TalentLevelUpped);
        Hear(On.MenuChanged, OnMenuChanged);
    }

    /// <summary>Who has clicked the question away wants to replace none.</summary>
    void OnMenuChanged(Menu? left, Menu? shown)
    {
        // When anything but this screen follows the tooltip, the exchange stays pending.
        if (left is TooltipMenu && shown == m_contentMenu) SetDraggedTalent(TalentType.NONE);
    }

    /// <summary>The slots, with null for an empty one, and after them what items lend.</summary>
    static IEnumerable<(int Slot, TalentInstance? Talent)> Places() =>
        Enumerable.Range(0, Talents.CountTalentSlots()).Select(slot => (slot, Talents.GetEquippedInstance(slot)))
            .Concat(Talents.Instances.Where(talent => talent.IsEquippedByExternalSource()).Select(talent => (-1, (TalentInstance?)talent)));

    static IEnumerable<TalentInstance> Sorted(Func<TalentInstance, bool> isWanted) =>
        Talents.Instances.Where(isWanted).OrderBy(talent => talent.Template.Category).ThenBy(talent => talent.TalentType);

    void ShowPlace(CardCell cell, (int Slot, TalentInstance? Talent) place)
    {
        // With two slots, the first one filled, and one lent talent, Places yields (0, A), (1,
        // null) and (-1, B): a card, an empty cell that can still be clicked as a target, and a
        // card that cannot be one.
        if (place.Talent != null) cell.Initialize(place.Talent, OnTalentCellClick, place.Slot);
        else cell.InitializeEmpty(OnTalentCellClick, place.Slot);
    }

    void OnTalentCellClick(CardCell cell)
    {
        // Copied first, because the next call resets the field.
        var dragged = m_dragged;
        SetDraggedTalent(TalentType.NONE);
        if (dragged != TalentType.NONE)
        {
            // A click on a cell without a slot, such as a lent talent, only ends the exchange.
            if (cell.SlotIdx >= 0) Execute(new CmdEquipTalent { TalentType = dragged, NewEquippedSlotIdx = cell.SlotIdx });
        }
        else if (cell.TalentType != TalentType.NONE)
        {
            ShowOnStage(cell);
            if (MenuSystem.CharacterMenuScene.PrimaryCharacter is { } hero) MenuSystem.Greet(hero);
            TalentPopupContent.Open(new(cell.TalentType));
        }
    }
}
