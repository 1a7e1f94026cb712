/*
 * Measures achievements by what the active character has unlocked: skills, talents, items and item
 * cosmetics. Each type supplies a localized title, a goal, and a current value counted afresh from
 * the player state on every call. No progress is stored here, so the result follows whichever
 * character is active and what its collections hold at that moment. The init-only properties carry
 * the filters and thresholds, and the same property often feeds both the title and the count.
 */
namespace GameLogic;

public class UnlockAnySkillsAchievement : AchievementTemplate
{
    public int UnlockCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockAnySkillsName;
    /// <summary>
    /// The literal 0 binds to the int overload, the one that UpgradeAnySkillsAchievement calls with
    /// a level, and not to the ElementType overload. Here it stands in the place of the level, so
    /// no element filter applies.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => state.Player.Characters.ActiveCharacter.Skills.CountUnlockedSkills(0);
    public override int GetRequiredValue(StaticConfiguration sc) => UnlockCount;
}

/// <summary>
/// Narrows the count to one element. ElementType picks both the name shown in the title and the
/// overload that does the counting, so the two cannot drift apart.
/// </summary>
public class UnlockSkillsAchievement : AchievementTemplate
{
    public ElementType ElementType { get; init; }
    public int UnlockCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockSkillsName(GetElementNameLoca(ElementType));
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.Skills.CountUnlockedSkills(ElementType);
    public override int GetRequiredValue(StaticConfiguration sc) => UnlockCount;
}

/// <summary>
/// Combines two numbers: Level is handed to the count as its criterion, and UpgradeCount is how
/// many skills have to meet it. The title mentions only Level, so the amount reaches the player
/// through GetRequiredValue alone.
/// </summary>
public class UpgradeAnySkillsAchievement : AchievementTemplate
{
    public int UpgradeCount { get; init; }
    public int Level { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUpgradeSkillsName(Level);
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.Skills.CountUnlockedSkills(Level);
    public override int GetRequiredValue(StaticConfiguration sc) => UpgradeCount;
}

public class UnlockAnyTalentsAchievement : AchievementTemplate
{
    public int UnlockCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockAnyTalentsName;
    /// <summary>
    /// As with skills, 0 selects the int overload and takes the place of a level, which leaves the
    /// category out of the count.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => state.Player.Characters.ActiveCharacter.Talents.CountUnlockedTalents(0);
    public override int GetRequiredValue(StaticConfiguration sc) => UnlockCount;
}

public class UnlockTalentsAchievement : AchievementTemplate
{
    public TalentCategoryType Category { get; init; }
    public int UnlockCount { get; init; }

    /// <summary>
    /// Talent categories have no name helper here, so three of them borrow the element names. Any
    /// other category puts an empty string into the title; a new category that needs a name must
    /// get its own arm.
    /// </summary>
    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockTalentsName(Category switch
    {
        TalentCategoryType.Frost => Loca.ElementTypeFrost,
        TalentCategoryType.Fire => Loca.ElementTypeFire,
        TalentCategoryType.Void => Loca.ElementTypeVoid,
        _ => "",
    });
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.Talents.CountUnlockedTalents(Category);
    public override int GetRequiredValue(StaticConfiguration sc) => UnlockCount;
}

/// <summary>
/// The talent counterpart of UpgradeAnySkillsAchievement: Level goes into the count and the title,
/// UpgradeCount only into the goal.
/// </summary>
public class UpgradeAnyTalentsAchievement : AchievementTemplate
{
    public int UpgradeCount { get; init; }
    public int Level { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUpgradeTalentsName(Level);
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.Talents.CountUnlockedTalents(Level);
    public override int GetRequiredValue(StaticConfiguration sc) => UpgradeCount;
}

public class UnlockItemsAchievement : AchievementTemplate
{
    public int UnlockCount { get; init; }
    public ItemRarity ItemRarity { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockItemsName(GetItemRarityNameLoca(ItemRarity));
    /// <summary>
    /// The static configuration goes along with the rarity here, unlike in the skill and talent
    /// counts, which work from the character alone.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.ItemInventory.CountUnlockedItems(ItemRarity, sc);
    public override int GetRequiredValue(StaticConfiguration sc) => UnlockCount;
}

public class UnlockWeaponsAchievement : AchievementTemplate
{
    public ElementType ElementType { get; init; }
    public int UnlockCount { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockWeaponsName(GetElementNameLoca(ElementType));
    /// <summary>
    /// Both filters apply together: the item type is fixed to Weapon, and ElementType narrows it
    /// further.
    /// </summary>
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.ItemInventory.CountUnlockedItems(ItemType.Weapon, ElementType, sc);
    public override int GetRequiredValue(StaticConfiguration sc) => UnlockCount;
}

/// <summary>Every item that carries the perk of a set.</summary>
public class UnlockItemSetAchievement : AchievementTemplate
{
    public PerkType SetPerk { get; init; }

    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievementUnlockItemSetName(ConfigPerks.GetPerkConfig(SetPerk).NameLoca);
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.ItemInventory.CountUnlockedItems(SetPerk, sc);
    /// <summary>
    /// The goal is derived from the item database instead of being configured. With five items
    /// carrying the perk it is 5, and adding a sixth to the database raises it to 6, also for
    /// players who had already reached 5.
    /// </summary>
    public override int GetRequiredValue(StaticConfiguration sc) => sc.ItemDatabase.CountItemsWithPerk(SetPerk);
}

public class UnlockItemCosmeticsAchievement : AchievementTemplate
{
    public int Count { get; init; }

    /// <summary>The key of the text that names where the looks come from.</summary>
    [TextKey] public string Source { get; init; }

    /// <summary>
    /// Source serves twice: looked up as a text key it gives the name in the title, and unchanged
    /// it is the filter in GetCurrentValue. Renaming the key therefore affects the count as well as
    /// the text.
    /// </summary>
    public override string GetNameLoca(DynamicConfiguration dc) => Loca.AchievemenUnlockItemCosmeticsName(ConfigLoca.Lookup(Source));
    public override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) =>
        state.Player.Characters.ActiveCharacter.ItemInventory.CountUnlockedCosmeticsFromSource(Source);
    public override int GetRequiredValue(StaticConfiguration sc) => Count;
}
