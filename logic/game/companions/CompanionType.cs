/*
 * Labels each PlayerCompanionData with its kind, as its constructor was told.
 */
namespace GameLogic;

public enum CompanionType
{
    Random = 0,
    GuildMember = 1,
    Friend = 2,
    Rigged = 3,
}
