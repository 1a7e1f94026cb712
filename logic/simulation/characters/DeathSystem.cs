/*
 * Decides who dies and when the body goes. Damage, lost health, self-destructing skills, expired
 * lifetimes and the public Kill methods all end in KillCharacter, which queues a Corpse and runs
 * CmdKillCharacter. OnFixedStep then counts the corpses down and passes each to
 * CmdDestroyCharacter once its time is up, its killed event has been heard and its summons are
 * gone. The queue holds a character at most once.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    /// <summary>
    /// Null until Make has run.
    /// </summary>
    public static DeathSystem DeathSystem { get; set; }
}

/// <summary>
/// Kills whom damage has brought to an end, and takes the bodies away when their time has come and everybody has heard of the
/// death. Dead heroes stay, for they can be revived.
/// </summary>
public sealed class DeathSystem : Component
{
    const string SkyboundCloneId = "Support008";

    sealed class Corpse(Character character)
    {
        public Character Character => character;
        public float SecondsLeft;
        /// <summary>
        /// Holds the body back until OnCharacterKilled clears it, since a pooled body could
        /// otherwise be in new use when the event arrives.
        /// </summary>
        public bool WaitsForKilledEvent;
    }

    readonly List<Corpse> m_queue = new(64);

    static Room Room => Binder.GameState.ActiveDungeon?.ActiveRoom;

    protected override void OnEnable()
    {
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterHpGained, OnCharacterHpGained);
    }

    /// <summary>
    /// Heroes who died without instant destruction are not queued, so they do not hold this up.
    /// </summary>
    public bool AllQueuedCharactersDestroyed() => m_queue.Count == 0;

    public void KillCharacter(Character target, Character? killer, bool critted, bool instantDestruction, DamageSource fromSource)
    {
        if (Find(target) is { } known)
        {
            // A repeated kill can only hurry the removal: a body with 2.5 seconds left drops to 0,
            // but still waits for its event and its summons.
            if (instantDestruction) known.SecondsLeft = 0;
            return;
        }
        // Queued before the command runs, so that OnCharacterKilled finds the entry even if the
        // event comes at once. A hero who lies dead already can be queued by an instant kill; the
        // command then returns without an event, so there is none to wait for.
        if (!target.IsHero || instantDestruction)
            m_queue.Add(new(target) { SecondsLeft = instantDestruction ? 0 : DestructionDelay(), WaitsForKilledEvent = !target.IsDead });
        CmdKillCharacter.ExecuteStatic(target, killer, critted, instantDestruction, fromSource);
    }

    public void KillCharacters(bool instantDestruction) => KillAll(instantDestruction, 0, static (_, _) => true);
    public void KillHeroCharacters(bool instantDestruction) => KillAll(instantDestruction, 0, static (c, _) => c.IsHero);
    public void KillNonHeroCharacters(bool includeSupportsAndPets, bool instantDestruction) =>
        KillAll(instantDestruction, includeSupportsAndPets, static (c, all) => !c.IsHero && (all || !c.IsSupport && !c.IsPet));

    /// <param name="source">Only those that it brought into the fight; null is all.</param>
    public void KillPetCharacters(bool instantDestruction, Character owner, object? source = null) =>
        KillAll(instantDestruction, (owner, source), static (c, q) => c.IsPet && c.OwningCharacter == q.owner && (q.source == null || c.Source == q.source));

    /// <param name="source">Only those that it brought into the fight; null is all.</param>
    public void KillSupportCharacters(bool instantDestruction, Character owner, object? source = null) =>
        KillAll(instantDestruction, (owner, source), static (c, q) => c.IsSupport && c.OwningCharacter == q.owner && (q.source == null || c.Source == q.source));

    /// <summary>
    /// The query is handed to the predicate so that the lambdas can be static and capture nothing.
    /// </summary>
    void KillAll<Q>(bool instantDestruction, Q query, Func<Character, Q, bool> matches)
    {
        if (Room is not { } room) return;
        // Runs backwards and checks the index again, because a kill may set off changes that
        // shorten the list.
        for (var i = room.ActiveCharacters.Count - 1; i >= 0; i--)
            if (i < room.ActiveCharacters.Count && matches(room.ActiveCharacters[i], query))
                KillCharacter(room.ActiveCharacters[i], null, critted: false, instantDestruction, DamageSource.NONE);
    }

    protected override void OnFixedStep()
    {
        if (Room is not { } room) return;

        // Limited lifetimes run only during ACTION, while bodies below are counted down in any
        // state.
        if (Binder.GameState.ActiveDungeon.CurrentGameplayState == GameplayState.ACTION)
            for (var i = 0; i < room.ActiveCharacters.Count; i++) Age(room.ActiveCharacters[i]);
        // HasSummons may append corpses meanwhile. Walking backwards keeps the index valid, and
        // the new entries get their turn in the next step.
        for (var i = m_queue.Count - 1; i >= 0; i--)
        {
            var corpse = m_queue[i];
            corpse.SecondsLeft -= Time.FixedStep;
            // HasSummons must stay last: it kills the summons, which may happen only once the body
            // is otherwise ready to go.
            if (corpse.SecondsLeft > 0 || corpse.WaitsForKilledEvent || HasSummons(room, corpse.Character)) continue;

            m_queue.RemoveAt(i);
            CmdDestroyCharacter.ExecuteStatic(corpse.Character);
        }
    }

    /// <summary>Summons draw their strength from their owner, so they leave before its body does, which will soon be somebody else's.</summary>
    bool HasSummons(Room room, Character owner)
    {
        // True as long as a summon is in the room, even one just killed, so the owner waits at
        // least one more step. With the owner at 0 and its summon appended at 1, the next step
        // removes the summon first and then finds the owner free.
        var found = false;
        for (var i = room.ActiveCharacters.Count - 1; i >= 0; i--)
        {
            // One that is its own owner is passed over; otherwise it would wait for itself
            // forever.
            if (i >= room.ActiveCharacters.Count || room.ActiveCharacters[i].OwningCharacter != owner || room.ActiveCharacters[i] == owner) continue;
            found = true;
            KillCharacter(room.ActiveCharacters[i], null, critted: false, instantDestruction: true, DamageSource.NONE);
        }
        return found;
    }

    /// <summary>The time of some is limited.</summary>
    void Age(Character character)
    {
        if (character.IsDead || character.AutoKillTimer <= -1) return;

        character.AutoKillTimer -= Time.FixedStep;
        // The character counts as its own killer. With 0.05 seconds and steps of 0.02 this happens
        // in the third step.
        if (character.AutoKillTimer <= 0) KillCharacter(character, character, critted: false, instantDestruction: false, DamageSource.NONE);
    }

    Corpse Find(Character character)
    {
        foreach (var corpse in m_queue)
            if (corpse.Character == character) return corpse;
        return null;
    }

    /// <summary>
    /// The random part lets bodies that fell together leave at different times. A sum of 3 becomes
    /// 6 at time scale 2 and stays 3 at 0.5, since the factor does not go below 1.
    /// </summary>
    static float DestructionDelay() =>
        (ConfigGameplay.DEATH_ENTRY_DURATION + ConfigGameplay.DEATH_REMAIN_DURATION + Chance.Range(0f, 1f)) * MathF.Max(Time.Scale, 1);

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        if (Find(target) is { } corpse) corpse.WaitsForKilledEvent = false;
    }

    void OnGameplayStateChanged(GameplayState previousState, GameplayState currentState)
    {
        if (currentState != GameplayState.BOSS_ENCOUNTER_START) return;

        KillNonHeroCharacters(includeSupportsAndPets: false, instantDestruction: false);
        // Catches what the first pass spared: supports and pets with a limited lifetime, and
        // clones. Those killed just now are already queued and stay as they are.
        KillAll(false, 0, static (c, _) => c.AutoKillTimer > 0 || c.IsClone);
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        // An ordinary death goes first, so the chances in DealsDeath are rolled only for a target
        // that survived the hit.
        if (hit.Target.CurrentHp <= 0) KillCharacter(hit.Target, hit.Source, hit.Critted, instantDestruction: false, hit.From);
        else if (hit.Source != null && DealsDeath(hit.Source, hit.Target, hit.Amount, hit.From) is { } deadly)
            KillCharacter(hit.Target, hit.Source, critted: false, instantDestruction: false, deadly);
    }

    /// <summary>Some kill a mere minion with one blow.</summary>
    static DamageSource? DealsDeath(Character source, Character target, double amount, DamageSource fromSource)
    {
        // Null means that the target lives on; otherwise the result is the damage source to kill
        // with, a copy marked with the cause.
        if (!target.IsMinion || target.IsElite) return null;

        var (isChilled, isFrost) = (target.Frozen.IsActive, fromSource.ElementType == ElementType.Frost);
        if (source.IsHero && !target.IsKing)
        {
            // Needs a chilled target, and then either frost damage with Frostbite or a weapon hit
            // with Icebreaker, which gets as many tries as the weapon allows.
            if (isChilled && (isFrost && Procs(source, PerkType.Frostbite) || fromSource.Weapon && Procs(source, PerkType.Icebreaker, source.GetWeaponSpecialProcTryCount())))
                return fromSource with { Shatter = true };
            // Measured against the health left after the hit: were the threshold 0.5, a target
            // left with 80 would fall to a hit of 40 or more.
            if (fromSource.Weapon && (source.Has(PerkType.Pulverize) || Binder.GameplayBoostsSystem.GetPerkInstanceCount(source, PerkType.Pulverize) > 0)
                && amount >= target.CurrentHp * ConfigPerks.Pulverize.InstantKillHpNormalThreshold) return fromSource with { PerkType = PerkType.Pulverize };
        }
        return isChilled && isFrost && source.CharacterId == SkyboundCloneId && MathUtil.Proc0100(ConfigPerks.SetSkybound.CloneShatterProcPct, Binder.EngineRandom)
            ? fromSource with { Shatter = true }
            : null;
    }

    /// <summary>
    /// Without the perk nothing is rolled.
    /// </summary>
    static bool Procs(Character source, PerkType perk, int tries = 1) =>
        source.Has(perk) && MathUtil.Proc0100(ConfigPerks.GetPerkConfig(perk).ProcChance, Binder.EngineRandom, tries);

    void OnCharacterHpGained(Character character, double amount, double initHealth, bool silent)
    {
        // A negative gain is a loss. It names no killer, so such a death does not add to the
        // enemies killed.
        if (amount < 0 && character.CurrentHp <= 0) KillCharacter(character, null, critted: false, instantDestruction: false, DamageSource.NONE);
    }

    /// <summary>Who blows himself up does not outlive it.</summary>
    void OnSkillExecuted(Character character, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        // Heroes survive their own blast; for others the character is both victim and killer.
        if (character.IsHero || skillType is not (SkillType.Blast or SkillType.BlastBuff)) return;
        KillCharacter(character, character, critted: false, instantDestruction: false,
            new() { ElementType = ConfigSkills.GetDefaultSharedData(skillType).Element, SkillType = skillType });
    }

    [LogicService(LogicStep.Fight, 3)] static void Make(Transform parent) => Binder.DeathSystem = Context.CreatePersistentSceneObject<DeathSystem>(parent);
}
