/*
 * Reads from JSON how a fixed scene is laid out and which rules hold for those who enter it. Set
 * Id first, then call Load: it gets the data through LoadLayoutData, which parses a file once and
 * then answers from a dictionary, hands the layout to the sibling ObjectLayout and copies the
 * three switches. Clear empties that ObjectLayout but leaves the switches and the parsed data.
 */
using Engine;

namespace GameLogic;

/// <summary>Where who comes into a fixed scene may stand: a file of content/SpawnPointLayouts.</summary>
public sealed class SpawnPointLayout : Component
{
    readonly Dictionary<string, SpawnPointLayoutData> m_cachedLayoutData = [];

    public string Id { get; set; }
    public bool LockCameraRotation { get; private set; }
    public bool RandomHeroSpawnpoint { get; private set; } = true;

    /// <summary>Champions come to the middle of an island instead of a spawn point.</summary>
    public bool UseIslandsAsChampionSpawnpoints { get; private set; } = true;
    public ObjectLayout ObjectLayout { get; private set; }

    public sealed class SpawnPointLayoutData
    {
        public ObjectLayout.Layout ObjectLayout { get; set; }
        public bool LockCameraRotation { get; set; }
        public bool RandomHeroSpawnpoint { get; set; } = true;
        public bool UseIslandsAsChampionSpawnpoints { get; set; } = true;
    }

    public void Load()
    {
        var data = LoadLayoutData();
        ObjectLayout.Id = Id;
        ObjectLayout.Load(data.ObjectLayout);
        (LockCameraRotation, RandomHeroSpawnpoint, UseIslandsAsChampionSpawnpoints) = (data.LockCameraRotation, data.RandomHeroSpawnpoint, data.UseIslandsAsChampionSpawnpoints);
    }

    public SpawnPointLayoutData LoadLayoutData()
    {
        // Later calls with the same Id get the same object, so a change made to it shows up in the
        // next Load.
        if (m_cachedLayoutData.TryGetValue(Id, out var known)) return known;

        var file = $"SpawnPointLayouts/{Id}.json";
        try
        {
            var data = JsonUtils.Deserialize<SpawnPointLayoutData>(System.Text.Encoding.UTF8.GetString(ContentFile.Read(file)));
            // Text that parses to null, or lacks ObjectLayout, throws before the assignment, so a
            // bad file is never cached. The catch below turns that into an error that names the
            // file.
            return m_cachedLayoutData[Id] = data?.ObjectLayout != null ? data : throw new FormatException("it has no ObjectLayout");
        }
        catch (Exception fault) when (fault is Newtonsoft.Json.JsonException or FormatException)
        {
            throw new InvalidDataException($"content/{file} is no layout of spawn points: {fault.Message}", fault);
        }
    }

    public void Clear() => ObjectLayout.Clear();

    protected override void OnCreate() => ObjectLayout = Object.GetOrAdd<ObjectLayout>();
}
