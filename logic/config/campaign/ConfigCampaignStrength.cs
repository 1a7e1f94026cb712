namespace App;

/// <summary>
/// How hard the monsters of the campaign strike and how much they bear, in percent of what their own rows say: content/Campaign/Strength.csv,
/// by the power that a place asks for. Between two rows it changes little by little.
/// </summary>
public static class ConfigCampaignStrength
{
    static readonly ContentTable s_table = ContentTable.Load("Campaign/Strength");

    public static readonly SegmentCurveInt Damage = ReadCurve("Damage"), Health = ReadCurve("Health");

    static SegmentCurveInt ReadCurve(string column) => new() { Points = [.. s_table.Rows.Select(row => KeyValuePair.Create(row.Int("Power"), row.Int(column)))] };
}
