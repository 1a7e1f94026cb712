namespace App;

/// <summary>A member that names an item.</summary>
public sealed class ItemIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "item";
    protected override bool IsKnown(string name) => ItemId.IdToNumberMap.ContainsKey(name);
}
