/*
 * Checks the numbers that decide a fight: health, damage, threat and speed, and how perks, items,
 * dungeon rules and places change them. The constructor supplies a hero at full health who is
 * marked as the local player. Most tests read a value, change one influence and read it again,
 * without advancing the world. Ratios of health to damage stand for the number of blows needed, so
 * these bounds hold the balance without fixing exact values.
 */
using Binder = GameLogic.Binder;

public sealed class StrengthTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;

    public StrengthTests()
    {
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_hero.IsLocalPlayerCharacter = true;
        m_hero.CurrentHp = m_hero.GetMaxHp();
    }

    [Fact]
    public void A_new_hero_beats_a_zombie_in_some_blows_and_his_first_boss_in_many()
    {
        var (zombie, boss) = (m_test.Add(CharacterType.Minion, 0, 3), m_test.Add(CharacterType.Champion, 0, 6, id: "ZombieChampion002"));
        var damage = m_hero.GetWeaponDamage();
        Assert.InRange(zombie.GetMaxHp() / damage, 0.5, 6);
        // The rule of the first dungeon makes each blow five times as strong.
        Assert.InRange(boss.GetMaxHp() / damage / 5, 10, 200);
        // The other way round, the hero has to withstand at least 15 blows of the zombie.
        Assert.InRange(m_hero.GetMaxHp() / zombie.GetWeaponDamage(), 15, 200);
        Assert.True(boss.GetThreat(m_hero) > zombie.GetThreat(m_hero));
    }

    [Fact]
    public void Perks_count_from_the_moment_in_which_they_come_to_that_in_which_they_go()
    {
        var (hp, speed) = (m_hero.GetMaxHp(), m_hero.GetMovementSpeed());
        m_hero.DynamicPerks.Instances.Add(new(PerkType.CoreBonusHealth, 50, 0));
        // A bonus of 50 gives half as much again, rounded down: 101 would become 151.
        Assert.Equal(Math.Floor(hp * 1.5), m_hero.GetMaxHp());
        m_hero.DynamicPerks.Instances[0] = new(PerkType.MovementBonus, 20, 0);
        // Perk sums are remembered. Replacing an entry in place leaves the list at the same
        // length, so the sums are dropped by hand before the next read.
        Character.ForgetPerkSums();
        Assert.Equal((hp, speed * 1.2f), (m_hero.GetMaxHp(), m_hero.GetMovementSpeed()));

        var sword = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon);
        var damage = m_hero.GetWeaponDamage();
        // A change of the item's power must show in the next read, with no sums dropped in
        // between.
        sword.Power += 5;
        Assert.True(m_hero.GetWeaponDamage() > damage);
    }

    [Fact]
    public void The_rules_of_a_dungeon_bind_those_whom_they_name()
    {
        var boss = m_test.Add(CharacterType.Champion, 0, 6);
        // Both values are taken before the rule is switched on: the champion must gain a quarter,
        // and the hero, whom it does not name, nothing.
        var (hp, heroHp) = (boss.GetMaxHp(), m_hero.GetMaxHp());
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.EnableDungeonModifier(DungeonModifierType.ChampionDurable);
        Assert.Equal(hp * 1.25, boss.GetMaxHp(), tolerance: 2);
        Assert.Equal(heroHp, m_hero.GetMaxHp());
    }

    [Fact]
    public void A_place_of_the_campaign_changes_monsters_once_and_never_until_they_do_nothing()
    {
        var boss = m_test.Add(CharacterType.Champion, 0, 6);
        var helper = m_test.Add(CharacterType.Support, 0, 8, id: "Support003");
        // A helper owned by the boss could receive the strength of the place twice, once itself
        // and once through its owner. Dividing by the boss's values exposes that: if a place
        // doubled the boss but quadrupled the helper, the share would double too.
        helper.OwningCharacter = boss;
        (double, double) PartAt(string place)
        {
            Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = Binder.GameState.Player.CampaignV2.GetNode(place);
            // Rounding to two decimals absorbs small differences, such as those from rounded
            // health.
            return (Math.Round(helper.GetMaxHp() / boss.GetMaxHp(), 2), Math.Round(helper.GetWeaponDamage() / boss.GetWeaponDamage(), 2));
        }
        Assert.Equal(PartAt("C_D1_A4_N1"), PartAt("C_D1_A12_N1"));

        Assert.Equal(ConfigCampaignStrength.Find(4), ConfigCampaignStrength.Find(1));
    }

    /// <summary>Monsters come there with the power of the best that he wears.</summary>
    [Fact]
    public void A_better_weapon_does_not_make_Survival_harder()
    {
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new SurvivalDungeonNode();
        var zombie = m_test.Add(CharacterType.Minion, 0, 3);
        // Blows needed before the weapon improves. The zombie may grow along with it, but the
        // number may rise by a fifth at most, for example from 5 to 6.
        var blows = zombie.GetMaxHp() / m_hero.GetWeaponDamage();
        m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon).Power += 10;
        Assert.InRange(zombie.GetMaxHp() / m_hero.GetWeaponDamage(), 0, blows * 1.2);
    }

    [Fact]
    public void Asking_for_strength_and_striking_cost_no_memory()
    {
        var zombie = m_test.Add(CharacterType.Minion, 0, 3);
        // Health this high is meant to outlast two hundred blows, so that no death falls into the
        // measurement.
        zombie.CurrentHp = 1e9;
        void Fight()
        {
            _ = m_hero.GetWeaponDamage() + m_hero.GetMaxHp() + zombie.GetMaxHp() + zombie.GetThreat(m_hero) + zombie.GetMovementSpeed() + m_hero.GetAttacksPerSecond();
            CmdDealDamageToCharacter.ExecuteStatic(
                m_hero, zombie, 1, critted: false, silent: false, blockable: true, dodgeable: true, resistable: true, new() { Weapon = true });
        }
        // The first hundred rounds are not measured; they let one-time work such as compiling
        // methods and filling caches happen beforehand.
        for (var i = 0; i < 100; i++) Fight();
        // Counts only what this thread allocates, so tests running on other threads cannot disturb
        // the result. Even one small object per blow would make the difference more than 0.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Fight();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
