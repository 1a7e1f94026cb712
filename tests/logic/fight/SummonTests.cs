/*
 * Checks skills that bring new characters into a room: monsters that call or release minions, a
 * minion promoted to elite, and helpers that fight for a hero. Each test adds its cast through
 * Add, lets a skill run, and counts who is alive by way of Minions or Helpers. Both lists are
 * searched anew on every access, so they show the room as it is at that moment.
 */
using Binder = GameLogic.Binder;

public sealed class SummonTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;

    public SummonTests() => m_hero = Add(CharacterType.Hero, 0, 0, team: 0);

    Room Room => m_test.Room;
    /// <summary>
    /// Living minions of either team count, including those that a test added itself.
    /// </summary>
    List<Character> Minions => Room.ActiveCharacters.FindAll(c => c.IsMinion && !c.IsDead);

    List<Character> Helpers => Room.ActiveCharacters.FindAll(c => c.IsSupport && !c.IsDead);

    /// <summary>
    /// Who is added stands on team 1 unless told otherwise, against the hero on team 0, and starts
    /// with full health.
    /// </summary>
    Character Add(CharacterType type, float x, float z, int team = 1, string id = null)
    {
        var character = m_test.Add(type, x, z, team, id: id);
        character.CurrentHp = character.GetMaxHp();
        return character;
    }

    /// <summary>How many monsters a monster is after its skill, itself among them if it is a minion.</summary>
    [Theory]
    [InlineData(SkillType.BossSummoner, CharacterType.Champion, 6)]
    [InlineData(SkillType.GooSplit, CharacterType.Champion, 0)]
    [InlineData(SkillType.GooSplit, CharacterType.Minion, 2)]
    [InlineData(SkillType.FishySpawnerSpawn, CharacterType.Minion, 2)]
    public void Monsters_call_monsters_and_heroes_do_not(SkillType skill, CharacterType type, int minions)
    {
        // The hero goes first, while the room holds no minion; a monster added earlier could
        // itself be counted and spoil the check for none.
        TestRoom.Cast(m_hero, skill);
        Assert.Empty(Minions);
        TestRoom.Cast(Add(type, 0, 12), skill);
        Assert.Equal(minions, Minions.Count);
    }

    [Fact]
    public void Spiders_burst_out_of_their_mother_away_from_her_killer()
    {
        var mother = Add(CharacterType.Minion, 0, 6, id: "Spider001");
        mother.DynamicSkills.Instances.Add(new(SkillType.SpiderSpawner));
        Binder.DeathSystem.KillCharacter(mother, m_hero, critted: false, instantDestruction: false, DamageSource.NONE);
        TestRoom.Steps(10);
        // The mother is dead and so not counted; these are her young alone.
        Assert.InRange(Minions.Count, 3, 4);
        // The killer stands at z 0 and the mother at 6, so away from the killer means 6 or more.
        Assert.All(Minions, spider => Assert.InRange(spider.Position.Z, 6, 12));
    }

    [Fact]
    public void A_promoted_minion_keeps_its_place_in_the_pack()
    {
        // The king stands at z 12, so one minion is 3 away and the other 5; the nearer one is
        // expected to rise.
        var (king, near, far) = (Add(CharacterType.Champion, 0, 12), Add(CharacterType.Minion, 0, 9), Add(CharacterType.Minion, 0, 7));
        (near.PackNumber, near.OrderNumberWithinPack) = (7, 2);
        TestRoom.Cast(king, SkillType.Promote);
        // Promotion puts a new character in the old one's place, so the elite is found as the
        // living minion that is not the far one. It must carry over pack number, order and
        // template, while the old one leaves the room.
        var elite = Assert.Single(Minions, minion => minion != far);
        Assert.Equal((true, 7, 2, near.Template), (elite.IsElite, elite.PackNumber, elite.OrderNumberWithinPack, elite.Template));
        Assert.DoesNotContain(near, Room.ActiveCharacters);
    }

    /// <summary>How many help after the first cast and after the third.</summary>
    [Theory]
    [InlineData(SkillType.SummonPiranhas, 8, 24)]
    [InlineData(SkillType.SummonRats, 1, 1)]
    [InlineData(SkillType.Friends, 2, 6)]
    [InlineData(SkillType.SolarSentry, 1, 3)]
    [InlineData(SkillType.ShadowTentacle, 1, 3)]
    [InlineData(SkillType.Clone, 2, 2)]
    [InlineData(SkillType.Decoy, 1, 1)]
    [InlineData(SkillType.ShadowClone, 1, 3)]
    public void Helpers_fight_for_their_caster_until_there_are_too_many(SkillType skill, int once, int thrice)
    {
        Add(CharacterType.Minion, 0, 5);
        TestRoom.Cast(m_hero, skill);
        Assert.Equal(once, Room.CountFriendlySupportCharactersAlive(m_hero));
        for (var i = 0; i < 2; i++) TestRoom.Cast(m_hero, skill);
        // The two numbers show whether casts add up: piranhas go from 8 to 24, while clones stay
        // at 2 however often they are called.
        Assert.Equal(thrice, Room.CountFriendlySupportCharactersAlive(m_hero));
        Assert.All(Helpers, helper => Assert.False(helper.ExternallyControlled));
    }

    [Fact]
    public void A_shadow_is_free_when_its_caster_is_interrupted()
    {
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.ShadowClone, BuildupTimeOverride = 0 });
        TestRoom.Steps(3);
        var shadow = Assert.Single(Helpers);
        // Three steps in, the shadow must still be held, so that its release below can be credited
        // to the interrupt.
        Assert.True(shadow.ExternallyControlled);
        CmdInterruptCharacter.ExecuteStatic(m_hero, stopSkills: true);
        Assert.False(shadow.ExternallyControlled);
    }
}
