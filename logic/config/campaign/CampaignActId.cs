/*
 * Identifies an act at one difficulty by value, so that it can serve as a dictionary key. Strings
 * convert to it implicitly and ToString writes the same form back, so the two must change
 * together.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public struct CampaignActId(int number, int difficulty) : IEquatable<CampaignActId>
{
    [Key(0)] public int Number = number;
    [Key(1)] public int Difficulty = difficulty;

    /// <summary>Reads the act out of an act's or a node's id: "C_D1_A3_N5" lies in act 3 at difficulty 1.</summary>
    public static implicit operator CampaignActId(string id)
    {
        var parts = id.Split('_');
        // "C_D1_A3_N5" splits into C, D1, A3, N5: the number comes from parts[2], the difficulty
        // from parts[1]. An id with fewer than three parts throws.
        return new(int.Parse(parts[2].AsSpan(1)), int.Parse(parts[1].AsSpan(1)));
    }

    public static CampaignActId Parse(string id) => id;

    public override readonly string ToString() => $"C_D{Difficulty}_A{Number}";

    public readonly bool Equals(CampaignActId other) => Number == other.Number && Difficulty == other.Difficulty;
    public override readonly bool Equals(object other) => other is CampaignActId id && Equals(id);
    public override readonly int GetHashCode() => Number * 31 + Difficulty;
    public static bool operator ==(CampaignActId a, CampaignActId b) => a.Equals(b);
    public static bool operator !=(CampaignActId a, CampaignActId b) => !a.Equals(b);
}
