/*
 * Subscribes the HUD to the events of a run whenever it is enabled, and leads each event to the
 * method that redraws what it concerns: bars, skill buttons, buffs, texts or panels. A handler
 * that takes the event's arguments, such as OnCharacterKilled, is named after the event. One that
 * takes none, such as ReinitializeSkillButtons, is named first, and several events may then follow
 * it, as for the two pet events at the end.
 */
namespace View;

// What it hears of a run.
partial class DungeonHud
{
    protected override void OnEnable()
    {
        Hear(On.GameplayStarted, ResetAndShow);
        Hear(OnGameplayEndingStarted, On.GameplayEndingStarted);
        Hear(OnAdReviveGranted, On.AdReviveGranted);
        Hear(On.GameplayEnded, OnGameplayEnded);
        Hear(On.GameplayStateChangeStarted, OnGameplayStateChangeStarted);
        Hear(On.MultikillTriggered, OnMultikillTriggered);
        Hear(On.OvertimeTriggered, FloaterText.ShowOvertimeText);
        Hear(On.CharacterSpawned, OnCharacterSpawned);
        Hear(On.CharacterPreDestroyed, OnCharacterPreDestroyed);
        Hear(On.CharacterKilled, OnCharacterKilled);
        Hear(On.CharacterRevived, OnCharacterRevived);
        Hear(On.CharacterTargetUpdated, OnCharacterTargetUpdated);
        // Gain and loss can share one handler, because it ignores which condition it is given and
        // lets the indicator refresh them all.
        Hear(On.CharacterConditionPushed, OnCharacterConditionChanged);
        Hear(On.CharacterConditionPopped, OnCharacterConditionChanged);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        Hear(On.CharacterHpGained, OnCharacterHpGained);
        Hear(On.CharacterSpGained, OnCharacterSpGained);
        Hear(On.SpReseted, OnSpReseted);
        Hear(On.CharacterBlinked, OnCharacterBlinked);
        Hear(On.CharacterUpgraded, OnCharacterUpgraded);
        Hear(On.CharacterFormChanged, OnCharacterFormChanged);
        Hear(RefreshDungeonModifierCells, On.DungeonBadgeGained);
        Hear(On.BuffStarted, OnBuffStarted);
        Hear(On.BuffRefreshed, OnBuffStarted);
        Hear(On.BuffPreEnd, OnBuffPreEnd);
        Hear(On.GameplayBoostStarted, OnGameplayBoostStarted);
        Hear(On.GameplayBoostRefreshed, OnGameplayBoostStarted);
        Hear(On.GameplayBoostEnded, OnGameplayBoostEnded);
        Hear(On.SpecialPerkProcced, OnSpecialPerkProcced);
        Hear(On.SkillActivated, OnSkillActivated);
        Hear(On.SkillExecutionMidpoint, OnSkillExecutionMidpoint);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.SkillStopped, OnSkillStopped);
        Hear(On.SkillCooldownEnded, OnSkillCooldownEnded);
        Hear(ReinitializeSkillButtons, On.SkillsChanged);
        Hear(OnItemEquipped, On.ItemEquipped);
        // The sp bar is chosen only when an indicator is made, so a change of pet has to build the
        // hero's anew.
        Hear(TryRecreatePrimaryHeroHpIndicator, On.PetEquipped, On.PetLevelUpped);
    }
}
