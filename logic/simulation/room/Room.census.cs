/*
 * Answers questions about the room by walking its live lists on each call; nothing is cached.
 * Questions about characters go through Count, First, Collect or SumHp, which pass each active
 * character and the wanted values to a static test. IsAlly, IsEnemy, IsFrom and IsSupportOf hold
 * the conditions that several tests share. Area effects, projectiles and beams have lists of their
 * own and are searched by plain loops. Where a search finds nothing, counts and sums are 0, single
 * results are null and lists stay as they were.
 */
using Engine;

namespace GameLogic;

/// <summary>Who is in the room: counted, collected, or the first of a kind.</summary>
partial class Room
{
    /// <summary>
    /// The 0 only fills the place of the wanted value; this test asks for nothing more.
    /// </summary>
    public int CountCharactersAlive() => Count(0, static (c, _) => !c.IsDead);
    public int CountCharactersAlive(string characterId) => Count(characterId, static (c, id) => !c.IsDead && c.CharacterId == id);

    /// <summary>Those that are no further than this from whom they attack.</summary>
    public int CountCharactersAlive(CharacterAsset asset, float withinRadius = 0) => withinRadius <= 0 ? 0 : Count(
        (asset, withinRadius), static (c, q) => !c.IsDead && c.Asset == q.asset && PhysicsUtil.DistBetween(c, c.TargetCharacter) <= q.withinRadius);

    public int CountMonstersAlive() => Count(0, static (c, _) => !c.IsDead && c.IsMonster);
    public int CountChampionCharactersAlive() => Count(0, static (c, _) => !c.IsDead && c.IsChampion);
    public int CountPackCharactersAlive() => Count(0, static (c, _) => !c.IsDead && c.IsPartOfPack);
    /// <summary>
    /// The pack number counts only for members of a pack, so both are checked.
    /// </summary>
    public int CountCharactersAliveInPack(int packNumber) => Count(packNumber, static (c, pack) => !c.IsDead && c.IsPartOfPack && c.PackNumber == pack);
    public int CountEliteCharactersAlive(string characterId) => Count(characterId, static (c, id) => !c.IsDead && c.IsElite && c.CharacterId == id);
    public int CountDecoyClonesAlive() => Count(0, static (c, _) => !c.IsDead && c.IsDecoyClone);

    /// <param name="team">-1 is any.</param>
    public int CountHeroesAlive(int team = -1) => Count(team, static (c, t) => !c.IsDead && c.IsHero && (t == -1 || c.Team == t));
    /// <summary>
    /// Goes by the health left and not by IsDead, so it can differ from CountHeroesAlive.
    /// </summary>
    public int CountHeroesWithSomeHpRemaining(int team = -1) => Count(team, static (c, t) => c.IsHero && (t == -1 || c.Team == t) && c.CurrentHpNormalized > 0);

    /// <summary>
    /// A null source means any source, but the team must match exactly: -1 is no wildcard here.
    /// </summary>
    public int CountFollowerHeroesAlive(int team, object? source = null) =>
        Count((team, source), static (c, q) => IsFrom(c, q.source) && !c.IsDead && c.IsHero && c.IsFollower && c.Team == q.team);

    public int CountTowersAlive(int team) => Count(team, static (c, t) => !c.IsDead && c.IsTower && c.Team == t);
    /// <summary>
    /// Measured from the centre of the tower, whose radius is not taken off; one exactly at the
    /// radius counts.
    /// </summary>
    public int CountTowersAlive(Vector3 worldPt, float radius) =>
        Count((worldPt, radius), static (c, q) => !c.IsDead && c.IsTower && PhysicsUtil.DistBetween(c, q.worldPt) <= q.radius);

    public int CountSupportCharactersAlive() => Count(0, static (c, _) => !c.IsDead && c.IsSupport);

    /// <summary>
    /// Null for the owner or the source leaves that condition out; the id must always match.
    /// </summary>
    public int CountSupportCharactersAlive(string characterId, Character? owningCharacter = null, object? source = null) =>
        Count((characterId, owningCharacter, source), static (c, q) => !c.IsDead && IsSupportOf(c, q.characterId, q.owningCharacter, q.source));

    /// <summary>
    /// The same question without the check for death, which IsSupportOf leaves to its callers.
    /// </summary>
    public int CountSupportCharactersAliveOrDead(string characterId, Character? owningCharacter = null, object? source = null) =>
        Count((characterId, owningCharacter, source), static (c, q) => IsSupportOf(c, q.characterId, q.owningCharacter, q.source));

    /// <summary>
    /// With a null source, IsFrom lets everyone through, and this counts all living support
    /// characters.
    /// </summary>
    public int CountSupportCharactersAliveFromSource(object source) => Count(source, static (c, s) => !c.IsDead && c.IsSupport && IsFrom(c, s));
    public int CountPetCharactersAliveFromSource(object source) => Count(source, static (c, s) => !c.IsDead && c.IsPet && IsFrom(c, s));
    /// <summary>
    /// The reference character is not left out: it counts too if it is a support character and
    /// friendly towards itself. GetAllFriendlySupportCharacters does leave it out.
    /// </summary>
    public int CountFriendlySupportCharactersAlive(Character referenceCharacter) =>
        Count(referenceCharacter, static (c, r) => !c.IsDead && c.IsSupport && c.IsFriendlyTowards(r));
    public int CountFriendlySupportCharactersAlive(int team) => Count(team, static (c, t) => !c.IsDead && c.IsSupport && c.Team == t);

    /// <summary>
    /// The reference character never counts, nor do allies with the excluded id. Of 4 living
    /// allies, 1 of them with that id, 3 are counted.
    /// </summary>
    public int CountAlliesAlive(Character referenceCharacter, string? excludeCharacterId = null) => Count(
        (referenceCharacter, excludeCharacterId),
        static (c, q) => IsAlly(c, q.referenceCharacter) && (q.excludeCharacterId == null || c.CharacterId != q.excludeCharacterId));

    public int CountFriendlyCharactersAlive(Character referenceCharacter, bool includeChampions) =>
        Count((referenceCharacter, includeChampions), static (c, q) => IsAlly(c, q.referenceCharacter) && (q.includeChampions || !c.IsChampion));

    public int CountFriendlyCharactersExecutingSkill(Character referenceCharacter) =>
        Count(referenceCharacter, static (c, r) => c.IsExecutingSkill() && IsAlly(c, r));

    /// <summary>
    /// The squared speed is compared, so the limit of 1e-10 is a speed of 1e-5; anything slower
    /// stands still.
    /// </summary>
    public int CountFriendlyCharactersMoving(Character referenceCharacter) =>
        Count(referenceCharacter, static (c, r) => c.Velocity.LengthSquared() >= 1e-10f && IsAlly(c, r));

    /// <summary>Invisible ones too.</summary>
    public int CountEnemiesAlive(Character referenceCharacter, string? characterId = null, CharacterType characterType = CharacterType.UNSPECIFIED) => Count(
        (referenceCharacter, characterId, characterType),
        static (c, q) => (q.characterId == null || c.CharacterId == q.characterId)
            && (q.characterType == CharacterType.UNSPECIFIED || c.CharacterType == q.characterType) && IsEnemy(c, q.referenceCharacter));

    /// <summary>
    /// IsEnemy comes first, so the condition is looked up only on living enemies.
    /// </summary>
    public int CountEnemiesWithCondition(CharacterConditionType condition, Character referenceCharacter) =>
        Count((condition, referenceCharacter), static (c, q) => IsEnemy(c, q.referenceCharacter) && c.GetCondition(q.condition).IsActive);

    /// <summary>
    /// Makes one pass per asset and adds them up. An asset listed twice is counted twice, an empty
    /// list gives 0, and UNSPECIFIED in the list matches every asset.
    /// </summary>
    public int CountAlliesTargetingCharacter(Character referenceCharacter, List<CharacterAsset> targeterAssets)
    {
        var count = 0;
        foreach (var asset in targeterAssets) count += CountCharactersTargetingCharacter(referenceCharacter, friendlies: true, asset);
        return count;
    }

    /// <summary>
    /// UNSPECIFIED switches the check of the asset off.
    /// </summary>
    public int CountEnemiesTargetingCharacter(Character referenceCharacter) =>
        CountCharactersTargetingCharacter(referenceCharacter, friendlies: false, CharacterAsset.UNSPECIFIED);

    /// <summary>
    /// The values travel as one tuple, whose order and types must fit the shared test.
    /// </summary>
    public int CountEnemyCharactersWithinRadius(Vector3 worldPt, float radius, bool lineOfSight, Character referenceCharacter) =>
        Count((worldPt, radius, lineOfSight, referenceCharacter), s_isEnemyWithinRadius);

    public int CountAreaEffects(AreaEffectType ofType)
    {
        var count = 0;
        foreach (var areaEffect in ActiveAreaEffects)
            if (areaEffect.Type == ofType) count++;
        return count;
    }

    public int GetNumProjectiles(ProjectileType type)
    {
        var count = 0;
        foreach (var projectile in ActiveProjectiles)
            if (projectile.Properties.Type == type) count++;
        return count;
    }

    /// <summary>
    /// Also true for a team that has nobody in the room. The search stops at the first one alive.
    /// </summary>
    public bool AllCharactersDeadForTeam(int team) => First(team, static (c, t) => !c.IsDead && c.Team == t) == null;

    /// <summary>
    /// "First" is the order of ActiveCharacters, not the nearest or the strongest.
    /// </summary>
    public Character GetFirstAliveAlly(Character referenceCharacter) =>
        First(referenceCharacter, static (c, r) => c != r && !c.IsDead && c.IsFriendlyTowards(r));

    public Character GetFirstAliveChampion(string? characterId = null) =>
        First(characterId, static (c, id) => !c.IsDead && c.IsChampion && (id == null || c.CharacterId == id));

    /// <summary>
    /// -1 takes an elite of any pack. Unlike CountCharactersAliveInPack, this does not ask whether
    /// it is part of one.
    /// </summary>
    public Character GetFirstAliveElite(int ofPackNumber = -1) =>
        First(ofPackNumber, static (c, pack) => !c.IsDead && c.IsElite && (pack == -1 || c.PackNumber == pack));

    public Character GetFirstAliveHeroLeader(int team = 0) => First(team, static (c, t) => !c.IsDead && c.IsHero && c.IsLeader && c.Team == t);

    /// <summary>A dead one when none lives.</summary>
    public Character GetFirstAliveHeroLeaderOrDefault(int team) =>
        GetFirstAliveHeroLeader(team) ?? First(team, static (c, t) => c.IsHero && c.IsLeader && c.Team == t);

    /// <summary>
    /// The leader need not be a hero here, unlike in GetFirstAliveHeroLeader.
    /// </summary>
    public Character GetFirstAliveLeader(int team, CharacterAsset asset) =>
        First((team, asset), static (c, q) => !c.IsDead && c.IsLeader && c.Team == q.team && c.Asset == q.asset);

    public Character GetFirstAliveFollowerHero(int team = 0, object? source = null) =>
        First((team, source), static (c, q) => IsFrom(c, q.source) && !c.IsDead && c.IsHero && c.IsFollower && c.Team == q.team);

    /// <summary>
    /// Finds a fallen tower too, whereas CountTowersAlive passes it over.
    /// </summary>
    public Character GetFirstTower(int team) => First(team, static (c, t) => c.IsTower && c.Team == t);

    /// <summary>
    /// Takes the support characters of any owner, but only living ones.
    /// </summary>
    public Character GetFirstSupportCharacter(string characterId, object? source = null) =>
        First((characterId, source), static (c, q) => !c.IsDead && IsSupportOf(c, q.characterId, null, q.source));

    /// <summary>
    /// The reference character itself is never the answer, even when it has the asset.
    /// </summary>
    public Character GetFriendlyCharacterOfType(Character referenceCharacter, CharacterAsset assetType) =>
        First((referenceCharacter, assetType), static (c, q) => c.Asset == q.assetType && IsAlly(c, q.referenceCharacter));

    public AreaEffect? GetAreaEffect(int id)
    {
        foreach (var areaEffect in ActiveAreaEffects)
            if (areaEffect.Id == id) return areaEffect;
        return null;
    }

    public Projectile? GetProjectile(int id)
    {
        foreach (var projectile in ActiveProjectiles)
            if (projectile.Id == id) return projectile;
        return null;
    }

    /// <summary>
    /// Null for the owner accepts the effects of anyone.
    /// </summary>
    public AreaEffect? GetFirstAreaEffectOfType(AreaEffectType type, Character? owningCharacter = null)
    {
        foreach (var areaEffect in ActiveAreaEffects)
            if (areaEffect.Type == type && (owningCharacter == null || areaEffect.OwningCharacter == owningCharacter)) return areaEffect;
        return null;
    }

    /// <summary>There is one at most, whoever asks.</summary>
    public DungeonControlPoint? GetControlPointWithHighestPriority(Character referenceCharacter) =>
        ControlPoint.Exists() && ControlPoint.IsActive(this) ? ControlPoint : null;

    /// <summary>
    /// Adds to the list without emptying it, as the other methods with an output list do; a caller
    /// that reuses its list must clear it first.
    /// </summary>
    public void GetHeroesAlive(int team, List<Character> outList) => Collect(outList, team, static (c, t) => !c.IsDead && c.IsHero && c.Team == t);
    public void GetPetsAlive(int team, List<Character> outList) => Collect(outList, team, static (c, t) => !c.IsDead && c.IsPet && c.Team == t);

    public void GetSupportCharacters(string characterId, List<Character> outList, object? source = null, Character? owningCharacter = null) => Collect(
        outList, (characterId, owningCharacter, source), static (c, q) => !c.IsDead && IsSupportOf(c, q.characterId, q.owningCharacter, q.source));

    public void GetAllFriendlySupportCharacters(Character referenceCharacter, List<Character> output) =>
        Collect(output, referenceCharacter, static (c, r) => c != r && !c.IsDead && c.IsSupport && c.IsFriendlyTowards(r));

    /// <summary>
    /// Invisible towers are left out here, though the tower counts include them.
    /// </summary>
    public void GetAllFriendlyTowers(Character referenceCharacter, List<Character> outList) =>
        Collect(outList, referenceCharacter, static (c, r) => c.IsTower && !c.IsInvisible && IsAlly(c, r));

    public void GetAllFriendlyCharactersOfType(Character referenceCharacter, CharacterAsset assetType, List<Character> output) =>
        Collect(output, (referenceCharacter, assetType), static (c, q) => c.Asset == q.assetType && IsAlly(c, q.referenceCharacter));

    public void GetBeamsFromCharacter(Character character, List<Beam> outList)
    {
        foreach (var beam in ActiveBeams)
            if (beam.OwningCharacter == character) outList.Add(beam);
    }

    /// <summary>
    /// Sums the present health of living elites only, so it falls to 0 when the last one dies.
    /// </summary>
    public double GetCumulativeEliteHp(int packNumber) => SumHp(packNumber, static (c, pack) => !c.IsDead && c.IsElite && c.PackNumber == pack);
    public double GetCumulativeTowerHp(int team) => SumHp(team, static (c, t) => !c.IsDead && c.IsTower && c.Team == t);

    /// <summary>-1 for a pack that never came.</summary>
    public double GetCumulativeEliteMaxHp(int packNumber) => CumulativeElitePackMaxHp.GetValueOrDefault(packNumber, -1);
    /// <summary>
    /// -1 for a team without an entry. A caller that wants a share of health must check for it
    /// before dividing.
    /// </summary>
    public double GetCumulativeTowerMaxHp(int team) => CumulativeTowerMaxHp.GetValueOrDefault(team, -1);

    /// <summary>
    /// Knows two sides only: any team but that of the heroes has the heroes as its enemy.
    /// </summary>
    public static int GetEnemyTeam(int team) => team == ConfigGameplay.HERO_TEAM ? ConfigGameplay.MONSTER_TEAM : ConfigGameplay.HERO_TEAM;
    /// <summary>
    /// Only living heroes count, and a tie goes to team 0: 1 against 2 in team 0 gives team 1,
    /// while 2 against 2 gives 0.
    /// </summary>
    public int GetTeamWithFewestHeroes() => CountHeroesAlive(1) < CountHeroesAlive(0) ? 1 : 0;

    // What a search asks for travels beside a static test, so that no search allocates.
    int Count<T>(T wanted, Func<Character, T, bool> isWanted)
    {
        var count = 0;
        foreach (var character in ActiveCharacters)
            if (isWanted(character, wanted)) count++;
        return count;
    }

    /// <summary>
    /// Stops at the first match, so the order of ActiveCharacters decides between several.
    /// </summary>
    Character First<T>(T wanted, Func<Character, T, bool> isWanted)
    {
        foreach (var character in ActiveCharacters)
            if (isWanted(character, wanted)) return character;
        return null;
    }

    void Collect<T>(List<Character> found, T wanted, Func<Character, T, bool> isWanted)
    {
        foreach (var character in ActiveCharacters)
            if (isWanted(character, wanted)) found.Add(character);
    }

    double SumHp(int wanted, Func<Character, int, bool> isWanted)
    {
        var sum = 0.0;
        foreach (var character in ActiveCharacters)
            if (isWanted(character, wanted)) sum += character.CurrentHp;
        return sum;
    }

    /// <summary>
    /// Splits those who target the reference character by whether it is friendly towards them. It
    /// must not be null: characters without a target would then match, and the last test would fail
    /// on it.
    /// </summary>
    int CountCharactersTargetingCharacter(Character referenceCharacter, bool friendlies, CharacterAsset targeterAsset) => Count(
        (referenceCharacter, friendlies, targeterAsset),
        static (c, q) => c.TargetCharacter == q.referenceCharacter && c != q.referenceCharacter && !c.IsDead
            && (q.targeterAsset == CharacterAsset.UNSPECIFIED || c.Asset == q.targeterAsset) && q.referenceCharacter.IsFriendlyTowards(c) == q.friendlies);

    /// <summary>
    /// Asks whether the reference is friendly towards the other, not the reverse. The reference
    /// must not be null, or the first living character makes this throw; IsEnemy accepts null.
    /// </summary>
    static bool IsAlly(Character c, Character of) => c != of && !c.IsDead && of.IsFriendlyTowards(c);

    /// <summary>Everybody is an enemy of nobody.</summary>
    static bool IsEnemy(Character c, Character of) => c != of && !c.IsDead && of?.IsFriendlyTowards(c) != true;
    /// <summary>
    /// Null is the wildcard that the optional source parameters rely on.
    /// </summary>
    static bool IsFrom(Character c, object source) => source == null || c.Source == source;
    static bool IsSupportOf(Character c, string id, Character owner, object source) =>
        c.IsSupport && c.CharacterId == id && (owner == null || c.OwningCharacter == owner) && IsFrom(c, source);
}
