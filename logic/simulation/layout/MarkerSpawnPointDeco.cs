/*
 * Fills one marked place in a level with a decoration picked by category, theme, chance and
 * tournament state. Load clears what stood there, gets an asset id from ChooseDeco, drops it in
 * several cases and passes the rest to SpawnDeco, which instantiates it under the marker and sets
 * it up. Unload destroys it again. IsLoaded and ActiveDeco are separate facts: a marker can be
 * loaded and still hold no decoration. The steps draw from one shared IRandom, so reordering them
 * changes what a given seed yields.
 */
using Engine;

namespace GameLogic;

/// <summary>A place for a decoration. A wall begins at it and runs along its forward axis, with the outside on its right.</summary>
public sealed class MarkerSpawnPointDeco : AbstractMarker
{
    /// <summary>
    /// The ray in IsGroundKeptFree starts this far above the marker and runs twice as far down, so
    /// it covers 999 above to 999 below.
    /// </summary>
    const float HighAbove = 999;

    public DungeonDecoCategoryType DecoCategoryType { get; set; }

    /// <summary>Closes an entrance that no neighbour uses.</summary>
    public DungeonDecoCategoryType ReplacementDeco { get; set; }
    public bool LockRotation { get; set; }

    /// <summary>A certain decoration of the category in place of a random one.</summary>
    public string FixedDecoNumber { get; set; } = "";

    /// <summary>The marker's own object is the decoration.</summary>
    public bool IsStatic { get; set; }

    /// <summary>It has been furnished, even if chance left it empty.</summary>
    public bool IsLoaded { get; private set; }
    public DungeonDeco ActiveDeco { get; private set; }

    /// <summary>
    /// Worked out from the marker's rotation on the first read and then kept, so the marker must
    /// have its final rotation before anything reads this. A result of UNSPECIFIED is not kept and
    /// is computed again on the next read.
    /// </summary>
    public Direction Direction
    {
        get => field == Direction.UNSPECIFIED ? field = DirectionUtils.GetDirectionFromRotation(Tm) : field;
        private set;
    }

    /// <summary>
    /// These answers follow the marker's own category, even where a tournament roll has put a
    /// decoration of another category here.
    /// </summary>
    public bool IsWall => GetConfig().IsWall;
    public bool IsRemovableWall => GetConfig().IsRemovableWall;
    public bool IsEntranceWall => GetConfig().IsEntranceWall;
    public bool IsCornerWall => GetConfig().IsCornerWall;
    public int GetDecoWidth() => GetConfig().Width;
    public ConfigDecos.DecoConfig GetConfig() => ConfigDecos.GetDecoConfig(DecoCategoryType);

    public void Load(
        DungeonThemeType theme, DungeonMood mood, bool isTournamentActive, IRandom rand, DecoSpawningRules.LoadParams loadParams, DungeonIsland attachedToIsland)
    {
        // A static marker ignores the load parameters, even ShouldLoad, and a repeated load finds
        // the same component again.
        if (IsStatic)
        {
            ActiveDeco = Object.GetOrAdd<DungeonDeco>();
            ActiveDeco.TryInitialize();
            IsLoaded = true;
            return;
        }

        // Comes before the early return, so a marker that is not to be loaded also loses its old
        // decoration and its loaded state.
        Unload();
        if (!loadParams.ShouldLoad || DecoCategoryType == DungeonDecoCategoryType.NONE && string.IsNullOrEmpty(FixedDecoNumber)) return;

        // Set before any choice is made, so the returns below still count as furnished.
        IsLoaded = true;
        var config = GetConfig();
        Binder.DungeonDecoResources.TryLoadThemeDecos(theme);
        if (isTournamentActive || config.IsTournamentDeco) Binder.DungeonDecoResources.TryLoadTournamentDecos();

        var id = ChooseDeco(theme, isTournamentActive, rand, loadParams, config, out var isLeftOut);
        // Walls skip the ground check and stand above a pit as well.
        if (isLeftOut || !config.IsWall && IsGroundKeptFree()) return;

        // The roll replaces id and category together; a roll of NONE keeps the choice made above.
        var category = DecoCategoryType;
        if (isTournamentActive && config.TournamentDecoOverride?.Roll(rand) is { Value: not DungeonDecoCategoryType.NONE } rolled)
            (id, category) = (Binder.DungeonDecoResources.GetRandomTournamentDecoId(rolled.Value, rand), rolled.Value);

        // Nobody needs lamps in a room without their light.
        var isDarkLamp = mood is { DungeonLightIntensity: <= 0 } && DecoCategoryType == DungeonDecoCategoryType.FloorDeco1B;
        if (isDarkLamp || config.IsTournamentDeco && !isTournamentActive || string.IsNullOrEmpty(id)) return;

        SpawnDeco(id, category, mood, rand, attachedToIsland);
        // An unknown asset id is logged in SpawnDeco and leaves this null.
        if (ActiveDeco == null) return;
        // The offsets must follow SpawnDeco, which sets the local position to zero and may turn
        // the decoration.
        if (loadParams.Offset != Vector3.Zero) ActiveDeco.Tm.Translate(loadParams.Offset);
        if (loadParams.RotationalOffset != 0) ActiveDeco.Tm.Rotate(new Vector3(0, loadParams.RotationalOffset, 0));
    }

    /// <summary>
    /// Does not unload first or set IsLoaded; a direct caller must call Unload beforehand, or the
    /// earlier decoration stays in the scene without a reference to it.
    /// </summary>
    public void SpawnDeco(string decoAssetId, DungeonDecoCategoryType category, DungeonMood mood, IRandom rand, DungeonIsland attachedToIsland)
    {
        if (string.IsNullOrEmpty(decoAssetId)) return;
        if (Binder.DungeonDecoResources.GetPrototypeDeco(decoAssetId) is not { } prototype)
        {
            Log.Error($"There is no decoration \"{decoAssetId}\".", Object);
            return;
        }

        ActiveDeco = prototype.Instantiate(Tm).Get<DungeonDeco>() ?? throw new InvalidOperationException($"\"{decoAssetId}\" has no {nameof(DungeonDeco)}.");
        ActiveDeco.DecoAssetId = decoAssetId;
        ActiveDeco.AttachedToIsland = attachedToIsland;
        ActiveDeco.Direction = Direction;
        ActiveDeco.DecoCategoryType = category;
        // Without a mood the lights stay as the prototype has them, and no colour is drawn from
        // rand.
        if (mood != null) ActiveDeco.RefreshLights(LangUtil.GetRandomValueFromList(mood.DungeonLightColors, rand), mood.DungeonLightIntensity);
        if (!LockRotation) ActiveDeco.RefreshRotation(rand);
        ActiveDeco.Tm.LocalPosition = Vector3.Zero;

        // On the decoration itself: what flies finds it by this body.
        ActiveDeco.TriggerCollider = ActiveDeco.Object.Add(new SphereCollider { IsTrigger = true, Radius = ActiveDeco.GetRadius() });
        ActiveDeco.Object.Layer = Layers.DECOS;
        ActiveDeco.CurrentHp = ActiveDeco.GetMaxHp();
    }

    public void Unload()
    {
        IsLoaded = false;
        // The object of a static marker is the marker's own, so it is let go but not destroyed.
        if (!IsStatic && ActiveDeco.Exists()) ActiveDeco.Object.Destroy();
        ActiveDeco = null;
    }

    /// <summary>
    /// Tries the override category first, then the fixed number, then a random decoration of the
    /// marker's category. Chance can leave out just the last of these; the first two return before
    /// the probability is rolled.
    /// </summary>
    string ChooseDeco(
        DungeonThemeType theme, bool isTournamentActive, IRandom rand, DecoSpawningRules.LoadParams loadParams, ConfigDecos.DecoConfig config, out bool isLeftOut)
    {
        isLeftOut = false;
        var resources = Binder.DungeonDecoResources;
        if (loadParams.OverrideCategory != DungeonDecoCategoryType.NONE) return AnyOf(loadParams.OverrideCategory);
        if (!string.IsNullOrEmpty(FixedDecoNumber))
        {
            // Category FloorDeco1B with the number "2" gives "FloorDeco1B-2".
            var name = $"{DecoCategoryType}-{FixedDecoNumber}";
            return config.IsTournamentDeco
                ? DungeonDecoResources.GetTournamentDecoId(DecoCategoryType, name)
                : DungeonDecoResources.GetThemeDecoId(theme, DecoCategoryType, name);
        }

        var id = AnyOf(DecoCategoryType);
        var isReplaced = isTournamentActive && config.TournamentDecoOverride != null;
        // Where a tournament override exists the probability is not rolled, so the place is not
        // left empty by chance, even if the override later rolls NONE.
        isLeftOut = !isReplaced && !MathUtil.Proc0100(config.SpawnProbability, rand);
        return id;

        // Whether tournament or theme decorations are searched depends on the marker's own config,
        // not on the category passed in.
        string AnyOf(DungeonDecoCategoryType category) =>
            config.IsTournamentDeco ? resources.GetRandomTournamentDecoId(category, rand) : resources.GetRandomThemeDecoId(theme, category, rand);
    }

    /// <summary>A pit or a well lies below.</summary>
    bool IsGroundKeptFree() =>
        Physics.Ray(Tm.Position + new Vector3(0, HighAbove, 0), -Vector3.UnitY, HighAbove * 2, Layers.GroundLayerMask, out var ground)
        && ground.Object.GetInParents<DungeonBlock>() is { DontSpawnDecosAbove: true };
}
