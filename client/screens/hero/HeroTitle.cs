namespace View;

/// <summary>The title that a hero bears, with its sign.</summary>
public sealed class HeroTitle : Component
{
    const float RoomForMark = 66;

    Image m_icon;
    Text m_name;
    PrettyButton? m_button;

    static readonly Color s_none = Color.Hex("EEDCB7");

    /// <summary>Tells the player when a new one waits for him.</summary>
    public void ShowOwn(Player player)
    {
        Show(player.Titles.EquippedTitle, canBearOne: Titles.IsFeatureUnlocked(player, App.Binder.DynamicConfig));
        m_button!.Notifier = BountyPopupContent.TabWithNews == null ? null : "!";
    }

    /// <summary>Of whoever could bear one it is said that he bears none.</summary>
    public void Show(TitleInfo? title, bool canBearOne = true)
    {
        var tier = ConfigTitles.FindShownTier(title);
        Object.ActiveSelf = tier != null || (canBearOne && !App.Binder.DynamicConfig.KillSwitches.TitlesDisabled);
        m_icon.Object.ActiveSelf = tier != null;
        m_icon.Sprite = Sprites.Find(tier?.Icon);
        m_name.Colored(tier == null ? s_none : TextColor.White).Value = (tier?.NameLoca ?? Loca.TitlesNoEquipped).ToUpperLoca();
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
