/*
 * Pairs an atlas id with a sprite id, stored by MessagePack at positions 0 and 1.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class SpriteAtlasEntry
{
    public SpriteAtlasEntry() { }
    public SpriteAtlasEntry(string atlasId, string spriteId) => (AtlasId, SpriteId) = (atlasId, spriteId);

    [Key(0)] public string AtlasId { get; set; }
    [Key(1)] public string SpriteId { get; set; }
}
