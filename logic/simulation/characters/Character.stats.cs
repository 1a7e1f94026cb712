namespace GameLogic;

/// <summary>What a character is able to do. Perks, buffs and items do not count yet.</summary>
partial class Character
{
    const float LargeRadiusMultiplier = 1.333f;

    public float CurrentHpNormalized => GetMaxHp() is > 0 and var max ? (float)Math.Clamp(CurrentHp / max, 0, 1) : 0;

    public float GetRadius(bool withBuffs = true) =>
        MathF.Max(GetBaseStatFloat(BaseStatType.Radius) * (IsChampion || IsElite ? LargeRadiusMultiplier : 1), 0.01f);

    public float GetAttackRange(bool withBuffs = true) => GetBaseStatFloat(BaseStatType.AttackRange);
    public double GetMaxHp(bool withBuffs = true) => GetBaseStatDouble(BaseStatType.Hp);

    /// <summary>How much another character wants to attack this one.</summary>
    public float GetThreat(Character towards, bool withBuffs = true) => GetBaseStatFloat(BaseStatType.Threat);

    public float GetBaseStatFloat(BaseStatType stat) => Template?.BaseStatsFloat.GetValueOrDefault(stat) ?? 0;
    public double GetBaseStatDouble(BaseStatType stat) => Template?.BaseStatsDouble.GetValueOrDefault(stat) ?? 0;
}
