namespace View;

/// <summary>What rules in a dungeon: its sign and name; a click explains it.</summary>
public sealed class DungeonModifierCell : Component
{
    Image m_icon = null!;
    Text m_text = null!;

    public DungeonModifierType DungeonModifierType { get; private set; }

    internal static DungeonModifierCell Make() => Ui.Part<DungeonModifierCell>(cell =>
        [Ui.Pressable(cell.OnClick, Ui.Column(0, cell.m_icon = Ui.Icon(null, 100), cell.m_text = Ui.Caption().Heavy()))]);

    public void Initialize(DungeonModifierType type)
    {
        DungeonModifierType = type;
        var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(type);
        m_icon.Sprite = Sprites.Find(modifier.Sprite);
        m_text.Value = string.IsNullOrEmpty(modifier.OverrideHudTitleLoca) ? modifier.NameLoca : modifier.OverrideHudTitleLoca;
    }

    void OnClick()
    {
        var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(DungeonModifierType);
        InfoTooltip.Open(m_icon.Rect, modifier.NameLoca, modifier.DescriptionLoca ?? "");
    }
}
