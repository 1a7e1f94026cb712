/*
 * Numbers the kinds of blacksmith event explicitly, so that reordering the members does not change
 * serialized values.
 */
namespace GameLogic;

public enum BlacksmithEventType
{
    UNSPECIFIED = 0,
    Rumble = 1,
}
