/*
 * Fills the decoration markers of a room's islands, then switches the decorations on and off by
 * their island's distance from the hero. LoadAllDecos or LoadAllDecosAsync asks DecoSpawningRules
 * about each marker that is still empty and raises DecosLoaded at the end. The start of gameplay
 * sets every island's visibility once, and the fixed step then touches just those whose state has
 * changed. The end of gameplay unloads the decorations, unless the transition is seamless.
 */
using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DecoSpawningSystem DecoSpawningSystem { get; set; }
}

/// <summary>Furnishes the islands of a floor, and shows only those near the hero.</summary>
public sealed class DecoSpawningSystem : Component
{
    /// <summary>
    /// The state last given to SetVisible for each island; RefreshByProximity compares against it
    /// to skip islands that stay near or stay far.
    /// </summary>
    readonly Dictionary<DungeonIsland, bool> m_islandVisibility = [];
    float m_updateTimer;

    public float VisibleDistanceThreshold { get; set; } = 45;

    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;

    public void LoadAllDecos(Room room, IRandom rand)
    {
        foreach (var island in room.Islands) LoadDecos(room, island, rand);
        Binder.EventBus.DecosLoaded();
    }

    /// <summary>One island a frame.</summary>
    public IEnumerator LoadAllDecosAsync(Room room, IRandom rand)
    {
        foreach (var island in room.Islands)
        {
            LoadDecos(room, island, rand);
            // DecosLoaded waits for the last island, so a coroutine that is stopped midway raises
            // no event.
            yield return null;
        }
        Binder.EventBus.DecosLoaded();
    }

    public void UnloadAllDecos(Room room)
    {
        foreach (var island in room.Islands)
            foreach (var marker in island.DecoMarkers)
                if (marker.IsLoaded) marker.Unload();
        Binder.EventBus.DecosUnloaded();
    }

    protected override void OnEnable()
    {
        Hear(On.GameplayStarted, OnGameplayStarted);
        Hear(On.GameplayEndingStarted, OnGameplayEndingStarted);
    }

    protected override void OnFixedStep()
    {
        m_updateTimer -= Time.FixedStep;
        if (m_updateTimer > 0) return;
        // Set before the checks below, so a step that finds no active room or a dead hero also
        // waits 0.2 to 0.4 seconds for the next look. A dead hero leaves the islands as they were
        // last shown.
        m_updateTimer = Binder.EngineRandom.Range(0.2f, 0.4f);

        if (Dungeon is not { CurrentGameplayState: GameplayState.ACTION or GameplayState.END_CEREMONY, ActiveRoom: not null }) return;
        if (Dungeon.PlayerCharacter is { IsDead: false, PhysicsBody: not null } hero) RefreshByProximity(hero.PhysicsBody.Tm.Position, isInitial: false);
    }

    static void LoadDecos(Room room, DungeonIsland island, IRandom rand)
    {
        var dungeon = room.ActiveDungeon;
        // The order matters: the markers draw from one random source, and the rules cast rays for
        // walls that already stand, so of two walls back to back the later one gives way.
        foreach (var marker in island.DecoMarkers)
        {
            if (marker.IsLoaded) continue;
            var parameters = DecoSpawningRules.GetLoadParameters(marker, island, room.DungeonLayout, room.IsRandomlyGenerated);
            marker.Load(dungeon.Theme, dungeon.Mood, dungeon.Node.IsFestive, rand, parameters, island);
        }
    }

    void OnGameplayStarted(ActiveDungeon activeDungeon)
    {
        var islands = activeDungeon.ActiveRoom.Islands;
        if (!activeDungeon.SeamlessTransition)
            foreach (var island in islands) Binder.ToySpawningSystem.SpawnToysOnIsland(island);

        m_islandVisibility.Clear();
        foreach (var island in islands) m_islandVisibility[island] = false;
        // The initial pass calls SetVisible even where the recorded false already matches, because
        // freshly loaded decorations of far islands must still be hidden.
        RefreshByProximity(activeDungeon.PlayerCharacter.PhysicsBody.Tm.Position, isInitial: true);
    }

    void OnGameplayEndingStarted(ActiveDungeon activeDungeon)
    {
        if (!activeDungeon.SeamlessTransition) UnloadAllDecos(activeDungeon.ActiveRoom);
    }

    void RefreshByProximity(Vector3 worldPt, bool isInitial)
    {
        foreach (var island in Dungeon.ActiveRoom.Islands)
        {
            // Measured to the island's centre, height included: with a threshold of 45, a centre
            // 44.9 away is shown and one exactly 45 away is not.
            var isNear = Vector3.Distance(worldPt, island.GetCenterWorldPt()) < VisibleDistanceThreshold;
            if (isInitial || isNear != m_islandVisibility.GetValueOrDefault(island)) SetVisible(island, isNear);
        }
    }

    void SetVisible(DungeonIsland island, bool visible)
    {
        // A broken decoration stays hidden when its island comes near again; a marker without a
        // decoration is passed over.
        foreach (var marker in island.DecoMarkers)
            if (marker.ActiveDeco.Exists()) marker.ActiveDeco.Object.ActiveSelf = visible && !marker.ActiveDeco.IsBroken;
        m_islandVisibility[island] = visible;
        Binder.ToySpawningSystem.RefreshIslandVisibility(island, visible);
    }

    [LogicService(LogicStep.Encounters, 5)] static void Make(Transform parent) => Binder.DecoSpawningSystem = Context.CreatePersistentSceneObject<DecoSpawningSystem>(parent);
}
