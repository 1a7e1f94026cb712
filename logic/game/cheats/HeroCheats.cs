/*
 * Changes what the hero and the player own: items and their power, skills, talents, pets,
 * cosmetics and titles. Item commands reach both the slots, where an empty one gives null, and the
 * bag in ItemInstances. Skills, talents and pets are all cards and share SetByCheat, which limits
 * the level and sets the duplicates. Cosmetics are unlocked by running the ordinary command for
 * each one that is still locked. Changes of power are reported to HeroStats, so that its records
 * keep up.
 */
using MessagePack;

namespace GameLogic;

/// <summary>One of each item that the hero does not have.</summary>
[UnionKey(0)]
[MessagePackObject]
public class CmdCheatGainAllItems : SyncedCheatCommand
{
    const int Certain = 10000;

    [Key(6)] public int Level { get; set; } = 1;

    protected override object InternalMutate()
    {
        // Collects the ids of worn items and of those in the bag before anything is gained. Empty
        // slots add a null, which is no obstacle to the lookup below.
        var owned = HeroItems.ItemSlots.Select(slot => slot.ItemInstance?.ItemId).Concat(HeroItems.ItemInstances.Select(item => item.ItemId)).ToHashSet();
        foreach (var template in Sc.ItemDatabase.GetAllItems().Where(template => !owned.Contains(template.Id)))
        {
            var isAncient = Dc.Loot.GetAncientRollResult(template.Rarity, Certain, m_random);
            // Marked as inspected at once, through the instance that GainItemInstance returns.
            GainItemInstance(template.Id, Level, RewardSourceType.Cheat, out _, isAncient).Inspected = true;
        }
        return null;
    }
}

[UnionKey(8)]
[MessagePackObject]
public class CmdCheatSetAllItemPowerLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetPower { get; set; }
    [Key(7)] public bool OnlyEquipped { get; set; }

    protected override object InternalMutate()
    {
        // Raises the property itself to at least 1, so 0 and -5 both give items of power 1.
        TargetPower = Math.Max(TargetPower, 1);
        // Worn items are changed in either case, those in the bag just when OnlyEquipped is false.
        foreach (var item in HeroItems.ItemSlots.Select(slot => slot.ItemInstance).Concat(OnlyEquipped ? [] : HeroItems.ItemInstances))
        {
            if (item == null) continue;

            item.Power = TargetPower;
            Hero.HeroStats.EncounterItem(item, Dc);
        }
        // Comes after the loop, so that the hero's power is taken with all items changed.
        Hero.HeroStats.TryUpdateHighestHeroPower(Hero.GetPower(-1));
        return null;
    }
}

[UnionKey(9)]
[MessagePackObject]
public class CmdCheatSetSkillsAndTalentsLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetLevel { get; set; }
    [Key(7)] public bool ResetDuplicates { get; set; }

    protected override object InternalMutate()
    {
        var template = Sc.CharacterDatabase.GetEntry(Hero.CharacterId);
        foreach (var type in template.SkillPrototypes.Select(skill => skill.SkillType))
        {
            // A skill that the hero lacks is created, added and injected before Set, which asks
            // the card for its highest level.
            if (Hero.Skills.GetFirstInstanceOfType(type) is not { } skill)
            {
                Hero.Skills.Instances.Add(skill = new(type));
                skill.Inject();
            }
            Set(skill, Dc.Balance.DuplicatesRequiredForSkillLevelUp);
        }
        foreach (var type in template.TalentPrototypes.Select(talent => talent.TalentType))
        {
            // Same way as for skills, except that a talent's Inject needs the configuration.
            if (Hero.Talents.GetFirstInstanceOfType(type) is not { } talent)
            {
                Hero.Talents.Instances.Add(talent = new(type));
                talent.Inject(Dc);
            }
            Set(talent, Dc.Balance.DuplicatesRequiredForTalentLevelUp);
        }
        // Runs after the levels are set, so that vendor cards are judged by the new ones, and the
        // announcement comes after the reroll.
        ExecuteEmbedded(new CmdRerollInvalidVendorCards());
        Announce(Binder.EventBus.VendorRefreshed);
        return null;
    }

    void Set(Card card, Func<int, int> duplicatesForNext) => card.SetByCheat(TargetLevel, ResetDuplicates, duplicatesForNext);
}

[UnionKey(23)]
[MessagePackObject]
public class CmdCheatSetPetsLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetLevel { get; set; }
    [Key(7)] public bool ResetDuplicates { get; set; }

    protected override object InternalMutate()
    {
        // Reaches the pets already owned and adds none, unlike the command for skills and talents.
        foreach (var pet in Player.Pets.Instances) pet.SetByCheat(TargetLevel, ResetDuplicates, Dc.Balance.DuplicatesRequiredForPetLevelUp);
        return null;
    }
}

/// <summary>
/// Holds the one rule by which skills, talents and pets are set, whatever their tables of
/// duplicates.
/// </summary>
static class CardCheats
{
    public static void SetByCheat(this Card card, int level, bool resetDuplicates, Func<int, int> duplicatesForNext)
    {
        card.Inspected = true;
        // The level is limited first, because the duplicates are looked up for the limited one.
        // With a highest level of 30, a wish for 99 gives level 30 and the duplicates for 30.
        card.Level = Math.Min(level, card.GetMaxLevel());
        // Without a reset the old count is not kept: it becomes what the table asks for at the new
        // level.
        card.Duplicates = resetDuplicates ? 0 : duplicatesForNext(card.Level);
    }
}

[UnionKey(11)]
[MessagePackObject]
public class CmdCheatUnlockAllItemCosmetics : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        // The filter is lazy, so a cosmetic is tested just before its own turn, after the earlier
        // ones have been unlocked.
        foreach (var cosmetic in Sc.ItemDatabase.GetAllCosmetics().Where(cosmetic => !HeroItems.IsCosmeticUnlocked(cosmetic.Id)))
            ExecuteEmbedded(new CmdUnlockItemCosmetic { CosmeticId = cosmetic.Id });
        return null;
    }
}

[UnionKey(24)]
[MessagePackObject]
public class CmdCheatUnlockAllPetCosmetics : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        foreach (var cosmetic in Sc.CharacterDatabase.GetAllPetCosmetics().Where(cosmetic => !Player.Pets.IsCosmeticUnlocked(cosmetic.Id)))
            ExecuteEmbedded(new CmdUnlockPetCosmetic { CosmeticId = cosmetic.Id });
        return null;
    }
}

/// <summary>Fulfils what the next tier of one title asks for; without a title, gives all tiers of all.</summary>
[UnionKey(19)]
[MessagePackObject]
public class CmdCheatUnlockTitles : SyncedCheatCommand
{
    [Key(6)] public short? SingleTitleId { get; set; }

    protected override void Validate()
    {
        if (SingleTitleId is { } id && !Player.Titles.HasInstance(id)) Refuse($"No title found: {id}");
    }

    protected override object InternalMutate()
    {
        // Tests for null alone, so a title with the id 0 can be named too. Validate has made sure
        // that the title exists.
        if (SingleTitleId is { } id)
        {
            var title = Player.Titles.GetInstance(id);
            // Completes the achievements of the tier in progress but leaves UnlockedTier as it is,
            // unlike the path for all titles below.
            Complete(title.AchievementInstancesByTier[title.GetInProgressTier()]);
            return null;
        }
        foreach (var title in Player.Titles.Instances.Values)
        {
            title.AchievementInstancesByTier.ForEach(Complete);
            // Set outright, because completing the achievements doesn't raise the tier here.
            title.UnlockedTier = title.GetMaxTier();
        }
        return null;
    }

    static void Complete(List<AchievementInstance> tier) => tier.ForEach(achievement => achievement.Completed = true);
}

[UnionKey(15)]
[MessagePackObject]
public class CmdSetItemMintTag : SyncedCheatCommand
{
    [Key(6)] public bool IsMint { get; set; }

    protected override object InternalMutate()
    {
        // Covers worn items and the bag. IsMint false takes the mark away again.
        foreach (var item in HeroItems.ItemSlots.Select(slot => slot.ItemInstance).Concat(HeroItems.ItemInstances))
            if (item != null) item.Mint = IsMint;
        return null;
    }
}
