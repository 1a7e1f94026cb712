/// <summary>
/// Lets a simulated player live through days of play, then checks that each day of the first week
/// brings a new floor and that the same life number gives the same result at any speed.
/// </summary>
public sealed class CareerTests
{
    [Fact]
    public void A_plain_player_finds_something_new_on_each_day_of_his_first_week()
    {
        var life = new Life();
        var floors = life.Live(days: 7).ToList();

        Assert.Equal([1, 2, 3, 4, 5, 6, 7], floors.Where(floor => floor.IsNew).Select(floor => floor.Day).Distinct());
        Assert.InRange(life.Player.CampaignV2.GetHighestCompletedAct(1), 4, 12);
        Assert.True(life.Player.Tournaments.Unlocked);
    }

    [Fact]
    public void A_life_can_be_told_again_on_a_busy_machine()
    {
        var (calm, busy) = (Tell(static () => { }), Tell(static () => Thread.Sleep(5)));

        Assert.Equal(calm.Floors, busy.Floors);
        Assert.Equal(calm.Player, busy.Player);
    }

    static (List<Life.Floor> Floors, string Player) Tell(Action atEachDeath)
    {
        var life = new Life(number: 3) { FightsFrom = 1 };
        GameLogic.Binder.EventBus.OnCharacterKilled += (_, _, _, _) => atEachDeath();
        // The tuple is filled from left to right, so the hash is taken after the four floors were
        // played.
        return ([.. life.Live(days: 1).Take(4)], MsgPackUtils.GetBase64HashCodeMD5(life.Player));
    }
}
