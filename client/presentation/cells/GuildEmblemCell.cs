/*
 * Shows a guild's emblem as four images of one size, which Make creates once in the order ground,
 * pattern, icon, border, and which Initialize fills again for each emblem id from the visual
 * config.
 */
namespace View;

/// <summary>The emblem of a guild, put together from its layers.</summary>
public sealed class GuildEmblemCell : Component
{
    Image m_ground = null!, m_pattern = null!, m_icon = null!, m_border = null!;

    internal static GuildEmblemCell Make(float size) => Ui.Part<GuildEmblemCell>(cell =>
    [
        cell.m_ground = Ui.Icon(null, size),
        cell.m_pattern = Ui.Icon(null, size),
        cell.m_icon = Ui.Icon(null, size),
        cell.m_border = Ui.Icon(null, size),
    ]);

    public void Initialize(GuildEmblemId id)
    {
        var look = ConfigUi.Guild.GetGuildEmblemVisualConfig(id);
        Draw(m_ground, look.BackgroundImage, look.BackgroundColor);
        Draw(m_pattern, look.PatternImage, look.PatternColor);
        Draw(m_icon, look.IconImage, look.IconColor);
        // The border has no colour in the config call here; it is given plain white.
        Draw(m_border, look.BorderImage, Color.White);
    }

    static void Draw(Image layer, SpriteAtlasEntry? sprite, Color color)
    {
        (layer.Sprite, layer.Color) = (Sprites.Find(sprite), color);
        // A layer for which no sprite is found is switched off, and comes back when a later emblem
        // has one.
        layer.Enabled = layer.Sprite != null;
    }
}
