namespace GameLogic;

/// <summary>How a hit went: who dealt it to whom, what became of it on its way, and what it cost.</summary>
public struct Hit
{
    public Character? Source;
    public Character Target;
    public DamageSource From;
    public Vector3 Position;
    public double BaseAmount, AfterBonuses, AfterReductions, Amount, Deflected;
    public bool Critted, Blockable, Dodgeable, Pierced, Silent;
    public bool Immune, Dodged, Blocked;
    public PerkType IgnoredFrom;

    // For the log: every percentage that counted, and what let the target off.
    internal List<(string Term, int Percent)> Modifiers;
    internal (string Term, int Percent) Immunity, Dodge, Block;

    public readonly double Reduced => AfterBonuses - Amount;
    public readonly bool IsPhysical => From.ElementType == ElementType.NONE;
    public readonly bool IsMeleeWeapon => From is { Weapon: true, Beam: false, Projectile: false };
    public readonly bool IsRangedWeapon => From.Weapon && (From.Beam || From.Projectile);
}
