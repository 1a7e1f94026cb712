using System.Collections;
using static GameLogic.Encounter;

namespace GameLogic;

/// <summary>On the first floor of all, nothing comes by itself: a teacher calls the fights.</summary>
public static class FirstLesson
{
    /// <summary>How many come, and how far ahead of the hero.</summary>
    static readonly (int Size, float Distance)[] s_packs = [(2, 12), (2, 16), (2, 24), (5, 24), (5, 24)];

    public static bool IsIn(ActiveDungeon dungeon) => dungeon is { IsTutorialDungeon: true, Floor: 1 };

    /// <summary>The fights alone, one after another, to the victory over the first boss.</summary>
    public static IEnumerator Play(ActiveDungeon dungeon)
    {
        foreach (var (size, distance) in s_packs)
        {
            StartFight(dungeon, size, distance);
            while (dungeon.IsEncounterActive) yield return null;
        }
        Binder.EncounterSystem.ChallengeBoss();
        while (dungeon.IsEncounterActive) yield return null;
        Binder.CommandProcessor.Execute(new CmdCompleteRoom(RoomEndCondition.Victory));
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
