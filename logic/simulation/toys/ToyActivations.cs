using System.Collections;
using Engine;

namespace GameLogic;

// What most boxes do besides breaking, others do who hear of it.

public static class EmptyBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

/// <summary>Strengthens the hero and his friends, or weakens their enemies: its perk says which.</summary>
public static class BuffBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill)
    {
        var perk = toy.Properties.BuffPerkType;
        if (perk == PerkType.NONE) yield break;

        var (config, modifier, dungeon) = (ConfigPerks.GetPerkConfig(perk), ConfigPerks.GetBestUniqueModifier(perk), Binder.GameState.ActiveDungeon);
        foreach (var other in dungeon.ActiveRoom.ActiveCharacters)
            if (other is { IsDead: false, IsSupport: false, IsTower: false } && other.IsFriendlyTowards(dungeon.PlayerCharacter) != config.TargetsEnemies)
                Binder.BuffSystem.StartBuffFromPerk(other, perk, config.DurationSeconds, modifier, new() { Object = toy }, dungeon.PlayerCharacter);
    }
}

public static class ExplosiveBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

public static class ResourceBoxToy
{
    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill) { yield break; }
}

/// <summary>Throws whoever steps on it in the direction that it faces, over the heads of all others.</summary>
public static class TrampolineToy
{
    public const float JUMP_DURATION = 0.9f;
    public const float JUMP_HEIGHT = 5;
    const float JumpForce = 23, DragPerSecond = 5 / 3f, LandingSpeedSquared = 30;

    /// <summary>Who comes against its direction walks over it: on a narrow way it would throw him back for ever.</summary>
    public static bool ContactAllowedForCharacter(Toy toy, Character character, SkillType withSkill) =>
        Vector3.Dot(PhysicsUtil.Direction(Vector3.Zero, character.Velocity), toy.Tm.Forward) > -0.5f;

    public static IEnumerator ActivationRoutine(Toy toy, Character character, SkillType withSkill)
    {
        if (character == null || character.IsDead) yield break;

        CmdInterruptCharacter.ExecuteStatic(character, stopSkills: true);
        character.ExternallyControlled = true;
        character.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        var direction = toy.Tm.Forward;
        var velocity = direction * JumpForce;
        var dungeon = Binder.GameState.ActiveDungeon;
        for (var last = velocity; last.LengthSquared() > LandingSpeedSquared;)
        {
            (character.Velocity, character.Facing) = (last = velocity, direction);
            PhysicsUtil.ApplyDrag(ref velocity, DragPerSecond, Time.FixedStep);
            yield return Wait.FixedStep;
            if (character.IsDead || dungeon.CurrentGameplayState != GameplayState.ACTION) break;
        }
        if (character.IsDead) yield break;

        // Whatever ended the flight, nobody may stay in the air.
        character.ExternallyControlled = false;
        character.AssignToDefaultLayer();
        CmdSetCharacterTarget.ExecuteStatic(character, null, Vector3.Zero);
        CmdAssignManualWaypoint.ExecuteStatic(character, Vector3.Zero);
        // Whom a wall held back stands on it still, and would be thrown against that wall for ever.
        while (!character.IsDead && IsTouchedBy(toy, character)) yield return Wait.FixedStep;
    }

    static bool IsTouchedBy(Toy toy, Character character) =>
        PhysicsUtil.DistBetween(character, toy) <= toy.Radius + character.PhysicsBody.CharacterController.Radius;
}
