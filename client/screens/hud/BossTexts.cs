/*
 * Builds the texts that present a boss: his name in capitals and a list of his abilities. The name
 * starts from his template, is wrapped by the dungeon's modifiers if he is a champion, and gets a
 * form number from his second form on. The abilities come from both skills and perks, sorted by
 * whether a dungeon modifier gave them.
 */
namespace View;

/// <summary>How a boss is called, and what he can do.</summary>
static class BossTexts
{
    /// <summary>What rules in the dungeon may be part of a champion's name.</summary>
    public static string NameOf(CharacterTemplate boss, bool isChampion, ActiveDungeon dungeon)
    {
        // Whoever is no champion is called by his family alone, and the modifiers are not asked.
        if (!isChampion) return Loca.AnnouncementElite(ConfigUi.CHARACTER_FAMILY_VISUAL_CONFIGS[boss.Family].NameLoca).ToUpperLoca();

        var name = boss.NameLoca;
        // Each modifier wraps the name made so far, so their order matters: A, then B gives
        // B(A(name)).
        foreach (var modifier in dungeon.ActiveDungeonSynced.EnabledDungeonModifiers)
            if (modifier != DungeonModifierType.NONE) name = ConfigDungeonModifiers.GetDungeonModifierConfig(modifier).ChampionNameLoca(name);
        return name.ToUpperLoca();
    }

    public static string NameOf(Character boss, ActiveDungeon dungeon)
    {
        var name = NameOf(boss.Template, !boss.IsEliteMinion, dungeon);
        // Forms count from 0: the first adds nothing, and ActiveForm 1 is shown as 2.
        return boss.ActiveForm > 0 ? Loca.AnnouncementMonsterForm(name, boss.ActiveForm + 1).ToUpperLoca() : name;
    }

    /// <summary>His element, then what he is born with, then what the dungeon gave him; a line each.</summary>
    public static string AbilitiesOf(Character boss)
    {
        List<string> own = [], given = [];
        // Skills go in before perks, so they lead in either line. A missing list counts as empty,
        // and a skill without a config is left out.
        foreach (var skills in new[] { boss.Template.FixedSkills, boss.DynamicSkills })
            foreach (var skill in skills?.Instances ?? [])
                if (ConfigGameplay.GetSharedSkillConfig(skill.SkillType, boss) is { } config) (skill.Source == DungeonModifierType.NONE ? own : given).Add(config.NameLoca);
        foreach (var perks in new[] { boss.FixedPerks, boss.DynamicPerks })
            foreach (var perk in perks?.Instances ?? [])
                if (!ConfigUi.PERKS_WITH_NO_TITLE.Contains(perk.Type) && ConfigPerks.GetPerkConfig(perk.Type) is { } config)
                    (perk.SourceAsDungeonModifier == DungeonModifierType.NONE ? own : given).Add(config.NameLoca);

        var element = boss.Template.Element;
        string[] lines =
        [
            element == ElementType.NONE ? "" : Loca.ElementDamageSource(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[element].NameLoca),
            string.Join(", ", own.Where(name => !string.IsNullOrEmpty(name))), string.Join(", ", given.Where(name => !string.IsNullOrEmpty(name))),
        ];
        // Empty lines drop out, so a boss without an element starts with his abilities, and one
        // with nothing to tell gives an empty string.
        return string.Join('\n', lines.Where(line => line != ""));
    }
}
