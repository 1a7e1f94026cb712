/*
 * Finds, adds up and ends buffs by perk, skill, id, source or condition. The public methods are
 * thin: each hands a query and a small test to End, First, Least or Sum, which walk
 * Character.Buffs, or loops over that list itself. The tests are static and get the query as an
 * argument, so they capture nothing and a call creates no closure. Ending goes through EndBuff, so
 * conditions, health and events are handled there.
 */
namespace GameLogic;

// Looking up goes from the eldest buff to the youngest, ending from the youngest to the eldest.
partial class BuffSystem
{
    public void EndBuffsForCharacter(Character c, bool includePermanentBuffs) => End(c, includePermanentBuffs, static (buff, all) => all || !buff.IsPermanent);
    public void EndBuffsFromSkill(Character c, SkillType skill) => End(c, skill, static (buff, skill) => buff.FromSkill == skill);
    public void EndBuffsWithId(Character c, string id) => End(c, id, static (buff, id) => buff.Id == id);

    /// <param name="condition">NONE is any.</param>
    public void EndConditionBuffsForCharacter(Character c, CharacterConditionType condition) => End(c, condition,
        static (buff, condition) => buff.AfflictsCondition != CharacterConditionType.NONE && (condition == CharacterConditionType.NONE || buff.AfflictsCondition == condition));

    /// <summary>All that it laid on others.</summary>
    public void EndBuffsFromCharacter(Character c)
    {
        // By index, because ending a buff raises events, and a foreach would throw if a listener
        // changed the list of characters.
        for (var i = 0; i < ActiveCharacters.Count; i++) End(ActiveCharacters[i], c, static (buff, c) => buff.SourceCharacter == c);
    }

    public void EndBuffsFromCharacterInstance(CharacterInstance instance)
    {
        // Compares the instance, so it also finds buffs laid by another Character with the same
        // instance. It must not be null, or buffs without a source would match.
        for (var i = 0; i < ActiveCharacters.Count; i++) End(ActiveCharacters[i], instance, static (buff, instance) => buff.SourceCharacter?.CharacterInstance == instance);
    }

    /// <summary>
    /// Debuffs are held at a floor for two stats. With a floor of -50, three buffs of -30 give -50
    /// and not -90. There is no upper limit, and other stats keep their plain sum. UNSPECIFIED
    /// yields 0, as it would otherwise match buffs whose stat was left open.
    /// </summary>
    public int GetBaseStatModifierSumFromActiveBuffs(Character c, BaseStatType stat) => Math.Max(
        Sum(c, stat, static (buff, stat) => stat != BaseStatType.UNSPECIFIED && (buff.BaseStat1 == stat || buff.BaseStat2 == stat) ? buff.Modifier : 0), stat switch
        {
            BaseStatType.AttacksPerSecond => ConfigGameplay.BUFFS_ATTACKS_PER_SECOND_DEBUFF_TOTAL_MODIFIER_CAP,
            BaseStatType.MovementSpeed => ConfigGameplay.BUFFS_MOVEMENT_DEBUFF_TOTAL_MODIFIER_CAP,
            _ => int.MinValue,
        });

    public int GetGenericModifierSumFromActiveBuffsWithId(Character c, string id) => Sum(c, id, static (buff, id) => buff.Id == id ? buff.Modifier : 0);
    /// <summary>
    /// The skill does not change the answer, since the bonus added up here is the one for all
    /// skills.
    /// </summary>
    public int GetSkillCooldownModifierSumFromActiveBuffs(Character c, SkillType skill) => Sum(c, skill, static (buff, _) => buff.AllSkillsCooldownBonus);

    /// <summary>
    /// Adds to outBuffs without emptying it, so a caller that reuses a list must clear it first.
    /// </summary>
    public void GetBuffsWithAfflictionCondition(Character c, CharacterConditionType condition, List<Buff> outBuffs)
    {
        foreach (var buff in c.Buffs)
            if (buff.AfflictsCondition == condition) outBuffs.Add(buff);
    }

    public void GetBuffsFromPerk(Character c, PerkType perk, List<Buff> outBuffs)
    {
        foreach (var buff in c.Buffs)
            if (buff.FromPerk == perk) outBuffs.Add(buff);
    }

    public Buff? GetBuffFromPerk(Character c, PerkType perk) => First(c, perk, static (buff, perk) => buff.FromPerk == perk);
    public Buff? GetBuffFromSkill(Character c, SkillType skill) => First(c, skill, static (buff, skill) => buff.FromSkill == skill);
    public Buff? GetBuffFromSource(Character c, BuffSource source) => GetBuffFromSource(c, source.Object);
    /// <summary>
    /// Compares references: an equal but separate object finds nothing.
    /// </summary>
    public Buff? GetBuffFromSource(Character c, object source) => First(c, source, static (buff, source) => buff.Source.Object == source);
    /// <summary>
    /// Without a source character, a buff with the id matches whoever laid it.
    /// </summary>
    public Buff? GetBuffWithId(Character c, string id, Character? sourceCharacter = null) =>
        First(c, (id, sourceCharacter), static (buff, q) => buff.Id == q.id && (q.sourceCharacter == null || buff.SourceCharacter == q.sourceCharacter));
    public Buff? GetFirstBuffWithAfflictionCondition(Character c, CharacterConditionType condition) =>
        First(c, condition, static (buff, condition) => buff.AfflictsCondition == condition);

    /// <summary>
    /// NaN marks a buff that is not in question; Least passes over it.
    /// </summary>
    public Buff? GetBuffWithLeastTimeRemaining(Character c, string id) => Least(c, id, static (buff, id) => buff.Id == id ? buff.TimeRemaining : float.NaN);
    public Buff? GetBuffWithLeastTimeRemaining(Character c, CharacterConditionType condition) =>
        Least(c, condition, static (buff, condition) => buff.AfflictsCondition == condition ? buff.TimeRemaining : float.NaN);
    /// <summary>
    /// The sign is turned so that Least finds the most: of 2 and 5 seconds, -5 is the smaller.
    /// </summary>
    public Buff? GetBuffWithMostTimeRemaining(Character c, string id) => Least(c, id, static (buff, id) => buff.Id == id ? -buff.SecondsRemaining : float.NaN);

    public bool HasBuffFromPerk(Character c, PerkType perk) => GetBuffFromPerk(c, perk) != null;
    public bool HasBuffFromSkill(Character c, SkillType skill) => GetBuffFromSkill(c, skill) != null;
    public bool HasInvulnerabilityFromActiveBuffs(Character c) => First(c, 0, static (buff, _) => buff.Invulnerability) != null;

    void End<Q>(Character c, Q query, Func<Buff, Q, bool> matches)
    {
        // Whoever hears of one end may end others.
        for (var i = c.Buffs.Count - 1; i >= 0; i--)
            if (i < c.Buffs.Count && matches(c.Buffs[i], query)) EndBuff(c.Buffs[i]);
    }

    /// <summary>
    /// Null when nothing matches, which the Has methods rely on.
    /// </summary>
    static Buff First<Q>(Character c, Q query, Func<Buff, Q, bool> matches)
    {
        foreach (var buff in c.Buffs)
            if (matches(buff, query)) return buff;
        return null;
    }

    static Buff Least<Q>(Character c, Q query, Func<Buff, Q, float> measure)
    {
        var (best, least) = ((Buff)null, float.PositiveInfinity);
        // A comparison with NaN is false, so such buffs drop out. The second half lets in a first
        // match whose measure is infinite, as infinity is not less than infinity. On a tie the
        // elder stays, because < is strict.
        foreach (var buff in c.Buffs)
            if (measure(buff, query) is var value && (value < least || best == null && !float.IsNaN(value))) (best, least) = (buff, value);
        return best;
    }

    /// <summary>
    /// Bonuses and debuffs offset each other: 30 and -10 give 20. Without buffs the sum is 0.
    /// </summary>
    static int Sum<Q>(Character c, Q query, Func<Buff, Q, int> value)
    {
        var sum = 0;
        foreach (var buff in c.Buffs)
            if (!buff.Ended) sum += value(buff, query);
        return sum;
    }
}
