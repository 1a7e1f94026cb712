/*
 * Lets the player craft power stones out of other ones, with one cell for each kind. Reconstruct
 * splits the stones, greatest first, over two columns, and runs on opening and again after
 * On.PowerStoneCreated. A click in a cell goes to OnCreateClick, which shows a hint if the price
 * cannot be met and otherwise asks for confirmation; only then does Create send the command and
 * celebrate. What a stone is made of, and how many it takes, come from the config's CreationPrice.
 */
using System.Collections;

namespace View;

/// <summary>Three power stones become one of the next kind.</summary>
public sealed class PowerStoneCreationPopupContent : MenuContent
{
    CellGrid<PowerStoneCreationCell> m_greater, m_lesser;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>From the least to the greatest.</summary>
    public static IEnumerable<ResourceType> Stones => Dc.Resources.PowerStones.Where(stone => stone != ResourceType.PowerStone8 || Dc.KillSwitches.Powerstone8Enabled);
    public IEnumerable<PowerStoneCreationCell> Cells => m_greater.Cells.Concat(m_lesser.Cells);

    public override void Reconstruct()
    {
        var stones = Stones.Reverse().ToList();
        // Rounding up gives the odd one to the greater column: 7 stones make 4 and 3, 8 make 4 and
        // 4.
        m_greater.Show(stones.Take((stones.Count + 1) / 2), static (cell, stone) => cell.Initialize(stone));
        m_lesser.Show(stones.Skip((stones.Count + 1) / 2), static (cell, stone) => cell.Initialize(stone));
    }

    public static void Open() => OpenPopup<PowerStoneCreationPopupContent>();

    protected override void OnPreShow(object? parameter) => Reconstruct();

    protected override IEnumerator OnShow(object? parameter)
    {
        Cells.Deal();
        yield break;
    }

    /// <summary>
    /// Creating a stone changes the owned amount of two kinds, so all cells are rebuilt and not
    /// just the clicked one.
    /// </summary>
    protected override void OnEnable() => Hear(QueueReconstruct, On.PowerStoneCreated);

    [Template("Assets/Menu/PowerStoneCreationPopupContent")]
    static SceneObject Layout() => Ui.Screen<PowerStoneCreationPopupContent>(screen =>
    [
        Ui.BroadPopup(Loca.PowerStonesPopupTitle, screen.Close,
            Ui.Column(screen.m_greater = Ui.Rows(14, PowerStoneCreationCell.Make)),
            Ui.Column(screen.m_lesser = Ui.Rows(14, PowerStoneCreationCell.Make))),
    ]);
}

/// <summary>One kind of power stone: what it gives, how many there are, and what one more costs.</summary>
public sealed class PowerStoneCreationCell : Component
{
    Image m_icon;
    Text m_title, m_power, m_owned;

    public PrettyButton CreateButton { get; private set; }
    public ResourceType PowerStone { get; private set; }

    static ConfigResources.ResourceTypeConfig ConfigOf(ResourceType stone) => App.Binder.DynamicConfig.Resources.GetResourceTypeConfig(stone);

    public void Initialize(ResourceType stone)
    {
        PowerStone = stone;
        var look = ConfigUi.GetResourceTypeVisualConfig(stone);
        m_icon.Sprite = Sprites.Find(look.Floater);
        m_title.Value = look.NameLoca;
        m_title.Sized(42, 430);
        m_power.Value = $"+{ConfigOf(stone).PowerBoost}";
        m_owned.Value = $"×{GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(stone)}";
        var (madeOf, count) = ConfigOf(stone).CreationPrice;
        // NONE as the material means that this kind is not made from others, so there is no price
        // to show and no button.
        CreateButton.Object.ActiveSelf = madeOf != ResourceType.NONE;
        if (madeOf != ResourceType.NONE) CreateButton.ShowPrice(madeOf, count);
    }

    /// <summary>Stones that are missing cannot be bought here, so it says what to do instead.</summary>
    void OnCreateClick()
    {
        // The amount is checked at the click, not in Initialize, so the button can still be
        // pressed and tell why nothing is made.
        var price = ConfigOf(PowerStone).CreationPrice;
        if (!GameLogic.Binder.GameState.Player.Resources.HasEnoughResources(price))
        {
            InfoTooltip.Open(CreateButton.TooltipTm, Loca.UiPromptCraft, Description);
            return;
        }
        ConfirmationTooltip.Open(CreateButton, new() { OverrideTitle = Loca.UiPromptCraft, Description = Description, Cost = price, OkCallback = Create });
    }

    string Description => Loca.PowerStonesCreationDescription(ConfigUi.GetResourceTypeVisualConfig(PowerStone).NameLoca);

    void Create()
    {
        // The command can be refused even after the check; then nothing is celebrated.
        if (!GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCreatePowerStone { PowerStone = PowerStone }).IsOk) return;

        // This reward is only for show: the command has already made the stone, so claiming is
        // skipped and it is not given again.
        var made = new Reward { Contents = [new RewardEntry { Category = RewardCategory.Resource, Id = $"{PowerStone}", Amount = 1 }] };
        AnnouncementSystem.Celebrate(new(made) { SkipRewardClaiming = true });
    }

    internal static PowerStoneCreationCell Make() => Ui.Part<PowerStoneCreationCell>(cell =>
    [
        Ui.Card(
            cell.m_icon = Ui.Icon(null, 110),
            Ui.Column(4,
                cell.m_title = Ui.Label(),
                Ui.Row(10, Ui.Icon("icon_mini_power", 44), cell.m_power = Ui.Label().Golden(), Ui.Space(14), cell.m_owned = Ui.Label().Sized(38))).Gather(Align.Left).Grow(),
            cell.CreateButton = Ui.PriceButton(Loca.UiPromptCraft, "", "icon_resource_gem_green", cell.OnCreateClick)).Height(196).Wide(),
    ]).Wide();
}
