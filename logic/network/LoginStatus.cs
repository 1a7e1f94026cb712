/*
 * Numbers the outcomes of a login, from success to a ban.
 */
namespace Network;

public enum LoginStatus
{
    LOGIN = 0,
    CONNECT = 1,
    REGISTER = 2,
    CONFLICT_NEW = 3,
    CONFLICT_CHOOSE = 4,
    UPDATE_CLIENT = 5,
    BANNED = 6,
}
