using Engine;

namespace GameLogic;

/// <summary>
/// The arena of one dungeon floor while it is played: who and what is in it, and the ground that it stands on. The live
/// lists are in the order in which their things came in, so the first match of a search is the eldest.
/// </summary>
public sealed partial class Room
{
    public ActiveDungeon ActiveDungeon { get; set; }

    /// <summary>The places that a fixed scene gives to who enters it; null in a generated floor.</summary>
    public SpawnPointLayout FixedSpawnPointLayout { get; set; }

    /// <summary>From the first to the last on the way through the floor.</summary>
    public List<DungeonIsland> Islands { get; } = new(32);
    public List<Spawnpoint> CharacterSpawnpoints { get; } = new(32);
    public DungeonControlPoint ControlPoint { get; set; }
    public List<MarkerSpawnPointToy> ToySpawnpoints { get; } = [];
    public List<DungeonBlock> DungeonBlocks { get; } = new(256);
    public SceneObject LayoutRoot { get; set; }
    public PathGrid Pathfinder { get; set; }

    /// <summary>Living or dead.</summary>
    public List<Character> ActiveCharacters { get; } = new(64);
    public List<Projectile> ActiveProjectiles { get; } = new(32);
    public List<Beam> ActiveBeams { get; } = new(8);
    public List<AreaEffect> ActiveAreaEffects { get; } = new(8);
    public List<Toy> ActiveToys { get; } = new(32);

    public bool BossEncounterTriggered { get; set; }
    public bool WildBossEncounterTriggered { get; set; }
    public int NumElitePacksSummonedDuringBossEncounter { get; set; }
    public bool CompletionTriggered { get; set; }

    /// <summary>The height at which everybody walks.</summary>
    public float WorldGroundPosY { get; set; }
    public RoomEndCondition EndCondition { get; set; }
    public SceneObject DungeonBackgroundEffect { get; set; }

    /// <summary>By team.</summary>
    public Vector3[] GravityWellWorldPos { get; } = new Vector3[2];
    public bool[] GravityWellActive { get; } = new bool[2];
    public DungeonLayoutType DungeonLayout { get; set; }
    public int PackCounter { get; set; }

    /// <summary>Packs of which not all are here yet.</summary>
    public int NumPacksArriving { get; set; }

    /// <summary>By pack, the health of all its elites when they came in. It does not fall when they do.</summary>
    public Dictionary<int, double> CumulativeElitePackMaxHp { get; } = [];
    public Dictionary<int, double> CumulativeTowerMaxHp { get; } = [];

    /// <summary>The hero has been on the last island of the floor.</summary>
    public bool LastIslandReached { get; set; }
    public bool IsRandomlyGenerated { get; set; }

    /// <summary>Draws the floor's arrangement, and nothing else, so that one seed gives one floor.</summary>
    public SynchronizedRandom DungeonGeneratorRandom { get; set; }

    /// <summary>In a duel: the two heroes have met, and the gates have closed behind them.</summary>
    public bool RivalHeroesHaveClashed { get; set; }
    public GateWidget[] ArenaGates { get; set; }
    public SceneObject[] ArenaTunnelFloorColliders { get; set; }

    public Character PlayerCharacter => First(0, static (c, _) => c.IsMainHero);
    public Character RivalHero => First(0, static (c, _) => c.IsHero && !c.IsLocalPlayerCharacter);

    public readonly record struct Spawnpoint(Vector3 WorldPt, Quaternion WorldRot);

    public int GetUniquePackNumber() => ++PackCounter;

    /// <summary>Makes the room ready for the next floor in the same layout; who is in it stays.</summary>
    public void ResetFight()
    {
        CompletionTriggered = BossEncounterTriggered = WildBossEncounterTriggered = LastIslandReached = false;
        NumElitePacksSummonedDuringBossEncounter = 0;
        CumulativeElitePackMaxHp.Clear();
        CumulativeTowerMaxHp.Clear();
        Array.Clear(GravityWellActive);
    }

    // Whatever is destroyed leaves its list at once, so these go from the last to the first.
    public void DestroyAllAreaEffects(AreaEffectType? type = null)
    {
        for (var i = ActiveAreaEffects.Count - 1; i >= 0; i--)
            // A bomb that ends this way still goes off, and may end others.
            if (i < ActiveAreaEffects.Count && (type == null || ActiveAreaEffects[i].Type == type)) ActiveAreaEffects[i].Destroy();
    }

    public void DestroyAllBeams()
    {
        for (var i = ActiveBeams.Count - 1; i >= 0; i--) ActiveBeams[i].Destroy();
    }

    public void DestroyAllBeamsFromCharacter(Character character)
    {
        for (var i = ActiveBeams.Count - 1; i >= 0; i--)
            if (ActiveBeams[i].OwningCharacter == character) ActiveBeams[i].Destroy();
    }

    public void DestroyAllProjectiles()
    {
        for (var i = ActiveProjectiles.Count - 1; i >= 0; i--) ActiveProjectiles[i].Destroy(onGameplayAction: false);
    }

    public void DestroyAllProjectilesFromCharacter(Character character)
    {
        for (var i = ActiveProjectiles.Count - 1; i >= 0; i--)
            if (ActiveProjectiles[i].OwningCharacter == character) ActiveProjectiles[i].Destroy(onGameplayAction: false);
    }

    public void DestroyAllToys()
    {
        for (var i = ActiveToys.Count - 1; i >= 0; i--) ActiveToys[i].Destroy();
    }

    public void DestroyToysWithinRadius(Vector3 worldPt, float radius)
    {
        var toys = ListPool<Toy>.Get();
        GetToysWithinRadius(worldPt, radius, toys);
        foreach (var toy in toys) toy.Destroy();
        ListPool<Toy>.Return(toys);
    }

    public void FlagAllToysForOffscreenDestroy()
    {
        foreach (var toy in ActiveToys) toy.FlagForOffscreenDestroy();
    }
}
