namespace GameLogic;

partial class BasePlayerCommand
{
    /// <summary>A card rises when enough duplicates of it have been collected; the first step unlocks it.</summary>
    protected void RequireLevelUp<T>(T card, object id) where T : Card
    {
        if (card == null) Refuse($"No {typeof(T).Name} found: {id}");
        if (card.IsAtMaxLevel()) Refuse($"{typeof(T).Name} at max level: {id}");
        if (!card.HasEnoughDuplicatesForLevelUp(Dc)) Refuse($"Not enough duplicates for {typeof(T).Name} level up: {id}");
    }
}
