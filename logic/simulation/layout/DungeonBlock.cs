using Engine;

namespace GameLogic;

/// <summary>A place in an island's floor, to be filled with a block in the style of the dungeon's theme; and that block itself.</summary>
public sealed class DungeonBlock : Component
{
    public const string INSTANCE_POSTFIX = "-BLOCKINSTANCE";
    public const float SNAP_RESOLUTION_METERS = 3;

    /// <summary>Blocks reach a little into one another, so that nothing falls between them.</summary>
    const float ColliderOverlap = 1.05f;

    public Transform Tm => Transform;
    public DungeonBlockType BlockType { get; set; }
    public bool LockRotation { get; set; } = true;
    public bool NoObstacles { get; set; }
    public bool DontSpawnDecosAbove { get; set; }

    /// <summary>It is only seen: something else carries whoever walks there.</summary>
    public bool IsCarried { get; set; }

    /// <summary>A certain block in place of a random one.</summary>
    public string FixedBlockNumber { get; set; } = "";
    public SceneObject LoadedChildInstance { get; private set; }

    /// <summary>What stands on a block and is in the way.</summary>
    public DungeonObstacle DungeonObstacle { get; set; }

    public void Load(DungeonThemeType theme, IRandom rand)
    {
        Unload();
        if (BlockType == DungeonBlockType.UNSPECIFIED && string.IsNullOrEmpty(FixedBlockNumber)) return;

        var resources = Binder.DungeonBlockResources;
        resources.TryLoadTheme(theme);
        var id = ChooseBlock(theme, rand, resources);
        var prototype = resources.GetDungeonBlockPrototype(id);
        LoadedChildInstance = resources.InstantiateDungeonBlock(id, Tm);
        LoadedChildInstance.Name += INSTANCE_POSTFIX;
        LockRotation = prototype.LockRotation || !string.IsNullOrEmpty(FixedBlockNumber);
        DontSpawnDecosAbove = prototype.DontSpawnDecosAbove;

        var block = LoadedChildInstance.Transform;
        (block.LocalPosition, block.LocalScale) = (Vector3.Zero, Vector3.One);
        var yaw = LockRotation ? 0 : LangUtil.GetRandomValueFromList(ConfigDungeons.DUNGEON_BLOCK_RANDOMIZED_STARTING_ROTATION, rand);
        block.LocalRotation = Rotations.Euler(0, yaw, 0);
        if (LoadedChildInstance.Get<BoxCollider>() is { } ground)
        {
            if (IsCarried) ground.RemoveNow();
            else ground.Size *= new Vector3(ColliderOverlap, 1, ColliderOverlap);
        }
        LoadedChildInstance.Get<DungeonBlock>().RemoveNow();
    }

    public void Unload()
    {
        if (LoadedChildInstance.Exists()) LoadedChildInstance.DestroyNow();
        LoadedChildInstance = null;
    }

    string ChooseBlock(DungeonThemeType theme, IRandom rand, DungeonBlockResources resources)
    {
        if (!string.IsNullOrEmpty(FixedBlockNumber)) return $"{DungeonBlockResources.FolderOf(theme)}/{BlockType}-{FixedBlockNumber}";

        var blocks = ConfigThemes.GetThemeConfig(theme).DungeonBlocks[BlockType];
        if (!NoObstacles) return LangUtil.GetKeyFromDictionaryWithWeights(blocks, rand);
        var free = resources.WithoutObstacles(blocks);
        return LangUtil.GetKeyFromDictionaryWithWeights(free.Count > 0 ? free : blocks, rand);
    }
}
