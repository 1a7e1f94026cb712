/*
 * Asks the server for the details of another player, named by id, and says from which place in the
 * game the request came.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ClientToServer.InspectPlayer)]
[MessagePackObject]
public class InspectPlayerRequest : IQueltBinaryMessage
{
    [Key(0)] public Guid InspectedPlayerId { get; set; }
    [Key(1)] public InspectPlayerRequestSource InspectSource { get; set; }

    /// <summary>Where the player was seen.</summary>
    public enum InspectPlayerRequestSource
    {
        /// <summary>
        /// Being 0, this is what an unset source reads as.
        /// </summary>
        Unknown = 0,
        Companion = 1,
        Guild = 2,
        Leaderboard = 3,
        RequestToJoin = 4,
        Tournament = 5,
        Rumble = 6,
        Stronghold = 7,
        BossSurvival = 8,
        Badlands = 9,
    }
}
