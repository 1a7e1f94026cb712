/*
 * Keeps a join request that awaits an answer, with the player's name and title beside the id.
 * SearchSource and SearchPosition match those in JoinGuildRequest.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PendingJoinGuildRequest
{
    [Key(0)] public Guid RequestId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
    [Key(2)] public string PlayerHeroName { get; set; }
    [Key(3)] public int SequenceNumberMarker { get; set; }
    [Key(4)] public TitleInfo? EquippedTitle { get; set; }
    [Key(5)] public string SearchSource { get; set; }
    [Key(6)] public int SearchPosition { get; set; }
}
