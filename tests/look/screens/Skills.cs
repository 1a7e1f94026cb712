/*
 * Gives the active character talents and skills at varied levels, then hands one of them to the
 * screens that need a single one. ManyTalents and ManySkills fill the inventories by arithmetic on
 * the index, so that each run shows the same mixture. The popup and ceremony functions call them
 * first and pick from the result. With the word "new" both leave the inventories as they are.
 */
namespace Look;

static class SkillSamples
{
    static TalentInventory Talents => GameLogic.Binder.GameState.Player.Characters.ActiveCharacter.Talents;

    [Sample(MenuContentType.TalentMenuContent)]
    static object? ManyTalents()
    {
        if (Gallery.Word == "new") return null;
        // Fills the first two thirds and leaves the rest untouched: of 10 talents, indexes 0 to 5.
        // Levels stay within 1 to 16 and duplicates within 0 to 39; index 4 gets level 5 and 28
        // duplicates, and is left uninspected.
        for (var i = 0; i < Talents.Instances.Count * 2 / 3; i++)
            (Talents.Instances[i].Level, Talents.Instances[i].Duplicates, Talents.Instances[i].Inspected) = (1 + i * 5 % 16, i * 7 % 40, i % 9 != 4);
        // Equips indexes 0, 4 and 8, so at least nine talents have to exist.
        for (var slot = 0; slot < 3; slot++) Talents.Instances[slot * 4].EquippedSlotIdx = slot;
        return null;
    }

    /// <summary>"./look Assets/Menu/TalentPopupContent 7" shows the seventh.</summary>
    [Sample(MenuContentType.TalentPopupContent)]
    static object OneTalent()
    {
        ManyTalents();
        // The word counts from 1, so "7" is index 6; without a number it is index 5. The number
        // has to lie within the inventory.
        var talent = Talents.Instances[int.TryParse(Gallery.Word, out var number) ? number - 1 : 5];
        talent.Duplicates = 500;
        return new TalentPopupContent.InputParameters(talent.TalentType);
    }

    [Sample(MenuContentType.TalentLevelUpCeremony)]
    static object RisenTalent()
    {
        ManyTalents();
        // Index 5 has been filled above: level 10 with 35 duplicates.
        return Talents.Instances[5];
    }

    [Sample(MenuContentType.OutOfResourcesPopupContent)]
    static object Poor() => new OutOfResourcesPopupContent.InputParameters(true, new() { [ResourceType.Coin] = 1200, [ResourceType.ShardFire] = 30 }, OutOfResourcesContext.ForgeEmpower, null);

    [Sample(MenuContentType.BuyGemsPopupContent)]
    static object Gems() => new BuyGemsPopupContent.InputParameters(500, new() { Amount = 500, TrackingPrice = "4.99", TrackingCurrencyCode = "USD" });

    static SkillInventory Skills => GameLogic.Binder.GameState.Player.Characters.ActiveCharacter.Skills;

    [Sample(MenuContentType.SkillMenuContent)]
    static object? ManySkills()
    {
        if (Gallery.Word == "new") return null;
        // Fills the even indexes, so that filled and untouched skills alternate. Index 6 gets
        // level 15 and 2 duplicates and is the one left uninspected.
        for (var i = 0; i < Skills.Instances.Count; i += 2) (Skills.Instances[i].Level, Skills.Instances[i].Duplicates, Skills.Instances[i].Inspected) = (1 + i * 5 % 16, i * 7 % 40, i != 6);
        return null;
    }

    /// <summary>"./look Assets/Menu/SkillPopupContent 7" shows the seventh.</summary>
    [Sample(MenuContentType.SkillPopupContent)]
    static object OneSkill()
    {
        ManySkills();
        // "7" is index 6, which ManySkills has filled; "8" is index 7, which it leaves alone apart
        // from the duplicates set here. Without a number it is index 2, at level 11.
        var skill = Skills.Instances[int.TryParse(Gallery.Word, out var number) ? number - 1 : 2];
        skill.Duplicates = 900;
        return new SkillPopupContent.InputParameters(skill.SkillType);
    }

    [Sample(MenuContentType.SkillLevelUpCeremony)]
    static object RisenSkill()
    {
        ManySkills();
        return Skills.Instances[2];
    }
}
