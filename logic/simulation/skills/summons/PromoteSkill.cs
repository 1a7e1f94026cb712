/*
 * Makes an elite by replacement: a new character is spawned from the minion's data, and then the
 * minion is destroyed. GetTargetCharacter does the search for both IsWanted and PreExecute.
 * PreExecute hands the find to Aim, and ExecuteRoutine takes the minion from the caster's
 * TargetCharacter.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Makes the nearest plain minion of its own side an elite one.</summary>
[Skill(SkillType.Promote, Rank = 10)]
public static class PromoteSkill
{
    /// <summary>Whom the character can promote; may be none.</summary>
    public static Character GetTargetCharacter(ActiveDungeon activeDungeon, Character character) => activeDungeon.ActiveRoom.GetClosestFriendlyCharacterWithinRadius(
        character.Position, Config<ConfigSkills.Promote>(SkillType.Promote, character).SharedData.TargetingRange, character, requireNonEliteMinionTarget: true);

    public static bool IsWanted(DefaultChaseState chase) => GetTargetCharacter(Dungeon, chase.Character) != null;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // Searched again, as the minion that IsWanted saw may be gone or out of range. With none
        // left the cast is marked as failed.
        if (GetTargetCharacter(Dungeon, c) is { } minion)
        {
            Aim(c, minion);
            Face(c, minion.Position);
        }
        else ep.PreExecuteFailed = true;
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // The minion can die between PreExecute and this point, and then nothing is spawned.
        if (c.TargetCharacter is not { IsDead: false } minion) yield break;

        // Pack numbers, team, nickname and loot flag are carried over, so that the elite takes the
        // minion's place in its pack.
        CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = minion.Template, SpawnWorldPos = minion.Position, SpawnWorldRot = minion.PhysicsBody.Tm.Rotation, CharacterType = minion.CharacterType,
            IsElite = true, PackNumber = minion.PackNumber, OrderNumberWithinPack = minion.OrderNumberWithinPack, Team = minion.Team, Nickname = minion.Nickname,
            BurstSpawned = minion.BurstSpawned, LootDisabled = minion.LootDisabled,
        });
        Binder.DeathSystem.KillCharacter(minion, null, critted: false, instantDestruction: true, DamageSource.NONE);
    }
}
