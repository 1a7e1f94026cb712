namespace View;

// Everything that it answers with an effect.
partial class EffectSystem
{
    protected override void OnEnable()
    {
        Binder.EventBus.OnFlyToHudStarted += OnFlyToHudStarted;
        var events = GameLogic.Binder.EventBus;
        events.OnGameplayLoadingStarted += OnGameplayLoadingStarted;
        events.OnGameplayStarted += OnGameplayStarted;
        events.OnGameplayEnded += OnGameplayEnded;
        events.OnSkillActivated += OnSkillActivated;
        events.OnSkillBuildupCompleted += OnSkillBuildupCompleted;
        events.OnSkillExecutionMidpoint += OnSkillExecutionMidpoint;
        events.OnSkillExecuted += OnSkillExecuted;
        events.OnSpecialPerkProcced += OnSpecialPerkProcced;
        events.OnCharacterMeleeAttackContact += OnCharacterMeleeAttackContact;
        events.OnCharacterRangedAttackStarted += OnCharacterRangedAttackStarted;
        events.OnCharacterDealtDamage += OnCharacterDealtDamage;
        events.OnCharacterConditionPushed += OnCharacterConditionPushed;
        events.OnCharacterConditionPopped += OnCharacterConditionPopped;
        events.OnCharacterSpawned += OnCharacterSpawned;
        events.OnCharacterKilled += OnCharacterKilled;
        events.OnCharacterRevived += OnCharacterRevived;
        events.OnCharacterHpGained += OnCharacterHpGained;
        events.OnCharacterSpGained += OnCharacterSpGained;
        events.OnCharacterManaGained += OnCharacterManaGained;
        events.OnCharacterPreBlink += OnCharacterMoved;
        events.OnCharacterBlinked += OnCharacterMoved;
        events.OnSpecialDungeonModifierProcced += OnSpecialDungeonModifierProcced;
        events.OnBuffStarted += OnBuffStarted;
        events.OnBuffRefreshed += OnBuffRefreshed;
        events.OnBuffPreEnd += OnBuffPreEnd;
        events.OnBuffEnded += OnBuffEnded;
        events.OnGameplayBoostStarted += OnGameplayBoost;
        events.OnGameplayBoostRefreshed += OnGameplayBoost;
        events.OnGameplayBoostInstantActivation += OnGameplayBoostInstantActivation;
        events.OnItemEquipped += OnItemEquipped;
        events.OnProjectileSpawned += OnProjectileSpawned;
        events.OnProjectileCollided += OnProjectileCollided;
        events.OnProjectilePreDestroy += OnProjectilePreDestroy;
        events.OnAreaEffectSpawned += OnAreaEffectSpawned;
        events.OnAreaEffectExecutionMidpoint += OnAreaEffectExecutionMidpoint;
        events.OnAreaEffectPreDestroy += OnAreaEffectPreDestroy;
        events.OnBeamSpawned += OnBeamSpawned;
        events.OnBeamPreDestroy += OnBeamPreDestroy;
        events.OnToyActivated += OnToyActivated;
        events.OnDecoBroke += OnDecoBroke;
        events.OnDungeonBadgeGained += OnDungeonBadgeGained;
    }

    protected override void OnDisable()
    {
        Binder.EventBus.OnFlyToHudStarted -= OnFlyToHudStarted;
        var events = GameLogic.Binder.EventBus;
        events.OnGameplayLoadingStarted -= OnGameplayLoadingStarted;
        events.OnGameplayStarted -= OnGameplayStarted;
        events.OnGameplayEnded -= OnGameplayEnded;
        events.OnSkillActivated -= OnSkillActivated;
        events.OnSkillBuildupCompleted -= OnSkillBuildupCompleted;
        events.OnSkillExecutionMidpoint -= OnSkillExecutionMidpoint;
        events.OnSkillExecuted -= OnSkillExecuted;
        events.OnSpecialPerkProcced -= OnSpecialPerkProcced;
        events.OnCharacterMeleeAttackContact -= OnCharacterMeleeAttackContact;
        events.OnCharacterRangedAttackStarted -= OnCharacterRangedAttackStarted;
        events.OnCharacterDealtDamage -= OnCharacterDealtDamage;
        events.OnCharacterConditionPushed -= OnCharacterConditionPushed;
        events.OnCharacterConditionPopped -= OnCharacterConditionPopped;
        events.OnCharacterSpawned -= OnCharacterSpawned;
        events.OnCharacterKilled -= OnCharacterKilled;
        events.OnCharacterRevived -= OnCharacterRevived;
        events.OnCharacterHpGained -= OnCharacterHpGained;
        events.OnCharacterSpGained -= OnCharacterSpGained;
        events.OnCharacterManaGained -= OnCharacterManaGained;
        events.OnCharacterPreBlink -= OnCharacterMoved;
        events.OnCharacterBlinked -= OnCharacterMoved;
        events.OnSpecialDungeonModifierProcced -= OnSpecialDungeonModifierProcced;
        events.OnBuffStarted -= OnBuffStarted;
        events.OnBuffRefreshed -= OnBuffRefreshed;
        events.OnBuffPreEnd -= OnBuffPreEnd;
        events.OnBuffEnded -= OnBuffEnded;
        events.OnGameplayBoostStarted -= OnGameplayBoost;
        events.OnGameplayBoostRefreshed -= OnGameplayBoost;
        events.OnGameplayBoostInstantActivation -= OnGameplayBoostInstantActivation;
        events.OnItemEquipped -= OnItemEquipped;
        events.OnProjectileSpawned -= OnProjectileSpawned;
        events.OnProjectileCollided -= OnProjectileCollided;
        events.OnProjectilePreDestroy -= OnProjectilePreDestroy;
        events.OnAreaEffectSpawned -= OnAreaEffectSpawned;
        events.OnAreaEffectExecutionMidpoint -= OnAreaEffectExecutionMidpoint;
        events.OnAreaEffectPreDestroy -= OnAreaEffectPreDestroy;
        events.OnBeamSpawned -= OnBeamSpawned;
        events.OnBeamPreDestroy -= OnBeamPreDestroy;
        events.OnToyActivated -= OnToyActivated;
        events.OnDecoBroke -= OnDecoBroke;
        events.OnDungeonBadgeGained -= OnDungeonBadgeGained;
    }
}
