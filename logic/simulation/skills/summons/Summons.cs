using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>What skills have in common that bring others into the fight.</summary>
static class Summons
{
    public static bool IsCrowded => CurrentRoom.CountCharactersAlive() >= ConfigGameplay.SIMULTANEOUS_CHARACTERS_SOFT_LIMIT;
    public static CharacterTemplate TemplateOf(string id) => App.Binder.StaticConfig.CharacterDatabase.GetEntry(id);
    public static Vector3 AnyDirection() => GroundDirection(Vector3.Zero, Chance.InSphere());

    /// <summary>For skills that call monsters.</summary>
    public static void RefuseHeroes(Character c, SkillExecutionParameters ep)
    {
        if (c.Team == ConfigGameplay.HERO_TEAM) ep.PreExecuteFailed = true;
    }

    /// <summary>They fly apart from one point.</summary>
    public static CharacterSpawningSystem.SpawnParameters Burst(Vector3 direction, float arc = 360) =>
        ConfigGameplay.DEFAULT_MONSTER_SPAWN_PARAMS with { UseBurstSpawn = true, BurstSpawnDirection = direction, BurstSpawnMaxArcDegrees = arc };

    public static void Dismiss(Character summoned) =>
        Binder.DeathSystem.KillCharacter(summoned, null, critted: false, instantDestruction: false, DamageSource.NONE);

    /// <summary>The oldest go, so that with the next one there are no more than the limit.</summary>
    public static void MakePlace(Character owner, string id, object source, int limit)
    {
        var summoned = ListPool<Character>.Get();
        CurrentRoom.GetSupportCharacters(id, summoned, source, owner);
        for (var i = 0; i < summoned.Count && i <= summoned.Count - limit; i++) Dismiss(summoned[i]);
        ListPool<Character>.Return(summoned);
    }

    /// <summary>One that fights for the caster.</summary>
    public static CmdSpawnCharacter.SpawningData Support(Character c, string id, Vector3 place, Quaternion look) => new()
    {
        CharacterTemplate = TemplateOf(id), SpawnWorldPos = place, SpawnWorldRot = look, CharacterType = CharacterType.Support, Team = c.Team, OwningCharacter = c,
    };
}
