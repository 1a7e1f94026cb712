/*
 * Pairs a title id with a tier for MessagePack.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public struct TitleInfo
{
    [Key(0)] public short TitleId;
    [Key(1)] public int Tier;
}
