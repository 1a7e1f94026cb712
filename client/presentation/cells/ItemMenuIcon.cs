namespace View;

/// <summary>The sign of one kind of items: marked and closed to clicks while that kind is shown, else with a number for what waits there.</summary>
public sealed class ItemMenuIcon : Component
{
    Image m_frame = null!;

    public PrettyButton Button { get; private set; } = null!;

    public void Refresh(bool isActive, int waiting)
    {
        m_frame.Object.ActiveSelf = isActive;
        Button.Interactable = !isActive;
        Button.Notifier = waiting > 0 ? $"{waiting}" : null;
    }

    internal static ItemMenuIcon Make(ItemType type, Action<ItemType>? clicked = null, float size = 130) => Ui.Part<ItemMenuIcon>(icon =>
    [
        icon.Button = Ui.Pressable(() => clicked?.Invoke(type), Ui.Icon(ConfigUi.Items.ItemTypeVisualConfigs[type].Sprite.SpriteId, size)),
        icon.m_frame = Ui.Ring(),
    ]);
}
