/*
 * Names the functions of the forge, by which CmdForgeItem picks its checks and changes.
 */
namespace GameLogic;

public enum ForgeFunction
{
    NONE = 0,
    Empower = 1,
    Mintify = 2,
    Recharge = 3,
    Refine = 4,
    Reforge = 5,
    Reroll = 6,
}
