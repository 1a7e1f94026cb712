using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>Pushes a toy, or pulls it.</summary>
/// <param name="explosion">Its speed only falls, instead of ebbing for a moment first.</param>
public sealed class CmdPushToy(Toy toy, Vector3 pushVelocity, CmdPushToy.InteractionMode mode, bool explosion) : IGameplayCommand
{
    public enum InteractionMode { Push = 0, Pull = 1 }

    public InteractionMode Mode => mode;

    public IEnumerator ExecuteRoutine()
    {
        if (!toy.Active || pushVelocity.LengthSquared() < 1e-10f || !toy.Config.CanBePushed) yield break;

        var motion = new PushMotion(pushVelocity / ConfigToys.DefaultMass, explosion);
        while (motion.Next())
        {
            toy.Velocity = motion.Velocity;
            yield return Wait.FixedStep;
        }
        toy.Velocity = Vector3.Zero;
    }

    /// <summary>Ends a push before its time, so that another can take its place.</summary>
    public static void Stop(Toy toy, Routine push)
    {
        if (!push.IsRunning) return;

        Binder.CommandProcessor.StopCommand(toy.PhysicsBody, push);
        toy.Velocity = Vector3.Zero;
    }
}

/// <summary>Away from a point, all toys around it.</summary>
public static class CmdPushToys
{
    public static void ExecuteStatic(Vector3 position, float radius, float pushForce, CmdPushToy.InteractionMode mode)
    {
        var toys = ListPool<Toy>.Get();
        Binder.GameState.ActiveDungeon.ActiveRoom.GetToysWithinRadius(position, radius, toys);
        foreach (var toy in toys)
            Binder.CommandProcessor.ExecuteToySpecific(toy, new CmdPushToy(toy, position.XzVector3DirectionTo(toy.Tm.Position) * pushForce, mode, explosion: true));
        ListPool<Toy>.Return(toys);
    }
}
