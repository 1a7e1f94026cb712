using MessagePack;

namespace Network;

[MessagePackObject]
public class JoinTournamentRequest
{
    [Key(0)] public Guid LinkId { get; set; }
}
