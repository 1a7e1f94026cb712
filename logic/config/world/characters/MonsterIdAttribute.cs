namespace App;

/// <summary>A member that names a monster.</summary>
public sealed class MonsterIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "monster";
    protected override bool IsKnown(string name) => MonsterCharacterId.IdToNumberMap.ContainsKey(name);
}
