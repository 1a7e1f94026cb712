/// <summary>The tables in content/Database: a wrong cell fails when they load, so loading them is half of the test.</summary>
public class DatabaseTests
{
    /// <summary>
    /// Static, so the tables are read once for the class. If a cell is refused, the type cannot be
    /// initialised and each test here fails with that error.
    /// </summary>
    static readonly StaticConfiguration s_content = StaticConfiguration.CreateDefault();
    static readonly DynamicConfiguration s_tuning = new();

    [Fact]
    public void Every_registered_thing_has_its_row_in_its_place()
    {
        // Equal compares two sequences place by place, so the rows must also stand in the order in
        // which the ids are registered. Default looks are taken out first because they have no
        // registered id.
        Assert.Equal(ItemId.IdToNumberMap.Keys, s_content.ItemDatabase.GetAllItems().Select(item => item.Id));
        Assert.Equal(ItemCosmeticId.IdToNumberMap.Keys, s_content.ItemDatabase.GetAllCosmetics().Where(look => !look.IsDefaultCosmetic).Select(look => look.Id));
        Assert.Equal(PetCharacterId.IdToNumberMap.Keys, s_content.CharacterDatabase.GetPetCharacters());
        Assert.Equal(PetCosmeticId.IdToNumberMap.Keys, s_content.CharacterDatabase.GetAllPetCosmetics().Where(look => !look.IsDefaultCosmetic).Select(look => look.Id));

        // Only minions and champions count as monsters here. Both sides are sorted, so their rows
        // may stand in any order, but a missing, surplus or doubled one still fails.
        var monsters = s_content.CharacterDatabase.GetEntries().Values.Where(character => character.Type is CharacterType.Minion or CharacterType.Champion);
        Assert.Equal(MonsterCharacterId.IdToNumberMap.Keys.Order(), monsters.Select(monster => monster.Id).Order());
        // The spawn weights name a family and its minions, and the row of a minion names its
        // family again. The two must agree.
        Assert.All(ConfigDungeons.MinionSpawnWeightsByFamily, family => Assert.All(family.Value, minion => Assert.Equal(family.Key, s_content.CharacterDatabase.GetEntry(minion.Key).Family)));
    }

    [Fact]
    public void A_skill_that_no_monster_ever_casts_is_refused_in_a_monsters_row()
    {
        var row = ContentTable.Parse("foes", "Skills\nLeap;Roar").Rows[0];
        Assert.StartsWith("foes(2), Skills: no monster ever casts Roar", Assert.Throws<InvalidDataException>(() => ConfigGameplay.ReadMonsterSkills(row).ToList()).Message);
    }

    /// <summary>Chance asks for a rarity and a type, and falls back to a rusty sword where there is none.</summary>
    [Fact]
    public void Every_drop_finds_an_item_and_every_set_can_be_completed()
    {
        // Walks every type a hero can wear through each rarity from Common to Legendary, so a
        // single empty pair fails.
        foreach (var type in s_tuning.Items.HeroItemTypes)
            for (var rarity = ItemRarity.Common; rarity <= ItemRarity.Legendary; rarity++)
                Assert.NotEmpty(s_content.ItemDatabase.GetCandidates(s_tuning, rarity, type, null, null));

        // Many items share a set, so each set is looked at once. NONE and SetJoker are no sets
        // that could be completed.
        foreach (var set in s_content.ItemDatabase.GetAllItems().Select(item => item.Perks.GetFirstSetPerk()).Distinct().Where(set => set is not (PerkType.NONE or PerkType.SetJoker)))
            Assert.InRange(s_content.ItemDatabase.CountItemsWithPerk(set), ConfigPerks.GetPerkConfig(set).GetMaxNumSetPerkDuplicates(), 6);
    }

    /// <summary>Power alone makes a weapon stronger: kinds differ in reach, pace and what else they do.</summary>
    [Fact]
    public void No_weapon_is_worth_much_more_than_another()
    {
        var weapons = s_content.ItemDatabase.GetAllItems().Where(item => item.Type == ItemType.Weapon).ToList();

        // Ranged and other weapons are measured apart. Within each group the best may be worth a
        // quarter more than the worst: 100 against 80 is 1.25 and still passes.
        Assert.All(weapons.GroupBy(weapon => weapon.IsRangedWeapon()), kind => Assert.InRange(kind.Max(Worth) / kind.Min(Worth), 1, 1.25));
        // Pairs each kind of weapon with each other kind. Two kinds may share their reach or their
        // pace, but not both, since the tuples are equal only when both halves are.
        Assert.All(weapons.GroupBy(weapon => weapon.SubType).SelectMany(one => weapons.GroupBy(weapon => weapon.SubType).Where(other => other.Key != one.Key), (one, other) => (one, other)),
            pair => Assert.NotEqual(Feel(pair.one), Feel(pair.other)));

        // Each weapon is measured with the same 100, so the ratio shows only what their rows make
        // of it.
        static double Worth(ItemTemplate weapon) => weapon.GetWeaponDps(s_tuning, 100);
        static (float, float) Feel(IEnumerable<ItemTemplate> kind) =>
            (kind.Average(weapon => weapon.GetBaseStatFloat(BaseStatType.AttackRange)), kind.Average(weapon => weapon.GetBaseStatFloat(BaseStatType.AttacksPerSecond)));
    }

    /// <summary>Whoever had none would come there with the strength of his act of the campaign.</summary>
    [Fact]
    public void Each_monster_that_comes_to_Survival_has_its_own_strength_there()
    {
        var monsters = s_content.CharacterDatabase;
        // The way goes from a boss to his family and from there to the minions that spawn with it.
        // Only those who fight hand to hand need a row.
        var comers = ConfigSurvival.BossList.SelectMany(boss => ConfigDungeons.MinionSpawnWeightsByFamily[monsters.GetEntry(boss).Family])
            .Select(minion => minion.Key).Where(id => monsters.GetEntry(id).AttackType == AttackType.Melee);

        // Sorted but not made distinct, so an id counts as often as it is named. A second row for
        // one monster fails, and so does a row for somebody who never comes.
        Assert.Equal(comers.Order(), ContentTable.Load("Database/Characters-Survival").Rows.Select(row => row.Text("Id")).Order());
    }

    [Fact]
    public void The_tables_can_be_written_down()
    {
        // Writes the tables as JSON and counts the properties of its root, so one property per
        // entry is expected.
        Assert.Equal(s_content.ItemDatabase.CountEntries(), Count(s_content.ItemDatabase.Serialize()));
        Assert.Equal(s_content.CharacterDatabase.CountEntries(), Count(s_content.CharacterDatabase.Serialize()));

        static int Count(string json) => System.Text.Json.JsonDocument.Parse(json).RootElement.EnumerateObject().Count();
    }
}
