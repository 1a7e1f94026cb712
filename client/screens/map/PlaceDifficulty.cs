/*
 * Compares two power values and turns the gap into a label and a colour, while Of computes both
 * values from a dungeon node and the active hero.
 */
namespace View;

/// <summary>The power that a place asks for, beside what the hero brings.</summary>
readonly record struct PlaceDifficulty(int Recommended, int Power)
{
    /// <summary>Powers that he lacks.</summary>
    const int HARD = 5, VERY_HARD = 10;

    public bool IsLacking => Power < Recommended;
    /// <summary>
    /// With 100 recommended, 96 to 99 is lacking but unnamed and white, 91 to 95 is hard, and 90 or
    /// less is very hard.
    /// </summary>
    public bool IsHard => Power <= Recommended - HARD;
    public bool IsVeryHard => Power <= Recommended - VERY_HARD;
    /// <summary>
    /// The harder case is asked first, because whatever is very hard is also hard.
    /// </summary>
    public string Name => IsVeryHard ? Loca.DungeonDifficultyLabelVeryHard : IsHard ? Loca.DungeonDifficultyLabelHard : "";
    public Color Color => IsVeryHard ? TextColor.Red : IsHard ? TextColor.Gold : TextColor.White;

    public static PlaceDifficulty Of(DungeonNode node)
    {
        var (player, dc) = (GameLogic.Binder.GameState.Player, App.Binder.DynamicConfig);
        return new(node.GetPower(player) + dc.Balance.ItemBasePower, player.Characters.ActiveCharacter.GetPower(node.GetPowerCap(dc)) + node.GetAlliedPower());
    }
}
