namespace View;

/// <summary>Tabs of a board of which the last one, with his guild's emblem, is for the members of a guild only.</summary>
public sealed class GuildTabs : Component
{
    const float Height = 96;

    GuildEmblemCell m_emblem;
    TabBar m_tabs;

    public int Selected { get => m_tabs.Selected; set => m_tabs.Selected = value; }

    /// <param name="guildTabs">How many of the last tabs are about guilds.</param>
    public void Show(int guildTabs)
    {
        var (guild, count) = (GameLogic.Binder.GameState.ClientsideGuildState.Guild, m_tabs.Buttons.Count);
        for (var i = 0; i < count; i++) m_tabs.SetShown(i, guild != null || i < count - guildTabs);
        m_emblem.Initialize(guild?.GuildSettings?.EmblemId ?? GuildEmblemId.Default);
        m_tabs.Object.ActiveSelf = guild != null || guildTabs < count - 1;
    }

    internal static GuildTabs Make(Action changed, params string[] names) => Ui.Part<GuildTabs>(bar =>
    {
        bar.m_tabs = Ui.Tabs(Height, [.. names.Select(static name => ("", name)), ("", " ")]);
        bar.m_tabs.Changed += _ => changed();
        bar.m_tabs.Buttons[^1].Named("Own guild");
        Ui.Add(bar.m_tabs.Buttons[^1].Transform, () => bar.m_emblem = GuildEmblemCell.Make(Height - 12)).At(Align.Center);
        return [bar.m_tabs];
    }).Wide();
}
