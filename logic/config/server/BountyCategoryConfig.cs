/*
 * Describes how one bounty category looks and refreshes. MessagePack stores the members by key
 * number, so a number must stay with its member and type.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BountyCategoryConfig
{
    [Key(0)] public int NumSlots { get; set; }
    [Key(1)] public int RefreshTimerSeconds { get; set; }
    [Key(2)] public string TextHighlightColor { get; set; }
    [Key(3)] public SpriteAtlasEntry BgSprite { get; set; }
    [Key(4)] public ColorInt BgColor { get; set; }
    [Key(5)] public SpriteAtlasEntry Icon { get; set; }
    [Key(6)] public string Name { get; set; }
    [Key(7)] public string Description { get; set; }
}
