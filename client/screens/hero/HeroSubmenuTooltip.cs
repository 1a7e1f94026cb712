/*
 * Shows a small menu of buttons that lead to the popups about the hero. Layout makes the buttons,
 * and before each showing OnPreShow has Notify mark those behind which something new waits. Notify
 * takes the buttons as arguments, so it can mark those of another screen too.
 */
namespace View;

/// <summary>What there is to do about the hero himself. Whoever clicks on him finds it.</summary>
public sealed class HeroSubmenuTooltip : MenuContent
{
    public PrettyButton CustomizeButton { get; private set; }
    public PrettyButton InventoryButton { get; private set; }
    public PrettyButton SettingsButton { get; private set; }
    public PrettyButton StatsButton { get; private set; }

    public static void Open(RectTransform beside) => OpenTooltip<HeroSubmenuTooltip>(beside, isBelow: true);

    /// <summary>
    /// StatsButton is left out, as Notify has no mark for it.
    /// </summary>
    protected override void OnPreShow(object? parameter) => Notify(CustomizeButton, InventoryButton, SettingsButton);

    /// <summary>Marks the ways to what waits for him.</summary>
    internal static void Notify(PrettyButton customize, PrettyButton inventory, PrettyButton settings)
    {
        // HeroNamingPopupContent settles both reasons, the missing name and the unseen beard. Null
        // takes an old mark away, so this may be called again at any time.
        customize.Notifier = Player.RenameCount == 0 || Player.HeroCosmetics.HasUninspectedHeroCosmetics() ? "!" : null;
        inventory.Notifier = InventoryPopupContent.HasNews ? "!" : null;
        settings.Notifier = PreferencesPopupContent.HasNews ? "!" : null;
    }

    [Template("Assets/Menu/HeroSubmenuTooltip")]
    static SceneObject Layout() => Ui.Tooltip<HeroSubmenuTooltip>(screen =>
    [
        screen.CustomizeButton = Ui.Button(Loca.SettingsCustomizeVuvuziTitle, HeroNamingPopupContent.Open).Wide(),
        screen.InventoryButton = Ui.Button(Loca.ResourceInventoryTitle, InventoryPopupContent.Open).Wide(),
        screen.SettingsButton = Ui.Button(Loca.SettingsTitle, PreferencesPopupContent.Open).Wide(),
        screen.StatsButton = Ui.Button(Loca.StatsTitleShort, static () => StatsPopupContent.Open(Player.Characters.ActiveCharacter)).Wide(),
    ]);
}
