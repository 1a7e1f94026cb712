namespace App;

/// <summary>
/// How hard the monsters of the campaign strike and how much they bear, in percent of what their own rows say: content/Campaign/Strength.csv,
/// by the power that a place asks for. Between two rows it changes little by little. The last acts ask for more than any hero can reach: from there on
/// it falls as fast as monsters grow, so that the best heroes see the end.
/// </summary>
public static class ConfigCampaignStrength
{
    static readonly ContentTable s_table = ContentTable.Load("Campaign/Strength");

    /// <summary>The curves count thousandths of a percent.</summary>
    const int PerPercent = 1000;

    static readonly SegmentCurveInt s_damage = ReadCurve("Damage"), s_health = ReadCurve("Health");

    /// <summary>Places of today's map that are easier or harder than others of their power: content/Campaign/Places.csv.</summary>
    static readonly Dictionary<string, double> s_places = ContentTable.Load("Campaign/Places").Rows.ToDictionary(row => row.Text("Place"), row => row.Positive("Percent") * 0.01);

    /// <summary>Factors for the monsters of a place.</summary>
    public static (double Damage, double Health) FindAt(CampaignNodeTemplate place, DynamicConfiguration dc)
    {
        var (damage, health) = Find(place.GetPower(dc));
        var own = place.Act.Version == "v1" ? 1 : s_places.GetValueOrDefault(place.NodeId, 1);
        return (damage * own, health * own);
    }

    /// <summary>Factors for monsters where so much power is asked for.</summary>
    public static (double Damage, double Health) Find(int power) => (s_damage.Sample(power) * 0.01 / PerPercent, s_health.Sample(power) * 0.01 / PerPercent);

    static SegmentCurveInt ReadCurve(string column) => new() { Points = [.. s_table.Rows.Select(row => KeyValuePair.Create(row.Int("Power"), (int)Math.Round(row.Double(column) * PerPercent)))] };
}
