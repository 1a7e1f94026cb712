namespace View;

/// <summary>What a toy is made of: it chooses how it breaks and sounds.</summary>
public enum ToyAssetType { None, Barrel, Cache, Urn, Pumpkin }

/// <summary>How a small thing of a room looks.</summary>
public sealed class ToyView : Component
{
    public ToyAssetType AssetType { get; set; }
}
