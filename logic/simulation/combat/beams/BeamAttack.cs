/*
 * Runs a beam attack as a routine: it resets the attack timer, waits out the wind-up, casts the
 * beam and then keeps it alive, turning the character to its target at each fixed step. The loop
 * has no end of its own. CmdEndBeamAttack ends it by stopping the character's AttackRoutine,
 * destroying its beams and announcing the end.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>An attack with a beam that lasts until it is stopped.</summary>
public sealed class CmdStartBeamAttack(Character sourceCharacter, Vector3 targetWorldPt) : IGameplayCommand
{
    const float StartTimeNormalized = 0.3333f, RecoilInterval = 0.25f;

    public Vector3 TargetWorldPt => targetWorldPt;

    public IEnumerator ExecuteRoutine()
    {
        sourceCharacter.ResetAttackTimer();
        AttackPerks.CountAttack(sourceCharacter);
        Binder.EventBus.CharacterBeamAttackStarted(sourceCharacter);
        // An attack of 0.9 seconds casts its beam after about 0.3.
        yield return TimeUtil.WaitForFixedSeconds(sourceCharacter.GetAttackDuration() * StartTimeNormalized);

        var beam = Beam.Cast(sourceCharacter, new()
        {
            RadiusBase = 0.1f, SpawnHeight = 1, DamagePerHitBase = sourceCharacter.GetWeaponDamage(), DamageTickInterval = 0.5f, AutoTargetCharacter = true,
        });
        var id = beam.Id;
        for (var lastRecoil = 0f; ; )
        {
            // The timer is refilled at each step for as long as the object still has the id it was
            // cast with; under another id it is left alone.
            if (beam.Id == id) beam.AutoDestroyTimer = Beam.AUTO_DESTROY_CHECK_INTERVAL;
            if (sourceCharacter.TargetCharacter is { } target)
            {
                if (Time.FixedNow - lastRecoil >= RecoilInterval)
                {
                    AttackUtils.TryRecoil(sourceCharacter, target.Position);
                    lastRecoil = Time.FixedNow;
                }
                // Passes the present velocity back unchanged, so that only the facing turns.
                CmdSetCharacterVelocityAndFacing.ExecuteStatic(sourceCharacter, sourceCharacter.Velocity, sourceCharacter.Position.XzVector3DirectionTo(target.Position));
            }
            yield return Wait.FixedStep;
        }
    }
}

public static class CmdEndBeamAttack
{
    public static void ExecuteStatic(Character c)
    {
        // The routine stops first, so that its loop takes no further step once the beams are gone.
        Binder.CommandProcessor.StopCommand(c.PhysicsBody, c.AttackRoutine);
        Binder.GameState.ActiveDungeon.ActiveRoom.DestroyAllBeamsFromCharacter(c);
        Binder.EventBus.CharacterBeamAttackEnded(c);
    }
}
