#nullable enable

/// <summary>What a test's hero wears.</summary>
static class Outfit
{
    /// <summary>All that he wears is as strong as that.</summary>
    public static void Wear(this GameLogic.CharacterInstance hero, int power)
    {
        foreach (var slot in hero.ItemInventory.ItemSlots) slot.ItemInstance!.Power = power;
    }
}
