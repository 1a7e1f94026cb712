/*
 * Ranks guild members by rising number, from Member to Leader.
 */
namespace GameLogic;

public enum GuildRole
{
    Member = 0,
    Officer = 1,
    Leader = 2,
}
