/*
 * Starts the whole game without a server, steps it through Host and looks at what the binders then
 * hold. One test restarts it from a serialized player state; the other checks the made-up players
 * that fill leaderboards when nobody else is there.
 */
using Engine;

public sealed class GameTests
{
    [Fact]
    public void A_game_starts_plays_on_and_starts_anew()
    {
        var player = Game.Start();
        for (var i = 0; i < 10; i++) Host.Step();
        Do(new CmdToggleTorvaneMode());
        var state = JsonUtils.Deserialize<PlayerState>(JsonUtils.Serialize(GameLogic.Binder.GameState.PlayerState));

        var again = Game.Start(state);

        Assert.Equal((player.Id, player.Preferences.TorvaneModeDisabled), (again.Id, again.Preferences.TorvaneModeDisabled));
        // Without this, two empty ids would pass the comparison above.
        Assert.NotEqual(default, again.Id);
        Assert.Equal(["App", "Network", "PersistentObjectRoot", "DynamicObjectRoot", "GameLogic"], Host.Roots.Select(root => root.Name));
    }

    [Fact]
    public void Who_plays_alone_sees_other_people_of_his_strength()
    {
        var player = Game.Start();
        var others = Network.Binder.DummyPlayerDatabase;
        var board = others.GetDummyLeaderboard("BL_7_GLOBAL");
        board.Sort(LeaderboardEntry.LeaderboardEntryComparer);

        Assert.Equal(101, board.Select(entry => entry.PlayerId).Distinct().Count());
        Assert.True(board[0].Score >= board[^1].Score);
        Assert.All(board, entry => Assert.Equal(entry.PlayerName, others.GetInspectData(entry.PlayerId)?.HeroName));
        // The regional board has one entry, and its power equals the player's own.
        Assert.Equal(player.Characters.ActiveCharacter.GetPower(-1), others.GetInspectData(Assert.Single(others.GetDummyLeaderboard("BL_7_REGIONAL_FI")).PlayerId)?.VisualPower);
        Assert.Empty(others.GetDummyLeaderboard("RMBL_7"));

        // In better gear he meets the same people, who have grown with him.
        var ids = others.GetDatabase().ConvertAll(other => other.Id);
        // Power is set directly on the worn items, past any command, so the later boards must work
        // from the hero's present power: 200 gives entries from 190 to 210.
        foreach (var slot in player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = 200;
        Assert.Equal(ids, others.GetDatabase().ConvertAll(other => other.Id));
        Assert.All(others.GetDummyLeaderboard("BL_7_GLOBAL"), entry => Assert.InRange(entry.Power, 190, 210));
    }
}
