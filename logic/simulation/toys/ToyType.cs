/*
 * Names the kinds of toy, which serve as keys into ConfigToys.ToyConfigs.
 */
namespace GameLogic;

public enum ToyType
{
    None = 0,
    EmptyBox = 1,
    BuffBox = 2,
    ExplosiveBox = 3,
    ResourceBox = 4,
    Trampoline = 5,
}
