/*
 * Has a hero cast skills at three minions and checks whom the blows and conditions reach, which
 * midpoint phases are announced, and that nobody stays externally controlled or on another layer.
 * The constructor sets up the room and hangs handlers on the event bus, which gather results in
 * m_struck, m_afflicted and m_phases while the tests step time forward. xUnit makes a new instance
 * for each case, so these start empty. Further tests cover a skill cast from inside a damage
 * event, a tower that loses its target, and a lift that is interrupted.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

public sealed class StrikeTests
{
    /// <summary>Whom chance chooses.</summary>
    const int Somebody = -1;

    readonly TestRoom m_test = new();
    readonly Character m_hero;
    readonly Character[] m_zombies;
    readonly HashSet<Character> m_struck = [], m_afflicted = [];
    string m_phases = "";

    public StrikeTests()
    {
        // Unlucky answers with the highest whole number or the middle of a range: Range(0, 100)
        // gives 99 and Range(1f, 3f) gives 2. The counts in the table below rest on these fixed
        // answers.
        Binder.EngineRandom = new Unlucky();
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new TutorialDungeonNode();
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        (m_hero.CurrentHp, m_hero.CurrentFuel) = (m_hero.GetMaxHp(), m_hero.GetMaxFuel());
        // The places decide the expected counts: the zombies stand about 2, 2.4 and 2.6 from the
        // hero, one straight ahead and one to either side. The order matters too, as the first
        // becomes the target and the tower test names zombies by index.
        m_zombies = [m_test.Add(CharacterType.Minion, 0, 2), m_test.Add(CharacterType.Minion, -1.3f, 2), m_test.Add(CharacterType.Minion, 1.3f, 2.2f)];
        foreach (var zombie in m_zombies) zombie.CurrentHp = 1e6;
        m_hero.TargetCharacter = m_zombies[0];
        // A set counts whom, not how often: five blows on one zombie still add one.
        Binder.EventBus.OnCharacterDealtDamage += hit => m_struck.Add(hit.Target);
        // Phases are strung together in the order in which they are announced, so phase 0 followed
        // by two of phase 1 reads "011".
        Binder.EventBus.OnSkillExecutionMidpoint += (_, _, ep) => m_phases += ep.Phase;
        Binder.EventBus.OnCharacterConditionPushed += (character, _) => m_afflicted.Add(character);
    }

    void Cast(SkillType skill)
    {
        // Without buildup the skill begins at once, which keeps the step counts in the tests
        // small.
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = skill, BuildupTimeOverride = 0 });
        // The limit of 300 steps keeps a skill that does not end from hanging the test; the hero
        // is then still executing, and the callers' checks fail on that.
        for (var i = 0; i < 300 && m_hero.IsExecutingSkill(); i++) TestRoom.Steps(1);
    }

    /// <summary>How many are struck and how many afflicted, by the cast or by what it left behind, and the moments that the picture hears of.</summary>
    [Theory]
    [InlineData(SkillType.MeleeHit, 1, 0, "")]
    [InlineData(SkillType.Punch, 1, 1, "")]
    [InlineData(SkillType.TailSlap, 1, 1, "")]
    [InlineData(SkillType.FishPunch, 1, 1, "0")]
    [InlineData(SkillType.Klonk, 1, 1, "")]
    [InlineData(SkillType.CleaveStrike, 3, 0, "12")]
    [InlineData(SkillType.CravenCleave, 3, 0, "0")]
    [InlineData(SkillType.Swipe, 2, 0, "0")]
    [InlineData(SkillType.Pincushion, 3, 0, "011111")]
    [InlineData(SkillType.FreezeCleave, 3, 3, "0")]
    [InlineData(SkillType.Knocker, 3, 3, "")]
    [InlineData(SkillType.AxeStorm, 3, 0, "0")]
    [InlineData(SkillType.GroundSlam, 3, 3, "")]
    [InlineData(SkillType.Hook, 3, 1, "123")]
    [InlineData(SkillType.Pull, 0, 0, "")]
    [InlineData(SkillType.Lift, 3, 3, "000")]
    [InlineData(SkillType.Omnislash, 3, 0, "0000")]
    [InlineData(SkillType.Switch, 0, 0, "0")]
    [InlineData(SkillType.Taunt, 3, 3, "")]
    [InlineData(SkillType.Whirlwind, 3, 0, "0000000")]
    [InlineData(SkillType.Slam, 3, 0, "")]
    [InlineData(SkillType.Spillage, 3, 0, "0")]
    [InlineData(SkillType.Bomb, 3, 0, "0")]
    [InlineData(SkillType.FuseBomb, 2, 0, "0")]
    [InlineData(SkillType.HealingBomb, 0, 0, "0")]
    [InlineData(SkillType.CannonStrike, 2, 2, "")]
    [InlineData(SkillType.Hammerfall, 3, 0, "0")]
    [InlineData(SkillType.GiantHammer, 3, 0, "")]
    [InlineData(SkillType.FireStrike, 3, 0, "")]
    [InlineData(SkillType.Fireball, 3, 0, "")]
    [InlineData(SkillType.PowerShot, 2, 0, "")]
    [InlineData(SkillType.Darkbolt, 3, 0, "12")]
    [InlineData(SkillType.Ricochet, 2, 0, "0")]
    [InlineData(SkillType.FanOfBlades, 3, 0, "0")]
    [InlineData(SkillType.FireballWhirl, 3, 0, "")]
    [InlineData(SkillType.RollingFlame, 2, 0, "0")]
    [InlineData(SkillType.FlameBreath, 3, 0, "")]
    [InlineData(SkillType.FlameWhip, 3, 0, "")]
    [InlineData(SkillType.FrozenPools, 3, 3, "")]
    [InlineData(SkillType.SpiderWeb, 0, 3, "")]
    [InlineData(SkillType.Tornado, 3, 3, "0")]
    [InlineData(SkillType.VoidBolt, 3, 3, "0")]
    [InlineData(SkillType.VoidBlast, 0, 0, "")]
    [InlineData(SkillType.Zap, 1, 0, "")]
    [InlineData(SkillType.Turret, Somebody, 0, "")]
    [InlineData(SkillType.Blast, 3, 0, "")]
    [InlineData(SkillType.BlazingNova, 3, 0, "0")]
    [InlineData(SkillType.DeepSeaNova, 0, 0, "0")]
    [InlineData(SkillType.Roar, 3, 3, "0")]
    [InlineData(SkillType.IceBlast, 3, 3, "0")]
    [InlineData(SkillType.PoisonExplosion, 1, 1, "0")]
    [InlineData(SkillType.FireExplosion, 1, 1, "0")]
    [InlineData(SkillType.SmokeBomb, 3, 3, "1")]
    public void Each_skill_reaches_whom_it_should_and_frees_everybody(SkillType skill, int struck, int afflicted, string phases)
    {
        Cast(skill);
        // What a cast leaves behind can strike after the hero is done, so another 250 steps pass
        // before anything is counted.
        TestRoom.Steps(250);
        // Where chance chooses, a count above zero is turned into -1 to match the expectation: two
        // struck by the turret gives -1 and passes, while none struck stays 0 and fails. In all
        // other rows the number must match exactly.
        Assert.Equal((struck, afflicted, phases), (struck == Somebody && m_struck.Count > 0 ? Somebody : m_struck.Count, m_afflicted.Count, m_phases));
        // A skill may take over movement or change the physics layer on its way, so both must be
        // back to normal at the end, for the hero here and for the zombies below.
        Assert.Equal((false, false, Layers.HERO_CHARACTERS), (m_hero.IsExecutingSkill(), m_hero.ExternallyControlled, m_hero.PhysicsBody.Object.Layer));
        Assert.All(m_zombies, zombie => Assert.Equal((false, Layers.CHARACTERS), (zombie.ExternallyControlled, zombie.PhysicsBody.Object.Layer)));
    }

    /// <summary>A boost can cast a storm at the first blow.</summary>
    [Fact]
    public void Who_runs_into_a_whirl_comes_to_rest_also_when_another_skill_breaks_in()
    {
        // The hero is already moving when the whirl begins, so the interruption meets a character
        // in motion.
        m_hero.Velocity = Vector3.UnitX * 7;
        var isStorming = false;
        Binder.EventBus.OnCharacterDealtDamage += _ =>
        {
            // Blows of the storm raise this same event. The flag is set before the storm is cast,
            // so a blow from within that call returns here instead of casting again.
            if (isStorming) return;
            isStorming = true;
            Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.LightningStorm, SkipAnimation = true });
        };

        Cast(SkillType.Whirlwind);
        // The first value proves that the storm did break in; without it the test could pass with
        // an undisturbed whirl.
        Assert.Equal((true, false), (isStorming, m_hero.IsExecutingSkill()));
    }

    [Fact]
    public void A_tower_has_arrows_beams_and_bombs_for_as_long_as_it_has_a_target()
    {
        m_hero.IsLocalPlayerCharacter = true;
        var tower = m_test.Add(CharacterType.Tower, 0, -1, team: 0, id: "Tower001");
        tower.TowerInstance = new() { TowerId = "Tower001" };
        // An instance made by hand has to be given its configuration before the tower is put to
        // use.
        tower.TowerInstance.Inject(App.Binder.DynamicConfig, App.Binder.StaticConfig);
        tower.DynamicPerks.Instances.AddRange([new(PerkType.TowerAttackBeam, 3, 0), new(PerkType.TowerAttackBombs, 10, 0), new(PerkType.TowerAttackArrows, 2, 0)]);
        (tower.CurrentHp, tower.TargetCharacter) = (tower.GetMaxHp(), m_zombies[0]);
        HashSet<string> hits = [];
        // Each hit becomes a label with the zombie's index, such as "beam 2". Beam is asked first,
        // so a hit that is both beam and cleave counts as a beam.
        Binder.EventBus.OnCharacterDealtDamage += hit =>
            hits.Add($"{(hit.From.Beam ? "beam" : hit.From.Cleave ? "blast" : "arrow or bomb")} {Array.IndexOf(m_zombies, hit.Target)}");

        Binder.SkillSystem.ActivateSkill(tower, new() { SkillType = SkillType.TowerAttack, BuildupTimeOverride = 0 });
        TestRoom.Steps(150);
        // These five must be among the hits; more, such as "blast 2", do no harm.
        Assert.Superset(new HashSet<string> { "beam 0", "beam 1", "beam 2", "arrow or bomb 0", "blast 1" }, hits);
        Assert.Equal(3, m_test.Room.ActiveBeams.Count);

        // Losing the target has to end the attack by itself: within 60 steps the beams are gone
        // and the skill is over, without an interrupt.
        tower.TargetCharacter = null;
        TestRoom.Steps(60);
        Assert.Equal((0, false), (m_test.Room.ActiveBeams.Count, tower.IsExecutingSkill()));
    }

    [Fact]
    public void Nobody_hangs_in_the_air_when_a_lift_is_broken_off()
    {
        // Who has been stunned often is soon himself again.
        m_zombies[0].Stunned.LifetimeTotal = 3;
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.Lift, BuildupTimeOverride = 0 });
        TestRoom.Steps(15);
        // After 15 steps all three must still be held, or the check after the interrupt would
        // prove nothing.
        Assert.All(m_zombies, zombie => Assert.True(zombie.ExternallyControlled));
        CmdInterruptCharacter.ExecuteStatic(m_hero, stopSkills: true);
        // No step passes between the interrupt and this check, so the interrupt itself must let go
        // of everyone, including the zombie with the stun history.
        Assert.All(m_zombies, zombie => Assert.False(zombie.ExternallyControlled));
    }
}
