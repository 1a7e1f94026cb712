namespace View;

// What it hears of a run.
partial class DungeonHud
{
    protected override void OnEnable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnGameplayStarted += ResetAndShow;
        events.OnGameplayEndingStarted += OnGameplayEndingStarted;
        events.OnGameplayEnded += OnGameplayEnded;
        events.OnGameplayStateChangeStarted += OnGameplayStateChangeStarted;
        events.OnMultikillTriggered += OnMultikillTriggered;
        events.OnOvertimeTriggered += FloaterText.ShowOvertimeText;
        events.OnCharacterSpawned += OnCharacterSpawned;
        events.OnCharacterPreDestroyed += OnCharacterPreDestroyed;
        events.OnCharacterKilled += OnCharacterKilled;
        events.OnCharacterRevived += OnCharacterRevived;
        events.OnCharacterTargetUpdated += OnCharacterTargetUpdated;
        events.OnCharacterConditionPushed += OnCharacterConditionChanged;
        events.OnCharacterConditionPopped += OnCharacterConditionChanged;
        events.OnCharacterDealtDamage += OnCharacterDealtDamage;
        events.OnCharacterHpGained += OnCharacterHpGained;
        events.OnCharacterSpGained += OnCharacterSpGained;
        events.OnSpReseted += OnSpReseted;
        events.OnCharacterBlinked += OnCharacterBlinked;
        events.OnCharacterUpgraded += OnCharacterUpgraded;
        events.OnCharacterFormChanged += OnCharacterFormChanged;
        events.OnBuffStarted += OnBuffStarted;
        events.OnBuffRefreshed += OnBuffStarted;
        events.OnBuffPreEnd += OnBuffPreEnd;
        events.OnGameplayBoostStarted += OnGameplayBoostStarted;
        events.OnGameplayBoostRefreshed += OnGameplayBoostStarted;
        events.OnGameplayBoostEnded += OnGameplayBoostEnded;
        events.OnSpecialPerkProcced += OnSpecialPerkProcced;
        events.OnSkillActivated += OnSkillActivated;
        events.OnSkillExecutionMidpoint += OnSkillExecutionMidpoint;
        events.OnSkillExecuted += OnSkillExecuted;
        events.OnSkillStopped += OnSkillStopped;
        events.OnSkillCooldownEnded += OnSkillCooldownEnded;
        events.OnSkillsChanged += OnSkillsChanged;
        events.OnItemEquipped += OnItemEquipped;
        events.OnPetEquipped += OnPetEquipped;
        events.OnPetLevelUpped += OnPetLevelUpped;
    }

    protected override void OnDisable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnGameplayStarted -= ResetAndShow;
        events.OnGameplayEndingStarted -= OnGameplayEndingStarted;
        events.OnGameplayEnded -= OnGameplayEnded;
        events.OnGameplayStateChangeStarted -= OnGameplayStateChangeStarted;
        events.OnMultikillTriggered -= OnMultikillTriggered;
        events.OnOvertimeTriggered -= FloaterText.ShowOvertimeText;
        events.OnCharacterSpawned -= OnCharacterSpawned;
        events.OnCharacterPreDestroyed -= OnCharacterPreDestroyed;
        events.OnCharacterKilled -= OnCharacterKilled;
        events.OnCharacterRevived -= OnCharacterRevived;
        events.OnCharacterTargetUpdated -= OnCharacterTargetUpdated;
        events.OnCharacterConditionPushed -= OnCharacterConditionChanged;
        events.OnCharacterConditionPopped -= OnCharacterConditionChanged;
        events.OnCharacterDealtDamage -= OnCharacterDealtDamage;
        events.OnCharacterHpGained -= OnCharacterHpGained;
        events.OnCharacterSpGained -= OnCharacterSpGained;
        events.OnSpReseted -= OnSpReseted;
        events.OnCharacterBlinked -= OnCharacterBlinked;
        events.OnCharacterUpgraded -= OnCharacterUpgraded;
        events.OnCharacterFormChanged -= OnCharacterFormChanged;
        events.OnBuffStarted -= OnBuffStarted;
        events.OnBuffRefreshed -= OnBuffStarted;
        events.OnBuffPreEnd -= OnBuffPreEnd;
        events.OnGameplayBoostStarted -= OnGameplayBoostStarted;
        events.OnGameplayBoostRefreshed -= OnGameplayBoostStarted;
        events.OnGameplayBoostEnded -= OnGameplayBoostEnded;
        events.OnSpecialPerkProcced -= OnSpecialPerkProcced;
        events.OnSkillActivated -= OnSkillActivated;
        events.OnSkillExecutionMidpoint -= OnSkillExecutionMidpoint;
        events.OnSkillExecuted -= OnSkillExecuted;
        events.OnSkillStopped -= OnSkillStopped;
        events.OnSkillCooldownEnded -= OnSkillCooldownEnded;
        events.OnSkillsChanged -= OnSkillsChanged;
        events.OnItemEquipped -= OnItemEquipped;
        events.OnPetEquipped -= OnPetEquipped;
        events.OnPetLevelUpped -= OnPetLevelUpped;
    }
}
