/*
 * Gives every floor the same name and stage, and a pool of one enemy family.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The developers' own place.</summary>
[UnionKey(2)]
[MessagePackObject]
public class DebugDungeonNode : DungeonNode
{
    public override string GetName() => "Debug Dungeon";
    /// <summary>
    /// Without an active dungeon the family falls back to the enum's default.
    /// </summary>
    public override void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) =>
        outList.Add(new(Binder.GameState.ActiveDungeon?.DebugMinionFamily ?? default, 1));
    public override DungeonStage GetStage(int floor) => new("Debug", "Debug_001", false);
}
