namespace GameLogic;

/// <summary>A short help that a hero finds during a run.</summary>
public sealed class GameplayBoost
{
    public GameplayBoostType Type { get; set; }
    public string Name { get; set; }

    /// <summary>Granted while it lasts; may be none.</summary>
    public PerkInstance Perk { get; set; }

    /// <summary>The largest number is for ever.</summary>
    public float DurationSeconds { get; set; }
    public float TimeRemaining { get; set; }
    public Character Character { get; set; }
    public bool Ended { get; set; }
    public bool ShowModifier { get; set; }

    public bool IsPermanent => DurationSeconds >= float.MaxValue;
    public float GetSecondsRemaining() => Math.Clamp(TimeRemaining, 0, float.MaxValue);

    /// <summary>From 0 at its start to 1 at its end.</summary>
    public float GetNormalizedProgress() => 1 - Math.Clamp(GetSecondsRemaining() / DurationSeconds, 0, 1);
}
