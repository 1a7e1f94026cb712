/*
 * Checks projectiles and beams: whom they strike, for how much, in what order, and when they
 * disappear. The hero stands at the origin and most targets ahead of him along Z; m_hits collects
 * the damage in the order it is dealt. Throw gives projectiles one common speed, so their place
 * can be told from the number of steps. Archer and beam attack go through the command processor,
 * while the other tests create the projectile or beam directly.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

public sealed class FlyingTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;
    readonly List<(Character Target, double Amount)> m_hits = [];

    public FlyingTests()
    {
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_hero.CurrentHp = m_hero.GetMaxHp();
        Binder.EventBus.OnCharacterDealtDamage += hit => m_hits.Add((hit.Target, hit.Amount));
    }

    Character Zombie(float x, float z)
    {
        var zombie = m_test.Add(CharacterType.Minion, x, z);
        // Enough to survive the hits dealt here, and a round number from which any loss is easy to
        // see.
        zombie.CurrentHp = 1000;
        return zombie;
    }

    static Projectile Throw(Character owner, IProjectilePath path, Projectile.ProjectileProperties props)
    {
        (props.Speed, props.MaxLifetime, props.ProjectileRadius) = (10, 3, 0.3f);
        return Projectile.Throw(owner, path, props);
    }

    [Fact]
    public void An_arrow_finds_its_target_past_others_and_only_hurts_that_one()
    {
        // Heroes may dodge; a zombie does not.
        var archer = m_test.Add(CharacterType.Minion, 0, 10, team: 0, yaw: 180, id: "GobboFire002");
        var target = Zombie(0, 2);
        Zombie(0, 6);
        archer.AttackRoutine = Binder.CommandProcessor.ExecuteCharacterSpecific(archer, new CmdAttackRanged(archer, target, Vector3.Zero));
        TestRoom.Steps(100);
        Assert.Equal([target], m_hits.Select(hit => hit.Target));
        Assert.True(m_hits[0].Amount > 1);
        Assert.Empty(m_test.Room.ActiveProjectiles);
        Assert.Equal((null, false), (archer.AttackRoutine, archer.IsAttacking));
    }

    [Fact]
    public void A_bolt_whose_target_dies_ends_where_that_stood()
    {
        var (first, behind) = (Zombie(0, 6), Zombie(0, 7));
        var bolt = Throw(m_hero, new ProjectilePath.Tracked { SpawnWorlPt = new(0, 1, 0), TargetTm = first.PhysicsBody.Tm }, new() { Damage = 10 });
        TestRoom.Steps(5);
        CmdKillCharacter.ExecuteStatic(first, m_hero, false, true, DamageSource.NONE);
        // After 13 steps the bolt has flown about 3.9 and is still on its way to where the dead
        // target stood.
        TestRoom.Steps(8);
        Assert.InRange(bolt.Transform.Position.Z, 3, 5.5f);
        // 23 steps would carry it to 6.9, up against the zombie at 7. It must end at 6 instead and
        // hurt nobody.
        TestRoom.Steps(10);
        Assert.Empty(m_hits);
        Assert.Empty(m_test.Room.ActiveProjectiles);
        Assert.Equal(1000, behind.CurrentHp);
    }

    [Fact]
    public void A_spear_goes_through_all_and_loses_half_its_force_at_the_first()
    {
        Character[] row = [Zombie(0, 3), Zombie(0, 5), Zombie(0, 7)];
        Throw(m_hero, new ProjectilePath.Vector { SpawnWorlPt = new(0, 1, 0), Direction = Vector3.UnitZ },
            new() { Damage = 100, DamageModifierAfterFirstContact = -50, RequireUniqueNonGroundContacts = true });
        TestRoom.Steps(40);
        // The loss of 50% applies once, after the first contact, and does not pile up: the third
        // zombie takes 50, not 25.
        Assert.Equal([(row[0], 100), (row[1], 50), (row[2], 50)], m_hits);
    }

    [Fact]
    public void A_bomb_flies_in_a_bow_and_hurts_its_target_and_less_those_around()
    {
        var (target, beside, far) = (Zombie(0, 10), Zombie(1.2f, 10), Zombie(5, 10));
        var bomb = Throw(m_hero, new ProjectilePath.Curve { SpawnWorlPt = new(0, 1, 0), TargetWorldPt = new(0, 1, 10), Height = 4 },
            new() { Damage = 100, AreaEffectRadius = 2, AreaEffectSecondaryTargetDamageOverride = 30, DestroyAfterContact = true });
        TestRoom.Steps(16);
        // 16 steps cover 4.8 of the 10, about the middle. With Height 4 the path rises by 2 there,
        // from 1 to 3.
        Assert.Equal(3, bomb.Transform.Position.Y, 0.1);
        TestRoom.Steps(25);
        // The zombie 1.2 away is inside the radius of 2 and takes the secondary damage, while the
        // one 5 away is not. The order of the hits does not matter here.
        Assert.Equivalent(new[] { (target, 100d), (beside, 30d) }, m_hits);
        Assert.Equal(1000, far.CurrentHp);
    }

    [Fact]
    public void A_bouncing_bolt_strikes_one_after_the_other_and_some_twice()
    {
        Character[] pack = [Zombie(0, 4), Zombie(3, 6), Zombie(-3, 6)];
        // The route is given as indices into the pack: 0, 2, 2, 0. The same target may follow
        // itself, and zombie 1, which is not on the route, must stay unhurt.
        Throw(m_hero, new ProjectilePath.TrackedMultiple { SpawnWorlPt = new(0, 1, 0), TargetTms = [.. new[] { 0, 2, 2, 0 }.Select(i => pack[i].PhysicsBody.Tm)] },
            new() { Damage = 10, ContactStepInterval = 0.01f });
        TestRoom.Steps(90);
        Assert.Equal([pack[0], pack[2], pack[2], pack[0]], m_hits.Select(hit => hit.Target));
        Assert.Empty(m_test.Room.ActiveProjectiles);
    }

    [Fact]
    public void What_lands_on_several_pieces_of_floor_strikes_once_and_again_where_it_bounces()
    {
        // Four pieces of floor lie in the same place, so the projectile meets several at once.
        // That must count as one landing.
        for (var piece = 0; piece < 4; piece++) TestRoom.Box(Layers.GROUND, new(0, -0.5f, 0), new(20, 1, 20));
        var zombie = Zombie(0, 2);
        Throw(m_hero, new ProjectilePath.Vector
        {
            SpawnWorlPt = new(0, 5, 0), Direction = Vector3.Normalize(new(0, -1, 0.2f)),
            BounceCountMax = 1, BounceRequiresGroundTouch = true, BounceRestitution = 0.6f, GravityFactor = 1, OnlyApplyGravityAfterFirstBounce = true,
        }, new() { Damage = 10, AreaEffectRadius = 6, ContactsWithGround = true, IgnoreNonGroundContacts = true });
        TestRoom.Steps(25);
        Assert.Equal([(zombie, 10)], m_hits);
        TestRoom.Steps(60);
        Assert.Equal([(zombie, 10), (zombie, 10)], m_hits);
    }

    [Fact]
    public void An_axe_comes_back_to_who_threw_it()
    {
        // With Return set, a contact turns the axe round where DestroyAfterContact alone would end
        // it.
        Throw(m_hero, new ProjectilePath.Vector { SpawnWorlPt = new(0, 1, 0), Direction = Vector3.UnitZ }, new() { Damage = 10, DestroyAfterContact = true, Return = true });
        Zombie(0, 4);
        // By now it could have flown 4.2, enough to meet the zombie at 4 and turn back.
        TestRoom.Steps(14);
        var axe = Assert.Single(m_test.Room.ActiveProjectiles);
        Assert.True(axe.IsOnReturn);
        TestRoom.Steps(20);
        Assert.Empty(m_test.Room.ActiveProjectiles);
    }

    [Fact]
    public void A_beam_strikes_all_on_its_way_and_goes_out_when_nobody_holds_it()
    {
        var (target, between, beside) = (Zombie(0, 8), Zombie(0, 4), Zombie(3, 4));
        var props = new Beam.BeamProperties { RadiusBase = 0.3f, SpawnHeight = 1, DamagePerHitBase = 10, DamageTickInterval = 0.3f, HitSecondaryTargets = true };
        var beam = Beam.Cast(m_hero, props, target);
        // The child is cast on the same target, strikes no others, and depends on the first beam
        // through ParentBeam.
        var child = Beam.Cast(m_hero, props with { HitSecondaryTargets = false }, target, between);
        child.ParentBeam = beam;
        for (var i = 0; i < 20; i++)
        {
            // Both timers have to be renewed at each step, as a beam goes out by itself after this
            // quarter of a second.
            beam.AutoDestroyTimer = child.AutoDestroyTimer = 0.25f;
            TestRoom.Steps(1);
        }
        // 0.6 seconds hold two ticks of 0.3. The target takes two from each beam; the zombie
        // between takes two from the first beam only.
        Assert.Equal((4, 2), (m_hits.Count(hit => hit.Target == target), m_hits.Count(hit => hit.Target == between)));
        Assert.Equal(1000, beside.CurrentHp);

        // It follows its target; and whoever hangs on a beam ends with it.
        (target.PhysicsBody.Tm.Position, beam.AutoDestroyTimer, child.AutoDestroyTimer) = (new(6, 0, 8), 0.25f, 9);
        // Clears the wait between ticks, so the beam can strike on its new line before it goes
        // out.
        beam.ResetContactTimer(0);
        // 8 steps are 0.24 seconds, just short of 0.25, so both beams still burn. Two more steps
        // end the first, and the child goes with it although its own timer had 9 seconds.
        TestRoom.Steps(8);
        Assert.Equal(2, m_test.Room.ActiveBeams.Count);
        Assert.True(beside.CurrentHp < 1000);
        TestRoom.Steps(2);
        Assert.Empty(m_test.Room.ActiveBeams);
    }

    [Fact]
    public void A_beam_attack_lasts_until_it_is_ended()
    {
        var zombie = Zombie(0, 4);
        m_hero.TargetCharacter = zombie;
        m_hero.AttackRoutine = Binder.CommandProcessor.ExecuteCharacterSpecific(m_hero, new CmdStartBeamAttack(m_hero, zombie.Position));
        TestRoom.Steps(150);
        // About 4.5 seconds of beam; the range leaves room for when the first tick falls.
        Assert.InRange(m_hits.Count, 5, 9);
        CmdEndBeamAttack.ExecuteStatic(m_hero);
        // Ending the attack takes effect at once, without another step.
        Assert.Equal((false, 0), (m_hero.IsAttacking, m_test.Room.ActiveBeams.Count));
    }
}
