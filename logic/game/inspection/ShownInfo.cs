namespace Network;

/// <summary>What a reader sees of a thing. It does not travel: whoever knows the game's tables adds it.</summary>
public abstract class ShownInfo
{
    public string? Name { get; private protected set; }
    public string? Description { get; private protected set; }
    public string? AtlasId { get; private protected set; }
    public string? SpriteId { get; private protected set; }

    private protected void Show(string? name, SpriteAtlasEntry? sprite, string? description = null) =>
        (Name, Description, AtlasId, SpriteId) = (name, description, sprite?.AtlasId, sprite?.SpriteId);
}
