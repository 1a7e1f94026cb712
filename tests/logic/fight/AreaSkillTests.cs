/*
 * Casts skills in a test room and looks at the effects they leave, at whom they hurt and where the
 * caster ends up. The constructor sets a hero at the origin and a zombie three ahead of him that
 * does not attack. Tests then cast, advance the room by steps where needed and read the active
 * effects, or listen on the event bus for what happens during the cast.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

/// <summary>Skills that place something that acts by itself.</summary>
public sealed class AreaSkillTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;

    public AreaSkillTests()
    {
        m_hero = Add(CharacterType.Hero, 0, 0, team: 0);
        m_zombie = Add(CharacterType.Minion, 0, 3);
        m_zombie.AutoAttacksDisabled = true;
    }

    List<AreaEffect> Effects => m_test.Room.ActiveAreaEffects;

    Character Add(CharacterType type, float x, float z, int team = 1)
    {
        var character = m_test.Add(type, x, z, team);
        // So much health lets a target outlast the blows, and any loss shows as less than 1e6.
        character.CurrentHp = 1e6;
        return character;
    }

    [Theory]
    [InlineData(SkillType.Bane)]
    [InlineData(SkillType.FireWall)]
    [InlineData(SkillType.LightningStorm)]
    [InlineData(SkillType.Implosion)]
    [InlineData(SkillType.Hurricane)]
    [InlineData(SkillType.Sandstorm)]
    [InlineData(SkillType.FireTornadoStorm)]
    [InlineData(SkillType.Inferno)]
    public void What_a_skill_leaves_hurts_who_comes_near_and_goes_again(SkillType skill)
    {
        m_hero.CurrentFuel = m_hero.GetMaxFuel();
        TestRoom.Cast(m_hero, skill);
        TestRoom.Steps(150);
        Assert.True(m_zombie.CurrentHp < 1e6);
        // With its only enemy gone, the effect has to end by its own time.
        m_test.Room.ActiveCharacters.Remove(m_zombie);
        TestRoom.Steps(900);
        Assert.Empty(Effects);
    }

    [Fact]
    public void A_second_wall_replaces_the_first_and_is_larger_a_second_cloud_stands_beside_the_first()
    {
        TestRoom.Cast(m_hero, SkillType.FireWall);
        TestRoom.Cast(m_hero, SkillType.FireWall);
        var wall = (FireWallAreaEffect.CustomProperties)Effects.Single().Properties.CustomProperties;
        var config = ConfigSkills.Instance.FireWallDefault;
        // Single already demands that one wall is left. Its stack count is 2, and the multiplier
        // for that is at index 1, because the list begins with the first stack.
        Assert.Equal((2, config.Radius * config.RadiusMultiplierPerStackCount[1]), (wall.StackCount, wall.Radius));

        m_test.Room.DestroyAllAreaEffects();
        m_zombie.PhysicsBody.Tm.Position = new Vector3(0, 0, 9);
        TestRoom.Cast(m_hero, SkillType.Bane);
        TestRoom.Cast(m_hero, SkillType.Bane);
        // One cloud lies at z 9, where the zombie now stands, the other at z 6. Rounding takes up
        // small offsets.
        Assert.Equal([6, 9], Effects.Select(cloud => (int)MathF.Round(cloud.Tm.Position.Z)));
    }

    [Fact]
    public void Who_follows_a_hero_gets_ahead_of_him_before_it_pulls_enemies_together()
    {
        var friend = Add(CharacterType.Hero, -6, -6, team: 0);
        friend.OrderNumberWithinPack = 1;
        var ahead = false;
        // The position is read at the moment the effect spawns, since a look after the cast would
        // not show which came first. He starts at z -6 and must have passed the hero at z 0.
        Binder.EventBus.OnAreaEffectSpawned += _ => ahead = friend.Position.Z > 0;
        TestRoom.Cast(friend, SkillType.Implosion);
        Assert.True(ahead);
    }

    /// <summary>The nearest zombie, the champion and two beside him.</summary>
    [Theory]
    [InlineData(SkillType.LightningStrike, "122", 3, false)]
    [InlineData(SkillType.Frostfall, "01234", 3, true)]
    [InlineData(SkillType.GatheringFall, "01234", 4, true)]
    public void What_comes_from_above_strikes_the_champion_and_those_beside_him(SkillType skill, string phases, int struck, bool lands)
    {
        // The zombie is now 5 away and the champion 5.5, so a skill that simply took the nearest
        // would miss the champion.
        m_zombie.PhysicsBody.Tm.Position = new(-5, 0, 0);
        var champion = Add(CharacterType.Champion, 0, 5.5f);
        (Add(CharacterType.Minion, 1, 6).AutoAttacksDisabled, Add(CharacterType.Minion, -1, 6).AutoAttacksDisabled, champion.AutoAttacksDisabled) = (true, true, true);
        // Collects the phases in the order they are told, so "122" means phase 1 once and then
        // phase 2 twice. The set counts each victim once; 4 would be all enemies in the room.
        var (told, hit) = ("", new HashSet<Character>());
        Binder.EventBus.OnSkillExecutionMidpoint += (_, _, ep) => told += ep.Phase;
        Binder.EventBus.OnCharacterDealtDamage += blow => hit.Add(blow.Target);
        TestRoom.Cast(m_hero, skill);
        Assert.Equal((phases, struck), (told, hit.Count));
        Assert.Contains(champion, hit);
        // A skill that lands carries the hero past z 3, the others leave him short of it. Either
        // way he must be back on his usual layer.
        Assert.Equal((lands, Layers.HERO_CHARACTERS), (m_hero.Position.Z > 3, m_hero.PhysicsBody.Object.Layer));
    }
}
