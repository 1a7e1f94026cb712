namespace View;

/// <summary>The second tab: who comes along.</summary>
partial class DungeonNodePopupContent
{
    List<PlayerCompanionData> m_offered = [];

    void ReconstructTabCompanions()
    {
        // Offline, whoever asks again meets others.
        if (m_selectedCompanionPlayerId == default)
        {
            m_offered = Companions.Offer(Node);
            if (m_offered.Count > 0) m_selectedCompanionPlayerId = m_offered[0].Id;
        }
        m_nobody.Object.ActiveSelf = m_offered.Count == 0;
        m_companions.Show(m_offered, (cell, companion) => cell.Initialize(companion, OnPlayerCompanionCellClicked, companion.Id == m_selectedCompanionPlayerId));
    }

    void OnPlayerCompanionCellClicked(PlayerCompanionCell chosen)
    {
        m_selectedCompanionPlayerId = chosen.PlayerCompanionData.Id;
        foreach (var cell in m_companions.Cells) cell.Refresh(cell == chosen);
    }
}
