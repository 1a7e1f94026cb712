using MessagePack;

namespace GameLogic;

[UnionKey(145)]
[MessagePackObject]
public class CmdSetChallengeOpponent : ClientInitiatedPlayerCommand
{
    [Key(6)] public PlayerCompanionData Opponent { get; set; }
    [Key(7)] public PlayerChallenge.ChallengeType Type { get; set; }
}
