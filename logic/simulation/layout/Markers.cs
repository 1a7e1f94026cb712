using Engine;

namespace GameLogic;

/// <summary>A place in a level that means something to the simulation. Nobody sees it.</summary>
public abstract class AbstractMarker : Component
{
    public Transform Tm => Transform;
}

/// <summary>The middle of an island, where one can always stand.</summary>
public sealed class MarkerIsland : AbstractMarker;

/// <summary>A place where somebody comes into a fixed scene.</summary>
public sealed class MarkerSpawnPoint : AbstractMarker
{
    [Template("Assets/Dungeon/SpawnPoint")]
    static SceneObject Build() => new SceneObject().Add<MarkerSpawnPoint>().Object;
}

/// <summary>A seat for somebody who watches a tournament.</summary>
public sealed class MarkerSpawnPointSpectator : AbstractMarker;

/// <summary>A place for a toy of a certain kind.</summary>
public sealed class MarkerSpawnPointToy : AbstractMarker
{
    /// <summary>The name of a kind of toy.</summary>
    public string ToyId
    {
        get;
        set => (field, ToyType) = (value, Enum.Parse<ToyType>(value));
    } = nameof(ToyType.None);

    public ToyType ToyType { get; private set; }
}

// Signs for whoever draws a level; a run reads none of them.
public sealed class MarkerIslandLink : AbstractMarker;
public sealed class MarkerDungeonTarget : AbstractMarker;
public sealed class MarkerCloak : AbstractMarker;

/// <summary>The middle of a place that towers hold.</summary>
public sealed class MarkerControlPoint : AbstractMarker
{
    public float Radius { get; set; } = 1;
}
