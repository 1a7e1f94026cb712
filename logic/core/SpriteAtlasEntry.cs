/*
 * Names a sprite by its atlas and its id within it, such as an icon in "Menu".
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class SpriteAtlasEntry
{
    [Key(0)] public string AtlasId { get; set; }
    [Key(1)] public string SpriteId { get; set; }
}
