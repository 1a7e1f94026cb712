/*
 * Puts packs of monsters into the active room. The public Summon methods build a CharacterPack,
 * give it a pack number, and start SpawnPack, which finds a free spot and spawns one member per
 * fixed step. Packs therefore arrive after the call has returned, and SpawnPack checks after each
 * step that the fight it was meant for still goes on. With burst spawn all members start at one
 * point and FlyApart then drives them outwards.
 */
using System.Collections;
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static CharacterSpawningSystem CharacterSpawningSystem { get; set; }
}

/// <summary>Brings packs of monsters into the room, one member each fixed step.</summary>
public sealed partial class CharacterSpawningSystem : Component
{
    /// <summary>
    /// A step of 0 would keep every member at the same distance, so the ring always widens by at
    /// least this much.
    /// </summary>
    const float LeastDistanceStep = 0.1f;

    static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;

    /// <summary>Members of a family, or all of one kind. A pack number of -1 takes a new one.</summary>
    public void SummonMinionPackAroundWorldPt(
        Room room, Vector3 worldPt, int spawnCount, SpawnParameters spawnParams, CharacterFamily family, string? fixedCharacterId = null, int fixedPackNumber = -1)
    {
        if (spawnCount < 1) return;

        // All members share one number, taken once before the loop.
        var (pack, number) = (new CharacterPack(), Resolve(room, fixedPackNumber));
        for (var i = 0; i < spawnCount; i++)
        {
            // Without a fixed id each member is drawn anew, so a family pack can be mixed. With
            // neither an id nor a family nothing is added, and an empty pack is not started.
            var id = fixedCharacterId;
            if (string.IsNullOrEmpty(id) && family != CharacterFamily.UNSPECIFIED)
                id = App.Binder.StaticConfig.CharacterDatabase.GetRandomMinionCharacterId(
                    family, App.Binder.EngineRandom, AttackType.UNSPECIFIED, elite: false, Dungeon.Node.GetEnemySetOverride(Dungeon.Floor));
            if (!string.IsNullOrEmpty(id)) Add(pack, id, CharacterType.Minion, isElite: false, number);
        }
        if (pack.Characters.Count > 0) StartRoutine(SpawnPack(pack, worldPt, spawnParams));
    }

    public void SummonMinionPackAroundWorldPt(Room room, Vector3 worldPt, SpawnParameters spawnParams, List<string>? characterIds, int fixedPackNumber = -1) =>
        SummonListed(room, worldPt, spawnParams, characterIds, isElite: false, fixedPackNumber);

    /// <summary>
    /// Repeats the one id and goes the way of a list. A negative count becomes 0, which makes an
    /// empty list and summons nobody.
    /// </summary>
    public void SummonWildElitePackAroundWorldPt(
        Room room, Vector3 worldPt, int spawnCount, SpawnParameters spawnParams, string fixedCharacterId, int fixedPackNumber = -1) =>
        SummonListed(room, worldPt, spawnParams, [.. Enumerable.Repeat(fixedCharacterId, Math.Max(spawnCount, 0))], isElite: true, fixedPackNumber);

    public void SummonWildElitePackAroundWorldPt(Room room, Vector3 worldPt, SpawnParameters spawnParams, List<string>? characterIds, int fixedPackNumber = -1) =>
        SummonListed(room, worldPt, spawnParams, characterIds, isElite: true, fixedPackNumber);

    public void SummonChampionPackAroundWorldPt(Room room, Vector3 worldPt, string characterId, int count, SpawnParameters spawnParams, int fixedPackNumber = -1)
    {
        var (pack, number) = (new CharacterPack(), Resolve(room, fixedPackNumber));
        for (var i = 0; i < count; i++) Add(pack, characterId, CharacterType.Champion, isElite: true, number);
        StartRoutine(SpawnPack(pack, ChooseChampionPoint(room, worldPt), spawnParams));
    }

    void SummonListed(Room room, Vector3 worldPt, SpawnParameters spawnParams, List<string> characterIds, bool isElite, int fixedPackNumber)
    {
        // Leaves before a pack number is taken or any elite count is touched.
        if (characterIds == null || characterIds.Count == 0) return;

        var (pack, number) = (new CharacterPack(), Resolve(room, fixedPackNumber));
        foreach (var id in characterIds) Add(pack, id, CharacterType.Minion, isElite, number);
        if (isElite)
        {
            // Starts the pack's health total at 0 before its members come; a fixed number that was
            // used before starts over as well.
            room.CumulativeElitePackMaxHp[number] = 0;
            if (room.BossEncounterTriggered) room.NumElitePacksSummonedDuringBossEncounter++;
        }
        StartRoutine(SpawnPack(pack, worldPt, spawnParams));
    }

    static int Resolve(Room room, int packNumber) => packNumber == -1 ? room.GetUniquePackNumber() : packNumber;
    static void Add(CharacterPack pack, string id, CharacterType type, bool isElite, int number) =>
        pack.Characters.Add(new() { CharacterId = id, CharacterType = type, IsElite = isElite, PackNumber = number });

    /// <summary>A boss waits on the island before the hero's, or at one of the places that a fixed scene has for it.</summary>
    static Vector3 ChooseChampionPoint(Room room, Vector3 worldPt)
    {
        // Holds when the room has no fixed layout or when its layout wants islands. The island
        // before the nearest is taken, and the first one has none before it, so index 0 stays 0.
        // Without any island the wanted point is used as it is.
        if (room.FixedSpawnPointLayout is not { UseIslandsAsChampionSpawnpoints: false })
            return room.GetClosestIsland(worldPt) is { } island ? room.Islands[Math.Max(room.GetIslandIndex(island) - 1, 0)].GetCenterWorldPt() : worldPt;

        var points = room.CharacterSpawnpoints;
        // The choice starts at index 1, so the first point is never taken, and at least two points
        // are needed for there to be a choice.
        return Dungeon.Node.Kind.SurroundsHero && points.Count >= 2 ? points[Chance.Range(1, points.Count)].WorldPt : worldPt;
    }

    /// <summary>
    /// Runs over many fixed steps. It works in the room that is active when it starts, and
    /// remembers that room and whether the boss fight had begun, to notice later that either has
    /// changed.
    /// </summary>
    IEnumerator SpawnPack(CharacterPack pack, Vector3 packPt, SpawnParameters parameters)
    {
        var room = Dungeon.ActiveRoom;
        var isWithBoss = room.BossEncounterTriggered;
        var center = room.AdjustToNearestGridPoint(packPt);
        var distance = parameters.MinDistance;
        var step = MathF.Max(parameters.DistanceStep, LeastDistanceStep);
        var flying = parameters.UseBurstSpawn ? new List<Character>(pack.Characters.Count) : null;
        // Tells the room that members are still to come. The finally block takes it back both when
        // the pack is complete and when it is broken off.
        room.NumPacksArriving++;
        try
        {
            for (var i = 0; i < pack.Characters.Count; i++)
            {
                var spot = packPt;
                // A burst skips the search for a spot, because all its members begin at the pack's
                // own point.
                if (flying == null)
                {
                    var wanted = packPt + new Vector3(Offset(distance, step), 0, Offset(distance, step));
                    // Moves the ring outwards and back to the start when it would reach the
                    // maximum. From 1 to 5 with step 2, members get 1 to 3, then 3 to 5, then 1 to
                    // 3 again.
                    distance = distance + step >= parameters.MaxDistance ? parameters.MinDistance : distance + step;
                    if (parameters.UseRoleCounterOffset) wanted += Formation.GetFormationLocalOffset(i);
                    spot = room.CalculateNearestEmptySpot(wanted, packPt - wanted);
                    // The nearest ground may belong to another hall, from where the way is long.
                    if (!Room.IsSameHall(center, spot)) spot = room.CalculateNearestEmptySpot(center, wanted - center);
                }
                var member = SpawnMember(pack.Characters[i], i, spot, parameters);
                flying?.Add(member);
                // The checks below come after the wait, since the world may have changed during
                // it. Members already spawned stay.
                yield return Wait.FixedStep;
                // Nobody comes late to a fight that is over: he would stay behind when the room goes, or stand between the hero and his boss.
                if (Dungeon is not { CurrentGameplayState: not (GameplayState.END_CEREMONY or GameplayState.ENDED) } || Dungeon.ActiveRoom != room
                    || room.BossEncounterTriggered != isWithBoss) yield break;
            }
        }
        finally { room.NumPacksArriving--; }
        Binder.EventBus.MonsterPackSpawned(packPt);
        if (flying != null) yield return FlyApart(flying, packPt, parameters);

        // Applied to x and z apart: distance 3 and step 2 give each a value from 3 to 5 on either
        // side, so nobody lands near the axes through the middle.
        static float Offset(float distance, float step) => MathUtil.RandomSign(Binder.EngineRandom) * Chance.Range(distance, distance + step);
    }

    /// <summary>
    /// The index becomes the order number within the pack, so the first entry has 0.
    /// </summary>
    static Character SpawnMember(in CharacterPack.Entry entry, int index, Vector3 spot, in SpawnParameters parameters) => CmdSpawnCharacter.ExecuteStatic(new()
    {
        CharacterTemplate = App.Binder.StaticConfig.CharacterDatabase.GetEntry(entry.CharacterId),
        SpawnWorldPos = spot, SpawnWorldRot = MathUtil.RandomRotationXz(), CharacterType = entry.CharacterType, IsElite = entry.IsElite, PackNumber = entry.PackNumber,
        Nickname = entry.Nickname, OrderNumberWithinPack = index, Team = ConfigGameplay.MONSTER_TEAM, BurstSpawned = parameters.UseBurstSpawn, LootDisabled = parameters.DisableLoot,
    });

    static IEnumerator FlyApart(List<Character> members, Vector3 start, SpawnParameters parameters)
    {
        // Marks them as driven from outside for the flight, as their positions are set directly
        // below; the mark must come off again at the end.
        foreach (var member in members) member.ExternallyControlled = true;
        for (var left = ConfigGameplay.BURST_SPAWN_TRANSLATE_DURATION; left >= 0; left -= Time.FixedStep)
        {
            // Runs from 0 at the start towards 1 as the time left shrinks.
            var progress = 1 - Math.Clamp(left / ConfigGameplay.BURST_SPAWN_TRANSLATE_DURATION, 0, 1);
            for (var k = 0; k < members.Count; k++)
            {
                if (members[k].IsDead) continue;

                var way = BurstDirection(k, members.Count, parameters) * ConfigGameplay.BURST_SPAWN_TRANSLATE_DISTANCE;
                // Measured from the start each time and not added to the last position, so errors
                // do not pile up and other movement does not count.
                members[k].PhysicsBody.Tm.Position = start + way * progress;
                CmdSetCharacterVelocityAndFacing.ExecuteStatic(members[k], members[k].Velocity, way);
            }
            yield return Wait.FixedStep;
        }
        foreach (var member in members) member.ExternallyControlled = false;
    }

    /// <summary>
    /// Spreads the members evenly over a full circle when no arc or no direction is given: four go
    /// to 0, 90, 180 and 270 degrees. Otherwise they fan out around the given direction.
    /// </summary>
    static Vector3 BurstDirection(int member, int count, SpawnParameters parameters)
    {
        var arc = (int)parameters.BurstSpawnMaxArcDegrees;
        if (parameters.BurstSpawnMaxArcDegrees == 0 || parameters.BurstSpawnDirection.LengthSquared() < 1e-10f)
            return Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, 360f / count * member, 0));

        // The arc is divided in whole degrees and then shifted back by half. An arc of 90 with
        // three members gives 0, 30 and 60, and so -45, -15 and 15. The Math.Max keeps an arc
        // under one degree from dividing by 0.
        var angle = (arc / count * member % Math.Max(arc, 1)) - parameters.BurstSpawnMaxArcDegrees / 2;
        return Vector3.Transform(parameters.BurstSpawnDirection, Rotations.Euler(0, angle, 0));
    }

    [LogicService(LogicStep.Encounters, 1)] static void Make(Transform parent) => Binder.CharacterSpawningSystem = Context.CreatePersistentSceneObject<CharacterSpawningSystem>(parent);
}
