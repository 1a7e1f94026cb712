/*
 * Gives heroes timed boosts and keeps them in a list on each character. A hero's hit may roll one,
 * which works at once, renews a running boost of the same type or starts afresh through
 * StartBoost. OnFixedStep runs the time down during the fight and calls EndBoost at zero; a hero's
 * death or removal ends all of his. The queries for stats, elemental damage and perks add up what
 * the perks of the listed boosts grant.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static GameplayBoostsSystem GameplayBoostsSystem { get; set; }
}

/// <summary>Now and then a hero's blow wins a short help for the rest of the fight.</summary>
public sealed class GameplayBoostsSystem : Component
{
    /// <summary>Boosts come once the player knows the game.</summary>
    const string FirstShopTutorial = "T120A";

    protected override void OnEnable()
    {
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterPreDestroyed, OnCharacterPreDestroyed);
    }

    public void StartBoost(Character? character, GameplayBoost boost)
    {
        if (character == null || character.IsDead) return;

        // A time set beforehand is kept: with 4 seconds remaining of 10 the boost starts at 4, and
        // with 0 it starts at 10.
        if (boost.TimeRemaining <= 0) boost.TimeRemaining = boost.DurationSeconds;
        boost.Character = character;
        character.GameplayBoosts.Add(boost);
        Binder.EventBus.GameplayBoostStarted(character, boost);
    }

    public void EndBoost(GameplayBoost boost)
    {
        if (boost.Character == null) return;

        // Taken off the list before the event goes out, so listeners that sum up boosts no longer
        // find it.
        boost.Character.GameplayBoosts.Remove(boost);
        boost.Ended = true;
        Binder.EventBus.GameplayBoostEnded(boost.Character, boost);
    }

    public void EndBoostsForCharacter(Character character)
    {
        // Runs backwards since EndBoost removes entries, and tests the index again because a
        // listener to the end of one boost may remove others.
        for (var i = character.GameplayBoosts.Count - 1; i >= 0; i--)
            if (i < character.GameplayBoosts.Count) EndBoost(character.GameplayBoosts[i]);
    }

    public void RefreshBoostDuration(GameplayBoost boost, float newDuration)
    {
        if (boost.Character.IsDead) return;

        // Replaces the time and does not add to it: 3 seconds left and a newDuration of 10 give
        // 10. DurationSeconds stays as it was.
        boost.TimeRemaining = newDuration;
        Binder.EventBus.GameplayBoostRefreshed(boost.Character, boost);
    }

    public GameplayBoost? GetBoostWithType(Character character, GameplayBoostType type)
    {
        foreach (var boost in character.GameplayBoosts)
            if (boost.Type == type) return boost;
        return null;
    }

    public int GetBaseStatModifierSumFromActiveBoosts(Character character, BaseStatType stat)
    {
        var sum = 0;
        foreach (var boost in character.GameplayBoosts)
            if (!boost.Ended) sum += boost.Perk?.GetBaseStatModifier(stat) ?? 0;
        // The caps are lower bounds on the sum: with a cap of -50, slows of -30 and -40 give -50
        // and not -70. A sum above the cap passes unchanged.
        return stat switch
        {
            BaseStatType.AttacksPerSecond => Math.Max(sum, ConfigGameplay.BUFFS_ATTACKS_PER_SECOND_DEBUFF_TOTAL_MODIFIER_CAP),
            BaseStatType.MovementSpeed => Math.Max(sum, ConfigGameplay.BUFFS_MOVEMENT_DEBUFF_TOTAL_MODIFIER_CAP),
            _ => sum,
        };
    }

    public int GetGameplayBoostElementalDamage(Character character, DynamicConfiguration dc, ElementType element)
    {
        var sum = 0;
        foreach (var boost in character.GameplayBoosts)
            if (!boost.Ended) sum += boost.Perk?.GetElementalDamageModifier(dc, element) ?? 0;
        return sum;
    }

    public int GetPerkInstanceCount(Character character, PerkType perk)
    {
        var sum = 0;
        foreach (var boost in character.GameplayBoosts) sum += boost.Perk?.GetPerkInstanceCount(perk) ?? 0;
        return sum;
    }

    public bool HasInvulnerabilityFromActiveBoots(Character character) => GetBoostWithType(character, GameplayBoostType.Immunity) != null;

    protected override void OnFixedStep()
    {
        // Time stands still outside ACTION, so a boost does not run out during a ceremony or the
        // entry of a boss.
        if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room }) return;

        foreach (var character in room.ActiveCharacters)
        {
            if (character.IsDead) continue;
            for (var i = character.GameplayBoosts.Count - 1; i >= 0; i--)
            {
                var boost = character.GameplayBoosts[i];
                // The floor at 0 lets the next line compare exactly. A permanent boost never gets
                // there: float.MaxValue less one step rounds back to float.MaxValue.
                boost.TimeRemaining = MathF.Max(boost.TimeRemaining - Time.FixedStep, 0);
                if (boost.TimeRemaining == 0) EndBoost(boost);
            }
        }
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        if (hit.Source is not { IsHero: true } hero || Binder.GameState.Player?.Tutorials.HasCompletedTutorial(FirstShopTutorial) != true) return;
        if (MathUtil.Proc0100(App.Binder.DynamicConfig.ConfigGameplayBoostsDynamic.TriggerGameplayBoostChance, App.Binder.EngineRandom)) GrantAnyBoost(hero);
    }

    // Apart from the hits, since choosing costs memory.
    void GrantAnyBoost(Character hero)
    {
        var config = App.Binder.DynamicConfig.ConfigGameplayBoostsDynamic;
        // Comes before the roll, so a hero with the full number of boosts gets neither a renewal
        // nor an instant effect.
        if (hero.GameplayBoosts.Count >= config.MaxBoosts) return;

        var type = ConfigGameplayBoosts.GameplayBoostsPool.Roll(App.Binder.EngineRandom, entry => config.ActiveGameplayBoostPool.Contains(entry.Value))?.Value;
        if (type is not { } won || config.GetGameplayBoostTemplate(won) is not { } template) return;

        if (template.InstantActivation) ActivateInstantly(hero, template);
        else if (GetBoostWithType(hero, won) is { } active) RefreshBoostDuration(active, template.DurationSeconds);
        else StartBoost(hero, new()
        {
            Type = won, Perk = template.PerkInstance, Name = ConfigLoca.Lookup(template.Name), DurationSeconds = template.DurationSeconds, ShowModifier = template.ShowModifier,
        });
    }

    static void ActivateInstantly(Character hero, GameplayBoostTemplate template)
    {
        if (template.PerkInstance is not { } perk) return;

        // A hero in the midst of another skill gets no cast, and the boost is not kept for later.
        if (ConfigPerks.PerkSkillsCast.TryGetValue(perk.Type, out var skill) && !hero.IsExecutingSkill())
        {
            Binder.SkillSystem.ActivateSkill(hero, new() { SkillType = skill, BuildupTimeOverride = 0, FromPerk = perk.Type, ManaCostOverride = 0, SkipAnimation = true });
            Binder.EventBus.GameplayBoostInstantActivation(hero, template);
        }
        // UltimateRecharge goes on from here whether or not a skill was cast above.
        if (perk.Type != PerkType.UltimateRecharge) return;

        CmdGainFuel.ExecuteStatic(hero, hero.GetMaxFuel(), PerkType.NONE);
        CmdGainSouls.ExecuteStatic(hero, hero.GetMaxSouls(), PerkType.NONE);
        Binder.SkillSystem.EndSkillCooldownTimers(hero);
        Binder.EventBus.GameplayBoostInstantActivation(hero, template);
    }

    /// <summary>
    /// A hero killed and then destroyed passes here twice; if nothing was added since, the second
    /// time finds an empty list and does nothing.
    /// </summary>
    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource) => OnCharacterPreDestroyed(target);

    void OnCharacterPreDestroyed(Character character)
    {
        if (character.IsHero) EndBoostsForCharacter(character);
    }

    [LogicService(LogicStep.Rules, 2)] static void Make(Transform parent) => Binder.GameplayBoostsSystem = Context.CreatePersistentSceneObject<GameplayBoostsSystem>(parent);
}
