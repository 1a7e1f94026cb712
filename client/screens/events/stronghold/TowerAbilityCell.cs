namespace View;

/// <summary>What towers can do: its picture, its name, and how well they do it.</summary>
public sealed class TowerAbilityCell : Component
{
    internal const float Width = 360;

    const float Height = 250;

    TowerAbilityInstance m_ability;
    Image m_icon, m_lock, m_badge;
    Text m_name, m_level;

    public void Initialize(TowerAbilityInstance ability)
    {
        m_ability = ability;
        var isLocked = ability.IsLocked();
        (m_icon.Sprite, m_icon.Color) = (Sprites.Find(ability.Template.Sprite), Color.White.WithAlpha(isLocked ? 0.78f : 1));
        Ui.Grey(isLocked, m_icon);
        m_name.Value = ability.Template.NameLoca;
        m_name.Colored(isLocked ? TextColor.Soft : TextColor.White).Sized(38, Width - 40);
        m_lock.Object.ActiveSelf = isLocked;
        m_badge.Object.ActiveSelf = !isLocked;
        m_level.Value = $"{ability.Level}";
    }

    internal static TowerAbilityCell Make() => Ui.Part<TowerAbilityCell>(cell =>
    [
        Ui.Pressable(() => TowerAbilityTooltip.Open((RectTransform)cell.Transform, cell.m_ability), Ui.Card(Ui.Column(6,
            Ui.Stack(cell.m_icon = Ui.Icon(null, 150), cell.m_lock = Ui.Icon("icon_mini_lock", 64).At(Align.LowerRight, -10, -4), cell.MakeBadge()),
            cell.m_name = Ui.Label())).Gather(Align.Center).Size(Width, Height)).Size(Width, Height),
    ]).Size(Width, Height);

    Image MakeBadge()
    {
        m_badge = Ui.Image(Skins.Disc(Tone.Gold)).Size(64, 64).At(Align.LowerRight, -14, -6);
        Ui.Put(m_badge.Transform, m_level = Ui.Label().Heavy().At(Align.Center));
        return m_badge;
    }
}
