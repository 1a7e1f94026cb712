namespace GameLogic;

/// <summary>Names and shows the origin of a buff.</summary>
public interface IBuffInfoProvider
{
    SpriteAtlasEntry GetSprite();
    string GetName();
}

/// <summary>What a buff comes from.</summary>
public struct BuffSource
{
    public object Object;
    public IBuffInfoProvider InfoProvider;
}
