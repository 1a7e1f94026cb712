/*
 * Says whether a feature is open; 0, the default, is Enabled.
 */
namespace GameLogic;

public enum FeatureState
{
    Enabled = 0,
    ComingSoon = 1,
    TemporarilyDisabled = 2,
    Hidden = 3,
    Banned = 4,
    DisabledForUpdate = 5,
}
