namespace GameLogic;

/// <summary>A skill, talent or pet that rises by collecting duplicates of it. Level 0 is locked.</summary>
public abstract class Card : StatModifierGroup
{
    public abstract int Level { get; set; }
    public abstract int Duplicates { get; set; }

    /// <summary>The player has looked at it.</summary>
    public abstract bool Inspected { get; set; }

    public abstract int GetMaxLevel();
    protected abstract int DuplicatesForNextLevel(ConfigBalance balance);
    protected abstract int DuplicatesForMaxLevel(ConfigBalance balance);

    public bool IsLocked() => Level < 1;
    public bool IsUnlocked() => Level > 0;
    public bool IsAtMaxLevel() => Level >= GetMaxLevel();

    public bool CanUnlock(DynamicConfiguration dc) => IsLocked() && Duplicates >= DuplicatesForNextLevel(dc.Balance);
    public bool CanLevelUp(DynamicConfiguration dc, Player player) => IsUnlocked() && HasEnoughDuplicatesForLevelUp(dc);
    public bool HasEnoughDuplicatesForLevelUp(DynamicConfiguration dc) => !IsAtMaxLevel() && Duplicates >= DuplicatesForNextLevel(dc.Balance);

    /// <summary>From 0 to 1; a card that can rise no further is full.</summary>
    public float GetProgressToNextLevel(DynamicConfiguration dc) =>
        IsAtMaxLevel() ? 1 : Math.Clamp((float)Duplicates / Math.Max(1, DuplicatesForNextLevel(dc.Balance)), 0, 1);

    public string GetProgressText(DynamicConfiguration dc) => $"{Duplicates} / {DuplicatesForNextLevel(dc.Balance)}";
    public bool HasEnoughDuplicatesForMaxLevel(DynamicConfiguration dc) => Duplicates >= DuplicatesForMaxLevel(dc.Balance);
    public bool IsAtMaxLevelOrHasEnoughDuplicatesForMaxLevel(DynamicConfiguration dc) => IsAtMaxLevel() || HasEnoughDuplicatesForMaxLevel(dc);

    public virtual bool ShouldNotify(DynamicConfiguration dc) =>
        CanUnlock(dc) || IsUnlocked() && (!Inspected || HasEnoughDuplicatesForLevelUp(dc));

    /// <summary>Asked in fights, too.</summary>
    public static int CountNotifiers<T>(List<T> cards, DynamicConfiguration dc) where T : Card
    {
        var count = 0;
        foreach (var card in cards)
            if (card.ShouldNotify(dc)) count++;
        return count;
    }

    /// <summary>Unlocks a locked card.</summary>
    public void LevelUp(DynamicConfiguration dc)
    {
        Duplicates = Math.Max(Duplicates - DuplicatesForNextLevel(dc.Balance), 0);
        Level++;
    }

    /// <summary>For reports that leave the device: "Whirlwind_3_40".</summary>
    protected string TrackingString(string nameKey) => $"{ConfigLoca.LookupDefaultEnglish(nameKey).Replace(" ", "")}_{Level}_{Duplicates}";
}

/// <summary>
/// How chance picks a card, the same for all kinds. The server repeats the draw: one for each choice that has a
/// candidate, none for the others.
/// </summary>
class CardChoice<TCard, TKey>(IEnumerable<TCard> cards, Func<TCard, TKey> key, Func<TCard, ElementType> element, DynamicConfiguration dc, IRandom rand)
    where TCard : Card
{
    /// <summary>Nothing found is the key's zero or null.</summary>
    TKey Pick(Func<TCard, bool> isWanted, bool excludeMaxLevels, HashSet<TKey> exclude, ElementType? elementRequirement)
    {
        var candidates = cards.Where(card => isWanted(card)
            && !(excludeMaxLevels && card.IsAtMaxLevelOrHasEnoughDuplicatesForMaxLevel(dc))
            && !(exclude?.Contains(key(card)) ?? false)
            && (elementRequirement == null || element(card) == elementRequirement)).Select(key).Distinct().ToList();
        return LangUtil.TryGetRandomValueFromList(candidates, rand);
    }

    /// <summary>Follows the wishes as far as there are such cards, then gives them up one by one.</summary>
    public TKey? PickBalanced(PreferredCardOwnershipType ownership, HashSet<TKey> exclude, ElementType? elementPreference, bool elementIsHardRequirement)
    {
        Func<TCard, bool> owned = ownership switch
        {
            PreferredCardOwnershipType.ShouldOwn or PreferredCardOwnershipType.MustOwn => card => card.IsUnlocked(),
            PreferredCardOwnershipType.ShouldNotOwn => card => card.IsLocked(),
            _ => _ => true,
        };
        if (Found(Pick(owned, true, exclude, elementPreference), out var choice) || ownership == PreferredCardOwnershipType.MustOwn) return choice;
        if (Found(Pick(_ => true, true, exclude, elementPreference), out choice)) return choice;
        if (Found(Pick(_ => true, true, null, elementPreference), out choice)) return choice;
        if (Found(Pick(_ => true, false, null, elementPreference), out choice)) return choice;
        return elementPreference != null && elementIsHardRequirement ? default : Pick(_ => true, false, null, null);
    }

    static bool Found(TKey choice, out TKey result)
    {
        result = choice;
        return !EqualityComparer<TKey>.Default.Equals(choice, default);
    }
}
