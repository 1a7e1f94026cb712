namespace GameLogic;

/// <summary>One contribution to the strength of a perk, and the thing that carries it.</summary>
public struct PerkSource
{
    public BoostInstance BoostInstance;
    public ItemInstance ItemInstance;
    public PerkInstance PerkInstance;
    public int PerkTotalModifier;
    public TalentInstance TalentInstance;

    public readonly BuffSource AsBuffSource()
    {
        var carrier = (IBuffInfoProvider)TalentInstance ?? PerkInstance;
        return new() { Object = carrier, InfoProvider = carrier };
    }
}
