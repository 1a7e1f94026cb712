/*
 * Builds a list entry's button, whose colour, icon and pressability all follow from one
 * CellButtonType. Ui.CellButton makes the underlying button, hangs this component on it and calls
 * SetStyle, which owners can call again whenever the entry's state changes. OnFrame then reads
 * only Interactable, so the style set last also decides whether the button moves.
 */
namespace View;

public enum CellButtonType { NONE, Upgrade, UpgradeDisabled, Unlock, UnlockDisabled, UnlockLocked, Selected, SelectedDisabled, Select, Evolve, Drink, DrinkDisabled }

/// <summary>The small button of an entry in a list. What it does gives it its colour and icon, and it breathes while it can be pressed.</summary>
public sealed class CellButton : Component
{
    internal PrettyButton Button { get; init; } = null!;

    public CellButtonType ActiveType { get; private set; }

    public void SetStyle(CellButtonType type, string label)
    {
        ActiveType = type;
        Button.Text!.Value = label;
        // NONE changes just the label and ActiveType; colours, icon and Interactable stay as the
        // previous style left them, so NONE after UpgradeDisabled is still not pressable.
        if (type == CellButtonType.NONE) return;
        var (tone, icon) = LookOf(type);
        Button.Bg!.Sprite = Skins.ButtonFace(tone);
        Button.Object.Get<Image>()!.Sprite = Skins.ButtonBase(tone);
        Button.Text.OutlineColor = Button.Text.ShadowColor = tone.Dark;
        Button.Icon!.Sprite = Sprites.Find(icon);
        Button.Interactable = type is not (CellButtonType.UpgradeDisabled or CellButtonType.UnlockDisabled or CellButtonType.UnlockLocked or CellButtonType.SelectedDisabled or CellButtonType.DrinkDisabled);
    }

    /// <summary>
    /// The scale swings between 0.98 and 1.02, and goes back to exactly 1 once the button cannot be
    /// pressed.
    /// </summary>
    protected override void OnFrame() => Transform.LocalScale = new(Button.Interactable ? 1 + 0.02f * MathF.Sin(Time.RealNow * 4) : 1);

    /// <summary>
    /// UnlockDisabled, Select and DrinkDisabled fall to the last arm and look alike; of these,
    /// SetStyle leaves only Select pressable.
    /// </summary>
    static (Tone, string) LookOf(CellButtonType type) => type switch
    {
        CellButtonType.Upgrade => (Tone.Green, "icon_mini_upgrade"),
        CellButtonType.UpgradeDisabled => (Tone.Blue, "icon_mini_upgrade"),
        CellButtonType.Unlock or CellButtonType.Evolve => (Tone.Gold, "icon_mini_plus"),
        CellButtonType.UnlockLocked => (Tone.Blue, "icon_mini_lock"),
        CellButtonType.Selected => (Tone.Green, "icon_mini_checkmark"),
        CellButtonType.SelectedDisabled => (Tone.Blue, "icon_mini_checkmark"),
        CellButtonType.Drink => (Tone.Green, "icon_mini_plus"),
        _ => (Tone.Blue, "icon_mini_plus"),
    };
}

public static partial class Ui
{
    public static CellButton CellButton(CellButtonType type, string label, Action? onClick = null)
    {
        var button = Button(label, onClick, icon: "icon_mini_plus");
        var cell = button.Object.Add(new CellButton { Button = button });
        cell.SetStyle(type, label);
        return cell;
    }
}
