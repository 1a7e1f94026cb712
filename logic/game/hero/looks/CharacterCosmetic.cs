namespace GameLogic;

/// <summary>One look of a character. Number 0 is the one it starts with.</summary>
public partial class CharacterCosmetic
{
    public const int DEFAULT_COSMETIC_NUMBER = 0;

    public string Id { get; set; }
    public string Name { get; set; }

    /// <summary>Text that tells where it comes from.</summary>
    public string Source { get; set; }
    public SpriteAtlasEntry Sprite { get; set; }
    public CharacterAsset Asset { get; set; }
    public ColorInt Color { get; set; } = new(255, 255, 255);
    public CharacterTemplate Character { get; set; }
    public int CosmeticNumber { get; set; }

    public static string CreateCharacterCosmeticId(string characterId, int cosmeticNumber) => $"{characterId}_{cosmeticNumber}";
}
