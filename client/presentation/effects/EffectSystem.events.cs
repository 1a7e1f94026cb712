/*
 * Connects the game's events with the handlers of the effect system as soon as the component is
 * enabled. Each line pairs one event with one handler, and the handlers play, change or stop
 * effects through the shared play and stop methods. A new reaction needs its line here as well as
 * its handler.
 */
namespace View;

// Everything that it answers with an effect.
partial class EffectSystem
{
    protected override void OnEnable()
    {
        Hear(On.FlyToHudStarted, OnFlyToHudStarted);
        // This one builds the run's pool, so it has to be raised before the run's own deaths and
        // shots are shown; until then their types are taken from the persistent pool.
        Hear(On.GameplayLoadingStarted, OnGameplayLoadingStarted);
        Hear(On.GameplayStarted, OnGameplayStarted);
        Hear(On.GameplayEnded, OnGameplayEnded);
        Hear(On.SkillActivated, OnSkillActivated);
        Hear(On.SkillBuildupCompleted, OnSkillBuildupCompleted);
        Hear(On.SkillExecutionMidpoint, OnSkillExecutionMidpoint);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.SpecialPerkProcced, OnSpecialPerkProcced);
        Hear(On.CharacterMeleeAttackContact, OnCharacterMeleeAttackContact);
        Hear(On.CharacterRangedAttackStarted, OnCharacterRangedAttackStarted);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterConditionPushed, OnCharacterConditionPushed);
        Hear(On.CharacterConditionPopped, OnCharacterConditionPopped);
        Hear(On.CharacterSpawned, OnCharacterSpawned);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterRevived, OnCharacterRevived);
        Hear(On.CharacterHpGained, OnCharacterHpGained);
        Hear(On.CharacterSpGained, OnCharacterSpGained);
        Hear(On.CharacterManaGained, OnCharacterManaGained);
        // Both blink events lead to the same handler, which must therefore suit either end of the
        // move.
        Hear(On.CharacterPreBlink, OnCharacterMoved);
        Hear(On.CharacterBlinked, OnCharacterMoved);
        Hear(On.SpecialDungeonModifierProcced, OnSpecialDungeonModifierProcced);
        Hear(On.BuffStarted, OnBuffStarted);
        Hear(On.BuffRefreshed, OnBuffRefreshed);
        Hear(On.BuffPreEnd, OnBuffPreEnd);
        Hear(On.BuffEnded, OnBuffEnded);
        // A boost that is refreshed is answered just like one that starts.
        Hear(On.GameplayBoostStarted, OnGameplayBoost);
        Hear(On.GameplayBoostRefreshed, OnGameplayBoost);
        Hear(On.GameplayBoostInstantActivation, OnGameplayBoostInstantActivation);
        // Handler and event stand the other way round here, which picks another overload of Hear;
        // OnDungeonBadgeGained below is hooked up likewise and takes no arguments.
        Hear(OnItemEquipped, On.ItemEquipped);
        Hear(On.ProjectileSpawned, OnProjectileSpawned);
        Hear(On.ProjectileCollided, OnProjectileCollided);
        Hear(On.ProjectilePreDestroy, OnProjectilePreDestroy);
        Hear(On.AreaEffectSpawned, OnAreaEffectSpawned);
        Hear(On.AreaEffectExecutionMidpoint, OnAreaEffectExecutionMidpoint);
        Hear(On.AreaEffectPreDestroy, OnAreaEffectPreDestroy);
        Hear(On.BeamSpawned, OnBeamSpawned);
        Hear(On.BeamPreDestroy, OnBeamPreDestroy);
        Hear(On.ToyActivated, OnToyActivated);
        Hear(On.DecoBroke, OnDecoBroke);
        Hear(OnDungeonBadgeGained, On.DungeonBadgeGained);
        Hear(On.BonusCoinsGained, OnBonusCoinsGained);
    }
}
