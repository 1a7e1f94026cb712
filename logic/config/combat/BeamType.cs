/*
 * Numbers the kinds of beam, with 0 for no beam.
 */
namespace GameLogic;

public enum BeamType
{
    NONE = 0,
    Electric = 1,
    Fire = 2,
    Ice = 3,
    Shadow = 4,
    Void = 5,
}
