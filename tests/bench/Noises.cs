/*
 * Renders the first hundred sounds in a fresh process, so that start-up compilation counts too.
 */
namespace Bench;

static class Noises
{
    [Measure("The first hundred sounds of a fight are made", Unit.Seconds, atMost: 1.5)]
    static double Fight() => NewProcess.Time(Make) / 1000;

    static void Make()
    {
        foreach (var name in Sounds.InOrder().Take(100)) Sounds.Render(name);
    }
}
