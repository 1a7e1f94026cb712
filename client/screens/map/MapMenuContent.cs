namespace View;

/// <summary>All places between which the player chooses: the map of the campaign, or that of a timed mode.</summary>
public sealed partial class MapMenuContent : MenuContent
{
    /// <summary>The map that lies open now.</summary>
    MenuContent? m_activeDungeonTabContent;

    public MenuContent? GetActiveDungeonTabContent() => m_activeDungeonTabContent;

    /// <summary>Opens the map of a mode; that of the campaign for whatever has none.</summary>
    public void ShowDungeonTab(MenuContentType activeDungeonTabType)
    {
        if (!$"{activeDungeonTabType}".EndsWith("MapContent") || !Resources.Exists<Template>(AssetUtil.GetPath(activeDungeonTabType))) activeDungeonTabType = MenuContentType.CampaignMapContent;

        if (m_activeDungeonTabContent.Exists()) m_activeDungeonTabContent.Object.ActiveSelf = false;
        var map = Binder.MenuContentResources.GetSharedResource(activeDungeonTabType);
        map.Transform.SetParent(m_dungeonRoot.Transform, keepWorld: false);
        map.PreShow(m_contentMenu, null);
        map.Object.ActiveSelf = true;
        m_activeDungeonTabContent = map;
    }

    public override void Reconstruct() => m_activeDungeonTabContent?.Reconstruct();
    public override void Refresh() => m_activeDungeonTabContent?.Refresh();

    /// <summary>The parameter may name the map that is wanted.</summary>
    protected override void OnPreShow(object? parameter)
    {
        ModeUnlocks.UnlockDue();
        ShowDungeonTab(parameter as MenuContentType? ?? MenuContentType.CampaignMapContent);
    }

    protected override void OnCleanup()
    {
        if (m_activeDungeonTabContent.Exists()) m_activeDungeonTabContent.Cleanup();
    }
}
