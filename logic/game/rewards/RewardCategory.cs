/*
 * Says what kind of thing an entry gives, and so how RewardEntry reads its Id.
 */
namespace GameLogic;

public enum RewardCategory
{
    UNSPECIFIED = 0,
    Item = 1,
    Resource = 2,
    Skill = 3,
    Talent = 4,
    ItemCosmetic = 5,
    Boost = 6,
    Pet = 7,
    PetCosmetic = 8,
    HeroCosmetic = 9,
    TowerAbility = 10,
}
