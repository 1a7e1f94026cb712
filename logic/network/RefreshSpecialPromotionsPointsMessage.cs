/*
 * Wraps the promotion points as the single slot of a message.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshSpecialPromotionsPointsMessage
{
    [Key(0)] public SpecialPromotionsPoints SpecialPromotionsPoints { get; set; }
}
