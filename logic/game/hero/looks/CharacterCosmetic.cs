namespace GameLogic;

/// <summary>One look of a character. Number 0 is the one it starts with.</summary>
public partial class CharacterCosmetic
{
    public const int DEFAULT_COSMETIC_NUMBER = 0;

    public CharacterCosmetic() { }

    /// <summary>A copy finds its character and number anew, by its id.</summary>
    public CharacterCosmetic(CharacterCosmetic another)
    {
        Id = another.Id;
        Name = another.Name;
        Source = another.Source;
        Sprite = another.Sprite;
        Asset = another.Asset;
        Color = another.Color;
    }

    public string Id { get; set; }
    public string Name { get; set; }

    /// <summary>Text that tells where it comes from.</summary>
    public string Source { get; set; }
    public SpriteAtlasEntry Sprite { get; set; }
    public CharacterAsset Asset { get; set; }
    public ColorInt Color { get; set; } = new(255, 255, 255);
    public CharacterTemplate Character { get; set; }
    public int CosmeticNumber { get; set; }

    public string NameLoca => ConfigLoca.Lookup(Name);
    public string SourceLoca => ConfigLoca.Lookup(Source);
    public bool IsDefaultCosmetic => CosmeticNumber == DEFAULT_COSMETIC_NUMBER;
    public bool IsDisabled(DynamicConfiguration dc) => dc.Pets.IsPetCosmeticDisabled(Id);
    public bool IsIncludedInRandomPool(DynamicConfiguration dc) => dc.Pets.IsPetCosmeticIncludedInRandomPool(Id);

    public static string CreateCharacterCosmeticId(string characterId, int cosmeticNumber) => $"{characterId}_{cosmeticNumber}";

    /// <summary>An id without a number is that of the character itself, whatever else follows it.</summary>
    public static (string CharacterId, int CosmeticNumber) ParseCharacterIdIdAndCosmeticNumber(string id)
    {
        var end = id.LastIndexOf('_');
        if (end < 0) return (id, DEFAULT_COSMETIC_NUMBER);

        return (id[..end], int.TryParse(id.AsSpan(end + 1), out var number) ? number : DEFAULT_COSMETIC_NUMBER);
    }
}
