/*
 * Keeps up a tower's beams: one to the target, and forks that leap on from enemy to enemy.
 * HoldBeams finds the beams that still stand, has Fork add more up to the perk's strength, and
 * then renews or destroys them as IsHeld decides. A renewal lasts only a little longer than one
 * attack, so beams run out when HoldBeams is no longer called.
 */
using static GameLogic.Casting;

namespace GameLogic;

partial class TowerAttackSkill
{
    /// <summary>How much longer a beam may grow than where it began, and last than an attack.</summary>
    const float Patience = 1.05f;

    /// <summary>
    /// The owner gives element, damage, rate and range, while the beam leaves from the other
    /// character, which for a fork is an enemy. Its muzzle is therefore measured on that one.
    /// </summary>
    public static Beam SpawnBeam(Character owner, Character from, Character to)
    {
        var (element, muzzle) = (owner.Template.Element, ConfigGameplay.GetBeamSpawnHeightAndDistance(Dungeon, from));
        return Beam.Cast(owner, new()
        {
            Type = element switch { ElementType.Void => BeamType.Void, ElementType.Frost => BeamType.Ice, _ => BeamType.Fire },
            RadiusBase = ConfigOf(owner).BeamRadius,
            SpawnHeight = muzzle.X,
            SpawnDistance = muzzle.Y,
            DamagePerHitBase = owner.GetWeaponDamage(),
            DamageTickInterval = owner.GetAttackDuration(),
            CanCriticalHit = true,
            FromWeapon = true,
            AutoTargetCharacter = true,
            DefaultRange = owner.GetAttackRange(),
            Element = element,
        }, to, from);
    }

    /// <summary>The first beam goes to the target, each other one from the end of the last. All go out unless they are held on.</summary>
    static void HoldBeams(Character c, Character target, float range, float attackDuration)
    {
        // The perk's strength is the largest number of beams, the first included. At zero it
        // returns before anything is taken from the pools.
        var most = c.Strength(PerkType.TowerAttackBeam);
        if (most <= 0) return;

        var (beams, reached) = (ListPool<Beam>.Get(), HashSetPool<Character>.Get());
        CurrentRoom.GetBeamsFromCharacter(c, beams);
        if (beams.Count == 0) beams.Add(SpawnBeam(c, c, target));
        // Both ends of the standing beams are collected, so that Fork does not pick them as new
        // targets.
        foreach (var beam in beams)
        {
            if (beam.IntermediateSourceCharacter != null) reached.Add(beam.IntermediateSourceCharacter);
            if (beam.FixedTargetCharacter != null) reached.Add(beam.FixedTargetCharacter);
        }
        Fork(c, beams, reached, most);
        // Fork has already added its beams to the list, so new ones get their timer here too. An
        // attack of 1 second gives 1.05.
        for (var i = 0; i < beams.Count; i++)
        {
            if (IsHeld(c, target, beams[i], isFirst: i == 0, range)) beams[i].AutoDestroyTimer = attackDuration * Patience;
            else beams[i].Destroy();
        }
        // Both go back to their pools and must not be used after this.
        ListPool<Beam>.Return(beams);
        HashSetPool<Character>.Return(reached);
    }

    static void Fork(Character c, List<Beam> beams, HashSet<Character> reached, int most)
    {
        // Needs at least one beam in the list, which HoldBeams sees to.
        var previous = beams[0];
        // With one beam and a strength of 3, two forks follow: from the target to A, then from A
        // to B.
        for (var end = previous.FixedTargetCharacter; end != null && beams.Count < most;)
        {
            // The range counts from the end of the last beam, not from the tower. With nobody new
            // in it, the chain ends early.
            if (CurrentRoom.GetClosestEnemyCharacterWithinRadius(end.Position, ConfigOf(c).BeamForkRange, lineOfSight: false, c, reached) is not { } next) return;

            var fork = SpawnBeam(c, end, next);
            fork.ParentBeam = previous;
            beams.Add(fork);
            reached.Add(end);
            reached.Add(next);
            // Rolled only when a fork is made, not when it is renewed.
            if (c.Has(PerkType.TowerPanicBeam) && AttackUtils.Roll(ConfigPerks.GetPerkConfig(PerkType.TowerPanicBeam).ProcChance))
                Affliction.Start(CharacterConditionType.Panicked, next, c);
            (previous, end) = (fork, next);
        }
    }

    static bool IsHeld(Character c, Character target, Beam beam, bool isFirst, float range)
    {
        if (!beam.IsActive) return false;
        if (isFirst) return !target.IsDead && PhysicsUtil.DistBetween(c, target) < range * Patience;
        // A fork falls with its parent beam, or when the enemy at either end dies.
        if (beam is not { ParentBeam.IsActive: true, IntermediateSourceCharacter: { IsDead: false } from, FixedTargetCharacter: { IsDead: false } to }) return false;
        // The slack keeps a fork from breaking at the very edge: a range of 4 holds below 4.2.
        return PhysicsUtil.DistBetween(from, to) < ConfigOf(c).BeamForkRange * Patience;
    }
}
