using System.Collections;
using Engine;
using static GameLogic.Encounter;

namespace GameLogic;

/// <summary>On the first floor of all, nothing comes by itself: a teacher calls the fights.</summary>
public static class FirstLesson
{
    /// <summary>How many come, and how far ahead of the hero.</summary>
    static readonly (int Size, float Distance)[] s_packs = [(2, 12), (2, 16), (2, 24), (5, 24), (5, 24)];

    const float SecondsOnTheGround = 1.5f;

    public static bool IsIn(ActiveDungeon dungeon) => dungeon is { IsTutorialDungeon: true, Floor: 1 };

    /// <summary>The fights alone, one after another, to the victory over the first boss. He comes when he is called.</summary>
    public static IEnumerator Play(ActiveDungeon dungeon)
    {
        foreach (var (size, distance) in s_packs)
        {
            StartFight(dungeon, size, distance);
            while (!IsOver(dungeon) && dungeon.IsEncounterActive) yield return GetUp(dungeon);
            if (IsOver(dungeon)) yield break;
        }
        dungeon.ActiveDungeonSynced.UnsynchronizedDungeonPoints = ConfigTutorials.DungeonPointRequirementFirstFloor;
        while (!IsOver(dungeon) && !dungeon.ActiveRoom.BossEncounterTriggered) yield return null;
        while (!IsOver(dungeon) && dungeon.IsEncounterActive) yield return GetUp(dungeon);
        if (!IsOver(dungeon)) Binder.CommandProcessor.Execute(new CmdCompleteRoom(RoomEndCondition.Victory));
    }

    /// <summary>Who leaves has not won, although nobody fights him any more.</summary>
    static bool IsOver(ActiveDungeon dungeon) => dungeon != Binder.GameState.ActiveDungeon
        || dungeon is not { CurrentGameplayState: not GameplayState.ENDED, ActiveRoom: not null, PlayerCharacter: not null };

    /// <summary>Nobody loses here: a hero who falls stands up after a moment.</summary>
    static IEnumerator GetUp(ActiveDungeon dungeon)
    {
        yield return null;
        if (IsOver(dungeon) || dungeon.PlayerCharacter is not { IsDead: true }) yield break;

        yield return Wait.Seconds(SecondsOnTheGround);
        if (!IsOver(dungeon)) RunTransitions.ReviveHeroes(dungeon, 1, PerkType.NONE, localHeroOnly: false);
    }

    public static void StartFight(ActiveDungeon dungeon, int packSize, float distanceFromHero)
    {
        var minion = LangUtil.GetRandomValueFromHashSet(App.Binder.DynamicConfig.Tutorials.EnemySetsByFloor[0], App.Binder.EngineRandom);
        var encounter = new Encounter
        {
            Steps = [new SummonMinionPackStep { SubPacks = [new() { CharacterId = minion, SpawnCountMinMax = new(packSize, packSize) }] }, new WaitAllEnemiesToBeKilledStep()],
        };
        encounter.InitializeSynced(dungeon.ActiveDungeonSynced, App.Binder.EngineRandom, App.Binder.DynamicConfig, App.Binder.StaticConfig);
        Binder.EncounterSystem.StartEncounter(encounter, dungeon.ActiveRoom.TravelAlongDungeonPath(dungeon.PlayerCharacter.Position, distanceFromHero));
    }
}
