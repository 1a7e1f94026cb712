/*
 * Holds the texts, icons and perks of one dungeon modifier, and answers what a given monster
 * receives from it. The Loca properties look up the text keys and fill in placeholders. Perks and
 * skills are appended to lists that the caller owns, and random perks depend only on the hash and
 * the configured pools, so nothing about a draw needs to be stored.
 */
namespace GameLogic;

/// <summary>What a dungeon modifier shows, and what it gives to heroes, champions and monsters.</summary>
public partial class DungeonModifierConfig
{
    [TextKey] public string Name { get; init; }

    /// <summary>The longer form of the name.</summary>
    [TextKey] public string Name2 { get; init; }
    [TextKey] public string Description { get; init; }
    public SpriteAtlasEntry Sprite { get; init; }
    public bool IsVortex { get; init; }

    /// <summary>The percentage that the description shows and the fight reads.</summary>
    public int Modifier { get; init; }
    public bool ShowDungeonScore { get; init; }
    public bool ShowDungeonTimeLimit { get; init; }
    public SpriteAtlasEntry ScoreIcon { get; init; }
    [TextKey] public string OverrideHudTitle { get; init; }
    public List<PerkInstance> MainHeroPerks { get; init; }
    public List<PerkInstance> CompanionHeroPerks { get; init; }
    [TextKey] public string ChampionNamePrefix { get; init; }
    /// <summary>
    /// An element without an entry, or no dictionary at all, simply gives no such perk.
    /// </summary>
    public Dictionary<ElementType, PerkInstance> ChampionPerkByElement { get; init; }

    /// <summary>Perks drawn from the pool by weight, none twice.</summary>
    public int ChampionRandomPerkCount { get; init; }
    public List<KeyValuePair<PerkInstance, int>> ChampionRandomPerkPool { get; init; }
    public SkillInstance ChampionSkillPrototype { get; init; }
    public int MonsterRandomPerkCount { get; init; }
    public List<KeyValuePair<PerkInstance, int>> MonsterRandomPerkPool { get; init; }
    [TowerId] public string TowerId { get; init; }
    public bool IsHidden { get; init; }
    public bool isHiddenPopup { get; init; }

    public string NameLoca => ConfigLoca.Lookup(Name);
    public string Name2Loca => ConfigLoca.Lookup(Name2);
    public string OverrideHudTitleLoca => ConfigLoca.Lookup(OverrideHudTitle);
    /// <summary>
    /// With Modifier 25 the placeholder becomes "+25%"; a missing text stays null.
    /// </summary>
    public string? DescriptionLoca => ConfigLoca.Lookup(Description)?.Replace("$ModifierPct$", $"+{Modifier}%");

    /// <summary>
    /// The prefix text contains the place for the name; without a prefix the name is returned
    /// unchanged.
    /// </summary>
    public string ChampionNameLoca(string name) =>
        string.IsNullOrEmpty(ChampionNamePrefix) ? name : ConfigLoca.Lookup(ChampionNamePrefix).Replace("$Name$", name);

    /// <summary>One hash gives the same perks each time.</summary>
    public void GetDynamicPerksForMonster(int hash, bool isChampion, ElementType element, List<PerkInstance> outPerks)
    {
        // Champions get their element's perk and their own draw, then the monsters' draw as well.
        // The two draws are separate, so a perk listed in both pools can come twice.
        if (isChampion)
        {
            if (ChampionPerkByElement != null && ChampionPerkByElement.TryGetValue(element, out var perk)) outPerks.Add(perk);
            Draw(hash, ChampionRandomPerkCount, ChampionRandomPerkPool, outPerks);
        }
        Draw(hash, MonsterRandomPerkCount, MonsterRandomPerkPool, outPerks);
    }

    public void GetDynamicSkillsForMonster(bool isChampion, List<SkillInstance> outSkills)
    {
        // Adds the configured skill itself, not a copy, so changes to it would reach every
        // champion that has it.
        if (isChampion && ChampionSkillPrototype != null) outSkills.Add(ChampionSkillPrototype);
    }

    static void Draw(int hash, int count, List<KeyValuePair<PerkInstance, int>>? pool, List<PerkInstance> outPerks)
    {
        if (count <= 0 || pool == null) return;

        // Draws remove entries, so they work on a borrowed copy and leave the configured pool
        // whole.
        var left = ListPool<KeyValuePair<PerkInstance, int>>.Get();
        left.AddRange(pool);
        LangUtil.Shuffle(left, hash);
        // A count of 5 on a pool of 3 ends after three perks.
        for (var i = 0; i < count && left.Count > 0; i++)
        {
            // Mixing in the round number gives each pick its own hash. The result's Value is an
            // index into the remaining list, negative when nothing was picked.
            var pick = LangUtil.GetKeyFromListWithWeights(left, HashUtil.GetHashCode(hash, i));
            if (pick.Value < 0) break;

            outPerks.Add(pick.Key);
            left.RemoveAt(pick.Value);
        }
        // Reached after an early break too, so the borrowed list always goes back once the loop
        // ends.
        ListPool<KeyValuePair<PerkInstance, int>>.Return(left);
    }
}
