/*
 * Caches whether the target is within attack distance and in sight, for states to read between
 * looks. Update renews both when its timer runs out, so they can lag behind, even after a change
 * of target. EndTimers makes the next Update look at once.
 */
namespace GameLogic;

/// <summary>What a mind knows of its target. It looks again some thirty times a second.</summary>
public sealed class CharacterSensors
{
    float m_updateTickTimer;

    public Character Character { get; private set; }
    public bool WithinAttackDistanceOfTargetCharacter { get; private set; }
    public bool LineOfSightSensorEnabled { get; set; }

    /// <summary>True for who does not look.</summary>
    public bool LineOfSightToTargetCharacter { get; private set; }
    public bool CanStrikeTarget => WithinAttackDistanceOfTargetCharacter && LineOfSightToTargetCharacter;

    public void Initialize(Character character) => Character = character;
    public void EndTimers() => m_updateTickTimer = 0;

    public void Update(float dt)
    {
        if (Binder.GameState.ActiveDungeon?.ActiveRoom == null) return;

        m_updateTickTimer -= dt;
        if (m_updateTickTimer > 0) return;

        // A random wait keeps minds that started together from looking in lockstep.
        m_updateTickTimer = Binder.EngineRandom.Range(0.03f, 0.04f);
        var target = Character.TargetCharacter;
        WithinAttackDistanceOfTargetCharacter = target != null && Room.CharacterWithinAttackRange(Character, target);
        // Without a target this is true, yet CanStrikeTarget stays false because the distance test
        // above fails.
        LineOfSightToTargetCharacter = target == null || !LineOfSightSensorEnabled || PhysicsUtil.LineOfSightCharacterToCharacter(Character, target);
    }
}
