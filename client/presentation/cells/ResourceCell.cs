/*
 * Turns a ready stat line into a cell by taking over its icon and its two texts; Initialize sets
 * the picture, while the amount is left to the caller.
 */
namespace View;

/// <summary>One resource: its picture, a word about it, and an amount.</summary>
public sealed class ResourceCell : Component
{
    Image m_icon = null!;

    public Text Title { get; private init; } = null!;
    public Text Amount { get; private init; } = null!;
    public ResourceType ResourceType { get; private set; }

    public void Initialize(ResourceType type)
    {
        ResourceType = type;
        m_icon.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
    }

    internal static ResourceCell Make(string title)
    {
        var line = Ui.Stat(null, title);
        // Added to the object of the line itself, so the cell needs no layout of its own.
        return line.Object.Add(new ResourceCell { m_icon = line.Icon, Title = line.Text, Amount = line.Text2 });
    }
}
