/*
 * Spawns two helpers for the hero team ahead of the caster, one per fixed step. GetData picks the
 * config by the kind of caster, and ExecuteRoutine takes only the lifetime from it. That lifetime
 * limits the friends and also the buff that is started on the caster once both have been spawned.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Summons;

namespace GameLogic;

/// <summary>Two heroes of friends. They fight for heroes, whoever calls them.</summary>
[Skill(SkillType.Friends)]
public static class FriendsSkill
{
    const string HeroId = "Hero001";
    const int Count = 2;

    /// <summary>
    /// The pet test comes first, so a pet that is also a champion gets the companion config.
    /// </summary>
    public static ConfigSkills.Friends GetData(Character c) =>
        c.IsPet ? ConfigSkills.Instance.FriendsCompanion : c.IsChampion ? ConfigSkills.Instance.FriendsBoss : ConfigSkills.Instance.FriendsDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // They are as strong as their owner, so there must be one.
        if ((c.IsInHeroTeam ? c : CurrentRoom.GetFirstAliveHeroLeader()) is not { } owner) yield break;

        var lifetime = GetData(c).Lifetime;
        Character friend = null;
        for (var i = 0; i < Count; i++)
        {
            // Read again for each friend, as the caster may have moved or turned during the step
            // between them.
            var body = c.PhysicsBody.Tm;
            var wanted = c.Position.ToXzVector3() + body.Forward * 2 + body.Right * 1.5f;
            friend = CmdSpawnCharacter.ExecuteStatic(Support(c, HeroId, CurrentRoom.CalculateNearestEmptySpot(wanted, c.Position - wanted), body.Rotation) with
            {
                Team = ConfigGameplay.HERO_TEAM, OwningCharacter = owner, LimitedLifetimeSeconds = lifetime,
                Nickname = LangUtil.GetRandomValueFromList(ConfigGameplay.COMPANION_NICKNAME_LIST, Rand),
            });
            yield return Wait.FixedStep;
        }
        // After the loop, friend holds the one spawned last, so that one is named as the source.
        Binder.BuffSystem.StartBuff(c, new() { DurationSeconds = lifetime, SourceCharacter = friend });
    }
}
