/*
 * Chooses between melee and ranged minions; an unset value means Inherit.
 */
namespace GameLogic;

public enum BossSummonerMinionType
{
    Inherit = 0,
    Melee = 1,
    Ranged = 2,
}
