namespace View;

/// <summary>The guild's place in the bar: the hall of a guild, or for whoever has none the way into one.</summary>
public sealed class GuildMenuContent : MenuContent
{
    MenuContent? m_page;

    static MenuContentType WantedPage => ClientFeatureState.HasGuild(App.Binder.DynamicConfig) ? MenuContentType.GuildChatContent : MenuContentType.GuildLauncherContent;

    protected override void OnPreShow(object? parameter) => Choose();
    protected override void OnCleanup() => Leave();

    protected override void OnEnable()
    {
        Hear(Choose, On.GuildDataRefreshed);
        Hear(OnGuildChanged, On.GuildJoined, On.GuildLeft);
    }

    /// <summary>Whatever lies over the place was about a guild that the player has left, or looked for.</summary>
    void OnGuildChanged()
    {
        Choose();
        if (MenuSystem.GetActiveMenuStackSize() > 0) MenuSystem.StartRoutine(MenuSystem.WaitAndCloseAllMenus());
    }

    public override void Reconstruct() => m_page?.Reconstruct();
    public override void Refresh() => m_page?.Refresh();

    void Choose()
    {
        if (m_page.Exists() && m_page.ContentType == WantedPage) return;

        Leave();
        m_page = Binder.MenuContentResources.GetSharedResource(WantedPage);
        m_page.Transform.SetParent(Transform, keepWorld: false);
        m_page.PreShow(m_contentMenu, null);
        m_page.Object.ActiveSelf = true;
    }

    void Leave()
    {
        if (!m_page.Exists()) return;

        m_page.Cleanup();
        m_page.Object.ActiveSelf = false;
        m_page = null;
    }

    [Template("Assets/Menu/GuildMenuContent")]
    static SceneObject Layout() => Ui.Screen<GuildMenuContent>(static _ => []);
}
