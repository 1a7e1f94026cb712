/*
 * Chat entry for a stronghold perk, which is stored as a TowerAbilityType.
 */
using MessagePack;

namespace Network;

[UnionKey(13)]
[MessagePackObject]
public class StrongholdPerkGainedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public TowerAbilityType Perk { get; set; }
}
