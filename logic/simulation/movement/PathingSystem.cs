/*
 * Keeps the path grid's tags in line with where characters stand, and queues new paths when
 * something changes that could spoil the old ones. Each fixed step frees the nodes marked in the
 * step before, then marks those under the living characters that are not support. SetRules tells a
 * character's path agent which tags it may cross and at what price, so the marks act on a search
 * only through those rules. Events about targets, skills, scenery and the start of play queue a
 * new path, while the start and end of play drop the current ones.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static PathingSystem PathingSystem { get; set; }
}

/// <summary>Marks where somebody stands, so that others find a way around, and tells each path planner when to look anew.</summary>
public sealed class PathingSystem : Component
{
    // What stands on a node of the grid.
    public const int ASTAR_TAG_FREE = 0;
    public const int ASTAR_TAG_DEFAULT_CHARACTER = 25;
    public const int ASTAR_TAG_COMPANION = 26;
    public const int ASTAR_TAG_HERO = 27;
    public const int ASTAR_TAG_SUPPORT = 28;
    public const int ASTAR_TAG_DANGER_TEAM0 = 29;
    public const int ASTAR_TAG_DANGER_TEAM1 = 30;
    public const int ASTAR_TAG_TOWER = 31;

    /// <summary>
    /// High enough to make a long way round cheaper than a marked node, yet the node stays
    /// crossable if there is no other way.
    /// </summary>
    const int DetourPenalty = 100000;

    /// <summary>
    /// Just the nodes that OccupyNode marked since the last cleanup; they are indices into m_grid
    /// and must be freed on that same grid.
    /// </summary>
    readonly List<int> m_temporarilyOccupiedNodes = new(64);
    readonly List<int> m_neighbours = new(8);
    PathGrid m_grid;

    /// <summary>Nobody walks over a tower. All go around monsters, and all but heroes around heroes; pets make way.</summary>
    public static void SetRules(Character character)
    {
        var agent = character.PhysicsBody.PathRequester;
        // Bit 0 for free ground, and six bits from 25 to 30 for everything from the default
        // character to the danger tags. Bit 31, the tower, stays out, so a tower blocks instead of
        // costing more.
        agent.CrossableTags = 1 << ASTAR_TAG_FREE | 0x3f << ASTAR_TAG_DEFAULT_CHARACTER;
        agent.Penalties[ASTAR_TAG_DEFAULT_CHARACTER] = DetourPenalty;
        agent.Penalties[ASTAR_TAG_HERO] = character.IsHero ? 0 : DetourPenalty;
        agent.Penalties[ASTAR_TAG_SUPPORT] = character.IgnoresSupportCharacters ? 0 : DetourPenalty;
    }

    protected override void OnEnable()
    {
        Hear(On.CharacterTargetUpdated, OnCharacterTargetUpdated);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(OnDungeonDecosRefreshed, On.DungeonDecosRefreshed);
        Hear(On.GameplayStarted, OnGameplayStarted);
        Hear(On.GameplayEnded, ForgetPaths);
    }

    void OnCharacterTargetUpdated(Character character, Character oldTarget) => character.PhysicsBody.PathPlanner.QueueRepath();
    void OnSkillExecuted(Character character, SkillType skill, SkillExecutionParameters parameters) => character.PhysicsBody.PathPlanner.QueueRepath();

    void OnDungeonDecosRefreshed()
    {
        if (Binder.GameState.ActiveDungeon?.ActiveRoom is not { } room) return;
        foreach (var character in room.ActiveCharacters) character.PhysicsBody.PathPlanner.QueueRepath();
    }

    void OnGameplayStarted(ActiveDungeon activeDungeon)
    {
        // Old paths and running requests go first; then everyone is queued, also those who had no
        // request to cancel.
        ForgetPaths(activeDungeon);
        OnDungeonDecosRefreshed();
    }

    static void ForgetPaths(ActiveDungeon activeDungeon)
    {
        if (activeDungeon.ActiveRoom is not { } room) return;
        foreach (var character in room.ActiveCharacters) character.PhysicsBody.PathPlanner.ClearActivePath(cancelCurrentPathRequest: true);
    }

    protected override void OnFixedStep()
    {
        if (Binder.GameState.ActiveDungeon?.ActiveRoom is not { } room || !room.Pathfinder.Exists()) return;

        // The nodes of a grid that is gone mean nothing on the next one.
        if (m_grid == room.Pathfinder)
            foreach (var node in m_temporarilyOccupiedNodes) m_grid.SetTag(node, ASTAR_TAG_FREE);
        // Must come after the tags are freed and before anyone is marked, or nodes that people
        // have left would stay occupied.
        m_temporarilyOccupiedNodes.Clear();
        m_grid = room.Pathfinder;

        foreach (var character in room.ActiveCharacters)
            if (!character.IsDead && !character.IsSupport) Occupy(character);
    }

    void Occupy(Character character)
    {
        var node = m_grid.NearestNode(character.Position);
        if (node < 0) return;

        var tag = TagOf(character);
        OccupyNode(node, tag);
        // Who surrounds its target also claims the nodes next to its own, which keeps others at a
        // distance.
        if (character.PhysicsBody.PathPlanner.ApproachMethod != PathPlanner.ApproachVectorMethod.Surrounding) return;

        m_neighbours.Clear();
        m_grid.GetNeighbours(node, m_neighbours);
        foreach (var neighbour in m_neighbours) OccupyNode(neighbour, tag);
    }

    /// <summary>Until the next step, a star of nodes around a point: for something larger than a character.</summary>
    public void OccupyNodeCluster(Vector3 position, float radius, int tag)
    {
        // Before the first fixed step with a grid, m_grid is null and nothing is marked; the same
        // goes for a point without a node near it.
        if (m_grid?.NearestNode(position) is not (>= 0 and var center)) return;

        OccupyNode(center, tag);
        for (var way = 0; way < PathGrid.Ways; way++)
        {
            // Odd ways run diagonally, where the next node is farther off by the square root of
            // two.
            var stepLength = m_grid.NodeSize * (way % 2 == 0 ? 1 : MathF.Sqrt(2));
            var node = center;
            // With a radius of 2 and nodes of size 1, a straight arm gets 2 + 2 = 4 nodes and a
            // diagonal one 1 + 2 = 3. An arm ends early where there is no neighbour.
            for (var left = (int)(radius / stepLength) + 2; left > 0 && (node = m_grid.NeighbourTo(node, way)) >= 0; left--) OccupyNode(node, tag);
        }
    }

    /// <summary>Who came first keeps a node.</summary>
    void OccupyNode(int node, int tag)
    {
        // A tag set by someone else is also left alone, and since it is not put on the list, the
        // cleanup does not free it.
        if (m_grid.GetTag(node) != ASTAR_TAG_FREE) return;

        m_grid.SetTag(node, tag);
        m_temporarilyOccupiedNodes.Add(node);
    }

    static int TagOf(Character character) => character.CharacterType switch
    {
        CharacterType.Pet => ASTAR_TAG_COMPANION,
        CharacterType.Hero => ASTAR_TAG_HERO,
        CharacterType.Tower => ASTAR_TAG_TOWER,
        _ => ASTAR_TAG_DEFAULT_CHARACTER,
    };

    [LogicService(LogicStep.Rules, 3)] static void Make(Transform parent) => Binder.PathingSystem = Context.CreatePersistentSceneObject<PathingSystem>(parent);
}
