/*
 * Describes a guild emblem as small numbers for its images and colours.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public struct GuildEmblemId
{
    /// <summary>
    /// Background, icon and border image stay 0 here, and default(GuildEmblemId) differs from it,
    /// as that has 0 everywhere.
    /// </summary>
    public static readonly GuildEmblemId Default = new() { BackgroundColorId = 6, IconColorId = 8, PatternColorId = 7, PatternImageId = 1 };

    [Key(0)] public short BackgroundColorId;
    [Key(1)] public short BackgroundImageId;
    [Key(2)] public short IconColorId;
    [Key(3)] public short IconImageId;
    [Key(4)] public short PatternColorId;
    [Key(5)] public short PatternImageId;
    [Key(6)] public short BorderImageId;
}
