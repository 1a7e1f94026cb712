/*
 * Clicks through the tournament, profile, report and companion screens as a player would, with a
 * peer playing the server. The player handed to the base class has tournaments unlocked and one
 * report left, which the first test spends. Both tests open a popup directly, then wait for names
 * that arrive later before they click on.
 */
using static SessionScene;
using Binder = View.Binder;

/// <summary>Other players on a server, as one meets them: on a board, in person, and beside oneself.</summary>
public sealed class PeopleScreenTests() : ServerScreenTests(new() { Prepare = static player => (player.Tournaments.Unlocked, player.ReportMetadata.ReportsRemainingThisPeriod) = (true, 1) })
{
    [Fact]
    public void A_player_joins_a_tournament_looks_at_a_rival_and_reports_him()
    {
        TournamentInfoPopupContent.Open();
        Person.Wait(0.5f);
        Click("JOIN");
        Await("Mira");
        Until(() => Binder.NavHud.IsUndisturbed);
        Click("sprite_rumble_trophy");
        Click("Finn");
        Click("VIEW PROFILE");
        Click("REPORT");
        Assert.True(Person.Sees("Reports remaining this week: 1"));
        Person.Click(Binder.MenuContentResources.GetSharedResource<ReportPlayerPopupContent>().Cheating);
        Click("SEND");
        Await("REPORTED");
        // The peer's account is read next, so the commands sent must be confirmed first.
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);
        Assert.Single(m_peer.Accounts.Single().State.Player.ReportMetadata.PlayersReportedThisPeriod, m_peer.Others[1].Id);
    }

    [Fact]
    public void Whoever_would_come_along_can_be_looked_at_first()
    {
        DungeonNodePopupContent.Open(GameLogic.Binder.GameState.Player.CampaignV2.GetNode("C_D1_A1_N3")!);
        Person.Wait(0.5f);
        Binder.MenuContentResources.GetSharedResource<DungeonNodePopupContent>().SetActiveTabIdx(1);
        // This is checked without any wait after the tab change, because the line is gone once the
        // list has come.
        Assert.True(Person.Sees("Loading companion list"));
        Await("Mira");
        Click("icon_mini_info");
        Click("INSPECT");
        Await("CHALLENGE");
    }
}
