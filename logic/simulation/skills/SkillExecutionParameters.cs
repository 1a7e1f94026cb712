namespace GameLogic;

/// <summary>One cast of a skill: what it aims at, what it costs and how it went.</summary>
public class SkillExecutionParameters
{
    /// <summary>Refuses the cast.</summary>
    public bool PreExecuteFailed;

    /// <summary>Targets that this cast killed.</summary>
    public int KillCount;
    public int EnemiesAround;
    public Vector3 MovementDir;
    public float MovementForce;
    public Character TargetCharacter;
    public Vector3? TargetWorldPos = Vector3.Zero;

    /// <summary>Tells listeners which moment of the skill this is.</summary>
    public int Phase;
    public int SubPhase;
    public int ManaCost;
    public int FuelCost;
    public int FocusCost;
    public int SoulsCost;

    /// <summary>How long the button was held, from 0 to 1.</summary>
    public float ChargeBuildup;
    public PerkType FromPerk;
    public float CastRadius;
    public bool Critted;
    public bool NoCooldown;
    public bool SkipAnimation;

    /// <summary>Whom the cast holds, and as whom: a body can go back to the pool and come out of it as somebody else.</summary>
    internal List<(Character Victim, string Id)>? Held;
}
