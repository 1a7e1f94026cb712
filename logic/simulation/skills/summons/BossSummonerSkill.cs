/*
 * Spawns minions of the caster's family on its team, all in one step, then may let the caster leap
 * back. ExecuteRoutine calls SummonOne once per minion, which picks an attack type, a random
 * character and a place. BehindBack and Around give the wished place, and the room moves it to the
 * nearest empty spot.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>A champion calls minions of its family: strikers all around it, shooters in a fan behind its back.</summary>
[Skill(SkillType.BossSummoner)]
public static class BossSummonerSkill
{
    const int DegreesBetweenShooters = 17;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => RefuseHeroes(c, ep);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.BossSummoner>(SkillType.BossSummoner, c);
        // Also skips the midpoint and the leap.
        if (config.SummonCount == 0) yield break;

        for (var i = 0; i < config.SummonCount; i++) SummonOne(c, config, i);
        TellMidpoint(c, SkillType.BossSummoner, ep);
        if (config.LeapBackAfterExecuting) yield return c.PhysicsBody.LeapBackRoutine(PhysicsBody.LeapBackParameters.PostLeapWaitTime);
    }

    static void SummonOne(Character c, ConfigSkills.BossSummoner config, int index)
    {
        var database = App.Binder.StaticConfig.CharacterDatabase;
        // The cast goes by number, so the values of BossSummonerMinionType other than Inherit must
        // match those of AttackType.
        var attack = config.MinionType == BossSummonerMinionType.Inherit ? c.AttackType : (AttackType)config.MinionType;
        // A family without minions of the wanted type falls back to the caster's own. If no
        // character is found even then, this one minion is left out and the others still come.
        if (!database.HasMinionCharactersOfAttackType(c.Family, attack)) attack = c.AttackType;
        var id = database.GetRandomMinionCharacterId(c.Family, Rand, attack, elite: false, Dungeon.Node.GetEnemySetOverride(Dungeon.Floor));
        if (id == null) return;

        // Goes by the configured type, not by the attack chosen above.
        var wanted = config.MinionType == BossSummonerMinionType.Ranged ? BehindBack(c, config.SummonRadius, index) : Around(c, config.SummonRadius);
        CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = TemplateOf(id), SpawnWorldPos = CurrentRoom.CalculateNearestEmptySpot(wanted, c.Position - wanted),
            SpawnWorldRot = c.PhysicsBody.Tm.Rotation, CharacterType = CharacterType.Minion, Team = c.Team,
        });
    }

    static Vector3 BehindBack(Character c, float distance, int index)
    {
        var offset = (-c.PhysicsBody.Tm.Forward * distance).ToXzVector3();
        // Even and odd minions go to opposite sides: indexes 0 to 4 stand at 0, -17, 34, -51 and
        // 68 degrees from straight behind.
        return c.Position + Vector3.Transform(offset, Rotations.Euler(0, (index % 2 == 0 ? DegreesBetweenShooters : -DegreesBetweenShooters) * index, 0));
    }

    static Vector3 Around(Character c, float radius)
    {
        var offset = Chance.InDisc() * radius;
        // The random point is flat, so its Y becomes Z in the room, and the height is 0.
        return new(c.Position.X + offset.X, 0, c.Position.Z + offset.Y);
    }
}
