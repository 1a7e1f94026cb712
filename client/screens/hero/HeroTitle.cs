namespace View;

/// <summary>The title that a hero bears, with its sign; nothing for one who bears none.</summary>
public sealed class HeroTitle : Component
{
    Image m_icon;
    Text m_name;

    public void Show(TitleInfo? title)
    {
        var tier = ConfigTitles.FindTier(title);
        Object.ActiveSelf = tier != null && !App.Binder.DynamicConfig.KillSwitches.TitlesDisabled;
        if (tier != null) (m_icon.Sprite, m_name.Value) = (Sprites.Find(tier.Icon), tier.NameLoca);
    }

    internal static HeroTitle Make(Action? clicked = null) => Ui.Part<HeroTitle>(title =>
    {
        var face = Ui.Row(10, title.m_icon = Ui.Icon(null, 64), title.m_name = Ui.Label());
        return [clicked == null ? face : Ui.Pressable(clicked, face)];
    });
}
