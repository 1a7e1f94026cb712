/*
 * Hands out the actions for three measurements: reading the texts, filling names into one of them,
 * and drawing seeded numbers.
 */
namespace Bench;

/// <summary>What everything else calls all the time.</summary>
static class Core
{
    [Measure("All texts read, as at the start", Unit.Milliseconds, atMost: 50, MayAllocate = true)]
    static Action Texts() => () => ConfigLoca.Dict.English();

    [Measure("1,000 texts with three names filled in", Unit.Milliseconds, atMost: 1, MayAllocate = true)]
    static Action Lookups() => () =>
    {
        for (var i = 0; i < 1000; i++) Loca.GuildChatPlayerRoleChangedMessageDemote("Ann", "Ben", "Member");
    };

    [Measure("100,000 seeded draws", Unit.Milliseconds, atMost: 10)]
    static Action Draws()
    {
        // Made outside the returned action, so that each call only draws, and goes on where the
        // last one stopped.
        var random = new SynchronizedRandom(1);
        return () =>
        {
            for (var i = 0; i < 100_000; i++) random.Range(0, 100);
        };
    }
}
