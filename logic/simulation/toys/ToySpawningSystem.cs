/*
 * Fills islands with toys from the pool and switches them on and off together with their island.
 * SpawnToysOnIsland first serves the room's spawn points, then rolls for a toy beside each
 * suitable decoration, and leaves all of them hidden until RefreshIslandVisibility shows the
 * island. m_toysByIsland records which toys were put where; a toy that breaks is not taken off its
 * list, so readers must check that it still belongs there.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ToySpawningSystem ToySpawningSystem { get; set; }
}

/// <summary>Puts toys on the islands of a floor, and shows them while their island is shown.</summary>
public sealed class ToySpawningSystem : Component
{
    readonly Dictionary<DungeonIsland, List<Toy>> m_toysByIsland = [];

    /// <summary>
    /// Looked up at each use, so it follows a change of room; it needs an active dungeon.
    /// </summary>
    static Room Room => Binder.GameState.ActiveDungeon.ActiveRoom;

    /// <summary>Those that the floor's plan asks for, then some beside its decorations.</summary>
    public void SpawnToysOnIsland(DungeonIsland island)
    {
        // Spawn points belong to the room and name no island, so each goes to the island closest
        // to it.
        foreach (var marker in Room.ToySpawnpoints)
            if (Room.GetClosestIsland(marker.Transform.Position) == island) SpawnToy(marker.ToyType, marker.Transform.Position, marker.Transform.Forward, island);

        foreach (var marker in island.DecoMarkers)
        {
            if (!marker.ActiveDeco.Exists() || !ConfigToys.RandomSpawningNextToDecos.Contains(marker.DecoCategoryType)) continue;
            if (MathUtil.Proc0100(ConfigToys.SpawnChance, Binder.EngineRandom)) SpawnBeside(marker, island);
        }
        // Not one by one: only who is awake keeps his place free from the next.
        RefreshIslandVisibility(island, false);
    }

    public void RefreshIslandVisibility(DungeonIsland island, bool visible)
    {
        if (!m_toysByIsland.TryGetValue(island, out var toys)) return;
        // A listed toy may have gone back to the pool, where Properties is null, or be in use on
        // another island. Without this check, showing the old island would wake it or hide it in
        // the wrong place.
        foreach (var toy in toys)
            if (toy.Properties?.BelongsToIsland == island) toy.Object.ActiveSelf = visible;
    }

    public void RespawnAllToys(ActiveDungeon activeDungeon)
    {
        // The toys go back to the pool before the map is cleared and the islands are filled, so
        // that old ones neither take up places nor stay behind unlisted.
        activeDungeon.ActiveRoom.DestroyAllToys();
        m_toysByIsland.Clear();
        foreach (var island in activeDungeon.ActiveRoom.Islands) SpawnToysOnIsland(island);
    }

    protected override void OnEnable() => Hear(On.GameplayEndingStarted, OnGameplayEndingStarted);

    void OnGameplayEndingStarted(ActiveDungeon activeDungeon)
    {
        // A seamless transition keeps the map, so islands already furnished can still be shown and
        // hidden.
        if (!activeDungeon.SeamlessTransition) m_toysByIsland.Clear();
    }

    void SpawnBeside(MarkerSpawnPointDeco marker, DungeonIsland island)
    {
        var type = ConfigToys.SpawnLootTable.Roll(Binder.EngineRandom).Value;
        // From the decoration towards the middle of the island, so the search for a spot starts on
        // its inner side.
        var inwards = PhysicsUtil.Direction(marker.Tm.Position, island.GetCenterWorldPt());
        var radius = ConfigToys.ToyConfigs[type].Radius;
        var spot = Room.CalculateNearestEmptySpot(
            (marker.Tm.Position + inwards).ToXzVector3(), inwards, fallbackStep: radius, mask: Layers.ToyEmptySpotLayerMask);
        // A narrow place may have none, and the toys of the next island sleep already.
        if (Physics.SphereOverlap(spot, radius, Layers.ToyEmptySpotLayerMask) || Room.GetToysWithinRadius(spot, radius).Count > 0 || IsKept(spot, radius, island)) return;
        // The zero facing makes Toy.Initialize pick a random turn about the vertical axis.
        SpawnToy(type, spot with { Y = Room.WorldGroundPosY }, Vector3.Zero, island);
    }

    /// <summary>Nothing stands in pools and flower beds; and the plan of an island that is not furnished yet may want the place.</summary>
    static bool IsKept(Vector3 spot, float radius, DungeonIsland island)
    {
        // Room kept around the middle of such a decoration, on top of the toy's own radius: a toy
        // of radius 0.5 is refused nearer than 2.9. Heights are left out of the distance.
        const float ornament = 2.4f;
        foreach (var marker in island.DecoMarkers)
            if (marker.DecoCategoryType == DungeonDecoCategoryType.FloorDeco2B && marker.ActiveDeco.Exists()
                && Vector3.Distance(marker.ActiveDeco.Tm.Position.ToXzVector3(), spot.ToXzVector3()) < radius + ornament) return true;
        // Goes through the spawn points of the whole room, not just this island's, and keeps the
        // two toys' radii from overlapping.
        foreach (var marker in Room.ToySpawnpoints)
            if (Vector3.Distance(marker.Transform.Position.ToXzVector3(), spot.ToXzVector3()) < radius + ConfigToys.ToyConfigs[marker.ToyType].Radius) return true;
        return false;
    }

    /// <summary>
    /// Builds a new Reward at each call, so no two boxes share one.
    /// </summary>
    static Reward OneCoin() => new() { Contents = [new() { Category = RewardCategory.Resource, Id = nameof(ResourceType.Coin), Amount = 1 }] };

    void SpawnToy(ToyType type, Vector3 position, Vector3 fixedFacing, DungeonIsland island)
    {
        // A marker or a roll that gives None takes nothing from the pool and leaves no entry.
        if (type == ToyType.None) return;

        var toy = Binder.ToyPool.GetObject();
        // Stays awake until the whole island is done, so that the overlap test for the next
        // decoration finds it.
        toy.Object.ActiveSelf = true;
        toy.Initialize(position, fixedFacing, new Toy.ToyProperties
        {
            Type = type,
            BelongsToIsland = island,
            BuffPerkType = ConfigToys.PerkPools.TryGetValue(type, out var perks) ? LangUtil.GetRandomValueFromList(perks, Binder.EngineRandom) : PerkType.NONE,
            RewardPrototype = type == ToyType.ResourceBox ? OneCoin() : null,
        });
        // 8 is only the starting capacity; the list grows beyond it.
        if (!m_toysByIsland.TryGetValue(island, out var toys)) m_toysByIsland.Add(island, toys = new(8));
        toys.Add(toy);
        // Raised last, so listeners find the toy initialized and listed under its island.
        Binder.EventBus.ToySpawned(toy);
    }

    [LogicService(LogicStep.Rules, 4)] static void Make(Transform parent) => Binder.ToySpawningSystem = Context.CreatePersistentSceneObject<ToySpawningSystem>(parent);
}
