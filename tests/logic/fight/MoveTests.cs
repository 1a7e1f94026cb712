/*
 * Casts one skill at a time in a small test room and measures where the caster ends up, how much
 * damage it dealt and which midpoint phases were announced. The constructor places a hero at the
 * origin and a zombie 2.5 units ahead, and records the phases of executed skills in a shared
 * string. Add, Cast and Check do the common work: put somebody in, run a skill to its end, and
 * compare the outcome while making sure nothing is left behind. The remaining tests set up their
 * own scene where a skill depends on deaths, mana, a held button, a companion or a victim that
 * resists.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

/// <summary>Skills that move their caster, and beams that it holds.</summary>
public sealed class MoveTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;
    /// <summary>
    /// Phases are appended in the order they are heard, so "121212" means that phases 1 and 2 came
    /// three times in turn. xUnit builds a new instance for each case, so the string starts empty.
    /// </summary>
    string m_phases = "";

    public MoveTests()
    {
        Binder.EngineRandom = new Unlucky();
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new TutorialDungeonNode();
        m_hero = Add(CharacterType.Hero, 0, 0, "Hero001");
        (m_hero.CurrentMana, m_hero.Facing) = (m_hero.GetMaxMana(), Vector3.UnitZ);
        m_zombie = Add(CharacterType.Minion, 0, 2.5f, "Zombie001");
        Binder.EventBus.OnSkillExecutionMidpoint += (_, _, ep) => m_phases += ep.Phase;
    }

    Character Add(CharacterType type, float x, float z, string id)
    {
        var character = m_test.Add(type, x, z, type == CharacterType.Hero ? 0 : 1, id: id);
        // Whoever is not a hero gets a million points of health, so that a skill can land its full
        // damage without killing the target and cutting the sum short.
        character.CurrentHp = character.IsHero ? character.GetMaxHp() : 1e6;
        return character;
    }

    static void Cast(Character c, SkillType skill)
    {
        Binder.SkillSystem.ActivateSkill(c, new() { SkillType = skill, BuildupTimeOverride = 0 });
        // Steps one at a time and stops as soon as the skill is over, so the position read
        // afterwards is that of the landing. After 300 steps it gives up silently; it is Check
        // that then notices a skill still running.
        for (var i = 0; i < 300 && c.IsExecutingSkill(); i++) TestRoom.Steps(1);
    }

    /// <summary>How far the caster goes, what it deals in parts of the skill's damage, and the moments that the picture hears of.</summary>
    [Theory]
    [InlineData(SkillType.Leap, PerkType.NONE, 5, 1, "12")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapHopscotch, 4, 1.83, "121212")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapButtLanding, 0, 1.45, "12")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapRoll, 9.5, 1, "123")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapClone, 5, 1, "12")]
    [InlineData(SkillType.LeapBackflipBombs, PerkType.NONE, -5, 5, "1")]
    [InlineData(SkillType.LeapBackflipSummoner, PerkType.NONE, -6.5, 0, "1")]
    [InlineData(SkillType.Blink, PerkType.NONE, 5, 0, "")]
    [InlineData(SkillType.BlinkVanish, PerkType.NONE, 6, 0, "12")]
    [InlineData(SkillType.Roll, PerkType.NONE, -3.5, 0, "")]
    [InlineData(SkillType.RollStab, PerkType.NONE, 3.5, 1, "")]
    [InlineData(SkillType.BossBackLeap, PerkType.NONE, -6, 0, "")]
    [InlineData(SkillType.Shift, PerkType.NONE, -4, 1, "12")]
    [InlineData(SkillType.Flashfire, PerkType.NONE, 6.5, 2, "")]
    [InlineData(SkillType.Tackle, PerkType.NONE, 2.5, 1, "0")]
    [InlineData(SkillType.Trident, PerkType.NONE, 9, 1, "0")]
    [InlineData(SkillType.ZombieDash, PerkType.NONE, 0.5, 1, "0")]
    [InlineData(SkillType.Torchform, PerkType.NONE, 3, 0, "")]
    public void Each_skill_brings_its_caster_where_it_should_and_frees_everybody(SkillType skill, PerkType upgrade, float distance, double damage, string phases)
    {
        // The upgrade has to be in place before the cast. NONE stands for the plain skill and adds
        // nothing.
        if (upgrade != PerkType.NONE) m_hero.DynamicPerks.Instances.Add(new(upgrade, 2, 0));
        Check(m_hero, m_zombie, skill, distance, damage, phases);
    }

    [Theory]
    [InlineData(SkillType.Beam, 0, 16.44, "")]
    [InlineData(SkillType.FireBeam, -0.5, 22.75, "")]
    [InlineData(SkillType.Lifedrain, 0, 3.5, "")]
    [InlineData(SkillType.Lifedrinker, 0, 4, "")]
    [InlineData(SkillType.ZombieDash, 1, 1, "0")]
    [InlineData(SkillType.RoyalGreenieVuvuziCharge, 1.5, 1, "0")]
    public void So_do_those_that_monsters_have(SkillType skill, float distance, double damage, string phases)
    {
        // The constructor's zombie is marked dead, since here the hero is the target and a newly
        // added champion the caster.
        m_zombie.IsDead = true;
        // Monsters grow with the hero: a beginner's strike so softly that each tick is rounded to whole points.
        Binder.GameState.Player.Characters.ActiveCharacter.Wear(power: 100);
        // The champion starts at -3 with the hero three units ahead of it. Distances count from
        // the start, so 1 means that it ends near -2.
        Check(Add(CharacterType.Champion, 0, -3, "BatChampion001"), m_hero, skill, distance, damage, phases);
    }

    void Check(Character caster, Character target, SkillType skill, float distance, double damage, string phases)
    {
        var dealt = 0d;
        // Sums the hits that come from this caster and this skill. Ordinary blows and damage by
        // others are left out.
        Binder.EventBus.OnCharacterDealtDamage += hit => dealt += hit.Source == caster && hit.From.SkillType == skill ? hit.Amount : 0;
        (target.CurrentHp, caster.TargetCharacter, caster.Facing) = (1e6, target, Vector3.UnitZ);
        var start = caster.Position.Z;
        Cast(caster, skill);
        // The way is measured before the extra steps, so that walking afterwards does not count,
        // while damage that arrives late, as from a bomb, is still added to the sum.
        var moved = caster.Position.Z - start;
        TestRoom.Steps(100);
        // Dividing by the skill's own damage makes the expectation independent of level and gear:
        // five full hits give 5, and one full hit with further ones worth 0.83 gives 1.83.
        Assert.Equal((damage, phases), (Math.Round(dealt / caster.GetSkillDamage(skill), 2), m_phases));
        // The last argument is a tolerance: an expected 5 accepts anything from 4.5 to 5.5.
        Assert.Equal(distance, moved, 0.5f);
        foreach (var c in (Character[])[caster, target])
        {
            // The layer is noted first, then the default one is assigned and compared with it. A
            // skill that moved somebody to another layer and did not restore it shows up as a
            // difference.
            var layer = c.PhysicsBody.Object.Layer;
            c.AssignToDefaultLayer();
            Assert.Equal((false, false, c.PhysicsBody.Object.Layer), (c.IsExecutingSkill(), c.ExternallyControlled, layer));
        }
        Assert.Empty(m_test.Room.ActiveBeams);
    }

    [Fact]
    public void A_leap_ends_where_it_was_marked()
    {
        Cast(m_hero, SkillType.Leap);
        // The hero leaps from z = 0, so his position is also the length of the leap.
        Assert.Equal(LeapSkill.GetReach(m_hero), m_hero.Position.Z, 0.6f);
    }

    [Fact]
    public void A_drain_counts_all_who_die_of_it_and_ends_with_the_mana()
    {
        var (other, kills) = (Add(CharacterType.Minion, 1, 3.5f, "Zombie001"), 0);
        // Both have exactly one skill damage of health left, so the drain can kill both before the
        // mana is gone.
        m_zombie.CurrentHp = other.CurrentHp = m_hero.GetSkillDamage(SkillType.Lifedrain);
        Binder.EventBus.OnSkillExecuted += (_, _, ep) => kills = ep.KillCount;
        // At half health there is room to heal, and the last check can ask for more than 0.5.
        m_hero.CurrentHp /= 2;
        Cast(m_hero, SkillType.Lifedrain);
        Assert.Equal((2, 0, true), (kills, m_hero.CurrentMana, m_hero.CurrentHpNormalized > 0.5));
    }

    [Fact]
    public void A_fire_beam_goes_on_to_the_next_enemy_until_its_button_is_let_go()
    {
        var next = Add(CharacterType.Minion, 1, 3.5f, "Zombie001");
        // The nearer zombie dies of the first touch, while the other keeps its million points, so
        // any loss there shows that the beam has moved on.
        m_zombie.CurrentHp = 1;
        // Activated directly and not through Cast, which would wait for the skill to end while the
        // beam is still being held.
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.FireBeam, BuildupTimeOverride = 0 });
        TestRoom.Steps(20);
        Assert.True(m_zombie.IsDead && next.CurrentHp < 1e6);
        // This flag stands for letting go of the button. Three steps later neither the skill nor
        // its beam may be left.
        m_hero.SkillDeactivationFlags.Add(SkillType.FireBeam);
        TestRoom.Steps(3);
        Assert.Equal((false, 0), (m_hero.IsExecutingSkill(), m_test.Room.ActiveBeams.Count));
    }

    [Fact]
    public void A_big_fish_eats_a_small_one_unless_that_turns_away()
    {
        var eater = Add(CharacterType.Minion, 0, 10, "Fish002");
        eater.IsElite = true;
        // A fifth of full health leaves room for what the meal restores.
        eater.CurrentHp = eater.GetMaxHp() * 0.2;
        // It has a mind of its own, and an enemy.
        var fish = TestRoom.Spawn("Fish001", CharacterType.Minion, new(0, 0, 13));
        Binder.SkillSystem.ActivateSkill(eater, new() { SkillType = SkillType.FishSnack, BuildupTimeOverride = 0 });
        TestRoom.Steps(20);
        // While it is being eaten, the small fish can't be hurt by anybody else.
        Assert.True(fish.IsInvulnerable(DamageSource.NONE));
        // Getting a target during the meal is what makes the fish turn away. The skill must then
        // end with the fish alive and back on its usual layer.
        fish.TargetCharacter = m_hero;
        TestRoom.Steps(5);
        Assert.Equal((false, false, Layers.CHARACTERS), (eater.IsExecutingSkill(), fish.IsDead, fish.PhysicsBody.Object.Layer));

        // The failed attempt has used the skill, so its cooldown is cleared before the second try.
        Binder.SkillSystem.EndSkillCooldownTimers(eater);
        Cast(eater, SkillType.FishSnack);
        // Eaten means gone from the room, not merely dead. Health rises from 0.2 to 0.53, so the
        // meal is worth a third of the maximum.
        Assert.Equal((false, 0.53), (m_test.Room.ActiveCharacters.Contains(fish), Math.Round(eater.CurrentHpNormalized, 2)));
        // An elite is hungry again as soon as any other.
        Assert.Equal(6, eater.GetSkillCooldown(SkillType.FishSnack));
    }

    [Fact]
    public void A_flash_leaves_a_burning_trail_for_each_hop()
    {
        // With the constructor's zombie at 2.5 this makes a row at 1.5, 2.5 and 3.5. The one at
        // 2.5 was added first, so the trail ends checked below also show that hops follow distance
        // and not the order of creation.
        foreach (var z in (float[])[1.5f, 3.5f]) Add(CharacterType.Minion, 0, z, "Zombie001");
        m_hero.DynamicPerks.Instances.Add(new(PerkType.SkillUpgradeFlashfire, 2, 0));
        Cast(m_hero, SkillType.Flashfire);
        var trails = m_test.Room.ActiveAreaEffects.ConvertAll(trail => (DebuffTrailAreaEffect.CustomProperties)trail.Properties.CustomProperties);
        Assert.Equal((3, Vector3.Zero), (trails.Count, trails[0].StartWorldPt));
        Assert.Equal([1.5f, 2.5f], trails[..2].Select(trail => trail.EndWorldPt.Z));
        // The three trails share a single source object for their debuff.
        Assert.Single(trails.Select(trail => trail.DebuffSourceObj).Distinct());
    }

    [Fact]
    public void Heroes_tackle_side_by_side_and_are_free_again_when_their_leader_is_stopped()
    {
        // The companion starts more than eleven units away, so being within 1.5 after two steps
        // means that he was brought to the leader's side.
        var companion = Add(CharacterType.Hero, 8, -8, "Hero001");
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.Trident, BuildupTimeOverride = 0 });
        TestRoom.Steps(2);
        Assert.Equal((true, true), (companion.ExternallyControlled, Vector3.Distance(m_hero.Position, companion.Position) < 1.5f));
        // Stopping the leader must release the companion at once: no step is made between this
        // command and the check.
        CmdStopSkill.ExecuteStatic(m_hero, SkillType.Trident);
        Assert.Equal((false, Layers.HERO_CHARACTERS), (companion.ExternallyControlled, companion.PhysicsBody.Object.Layer));
    }

    [Fact]
    public void Who_escapes_is_gone_from_the_fight()
    {
        m_zombie.Facing = -Vector3.UnitZ;
        Cast(m_zombie, SkillType.Escape);
        // An escape is recorded as a death, without any blow having been struck.
        Assert.Equal((true, "0"), (m_zombie.IsDead, m_phases));
    }
}
