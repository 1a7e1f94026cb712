/*
 * Builds generated dungeon floors and pictures them, either through the room camera, from straight
 * above, or as a sheet of small pictures. Floor, Sheets and Lay start the game first, then go
 * through Load, which writes the seed and the active dungeon into shared game state and steps the
 * host until the room is ready. ShowFrom then reads the mood back from that room, so a room must
 * come out of Load before a camera can be set up for it. Watcher and Stroll work on the same
 * object as the RoomCamera and fetch it from there.
 */
using Binder = GameLogic.Binder;

namespace Look;

/// <summary>Floors as the game makes them, from its own camera or from above.</summary>
[Hall("Floors")]
static class Floors
{
    /// <summary>
    /// Answers with whatever theme, layout and type it is given, so each combination can be loaded
    /// without a configured node.
    /// </summary>
    sealed class AnyNode(DungeonThemeType theme, DungeonLayoutType layout, DungeonNodeType type) : DungeonNode
    {
        public override DungeonThemeType GetTheme() => theme;
        public override DungeonLayoutType GetDungeonLayout() => layout;
        public override DungeonNodeType GetNodeType() => type;
    }

    /// <summary>"--scene" shows a floor that is always the same, or a tournament's.</summary>
    static DungeonNode NodeOf(DungeonThemeType theme, DungeonLayoutType layout) => Gallery.Option("scene", "") switch
    {
        "Debug" => new DebugDungeonNode(),
        "TutorialFloor1" => Tutorial(),
        "RumbleArena" => new RumbleDungeonNode(),
        "Tournament" => new TournamentDungeonNode { NodeId = "Tour_N1", TournamentInstance = new() { BucketMetadata = new() } },
        "TowerSurvival" => new AnyNode(theme, layout, DungeonNodeType.TowerSurvival),
        "BossSurvival" => new AnyNode(theme, layout, DungeonNodeType.BossSurvival),
        _ => new AnyNode(theme, layout, DungeonNodeType.Default),
    };

    static TutorialDungeonNode Tutorial()
    {
        var node = new TutorialDungeonNode { NodeId = "T_N1" };
        node.Inject(StaticConfiguration.CreateDefault(), new DynamicConfiguration(), "v1");
        return node;
    }

    [Exhibit("floor")]
    static float Floor()
    {
        var theme = Gallery.Choice("theme", DungeonThemeType.Castle);
        var layout = Gallery.Choice("layout", DungeonLayoutType.Islands);
        App.Game.Start();
        new SceneObject("Crowd", App.Binder.PersistentObjectRootTm).Add<SpectatorSystem>();
        var room = Load(theme, layout, Gallery.Choice("mood", MoodOf(theme)), Gallery.Option("seed", 7u));
        if (Gallery.Options.ContainsKey("above")) ShowAbove(room);
        else
        {
            // The option is clamped to the valid indices, so --island 99 on a floor of eight
            // islands shows island 7.
            var island = room.Islands[Math.Clamp(Gallery.Option("island", 2), 0, room.Islands.Count - 1)];
            var camera = ShowFrom(room, island.GetCenterWorldPt());
            Actors.Hero(island.GetCenterWorldPt(), 240);
            // Stroll is added after ShowFrom because its OnCreate works out its starting point
            // from where the camera already looks.
            camera.Object.Add(new Stroll { Room = room });
        }
        return 1.5f;
    }

    /// <summary>All themes side by side, each in a light of its own; with a theme, places all over one floor.</summary>
    [Exhibit("floors")]
    static float Sheets()
    {
        const int Columns = 6, Rows = 2;
        var pictures = new List<Texture>();
        App.Game.Start();
        // With a theme given, one floor yields Columns * Rows = 12 pictures, one per island;
        // without it, each theme is loaded in turn and yields one picture.
        var isOneTheme = Gallery.Options.ContainsKey("theme");
        var layout = Gallery.Choice("layout", DungeonLayoutType.Islands);
        foreach (var theme in isOneTheme ? [Gallery.Choice("theme", default(DungeonThemeType))] : Enum.GetValues<DungeonThemeType>())
        {
            var room = Load(theme, layout, Gallery.Choice("mood", MoodOf(theme)), Gallery.Option("seed", 7u));
            for (var i = 0; i < (isOneTheme ? Columns * Rows : 1); i++)
            {
                // Math.Min repeats the last island when the floor has fewer than twelve, so the
                // sheet is still filled.
                var island = room.Islands[Math.Min(isOneTheme ? i : Gallery.Option("island", 2), room.Islands.Count - 1)];
                pictures.Add(TakePicture(room, island.GetCenterWorldPt(), Screen.Width / Columns, Screen.Height / Rows));
            }
            // The room is cleaned up and four frames pass before the next theme is loaded, since
            // the rooms follow each other in the same game.
            Binder.CommandProcessor.Execute(new CmdCleanupRoom(room, false));
            for (var frame = 0; frame < 4; frame++) Host.Step();
        }
        // The pictures are already held as textures here, so the scene can go; the sheet is
        // created after the change of scene so that it belongs to the new one.
        Scenes.LoadNow("Empty");
        var sheet = new SceneObject("Sheet").Add<ContactSheet>();
        (sheet.Pictures, sheet.Columns, sheet.Rows) = (pictures, Columns, Rows);
        return 0.1f;
    }

    static RenderTexture TakePicture(Room room, Vector3 point, int width, int height)
    {
        var camera = ShowFrom(room, point);
        var hero = Actors.Hero(point, 240);
        var picture = new RenderTexture(width, height);
        // The room camera may consist of several cameras, and all of them have to draw into the
        // same texture for the picture to be whole.
        foreach (var one in camera.Object.GetAllInChildren<Camera>()) one.Target = picture;
        // Ten steps of 0.06 let 0.6 seconds pass before the camera and the hero are removed, which
        // keeps them out of the next picture of the same room.
        for (var frame = 0; frame < 10; frame++) Host.Step(0.06f);
        camera.Object.DestroyNow();
        hero.Object.DestroyNow();
        return picture;
    }

    /// <summary>A floor around the origin, its far side along the axis Z, for exhibits that bring actors of their own.</summary>
    public static void Lay()
    {
        App.Game.Start();
        var theme = Gallery.Choice("theme", DungeonThemeType.Castle);
        var room = Load(theme, DungeonLayoutType.Islands, Gallery.Choice("mood", MoodOf(theme)), Gallery.Option("seed", 7u), hasToys: false);
        var root = room.LayoutRoot.Transform;
        // The floor needs at least three islands, as the third becomes the centre.
        var here = room.Islands[2].GetCenterWorldPt();
        // Turning around the island's own centre leaves that point where it was, so subtracting it
        // afterwards puts the island exactly on the origin. The camera then looks from orientation
        // 0 instead of the usual 90.
        root.RotateAround(here, Vector3.UnitY, -90);
        root.Position -= here;
        ShowFrom(room, default, orientation: 0);
    }

    /// <summary>
    /// Takes the first mood of the theme's first mood set, so both lists must have an entry.
    /// </summary>
    public static DungeonMoodType MoodOf(DungeonThemeType theme) => ConfigMoods.GetDungeonMoodSetConfig(ConfigThemes.GetThemeConfig(theme).MoodSets[0]).Moods[0];

    public static Room Load(DungeonThemeType theme, DungeonLayoutType layout, DungeonMoodType mood, uint seed, bool hasToys = true)
    {
        // The seed is a static value that the load command does not receive as an argument, so it
        // has to be set before the command is executed.
        CmdLoadRoom.DungeonGeneratorRandomSeed = seed;
        var synced = new ActiveDungeonSynced { Node = NodeOf(theme, layout), Floor = 1 };
        var dungeon = Binder.GameState.ActiveDungeon = new ActiveDungeon { ActiveDungeonSynced = synced, Mood = Binder.DungeonMoodResources.GetMood(mood) };
        // The callback writes into this local while the host steps; the loop ends only once the
        // reported share reaches 1, and only then is ActiveRoom used.
        var progress = 0f;
        Binder.CommandProcessor.Execute(new CmdLoadRoom(false, share => progress = share));
        while (progress < 1) Host.Step();
        if (hasToys) PlaceToys(dungeon.ActiveRoom, theme);
        Trail.Lay(dungeon.ActiveRoom);
        return dungeon.ActiveRoom;
    }

    static void PlaceToys(Room room, DungeonThemeType theme)
    {
        foreach (var island in room.Islands) Binder.ToySpawningSystem.SpawnToysOnIsland(island);
        foreach (var toy in room.ActiveToys)
        {
            // An empty box hides among the full ones.
            var type = toy.Properties.Type == ToyType.EmptyBox ? ToyType.BuffBox + room.ActiveToys.IndexOf(toy) % 3 : toy.Properties.Type;
            // A trampoline has one folder for all themes, the other types one per theme. The type
            // above adds the toy's index modulo 3 to BuffBox for an empty box, so the toy at index
            // 4 gets the value one after BuffBox.
            var folder = type == ToyType.Trampoline ? $"Assets/Toys/{type}" : AssetUtil.GetPath(type, theme.ToString());
            var looks = Resources.LoadAll<Template>(folder);
            toy.Tm.DestroyChildrenImmediate();
            // The index picks the look, so the same floor gets the same looks each time: toy 5 of
            // a folder with three templates takes number 2. The folder must not be empty, or the
            // modulo divides by zero.
            looks[room.ActiveToys.IndexOf(toy) % looks.Count].Instantiate(toy.Tm);
        }
        foreach (var island in room.Islands) Binder.ToySpawningSystem.RefreshIslandVisibility(island, true);
    }

    public static RoomCamera ShowFrom(Room room, Vector3 point, float orientation = 90)
    {
        var camera = Resources.Instantiate<RoomCamera>("Assets/RoomCamera");
        camera.Show(room.ActiveDungeon.Mood, room.ActiveDungeon.Mood.Type == DungeonMoodType.MoodNightmare);
        camera.Orientation = orientation;
        camera.LookAt(point);
        AddWeather(camera, room.ActiveDungeon.Mood.WeatherEffect);
        // The watched point lies 0.8 above the ground, about the body of a figure that stands
        // there and not its feet.
        camera.Object.Add<Watcher>().Points.Add(point + new Vector3(0, 0.8f, 0));
        return camera;
    }

    static void AddWeather(RoomCamera camera, EffectType weather)
    {
        // A mood without weather leaves the camera as it is; an effect whose name contains
        // "Vortex" is moved 20 along the local Z axis before it is created there.
        if (weather == EffectType.NONE) return;
        if (weather.ToString().Contains("Vortex")) camera.WeatherTransform.LocalPosition = new(0, 0, 20);
        AssetUtil.Instantiate(weather, camera.WeatherTransform).Get<PoolableParticleSystem>()!.ParticleSystem.Play();
    }

    static void ShowAbove(Room room)
    {
        var bounds = DungeonGenerator.CalculateIslandBounds(room.Islands);
        var camera = new SceneObject("Above") { Tag = "MainCamera" }.Add<Camera>();
        var mood = room.ActiveDungeon.Mood;
        (camera.IsOrthographic, camera.BackgroundColor) = (true, mood.BackgroundColor);
        // The longer side along the longer side of the picture.
        var isWide = bounds.Size.Z > bounds.Size.X;
        var (length, width) = isWide ? (bounds.Size.Z, bounds.Size.X) : (bounds.Size.X, bounds.Size.Z);
        // The orthographic size is half the height of the view. With a length of 60, a width of 40
        // and an aspect of 0.5, the width needs a height of 80, so the size is 80 / 2 + 3 = 43,
        // the 3 being a margin.
        camera.OrthographicSize = MathF.Max(length, width / camera.Aspect) / 2 + 3;
        camera.Transform.Position = bounds.Center + new Vector3(0, 60, 0);
        // The pitch of 90 degrees looks straight down; the yaw then turns the picture so that its
        // height runs along X when that is the longer side.
        camera.Transform.Rotation = Rotations.Euler(0, isWide ? 0 : 90, 0) * Rotations.Euler(90, 0, 0);
        var light = camera.Object.Add<CustomShaderParameters>();
        // The mood comes first because the lines below change single values on top of it, and the
        // sun is raised relative to what the mood gave.
        light.Set(mood);
        light.FogEnabled = false;
        light.HeroLightIntensity = 0;
        light.SunIntensity += 0.3f;
    }

    /// <summary>Keeps the puppet in view, as the game does with its fighters.</summary>
    sealed class Watcher : Component
    {
        public List<Vector3> Points { get; } = [];

        protected override void OnAfterFrame() => Object.Get<RoomCamera>()!.SeeThrough(Points);
    }

    /// <summary>Follows the way through the floor, for whoever looks at it in a window.</summary>
    sealed class Stroll : Component
    {
        Vector3 m_point;
        float m_pause = 3;

        public required Room Room { get; init; }

        /// <summary>
        /// Undoes the camera's offset to recover the point it looks at.
        /// </summary>
        protected override void OnCreate() => m_point = Transform.Position - Object.Get<RoomCamera>()!.Offset;

        protected override void OnFrame()
        {
            m_pause -= Time.Step;
            if (m_pause > 0) return;
            // Moves at most 6 units a second: at a distance of 3 and a step of 1/60 the fraction
            // is 0.033, which is 0.1 units. Min keeps it from overshooting, and a distance of 0.01
            // or less leaves the point alone, which also avoids a division by zero.
            m_point = Room.TravelAlongDungeonPath(m_point, 0.01f) is var next && Vector3.Distance(next, m_point) is > 0.01f and var distance
                ? m_point + (next - m_point) * MathF.Min(1, 6 * Time.Step / distance) : m_point;
            Object.Get<RoomCamera>()!.LookAt(m_point);
        }
    }
}
