namespace App;

/// <summary>
/// How hard the monsters of the campaign strike and how much they bear, in percent of what their own rows say: content/Campaign/Strength.csv,
/// by the power that a place asks for. Between two rows it changes little by little.
/// </summary>
public static class ConfigCampaignStrength
{
    readonly record struct Step(int Power, double Damage, double Health);

    static readonly Step[] s_steps = [.. ContentTable.Load("Campaign/Strength").Rows.Select(static row => new Step(row.Int("Power"), row.Int("Damage") * 0.01, row.Int("Health") * 0.01))];

    public static double GetDamage(int power) => Find(power).Damage;
    public static double GetHealth(int power) => Find(power).Health;

    static Step Find(int power)
    {
        var next = 0;
        while (next < s_steps.Length && s_steps[next].Power <= power) next++;
        if (next == 0) return s_steps[0];
        if (next == s_steps.Length) return s_steps[^1];

        var (from, to) = (s_steps[next - 1], s_steps[next]);
        var share = (power - from.Power) / (double)(to.Power - from.Power);
        return new(power, double.Lerp(from.Damage, to.Damage, share), double.Lerp(from.Health, to.Health, share));
    }
}
