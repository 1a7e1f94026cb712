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
}
