/*
 * Keeps a list of the heroes in play and changes their health and SP in two ways. A pass in the
 * fixed step regenerates each hero and then, in a duel, wears each one down. Event handlers grant
 * health or SP at once for kills, multikills, overtime and finished skill buildups. Spawn and
 * pre-destroy events keep the list up to date, and a hero's death sets the wait that the next
 * passes must count down before he regenerates.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static HealthSystem HealthSystem { get; set; }
}

/// <summary>Heals heroes when no enemy is near, and wears them down when a duel lasts too long.</summary>
public sealed class HealthSystem : Component
{
    const float AutoRefreshInterval = 0.5f;

    sealed class Patient(Character hero)
    {
        public Character Hero => hero;
        /// <summary>
        /// Zero or less means due. Both start at 0, so a newly spawned hero has no wait before his
        /// first regeneration or loss.
        /// </summary>
        public float UntilRegeneration, UntilLoss;
    }

    /// <summary>
    /// A hero stays in here while dead, since only his destruction removes him. That lets a death
    /// set his wait for the time after a revival.
    /// </summary>
    readonly List<Patient> m_patients = new(4);
    float m_autoRefreshTimer;

    protected override void OnEnable()
    {
        Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);
        Hear(On.CharacterSpawned, OnCharacterSpawned);
        Hear(On.CharacterPreDestroyed, OnCharacterPreDestroyed);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.MultikillTriggered, OnMultikillTriggered);
        Hear(OnOvertimeTriggered, On.OvertimeTriggered);
    }

    protected override void OnFixedStep()
    {
        m_autoRefreshTimer -= Time.FixedStep;
        // Without action or an active room the timer isn't reset and keeps falling, so the first
        // step that has both runs a pass at once.
        if (m_autoRefreshTimer > 0 || Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room } dungeon) return;

        foreach (var patient in m_patients) Regenerate(patient, dungeon, room);
        // Goes backwards by index because the damage event raised in there may lead to a hero's
        // removal from the list, which a foreach wouldn't survive.
        if (dungeon.IsDuel)
            for (var i = m_patients.Count - 1; i >= 0; i--) WearDown(m_patients[i]);
        m_autoRefreshTimer = AutoRefreshInterval;
    }

    static void Regenerate(Patient patient, ActiveDungeon dungeon, Room room)
    {
        var hero = patient.Hero;
        if (patient.UntilRegeneration > 0) patient.UntilRegeneration -= Time.FixedStep;
        // A hero is skipped only when both health and SP are full; lacking either is enough to go
        // on. Returning here or for a near enemy leaves the wait at zero or less, so he is tried
        // again on the next pass.
        if (patient.UntilRegeneration > 0 || hero.IsDead || hero.CurrentHp >= hero.GetMaxHp() && hero.CurrentSp >= hero.GetMaxSp()) return;
        if (room.GetClosestEnemyCharacter(hero, lineOfSight: false) is { } enemy
            && PhysicsUtil.DistBetween(hero, enemy) <= ConfigGameplay.PASSIVE_HP_REGEN_PROXIMITY_THRESHOLD) return;

        // When the rules of the place forbid regeneration, the wait below still starts anew.
        // Health also needs a node that heals at rest, while SP comes back without it.
        if (CanRegenerate(hero, dungeon, room))
        {
            if (dungeon.Node.HealsAtRest) CmdGainHp.ExecuteStatic(hero, hero.GetMaxHp() * ConfigGameplay.PASSIVE_HP_ACTIVE_REGEN_PCT_PER_TICK, silent: true);
            CmdGainSp.ExecuteStatic(hero, hero.GetMaxSp() * ConfigGameplay.PASSIVE_HP_ACTIVE_REGEN_PCT_PER_TICK, silent: true);
        }
        patient.UntilRegeneration = ConfigGameplay.PASSIVE_HP_ACTIVE_REGEN_TICK_INTERVAL;
    }

    static bool CanRegenerate(Character hero, ActiveDungeon dungeon, Room room) =>
        !room.BossEncounterTriggered && hero.CountBuffsWithId(BuffId.Overheat) == 0 && !dungeon.IsDuel && !dungeon.Node.Kind.HasWaves;

    /// <summary>The last point of health is left to the rival.</summary>
    static void WearDown(Patient patient)
    {
        var hero = patient.Hero;
        if (patient.UntilLoss > 0) patient.UntilLoss -= Time.FixedStep;
        if (patient.UntilLoss > 0 || hero.CurrentHp <= 0 || hero.CountBuffsWithId(BuffId.OvertimePenalty) == 0) return;

        var rumble = App.Binder.DynamicConfig.Rumble;
        // The rate is in ten-thousandths and the loss is rounded up: a rate of 250 with 1010
        // maximum health gives 25.25, so 26.
        var amount = Math.Ceiling(hero.GetMaxHp() * rumble.OvertimeHealthLossPctPerTick010000 / 10000);
        // A loss that would leave less than 1 is dropped whole, not shortened. With a loss of 26,
        // a hero at 27 falls to 1, but one at 26 keeps his 26. The wait restarts either way.
        if (hero.CurrentHp - amount >= 1)
        {
            hero.CurrentHp = Math.Clamp(hero.CurrentHp - amount, 0, hero.GetMaxHp());
            // Health is written directly above, so the damage is announced by hand, and listeners
            // already find the lowered health.
            Binder.EventBus.CharacterDealtDamage(new()
            {
                Target = hero, Position = hero.Position, AfterBonuses = amount, Amount = amount, Silent = true, From = new() { Buff = true },
            });
        }
        patient.UntilLoss = rumble.OvertimeHealthLossTickIntervalMs * 0.001f;
    }

    void OnCharacterSpawned(Character character)
    {
        if (character.IsHero) m_patients.Add(new(character));
    }

    void OnCharacterPreDestroyed(Character character) => m_patients.RemoveAll(patient => patient.Hero == character);

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        if (target.IsHero)
        {
            // Sets the longer wait now, while he is dead, so that it holds when he is back on his
            // feet.
            foreach (var patient in m_patients)
                if (patient.Hero == target) patient.UntilRegeneration = ConfigGameplay.PASSIVE_HP_INACTIVE_REGEN_DELAY_BEFORE_REGEN_START;
        }
        else if (target.IsMonster && killer != null && Binder.GameState.ActiveDungeon is { PlayerCharacter: { } player } dungeon)
        {
            // Both modifiers can pay for the same kill. This one heals the player whoever killed,
            // the other heals the killer, and only if the monster was poisoned or burning as it
            // died.
            HealByKill(DungeonModifierType.Badlands, player);
            if (target.ConditionsActiveAtTimeOfDeath.Contains(CharacterConditionType.Poisoned) || target.ConditionsActiveAtTimeOfDeath.Contains(CharacterConditionType.Burning))
                HealByKill(DungeonModifierType.Alchemist, killer);

            void HealByKill(DungeonModifierType modifier, Character healed)
            {
                if (!dungeon.HasDungeonModifier(modifier)) return;

                // The product is a percentage of the player's maximum health, even when somebody
                // else is healed. A multiplier of 2 and a modifier of 3 make 6 percent, so 30
                // health for a player with 500.
                var pct = target.Template.DungeonPointMultiplier * ConfigDungeonModifiers.GetDungeonModifierConfig(modifier).Modifier;
                CmdGainHp.ExecuteStatic(healed, player.GetMaxHp() * pct * 0.01, silent: true);
                Binder.EventBus.SpecialDungeonModifierProcced(player, modifier, player.Position, null);
            }
        }
    }

    void OnMultikillTriggered(Character character, int killCount)
    {
        // The strength is a percentage for each kill: 3 kills at strength 2 give 6 percent of
        // maximum health.
        if (character.Has(PerkType.MultikillHealth))
            CmdGainHp.ExecuteStatic(character, character.GetMaxHp() * killCount * character.Strength(PerkType.MultikillHealth) * 0.01, silent: false);
    }

    void OnOvertimeTriggered()
    {
        if (!Binder.GameState.ActiveDungeon.IsDuel) return;
        foreach (var patient in m_patients)
            if (patient.Hero.Has(PerkType.OnRumbleOvertimeHealth))
                CmdGainHp.ExecuteStatic(patient.Hero, patient.Hero.GetMaxHp() * patient.Hero.Strength(PerkType.OnRumbleOvertimeHealth) * 0.01, silent: true);
    }

    void OnSkillBuildupCompleted(Character character, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        // The pattern both tests the strength and keeps it for the sum below, so a strength under
        // 1 grants nothing.
        if (character.IsHero && character.Strength(PerkType.DefensiveShieldUpgrade1) is >= 1 and var strength)
            CmdGainSp.ExecuteStatic(character, character.GetMaxSp() * strength * 0.01, silent: false);
    }

    [LogicService(LogicStep.Encounters, 4)] static void Make(Transform parent) => Binder.HealthSystem = Context.CreatePersistentSceneObject<HealthSystem>(parent);
}
