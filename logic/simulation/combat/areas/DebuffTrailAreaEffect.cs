namespace GameLogic;

/// <summary>A burning line. Many of them make a trail, which burns nobody twice at a time.</summary>
public sealed class DebuffTrailAreaEffect() : ZoneAreaEffect<DebuffTrailAreaEffect.CustomProperties>(interval: 0.333f, startsAtOnce: true)
{
    public struct CustomProperties
    {
        /// <summary>The same for all lines of one trail.</summary>
        public object DebuffSourceObj;
        public int DebuffProcChancePerSecond;

        /// <summary>Of the place at its end; 0 is none.</summary>
        public float EndPointRadius;

        /// <summary>Half its width.</summary>
        public float LineRadius;
        public Vector3 StartWorldPt;
        public Vector3 EndWorldPt;
    }

    public CharacterConditionType AfflictsCondition => CharacterConditionType.Burning;
    public ElementType ElementType => ElementType.Fire;

    [AreaEffectKind(AreaEffectType.FireTrail)] static AreaEffect Make() => new DebuffTrailAreaEffect();

    protected override void Tick()
    {
        var damage = (OwningCharacter?.GetSkillDamage(Properties.FromSkill) ?? 1) * Interval;
        var chance = MathUtil.GetProcChancePerTick0100(Interval, Own.DebuffProcChancePerSecond);
        var (start, end) = (Own.StartWorldPt, Own.EndWorldPt);
        var (direction, length) = (PhysicsUtil.Direction(start, end), Vector3.Distance(start, end));

        // Who stands at its end is touched by both.
        var enemies = ListPool<Character>.Get();
        Room.GetEnemyCharactersAlongLineSegment(start, direction, length, Own.LineRadius, OwningCharacter, enemies);
        if (Own.EndPointRadius > 0) GetEnemies(end, Own.EndPointRadius, enemies);
        foreach (var enemy in enemies) Touch(enemy, damage, chance);
        ListPool<Character>.Return(enemies);

        var toys = ListPool<Toy>.Get();
        Room.GetToysAlongLineSegment(start, direction, length, Own.LineRadius, toys);
        if (Own.EndPointRadius > 0) Room.GetToysWithinRadius(end, Own.EndPointRadius, toys);
        foreach (var toy in toys) Hit(toy, damage, SourceOf(ElementType));
        ListPool<Toy>.Return(toys);
    }

    void Touch(Character enemy, double damage, int chance)
    {
        Hit(enemy, damage, SourceOf(ElementType));
        if (AttackUtils.Roll(chance)) Affliction.Keep(AfflictsCondition, enemy, OwningCharacter, Own.DebuffSourceObj ?? BuffSource, DurationOf(AfflictsCondition));
    }
}
