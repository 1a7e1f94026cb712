using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static CommandProcessor CommandProcessor { get; set; }
}

/// <summary>Something that happens in a fight and may take its time. It changes only the running dungeon.</summary>
public interface IGameplayCommand
{
    IEnumerator ExecuteRoutine();
}

/// <summary>
/// Runs commands that span frames or start late: on their own, or bound to a character or toy, with which they end.
/// Each call gives a handle to wait for or to stop, and none when the command has already ended.
/// </summary>
public sealed class CommandProcessor(Component unboundOwner)
{
    public Routine Execute(IGameplayCommand cmd, float delay = 0) => unboundOwner.StartRoutine(Run(cmd, delay));
    public Routine ExecuteCharacterSpecific(Character character, IGameplayCommand cmd, float delay = 0) => ExecuteOn(character.PhysicsBody, cmd, delay);
    public Routine ExecuteToySpecific(Toy toy, IGameplayCommand cmd, float delay = 0) => ExecuteOn(toy.PhysicsBody, cmd, delay);

    /// <summary>Stops a command by the handle that its caller kept; null and ended ones are fine.</summary>
    public void StopCommand(Component owner, Routine routine) => owner.StopRoutine(routine);

    static Routine ExecuteOn(Component body, IGameplayCommand cmd, float delay) => body.Object.ActiveInHierarchy ? body.StartRoutine(Run(cmd, delay)) : null;

    static IEnumerator Run(IGameplayCommand cmd, float delay)
    {
        if (delay > 0)
        {
            // Each frame counts as one step of the fight, so a slowed fight delays its commands too.
            var timer = new ManualTimer(delay);
            while (!timer.Idle)
            {
                timer.Tick(Time.FixedStep);
                yield return null;
            }
        }
        var steps = cmd.ExecuteRoutine();
        while (steps.MoveNext()) yield return steps.Current;
    }
}
