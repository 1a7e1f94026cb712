/*
 * Nests in the request the numbered places an inspection can come from; zero, the enum's default,
 * reads as Unknown.
 */
namespace Network;

partial class InspectPlayerRequest
{
    public enum InspectPlayerRequestSource
    {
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
