/*
 * Lists what a bounty can count, and thereby which figure its template reads. The numbers are
 * fixed because the type is serialized with the template, and renumbering would change what
 * existing data means.
 */
namespace GameLogic;

public enum BountyType
{
    /// <summary>
    /// Has no case in the template's count and therefore reads as 0.
    /// </summary>
    UNSPECIFIED = 0,
    KillEnemies = 1,
    KillEnemiesWithCompanion = 2,
    KillBosses = 3,
    KillChampionBosses = 4,
    KillEliteBosses = 5,
    KillsWithWeaponDamage = 6,
    KillsWithSkillDamage = 7,
    KillsWithFrostDamage = 8,
    KillsWithFireDamage = 9,
    KillsWithVoidDamage = 10,
    MultikillEnemies = 11,
    KillsWithFrostSkills = 12,
    KillsWithFrostWeapons = 13,
    KillsWithFireSkills = 14,
    KillsWithFireWeapons = 15,
    KillsWithVoidSkills = 16,
    KillsWithVoidWeapons = 17,
    FarmNodeCompletion = 18,
    BadlandsNodeCompletion = 19,
    TournamentNodeCompletion = 20,
}
