/*
 * Keeps count of the states that can hold a character, such as being frozen or stunned. Each
 * character owns one CharacterCondition per kind, made with it and reset rather than replaced, so
 * a reference to one stays good. GetCondition turns the enum into the matching counter, and the
 * check and the reset over all conditions go through it.
 */
namespace GameLogic;

/// <summary>Something that holds a character for a while. It lasts until all that brought it have ended.</summary>
public sealed class CharacterCondition
{
    /// <summary>
    /// A count and not a flag, so that overlapping causes work: two stuns make 2, and when one ends
    /// the 1 left still holds the character. Whoever raises it must lower it again.
    /// </summary>
    public int ActiveCount { get; set; }

    /// <summary>How often it struck since the last reset.</summary>
    public int LifetimeTotal { get; set; }
    public int LifetimeTotalFromHero { get; set; }
    public bool IsActive => ActiveCount > 0;

    /// <summary>
    /// Clears the active count along with the totals, so causes still running must not lower it
    /// afterwards.
    /// </summary>
    public void Reset() => ActiveCount = LifetimeTotal = LifetimeTotalFromHero = 0;
}

partial class Character
{
    public CharacterCondition Bleeding { get; } = new();
    public CharacterCondition Burning { get; } = new();
    public CharacterCondition Charmed { get; } = new();
    public CharacterCondition Confused { get; } = new();
    public CharacterCondition Frozen { get; } = new();
    public CharacterCondition Marked { get; } = new();
    public CharacterCondition Panicked { get; } = new();
    public CharacterCondition Poisoned { get; } = new();
    public CharacterCondition Silenced { get; } = new();
    public CharacterCondition Slowed { get; } = new();
    public CharacterCondition Staggered { get; } = new();
    public CharacterCondition Stunned { get; } = new();
    public CharacterCondition Taunted { get; } = new();
    public CharacterCondition Trapped { get; } = new();
    public CharacterCondition Bound { get; } = new();
    public CharacterCondition Invulnerable { get; } = new();

    /// <summary>
    /// Null for a type without a case. A new condition needs its property and its case here before
    /// it joins AllCharacterConditions, because the loops below use the result without a null
    /// check.
    /// </summary>
    public CharacterCondition GetCondition(CharacterConditionType type) => type switch
    {
        CharacterConditionType.Burning => Burning,
        CharacterConditionType.Charm => Charmed,
        CharacterConditionType.Confusion => Confused,
        CharacterConditionType.Frozen => Frozen,
        CharacterConditionType.Marked => Marked,
        CharacterConditionType.Panicked => Panicked,
        CharacterConditionType.Poisoned => Poisoned,
        CharacterConditionType.Slowed => Slowed,
        CharacterConditionType.Staggered => Staggered,
        CharacterConditionType.Stun => Stunned,
        CharacterConditionType.Trapped => Trapped,
        CharacterConditionType.Taunted => Taunted,
        CharacterConditionType.Silenced => Silenced,
        CharacterConditionType.Bleeding => Bleeding,
        CharacterConditionType.Bound => Bound,
        CharacterConditionType.Invulnerable => Invulnerable,
        _ => null,
    };

    public bool IsAnyConditionActive
    {
        get
        {
            // Stops at the first active one.
            foreach (var type in ConfigConditions.AllCharacterConditions)
                if (GetCondition(type).IsActive) return true;
            return false;
        }
    }

    void ResetConditions()
    {
        foreach (var type in ConfigConditions.AllCharacterConditions) GetCondition(type).Reset();
    }
}
