using MessagePack;

namespace GameLogic;

[UnionKey(72)]
[MessagePackObject]
public class CmdMarkCampaignDifficultyCompletionAsAnnounced : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Difficulty { get; set; }
}
