/*
 * Moves a tornado along an eased path and, every 0.333 seconds, spins, wounds and pulls those near
 * it; a second effect sends out such tornadoes on a rhythm. Movement comes first in each step, so
 * Whirl searches around the new position. Two dictionaries hold the spin routines that this
 * tornado has started, and a private object marks its stuns. OnPreDestroy uses them to set down
 * whoever is still spinning. The storm does no harm itself: it picks a direction, writes it into
 * the child's parameters and places the child.
 */
using Engine;

namespace GameLogic;

/// <summary>It wanders through the room, whirls about whom it catches, and wears them down.</summary>
public sealed class TornadoAreaEffect : PullingAreaEffect<TornadoAreaEffect.CustomProperties>
{
    const float TickInterval = 0.333f, Reach = 1, ForEver = 10000;
    const int SpinCount = 1000;
    const float SpinDuration = 250;

    /// <summary>
    /// With Spin, a character once caught goes on spinning until he dies or the tornado ends,
    /// wherever he is. With SpinWithinRadiusOnly he is also set down when he is out of reach.
    /// </summary>
    public enum SpinMode { NoSpin = 0, Spin = 1, SpinWithinRadiusOnly = 2 }

    public struct CustomProperties
    {
        public float Radius;
        public float PullForce;
        public float MoveDistance;
        public double DamagePerSecond;

        /// <summary>Its length counts.</summary>
        public Vector3 MoveDirection;
        public Easing.Function MoveEasing;
        public float OwningCharacterManaRegenPerSecond;
        public SpinMode CharacterSpinMode;
        public bool DamageToys;
    }

    readonly Dictionary<Character, Routine> m_spinning = [];
    readonly Dictionary<Toy, Routine> m_spinningToys = [];
    Rhythm m_ticks;
    float m_manaTimer;
    /// <summary>
    /// A new object for each use, so a stun is recognised as this tornado's own and not taken for
    /// that of another one or of an earlier use.
    /// </summary>
    object m_stunSource;

    [AreaEffectKind(AreaEffectType.Tornado)] static AreaEffect Make() => new TornadoAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (m_ticks, m_manaTimer, m_stunSource) = (new(0), 0, new());
    }

    protected override void OnFixedUpdate(float dt)
    {
        // Worked out from the spawn point each time, not added up, so no error gathers. With a
        // direction of length 1, a distance of 10 and an eased value of 0.5 it stands 5 away.
        Tm.Position = SpawnWorldPos + Own.MoveDirection * Own.MoveDistance * Easing.Apply(GetNormalizedLifetime(), Own.MoveEasing);
        if (m_ticks.IsDue(dt, TickInterval)) Whirl();
        if (Own.OwningCharacterManaRegenPerSecond > 0) GiveMana(dt);
    }

    void Whirl()
    {
        FindCharacters();
        if (Own.CharacterSpinMode != SpinMode.NoSpin)
            foreach (var character in Characters)
                if (IsCaught(character)) Spin(character);
        // StopCharacterSpinRoutine removes the entry while the loop runs. Dictionary allows Remove
        // during its own foreach, but an Add there would make it throw.
        foreach (var (character, routine) in m_spinning)
            if (character.IsDead || Own.CharacterSpinMode == SpinMode.SpinWithinRadiusOnly && IsOutOfReach(character)) StopCharacterSpinRoutine(character, routine);

        var source = SourceOf(Properties.FromSkill);
        Wound(source);
        // A blow can end a fight, and with it this tornado.
        if (!IsPlaced) return;

        SpinToys();
        if (Own.DamageToys) HitToys(Tm.Position, Own.Radius, Own.DamagePerSecond * TickInterval, source);
        // Searched anew, because the list dates from before the blows.
        FindCharacters();
        foreach (var character in Characters)
            if (IsCaught(character)) Pull(character, Own.PullForce * Suction(character));
        PullToys(Own.Radius, Own.PullForce);
    }

    void FindCharacters()
    {
        Characters.Clear();
        Room.GetCharactersWithinRadius(Tm.Position, Own.Radius, Characters);
    }

    /// <summary>
    /// Besides enemies, a pet that owns the tornado is caught, though Wound spares whoever is not
    /// hostile. Under Nightmare monsters are neither spun nor pulled, but they are still wounded.
    /// </summary>
    bool IsCaught(Character character) =>
        (IsHostile(character) || character == OwningCharacter && character.IsPet)
        && !(character.IsMonster && Binder.GameState.ActiveDungeon.HasDungeonModifier(DungeonModifierType.Nightmare));

    void Spin(Character character)
    {
        if (!m_spinning.ContainsKey(character))
        {
            character.ExternallyControlled = true;
            m_spinning.Add(character, character.PhysicsBody.StartRoutine(
                character.PhysicsBody.SpinAroundRoutine(SpinCount, SpinDuration, Easing.Function.LINEAR, counterclockwise: true)));
        }
        // Checked apart from the routine, since this runs at each tick: if the stun has ended
        // early while the character still spins, he gets it again.
        if (Binder.BuffSystem.GetBuffFromSource(character, m_stunSource) != null) return;

        Binder.BuffSystem.StartBuff(character, new Buff
        {
            Source = new() { Object = m_stunSource }, AfflictsCondition = CharacterConditionType.Stun, DurationSeconds = ForEver, HudDontShowDuration = true,
            FromSkill = Properties.FromSkill, SourceCharacter = OwningCharacter,
        });
    }

    /// <summary>
    /// The extra Reach of 1 lies beyond the search radius, so that somebody at the edge is not set
    /// down and caught again by turns.
    /// </summary>
    bool IsOutOfReach(Character character) =>
        (character.Position - Tm.Position).ToXzVector3().Length() > Own.Radius + character.GetRadius() + Reach;

    /// <summary>Sets down whom it whirls about.</summary>
    void StopCharacterSpinRoutine(Character character, Routine routine)
    {
        m_spinning.Remove(character);
        // A body that has gone back to the pool has let go by itself.
        if (routine is { IsRunning: true })
        {
            // Control goes back to what IsMovedBySkill says, so a skill that is still moving the
            // character keeps hold of him.
            character.PhysicsBody.StopRoutine(routine);
            (character.ExternallyControlled, character.SpinningAround) = (character.IsMovedBySkill, false);
        }
        // The stun is far too long to wait for, so it is ended here, even if the routine has
        // already stopped.
        if (Binder.BuffSystem.GetBuffFromSource(character, m_stunSource) is { } stun) Binder.BuffSystem.EndBuff(stun);
    }

    void Wound(in DamageSource source)
    {
        // Without an owner the comparison with true fails and the chance is 0.
        var shatterChance = Properties.FromSkill == SkillType.Tornado && OwningCharacter?.IsSetActive(PerkType.SetHarbinger, 1) == true
            ? ConfigGameplay.GetSkillConfig<ConfigSkills.Tornado>(SkillType.Tornado, OwningCharacter).UpgradeShatterChancePct : 0;
        // By index, because a blow can end the tornado and clear Characters. The loop then stops
        // at the new Count, where foreach would throw.
        for (var i = 0; i < Characters.Count; i++)
        {
            if (Characters[i] is not { IsDead: false } target || !IsHostile(target)) continue;

            if (target is { Frozen.IsActive: true, IsMinion: true, IsElite: false } && AttackUtils.Roll(shatterChance))
                Binder.DeathSystem.KillCharacter(target, OwningCharacter, critted: false, instantDestruction: false, source with { Shatter = true });
            if (Hit(target, Own.DamagePerSecond * TickInterval, source)) KillCounter++;
        }
    }

    void SpinToys()
    {
        FindToys(Own.Radius);
        // A toy that already spins is passed over, so it keeps one routine, which runs until
        // OnPreDestroy stops it.
        foreach (var toy in Toys)
            if (toy.PhysicsBody.Object.ActiveInHierarchy && !m_spinningToys.ContainsKey(toy))
                m_spinningToys.Add(toy, toy.PhysicsBody.StartRoutine(toy.PhysicsBody.SpinAroundRoutine(SpinCount, SpinDuration, Easing.Function.LINEAR, counterclockwise: true)));
    }

    /// <summary>That of a hurricane grows towards its centre.</summary>
    float Suction(Character character)
    {
        if (Properties.FromSkill != SkillType.Hurricane) return 1;

        // With a radius of 4 the factor is 25 at the centre and 25 - 16 = 9 at a distance of 4.
        // Max keeps it from falling below 1, as a negative factor would push outwards.
        var (edge, distance) = (Own.Radius + 1, PhysicsUtil.DistBetween(character, Tm.Position));
        return MathF.Max(edge * edge - distance * distance, 1);
    }

    void GiveMana(float dt)
    {
        m_manaTimer -= dt;
        // The timer runs on below 0 while the owner is away, so he gets mana in the step in which
        // he comes back, but nothing for the time he missed.
        if (m_manaTimer > 0 || OwningCharacter is not { } owner || (owner.Position - Tm.Position).ToXzVector3().Length() > Own.Radius) return;

        CmdGainMana.ExecuteStatic(owner, 1, silent: false, PerkType.NONE);
        // A rate of 4 per second gives 0.25 seconds. The caller has checked that the rate is above
        // 0.
        m_manaTimer = 1 / Own.OwningCharacterManaRegenPerSecond;
    }

    protected override void OnPreDestroy()
    {
        foreach (var (character, routine) in m_spinning) StopCharacterSpinRoutine(character, routine);
        foreach (var (toy, routine) in m_spinningToys) toy.PhysicsBody.StopRoutine(routine);
        // An entry left behind would make SpinToys pass over that toy in the next use. The
        // characters' entries have been removed one by one above.
        m_spinningToys.Clear();
    }
}

/// <summary>It sends one tornado after another towards its owner's target.</summary>
public sealed class TornadoStormAreaEffect : AreaEffect<TornadoStormAreaEffect.CustomProperties>
{
    public struct CustomProperties
    {
        /// <summary>With the tornado's own parameters; only its direction is still to come.</summary>
        public AreaEffectProperties ChildTornadoAreaEffectProps;
        public float ChildTornadoMoveDirectionRandomnessArc;
        public float ChildTornadoSpawnDistance;
        public float ChildTornadoSpawnInterval;
        public SkillType FromSkill;
    }

    Rhythm m_ticks;

    [AreaEffectKind(AreaEffectType.TornadoStorm), AreaEffectKind(AreaEffectType.TornadoFire)] static AreaEffect Make() => new TornadoStormAreaEffect();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        m_ticks = new(0);
    }

    protected override void OnFixedUpdate(float dt)
    {
        if (!m_ticks.IsDue(dt, Own.ChildTornadoSpawnInterval)) return;

        // An arc of 30 turns the aim by anything from -15 to 15 degrees.
        var halfArc = Own.ChildTornadoMoveDirectionRandomnessArc / 2;
        var aim = OwningCharacter.TargetCharacter is { } target ? Tm.Position.XzVector3DirectionTo(target.Position) : OwningCharacter.Facing;
        var direction = Vector3.Transform(aim, Rotations.Euler(0, Binder.EngineRandom.Range(-halfArc, halfArc), 0));
        var child = Own.ChildTornadoAreaEffectProps;
        // The parameters must already hold a TornadoAreaEffect.CustomProperties, or the cast
        // throws. Everything but the direction is taken over as it is.
        child.CustomProperties = (TornadoAreaEffect.CustomProperties)child.CustomProperties with { MoveDirection = direction };
        Place(AreaEffectType.Tornado, OwningCharacter, Tm.Position + direction * Own.ChildTornadoSpawnDistance, child);
    }
}
