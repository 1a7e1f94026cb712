/*
 * Places area effects directly, without a skill, and checks their damage, conditions, pull and
 * end. The constructor puts a hero at the origin and records each direct hit in m_hits. Tests add
 * zombies, call Place with the settings of one effect, advance the room by steps and compare the
 * hits and states. xUnit creates the class anew for each case, so the list starts empty.
 */
using System.Numerics;
using static GameLogic.AreaEffectType;
using static GameLogic.CharacterConditionType;
using Binder = GameLogic.Binder;

public sealed class AreaTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;
    readonly List<(Character Target, double Amount)> m_hits = [];

    public AreaTests()
    {
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_hero.CurrentHp = m_hero.GetMaxHp();
        Binder.EventBus.OnCharacterDealtDamage += hit =>
        {
            // Damage from buffs such as burning is left out, so the list shows only what the
            // effect itself deals. Amounts are rounded so that they can be compared with whole
            // numbers.
            if (!hit.From.Buff) m_hits.Add((hit.Target, Math.Round(hit.Amount)));
        };
    }

    Character Zombie(float x, float z)
    {
        var zombie = m_test.Add(CharacterType.Minion, x, z);
        zombie.CurrentHp = 1000;
        return zombie;
    }

    /// <summary>
    /// The hero owns the effect, and unless told otherwise it lies 6 ahead of him, so he stands
    /// outside the small zones.
    /// </summary>
    AreaEffect Place(AreaEffectType type, object custom, float lifetime = 2, float x = 0, float z = 6) =>
        AreaEffect.Place(type, m_hero, new(x, 0, z), new() { MaxLifetime = lifetime, CustomProperties = custom });

    /// <summary>
    /// The array lists the expected hits in order. At 100 damage per second, a hit of 50 is worth
    /// half a second and one of 33 a third, rounded. The web deals none. The high debuff chance
    /// takes luck out of the check for the condition.
    /// </summary>
    public static TheoryData<AreaEffectType, object, double[], CharacterConditionType> Zones => new()
    {
        { Bane, new BaneAreaEffect.CustomProperties { DamagePerSecond = 100, DebuffProcChancePerSecond = 100, LifetimeMin = 1.2f, LifetimeFadeDuration = 0.4f, Radius = 2 }, [50, 50], Poisoned },
        { FireWall, new FireWallAreaEffect.CustomProperties { DamagePerSecond = 100, DebuffProcChancePerSecond = 100, LifetimeMin = 0.8f, Radius = 2 }, [30, 30, 30], Burning },
        { FireSpot, new FireSpotAreaEffect.CustomProperties { DamagePerSecond = 100, DebuffProcChancePerSecond = 100, Radius = 2 }, [50, 50, 50], Burning },
        { FrozenPool, new FrozenPoolAreaEffect.CustomProperties { DamagePerSecond = 100, DebuffProcChancePerSecond = 100, Radius = 2 }, [75, 75], Slowed },
        { Web, new WebAreaEffect.CustomProperties { Radius = 2 }, [], Slowed },
        { Inferno, new InfernoAreaEffect.CustomProperties { BaseDamagePerSecond = 100, FromSkill = SkillType.Inferno, Radius = 2 }, [33, 33, 33, 33, 33, 33], Burning },
    };

    [Theory]
    [MemberData(nameof(Zones))]
    public void A_zone_hurts_and_afflicts_who_stands_in_it_until_it_ends(AreaEffectType type, object custom, double[] hits, CharacterConditionType condition)
    {
        var (inside, outside) = (Zombie(0, 6), Zombie(6, 6));
        Place(type, custom);
        TestRoom.Steps(66);
        // The whole sequence is compared, so an extra hit, a missing one or a hit on the zombie
        // outside fails.
        Assert.Equal(hits.Select(hit => (inside, hit)), m_hits);
        Assert.Equal((true, false), (inside.GetCondition(condition).IsActive, outside.GetCondition(condition).IsActive));
        // The zone afflicts again and again, but this must renew one buff and not pile up several.
        Assert.Single(inside.Buffs);
        TestRoom.Steps(4);
        Assert.Empty(m_test.Room.ActiveAreaEffects);
    }

    [Fact]
    public void Two_lines_of_a_trail_burn_nobody_twice_and_touch_who_stands_at_an_end()
    {
        // The first zombie stands within both lines, the second only at the end of the first, 2
        // away from the nearest end of the other and so beyond its end radius of 1.
        var (onLine, atEnd, beside) = (Zombie(0, 3), Zombie(0, 6), Zombie(3, 3));
        DebuffTrailAreaEffect.CustomProperties Line(float from, float to) => new()
        {
            DebuffSourceObj = this, DebuffProcChancePerSecond = 100, LineRadius = 0.5f, EndPointRadius = 1, StartWorldPt = new(0, 0, from), EndWorldPt = new(0, 0, to),
        };
        Place(FireTrail, Line(0, 6));
        Place(FireTrail, Line(4, 0));
        TestRoom.Steps(3);
        // Who stands in both lines gets the same two hits as who is touched by one, so overlapping
        // lines with a common source do not add up.
        Assert.Equal((2, 2, 0), (m_hits.Count(hit => hit.Target == onLine), m_hits.Count(hit => hit.Target == atEnd), m_hits.Count(hit => hit.Target == beside)));
        Assert.Equal((1, 1, 0), (onLine.Burning.ActiveCount, atEnd.Burning.ActiveCount, beside.Burning.ActiveCount));
    }

    [Fact]
    public void A_bomb_goes_off_once_whatever_ends_it_and_an_explosion_at_once()
    {
        var zombie = Zombie(1, 6);
        Place(Explosion, new ExplosionAreaEffect.CustomProperties { Damage = 10, Radius = 2 });
        Place(VoidBomb, new VoidBombAreaEffect.CustomProperties { Damage = 20, Radius = 2, Delay = 0.5f });
        TestRoom.Steps(2);
        Assert.Equal([(zombie, 10)], m_hits);
        TestRoom.Steps(20);
        Assert.Equal([(zombie, 10), (zombie, 20)], m_hits);

        // The delay of 9 cannot run out here. Destroying the effect sets the bomb off, so its
        // damage comes from the end and not from the timer.
        Place(VoidBomb, new VoidBombAreaEffect.CustomProperties { Damage = 30, Radius = 2, Delay = 9 });
        m_test.Room.DestroyAllAreaEffects();
        Assert.Equal((zombie, 30), m_hits[^1]);
        Assert.Empty(m_test.Room.ActiveAreaEffects);
    }

    [Fact]
    public void Lightning_strikes_one_at_a_time_and_stuns()
    {
        Character[] pack = [Zombie(-1, 6), Zombie(1, 6)];
        // Equal bounds make the interval fixed: a lifetime of 2 with a strike each 0.5 gives the
        // four hits below.
        Place(LightningStorm, new LightningStormAreaEffect.CustomProperties { DamagePerStrike = 10, Radius = 3, StrikeInterval = new(0.5f, 0.5f) });
        TestRoom.Steps(60);
        Assert.Equal(4, m_hits.Count);
        // Which zombie is struck is left open, so being stunned is compared with having been hit.
        Assert.All(pack, zombie => Assert.Equal(m_hits.Any(hit => hit.Target == zombie), zombie.Stunned.IsActive));
    }

    /// <summary>
    /// The number is how often the blast of 10 at the end hits the near zombie: once for those with
    /// end damage, else not at all.
    /// </summary>
    public static TheoryData<AreaEffectType, object, int> Pulls => new()
    {
        { Vacuum, new VacuumAreaEffect.CustomProperties { PullForce = 4, Radius = 5 }, 0 },
        { Implosion, new ImplosionAreaEffect.CustomProperties { PullForce = 4, Radius = 5, Damage = 10, KnockbackForce = 10 }, 1 },
        { Vortex, new VortexAreaEffect.CustomProperties { PullForce = 4, Radius = 5, EnemiesTrappedMax = 9, ImplosionDamage = 10, ImplosionKnockbackForce = 10 }, 1 },
        { Tornado, new TornadoAreaEffect.CustomProperties { PullForce = 4, Radius = 5, CharacterSpinMode = TornadoAreaEffect.SpinMode.Spin }, 0 },
    };

    [Theory]
    [MemberData(nameof(Pulls))]
    public void What_pulls_draws_all_near_and_sets_them_free_at_its_end(AreaEffectType type, object custom, int hits)
    {
        var (near, center, far) = (Zombie(3, 6), Zombie(0, 6), Zombie(9, 6));
        Place(type, custom, lifetime: 1);
        TestRoom.Steps(30);
        // From x 3 the zombie must have come closer without being dragged past the centre at x 0.
        // The far one, 9 away with a radius of 5, must not move at all.
        Assert.InRange(near.Position.X, 0, 2.5f);
        Assert.Equal(9, far.Position.X);
        TestRoom.Steps(60);
        Assert.Equal(hits, m_hits.Count(hit => hit.Target == near && hit.Amount == 10));
        // The zombie at the centre is checked too, as it is held although there is no direction to
        // pull it in.
        Assert.All([near, center], zombie => Assert.Equal(
            (false, false, false, false), (zombie.ExternallyControlled, zombie.SpinningAround, zombie.Stunned.IsActive, zombie.Trapped.IsActive)));
    }

    [Fact]
    public void A_vortex_holds_the_first_two_without_a_pause()
    {
        Character[] pack = [Zombie(0, 5), Zombie(0, 6), Zombie(0, 7)];
        var starts = 0;
        Binder.EventBus.OnBuffStarted += (_, _) => starts++;
        Place(Vortex, new VortexAreaEffect.CustomProperties { PullForce = 1, Radius = 5, EnemiesTrappedMax = 2, DamagePerSecond = 30 });
        TestRoom.Steps(40);
        Assert.Equal([true, true, false], pack.Select(zombie => zombie.Trapped.IsActive));
        // Two starts for two trapped zombies mean that each trap is prolonged. If it lapsed and
        // began again, the count would be higher.
        Assert.Equal(2, starts);
        Assert.DoesNotContain(m_hits, hit => hit.Target == pack[2]);
    }

    [Fact]
    public void A_storm_sends_its_tornadoes_after_the_target()
    {
        m_hero.TargetCharacter = Zombie(7, 6);
        // The spawn interval of 9 outlasts the storm. A tornado that starts 1 away and moves 6
        // comes to about x 7, where the target stands.
        Place(TornadoStorm, new TornadoStormAreaEffect.CustomProperties
        {
            ChildTornadoSpawnInterval = 9, ChildTornadoSpawnDistance = 1,
            ChildTornadoAreaEffectProps = new() { MaxLifetime = 1, CustomProperties = new TornadoAreaEffect.CustomProperties { Radius = 2, MoveDistance = 6, DamagePerSecond = 10 } },
        });
        TestRoom.Steps(32);
        Assert.InRange(m_test.Room.GetFirstAreaEffectOfType(Tornado).Tm.Position.X, 5, 7);
        Assert.NotEmpty(m_hits);
    }

    [Fact]
    public void Rocks_rise_in_a_cone_wave_after_wave()
    {
        m_hero.Facing = Vector3.UnitZ;
        Place(RockCone, new RockConeAreaEffect.CustomProperties
        {
            StartDistance = 2, EndDistance = 4, WaveCount = 2, WaveInterval = 0.3f, ProjectileCount = 3, ConeArcDegrees = 60, ProjectileProperties = new() { MaxLifetime = 9 },
        }, z: 0);
        TestRoom.Steps(20);
        var rocks = m_test.Room.ActiveProjectiles.Select(rock => rock.Transform.Position);
        // Two waves stand at the start and end distances, 2 and 4. The cone of 60 degrees is split
        // into three parts of 20 with a rock in the middle of each: -30 + 10 = -20, then 0 and 20.
        // Atan2 takes x first, so angles count from the hero's facing along z.
        Assert.Equal(
            [(2, -20), (2, 0), (2, 20), (4, -20), (4, 0), (4, 20)],
            rocks.Select(at => ((int)MathF.Round(at.Length()), (int)MathF.Round(MathF.Atan2(at.X, at.Z) * 180 / MathF.PI))));
    }

    [Fact]
    public void A_portal_throws_at_the_strongest_and_hits()
    {
        var strong = m_test.Add(CharacterType.Champion, 0, 6);
        (strong.CurrentHp, Zombie(2, 3).CurrentHp) = (1000, 1000);
        Place(Portal, new PortalAreaEffect.CustomProperties
        {
            ProjectileNumber = 1, ProjectileShootInterval = 0.5f, ProjectileSpeedMin = 2, ProjectileSpeedMax = 2, ProjectileDamage = 10, ProjectileMaxLifetime = 2, Radius = 9,
            ProjectileGravityFactor = 1,
        });
        // Some fly over its head.
        TestRoom.Steps(200);
        Assert.NotEmpty(m_hits);
        Assert.All(m_hits, hit => Assert.Same(strong, hit.Target));
    }

    [Fact]
    public void A_box_heals_who_is_hurt_and_a_flag_goes_with_who_takes_it()
    {
        Place(HpBox, null, z: 1);
        Place(Flag, null, z: 1);
        TestRoom.Steps(6);
        // The hero has full health, so the box beside him is not used up.
        Assert.Equal(2, m_test.Room.ActiveAreaEffects.Count);
        m_hero.CurrentHp = 1;
        m_hero.PhysicsBody.Tm.Position = new(0, 0, 2);
        TestRoom.Steps(6);
        Assert.Equal(m_hero.GetMaxHp(), m_hero.CurrentHp);
        // The box is gone after healing him. What remains must be at the hero's new place, z 2,
        // and not at z 1 where both were put.
        Assert.Equal(m_hero.Position, Assert.Single(m_test.Room.ActiveAreaEffects).Tm.Position);
    }

    [Fact]
    public void What_a_monster_left_behind_ends_when_its_body_serves_another()
    {
        var spider = Zombie(0, 6);
        AreaEffect.Place(Web, spider, Vector3.Zero, new() { MaxLifetime = 9, CustomProperties = new WebAreaEffect.CustomProperties { Radius = 2 } });
        TestRoom.Steps(2);
        Assert.True(m_hero.Slowed.IsActive);
        // A new RuntimeId stands for the body being used for another monster. The web must end in
        // the next step, although its lifetime of 9 has hardly begun.
        spider.RuntimeId = "Minion2";
        TestRoom.Steps(1);
        Assert.Empty(m_test.Room.ActiveAreaEffects);
    }

    [Fact]
    public void An_effect_that_fails_ends()
    {
        // Without an owner or settings for its tornadoes the storm fails while it runs. The fault
        // must be recorded once with the name of the effect, the steps must go on, and the effect
        // must end long before its 99.
        AreaEffect.Place(TornadoStorm, null, Vector3.Zero, new() { MaxLifetime = 99, CustomProperties = new TornadoStormAreaEffect.CustomProperties() });
        TestRoom.Steps(2);
        Assert.Contains("TornadoStorm", Assert.Single(Faults.Take()));
        Assert.Empty(m_test.Room.ActiveAreaEffects);
    }

    [Fact]
    public void Every_kind_can_be_made()
    {
        // A new enum value for which the pool has no matching effect fails here.
        foreach (var type in Enum.GetValues<AreaEffectType>().Where(type => type != AreaEffectType.NONE))
            Assert.Equal(type, Binder.AreaEffectPool.GetObject(type).Type);
    }
}
