using Engine;

public sealed class GameTests : IDisposable
{
    public void Dispose() => Game.Stop();

    [Fact]
    public void A_game_starts_plays_on_and_starts_anew()
    {
        var player = Game.Start();
        for (var i = 0; i < 10; i++) Host.Step();
        Do(new CmdToggleTorvaneMode());
        var state = JsonUtils.Deserialize<PlayerState>(JsonUtils.Serialize(GameLogic.Binder.GameState.PlayerState));

        var again = Game.Start(state);

        Assert.Equal((player.Id, player.Preferences.TorvaneModeDisabled), (again.Id, again.Preferences.TorvaneModeDisabled));
        Assert.NotEqual(default, again.Id);
        Assert.Equal(["App", "PersistentObjectRoot", "DynamicObjectRoot", "GameLogic"], Host.Roots.Select(root => root.Name));
    }
}
