/*
 * Turns kills into loot, tutorial points and multikills by listening to fight events. A kill goes
 * through OnCharacterKilled, which either counts points or records the kill and claims loot for
 * the current dungeon frame. Attacks, skills, slam projectiles and area effects report their own
 * kill counts when they end, and all of these meet in TryTriggerMultikill. Loot, multikills and
 * the periodic refresh of timer chests change the player through commands, whereas tutorial points
 * are added to the run directly.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static LootSystem LootSystem { get; set; }
}

/// <summary>Gives the player what the dead leave behind, and counts kills that come together.</summary>
public sealed class LootSystem : Component
{
    /// <summary>In seconds.</summary>
    public const int TIMER_CHEST_AUTO_REFRESH_INTERVAL = 60;

    static Player Player => Binder.GameState.Player;

    protected override void OnEnable()
    {
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterMeleeAttackEnded, OnCharacterMeleeAttackEnded);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.ProjectilePreDestroy, OnProjectilePreDestroy);
        Hear(On.AreaEffectPreDestroy, OnAreaEffectPreDestroy);
    }

    protected override void OnFixedStep()
    {
        // The due time comes from the stored timestamp, not from a counter here: after a refresh
        // at 1000 the next is due from 1060. The condition holds on each step until the timestamp
        // moves on.
        if (StaticConfiguration.TIMER_CHEST_FEATURE_ENABLED && Player != null
            && App.Binder.Time.ServerSynchronizedTime >= Player.Rewards.TimerChests.LastRefreshTimestamp + TIMER_CHEST_AUTO_REFRESH_INTERVAL)
            Binder.PlayerCommandProcessor.Execute(new CmdRefreshTimerChests());
    }

    static void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        // Without both a dungeon and its synced run, a kill counts for nothing.
        if (Binder.GameState.ActiveDungeon is not { ActiveDungeonSynced: { } run } dungeon) return;

        if (dungeon.IsTutorialDungeon) CountPoints(run, target);
        else if (!dungeon.IsDuel && killer is { IsInHeroTeam: true } && target.IsMonster && Player.ActiveDungeonSynced != null)
        {
            // Recorded for champions and during boss fights too; the narrower conditions below
            // concern loot only.
            HeroStatsCacheUtils.RecordKill(killer, target, fromSource);
            if (!target.IsChampion && dungeon is { ActiveRoom.BossEncounterTriggered: false, IsDebugDungeon: false } && run.CurrentDungeonFrame is { } frame) ClaimLoot(frame, target);
        }
    }

    /// <summary>The tutorial has no frames, so nobody else counts them.</summary>
    static void CountPoints(ActiveDungeonSynced run, Character target)
    {
        // The limit is tested before the gain, so the last kill may overshoot: at 9 of 10 points,
        // a multiplier of 3 leads to 12, and later kills add nothing.
        if (!target.IsMinion || run.UnsynchronizedDungeonPoints >= run.GetDungeonPointRequirement(run.Floor)) return;

        run.UnsynchronizedDungeonPoints += target.Template.DungeonPointMultiplier;
        Binder.EventBus.DungeonPointsGained(target.Template.DungeonPointMultiplier, target.PositionAtTimeOfDeath);
    }

    static void ClaimLoot(DungeonFrame frame, Character target)
    {
        // Asked once, so that the messages aren't put together when nobody logs them.
        var isLogging = CentralLogger.ShouldLog(ClientLogLevel.Debug);
        // Leaving here also skips the roll for a mystery box.
        if (target.BurstSpawned || target.LootDisabled)
        {
            if (isLogging) Binder.Log.Debug($"Did not claim loot for minion B: {target.BurstSpawned} LD: {target.LootDisabled}");
            return;
        }
        if (isLogging)
            Binder.Log.Debug($"Claiming loot F{frame.SequenceNumber}-E{frame.EncounterIndex} Id: {target.CharacterId} Type: {target.CharacterType} Elite: {target.IsElite}");
        // The roll comes first, so a placement is activated only after a lucky one. Without an ads
        // system the comparison is false and no event is raised.
        if (MathUtil.Proc010000(App.Binder.DynamicConfig.RewardAds.MysteryBoxDropChance, App.Binder.EngineRandom)
            && App.Binder.AdsSystem?.TryActivatePlacement(AdPlacement.TaskPanelMysteryBox) == true) Binder.EventBus.MysteryBoxGained(target.Position);

        var claim = Binder.PlayerCommandProcessor.Execute(new CmdClaimEncounterLoot
        {
            FrameNumber = frame.SequenceNumber, EncounterNumber = frame.EncounterIndex, MonsterCharacterId = MonsterCharacterId.IdToNumber(target.CharacterId),
            EnemyType = target.CharacterType, WasElitePack = target.IsElite, WorldPt = target.PositionAtTimeOfDeath, Killed = target,
        }, customValidationHandling: true);
        // A refused claim is logged and goes no further; the kill recorded before it stands.
        if (!claim.IsOk) Binder.Log.Error(claim.Exception?.Message ?? "Unknown validation issue claiming encounter loot");
    }

    static void OnCharacterMeleeAttackEnded(Character sourceCharacter, Character targetCharacter, Vector3 contactWorldPt, int killCount) =>
        TryTriggerMultikill(sourceCharacter, killCount);

    static void OnSkillExecuted(Character character, SkillType skillType, SkillExecutionParameters executionParameters) =>
        TryTriggerMultikill(character, executionParameters.KillCount);

    static void OnProjectilePreDestroy(Projectile projectile)
    {
        // Other projectiles don't report their kills here.
        if (projectile.Properties.Type == ProjectileType.Slam) TryTriggerMultikill(projectile.OwningCharacter, projectile.KillCounter);
    }

    /// <summary>
    /// The count is read just before the effect goes, when its kills have added up over its whole
    /// life.
    /// </summary>
    static void OnAreaEffectPreDestroy(AreaEffect areaEffect) => TryTriggerMultikill(areaEffect.OwningCharacter, areaEffect.KillCounter);

    static void TryTriggerMultikill(Character character, int killCount)
    {
        // The pattern also turns away a null character, as when the owner is gone. A count equal
        // to the minimum is enough.
        if (character is not { IsInHeroTeam: true } || killCount < App.Binder.DynamicConfig.Loot.MultikillMinKillCount) return;
        if (Binder.GameState.ActiveDungeon == null || Player?.ActiveDungeonSynced == null) return;

        // Recorded before it is announced, so listeners come after the command.
        Binder.PlayerCommandProcessor.Execute(new CmdRecordMultikill { KillCount = killCount });
        Binder.EventBus.MultikillTriggered(character, killCount);
    }

    [LogicService(LogicStep.Fight, 5)] static void Make(Transform parent) => Binder.LootSystem = Context.CreatePersistentSceneObject<LootSystem>(parent);
}
