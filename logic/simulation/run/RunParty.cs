/*
 * Brings the characters of a floor into the room and makes them ready to fight. Spawn creates
 * them, the player's hero first, and gives companions and the rival the order numbers from which
 * places are later worked out. PlaceAndRefresh then moves towers and heroes to their points and
 * restores all the living.
 */
namespace GameLogic;

/// <summary>Who enters a floor: the player's hero, its companions or its rival, and the guild's towers.</summary>
static class RunParty
{
    const float CompanionDistance = 1.5f;

    /// <summary>The first places of a fortress belong to the hero and its enemies.</summary>
    const int FirstTowerPoint = 2;

    public static void Spawn(ActiveDungeon dungeon)
    {
        var hero = CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterInstance = Binder.GameState.Player.Characters.ActiveCharacter, IsLocalPlayerCharacter = true,
            CharacterType = CharacterType.Hero, Team = ConfigGameplay.HERO_TEAM,
        });
        // Numbers start at 1, so the first companion stands to the right of the hero.
        for (var i = 0; i < dungeon.PlayerCompanionData.Count; i++) SpawnOther(dungeon.PlayerCompanionData[i], i + 1, ConfigGameplay.HERO_TEAM);
        if (dungeon.Node.GetRival(Binder.GameState.Player) is { } rival)
        {
            rival.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
            SpawnOther(rival, 1, ConfigGameplay.MONSTER_TEAM);
            // Added only after the loop above, which would otherwise spawn the rival as a
            // companion too.
            dungeon.PlayerCompanionData.Add(rival);
        }
        dungeon.Node.SpawnAllies(hero);
    }

    static void SpawnOther(PlayerCompanionData player, int number, int team) => CmdSpawnCharacter.ExecuteStatic(new()
    {
        CharacterInstance = player.CharacterInstance, CharacterType = CharacterType.Hero, OrderNumberWithinPack = number, Team = team, Nickname = player.HeroName,
    });

    /// <summary>All that live begin the fight fresh.</summary>
    public static void PlaceAndRefresh(ActiveDungeon dungeon, bool keepHeroesInPlace)
    {
        var room = dungeon.ActiveRoom;
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            var character = room.ActiveCharacters[i];
            if (character.IsDead) continue;

            // Towers are placed even when heroes keep their places; other characters stay where
            // they are.
            if (character.IsTower || character.IsHero && !keepHeroesInPlace) Place(character, character.IsTower ? GetTowerPoint(character, room) : GetHeroPoint(character, dungeon));
            // Health is filled after the reset, so it ends at the maximum whatever the reset does
            // to it.
            character.ResetDynamicRuntimeState();
            character.PhysicsBody.Enabled = true;
            character.PhysicsBody.Object.ActiveSelf = true;
            (character.CurrentHp, character.CurrentSp) = (character.GetMaxHp(), character.GetMaxSp());
        }

        void Place(Character character, Room.Spawnpoint point)
        {
            // Towers may share a point, so the nearest empty spot is looked for; the rotation is
            // taken as it is.
            character.PhysicsBody.Tm.Position = room.CalculateNearestEmptySpot(point.WorldPt);
            character.PhysicsBody.Tm.Rotation = point.WorldRot;
        }
    }

    static Room.Spawnpoint GetHeroPoint(Character hero, ActiveDungeon dungeon)
    {
        var points = dungeon.ActiveRoom.CharacterSpawnpoints;
        if (hero == dungeon.PlayerCharacter)
        {
            if (dungeon.ActiveRoom.FixedSpawnPointLayout?.RandomHeroSpawnpoint == true) return LangUtil.GetRandomValueFromList(points, Binder.EngineRandom);
            // With a single point there is no choice; otherwise the index from the node's kind
            // must lie within the list.
            return points[points.Count < 2 ? 0 : dungeon.Node.Kind.HeroSpawnpoint];
        }
        if (dungeon.IsDuel) return new(points[^1].WorldPt, Quaternion.Identity);

        // Companions stand beside the player's hero, so he must be placed before them. Odd numbers
        // go 1.5 to his right, even ones 1.5 to his left.
        var right = Vector3.Transform(Vector3.UnitX, dungeon.PlayerCharacter.PhysicsBody.Tm.Rotation);
        return new(dungeon.PlayerCharacter.Position + right * (hero.OrderNumberWithinPack % 2 == 0 ? -CompanionDistance : CompanionDistance), Quaternion.Identity);
    }

    /// <summary>More towers than places share them.</summary>
    static Room.Spawnpoint GetTowerPoint(Character tower, Room room)
    {
        var points = room.CharacterSpawnpoints;
        // With five points, towers share 2, 3 and 4: number 4 gets 2 + 4 % 3 = 3. With two points
        // or fewer, the last one serves them all.
        return points.Count > FirstTowerPoint ? points[FirstTowerPoint + tower.OrderNumberWithinPack % (points.Count - FirstTowerPoint)] : points[^1];
    }
}
