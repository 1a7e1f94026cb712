namespace GameLogic;

public static partial class FishSnackSkill
{
    /// <summary>A small fish of its own side that it can reach.</summary>
    public static Character FindFodderFish(Character character) => null;
}
