/*
 * Defines how a goal is named and measured. A subclass supplies the current and the required
 * value, and the base turns them into a progress from 0 to 100, by which AchievementInstance
 * decides on completion. DeedAchievement narrows this to a yes or no.
 */
namespace GameLogic;

/// <summary>A long-term goal of a title. It only reads what the rest of the game counts anyway.</summary>
public abstract class AchievementTemplate
{
    public abstract string GetNameLoca(DynamicConfiguration dc);
    public abstract int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now);
    public abstract int GetRequiredValue(StaticConfiguration sc);
    /// <summary>
    /// A goal of one step has no count worth showing.
    /// </summary>
    public virtual bool ShouldShowNumericalProgress(StaticConfiguration sc) => GetRequiredValue(sc) > 1;

    public int GetProgressNormalized0100(PlayerState state, StaticConfiguration sc, long now)
    {
        var required = GetRequiredValue(sc);
        // A requirement below 1 counts as reached, which also keeps the division from meeting
        // zero. Otherwise the result is rounded down and capped: 2 of 3 gives 66, 5 of 3 gives
        // 100.
        return required < 1 ? 100 : Math.Clamp(GetCurrentValue(state, sc, now) * 100 / required, 0, 100);
    }

    internal static string GetElementNameLoca(ElementType element) => element switch
    {
        ElementType.NONE => Loca.ElementTypePhysical,
        ElementType.Fire => Loca.ElementTypeFire,
        ElementType.Frost => Loca.ElementTypeFrost,
        ElementType.Void => Loca.ElementTypeVoid,
        _ => "",
    };

    protected static string GetItemRarityNameLoca(ItemRarity rarity) => rarity switch
    {
        ItemRarity.Common => Loca.ItemRarityCommon,
        ItemRarity.Rare => Loca.ItemRarityRare,
        ItemRarity.Epic => Loca.ItemRarityEpic,
        ItemRarity.Legendary => Loca.ItemRarityLegendary,
        _ => "",
    };

    protected static string GetChestNameLoca(ChestType chest) => chest == ChestType.Silver ? Loca.ChestSilverNameSimple : "";
}

/// <summary>A goal that is reached or not.</summary>
public abstract class DeedAchievement : AchievementTemplate
{
    protected abstract bool IsDone(PlayerState state);

    /// <summary>
    /// With 1 required, progress is either 0 or 100 and no count is shown.
    /// </summary>
    public sealed override int GetCurrentValue(PlayerState state, StaticConfiguration sc, long now) => IsDone(state) ? 1 : 0;
    public sealed override int GetRequiredValue(StaticConfiguration sc) => 1;
}
