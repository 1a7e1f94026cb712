/*
 * Gives perks to a hero, a foe or an item and looks for the effect in fights made of direct hits,
 * kills and real attacks. The constructor spawns a hero at the origin and a zombie two units away
 * that does not attack by itself. Zombie, Give, Hit and Kill are the tools the tests share; Give
 * also clears the remembered perk sums, which must happen after perks have been added. Many tests
 * first show that nothing happens without the perk or its condition, then that it does. Where
 * chance plays a part, they repeat until the effect shows or a limit is reached.
 */
using Engine;
using Binder = GameLogic.Binder;

/// <summary>What perks do in a run, from hit to kill.</summary>
public sealed class PerkTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;

    public PerkTests()
    {
        m_hero = TestRoom.Spawn("Hero001", CharacterType.Hero, default);
        m_zombie = Zombie(2);
    }

    /// <summary>
    /// Foes come in through the spawn command on team 1, without loot and without attacks of their
    /// own, so that what happens to the hero comes from the test.
    /// </summary>
    static Character Zombie(float x)
    {
        var zombie = CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = App.Binder.StaticConfig.CharacterDatabase.GetEntry("Zombie001"), CharacterType = CharacterType.Minion, Team = 1,
            SpawnWorldPos = new(x, 0, 0), LootDisabled = true,
        });
        zombie.AutoAttacksDisabled = true;
        return zombie;
    }

    /// <param name="pieces">As many as the highest rank of a set needs.</param>
    static void Give(Character c, PerkType perk, int strength = 50, int pieces = 1)
    {
        for (var i = 0; i < pieces; i++) c.DynamicPerks.Instances.Add(new(perk, strength, 0));
        // Sums over perks are remembered between uses. Without this call a perk just added could
        // go unnoticed.
        Character.ForgetPerkSums();
    }

    /// <summary>
    /// By default a weapon hit of one point that can be neither blocked nor dodged, so it lands
    /// whatever the target's chances are. It can still be resisted.
    /// </summary>
    static void Hit(Character source, Character target, double damage = 1, DamageSource? from = null) => CmdDealDamageToCharacter.ExecuteStatic(
        source, target, damage, critted: false, silent: false, blockable: false, dodgeable: false, resistable: true, from ?? new() { Weapon = true });

    /// <summary>Who hears of a kill may hear of it a frame later.</summary>
    static void Kill(Character target, Character killer, DamageSource from = default)
    {
        Binder.DeathSystem.KillCharacter(target, killer, critted: false, instantDestruction: false, from);
        // The frame promised above: without it a check right after the kill could come too early.
        TestRoom.Steps(1);
    }

    [Fact]
    public void Heroes_regain_what_they_spend_and_lose_focus_when_they_rest()
    {
        (m_hero.CurrentHp, m_hero.CurrentMana, m_hero.CurrentFuel) = (m_hero.GetMaxHp() / 2, 0, 0);
        // He starts at half health with no mana or fuel, so gains in each of them are visible.
        var health = m_hero.CurrentHp;
        Give(m_hero, PerkType.FocusHealthRegen);
        CmdGainFocus.ExecuteStatic(m_hero, 3, PerkType.NONE);
        var focus = m_hero.CurrentFocus;
        // Stops half a second before focus begins to decay, so it must still be unchanged. The
        // four seconds that follow take it past that point and down to zero.
        TestRoom.Steps((int)((ConfigSkills.Instance.FocusDecayResetInterval - 0.5f) / Time.DefaultFixedStep));
        Assert.Equal(focus, m_hero.CurrentFocus);
        Assert.True(m_hero.CurrentMana > 0 && m_hero.CurrentFuel > 0 && m_hero.CurrentHp >= health);
        TestRoom.Steps((int)(4 / Time.DefaultFixedStep));
        Assert.Equal(0, m_hero.CurrentFocus);
    }

    [Theory]
    [InlineData(PerkType.Heatwave, CharacterConditionType.Burning)]
    [InlineData(PerkType.CursedSlash, CharacterConditionType.Poisoned)]
    [InlineData(PerkType.PanicDamage, CharacterConditionType.Panicked)]
    [InlineData(PerkType.TimeWarp, CharacterConditionType.Confusion)]
    [InlineData(PerkType.Bullseye, CharacterConditionType.Marked)]
    [InlineData(PerkType.BloodOfLegEnds, CharacterConditionType.Bleeding)]
    public void Weapons_lay_conditions_on_whom_they_hit(PerkType perk, CharacterConditionType condition)
    {
        (m_zombie.CurrentHp, m_zombie.HpNormalizedCap) = (m_zombie.GetMaxHp(), 1);
        // The control: thirty hits without the perk may not bring on the condition, so it can't
        // come from the weapon itself.
        for (var i = 0; i < 30; i++) Hit(m_hero, m_zombie);
        Assert.False(m_zombie.GetCondition(condition).IsActive);
        Give(m_hero, perk);
        // The perk works by chance, so hits go on until the condition appears, 200 at most.
        for (var i = 0; i < 200 && !m_zombie.GetCondition(condition).IsActive; i++) Hit(m_hero, m_zombie);
        Assert.True(m_zombie.GetCondition(condition).IsActive);
    }

    /// <summary>What makes a sword special makes a staff and a beam special, except where a perk is for some weapons only.</summary>
    [Theory]
    [InlineData(PerkType.Ruthless, "")]
    [InlineData(PerkType.AttackProcBurn, "blade shot beam")]
    [InlineData(PerkType.AttackProcTaunt, "blade shot beam")]
    [InlineData(PerkType.AttackProcLifesteal, "blade shot beam")]
    [InlineData(PerkType.MonkeyMagic, "blade shot beam")]
    [InlineData(PerkType.Frenzy, "blade shot beam")]
    [InlineData(PerkType.AttackProcPanic, "blade")]
    public void A_perk_comes_with_each_weapon_it_is_for(PerkType perk, string weapons)
    {
        Binder.EngineRandom = new Unlucky();
        // His own attacks would mix with the three tried below, so they are switched off.
        m_hero.AutoAttacksDisabled = true;
        var staff = new ItemInstance("Weapon008");
        // The staff must be given its static and dynamic configuration before it goes into the
        // slot.
        staff.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        m_hero.ItemInventory.ItemSlots.Find(slot => slot.CompatibleItemType == ItemType.Weapon).ItemInstance = staff;
        Give(m_hero, perk, 100);
        // One flag is shared by the event handlers and the loop below. It is cleared for each kind
        // of attack, so an effect counts only for the attack that caused it.
        var isSeen = false;
        // An effect may show as a condition on a foe or as health that the hero gains openly.
        // Silent gains, such as those that come by themselves, do not count.
        Binder.EventBus.OnCharacterConditionPushed += (c, _) => isSeen |= !c.IsHero;
        Binder.EventBus.OnCharacterHpGained += (c, _, _, silent) => isSeen |= c == m_hero && !silent;
        (string Weapon, Func<Character, IGameplayCommand> Attack)[] attacks =
        [
            ("blade", foe => new CmdAttackMelee(m_hero, foe, SkillType.MeleeHit)),
            ("shot", foe => new CmdAttackRanged(m_hero, foe, default)),
            ("beam", _ => new CmdStartBeamAttack(m_hero, default)),
        ];
        // The work is done inside the filter, which runs only when the result is read. It is read
        // once, in the last line; reading it again would fight all the battles again.
        var seen = attacks.Where(attack =>
        {
            // Buffs from the attack before would otherwise be taken for an effect of this one.
            Binder.BuffSystem.EndBuffsForCharacter(m_hero, includePermanentBuffs: true);
            var foe = Zombie(2);
            isSeen = false;
            // One perk needs a number of attacks before it answers, so each weapon strikes that
            // often. For the others these are repeated chances.
            for (var i = 0; i < ConfigPerks.MonkeyMagic.AttackCountTrigger; i++)
            {
                (foe.HpNormalizedCap, m_hero.CurrentHp, m_hero.TargetCharacter) = (1, m_hero.GetMaxHp() / 2, foe);
                m_hero.AttackRoutine = Binder.CommandProcessor.ExecuteCharacterSpecific(m_hero, attack.Attack(foe));
                for (var step = 0; step < 60; step++)
                {
                    TestRoom.Steps(1);
                    // Looked at after each step, because a push or a buff may be over before the
                    // 60 steps are. A foe under outside control has been pushed or seized.
                    isSeen |= foe.ExternallyControlled || m_hero.CountBuffsFromPerk(perk) > 0;
                }
                // A beam goes on until it is ended, so it has to be stopped before the next one
                // starts.
                if (attack.Weapon == "beam") CmdEndBeamAttack.ExecuteStatic(m_hero);
            }
            // Clears the field, so that the next weapon meets only its own foe.
            Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: true, instantDestruction: true);
            return isSeen;
        });
        // The names come in the order of the attacks, so an empty string means that no weapon
        // brought the effect.
        Assert.Equal(weapons, string.Join(' ', seen.Select(attack => attack.Weapon)));
    }

    [Fact]
    public void Kills_feed_the_hero_whoever_makes_them_for_him()
    {
        // While enemies are near, nobody rests.
        Zombie(5);
        Give(m_hero, PerkType.OnKillHealthFire, 10);
        (m_hero.CurrentHp, m_hero.CurrentSouls) = (1, 0);
        // Nobody made this kill, so neither health nor souls may come of it.
        Kill(m_zombie, null);
        Assert.Equal((1, 0), (m_hero.CurrentHp, m_hero.CurrentSouls));

        // A kill by frost earns souls but no health, which shows that the perk minds the element
        // of the blow.
        Kill(Zombie(3), m_hero, new() { ElementType = ElementType.Frost });
        var souls = m_hero.CurrentSouls;
        Assert.True(souls > 0 && m_hero.CurrentHp == 1);
        // The default source carries no frost, and now the perk heals.
        Kill(Zombie(3), m_hero);
        Assert.True(m_hero.CurrentHp > 1);

        souls = m_hero.CurrentSouls;
        Binder.CharacterSpawningSystem.SummonSupportCharacters(m_hero, "Support003", 1, 8);
        // The killer is a summoned helper, yet the souls go to the hero whom it serves.
        Kill(Zombie(3), m_test.Room.ActiveCharacters.Find(c => c.IsSupport));
        Assert.True(m_hero.CurrentSouls > souls);
    }

    /// <summary>What a thing that he wears says about itself, measured before he puts it on and after.</summary>
    [Fact]
    public void Perks_of_items_are_felt_in_a_fight()
    {
        Binder.EngineRandom = new Unlucky();
        double taken = 0;
        // Keeps the amount of the latest hit on the hero and ignores damage to others.
        Binder.EventBus.OnCharacterDealtDamage += hit => taken = hit.Target == m_hero ? hit.Amount : taken;
        double HitHard()
        {
            // Deals 40 percent of his full health and returns the share that got through. A clamp
            // of 20 percent turns 0.4 into 0.2, hence the factor of 0.5 in the last case.
            Hit(m_zombie, m_hero, m_hero.GetMaxHp() * 0.4);
            return taken / m_hero.GetMaxHp();
        }
        (PerkType Perk, int Strength, Func<double> Measure, double Factor)[] cases =
        [
            (PerkType.BoostedDodge, m_hero.GetDodgeChancePct() * 2, () => m_hero.GetDodgeChancePct(), 2),
            (PerkType.MortarBlast, 50, () => m_hero.GetCleaveRange(), 1.5),
            (PerkType.DamageClamp, 20, HitHard, 0.5),
        ];
        // The perks go onto the weapon he wears and not onto the hero, so their way from item to
        // fight is tested too.
        var perks = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon).RandomPerks.Instances;
        foreach (var (perk, strength, measure, factor) in cases)
        {
            // Perks are not taken off again, so each case is measured anew before its own is added
            // and is compared with that value.
            var before = measure();
            perks.Add(new(perk, strength, 0));
            Character.ForgetPerkSums();
            // The perk stands on both sides of the comparison only so that a failure names it.
            Assert.Equal((perk, Math.Round(before * factor, 3)), (perk, Math.Round(measure(), 3)));
        }
    }

    [Fact]
    public void Icebreakers_shatter_only_what_is_chilled()
    {
        Give(m_hero, PerkType.Icebreaker);
        m_zombie.HpNormalizedCap = 1;
        // A hundred blows of one point on an unfrozen zombie: the perk must not shatter it, and
        // the damage alone is too little.
        for (var i = 0; i < 100; i++) Hit(m_hero, m_zombie);
        Assert.False(m_zombie.IsDead);
        for (var i = 0; i < 200 && !m_zombie.IsDead; i++)
        {
            // The chill lasts a second and is renewed before each blow, so it is present whenever
            // the perk gets its chance.
            Binder.BuffSystem.StartBuff(m_zombie, new() { AfflictsCondition = CharacterConditionType.Frozen, DurationSeconds = 1 });
            Hit(m_hero, m_zombie);
        }
        Assert.True(m_zombie.IsDead);
    }

    /// <summary>In a real fight, until it shows.</summary>
    [Fact]
    public void Pets_do_what_is_said_of_them()
    {
        bool healed = false, refreshed = false;
        Binder.EventBus.OnCharacterHpGained += (c, _, _, silent) => healed |= c == m_hero && !silent;
        Binder.EventBus.OnCharacterManaGained += (c, _, _, silent, _) => refreshed |= c == m_hero && !silent;
        (string Pet, Func<bool> Shows)[] cases =
        [
            ("Pet002", () => healed),
            ("Pet006", () => refreshed),
            ("Pet008", () => m_zombie.Frozen.IsActive),
            ("Pet010", () => m_hero.CurrentSp > 0),
            ("Pet013", () => m_zombie.GetHpGainModifier() < 0),
            ("Pet014", () => m_zombie.Frozen.IsActive),
        ];
        // The hero keeps still, so that what shows is the pet's work.
        m_hero.AutoAttacksDisabled = true;
        foreach (var (id, shows) in cases)
        {
            // The effect must be absent before the pet arrives. Otherwise the test would pass
            // without it.
            Assert.False(shows(), id);
            // Level 1 and slot 0 make it an owned and equipped pet; the refresh of summons then
            // brings it into the room.
            var pet = Binder.GameState.Player.Pets.GetFirstInstanceWithId(id);
            (pet.Level, pet.EquippedSlotIdx) = (1, 0);
            Binder.CharacterSpawningSystem.RefreshHeroSummons(m_hero, false, false);
            // A pet acts in its own time, so the fight may take up to 6000 steps and ends as soon
            // as the effect shows. On the way the zombie's cap is kept full and the hero's mana at
            // half, which leaves room to gain some.
            for (var i = 0; i < 6000 && !shows(); i++)
            {
                (m_zombie.HpNormalizedCap, m_hero.CurrentMana) = (1, m_hero.GetMaxMana() / 2);
                TestRoom.Steps(1);
            }
            Assert.True(shows(), id);

            pet.EquippedSlotIdx = -1;
            Binder.CharacterSpawningSystem.RefreshHeroSummons(m_hero, false, false);
            // Two pets are expected to freeze the zombie. Ending its buffs makes sure that the
            // second does not profit from the first one's frost.
            Binder.BuffSystem.EndBuffsForCharacter(m_zombie, includePermanentBuffs: true);
        }
    }

    [Fact]
    public void Clones_of_a_set_come_once_and_again_after_their_cooldown()
    {
        Give(m_hero, PerkType.SetSkybound, pieces: 5);
        // Asks the room anew at each call and leaves out the dead. The result is a list of its
        // own, so clones can be killed while it is walked through.
        List<Character> Clones() => m_test.Room.ActiveCharacters.FindAll(c => c is { CharacterId: "Support008", IsDead: false });
        TestRoom.Steps(5);
        Assert.Equal(3, Clones().Count);
        foreach (var clone in Clones()) Kill(clone, m_zombie);
        // The clones have been used up, and the set has to wait before it calls new ones.
        Assert.True(Binder.GameplaySystem.IsPerkOnCooldown(m_hero, PerkType.SetSkybound));
        // Moves the cooldown far back, so the test need not wait for it.
        Binder.GameplaySystem.OffsetCooldownForPerk(m_hero, PerkType.SetSkybound, -1000);
        TestRoom.Steps(300);
        Assert.Equal(3, Clones().Count);
    }

    /// <summary>Each is worn five times by both sides, so that sets are complete and nobody's answer goes unanswered.</summary>
    [Fact]
    public void No_perk_breaks_a_fight()
    {
        foreach (var perk in ConfigPerks.PERK_CONFIGS.Keys)
        {
            var foe = Zombie(2);
            foreach (var c in (Character[])[m_hero, foe])
            {
                // The perk from the round before is removed, so that one perk is tried at a time.
                c.DynamicPerks.Instances.Clear();
                Give(c, perk, 100, 5);
                (c.CurrentHp, c.CurrentMana, c.HpNormalizedCap) = (c.GetMaxHp(), 1, 0.5f);
            }
            // Goes through the elements with blows in both directions and a kill that shatters,
            // since perks may answer to the element, the kind of hit or the side that deals it.
            foreach (var element in Enum.GetValues<ElementType>())
            {
                Binder.EventBus.CharacterMeleeAttackContact(m_hero, foe.Position, critted: true);
                Hit(m_hero, foe, 10, new() { Weapon = true, Cleave = element == ElementType.Frost, ElementType = element });
                Hit(foe, m_hero, 10, new() { Projectile = true, ElementType = element });
                // This hit may be blocked and dodged, unlike those of Hit, so that perks that
                // answer to blocking or dodging are reached as well.
                CmdDealDamageToCharacter.ExecuteStatic(foe, m_hero, 10, critted: false, silent: false, blockable: true, dodgeable: true, resistable: true, new() { Weapon = true });
                Kill(Zombie(4), m_hero, new() { ElementType = element, Shatter = true });
            }
            // He has about one point of mana and is asked to lose a hundred, which tries the lower
            // limit.
            CmdGainMana.ExecuteStatic(m_hero, -100, silent: false, PerkType.NONE);
            Binder.EventBus.EncounterEnded();
            // Effects that wait for a later frame get a chance to run before the field is cleared.
            TestRoom.Steps(3);
            Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: true, instantDestruction: true);
            Assert.False(m_hero.IsDead, $"{perk} kills the hero.");
        }
    }

    [Fact]
    public void In_a_duel_who_helps_a_hero_counts_as_strong_as_he_is()
    {
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new RumbleDungeonNode();
        var helper = TestRoom.Spawn("Support008", CharacterType.Support, new(3, 0, 0), owner: m_hero);
        Give(m_hero, PerkType.SetBeamsson, pieces: 5);
        // Two zeros would be equal as well, so the damage must first be shown to be more than
        // nothing.
        Assert.True(m_hero.GetWeaponDamage() > 0);
        // The weapon damage is asked for against two targets, the hero and his helper. In this
        // mode the helper must be weighed as the hero is.
        Assert.Equal(m_hero.GetWeaponDamage(targetCharacter: m_hero), m_hero.GetWeaponDamage(targetCharacter: helper));
    }
}
