/*
 * Lists the hero's loadouts in a tooltip and puts one on when its cell is clicked. Reconstruct
 * fills the grid, and each LoadoutCell hands its clicks back through the two callbacks that
 * Initialize gave it. A click to activate first asks Obstacle, then sends the equip command, and
 * then either rebuilds the list or, for a new loadout, goes on to the naming popup.
 */
namespace View;

/// <summary>The hero's loadouts: all that he wears, kept under a name and put on with one click.</summary>
public sealed class LoadoutTooltip : MenuContent
{
    CellGrid<LoadoutCell> m_loadouts;

    static CharacterInstance Hero => Player.Characters.ActiveCharacter;

    public IEnumerable<LoadoutCell> Cells => m_loadouts.Cells;

    /// <summary>The first free place is where a new one is made.</summary>
    public override void Reconstruct()
    {
        var free = Hero.Loadouts.GetFirstEmptyInstance();
        // Empty places after the first are left out: with 1 and 3 filled and 2, 4 and 5 empty, the
        // list shows 1, 2 and 3.
        m_loadouts.Show(Hero.Loadouts.Instances.Where(loadout => loadout == free || !loadout.IsEmpty()), (cell, loadout) => cell.Initialize(Hero, loadout, OnActivateClicked, OnEditClicked));
    }

    public static void Open(RectTransform beside) => OpenTooltip<LoadoutTooltip>(beside, dims: true);

    protected override void OnPreShow(object? parameter) => Reconstruct();

    void OnActivateClicked(LoadoutCell cell)
    {
        var loadout = cell.CharacterLoadoutInstance;
        if (Obstacle(loadout) is { } obstacle)
        {
            InfoTooltip.Open(Binder.MenuContentResources.GetSharedResource<HeroMenuContent>().LoadoutButton.TooltipTm, Loca.UiPromptCannotEquip, obstacle);
            return;
        }
        // Asked before the command, which can fill the place and so change the answer.
        var isNew = loadout.IsEmpty();
        // If nothing was put on, the list stays as it is and no name is asked for.
        if (!ItemPopupContent.PutOn(new CmdEquipCharacterLoadout { LoadoutInstanceIdx = Hero.Loadouts.GetIndexForInstance(loadout) })) return;

        // The naming popup opens the loadouts again when it closes, so the list is not rebuilt on
        // this path.
        if (isNew) OnEditClicked(cell);
        else Reconstruct();
    }

    /// <summary>
    /// Gives the text that tells why the loadout cannot be put on now, or null when nothing stands
    /// in the way. Outside a run nothing does.
    /// </summary>
    static string? Obstacle(CharacterLoadoutInstance loadout)
    {
        if (GameLogic.Binder.GameState.ActiveDungeon is not { } run) return null;
        if (run.ActiveRoom?.BossEncounterTriggered == true) return Loca.LoadPreventChangeDuringBossFight;

        var needed = run.Node.GetEntranceItemEquipRequirement();
        // If the place needs 4 mint items, a loadout with 3 is refused and one with 4 passes.
        return loadout.CountMintItems(App.Binder.DynamicConfig, Hero.ItemInventory) < needed ? $"{Loca.ItemEquipPreventDuringTournament}\n\n{Loca.TournamentItemsRequired(needed)}" : null;
    }

    static void OnEditClicked(LoadoutCell cell) => LoadoutNamingPopupContent.Open(cell.CharacterLoadoutInstance);

    [Template("Assets/Menu/LoadoutTooltip")]
    static SceneObject Layout() => Ui.Tooltip<LoadoutTooltip>(screen =>
    [
        Ui.Label(Loca.LoadoutTitle.ToUpperLoca()),
        (screen.m_loadouts = Ui.Rows(12, LoadoutCell.Make)).Width(640),
    ]);
}

/// <summary>One loadout, or the place for a new one.</summary>
public sealed class LoadoutCell : Component
{
    Text m_name;
    Image m_check;
    /// <summary>
    /// The buttons made in Make read these at the moment of the click, so Initialize can give a
    /// cell another loadout without new handlers.
    /// </summary>
    Action<LoadoutCell> m_activate, m_edit;

    public PrettyButton Button { get; private set; }
    public PrettyButton EditButton { get; private set; }
    public CharacterLoadoutInstance CharacterLoadoutInstance { get; private set; }

    public void Initialize(CharacterInstance hero, CharacterLoadoutInstance loadout, Action<LoadoutCell> activate, Action<LoadoutCell> edit)
    {
        (CharacterLoadoutInstance, m_activate, m_edit) = (loadout, activate, edit);
        // An empty loadout that is equipped is not a free place, so it goes by its name or number
        // instead of the plus.
        m_name.Value = loadout.IsEmpty() && !loadout.Equipped ? "+" : NameOf(hero, loadout);
        m_name.Sized(42, width: 400);
        m_check.Object.ActiveSelf = loadout.Equipped;
        EditButton.Object.ActiveSelf = !loadout.IsEmpty();
        Button.Bg!.Sprite = Skins.Card(loadout.Equipped ? Tone.Gold : Tone.Navy);
    }

    /// <summary>
    /// The index counts from 0 and the title from 1, so the unnamed loadout at index 2 is shown as
    /// number 3.
    /// </summary>
    static string NameOf(CharacterInstance hero, CharacterLoadoutInstance loadout) =>
        string.IsNullOrEmpty(loadout.Name) ? Loca.LoadoutDefaultTitle(hero.Loadouts.GetIndexForInstance(loadout) + 1) : loadout.Name;

    internal static LoadoutCell Make() => Ui.Part<LoadoutCell>(cell =>
    [
        Ui.Row(12,
            cell.Button = Ui.Pressable(() => cell.m_activate(cell), Ui.Card(
                cell.m_check = Ui.Icon("icon_mini_checkmark", 50),
                cell.m_name = Ui.Label()).Gather(Align.Center)).Height(104).Grow(),
            cell.EditButton = Ui.IconButton("icon_mini_settings", () => cell.m_edit(cell), size: 92)).Wide(),
    ]).Wide();
}
