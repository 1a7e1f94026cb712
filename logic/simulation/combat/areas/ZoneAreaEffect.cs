namespace GameLogic;

/// <summary>A place that works in a rhythm on who stands in it.</summary>
/// <param name="interval">Seconds from tick to tick.</param>
/// <param name="startsAtOnce">Else the first tick comes after the first interval.</param>
public abstract class ZoneAreaEffect<T>(float interval, bool startsAtOnce) : AreaEffect<T> where T : struct
{
    Rhythm m_ticks;

    protected float Interval => interval;

    /// <summary>By this the effect knows the conditions that it has laid on somebody.</summary>
    protected object BuffSource { get; private set; }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        m_ticks = new(startsAtOnce ? 0 : interval);
        BuffSource = new();
    }

    protected override void OnFixedUpdate(float dt)
    {
        if (m_ticks.IsDue(dt, interval)) Tick();
    }

    protected abstract void Tick();

    /// <summary>Hurts enemies and toys, and sometimes lays a condition on the enemies.</summary>
    /// <returns>How many enemies there were.</returns>
    protected int Harm(float radius, double damagePerSecond, ElementType element, int debuffChancePerSecond, CharacterConditionType debuff, float debuffDuration)
    {
        var (damage, chance) = (damagePerSecond * interval, MathUtil.GetProcChancePerTick0100(interval, debuffChancePerSecond));
        var source = SourceOf(element);
        var enemies = ListPool<Character>.Get();
        GetEnemies(Tm.Position, radius, enemies);
        foreach (var enemy in enemies)
        {
            if (Hit(enemy, damage, source)) KillCounter++;
            if (AttackUtils.Roll(chance)) Affliction.Keep(debuff, enemy, OwningCharacter, BuffSource, debuffDuration);
        }
        var count = enemies.Count;
        ListPool<Character>.Return(enemies);
        HitToys(Tm.Position, radius, damage, source);
        return count;
    }
}
