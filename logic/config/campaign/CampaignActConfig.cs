/*
 * Holds the power range of an act for MessagePack, under integer key 0.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CampaignActConfig
{
    [Key(0)] public MinMaxInt PowerRange { get; set; }
}
