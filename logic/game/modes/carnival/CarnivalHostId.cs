/*
 * Tells which host presents a carnival; an unset field reads as NONE.
 */
namespace GameLogic;

public enum CarnivalHostId
{
    NONE = 0,
    Greta = 1,
    GretaSpecial = 2,
    Zuduzi = 3,
    ZuduziSpecial = 4,
    Andre = 5,
    AndreSpecial = 6,
}
