/*
 * Keeps the buffs that sit on the characters of the active room. StartBuff is the way in: it gives
 * the buff an id, lets the character refuse it, pushes its condition and adds it to
 * Character.Buffs. While the fight runs, a fixed step first lets buffs harm or heal through Work
 * and then shortens their time through Age, which hands a buff with no time left to EndBuff.
 * EndBuff takes the buff out of the list, pops the condition and tells the event bus. Deaths,
 * hits, destroyed characters and swapped items come in as events and end or start further buffs.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    /// <summary>
    /// Null until Make has run. Character.GetThreat and others reach the buffs through it, so the
    /// service must exist before a fight asks for them.
    /// </summary>
    public static BuffSystem BuffSystem { get; set; }
}

/// <summary>Starts buffs, lets them work and ends them.</summary>
public sealed partial class BuffSystem : Component
{
    /// <summary>
    /// Each earlier stun halves a duration, so three bring it down to an eighth and a fourth
    /// changes nothing more.
    /// </summary>
    const int MostStunsThatShorten = 3;
    const string SprintName = "Quicksilver";

    static IRandom Random => Binder.EngineRandom;
    /// <summary>
    /// Without a dungeon or a room this is the shared empty list, so loops over it need no null
    /// check. Nothing may be added to that list, since it would then turn up wherever no room is
    /// active.
    /// </summary>
    static List<Character> ActiveCharacters => Binder.GameState.ActiveDungeon?.ActiveRoom?.ActiveCharacters ?? s_nobody;
    static readonly List<Character> s_nobody = [];
    /// <summary>
    /// Durations that have already been warned about, shared by all buffs.
    /// </summary>
    static readonly HashSet<float> s_oddDurations = [];

    protected override void OnEnable()
    {
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterPreDestroyed, OnCharacterPreDestroyed);
        Hear(On.ItemEquipped, OnItemEquipped);
    }

    protected override void OnFixedStep()
    {
        // Outside of ACTION, or without a room, neither ticks nor remaining times move on, so
        // buffs stand still until the fight resumes.
        if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room } dungeon) return;

        RefreshAuraBuffs(dungeon, room);
        // A blow can end buffs, and a death can end all of them.
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
            for (var k = 0; k < room.ActiveCharacters[i].Buffs.Count && !room.ActiveCharacters[i].IsDead; k++) Work(room.ActiveCharacters[i].Buffs[k]);
        // Ageing comes after the work of all characters, so a buff can still tick in the very step
        // in which its time runs out. Going backwards keeps the indices of the buffs still to come
        // valid when the current one is removed; the check against Count covers listeners that
        // remove more than that one.
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
            for (var k = room.ActiveCharacters[i].Buffs.Count - 1; k >= 0 && !room.ActiveCharacters[i].IsDead; k--)
                if (k < room.ActiveCharacters[i].Buffs.Count) Age(room.ActiveCharacters[i].Buffs[k]);
        // With no living enemy left in the room, the player is freed from SpiderWeb at once
        // instead of waiting for its time to run out.
        if (dungeon.PlayerCharacter is { } player && player.Buffs.Count > 0 && room.CountEnemiesAlive(player) == 0) EndBuffsFromSkill(player, SkillType.SpiderWeb);
    }

    /// <summary>A tick brings what has gathered since the last one.</summary>
    static void Work(Buff buff)
    {
        // A buff that neither harms nor heals has no use for a timer, and StartBuff gives it none,
        // so it must leave before TickTimer is read.
        if (buff.Ended || buff.DurationSeconds <= 0 || buff.DamagePerSecond <= 0 && buff.HealingPerSecond <= 0) return;

        // Read before Tick moves the timer, and this step is added by hand. With 0.48 seconds
        // gathered and a step of 0.02, 10 damage per second deal 5.
        var seconds = Time.FixedStep + buff.TickTimer.GetTimeElapsed();
        if (!buff.TickTimer.Tick(Time.FixedStep)) return;

        if (buff.HealingPerSecond > 0) CmdGainHp.ExecuteStatic(buff.Character, buff.HealingPerSecond * seconds, buff.IsSilent);
        if (buff.DamagePerSecond > 0)
            CmdDealDamageToCharacter.ExecuteStatic(
                buff.SourceCharacter, buff.Character, buff.DamagePerSecond * seconds, critted: false, buff.IsSilent, blockable: false, dodgeable: false, resistable: false,
                new() { ElementType = buff.Element, PerkType = buff.FromPerk, Buff = true });
        // Starts the gathering anew; otherwise the next tick would pay again for the time just
        // paid.
        buff.TickTimer.Reset();
    }

    void Age(Buff buff)
    {
        // Stopping at exactly 0 is what lets the next line compare with ==.
        buff.TimeRemaining = MathF.Max(buff.TimeRemaining - Time.FixedStep, 0);
        if (buff.TimeRemaining == 0) EndBuff(buff);
    }

    /// <summary>Many things make a character refuse a buff; then nothing happens.</summary>
    public void StartBuff(Character c, Buff buff)
    {
        // Somebody may have gone since he was chosen.
        if (c is not { IsDead: false, CharacterInstance: not null }) return;

        // Must come before the stack check, which counts by the id that Identify may only now fill
        // in.
        var displayKey = Identify(buff);
        // A limit of 0 means no limit.
        if (buff.StackSizeLimitFromId != 0 && c.CountBuffsWithId(buff.Id) >= buff.StackSizeLimitFromId) return;
        // Characters that are neither heroes nor in the monster team, such as the pets of a hero,
        // have no say here.
        if (c.IsHero ? DoesHeroRefuse(c, buff) : c.IsMonster && DoesMonsterRefuse(c, buff)) return;

        // Without time a buff would end at its first ageing, so it gets a tenth of a second.
        if (buff.DurationSeconds <= 0) buff.DurationSeconds = 0.1f;
        // Kept because the next step may shorten the duration, while the tick check is about the
        // length that was asked for.
        var designed = buff.DurationSeconds;
        // Who was stunned often bears all the better what comes next; some skills do not care.
        if (!c.IsHero && buff.Source.Object != ConfigSkills.Instance.GatheringFallDefault && buff.Source.Object != ConfigSkills.Instance.RoarDefault)
            buff.DurationSeconds *= MathF.Pow(2, -Math.Min(c.Stunned.LifetimeTotal, MostStunsThatShorten));
        if (buff.AfflictsCondition != CharacterConditionType.NONE)
        {
            // Asked before anything is put on the character, so a refusal leaves no condition
            // behind. It may already have started a panic, though.
            if (!CanAfflict(c, buff)) return;
            // EndBuff pops what is pushed here. The two must stay paired, or the condition would
            // outlast its buff.
            CmdPushCharacterCondition.ExecuteStatic(c, buff.SourceCharacter, buff.AfflictsCondition);
        }
        // A buff restarted by StartOrRefreshBuff brings its own remaining time, which is kept.
        if (buff.TimeRemaining <= 0) buff.TimeRemaining = buff.DurationSeconds;
        // The share of health is taken while the old maximum still holds. If a buff then lifts the
        // maximum from 200 to 240, a character with 100 goes to 120 and stays at half.
        var health = c.CurrentHpNormalized;
        (buff.Character, buff.Ended) = (c, false);
        c.Buffs.Add(buff);
        if (ChangesHealth(buff)) c.CurrentHp = c.GetMaxHp() * health;
        // Rewrites DamagePerSecond in the buff itself, so Work needs to know nothing of perks and
        // resistances.
        if (buff.DamagePerSecond > 0) AdjustDamage(c, buff);
        if (buff.DamagePerSecond > 0 || buff.HealingPerSecond > 0) StartTicking(buff, designed);

        // A name given by the caller wins, then that of the source, then the one Identify found,
        // then that of the condition.
        if (string.IsNullOrEmpty(buff.Name)) buff.Name = buff.Source.InfoProvider?.GetName() ?? displayKey ?? NameOf(buff.AfflictsCondition) ?? "Unknown";
        if (buff.Element == ElementType.NONE) buff.Element = ElementOf(buff.AfflictsCondition);
        // Counts only debuffs on characters outside the hero team, laid by a hero or by something
        // a hero owns.
        if (buff.SourceCharacter is { } source && !c.IsInHeroTeam && buff.IsDebuff && (source.IsHero || source.OwningCharacter?.IsHero == true)
            && !c.CheckBuffWithTypeAndSource(buff)) HeroStatsCacheUtils.RecordDebuff(buff.AfflictsCondition);
        // Raised last, so listeners find the buff in the list with its name, element and timer
        // set.
        Binder.EventBus.BuffStarted(c, buff);
    }

    static void StartTicking(Buff buff, float designed)
    {
        const float interval = ConfigGameplay.BUFFS_DEFAULT_TICK_INTERVAL;
        // After its last tick it does nothing, which its designer may not want; he is told once.
        if (designed % interval != 0 && s_oddDurations.Add(designed))
            Binder.Log.Warning($"Buff duration {designed} is not a multiple of the tick duration {interval}");
        // A restarted buff keeps the timer it had.
        buff.TickTimer ??= new(interval);
    }

    public void EndBuff(Buff buff)
    {
        // A buff that was never started or has already ended is left alone, so ending it twice
        // pops its condition once.
        if (buff.Character is not { } c || buff.Ended) return;

        // Listeners still find the buff in the list here; at BuffEnded it is gone.
        Binder.EventBus.BuffPreEnd(c, buff);
        var health = c.CurrentHpNormalized;
        c.Buffs.Remove(buff);
        if (buff.AfflictsCondition != CharacterConditionType.NONE) CmdPopCharacterCondition.ExecuteStatic(c, buff.AfflictsCondition);
        buff.Ended = true;
        // The same rescaling as at the start, the other way: a character with 120 of 240 is back
        // at 100 when the maximum falls to 200. buff.Character stays set, so the buff can be
        // started again on the same character.
        if (ChangesHealth(buff)) c.CurrentHp = c.GetMaxHp() * health;
        Binder.EventBus.BuffEnded(c, buff);
    }

    /// <summary>Gives the buff the id under which it stacks; answers the key of its name.</summary>
    static string Identify(Buff buff)
    {
        // An id from the caller is kept. Otherwise perk, skill and condition are tried in this
        // order, so a buff of a perk that also afflicts a condition stacks by the perk.
        if (!string.IsNullOrEmpty(buff.Id)) return ConfigUi.BuffVisualConfigs.TryGetValue(buff.Id, out var look) ? look.Name : null;

        if (buff.FromPerk != PerkType.NONE)
        {
            buff.Id = Enum.GetName(buff.FromPerk);
            return ConfigPerks.GetPerkConfig(buff.FromPerk).Name;
        }
        if (buff.FromSkill != SkillType.NONE)
        {
            buff.Id = Enum.GetName(buff.FromSkill);
            return ConfigSkills.GetDefaultSharedData(buff.FromSkill).Name;
        }
        if (buff.AfflictsCondition == CharacterConditionType.NONE) return null;

        buff.Id = Enum.GetName(buff.AfflictsCondition);
        return NameOf(buff.AfflictsCondition);
    }

    static string NameOf(CharacterConditionType condition) =>
        condition != CharacterConditionType.NONE && ConfigUi.CharacterConditionVisualConfigs.TryGetValue(condition, out var look) ? look.Name : null;

    static ElementType ElementOf(CharacterConditionType condition) => condition switch
    {
        CharacterConditionType.Poisoned => ConfigConditions.GlobalPoisonedCondition.Element,
        CharacterConditionType.Frozen => ConfigConditions.GlobalFrozenCondition.Element,
        CharacterConditionType.Burning => ConfigConditions.GlobalBurningCondition.Element,
        _ => ElementType.NONE,
    };

    /// <summary>
    /// Only for these buffs must StartBuff and EndBuff keep the share of health steady.
    /// </summary>
    static bool ChangesHealth(Buff buff) => buff.BaseStat1 == BaseStatType.Hp || buff.BaseStat2 == BaseStatType.Hp;

    bool DoesHeroRefuse(Character hero, Buff buff)
    {
        // Only foes are resisted. By IsFriendlyTowards a confused source is friendly to nobody but
        // itself, and a charmed one is a foe to its own team.
        if (buff.SourceCharacter is not { } source || source.IsFriendlyTowards(hero)) return false;

        if (buff.IsDebuff && hero.Has(PerkType.ImmunityDebuffs) || Binder.GameplayBoostsSystem.GetPerkInstanceCount(hero, PerkType.ImmunityDebuffs) > 0)
        {
            // Immunity does more than refuse: it also strips the conditions he already bears,
            // since NONE matches any.
            EndConditionBuffsForCharacter(hero, CharacterConditionType.NONE);
            return true;
        }
        if (buff.BaseStat1 == BaseStatType.MovementSpeed && hero.IsSetActive(PerkType.SetBucket, 2)
            && MathUtil.Proc0100(ConfigPerks.SetBucket.SlowDebuffResistChance, Random)) return true;
        return buff.AfflictsCondition == CharacterConditionType.Slowed && hero.Has(PerkType.StickyFeet);
    }

    static bool DoesMonsterRefuse(Character monster, Buff buff)
    {
        // In Nightmare a monster takes no condition, whoever sends it; buffs without one may still
        // pass. An active dungeon is required here.
        if (buff.AfflictsCondition != CharacterConditionType.NONE && Binder.GameState.ActiveDungeon.HasDungeonModifier(DungeonModifierType.Nightmare)) return true;
        return buff.IsDebuff && buff.SourceCharacter is { } source && !source.IsFriendlyTowards(monster) && monster.Has(PerkType.ImmunityDebuffs);
    }

    /// <summary>
    /// Says whether the condition may be added, and on the way gives a hero's burn or poison its
    /// chance to cause panic. Charm works once in a life and panic from a hero too; a stun may come
    /// again, but not while another lasts.
    /// </summary>
    bool CanAfflict(Character c, Buff buff)
    {
        var (condition, source) = (buff.AfflictsCondition, buff.SourceCharacter);
        // The limit depends on the condition, the source and the target; at the limit the new buff
        // is dropped and no running one is renewed.
        if (c.GetCondition(condition).ActiveCount >= ConfigGameplay.GetCharacterCondtionBuffStackSizeMax(condition, source, c)) return false;

        if (source != c && source is { IsHero: true })
        {
            // The panic is a buff of its own that passes through StartBuff before the burn is
            // added. Being neither burn nor poison, it cannot set off another.
            if (condition == CharacterConditionType.Burning && source.Has(PerkType.Pyromancy))
                TryPanic(c, source, PerkType.Pyromancy, ConfigPerks.GetPerkConfig(PerkType.Pyromancy).ProcChance);
            if (condition == CharacterConditionType.Poisoned && source.Has(PerkType.PoisonHealthRegen))
                TryPanic(c, source, PerkType.PoisonHealthRegen, ConfigPerks.PoisonHealthRegen.PanicDebuffProcChance);
        }
        // Once in a life is enough for some.
        return condition switch
        {
            CharacterConditionType.Charm => c.Charmed.LifetimeTotal == 0,
            CharacterConditionType.Panicked => c.Panicked.LifetimeTotalFromHero == 0 && GetFirstBuffWithAfflictionCondition(c, condition) == null,
            CharacterConditionType.Stun => GetFirstBuffWithAfflictionCondition(c, condition) == null,
            _ => true,
        };
    }

    void TryPanic(Character c, Character source, PerkType fromPerk, int chance)
    {
        // The chance is in percent.
        if (!MathUtil.Proc0100(chance, Random)) return;
        StartBuff(c, new()
        {
            AfflictsCondition = CharacterConditionType.Panicked, DurationSeconds = ConfigConditions.GlobalPanickedCondition.DurationSeconds,
            SourceCharacter = source, FromPerk = fromPerk,
        });
    }

    static void AdjustDamage(Character c, Buff buff)
    {
        var (isBurning, isPoisoned) = (buff.AfflictsCondition == CharacterConditionType.Burning, buff.AfflictsCondition == CharacterConditionType.Poisoned);
        // The strength of the source counts as percent: 10 per second with a strength of 30 become
        // 13. A large negative strength stops at 0 and does not turn into healing.
        if (buff.SourceCharacter is { } source && (isBurning || isPoisoned))
            buff.DamagePerSecond = Math.Max(buff.DamagePerSecond * (100 + source.Strength(isBurning ? PerkType.DamageBonusDebuffBurn : PerkType.DamageBonusDebuffPoison)) * 0.01, 0);
        // The defences below help only the hero of the local player, not companions or monsters.
        if (!c.IsMainHero) return;

        // Half of his damage reduction counts: at 40 percent, 0.8 of the damage remains. The
        // factors below multiply with it, so a further 20 percent leaves 0.64.
        if (c.Has(PerkType.Ironhide)) buff.DamagePerSecond *= (100 - 0.5 * c.GetDamageReductionPct()) * 0.01;
        if (c.Has(PerkType.DebuffDurationReduction))
            buff.DamagePerSecond *= (100 - Math.Clamp(c.Strength(PerkType.DebuffDurationReduction), 0, ConfigPerks.DebuffDurationReduction.MaxReduction)) * 0.01;
        if (isBurning) buff.DamagePerSecond *= (100 - c.Strength(PerkType.ResistBurn)) * 0.01;
        if (isPoisoned) buff.DamagePerSecond *= (100 - c.Strength(PerkType.ResistPoison)) * 0.01;
    }

    /// <summary>A buff as the table describes it for the perk.</summary>
    public void StartBuffFromPerk(
        Character c, PerkType perk, float duration, int modifier, BuffSource source, Character sourceCharacter = null, bool hudShowValue = false)
    {
        if (c.IsDead) return;

        var config = ConfigPerks.GetPerkConfig(perk);
        // The one modifier serves several ends: it changes the stats and, where the table says so,
        // is also the cooldown bonus or the damage per second. No id is given, so Identify takes
        // that of the perk and the stack limit counts buffs of this perk.
        StartBuff(c, new()
        {
            Source = source, SourceCharacter = sourceCharacter, FromPerk = perk, BaseStat1 = config.BuffBaseStat1, BaseStat2 = config.BuffBaseStat2,
            DurationSeconds = duration, Modifier = modifier, AfflictsCondition = config.AfflictsCondition, Invulnerability = config.Invulnerability,
            AllSkillsCooldownBonus = config.AllSkillsCooldownBonus ? modifier : 0, DamagePerSecond = config.DamagePerSecond ? modifier : 0,
            HudShowValue = hudShowValue, StackSizeLimitFromId = config.BuffStackSizeLimit,
        });
    }

    public void StartOrRefreshBuffFromPerk(
        Character c, PerkType perk, float duration, int modifier, BuffSource source, Character sourceCharacter = null, bool hudShowValue = false)
    {
        // The running buff is found by its source, not by the perk, so the same perk from two
        // sources gives two buffs.
        if (GetBuffFromSource(c, source) is not { } buff)
        {
            StartBuffFromPerk(c, perk, duration, modifier, source, sourceCharacter, hudShowValue);
            return;
        }
        buff.HudShowValue = hudShowValue;
        RefreshBuffModifierAndDuration(buff, modifier, duration);
    }

    /// <summary>
    /// Takes a buff that has been started before, because the character is read from the buff
    /// itself.
    /// </summary>
    public void StartOrRefreshBuff(Buff buff, float duration)
    {
        if (!buff.Ended)
        {
            RefreshBuffDuration(buff, duration);
            return;
        }
        buff.TimeRemaining = duration;
        StartBuff(buff.Character, buff);
    }

    public void RefreshBuffDuration(Buff buff, float newDuration) => RefreshBuffModifierAndDuration(buff, buff.Modifier, newDuration);

    /// <summary>
    /// The new time replaces the old even if it is shorter: 1 second given to a buff with 4 left
    /// leaves 1. DurationSeconds stays as it was.
    /// </summary>
    public void RefreshBuffModifierAndDuration(Buff buff, int modifier, float newDuration)
    {
        if (buff.Character.IsDead) return;

        (buff.Modifier, buff.TimeRemaining) = (modifier, newDuration);
        Binder.EventBus.BuffRefreshed(buff.Character, buff);
    }

    /// <summary>
    /// Adds to what is left and, unlike a refresh, raises no event.
    /// </summary>
    public void ProlongBuffDuration(Buff buff, float addedSeconds)
    {
        if (!buff.Character.IsDead) buff.TimeRemaining += addedSeconds;
    }

    /// <summary>Whoever has the gift runs faster with each kill.</summary>
    public void TryGrantSprintBuff(Character c)
    {
        if (!c.Has(PerkType.Sprint)) return;

        // At the limit the buff nearest its end is renewed instead of adding one. With 1, 4 and 6
        // seconds left, the one with 1 gets the full time again.
        if (c.CountBuffsWithId(BuffId.Sprint) >= ConfigGameplay.SPRINTING_MAX_NUM_BUFFS)
        {
            RefreshBuffDuration(GetBuffWithLeastTimeRemaining(c, BuffId.Sprint), ConfigGameplay.SPRINTING_BUFF_DURATION_SECONDS);
            return;
        }
        StartBuff(c, new()
        {
            Id = BuffId.Sprint, Name = SprintName, Source = new() { Object = BuffId.Sprint }, BaseStat1 = BaseStatType.MovementSpeed,
            Modifier = ConfigGameplay.SPRINTING_BUFF_MOVEMENT_BONUS, DurationSeconds = ConfigGameplay.SPRINTING_BUFF_DURATION_SECONDS, IsHidden = true,
        });
    }

    void OnCharacterKilled(Character c, Character killer, bool critted, DamageSource fromSource)
    {
        // Permanent buffs stay on the dead; OnCharacterPreDestroyed ends those.
        EndBuffsForCharacter(c, includePermanentBuffs: false);
        EndBuffsFromCharacter(c);
        if (killer is { IsHero: true })
        {
            // Counted before sprint buffs are handed out, so one newly started by this kill does
            // not count it.
            foreach (var buff in killer.Buffs) buff.KillCounter++;
            foreach (var hero in ActiveCharacters)
                if (hero.IsHero && !hero.IsDead && hero.Team == killer.Team) TryGrantSprintBuff(hero);
        }
        // Its place is taken for a while.
        if (c.CharacterId == ConfigPerks.SummonGoblins.CharacterId && fromSource.SkillType is SkillType.Blast or SkillType.BlastBuff)
            StartBuff(Binder.GameState.ActiveDungeon?.PlayerCharacter, new() { Id = ConfigPerks.SummonGoblins.DebuffId, DurationSeconds = ConfigPerks.SummonGoblins.DebuffDuration });
    }

    void OnCharacterDealtDamage(Hit hit)
    {
        // Only a direct hit of Bullseye uses up the mark; its cleave leaves it.
        if (hit.From is { Cleave: false, PerkType: PerkType.Bullseye }) EndConditionBuffsForCharacter(hit.Target, CharacterConditionType.Marked);
    }

    /// <summary>
    /// Ending them here, permanent ones too, pops their conditions and tells listeners while the
    /// character still exists.
    /// </summary>
    void OnCharacterPreDestroyed(Character c) => EndBuffsForCharacter(c, includePermanentBuffs: true);

    void OnItemEquipped(CharacterInstance character, ItemInstance itemInstance, ItemInstance replacedItemInstance, bool isFirstEquip)
    {
        // Ends what the wearer has laid on anyone in the room, himself included, but not what
        // others laid on him. Filling an empty slot ends nothing.
        if (Binder.GameState.GameplayRunning && replacedItemInstance != null) EndBuffsFromCharacterInstance(character);
    }

    [LogicService(LogicStep.Rules, 1)] static void Make(Transform parent) => Binder.BuffSystem = Context.CreatePersistentSceneObject<BuffSystem>(parent);
}
