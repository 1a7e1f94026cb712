/*
 * Lists how a guild admits players: freely, by request or never.
 */
namespace GameLogic;

public enum JoiningMode
{
    AnyoneCanJoin = 0,
    RequestToJoin = 1,
    NotJoinable = 2,
}
