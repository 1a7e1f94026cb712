namespace View;

/// <summary>A statistic of one dungeon run.</summary>
public enum DungeonNodeStatId
{
    NONE = 0,
    ActivePlayTime = 1,
    HeroDamageDone = 2,
    PetDamageDone = 3,
    SupportDamageDone = 4,
    HpDamageTaken = 5,
    SpDamageTaken = 6,
    ManaUsed = 7,
    HealthRegenerated = 8,
}
