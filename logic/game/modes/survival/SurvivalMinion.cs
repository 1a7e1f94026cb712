namespace GameLogic;

/// <summary>
/// How strong a monster of the campaign is in Survival: a row of content/Database/Characters-Survival.csv. Families of early and of late acts
/// come there to every hero, and none shall be a worse draw than another.
/// </summary>
sealed class SurvivalMinion
{
    static readonly Dictionary<string, SurvivalMinion> s_rows = ContentTable.Load<string, SurvivalMinion>("Database/Characters-Survival");

    [MonsterId] public string Id { get; init; }
    public float Damage { get; init; }
    public float Hp { get; init; }

    /// <summary>Null for who is as strong as anywhere.</summary>
    public static SurvivalMinion? Of(Character character) => s_rows.GetValueOrDefault(character.CharacterId);
}
