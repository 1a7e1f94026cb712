/*
 * Gives heroes health, mana, fuel and souls over time and takes focus from them. Heroes enter
 * m_heroes when they spawn and leave it before they are destroyed; in between, Regenerate runs
 * down a timer for each resource and sets it anew after each payment. It has to run once per fixed
 * step, because IsDue takes one step off the timer at each call. Gaining focus puts the next loss
 * off.
 */
using Engine;

namespace GameLogic;

// What a hero gets back while he fights, and the focus that he loses.
partial class GameplaySystem
{
    /// <summary>Seconds until the next tick of each resource. New heroes get all at once.</summary>
    sealed class Ticks(Character hero)
    {
        public readonly Character Hero = hero;
        public float Health, Mana, Fuel, Souls, FocusDecay;
    }

    readonly List<Ticks> m_heroes = new(4);

    static void GainHealth(Character c, double percentOfMax, bool silent = false) => CmdGainHp.ExecuteStatic(c, c.GetMaxHp() * percentOfMax * 0.01, silent);

    /// <summary>
    /// The cast cuts toward zero: 1 percent of 150 mana is 1.5 and gives 1. A negative percentage
    /// takes mana.
    /// </summary>
    static void GainMana(Character c, double percentOfMax, PerkType fromPerk = PerkType.NONE) =>
        CmdGainMana.ExecuteStatic(c, (int)(percentOfMax * 0.01 * c.GetMaxMana()), silent: false, fromPerk);

    void Regenerate(ActiveDungeon dungeon, Character player)
    {
        var config = ConfigSkills.Instance;
        var givesSouls = dungeon.Node.GivesSouls;
        // Decided by the player's perk for all heroes in the list. While it is false the souls
        // timers stand still, since IsDue is not reached.
        var regainsSouls = givesSouls || player.Has(PerkType.VoidBooster);
        for (var i = 0; i < m_heroes.Count; i++)
        {
            var (ticks, hero) = (m_heroes[i], m_heroes[i].Hero);
            if (IsDue(ref ticks.Health))
            {
                ticks.Health = ConfigGameplay.PASSIVE_HP_ACTIVE_REGEN_TICK_INTERVAL;
                // The bonus is a rate per second, so it is multiplied by the interval: 2 percent
                // at 0.5 seconds heals 1 percent. For the dead the timer runs on without healing.
                if (!hero.IsDead) GainHealth(hero, hero.GetHpRegenBonusPct() * ticks.Health, silent: true);
            }
            if (IsDue(ref ticks.Mana))
            {
                // At least 1, as integer division would turn a cap below 100 into 0. The rate sets
                // the wait and not the amount: 2 mana at 4 per second means 0.5 seconds.
                var amount = Math.Max(config.ManaCap / 100, 1);
                CmdGainMana.ExecuteStatic(hero, amount, silent: true, PerkType.NONE);
                ticks.Mana = (float)amount / hero.GetManaRegenRatePerSecond();
            }
            if (IsDue(ref ticks.Fuel))
            {
                var amount = Math.Max(config.FuelCap / 100, 1);
                CmdGainFuel.ExecuteStatic(hero, amount, PerkType.NONE);
                ticks.Fuel = (float)amount / hero.GetFuelRegenRatePerSecond();
            }
            if (regainsSouls && IsDue(ref ticks.Souls))
            {
                var amount = Math.Max(config.SoulsCap / 150, 1);
                CmdGainSouls.ExecuteStatic(hero, amount, PerkType.NONE);
                ticks.Souls = (float)amount / (givesSouls ? hero.GetRumbleSoulsRegenRatePerSecond() : hero.GetSoulsRegenRatePerSecond());
            }
            if (IsDue(ref ticks.FocusDecay))
            {
                CmdGainFocus.ExecuteStatic(hero, -1, PerkType.NONE);
                ticks.FocusDecay = config.FocusDecayInterval;
            }
        }
    }

    /// <summary>
    /// Changes the timer as well as testing it, so ask only once per timer and step.
    /// </summary>
    static bool IsDue(ref float secondsLeft) => (secondsLeft -= Time.FixedStep) <= 0;

    void OnCharacterSpawned(Character character)
    {
        if (character.Template.HealthDegenerationPctPerSecond > 0) Wither(character);
        if (character.IsHero) m_heroes.Add(new(character));
        if (character.OwningCharacter is { } owner && character.Has(PerkType.OnSummonOwnnerInvulnerability))
            MakeInvulnerable(owner, PerkType.OnSummonOwnnerInvulnerability, character.Strength(PerkType.OnSummonOwnnerInvulnerability), owner);
    }

    /// <summary>Some summons lose health for as long as they live.</summary>
    static void Wither(Character character)
    {
        // 200 health at 5 percent lose 10 per second; an owner's lifetime bonus of 30 percent
        // lowers that to 7.
        var damage = character.GetMaxHp() * character.Template.HealthDegenerationPctPerSecond * 0.01;
        if ((character.IsSupport || character.IsTower) && character.OwningCharacter is { } owner) damage *= (100 - owner.GetSummonLifetimeBonusPct(character.Template)) * 0.01;
        Binder.BuffSystem.StartBuff(character, new() { DamagePerSecond = damage, DurationSeconds = 10_000, IsSilent = true, TickTimer = new(0.1f) });
    }

    void OnCharacterPreDestroyed(Character character)
    {
        // Walks backwards so that removing an entry does not make the loop skip the next.
        for (var i = m_heroes.Count - 1; i >= 0; i--)
            if (m_heroes[i].Hero == character) m_heroes.RemoveAt(i);
    }

    void OnFocusGained(Character character, int amount, PerkType fromPerk)
    {
        // The decay itself arrives as -1 and must not push back its own timer.
        if (amount <= 0) return;

        foreach (var ticks in m_heroes)
            if (ticks.Hero == character) ticks.FocusDecay = ConfigSkills.Instance.FocusDecayResetInterval;
    }
}
