/*
 * Finds the characters, toys and decos near a point, before a character or along a swept line, and
 * judges attack reach and danger zones. The searches for characters by radius or arc go through
 * Add, which takes a static test together with the values it needs. Those along a line go through
 * Sweep, whose contacts lie in one shared buffer, so a result must be read to its end before the
 * next sweep. The radius searches measure flat over the ground to the edge of a thing, whereas the
 * arcs for characters use DistanceToEdge, which counts height too.
 */
using Engine;

namespace GameLogic;

/// <summary>
/// What lies within a radius, in front of somebody, or along a line. Each search adds to the caller's list, or to a new
/// one when none is given, and returns it.
/// </summary>
partial class Room
{
    /// <summary>
    /// Shared by every room and overwritten by each Sweep; it has space for 64 contacts.
    /// </summary>
    static readonly Contact[] s_contacts = new Contact[64];

    /// <summary>
    /// Sight is asked last, so that a ray is spent only on enemies already known to be near enough.
    /// It runs from By, not from WorldPt.
    /// </summary>
    static readonly Func<Character, (Vector3 WorldPt, float Radius, bool LineOfSight, Character By), bool> s_isEnemyWithinRadius =
        static (c, q) => IsVisibleEnemy(c, q.By) && IsWithinRadius(c, q.WorldPt, q.Radius)
            && (!q.LineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.By, c));

    /// <summary>
    /// Filled by NearerTo, on the first sort around a character.
    /// </summary>
    readonly Dictionary<Character, Comparison<Character>> m_nearerTo = [];

    /// <summary>
    /// Takes both teams. The character's own radius is added: with a radius of 3, one of radius 0.5
    /// is still found at 3.5.
    /// </summary>
    public List<Character> GetCharactersWithinRadius(Vector3 worldPt, float radius, List<Character>? outList = null) => Add(
        outList, (worldPt, radius), static (c, q) => !c.IsDead && !c.IsInvisible && IsWithinRadius(c, q.worldPt, q.radius));

    /// <summary>Invisible ones too.</summary>
    public List<Character> GetFriendlyCharactersWithinRadius(Vector3 worldPt, float radius, Character referenceCharacter, List<Character>? outList = null) => Add(
        outList, (worldPt, radius, by: referenceCharacter), static (c, q) => IsAlly(c, q.by) && IsWithinRadius(c, q.worldPt, q.radius));

    /// <summary>
    /// The radius is drawn around worldPt, but side and sight are judged from referenceCharacter,
    /// who may stand elsewhere.
    /// </summary>
    public List<Character> GetEnemyCharactersWithinRadius(
        Vector3 worldPt, float radius, bool lineOfSight, Character referenceCharacter, List<Character>? outList = null) =>
        Add(outList, (worldPt, radius, lineOfSight, referenceCharacter), s_isEnemyWithinRadius);

    /// <summary>Sorts the whole list, with what was in it before.</summary>
    public List<Character> GetEnemyCharactersWithinRadiusSortedByDistance(
        Vector3 worldPt, float radius, bool lineOfSight, Character referenceCharacter, List<Character>? outList = null)
    {
        outList = GetEnemyCharactersWithinRadius(worldPt, radius, lineOfSight, referenceCharacter, outList);
        // Orders by the distance to the character, not to worldPt. The sort is not stable, so
        // those equally far may come out in either order.
        outList.Sort(NearerTo(referenceCharacter));
        return outList;
    }

    /// <summary>
    /// The team is that of the heroes sought, not that of their enemies.
    /// </summary>
    public List<Character> GetHeroesWithinRadius(Vector3 worldPt, float radius, int team, List<Character>? outList = null) => Add(
        outList, (worldPt, radius, team), static (c, q) => !c.IsDead && c.IsHero && c.Team == q.team && !c.IsInvisible && IsWithinRadius(c, q.worldPt, q.radius));

    public List<Toy> GetToysWithinRadius(Vector3 worldPt, float radius, List<Toy>? outList = null)
    {
        outList ??= [];
        // Only collects. DestroyToysWithinRadius relies on this: it destroys from the collected
        // list, since a toy that is destroyed leaves ActiveToys at once.
        foreach (var toy in ActiveToys)
            if (toy.Active && IsWithin(toy.Tm.Position, worldPt, toy.Radius + radius)) outList.Add(toy);
        return outList;
    }

    /// <summary>Only those of the island that is nearest to the point.</summary>
    public void GetDecosWithinRadius(Vector3 worldPt, float radius, List<DungeonDeco> outList)
    {
        // Without an island, or without markers on it, the list stays as it was. Nearest is judged
        // by the centres of the islands.
        if (GetClosestIsland(worldPt)?.DecoMarkers is not { } markers) return;
        foreach (var marker in markers)
            if (GetWholeDeco(marker) is { } deco && IsWithin(deco.Tm.Position, worldPt, deco.GetRadius() + radius)) outList.Add(deco);
    }

    /// <summary>
    /// A withinRadius of 0 or less sets no limit, because UpTo then hands the distance back as it
    /// is.
    /// </summary>
    public List<Character> GetEnemyCharactersInFrontalArc(Character referenceCharacter, float arcDegrees, float withinRadius = -1, List<Character>? outList = null) => Add(
        outList, (by: referenceCharacter, arc: new FrontalArc(referenceCharacter, arcDegrees), withinRadius),
        static (c, q) => IsVisibleEnemy(c, q.by) && UpTo(q.withinRadius, DistanceToEdge(c, q.by.Position)) != NotWanted && q.arc.Holds(c.Position));

    /// <summary>
    /// The list must be given: for null, Add would fill a new one that the caller never gets.
    /// </summary>
    public void GetFriendlyCharactersInFrontalArc(Character referenceCharacter, float arcDegrees, float withinRadius, List<Character> outList) => Add(
        outList, (by: referenceCharacter, arc: new FrontalArc(referenceCharacter, arcDegrees), withinRadius),
        static (c, q) => !c.IsInvisible && IsAlly(c, q.by) && UpTo(q.withinRadius, DistanceToEdge(c, q.by.Position)) != NotWanted && q.arc.Holds(c.Position));

    public List<Toy> GetToysInFrontalArc(Character referenceCharacter, float arcDegrees, float withinRadius = -1, List<Toy>? outList = null)
    {
        outList ??= [];
        var arc = new FrontalArc(referenceCharacter, arcDegrees);
        foreach (var toy in ActiveToys)
        {
            // The limit holds only when it is above 0, and is measured to the toy's edge. The arc
            // below looks at the toy's middle alone.
            if (!toy.Active || withinRadius > 0 && PhysicsUtil.DistBetween(referenceCharacter, toy) - toy.Radius > withinRadius) continue;
            if (arc.Holds(toy.Tm.Position)) outList.Add(toy);
        }
        return outList;
    }

    /// <summary>Only those of the island that is nearest to the character.</summary>
    public void GetDecosInFrontalArc(Character referenceCharacter, float arcDegrees, float withinRadius, List<DungeonDeco> outList)
    {
        if (GetClosestIsland(referenceCharacter.Position)?.DecoMarkers is not { } markers) return;
        var arc = new FrontalArc(referenceCharacter, arcDegrees);
        foreach (var marker in markers)
        {
            if (GetWholeDeco(marker) is not { } deco) continue;
            if (withinRadius > 0 && PhysicsUtil.DistBetween(referenceCharacter, deco) > deco.GetRadius() + withinRadius) continue;
            if (arc.Holds(deco.Tm.Position)) outList.Add(deco);
        }
    }

    /// <summary>
    /// Meets whatever a ball of this radius touches on its way, by the colliders and not by the
    /// list of active characters.
    /// </summary>
    public List<Character> GetEnemyCharactersAlongLineSegment(
        Vector3 from, Vector3 direction, float distance, float radius, Character referenceCharacter, List<Character>? outList = null)
    {
        outList ??= [];
        foreach (var contact in Sweep(from, direction, distance, radius, Layers.AllCharactersLayerMask))
        {
            // A contact without a body, or whose body carries no character, gives null here and is
            // passed over.
            var character = contact.Object.Get<PhysicsBody>()?.AttachedCharacter;
            // A collider can still be met after its character was cleaned up, so the id is checked
            // before anything else is asked of it.
            if (character == null || character.RuntimeId == Character.RUNTIME_ID_CLEANED_UP) continue;
            if (IsVisibleEnemy(character, referenceCharacter)) outList.Add(character);
        }
        return outList;
    }

    /// <summary>
    /// The ball has a fixed radius of 1, and both teams are taken.
    /// </summary>
    public List<Character> GetCharactersAlongLineSegment(Vector3 from, Vector3 direction, float distance, List<Character>? outList = null)
    {
        outList ??= [];
        foreach (var contact in Sweep(from, direction, distance, 1, Layers.AllCharactersLayerMask))
            if (contact.Object.Get<PhysicsBody>()?.AttachedCharacter is { IsDead: false, IsInvisible: false } character) outList.Add(character);
        return outList;
    }

    public List<Toy> GetToysAlongLineSegment(Vector3 from, Vector3 direction, float distance, float radius, List<Toy>? outList = null)
    {
        outList ??= [];
        foreach (var contact in Sweep(from, direction, distance, radius, Layers.ToyLayerMask))
            if (contact.Object.Get<Toy>() is { Active: true } toy) outList.Add(toy);
        return outList;
    }

    /// <summary>
    /// The range counts from the attacker's position to the target's edge. A missing attacker or
    /// target is out of range.
    /// </summary>
    public static bool CharacterWithinAttackRange(Character attacker, Character target, float extraPadding = 0) =>
        attacker != null && target != null && PhysicsUtil.DistBetween(attacker, target) <= attacker.GetAttackRange() + target.GetRadius() + extraPadding;

    /// <summary>Where in a window beyond the attack range the target stands: 0 at its near end, 1 at its far end, null outside.</summary>
    public static float? CharacterAttackWindowNormal(Character attacker, Character target, MinMax window)
    {
        if (attacker == null || target == null) return null;

        var reach = attacker.GetAttackRange() + target.GetRadius();
        // The window starts where the reach ends. With a range of 2, a target radius of 0.5 and a
        // window from 1 to 3, it lies between 3.5 and 5.5, so a target at 4.5 gives 0.5.
        var normal = MathUtil.InverseLerp(window.Min + reach, window.Max + reach, PhysicsUtil.DistBetween(attacker, target));
        return normal is >= 0 and <= 1 ? normal : null;
    }

    public static bool CharacterWithinAttackWindow(Character attacker, Character target, MinMax window) => CharacterAttackWindowNormal(attacker, target, window) != null;

    /// <summary>A projectile or an area effect of that team will strike here.</summary>
    public bool IsPointInDangerZone(Vector3 worldPt, int dangerZoneTeam, float bufferAmount = 0)
    {
        foreach (var projectile in ActiveProjectiles)
        {
            var radius = projectile.Properties.AreaEffectRadius;
            // Without an owner the team is null, which differs from every number, so such a
            // projectile is passed over.
            if (!projectile.Properties.AreaEffectRadiusIsDangerZone || radius <= 0 || projectile.OwningCharacter?.Team != dangerZoneTeam) continue;
            // The rim itself is outside, as the comparison is strict. A positive buffer widens the
            // zone, and height counts in the distance.
            if (Vector3.Distance(projectile.GetDangerZoneCenter(), worldPt) < radius + bufferAmount) return true;
        }
        foreach (var areaEffect in ActiveAreaEffects)
        {
            var radius = areaEffect.Properties.DangerZoneRadius;
            if (radius <= 0 || areaEffect.OwningCharacter?.Team != dangerZoneTeam) continue;
            if (Vector3.Distance(areaEffect.GetDangerZoneCenter(), worldPt) < radius + bufferAmount) return true;
        }
        return false;
    }

    /// <summary>The part of the ground before somebody. Half a circle takes all that is not behind him.</summary>
    readonly struct FrontalArc(Character character, float degrees)
    {
        /// <summary>
        /// Read once when the arc is made, so it does not follow a character who turns or moves
        /// afterwards.
        /// </summary>
        readonly Vector3 m_from = character.Position, m_forward = character.PhysicsBody.Tm.Forward;
        /// <summary>
        /// The least dot product that still counts as in front. 180 degrees give 0 and 90 give 0.5,
        /// which reaches 60 degrees to either side; more than 180 is held at 0, so nothing behind
        /// is ever taken.
        /// </summary>
        readonly float m_least = Math.Clamp((180 - degrees) / 180, 0, 1);

        public bool Holds(Vector3 point) => Vector3.Dot(PhysicsUtil.Direction(m_from, point).ToXzVector3(), m_forward) >= m_least;
    }

    /// <summary>
    /// The test gets its values through search instead of capturing them, which lets callers pass
    /// static lambdas and spares a closure for each search.
    /// </summary>
    List<Character> Add<T>(List<Character> found, T search, Func<Character, T, bool> isWanted)
    {
        found ??= [];
        Collect(found, search, isWanted);
        return found;
    }

    /// <summary>
    /// The span covers just the contacts of this sweep; what earlier sweeps left further back in
    /// the buffer stays out of it.
    /// </summary>
    static ReadOnlySpan<Contact> Sweep(Vector3 from, Vector3 direction, float distance, float radius, int layers) =>
        s_contacts.AsSpan(0, Physics.SphereSweepAll(from, radius, direction, distance, layers, s_contacts));

    // Made once for each character, so that sorting allocates nothing.
    Comparison<Character> NearerTo(Character center)
    {
        // The comparison holds only the character and measures anew at each call, so it stays
        // right when he moves. The character must not be null, as he is the key.
        if (!m_nearerTo.TryGetValue(center, out var comparison)) m_nearerTo.Add(center, comparison = Make(center));
        return comparison;

        static Comparison<Character> Make(Character center) =>
            (a, b) => PhysicsUtil.DistBetween(center, a).CompareTo(PhysicsUtil.DistBetween(center, b));
    }

    /// <summary>
    /// Gives null for a deco that is not loaded, no longer exists or is broken, so callers need one
    /// test only.
    /// </summary>
    static DungeonDeco GetWholeDeco(MarkerSpawnPointDeco marker) =>
        marker.IsLoaded && marker.ActiveDeco.Exists() && !marker.ActiveDeco.IsBroken ? marker.ActiveDeco : null;

    static bool IsWithinRadius(Character c, Vector3 worldPt, float radius) => IsWithin(c.Position, worldPt, c.GetRadius() + radius);
    /// <summary>
    /// Height is dropped before measuring, and the rim counts as inside.
    /// </summary>
    static bool IsWithin(Vector3 a, Vector3 b, float distance) => (a - b).ToXzVector3().Length() <= distance;
}
