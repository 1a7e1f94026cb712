/// <summary>
/// Checks the perk tables of ConfigPerks against fixed numbers: ranks and modifiers of set perks,
/// the rows of PERK_CONFIGS, the texts of perks and the weighted tables from which items roll. The
/// tests read shared static configuration, and only the one about set pieces needs somebody who
/// wears them; there the nested Wearer serves, a dictionary from perk type to count. A change of
/// balance or of the order of entries in those tables therefore shows up here as a failed number.
/// </summary>
public class PerkTableTests
{
    /// <summary>Jokers count for a set only once its own pieces reach the first rank.</summary>
    [Theory]
    [InlineData(1, 2, 1, 0)]
    [InlineData(2, 1, 3, 60)]
    [InlineData(2, 0, 2, 30)]
    [InlineData(5, 2, 7, 120)]
    public void Set_pieces_and_jokers_give_a_rank(int pieces, int jokers, int counted, int modifier)
    {
        // With 1 piece and 2 jokers the count stays 1, with 2 and 1 it is 3, so jokers join from
        // the second piece on.
        var hero = new Wearer { [PerkType.SetRoyal] = pieces, [PerkType.SetJoker] = jokers };

        Assert.Equal(counted, ConfigPerks.GetSetPerkInstanceCount(hero, PerkType.SetRoyal));
        // Takes the expected count, not the computed one, so a wrong count and a wrong modifier
        // fail apart.
        Assert.Equal(modifier, ConfigPerks.GetSetPerkModifier(PerkType.SetRoyal, counted));
    }

    [Fact]
    public void Every_perk_has_its_row_and_a_perk_outside_sets_has_no_rank()
    {
        // A perk type without a row, or a row without a perk type, breaks this equality.
        Assert.Equal(ConfigPerks.AllPerks, ConfigPerks.PERK_CONFIGS.Keys);
        Assert.Equal(36, ConfigPerks.AllSetPerks.Count);

        var plain = ConfigPerks.GetPerkConfig(PerkType.CoreBonusWeaponDamage);
        // Callers may ask a perk outside sets without checking first: it answers -1 for the
        // requirement and rank 0 even for 9 pieces.
        Assert.Equal((-1, 0, 0, false), (plain.GetSetPerkDuplicateRequirement(1), plain.GetSetPerkRank(9), plain.GetSetPerkModifier(1), plain.IsSetPerkRankUnlocked(1, 9)));
        Assert.Equal((-25, 100), (ConfigPerks.GetBestUniqueModifier(PerkType.AuraFreeze), ConfigPerks.GetBestUniqueModifier(PerkType.CoreBonusWeaponDamage)));
    }

    [Fact]
    public void What_the_hero_and_his_items_can_do_is_told_in_every_language()
    {
        var hero = HeroCharacters.Hero001;
        // UpgradePerks may be null for a skill, hence the empty list in its place.
        var perks = new ItemDatabase().GetAllItems().SelectMany(item => item.Perks.Instances)
            .Concat(hero.SkillPrototypes.SelectMany(skill => ConfigSkills.GetDefaultSharedData(skill.SkillType).UpgradePerks ?? []))
            .Concat(hero.TalentPrototypes.Select(talent => ConfigTalents.GetTalentTemplate(talent.TalentType).PerkInstance));
        var texts = perks.Select(perk => perk.GetConfig()).SelectMany(perk => new[] { perk.Name, perk.Description, perk.Description2 });
        // Empty texts are allowed, since a perk need not fill all three.
        Assert.Empty(texts.Where(text => !string.IsNullOrEmpty(text) && !ConfigLoca.HasKey(text)));
    }

    /// <summary>Client and server roll alike, so the order of the entries counts as much as their weights.</summary>
    [Fact]
    public void Items_roll_their_perks_in_a_fixed_order()
    {
        var weapon = ConfigPerks.RANDOM_ITEM_PERK_TYPES[ItemType.Weapon].Entries;
        Assert.Equal((12, 3000), (weapon.Count, weapon.Sum(entry => entry.Weight)));
        // The index pins the place in the order; 400 of 3000 is 2 in 15 of the whole weight.
        Assert.Equal((PerkType.DamageBonusCritical, 400), (weapon[4].Value, weapon[4].Weight));
        Assert.Equal(new(PerkType.CoreBonusCriticalChance, 10, 40), ConfigPerks.ANCIENT_ITEM_SECOND_PERk[ItemType.Weapon].Entries[0].Value);
        Assert.True(ConfigPerks.ItemTypeSupportsRandomPerk(ItemType.Helmet, PerkType.DamageReductionBonusElites));
        Assert.False(ConfigPerks.ItemTypeSupportsRandomPerk(ItemType.Weapon, PerkType.MovementBonus));
    }

    /// <summary>
    /// A perk that was not put in counts as 0, and the other members stay neutral, so pieces and
    /// jokers alone decide the result.
    /// </summary>
    class Wearer : Dictionary<PerkType, int>, ICharacterStatModifier
    {
        public int GetPerkInstanceCount(PerkType perkType) => this.GetValueOrDefault(perkType);
        public void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources) { }
        public int GetBaseStatModifier(BaseStatType baseStat) => 0;
        public int GetElementalDamageModifier(DynamicConfiguration configuration, ElementType element) => 0;
        public int GetElementalDamageReductionPct(ElementType element) => 0;
        public int GetSkillExtraCharges(SkillType skillType) => 0;
        public bool HasElementalDamageImmunity(ElementType element) => false;
        public bool HasSkillInvulnerability(SkillType skillType) => false;
        public int GetSkillCooldownModifier(SkillType skillType) => 0;
        public int GetGenericModifierForPerkType(PerkType perkType) => 0;
    }
}
