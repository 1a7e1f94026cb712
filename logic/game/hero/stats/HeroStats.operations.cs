/*
 * Updates, reads and merges the hero's history. Update methods go through a few helpers: Add for
 * counters, Raise for records and StatsOf for chests, each of which creates a missing entry. Count
 * methods read without creating anything and give 0 for what was never counted. Combine folds
 * another record into this one with the same helpers and leaves the other unchanged. Item powers
 * are stored as they come and capped at the configured maximum when read by type.
 */
namespace GameLogic;

partial class HeroStats
{
    /// <summary>
    /// The item types that Combine walks through. UNSPECIFIED is left out, so its power is never
    /// merged.
    /// </summary>
    static readonly ItemType[] s_itemTypes = [.. Enum.GetValues<ItemType>().Where(type => type != ItemType.UNSPECIFIED)];

    /// <summary>Remembers the power of an item that the hero obtained or improved.</summary>
    public void EncounterItem(ItemInstance ii, DynamicConfiguration dc)
    {
        var type = ii.Template.Type;
        // The offset depends on rarity alone. An item of power 120 with an offset of 20 is
        // recorded as 120 raw and 100 normalized.
        var offset = dc.Items.GetItemRarityConfig(ii.GetRarity()).PowerOffset;
        Raise(HighestEncounteredItemPowerPerType, type, ii.Power);
        Raise(HighestEncounteredNormalizedItemPowerPerType, type, ii.Power - offset);
    }

    public void OpenChest(ChestType chestType)
    {
        // NONE is ignored, so no entry is created for it.
        if (chestType != ChestType.NONE) StatsOf(chestType).NumTimesOpened++;
    }

    /// <summary>Counts bosses' chests without luck, by the rarities that were in the last one.</summary>
    public void CountLuck(ChestType chestType, HashSet<ItemRarity> found)
    {
        var stats = StatsOf(chestType);
        // A legendary find ends both streaks, an epic one just the second. With streaks of 4 and
        // 2, finding an Epic gives 5 and 0, a Legendary 0 and 0, and an empty set 5 and 3.
        var isLegendary = found.Contains(ItemRarity.Legendary);
        stats.DroppedWithoutLegendaryItem = isLegendary ? 0 : stats.DroppedWithoutLegendaryItem + 1;
        stats.DroppedWithoutEpicPlusItem = isLegendary || found.Contains(ItemRarity.Epic) ? 0 : stats.DroppedWithoutEpicPlusItem + 1;
    }

    /// <summary>
    /// A lower power leaves the record as it is, so callers needn't compare first.
    /// </summary>
    public void TryUpdateHighestHeroPower(int power) => HighestHeroPower = Math.Max(HighestHeroPower, power);
    public void TryUpdateHighestNumPerfectItemPerksRerolled(int numPerfectPerks) =>
        HighestNumPerfectItemPerksRerolled = Math.Max(HighestNumPerfectItemPerksRerolled, numPerfectPerks);
    public void UpdateDebuffsStartedCount(CharacterConditionType conditionType) => Add(DebuffStartedCount, conditionType, 1);
    public void UpdateNodeCompletedOfElement(ElementType elementType) => Add(NodesCompletedByElementType, elementType, 1);
    /// <summary>
    /// Maps three themes to their element. Any other theme is still counted, under NONE, so the sum
    /// over all elements equals the number of calls.
    /// </summary>
    public void UpdateNodeCompletedOfTheme(DungeonThemeType theme) => UpdateNodeCompletedOfElement(theme switch
    {
        DungeonThemeType.VoidCastle => ElementType.Void,
        DungeonThemeType.WinterCastle => ElementType.Frost,
        DungeonThemeType.Forge => ElementType.Fire,
        _ => ElementType.NONE,
    });
    public void UpdateSkillCardsGain(SkillType skillType, long amount) => Add(SkillCardsGained, skillType, amount);
    public void UpdateTalentCardsGain(TalentType talentType, long amount) => Add(TalentCardsGained, talentType, amount);
    /// <summary>
    /// The id becomes a dictionary key and must not be null; the same holds for the weapon ids
    /// below.
    /// </summary>
    public void UpdatePetCardsGain(string characterId, long amount) => Add(PetCardsGained, characterId, amount);
    public void UpdateEliteBossesKilledWithWeapon(string weaponId, long amount) => Add(EliteBossesKilledWithWeapon, weaponId, amount);
    public void UpdateChampionBossesKilledWithWeapon(string weaponId, long amount) => Add(ChampionBossesKilledWithWeapon, weaponId, amount);

    /// <summary>
    /// Gives 0 for a type never met. The cap applies on reading, so a stored 130 reads as 120 while
    /// the maximum is 120, and as 130 once the maximum is raised, unless Combine has stored the
    /// capped value in between.
    /// </summary>
    public int GetHighestEncounteredItemPower(ItemType ofType, bool rarityNormalized, DynamicConfiguration dc) =>
        Math.Min(PowerPerType(rarityNormalized).GetValueOrDefault(ofType), dc.Items.MaximumPower);

    public void GetHighestEncounteredItemPowers(Dictionary<ItemType, int> outDict, bool rarityNormalized, DynamicConfiguration dc)
    {
        // Add throws on a key that is already there, so outDict should come in empty. Types never
        // met get no entry.
        foreach (var (type, power) in PowerPerType(rarityNormalized)) outDict.Add(type, Math.Min(power, dc.Items.MaximumPower));
    }

    /// <summary>
    /// Compares just the types that have an entry, and without the cap. With none at all it returns
    /// int.MaxValue, so a caller has to expect that value rather than 0.
    /// </summary>
    public int GetLowestEncounteredItemPowerAmongHighestEncounteredItemPowers(bool rarityNormalized) =>
        PowerPerType(rarityNormalized).Where(entry => entry.Key != ItemType.UNSPECIFIED).Select(entry => entry.Value).DefaultIfEmpty(int.MaxValue).Min();

    /// <summary>
    /// Returns the stored dictionary itself, not a copy, so callers here only read from it.
    /// </summary>
    Dictionary<ItemType, int> PowerPerType(bool rarityNormalized) => rarityNormalized ? HighestEncounteredNormalizedItemPowerPerType : HighestEncounteredItemPowerPerType;

    public int CountBadgesEarned(DungeonBadgeType type) => DungeonBadgesEarned.GetValueOrDefault(type);
    public long CountBossKillsTotal() => EliteBossesKilled + ChampionBossesKilled;
    public long CountEliteBossKills() => EliteBossesKilled;
    public long CountChampionBossKills() => ChampionBossesKilled;
    /// <summary>
    /// Elite and champion kills are kept apart per weapon and added here. A null id is looked up as
    /// an empty string, since the dictionary would throw on null.
    /// </summary>
    public long CountBossKillsTotalWithWeapon(string weaponId) => EliteBossesKilledWithWeapon.GetValueOrDefault(weaponId ?? "") + CountChampionBossKillsWithWeapon(weaponId);
    public long CountChampionBossKillsWithWeapon(string weaponId) => ChampionBossesKilledWithWeapon.GetValueOrDefault(weaponId ?? "");
    /// <summary>
    /// A chest type without an entry gives 0, and none is created, in contrast to StatsOf.
    /// </summary>
    public long CountChestsOpened(ChestType chestType) => ChestStats.GetValueOrDefault(chestType)?.NumTimesOpened ?? 0;
    public long CountTotalChestsOpened() => ChestStats.Values.Sum(chest => chest.NumTimesOpened);
    public int CountChestDroppedWithoutEpicPlus(ChestType chestType) => ChestStats.GetValueOrDefault(chestType)?.DroppedWithoutEpicPlusItem ?? 0;
    public int CountChestDroppedWithoutLegendary(ChestType chestType) => ChestStats.GetValueOrDefault(chestType)?.DroppedWithoutLegendaryItem ?? 0;
    /// <summary>
    /// Adds weapon and skill kills. Companion, ranged and multikill counters are kept separately
    /// and don't enter the total.
    /// </summary>
    public long CountKillsTotal() => EnemiesKilledWithWeaponDamage + EnemiesKilledWithSkillDamage;
    public long CountKillsWithWeaponDamage() => EnemiesKilledWithWeaponDamage;
    public long CountKillsWithSkillDamage() => EnemiesKilledWithSkillDamage;
    public long CountKillsWithCompanion() => EnemiesKilledWithCompanion;
    public long CountMultikilledEnemies() => MultikilledEnemies;
    public long CountRangedWeaponKills() => RangedWeaponKills;
    public long CountFarmNodeCompletions() => NumFarmNodeCompletions;
    public long CountHordeNodeCompletions() => NumHordeNodeCompletions;
    public long CountParanormalNodeCompletions() => NumParanormalNodeCompletions;
    public long CountNightmareNodeCompletions() => NumNightmareNodeCompletions;
    public long CountSurvivalNodeCompletions() => NumSurvivalNodeCompletions;
    public long CountKills(string characterId) => EnemiesKilledById.GetValueOrDefault(characterId);
    public long CountKillsWithElementDamage(ElementType elementType) => EnemiesKilledWithElementDamage.GetValueOrDefault(elementType);
    /// <summary>
    /// Elements aren't stored with skill kills but looked up in the configuration at each call, so
    /// a skill whose element changes there moves its old kills along. A skill missing from the
    /// configuration matches no element and is left out.
    /// </summary>
    public long CountKillsWithSkillOfElement(ElementType elementType) =>
        KillsWithSkill.Where(kills => ConfigSkills.Instance.DefaultSharedData.GetValueOrDefault(kills.Key)?.Element == elementType).Sum(kills => kills.Value);
    public long CountKillsWithWeaponOfElement(ElementType elementType) => KillsWithWeaponByElement.GetValueOrDefault(elementType);
    public long CountKillsWithWeaponWithId(string weaponId) => KillsWithWeapon.GetValueOrDefault(weaponId ?? "");
    public long CountKillsWithPet(string petId) => KillsWithPet.GetValueOrDefault(petId ?? "");
    public long CountKillsWithAnyPet() => KillsWithPet.Values.Sum();
    public long CountKillsWithSkill(SkillType skill) => KillsWithSkill.GetValueOrDefault(skill);
    public long CountEnemiesKilledByFamilySet(CharacterFamilySet family) => EnemiesKilledByFamilySet.GetValueOrDefault(family);
    public long CountDebuffsStarted(CharacterConditionType conditionType) => DebuffStartedCount.GetValueOrDefault(conditionType);
    public long CountKillsWithCondition(CharacterConditionType conditionType) => KillsWithCondition.GetValueOrDefault(conditionType);
    public long CountNodeCompletedOfElementType(ElementType elementType) => NodesCompletedByElementType.GetValueOrDefault(elementType);
    public bool HasEquippedFullMintLoadout(ItemRarity itemRarity) => FullMintLoadoutEquipped.Contains(itemRarity);

    /// <summary>False for one that only a faulty game sends.</summary>
    public bool IsWhole() => Array.TrueForAll(typeof(HeroStats).GetProperties(), part => part.GetValue(this) != null) && !ChestStats.ContainsValue(null);

    /// <summary>Merges a record into this one: deeds add up, records stand. First times, and what only this hero can tell, stay.</summary>
    public void Combine(HeroStats another, DynamicConfiguration dc)
    {
        // Reads both sides through the capped getter and stores the larger: 130 here and 110 there
        // become 120 if the maximum is 120. Afterwards every item type has an entry, and one that
        // neither record had met holds 0, which the lowest-power query then takes into account.
        foreach (var type in s_itemTypes)
        {
            HighestEncounteredItemPowerPerType[type] =
                Math.Max(GetHighestEncounteredItemPower(type, false, dc), another.GetHighestEncounteredItemPower(type, false, dc));
            HighestEncounteredNormalizedItemPowerPerType[type] =
                Math.Max(GetHighestEncounteredItemPower(type, true, dc), another.GetHighestEncounteredItemPower(type, true, dc));
        }
        foreach (var (type, count) in another.DungeonBadgesEarned) DungeonBadgesEarned[type] = CountBadgesEarned(type) + count;
        foreach (var (type, chest) in another.ChestStats)
        {
            // StatsOf returns the stored object, created if missing, so the additions below change
            // this record directly. The two streaks are summed like the opened count: 3 here and 2
            // there make 5.
            var ours = StatsOf(type);
            ours.DroppedWithoutEpicPlusItem += chest.DroppedWithoutEpicPlusItem;
            ours.DroppedWithoutLegendaryItem += chest.DroppedWithoutLegendaryItem;
            ours.NumTimesOpened += chest.NumTimesOpened;
        }
        // Rarities present on both sides are kept once.
        FullMintLoadoutEquipped.UnionWith(another.FullMintLoadoutEquipped);
        // Records take the higher of the two values through the same methods that update them, so
        // merging never lowers them.
        TryUpdateHighestHeroPower(another.HighestHeroPower);
        TryUpdateHighestNumPerfectItemPerksRerolled(another.HighestNumPerfectItemPerksRerolled);

        // Each plain counter is added by name. One that isn't listed here keeps its own value and
        // loses what the other record counted.
        EnemiesKilledWithWeaponDamage += another.EnemiesKilledWithWeaponDamage;
        EnemiesKilledWithSkillDamage += another.EnemiesKilledWithSkillDamage;
        EnemiesKilledWithCompanion += another.EnemiesKilledWithCompanion;
        MultikilledEnemies += another.MultikilledEnemies;
        EliteBossesKilled += another.EliteBossesKilled;
        ChampionBossesKilled += another.ChampionBossesKilled;
        RangedWeaponKills += another.RangedWeaponKills;
        NumFarmNodeCompletions += another.NumFarmNodeCompletions;
        NumHordeNodeCompletions += another.NumHordeNodeCompletions;
        NumParanormalNodeCompletions += another.NumParanormalNodeCompletions;
        NumNightmareNodeCompletions += another.NumNightmareNodeCompletions;
        NumSurvivalNodeCompletions += another.NumSurvivalNodeCompletions;
        NumTorvaneModeFloorCompletions += another.NumTorvaneModeFloorCompletions;
        ItemEmpowerCount += another.ItemEmpowerCount;
        ItemSocketPowerStoneCount += another.ItemSocketPowerStoneCount;
        ItemUnsocketPowerStoneCount += another.ItemUnsocketPowerStoneCount;
        ItemRefineCount += another.ItemRefineCount;
        ItemRerollCount += another.ItemRerollCount;
        ItemReforgeCount += another.ItemReforgeCount;
        ItemRechargeCount += another.ItemRechargeCount;

        // Counters by key are added entry by entry, and keys that this record lacks are created. A
        // new dictionary has to be listed here as well.
        AddAll(EnemiesKilledWithElementDamage, another.EnemiesKilledWithElementDamage);
        AddAll(KillsWithSkill, another.KillsWithSkill);
        AddAll(KillsWithWeaponByElement, another.KillsWithWeaponByElement);
        AddAll(EnemiesKilledById, another.EnemiesKilledById);
        AddAll(DebuffStartedCount, another.DebuffStartedCount);
        AddAll(NodesCompletedByElementType, another.NodesCompletedByElementType);
        AddAll(PetCardsGained, another.PetCardsGained);
        AddAll(SkillCardsGained, another.SkillCardsGained);
        AddAll(TalentCardsGained, another.TalentCardsGained);
        AddAll(KillsWithWeapon, another.KillsWithWeapon);
        AddAll(KillsWithPet, another.KillsWithPet);
        AddAll(EnemiesKilledByFamilySet, another.EnemiesKilledByFamilySet);
        AddAll(EliteBossesKilledWithWeapon, another.EliteBossesKilledWithWeapon);
        AddAll(ChampionBossesKilledWithWeapon, another.ChampionBossesKilledWithWeapon);
        AddAll(KillsWithCondition, another.KillsWithCondition);
    }

    /// <summary>
    /// Stores a new entry before returning it, so callers can change the result in place. Use it
    /// for writing; the count methods read the dictionary directly to avoid empty entries.
    /// </summary>
    ChestStats StatsOf(ChestType chestType)
    {
        if (!ChestStats.TryGetValue(chestType, out var stats)) ChestStats[chestType] = stats = new();
        return stats;
    }

    /// <summary>
    /// The first value is taken as it is, even a negative one, which can arise when the rarity
    /// offset exceeds the power. A plain Max against a default of 0 would lose it.
    /// </summary>
    static void Raise(Dictionary<ItemType, int> powers, ItemType type, int power) =>
        powers[type] = powers.TryGetValue(type, out var highest) ? Math.Max(highest, power) : power;

    /// <summary>
    /// A missing key starts at 0. The key is created even if the amount is 0.
    /// </summary>
    static void Add<T>(Dictionary<T, long> counts, T key, long amount) => counts[key] = counts.GetValueOrDefault(key) + amount;

    static void AddAll<T>(Dictionary<T, long> counts, Dictionary<T, long> others)
    {
        // Goes through Add, so keys found on one side only survive with their own amount.
        foreach (var (key, amount) in others) Add(counts, key, amount);
    }
}
