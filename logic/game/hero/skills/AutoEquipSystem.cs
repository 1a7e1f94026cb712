using Engine;

namespace GameLogic;

static partial class Binder
{
    public static AutoEquipSystem AutoEquipSystem { get; set; }
}

/// <summary>Puts a skill to use when the player first looks at it and nothing else holds its slot, so that no hero fights without.</summary>
public sealed class AutoEquipSystem : Component
{
    protected override void OnEnable() => Hear(On.SkillInspected, EquipIfSlotIsFree);

    static void EquipIfSlotIsFree(SkillInstance skill)
    {
        if (Binder.GameState.ActiveDungeon?.IsTutorialDungeon == true) return;
        if (Binder.GameState.Player.Characters.ActiveCharacter.Skills.IsSlotOccupied(skill.GetSlot())) return;

        Binder.PlayerCommandProcessor.Execute(new CmdEquipSkill { SkillType = skill.SkillType });
    }

    [LogicService(LogicStep.Rules, 9)] static void Make(Transform parent) => Binder.AutoEquipSystem = Context.CreatePersistentSceneObject<AutoEquipSystem>(parent);
}
