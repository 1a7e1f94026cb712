/*
 * Fills the companions tab of the popup. ReconstructTabCompanions shows the loading sign and hands
 * ShowCompanions to the wait together with the request. ShowCompanions then lists the offer and
 * marks the choice, which a click on a cell replaces.
 */
namespace View;

/// <summary>The second tab: who comes along.</summary>
partial class DungeonNodePopupContent
{
    List<PlayerCompanionData> m_offered = [];

    static ClientsideGuildState Guild => GameLogic.Binder.GameState.ClientsideGuildState;

    void ReconstructTabCompanions()
    {
        m_companions.Object.ActiveSelf = m_nobody.Object.ActiveSelf = m_invitation.Object.ActiveSelf = false;
        m_loading.Object.ActiveSelf = true;
        m_wait.Begin(ShowCompanions, () => NetworkUtils.AskForCompanions(Node.NodeId));
    }

    void ShowCompanions()
    {
        m_loading.Object.ActiveSelf = false;
        m_companions.Object.ActiveSelf = true;
        // Offline, whoever asks again meets others.
        if (m_selectedCompanionPlayerId == default)
        {
            // The offer is read only while nobody is chosen, so drawing the tab again keeps both
            // list and choice. The first, strongest one is chosen beforehand; an empty offer
            // leaves the choice at default.
            m_offered = Companions.Offer(Node);
            if (m_offered.Count > 0) m_selectedCompanionPlayerId = m_offered[0].Id;
        }
        m_nobody.Object.ActiveSelf = m_offered.Count == 0;
        m_companions.Show(m_offered, (cell, companion) => cell.Initialize(companion, OnPlayerCompanionCellClicked, companion.Id == m_selectedCompanionPlayerId));
        m_invitation.Object.ActiveSelf = m_offered.Count == 1 && Guild.Guild == null && ClientFeatureState.Guilds(Dc) == FeatureState.Enabled && !ServerSelection.OfflineSelected
            && Player.IsGuildFeatureUnlocked() && Node.NodeId != ConfigTutorials.RiggedCompanionNodeId;
        // The enter button is barred while the loading sign is up, so it has to be worked out
        // again now that the sign is gone.
        ShowButtons();
    }

    /// <summary>Members of a guild come along with one another.</summary>
    void OnGoToGuildsClicked() => Close(static () => Binder.NavHud.Show(NavHud.TAB_IDX_GUILD));

    void OnPlayerCompanionCellClicked(PlayerCompanionCell chosen)
    {
        m_selectedCompanionPlayerId = chosen.PlayerCompanionData.Id;
        foreach (var cell in m_companions.Cells) cell.Refresh(cell == chosen);
    }
}
