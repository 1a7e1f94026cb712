/*
 * Lets the player pick one resource out of what he owns. Initialize reads the amount from the
 * player's state and sets picture, stars and button from it; a click passes the cell on, so the
 * receiver reads ResourceType from it.
 */
namespace View;

/// <summary>Offers what the player owns of one resource. Marks say how well it suits; who owns none of it cannot choose it.</summary>
public sealed class ResourceAllocationCell : Component
{
    /// <summary>
    /// Both the number of stars that Make lays out and the cap in Initialize: an affinity of 5
    /// shows 3.
    /// </summary>
    const int MostAffinity = 3;

    Action<ResourceAllocationCell>? m_clicked;
    Image m_icon = null!;
    Text m_amount = null!;
    StarContainer m_affinity = null!;

    public PrettyButton Button { get; private set; } = null!;
    public ResourceType ResourceType { get; private set; }

    public void Initialize(ResourceType type, int affinity, Action<ResourceAllocationCell>? clicked = null)
    {
        (ResourceType, m_clicked) = (type, clicked);
        // Read once. When the player's resources change, Initialize must be called again, or
        // amount and button stay as they were.
        var amount = GameLogic.Binder.GameState.Player.Resources.GetResourceAmount(type);
        m_icon.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
        m_amount.Value = $"x{amount}";
        m_affinity.Refresh(Math.Min(affinity, MostAffinity));
        Button.Interactable = amount > 0;
    }

    internal static ResourceAllocationCell Make(float size) => Ui.Part<ResourceAllocationCell>(cell =>
    [
        cell.Button = Ui.Pressable(() => cell.m_clicked?.Invoke(cell), Ui.Card(
            Ui.Column(4,
                cell.m_icon = Ui.Icon(null, size * 0.45f),
                cell.m_amount = Ui.Label().Heavy(),
                cell.m_affinity = Ui.Stars(0, MostAffinity, size * 0.18f)).Gather(Align.Center).Grow())).Size(size, size * 1.15f),
    ]);
}

public static partial class Ui
{
    /// <summary>
    /// At 200 the card is 200 by 230, with an icon of 90 and stars of 36.
    /// </summary>
    public static ResourceAllocationCell ResourceAllocation(float size = 200) => ResourceAllocationCell.Make(size);
}
