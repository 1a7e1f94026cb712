/*
 * Picks one character, or one area effect, out of the room's live lists, and gives null when
 * nothing fits. Most searches hand a score to Least or LeastOrAnyOfEquals, where the lowest score
 * wins and NotWanted shuts a candidate out; to seek the greatest, the score is negated. Least
 * keeps the first of equals and asks costly questions through mayWin, while LeastOrAnyOfEquals
 * gathers equals in the shared m_equals and draws one. The searches by maximum health use
 * Strongest instead, which settles equals by distance.
 */
namespace GameLogic;

/// <summary>Who is nearest, weakest or most dangerous. Of equals, the eldest is chosen, unless chance decides.</summary>
partial class Room
{
    /// <summary>
    /// Infinity is never less than the least score so far, so a candidate with this score cannot
    /// win and needs no flag of its own.
    /// </summary>
    const float NotWanted = float.PositiveInfinity;

    /// <summary>
    /// Working list of LeastOrAnyOfEquals, kept to spare an allocation. A score function must not
    /// start another such search, which would clear it halfway.
    /// </summary>
    readonly List<Character> m_equals = new(64);

    /// <summary>
    /// Distance is measured to the edge, so size helps: an enemy of radius 1 at 6 scores 5 and
    /// beats one of radius 0.5 at 5.8, who scores 5.3. Sight, exclusive targets and the ground path
    /// are left to mayWin, because they cast rays or walk the whole list. The lambdas are static,
    /// so the room travels in the tuple.
    /// </summary>
    public Character GetClosestEnemyCharacter(
        Character referenceCharacter, bool lineOfSight, bool exclusiveTarget = false, float withinRadius = -1, bool excludeHeroes = false,
        bool requireNonMarkedTarget = false, bool requireNonCharmedTarget = false, bool requireStraightGroundPath = false) => Least(
        (room: this, by: referenceCharacter, from: referenceCharacter.Position, withinRadius,
            lineOfSight, exclusiveTarget, excludeHeroes, requireNonMarkedTarget, requireNonCharmedTarget, requireStraightGroundPath),
        static (c, q) => IsVisibleEnemy(c, q.by) && c.CanBeAttacked && !(q.excludeHeroes && c.IsHero)
            && !(q.requireNonCharmedTarget && c.Charmed.IsActive) && !(q.requireNonMarkedTarget && c.Marked.IsActive)
            ? UpTo(q.withinRadius, DistanceToEdge(c, q.from)) : NotWanted,
        static (c, q) => (!q.lineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.by, c))
            && (!q.exclusiveTarget || !q.room.IsTargetOfAnother(c, q.by))
            && (!q.requireStraightGroundPath || StraightGroundPathCharacterToCharacter(q.by, c)));

    /// <summary>
    /// Looks on both sides and leaves out the reference character. The matcher is called only for
    /// the living and visible, so it need not test for that.
    /// </summary>
    public Character GetClosestMatchingCharacter(Character referenceCharacter, Func<Character, bool> matcher) => Least(
        (by: referenceCharacter, from: referenceCharacter.Position, matcher),
        static (c, q) => c != q.by && !c.IsDead && !c.IsInvisible && q.matcher(c) ? DistanceToEdge(c, q.from) : NotWanted);

    /// <summary>
    /// Unlike GetClosestEnemyCharacter, this does not ask for CanBeAttacked and has no limit of
    /// distance.
    /// </summary>
    public Character GetClosestEnemyChampionCharacter(Character referenceCharacter, bool lineOfSight, bool requireNonMarkedTarget = false) => Least(
        (by: referenceCharacter, from: referenceCharacter.Position, lineOfSight, requireNonMarkedTarget),
        static (c, q) => c.IsChampion && IsVisibleEnemy(c, q.by) && !(q.requireNonMarkedTarget && c.Marked.IsActive) ? DistanceToEdge(c, q.from) : NotWanted,
        static (c, q) => !q.lineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.by, c));

    /// <summary>
    /// The arc is tested within the score, as it costs only a dot product. Walls are not
    /// considered.
    /// </summary>
    public Character GetClosestEnemyCharacterInFrontalArc(Character referenceCharacter, float arcDegrees, float withinRadius = -1) => Least(
        (by: referenceCharacter, arc: new FrontalArc(referenceCharacter, arcDegrees), withinRadius),
        static (c, q) => IsVisibleEnemy(c, q.by) && q.arc.Holds(c.Position) ? UpTo(q.withinRadius, DistanceToEdge(c, q.by.Position)) : NotWanted);

    /// <summary>
    /// Invisible heroes are found too, unlike in GetHeroesWithinRadius.
    /// </summary>
    public Character GetClosestHero(Vector3 worldPt, int team, float withinRadius = -1) => Least(
        (worldPt, team, withinRadius),
        static (c, q) => c.IsHero && !c.IsDead && c.Team == q.team ? UpTo(q.withinRadius, DistanceToEdge(c, q.worldPt)) : NotWanted);

    /// <summary>
    /// The negated distance makes the farthest the least: edges at 3 and 8 score -3 and -8, and -8
    /// wins.
    /// </summary>
    public Character GetFarthestEnemyCharacter(Character referenceCharacter, bool lineOfSight) => Least(
        (by: referenceCharacter, from: referenceCharacter.Position, lineOfSight),
        static (c, q) => IsVisibleEnemy(c, q.by) ? -DistanceToEdge(c, q.from) : NotWanted,
        static (c, q) => !q.lineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.by, c));

    /// <summary>
    /// The radius always applies here; 0 does not lift it, but leaves only those whose edge reaches
    /// the point. The pattern with var always matches and serves to measure the distance once for
    /// both uses.
    /// </summary>
    public Character GetFarthestEnemyCharacterWithinRadius(Vector3 worldPt, float radius, bool lineOfSight, Character referenceCharacter) => Least(
        (worldPt, radius, lineOfSight, by: referenceCharacter),
        static (c, q) => IsVisibleEnemy(c, q.by) && DistanceToEdge(c, q.worldPt) is var distance && distance <= q.radius ? -distance : NotWanted,
        static (c, q) => !q.lineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.by, c));

    /// <summary>
    /// Without a set to exclude, the lookup gives null, which is not true, so nobody is left out.
    /// </summary>
    public Character GetClosestEnemyCharacterWithinRadius(
        Vector3 worldPt, float radius, bool lineOfSight, Character referenceCharacter, HashSet<Character>? excludeCharacters = null) => Least(
        (worldPt, radius, lineOfSight, by: referenceCharacter, excludeCharacters),
        static (c, q) => IsVisibleEnemy(c, q.by) && c.CanBeAttacked && q.excludeCharacters?.Contains(c) != true
            && DistanceToEdge(c, q.worldPt) is var distance && distance <= q.radius ? distance : NotWanted,
        static (c, q) => !q.lineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.by, c));

    /// <summary>
    /// Sight plays no part. With requireNonEliteMinionTarget, only minions that are not elites
    /// remain.
    /// </summary>
    public Character GetClosestFriendlyCharacterWithinRadius(
        Vector3 worldPt, float radius, Character referenceCharacter, bool requireNonEliteMinionTarget = false) => Least(
        (worldPt, radius, by: referenceCharacter, requireNonEliteMinionTarget),
        static (c, q) => !c.IsInvisible && IsAlly(c, q.by) && (!q.requireNonEliteMinionTarget || c.IsMinion && !c.IsElite)
            && DistanceToEdge(c, q.worldPt) is var distance && distance <= q.radius ? distance : NotWanted);

    /// <summary>
    /// Life means the maximum health, so wounds change nothing. Distance is taken from worldPt,
    /// sight from referenceCharacter.
    /// </summary>
    public Character GetClosestEnemyCharacterWithHighestLife(
        Vector3 worldPt, Character referenceCharacter, bool lineOfSight, float withinRadius, bool requireChampionOrElite = false, bool requireNonMarkedTarget = false)
    {
        var best = new Strongest(-1);
        foreach (var c in ActiveCharacters)
        {
            if (!IsVisibleEnemy(c, referenceCharacter) || requireChampionOrElite && !c.IsChampion && !c.IsElite) continue;
            if (requireNonMarkedTarget && c.Marked.IsActive || lineOfSight && !PhysicsUtil.LineOfSightCharacterToCharacter(referenceCharacter, c)) continue;
            var distance = PhysicsUtil.DistBetween(worldPt, c);
            // A plain limit: 0 or less does not mean unlimited here, unlike in the searches that
            // use UpTo.
            if (distance <= withinRadius) best.Offer(c, distance);
        }
        return best.Character;
    }

    /// <summary>
    /// Compares the maximum health of the towers, not what is left of it; of equals, the nearest is
    /// chosen. By default there is no limit of distance.
    /// </summary>
    public Character GetClosestFriendlyTowerWithLowestLife(Character referenceCharacter, float withinRadius = 0)
    {
        var best = new Strongest(1);
        foreach (var c in ActiveCharacters)
        {
            if (!c.IsTower || c.IsInvisible || !IsAlly(c, referenceCharacter)) continue;
            var distance = PhysicsUtil.DistBetween(referenceCharacter, c);
            if (withinRadius <= 0 || distance <= withinRadius) best.Offer(c, distance);
        }
        return best.Character;
    }

    /// <summary>
    /// Goes by current health. Every condition belongs in the score, sight included, because
    /// whoever ties for the least may be drawn and must be a valid choice.
    /// </summary>
    public Character GetEnemyHeroWithLowestHp(Character referenceCharacter, bool lineOfSight, float withinRadius = -1) => LeastOrAnyOfEquals(
        (by: referenceCharacter, lineOfSight, withinRadius),
        static (c, q) => c.IsHero && IsVisibleEnemy(c, q.by) && (q.withinRadius <= 0 || PhysicsUtil.DistBetween(q.by, c) <= q.withinRadius)
            && (!q.lineOfSight || PhysicsUtil.LineOfSightCharacterToCharacter(q.by, c)) ? c.CurrentHp : NotWanted);

    /// <param name="referenceWorldPt">From where distance and sight are measured, instead of from the character itself.</param>
    public Character GetEnemyCharacterWithHighestThreat(
        Character referenceCharacter, bool lineOfSight, int? lineOfSightMask = null, Vector3? referenceWorldPt = null, float withinRadius = -1,
        bool exclusiveTarget = false, bool requireNonMarkedTarget = false, bool requireNonCharmedTarget = false, bool requireNonEliteMinionTarget = false,
        CharacterConditionType requireCondition = CharacterConditionType.NONE) => LeastOrAnyOfEquals(
        (room: this, by: referenceCharacter, from: referenceWorldPt ?? referenceCharacter.Position, lineOfSight, lineOfSightMask, withinRadius,
            exclusiveTarget, requireNonMarkedTarget, requireNonCharmedTarget, requireNonEliteMinionTarget, requireCondition),
        static (c, q) => IsVisibleEnemy(c, q.by) && c.CanBeAttacked
            && !(q.requireNonCharmedTarget && c.Charmed.IsActive) && !(q.requireNonMarkedTarget && c.Marked.IsActive)
            && (!q.requireNonEliteMinionTarget || c.IsMinion && !c.IsElite)
            && c.GetCondition(q.requireCondition)?.IsActive != false
            && (q.withinRadius <= 0 || PhysicsUtil.DistBetween(q.from, c) <= q.withinRadius)
            && (!q.exclusiveTarget || !q.room.IsTargetOfAnother(c, q.by))
            && (!q.lineOfSight || PhysicsUtil.LineOfSightToCharacter(q.from, c, q.lineOfSightMask)) ? -c.GetThreat(q.by) : NotWanted);

    /// <summary>
    /// All who qualify score 0 and so are equals, which leaves the choice to chance.
    /// </summary>
    public Character GetRandomEnemyCharacterWithinRadius(Vector3 worldPt, float radius, Character referenceCharacter, bool includeChampions) => LeastOrAnyOfEquals(
        (worldPt, radius, by: referenceCharacter, includeChampions),
        static (c, q) => IsVisibleEnemy(c, q.by) && (q.includeChampions || !c.IsChampion) && IsWithinRadius(c, q.worldPt, q.radius) ? 0 : NotWanted);

    public AreaEffect? GetClosestAreaEffect(Vector3 worldPt, AreaEffectType ofType, float withinRadius = -1)
    {
        AreaEffect best = null;
        var least = NotWanted;
        foreach (var areaEffect in ActiveAreaEffects)
        {
            if (areaEffect.Type != ofType) continue;
            // Measured to the middle of the effect. Beyond the limit this becomes NotWanted, which
            // cannot be less than the least.
            var distance = UpTo(withinRadius, Vector3.Distance(areaEffect.Tm.Position, worldPt));
            if (distance < least) (best, least) = (areaEffect, distance);
        }
        return best;
    }

    /// <summary>The character of the least score. What is costly to find out is asked only of who would win.</summary>
    Character Least<T>(T search, Func<Character, T, float> score, Func<Character, T, bool>? mayWin = null)
    {
        Character best = null;
        var least = NotWanted;
        foreach (var character in ActiveCharacters)
        {
            var own = score(character, search);
            // The score is compared first, so mayWin runs only for one who would take the lead.
            // One who fails leaves the least as it was: with 5, 3 and 4, where 3 is out of sight,
            // 4 still beats 5. Without mayWin the result is null, which counts as a yes. The
            // strict comparison keeps the earlier of equals.
            if (own < least && mayWin?.Invoke(character, search) != false) (best, least) = (character, own);
        }
        return best;
    }

    Character LeastOrAnyOfEquals<T>(T search, Func<Character, T, double> score)
    {
        m_equals.Clear();
        // Scores are doubles here, since health is too, and equals must match exactly.
        double least = NotWanted;
        foreach (var character in ActiveCharacters)
        {
            var own = score(character, search);
            if (own == NotWanted || own > least) continue;
            // A better score makes the equals so far worthless. Scores of 7, 4, 4 and 9 leave the
            // two with 4: the first 4 clears out the 7, the second joins it, and 9 is skipped.
            if (own < least) m_equals.Clear();
            least = own;
            m_equals.Add(character);
        }
        // The random source is used only when two or more are equal. A change to who qualifies can
        // therefore also change how many numbers are drawn from it.
        return m_equals.Count switch
        {
            0 => null,
            1 => m_equals[0],
            _ => LangUtil.GetRandomValueFromList(m_equals, Binder.EngineRandom),
        };
    }

    /// <summary>Keeps who has the most health, or the least; of equals, who is nearest.</summary>
    struct Strongest(int sign)
    {
        /// <summary>
        /// Starts so high that the first offer wins. That needs the constructor with a sign; a
        /// default value would start at 0.
        /// </summary>
        double m_life = double.MaxValue;
        float m_distance;

        public Character Character { get; private set; }

        /// <summary>
        /// Changes the struct itself, so it must be called on the local variable and not on a copy.
        /// </summary>
        public void Offer(Character character, float distance)
        {
            // With a sign of -1 the most health becomes the least value: 500 and 800 turn into
            // -500 and -800, and 800 wins.
            var life = sign * character.GetMaxHp();
            // At equal health only a strictly nearer one takes over, so at equal distance the
            // earlier offer stays.
            if (life > m_life || life == m_life && distance >= m_distance) return;
            (Character, m_life, m_distance) = (character, life, distance);
        }
    }

    /// <summary>
    /// Walks the whole list for each candidate. The target that the asking character already has
    /// does not count against it.
    /// </summary>
    bool IsTargetOfAnother(Character target, Character than)
    {
        foreach (var character in ActiveCharacters)
            if (character != than && character.TargetCharacter == target) return true;
        return false;
    }

    static bool IsVisibleEnemy(Character c, Character of) => IsEnemy(c, of) && !c.IsInvisible;
    /// <summary>
    /// Turns negative when the point lies inside the character's radius: 0.3 away with a radius of
    /// 0.5 gives -0.2, which still ranks as nearer.
    /// </summary>
    static float DistanceToEdge(Character c, Vector3 from) => Vector3.Distance(c.Position, from) - c.GetRadius();
    /// <summary>
    /// A radius of 0 or less means no limit: a distance of 6 stays 6 with a radius of -1, but
    /// becomes NotWanted with 5.
    /// </summary>
    static float UpTo(float radius, float distance) => radius > 0 && distance > radius ? NotWanted : distance;
}
