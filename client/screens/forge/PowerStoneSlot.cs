/*
 * Draws one socket and reports clicks with its index. Make wires the button once, and SetMode then
 * switches the pictures without touching the button's click, so whoever gets the click must decide
 * what it means in the present mode.
 */
namespace View;

/// <summary>A place in an item for a power stone.</summary>
public sealed class PowerStoneSlot : Component
{
    Image m_socket, m_stone, m_plus;
    Action<int>? m_clicked;
    int m_index;

    public enum Mode { Hidden, Dimmed, Available, Slotted }

    public PrettyButton Button { get; private set; }

    /// <param name="stone">Of a filled one.</param>
    public void SetMode(Mode mode, ResourceType stone)
    {
        Object.ActiveSelf = mode != Mode.Hidden;
        m_socket.Sprite = Sprites.Find(mode == Mode.Available ? "socket_powerstone_slot_selected" : "socket_powerstone_slot");
        m_stone.Object.ActiveSelf = mode == Mode.Slotted;
        // The stone is read only here, so the other modes may pass any value.
        if (mode == Mode.Slotted) m_stone.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(stone).Floater);
        m_plus.Object.ActiveSelf = mode is Mode.Available or Mode.Dimmed;
        // Dimmed shows the same plus as Available, but faint.
        m_plus.Color = Color.White.WithAlpha(mode == Mode.Available ? 1 : 0.3f);
    }

    public static PowerStoneSlot Make(int index, float size, Action<int> clicked) => Ui.Part<PowerStoneSlot>(slot =>
    {
        (slot.m_index, slot.m_clicked) = (index, clicked);
        return
        [
            slot.Button = Ui.Pressable(() => slot.m_clicked(slot.m_index), Ui.Stack(
                slot.m_socket = Ui.Icon("socket_powerstone_slot", size),
                slot.m_stone = Ui.Icon(null, size * 0.8f),
                slot.m_plus = Ui.Icon("icon_mini_plus", size * 0.45f))).Size(size, size),
        ];
    });
}
