namespace View;

/// <summary>The title that a hero bears, with its sign; nothing for one who bears none.</summary>
public sealed class HeroTitle : Component
{
    const float RoomForMark = 66;

    Image m_icon;
    Text m_name;
    PrettyButton? m_button;

    static readonly Color s_none = Color.Hex("EEDCB7");

    /// <summary>Whoever could bear one is told so, and when a new one waits for him.</summary>
    public void ShowOwn(Player player)
    {
        var dc = App.Binder.DynamicConfig;
        Show(player.Titles.EquippedTitle);
        if (player.Titles.EquippedTitle == null && !dc.KillSwitches.TitlesDisabled && Titles.IsFeatureUnlocked(player, dc))
        {
            Object.ActiveSelf = true;
            m_name.Colored(s_none).Value = Loca.TitlesNoEquipped.ToUpperLoca();
        }
        else m_name.Colored(TextColor.White);
        m_icon.Object.ActiveSelf = player.Titles.EquippedTitle != null;
        m_button!.Notifier = BountyPopupContent.TabWithNews == null ? null : "!";
    }

    public void Show(TitleInfo? title)
    {
        var tier = ConfigTitles.FindShownTier(title);
        Object.ActiveSelf = tier != null;
        if (tier != null) (m_icon.Sprite, m_name.Value) = (Sprites.Find(tier.Icon), tier.NameLoca.ToUpperLoca());
    }

    internal static HeroTitle Make(Action? clicked = null) => Ui.Part<HeroTitle>(title =>
    {
        var face = Ui.Row(10, title.m_icon = Ui.Icon(null, 64), title.m_name = Ui.Label());
        return [clicked == null ? face : title.m_button = Ui.Pressable(clicked, face.Padding(RoomForMark, 0))];
    });
}

public static partial class Ui
{
    /// <summary>Only the sign, where there is no room for the name.</summary>
    public static void ShowTitle(this Image sign, TitleInfo? title)
    {
        sign.Sprite = Sprites.Find(ConfigTitles.FindShownTier(title)?.Icon);
        sign.Enabled = sign.Sprite != null;
    }
}
