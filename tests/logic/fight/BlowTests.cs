/*
 * Checks how blows, kills, revivals, heals, melee swings and pushed boxes turn out for a hero and
 * a zombie in a small test room. The constructor heals both and turns the damage events of the
 * shared Binder.EventBus into text lines in m_events. Hit deals damage through the command at once
 * and hands back the newest line, so a whole outcome is compared as one string. Attack starts a
 * real melee routine instead, which moves on only while TestRoom.Steps runs. xUnit builds a new
 * instance for each test, so m_events starts empty.
 */
using Binder = GameLogic.Binder;

public sealed class BlowTests
{
    /// <summary>
    /// An arrow is a weapon hit that is also a projectile, which lets the tests tell melee from
    /// ranged. Neither sword nor arrow sets an element, and both are stopped by the physical
    /// immunity.
    /// </summary>
    static readonly DamageSource s_sword = new() { Weapon = true }, s_arrow = new() { Weapon = true, Projectile = true }, s_fire = new() { ElementType = ElementType.Fire };

    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;
    readonly List<string> m_events = [];

    public BlowTests()
    {
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_zombie = m_test.Add(CharacterType.Minion, 0, 1);
        (m_hero.CurrentHp, m_zombie.CurrentHp) = (m_hero.GetMaxHp(), m_zombie.GetMaxHp());
        var bus = Binder.EventBus;
        bus.OnCharacterSpDamageTaken += (_, amount) => m_events.Add($"shield {amount}");
        bus.OnCharacterHpDamageTaken += (_, amount) => m_events.Add($"health {amount}");
        // One line sums up the hit: what got through, what was taken off, the deflected part, then
        // a word for each flag that is set. The 0.# format drops empty decimals, so 72.0 reads as
        // 72.
        bus.OnCharacterDealtDamage += hit => m_events.Add(
            $"{hit.Amount:0.#} -{hit.Reduced:0.#} deflected {hit.Deflected:0.#}{(hit.Immune ? " immune" : "")}{(hit.Dodged ? " dodged" : "")}{(hit.Blocked ? " blocked" : "")}{(hit.Pierced ? " pierced" : "")}");
    }

    /// <summary>
    /// The perks go straight into the list of the equipped weapon, so sums worked out earlier are
    /// forgotten here, or the next blow could still count with them.
    /// </summary>
    void Wear(params PerkInstance[] perks)
    {
        m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon).RandomPerks.Instances.AddRange(perks);
        Character.ForgetPerkSums();
    }

    /// <summary>
    /// Returns the summary of the blow, since losses of shield and health are reported before it. A
    /// blow that raises no event gives back an older line, or null while the list is empty.
    /// </summary>
    string Hit(Character source, Character target, double amount, DamageSource from, bool dodgeable = false, bool resistable = true)
    {
        CmdDealDamageToCharacter.ExecuteStatic(source, target, amount, false, false, true, dodgeable, resistable, from);
        return m_events.LastOrDefault();
    }

    [Fact]
    public void Armour_takes_its_share_before_the_hit_is_deflected_unless_the_hit_pierces()
    {
        // For the sword, 100 less 20% is 80, and 10% of that is deflected: 8 off, 72 left, 28
        // taken in all. For fire the reductions multiply, 100 * 0.8 * 0.5 = 40, and deflecting 4
        // leaves 36.
        Wear(new(PerkType.CoreBonusDamageReduction, 20, 0), new(PerkType.CoreBonusDeflect, 10, 0), new(PerkType.DamageReductionBonusElementFire, 50, 0));
        m_hero.CurrentHp = 1000;
        Assert.Equal("72 -28 deflected 8", Hit(null, m_hero, 100, s_sword));
        Assert.Equal("36 -64 deflected 4", Hit(null, m_hero, 100, s_fire));
        // A piercing hit costs the full 100 health, yet the 8 that would have been deflected is
        // still reported.
        Assert.Equal("100 -0 deflected 8 pierced", Hit(null, m_hero, 100, s_sword, resistable: false));
        Assert.Equal(1000 - 72 - 36 - 100, m_hero.CurrentHp);
    }

    [Fact]
    public void Each_immunity_stops_what_it_names_even_a_piercing_hit()
    {
        foreach (var (perk, stopped) in new[]
        {
            (PerkType.DamageImmunityElementPhysical, "sword arrow"), (PerkType.DamageImmunityElementFire, "fire"),
            (PerkType.DamageImmunityMelee, "sword"), (PerkType.DamageImmunityRanged, "arrow"),
        })
        {
            // One immunity at a time, or the one before would stop hits that this one should let
            // through.
            m_zombie.DynamicPerks.Instances.Clear();
            m_zombie.DynamicPerks.Instances.Add(new(perk, 0, 0));
            Character.ForgetPerkSums();
            // The query is lazy: the three hits are dealt only when string.Join below walks
            // through it, and just once. Adding a second walk would strike the zombie again.
            var held = new[] { ("sword", s_sword), ("arrow", s_arrow), ("fire", s_fire) }.Where(hit => Hit(null, m_zombie, 1, hit.Item2, resistable: false).Contains("immune"));
            Assert.Equal(stopped, string.Join(' ', held.Select(hit => hit.Item1)));
        }
    }

    [Fact]
    public void The_combat_log_tells_what_a_blow_grows_from()
    {
        var log = "";
        void Read(Engine.LogEntry entry) => log += entry.Text;
        // Both the developer switch and the preference are turned on for the log. They are static
        // and outlive the test, so they and the handler are put back before the assertion, which
        // may throw.
        ConfigApp.IsForDevelopers = true;
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevConsoleCombatLog, true);
        Engine.Log.Written += Read;
        // Not every skill has a row.
        Hit(m_hero, m_zombie, 1, new() { SkillType = SkillType.Vanish });
        Hit(m_zombie, m_hero, 12345, s_sword);
        Engine.Log.Written -= Read;
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevConsoleCombatLog, false);
        ConfigApp.IsForDevelopers = false;
        // The log shortens large amounts, so 12345 is looked for as 12.3K.
        Assert.Matches(@"Base: .+ at power \d+ > .+ by its Damage in content/Database.* > 12.3K in this attack", log);
    }

    [Fact]
    public void The_shield_breaks_before_health_is_lost_and_both_stay_whole()
    {
        (m_zombie.CurrentSp, m_zombie.CurrentHp) = (50, 100);
        // 20 comes off the shield of 50. The next 50 takes the remaining 30 of shield and then 20
        // of health, each reported before the summary line.
        Hit(null, m_zombie, 20, s_sword);
        Hit(null, m_zombie, 50, s_sword);
        Assert.Equal(["shield 20", "20 -0 deflected 0", "shield 30", "health 20", "50 -0 deflected 0"], m_events);
        // With 80 health left, a blow of 1.5 must not leave 78.5: health stays a whole number,
        // here 78.
        Hit(null, m_zombie, 1.5, s_sword);
        Assert.Equal((0, 78), (m_zombie.CurrentSp, m_zombie.CurrentHp));
    }

    [Fact]
    public void What_the_source_knows_counts_against_a_target_that_suffers()
    {
        // Enough health for the four blows, which take 580 together, so that the loss of health
        // shows the full damage.
        m_zombie.CurrentHp = 10000;
        Wear(new(PerkType.DamageBonusBurningTarget, 30, 0), new(PerkType.WeaponAffinity, 20, 0), new(PerkType.DamageBonusFire, 40, 0));
        // Measures the lost health rather than the reported amount, so what counts is what really
        // reached the target.
        double Damage(DamageSource from)
        {
            var before = m_zombie.CurrentHp;
            Hit(m_hero, m_zombie, 100, from);
            return before - m_zombie.CurrentHp;
        }
        // Bonuses in percent are added up: 100 + 20 for the sword and 100 + 40 for fire. Once the
        // target burns, 30 more joins the same sum, giving 150 and 170; multiplied they would give
        // 156 and 182.
        Assert.Equal((120, 140), (Damage(s_sword), Damage(s_fire)));
        // The count is set by hand and no step is run, so burning itself takes no health between
        // the measurements.
        m_zombie.Burning.ActiveCount = 1;
        Assert.Equal((150, 170), (Damage(s_sword), Damage(s_fire)));
    }

    [Fact]
    public void A_boss_dodges_every_third_hit_that_can_be_dodged()
    {
        var boss = m_test.Add(CharacterType.Champion, 0, 3);
        boss.CurrentHp = 1000;
        boss.DynamicPerks.Instances.Add(new(PerkType.BossDodge, 3, 0));
        Assert.Equal([false, false, true, false, false, true], Enumerable.Range(0, 6).Select(_ => Hit(null, boss, 1, s_sword, dodgeable: true).Contains("dodged")));
        // Six dodgeable hits have completed two rounds of three. If these three counted as well,
        // the last of them would be dodged.
        Hit(null, boss, 1, s_sword);
        Hit(null, boss, 1, s_sword);
        Assert.DoesNotContain("dodged", Hit(null, boss, 1, s_sword));
    }

    [Fact]
    public void The_last_in_a_room_and_the_dead_are_safe_and_nonsense_does_no_harm()
    {
        var hp = m_zombie.CurrentHp;
        // A damage of NaN must not reach the health, where it would spoil every later sum.
        Hit(null, m_zombie, double.NaN, s_sword);
        Assert.Equal(hp, m_zombie.CurrentHp);
        // The hit above may have left lines behind, and only silence from here on counts.
        m_events.Clear();
        m_hero.IsDead = true;
        // The same call hurts the zombie while the hero lives. With the hero dead, the zombie is
        // the last one standing and nothing is dealt.
        Hit(null, m_zombie, 1, s_sword);
        Hit(null, m_hero, 1, s_sword);
        Hit(m_hero, m_zombie, 1, s_sword);
        Assert.Empty(m_events);
    }

    [Fact]
    public void The_dead_are_let_go_and_come_back_whole()
    {
        var pet = m_test.Add(CharacterType.Support, 1, 0, team: 0);
        PerkInstance lent = new(PerkType.CoreBonusHealth, 10, 0);
        pet.CharacterInstance.Template.DynamicPerksForOwningCharacter = new() { Instances = [lent] };
        pet.OwningCharacter = m_hero;
        // The hero holds a perk of his own and an equal one lent by the pet. When the pet dies
        // just one of the two may go, although their values are the same.
        m_hero.DynamicPerks.Instances.AddRange([new(PerkType.CoreBonusHealth, 10, 0), lent]);
        m_zombie.TargetCharacter = pet;
        try
        {
            // The kill must clear the zombie's target and take back the lent perk. A fallen ally
            // does not count as a killed enemy.
            CmdKillCharacter.ExecuteStatic(pet, m_zombie, false, true, s_sword);
        }
        finally { pet.CharacterInstance.Template.DynamicPerksForOwningCharacter = null; }
        Assert.Equal((null, 1, 0), (m_zombie.TargetCharacter, m_hero.DynamicPerks.Instances.Count, Binder.GameState.ActiveDungeon.NumEnemiesKilled));

        var deaths = 0;
        Binder.EventBus.OnCharacterKilled += (target, _, _, _) => deaths += target == m_hero ? 1 : 0;
        CmdKillCharacter.ExecuteStatic(m_hero, m_zombie, false, false, s_sword);
        // Killing the dead again must not report a second death. The event is held back until the
        // next step, so deaths is still 0 here and 1 after it.
        CmdKillCharacter.ExecuteStatic(m_hero, m_zombie, false, true, s_sword);
        Assert.Equal((true, false, 0), (m_hero.IsDead, m_hero.PhysicsBody.CharacterController.Enabled, deaths));
        TestRoom.Steps(1);
        Assert.Equal(1, deaths);

        (m_hero.CurrentHp, m_hero.CurrentMana, m_hero.CurrentFocus) = (0, 0, 3);
        // The body is moved away from where the hero died, to show that reviving in place goes by
        // the remembered position. He returns with half his health, full mana and no focus.
        m_hero.PhysicsBody.Tm.Position = new(5, 0, 5);
        CmdReviveCharacter.ExecuteStatic(m_hero, reviveInPlace: true, 0.5f, PerkType.NONE, silent: false);
        Assert.Equal((false, true, m_hero.GetMaxHp() / 2, m_hero.GetMaxMana(), 0), (m_hero.IsDead, m_hero.PhysicsBody.CharacterController.Enabled, m_hero.CurrentHp, m_hero.CurrentMana, m_hero.CurrentFocus));
        Assert.Equal(m_hero.PositionAtTimeOfDeath, m_hero.Position);
    }

    [Fact]
    public void A_monster_that_heals_itself_tires_so_that_every_fight_ends()
    {
        var boss = TestRoom.Spawn("ZombieChampion004", CharacterType.Champion, new(5, 0, 5));
        // Moves the spawn time into the past instead of running steps, and starts from 1 health to
        // leave room for the heal. Returns how much of the 100 arrived.
        double HealedAfter(Character character, float seconds)
        {
            (character.TimeOfSpawn, character.CurrentHp) = (Engine.Time.FixedNow - seconds, 1);
            CmdGainHp.ExecuteStatic(character, 100, silent: true);
            return Math.Round(character.CurrentHp - 1);
        }
        // A boss is healed in full at 100 seconds, by half at 180 and not at all from 240 on.
        Assert.Equal([100, 100, 50, 0, 0], new[] { 0f, 100, 180, 240, 900 }.Select(seconds => HealedAfter(boss, seconds)));
        Assert.Equal(100, HealedAfter(m_hero, 900));

        // The hero keeps his full heal even on the boss's team, so the team is not what decides.
        m_hero.Team = boss.Team;
        Assert.Equal(100, HealedAfter(m_hero, 900));
    }

    void Attack(Character source, Character target)
    {
        // The target is set before the command runs, and the returned routine is kept because the
        // tests watch it to see whether the swing goes on.
        source.TargetCharacter = target;
        source.AttackRoutine = Binder.CommandProcessor.ExecuteCharacterSpecific(source, new CmdAttackMelee(source, target, SkillType.NONE));
    }

    [Fact]
    public void Two_trade_blows_until_one_is_dead()
    {
        var blows = 0;
        // Four times the health makes the zombie last long enough for several exchanges. The blows
        // of both sides are counted together.
        m_zombie.CurrentHp *= 4;
        Binder.EventBus.OnCharacterMeleeAttackContact += (_, _, _) => blows++;
        while (!m_hero.IsDead && !m_zombie.IsDead && blows < 100)
        {
            if (!m_hero.IsAttacking) Attack(m_hero, m_zombie);
            if (!m_zombie.IsAttacking) Attack(m_zombie, m_hero);
            TestRoom.Steps(1);
        }
        Assert.True(m_zombie.IsDead);
        Assert.InRange(blows, 5, 40);
        Assert.True(m_hero.CurrentHp < m_hero.GetMaxHp());

        // A corpse is no target, and nobody is left attacking for ever.
        Attack(m_hero, m_zombie);
        // With a dead target there is no routine to hold on to, even before a step has run.
        Assert.Null(m_hero.AttackRoutine);
    }

    [Fact]
    public void A_swing_lands_in_its_time_on_whom_it_was_meant_for()
    {
        var steps = 0;
        List<string> events = [];
        // The handlers read steps when the event is raised. It goes up only after the step, so the
        // first step counts as 0.
        Binder.EventBus.OnCharacterMeleeAttackContact += (_, _, _) => events.Add($"contact {steps}");
        Binder.EventBus.OnCharacterMeleeAttackEnded += (_, _, _, _) => events.Add($"end {steps}");
        Attack(m_zombie, m_hero);
        for (; m_zombie.AttackRoutine != null; steps++) TestRoom.Steps(1);
        var period = 1 / m_zombie.GetAttacksPerSecond() / Engine.Time.DefaultFixedStep;
        var contact = period * m_zombie.AttackContactTimeNormalized;
        // Wind-up and recovery are each rounded up to whole steps, with one step between them. A
        // period of 40.5 steps with contact at 0.4 of it would give contact at 17 (16.2) and the
        // end at 17 + 1 + 25 = 43.
        Assert.Equal([$"contact {Math.Ceiling(contact)}", $"end {Math.Ceiling(contact) + 1 + Math.Ceiling(period - contact)}"], events);
    }

    Toy Box(float x, float z)
    {
        var box = Binder.ToyPool.GetObject();
        box.Object.ActiveSelf = true;
        box.Initialize(new(x, 0, z), System.Numerics.Vector3.UnitZ, new() { Type = ToyType.EmptyBox });
        return box;
    }

    [Fact]
    public void Boxes_slide_when_they_are_pushed_and_break_under_a_blow()
    {
        var (near, far) = (Box(-1.5f, 0), Box(4, 0));
        List<float> speeds = [];
        AttackUtils.TryPush(far, default, 20);
        for (var i = 0; i < 9; i++)
        {
            // Read before the step, so the first entry is the speed right after the push. Each
            // step keeps about 78% of it, and by the ninth the box stands still, 0.57 from where
            // it began.
            speeds.Add(far.Velocity.X);
            TestRoom.Steps(1);
        }
        Assert.Equal([5, 3.92f, 3.07f], speeds.Take(3).Select(speed => MathF.Round(speed, 2)));
        Assert.Equal((0, 4.57f), (far.Velocity.X, MathF.Round(far.Tm.Position.X, 2)));

        Attack(m_hero, m_zombie);
        TestRoom.Steps(60);
        // The near box stands 1.5 beside the hero and breaks although the blow was aimed at the
        // zombie; the far one is out of reach.
        Assert.Equal((true, false), (near.IsCleanedUp, far.IsCleanedUp));
    }
}
