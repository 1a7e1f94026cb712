/*
 * Fills a tower's cell either from a tower instance or from a bare picture and level. Make builds
 * the parts and MakeBadge adds the gold disc with the level, but they stay without content until
 * an Initialize runs. The overload for an instance goes through the general one and then adds the
 * element.
 */
namespace View;

/// <summary>A tower, or what towers can do: its picture, and how far it has come.</summary>
public sealed class TowerCell : Component
{
    Image m_icon, m_element, m_lock, m_badge;
    Text m_level;

    public void Initialize(TowerInstance tower)
    {
        // Must come first: the general overload hides m_element, and the next line shows it again
        // for a tower that has an element.
        Initialize(tower.Template.Sprite, tower.Level);
        m_element.Object.ActiveSelf = tower.GetElement() != ElementType.NONE;
        m_element.Sprite = Sprites.Find(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[tower.GetElement()].Sprite);
    }

    /// <param name="level">What has none yet is locked.</param>
    public void Initialize(SpriteAtlasEntry? picture, int level)
    {
        // Level 0 gives a greyed picture at 0.78 alpha with the lock on it; level 1 gives full
        // colour and a badge reading 1.
        var isLocked = level < 1;
        (m_icon.Sprite, m_icon.Color) = (Sprites.Find(picture), Color.White.WithAlpha(isLocked ? 0.78f : 1));
        Ui.Grey(isLocked, m_icon);
        m_element.Object.ActiveSelf = false;
        m_lock.Object.ActiveSelf = isLocked;
        m_badge.Object.ActiveSelf = !isLocked;
        m_level.Value = $"{level}";
    }

    internal static TowerCell Make() => Ui.Part<TowerCell>(cell =>
    [
        Ui.Stack(
            cell.m_icon = Ui.Icon(null, 150),
            cell.m_element = Ui.Icon(null, 64).At(Align.UpperLeft, -16, -6),
            cell.m_lock = Ui.Icon("icon_mini_lock", 64).At(Align.LowerRight, -10, -4),
            cell.MakeBadge()),
    ]);

    Image MakeBadge()
    {
        m_badge = Ui.Image(Skins.Disc(Tone.Gold)).Size(64, 64).At(Align.LowerRight, -14, -6);
        Ui.Put(m_badge.Transform, m_level = Ui.Label().Heavy().At(Align.Center));
        return m_badge;
    }
}
