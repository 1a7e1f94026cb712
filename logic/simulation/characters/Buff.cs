namespace GameLogic;

/// <summary>Something that changes a character for a while, for good or ill.</summary>
public partial class Buff
{
    public string Id { get; set; }
    public PerkType FromPerk { get; set; }
    public BuffSource Source { get; set; }
}
