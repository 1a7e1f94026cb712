/*
 * Describes a bounty in the configuration and reads the count that it watches. GetReferenceValue
 * chooses the source by type: Badlands and Tournament nodes come from the player's records there,
 * and the other types go through Count, which picks a figure from the hero stats. The result is a
 * running total and not progress; a bounty instance stores it at the start and later subtracts it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BountyTemplate
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public SpriteAtlasEntry Icon { get; set; }
    [Key(2)] public BountyType Type { get; set; }
    [Key(3)] public BountyCategory Category { get; set; }
    [Key(4)] [TextKey] public string Name { get; set; }
    [Key(5)] [TextKey] public string Description { get; set; }
    /// <summary>
    /// How far the count must rise above the instance's start value. At 0 the progress stays at 0
    /// percent.
    /// </summary>
    [Key(6)] public long Requirement { get; set; }
    [Key(7)] public RewardBlueprint RewardBlueprint { get; set; }
    /// <summary>
    /// Governs the random draw of new bounties. An instance that is already on the board can be
    /// completed whatever this says.
    /// </summary>
    [Key(8)] public bool IsActive { get; set; }

    /// <summary>
    /// Name holds a text key, which is looked up anew at each read.
    /// </summary>
    public string NameLoca => ConfigLoca.Lookup(Name);
    public string DescriptionLoca => ConfigLoca.Lookup(Description);

    /// <summary>The count that the bounty watches, over the player's whole life.</summary>
    /// <param name="cachedStats">What the hero has done on the present run; null where only what is booked counts.</param>
    public long GetReferenceValue(Player player, HeroStats? cachedStats) => Type switch
    {
        BountyType.BadlandsNodeCompletion => player.Badlands.NumNodeCompletions,
        BountyType.TournamentNodeCompletion => player.Tournaments.NumNodeCompletions,
        _ => Count(player.GetHeroStats()) + (cachedStats == null ? 0 : Count(cachedStats)),
    };

    /// <summary>
    /// Applied to the booked stats and, if given, to the cached ones, and the two are added: 40
    /// booked kills and 3 on the present run make 43. A type without a case gives 0 and its bounty
    /// makes no progress, so a new type needs a case here or in GetReferenceValue.
    /// </summary>
    long Count(HeroStats deeds) => Type switch
    {
        BountyType.KillEnemies => deeds.CountKillsTotal(),
        BountyType.KillEnemiesWithCompanion => deeds.CountKillsWithCompanion(),
        BountyType.KillBosses => deeds.CountBossKillsTotal(),
        BountyType.KillChampionBosses => deeds.CountChampionBossKills(),
        BountyType.KillEliteBosses => deeds.CountEliteBossKills(),
        BountyType.KillsWithWeaponDamage => deeds.CountKillsWithWeaponDamage(),
        BountyType.KillsWithSkillDamage => deeds.CountKillsWithSkillDamage(),
        BountyType.KillsWithFrostDamage => deeds.CountKillsWithElementDamage(ElementType.Frost),
        BountyType.KillsWithFireDamage => deeds.CountKillsWithElementDamage(ElementType.Fire),
        BountyType.KillsWithVoidDamage => deeds.CountKillsWithElementDamage(ElementType.Void),
        BountyType.MultikillEnemies => deeds.CountMultikilledEnemies(),
        BountyType.KillsWithFrostSkills => deeds.CountKillsWithSkillOfElement(ElementType.Frost),
        BountyType.KillsWithFrostWeapons => deeds.CountKillsWithWeaponOfElement(ElementType.Frost),
        BountyType.KillsWithFireSkills => deeds.CountKillsWithSkillOfElement(ElementType.Fire),
        BountyType.KillsWithFireWeapons => deeds.CountKillsWithWeaponOfElement(ElementType.Fire),
        BountyType.KillsWithVoidSkills => deeds.CountKillsWithSkillOfElement(ElementType.Void),
        BountyType.KillsWithVoidWeapons => deeds.CountKillsWithWeaponOfElement(ElementType.Void),
        BountyType.FarmNodeCompletion => deeds.CountFarmNodeCompletions(),
        _ => 0,
    };
}
