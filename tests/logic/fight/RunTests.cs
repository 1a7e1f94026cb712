using Engine;
using Binder = GameLogic.Binder;

/// <summary>Whole runs, from the first step on a floor to the reward.</summary>
public sealed class RunTests : IDisposable
{
    readonly Player m_player = Game.Start();

    public void Dispose() => Game.Stop();

    /// <summary>Lets the run play by itself, and tells how long it took.</summary>
    static float PlayToEnd(float longest = 600)
    {
        var start = Time.Now;
        while (Binder.GameState.ActiveDungeon != null && Time.Now - start < longest) Host.Step(Time.DefaultFixedStep);
        return Time.Now - start;
    }

    [Fact]
    public void The_first_lesson_ends_with_a_sword()
    {
        var director = Game.Play(m_player.Tutorials.TutorialNodes[0]);
        director.PlaysAllFloors = false;
        Assert.InRange(PlayToEnd(), 15, 120);
        Assert.Equal((1, null, 0), (director.FloorsWon, m_player.ActiveDungeonSynced, m_player.Rewards.UnclaimedRewards.Count));
        Assert.NotEmpty(m_player.Characters.ActiveCharacter.ItemInventory.ItemInstances);
    }
}
