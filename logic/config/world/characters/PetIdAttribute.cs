namespace App;

/// <summary>A member that names a pet.</summary>
public sealed class PetIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "pet";
    protected override bool IsKnown(string name) => PetCharacterId.IdToNumberMap.ContainsKey(name);
}
