/*
 * Keeps one switched-off instance of each island template, so that an island can be looked up by
 * id and asked for its links and type without being built again. Make creates the component as a
 * floor service and keeps it in Binder, while OnCreate fills the dictionary that
 * GetIslandPrototype reads.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonIslandResources DungeonIslandResources { get; set; }
}

/// <summary>One of each island, for the generator to try where it fits.</summary>
public sealed class DungeonIslandResources : Component
{
    public const string Folder = "Assets/DungeonIslands";

    readonly Dictionary<string, DungeonIsland> m_islandPrototypesById = [];

    public DungeonIsland GetIslandPrototype(string id) => id == null ? null : m_islandPrototypesById.GetValueOrDefault(id);

    protected override void OnCreate()
    {
        foreach (var template in Resources.LoadAll<Template>(Folder))
        {
            var island = template.Instantiate(Transform).Get<DungeonIsland>();
            island.TryInitialize();
            // The lowest value whose name occurs in the template's name wins: a name with both
            // Bridge and Hall in it gives Bridge. Without a match the type stays UNSPECIFIED.
            foreach (var type in Enum.GetValues<DungeonIslandType>())
            {
                if (!template.Name.Contains(type.ToString())) continue;
                island.Type = type;
                break;
            }
            m_islandPrototypesById.Add(template.Name, island);
            island.Object.ActiveSelf = false;
        }
    }

    [LogicService(LogicStep.Floors, 3)] static void Make(Transform parent) => Binder.DungeonIslandResources = Context.CreatePersistentSceneObject<DungeonIslandResources>(parent);
}
