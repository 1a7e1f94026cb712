using Engine;

namespace GameLogic;

static partial class Binder
{
    public static TypedObjectPool<AreaEffect, AreaEffectType> AreaEffectPool { get; set; }
}

partial class EventBus
{
    public partial void AreaEffectExecutionMidpoint(AreaEffect areaEffect, AreaEffectExecutionParameters executionParameters);
}

public struct AreaEffectExecutionParameters
{
    /// <summary>May be none.</summary>
    public Character TargetCharacter;
}

/// <summary>
/// Something that acts for a while on what is around it: a burning spot, a whirl, a bomb. Each kind is a class that
/// carries an <see cref="AreaEffectKindAttribute"/>.
/// </summary>
public abstract partial class AreaEffect : Component, IPoolable
{
    static int s_count;

    string m_ownerId;
    int m_ownerTeam;
    bool m_isEnding;

    public int Id { get; set; }
    public AreaEffectType Type { get; set; }

    /// <summary>May be none.</summary>
    public Character OwningCharacter { get; set; }
    public AreaEffectProperties Properties { get; set; }

    /// <summary>Characters that died of it.</summary>
    public int KillCounter { get; set; }

    /// <summary>From 0 to 1, how strong it looks.</summary>
    public float Intensity { get; set; }
    public Transform Tm => Transform;

    /// <summary>False once it has gone back to the pool.</summary>
    protected bool IsPlaced { get; private set; }

    /// <summary>Seconds left.</summary>
    protected float Lifetime { get; set; }
    protected Vector3 SpawnWorldPos { get; private set; }
    protected static Room Room => Binder.GameState.ActiveDungeon.ActiveRoom;

    public float GetLifetime() => Lifetime;

    /// <summary>From 0 at its start to 1 at its end.</summary>
    public float GetNormalizedLifetime() => 1 - MathUtil.Clamp01(Lifetime / Properties.MaxLifetime);
    public Vector3 GetDangerZoneCenter() => Tm.Position;

    /// <summary>Takes an effect from the pool and sets it up in the room.</summary>
    public static AreaEffect Place(AreaEffectType type, Character owner, Vector3 spawnWorldPt, AreaEffectProperties props)
    {
        var effect = Binder.AreaEffectPool.GetObject(type);
        effect.Initialize(owner, spawnWorldPt, props);
        return effect;
    }

    public void Initialize(Character owner, Vector3 spawnWorldPt, AreaEffectProperties props)
    {
        (Id, OwningCharacter, Properties, Lifetime) = (s_count++, owner, props, props.MaxLifetime);
        (m_ownerId, m_ownerTeam) = (owner?.RuntimeId, owner?.Team ?? -1);
        Tm.Position = SpawnWorldPos = spawnWorldPt;
        Room.ActiveAreaEffects.Add(this);
        IsPlaced = true;
        OnInitialize();
        Object.ActiveSelf = true;
        Binder.EventBus.AreaEffectSpawned(this);
    }

    public void Destroy()
    {
        if (!IsPlaced || m_isEnding) return;

        m_isEnding = true;
        if (IsOwnerGone) OwningCharacter = null;
        try
        {
            OnPreDestroy();
            Binder.EventBus.AreaEffectPreDestroy(this);
        }
        finally
        {
            Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveAreaEffects.Remove(this);
            IsPlaced = m_isEnding = false;
            Binder.AreaEffectPool.ReturnObject(this, Type);
        }
    }

    public virtual void CleanUpForReuse() => (Id, OwningCharacter, KillCounter, Intensity) = (0, null, 0, 0);

    protected virtual void OnInitialize() { }
    protected virtual void OnFixedUpdate(float dt) { }
    protected virtual void OnPreDestroy() { }

    // Its body has gone back to the pool, and may already be somebody else.
    bool IsOwnerGone => OwningCharacter != null && OwningCharacter.RuntimeId != m_ownerId;

    protected override void OnFixedStep()
    {
        if (!IsPlaced) return;

        var id = Id;
        try
        {
            if (!IsOwnerGone) OnFixedUpdate(Time.FixedStep);
            else Destroy();
        }
        catch
        {
            if (Id == id) Destroy();
            throw;
        }
        if (!IsPlaced || Id != id) return;

        Lifetime -= Time.FixedStep;
        if (Lifetime <= 0) Destroy();
    }

    /// <summary>Enemies of its owner; without one, everybody.</summary>
    protected void GetEnemies(Vector3 center, float radius, List<Character> enemies)
    {
        Room.GetEnemyCharactersWithinRadius(center, radius, lineOfSight: false, OwningCharacter, enemies);
        if (OwningCharacter != null) return;

        for (var i = enemies.Count - 1; i >= 0; i--)
            if (!IsHostile(enemies[i])) enemies.RemoveAt(i);
    }

    /// <summary>Those who feel hostile to its owner, whatever he feels for them.</summary>
    protected void GetHostile(float radius, List<Character> hostile)
    {
        Room.GetCharactersWithinRadius(Tm.Position, radius, hostile);
        for (var i = hostile.Count - 1; i >= 0; i--)
            if (!IsHostile(hostile[i])) hostile.RemoveAt(i);
    }

    protected bool IsHostile(Character character) =>
        OwningCharacter is { } owner ? character != owner && !character.IsFriendlyTowards(owner) : character.Team != m_ownerTeam;

    /// <summary>A blow can end a fight, and with it this effect. What goes off only because the room is cleared strikes nobody.</summary>
    bool CanStrike => IsPlaced && Binder.GameState.ActiveDungeon.CurrentGameplayState != GameplayState.ENDED;

    /// <returns>Whether the target is dead.</returns>
    protected bool Hit(Character target, double damage, in DamageSource source)
    {
        if (!CanStrike) return false;

        CmdDealDamageToCharacter.ExecuteStatic(
            OwningCharacter, target, damage, critted: false, silent: false, blockable: true, dodgeable: true, resistable: true, source);
        return target.IsDead;
    }

    protected void Hit(Toy target, double damage, in DamageSource source)
    {
        if (CanStrike) CmdDealDamageToToy.ExecuteStatic(OwningCharacter, target, damage, critted: false, source);
    }

    protected void HitToys(Vector3 center, float radius, double damage, in DamageSource source)
    {
        if (CanStrike) CmdDealDamageToToys.ExecuteStatic(OwningCharacter, center, radius, damage, critted: false, source);
    }

    /// <summary>As long as its owner makes it last.</summary>
    protected float DurationOf(CharacterConditionType condition) =>
        OwningCharacter?.GetAfflictedConditionDuration(condition) ?? ConfigConditions.GetAfflictedConditionBaseDuration(condition);

    /// <summary>A hit of this effect.</summary>
    protected DamageSource SourceOf(ElementType element) => new() { AreaEffectType = Type, ElementType = element, SkillType = Properties.FromSkill };

    /// <summary>A hit of the skill itself, with the element that it has for everybody.</summary>
    protected static DamageSource SourceOf(SkillType skill) => new() { SkillType = skill, ElementType = ConfigSkills.GetDefaultSharedData(skill)?.Element ?? ElementType.NONE };
}

/// <summary>Tells when the next tick is due.</summary>
struct Rhythm(float firstInterval)
{
    float m_left = firstInterval;

    public bool IsDue(float dt, float nextInterval)
    {
        m_left -= dt;
        if (m_left > 0) return false;

        m_left = nextInterval;
        return true;
    }
}

/// <summary>An area effect with parameters of its own, which whoever places it hands over as its custom properties.</summary>
public abstract class AreaEffect<T> : AreaEffect where T : struct
{
    protected T Own { get; private set; }

    protected override void OnInitialize() => Own = (T)Properties.CustomProperties;
}
