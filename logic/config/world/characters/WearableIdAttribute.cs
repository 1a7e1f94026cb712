namespace App;

/// <summary>A member that names items or their cosmetics.</summary>
public sealed class WearableIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "item";
    protected override bool IsKnown(string name) => ItemId.IdToNumberMap.ContainsKey(name) || ItemCosmeticId.IdToNumberMap.ContainsKey(name);
}
