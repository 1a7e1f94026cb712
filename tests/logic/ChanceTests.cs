/// <summary>The server repeats these draws: the numbers, their order and their count may never change.</summary>
public class ChanceTests
{
    [Theory]
    [InlineData(1, null, "69 89 61")]
    [InlineData(1, 1700000000L, "44 43 53")]
    public void A_seed_gives_its_numbers(int seed, long? timestamp, string numbers)
    {
        var random = timestamp is { } time ? new SynchronizedRandom((uint)seed, time) : new SynchronizedRandom((uint)seed);
        // A range with equal ends gives that end. It comes before the other draws, so the numbers
        // below also settle whether it uses one up.
        Assert.Equal(5, random.Range(5, 5));
        Assert.Equal(numbers, $"{random.Range(0, 100)} {random.Range(0, 100)} {random.Range(0, 100)}");
    }

    /// <summary>
    /// Results follow the table, not the draws. With a limit of 1 each value comes once, so four
    /// rolls without X find only A, B and Y.
    /// </summary>
    [Theory]
    [InlineData(null, false, "BBBY")]
    [InlineData(1, false, "ABXY")]
    [InlineData(1, true, "ABY")]
    public void Loot_comes_in_the_order_of_its_table(int? limit, bool withoutX, string results)
    {
        var table = new LootTable<char>
        {
            Entries =
            [
                new() { Value = 'A' }, new() { Value = 'B', Weight = 3 }, new() { Value = 'C', Weight = 0 },
                new() { Value = 'S', Weight = 2, SubTable = new() { Entries = [new() { Value = 'X' }, new() { Value = 'Y' }] } },
            ],
        };

        var loot = table.MultiRoll(4, new SynchronizedRandom(1), limit, withoutX ? entry => entry.Value != 'X' : null);

        Assert.Equal(results, string.Concat(loot.Select(entry => entry.Value)));
    }

    [Fact]
    public void Curves_count_whole_percents_and_steps_before_a_position()
    {
        var segments = new SegmentCurveInt { Points = [new(3, 100), new(6, 200)] };
        // The curve starts from 0 at position 0: position 2 gives 100 * 2 / 3, rounded to 67.
        // Beyond the last point it stays at 200.
        Assert.Equal([0, 67, 100, 133, 200], new[] { -1, 2, 3, 4, 9 }.Select(segments.Sample));

        var steps = new StepCurveInt { SlopesList = [new() { Position = 0, Increment = 1, IncrementModulo = 2 }, new() { Position = 3, Increment = 5 }] };
        // Position 5 counts the steps 0 to 4: 1 each for 0 and 2, then 5 each for 3 and 4,
        // together 12.
        Assert.Equal([0, 1, 2, 12], new[] { 0, 2, 3, 5 }.Select(steps.Sample));
    }
}
