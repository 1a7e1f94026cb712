/// <summary>The maps of modes whose places stand on one way.</summary>
public sealed class SeasonMapTests
{
    static readonly List<MilestoneReward> s_milestones = [new() { Requirement = 5 }, new() { Requirement = 10 }, new() { Requirement = 180 }];

    /// <summary>
    /// Writes a way as text, the number and moves of its stops in order, so that two ways can be
    /// compared as strings.
    /// </summary>
    static string Draw(SeasonWay way) => string.Join(' ', way.Stops.Select(stop => $"{stop.Number}{stop.Moves}"));

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void The_way_leads_from_stop_to_stop_and_is_the_same_for_everybody(int columns)
    {
        for (var season = 1u; season < 60; season++)
        {
            var way = new SeasonWay(season, columns, 180, s_milestones, unchartedFrom: 115);
            Assert.Equal(Draw(way), Draw(new(season, columns, 180, s_milestones, unchartedFrom: 115)));
            // The 183 stops are 180 plus one for each of the three milestones. Five stops come
            // before index 5, five more fill 6 to 10, so the milestone for 10 is at index 11, and
            // the last is at 182.
            Assert.Equal((183, 5, 10, 180), (way.Stops.Count, way.Stops[5].Milestone!.Requirement, way.Stops[11].Milestone!.Requirement, way.Stops[^1].Milestone!.Requirement));
            Assert.Equal(way.Stops.Count, way.Stops.Select(stop => (stop.Column, stop.Row)).Distinct().Count());
            for (var i = 1; i < way.Stops.Count; i++)
            {
                var (from, to) = (way.Stops[i - 1], way.Stops[i]);
                Assert.InRange(to.Column, 0, columns - 1);
                // The moves of a stop must end exactly on the next one: E minus W gives the
                // columns, N the rows. "NE", for example, leads one column and one row on.
                Assert.Equal((to.Column - from.Column, to.Row - from.Row), (from.Moves.Count(move => move == 'E') - from.Moves.Count(move => move == 'W'), from.Moves.Count(move => move == 'N')));
            }
            // Stop 114 is the last before the uncharted part begins at 115, and its second move
            // must go north.
            Assert.Equal('N', way.Stops.Find(stop => stop.Number == 114).Moves[1]);
        }
        Assert.NotEqual(Draw(new(1, columns, 180, [])), Draw(new(2, columns, 180, [])));
    }
}
