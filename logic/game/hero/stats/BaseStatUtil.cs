namespace GameLogic;

public static class BaseStatUtil
{
    static readonly BaseStatType[] s_types = [.. Enum.GetValues<BaseStatType>().Where(type => type != BaseStatType.UNSPECIFIED)];

    /// <summary>Health and damage grow beyond what a float can tell apart.</summary>
    public static bool IsBaseStatDouble(BaseStatType type) => type is BaseStatType.Hp or BaseStatType.SkillDamage or BaseStatType.WeaponDamage;

    /// <summary>Sorts statistics by their precision. What isn't named is 0.</summary>
    public static void ParseBaseStats(Dictionary<string, double> stats, Dictionary<BaseStatType, double> doubles, Dictionary<BaseStatType, float> floats)
    {
        doubles.Clear();
        floats.Clear();
        foreach (var type in s_types)
        {
            var value = stats.GetValueOrDefault(type.ToString());
            if (IsBaseStatDouble(type)) doubles.Add(type, value);
            else floats.Add(type, (float)value);
        }
    }
}
