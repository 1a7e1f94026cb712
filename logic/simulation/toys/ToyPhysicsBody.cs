/*
 * Reports characters that touch a toy and moves the toy by the velocity a push gave it.
 * OnInstantiate builds the mover and the trigger once, when the toy is created; OnInitialize fits
 * them to the toy's type at each spawn, so the toy's Properties must be set before it. A touch
 * passes the cooldown and the search for a living character, then goes through TriggerContact to
 * Toy.OnContact.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>Feels who touches a toy, and moves it when it is pushed.</summary>
public sealed class ToyPhysicsBody : Component, ITriggerEnter, ITriggerStay
{
    const float Lift = 0.1f;

    /// <summary>
    /// One timer for the toy, not one per character: a touch by one holds off touches by the others
    /// too.
    /// </summary>
    readonly ManualTimer m_contactCooldownTimer = new();

    public delegate void Contact(Character character, SkillType withSkill);

    /// <summary>Somebody has touched or broken it.</summary>
    public event Contact OnContact;

    public Toy AttachedToy { get; private set; }
    public Transform Tm => Transform;
    public SphereCollider TriggerCollider { get; private set; }

    /// <summary>Only while it is pushed.</summary>
    public Mover MovementController { get; private set; }

    public void OnInstantiate(Toy attachedToToy)
    {
        AttachedToy = attachedToToy;
        MovementController = Object.Add(new Mover { Enabled = false });
        MovementController.Center = new Vector3(0, MovementController.Radius + Lift, 0);
        TriggerCollider = Object.Add(new SphereCollider { IsTrigger = true, Enabled = false });
        // Subscribed here and not in OnInitialize, which runs at each reuse from the pool and
        // would add the handler again.
        OnContact += attachedToToy.OnContact;
    }

    public void OnInitialize()
    {
        var config = AttachedToy.Config;
        MovementController.Radius = MovementController.Height = TriggerCollider.Radius = config.Radius;
        // With a mask of 0 the trigger senses nobody, so such a toy is set off only by a direct
        // call of TriggerContact.
        TriggerCollider.SensedLayers = config.IsProximityActivated ? Layers.AllCharactersLayerMask : 0;
        TriggerCollider.Enabled = true;
        m_contactCooldownTimer.Initialize(config.Cooldown);
        // Ended at once, or the first touch after a spawn would have to wait out a whole cooldown.
        m_contactCooldownTimer.End();
    }

    /// <summary>
    /// Does not look at the cooldown itself, so a direct call works while it runs. A type without a
    /// ContactAllowedForCharacter rule yields null, which is not false and lets the contact
    /// through. A refused contact returns before the reset and starts no cooldown.
    /// </summary>
    public void TriggerContact(Character character, SkillType withSkill)
    {
        if (AttachedToy.Config.ContactAllowedForCharacter?.Invoke(AttachedToy, character, withSkill) == false) return;

        m_contactCooldownTimer.Reset();
        OnContact?.Invoke(character, withSkill);
    }

    /// <summary>Turns a toy that can be pushed a number of times about itself.</summary>
    public IEnumerator SpinAroundRoutine(int totalSpinCount, float totalDuration, Easing.Function easing, bool counterclockwise)
    {
        if (!AttachedToy.Config.CanBePushed) yield break;

        // Degrees in all: 2 spins counterclockwise give -720.
        var angle = totalSpinCount * (counterclockwise ? -360 : 360);
        var start = Tm.Rotation;
        var timer = new ManualTimer(totalDuration);
        while (!timer.Idle)
        {
            var share = Easing.Apply(timer.GetNormalizedProgress(), easing);
            // Turned from the starting rotation each time, not from the last step, so rounding
            // errors do not add up.
            Tm.Rotation = Rotations.Euler(0, share * angle, 0) * start;
            timer.Tick(Time.FixedStep);
            yield return Wait.FixedStep;
        }
    }

    public void OnTriggerEnter(Collider other) => OnTriggerStay(other);

    public void OnTriggerStay(Collider other)
    {
        // Whoever stays on the toy touches it again once the cooldown is over. A toy already back
        // in the pool has no Properties and is left alone.
        if (!m_contactCooldownTimer.Idle || AttachedToy.IsCleanedUp) return;
        if (ProcessCollider(other) is { } character) TriggerContact(character, SkillType.NONE);
    }

    /// <summary>The living character behind a collider, if any.</summary>
    public static Character ProcessCollider(Collider collider) => collider.Object.Get<PhysicsBody>()?.AttachedCharacter is { IsDead: false } character ? character : null;

    protected override void OnFixedStep()
    {
        m_contactCooldownTimer.Tick(Time.FixedStep);
        if (!AttachedToy.Active) return;

        // Compares squares, so the toy counts as pushed from a speed of 0.00001.
        var isPushed = AttachedToy.Velocity.LengthSquared() >= 1e-10f;
        MovementController.Enabled = isPushed;
        if (!isPushed) return;

        var step = AttachedToy.Velocity * Time.FixedStep;
        // Looks for ground half a unit above the place the step leads to. Without any, the toy
        // stops at the edge but keeps its velocity.
        if (!PhysicsUtil.IsAboveGround(Tm.Position + new Vector3(0, 0.5f, 0) + step)) return;
        MovementController.Move(step);
        // Takes back any height that the mover gave it.
        Tm.Position = Tm.Position with { Y = 0 };
    }
}
