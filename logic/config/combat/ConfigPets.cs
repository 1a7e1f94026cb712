namespace App;

public static class ConfigPets
{
    public const int MaxLevel = 16;

    /// <summary>The pet level at which the gated perk of each index unlocks.</summary>
    public static readonly List<int> PerkUnlockLevels = [2, 4, 6, 8, 10, 12, 14, 16];

    /// <summary>-1 for a perk that is never locked.</summary>
    public static int GetUnlockLevelForPerk(int index) =>
        index >= 0 && index < PerkUnlockLevels.Count ? PerkUnlockLevels[index] : -1;
}
