namespace App;

/// <summary>What players may choose for their heroes.</summary>
public static partial class ConfigCharacters
{
    public const int MaxNumLoadouts = 8;

    public static readonly List<HeroCosmeticId> ActiveFacialHairs = [.. Enum.GetValues<HeroCosmeticId>().Where(id => id != HeroCosmeticId.None)];
}
