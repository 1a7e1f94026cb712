/*
 * Adds a difficulty to those whose completion was announced, once it is checked against the map.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The end of a difficulty was celebrated.</summary>
[UnionKey(72)]
[MessagePackObject]
public class CmdMarkCampaignDifficultyCompletionAsAnnounced : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Difficulty { get; set; }

    protected override void Validate()
    {
        // The highest itself passes: if that is 3, 4 is refused.
        if (Difficulty > ConfigCampaign.Map.HighestActDifficulty) Refuse($"Highest campaign difficulty number exceeded: {Difficulty}");
    }

    protected override object InternalMutate()
    {
        Player.CampaignV2.DifficultyCompletionAnnounced.Add(Difficulty);
        return null;
    }
}
