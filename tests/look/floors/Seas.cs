/*
 * Compares moods by drawing each into its own part of the screen. For each one, All builds an
 * island with a hero, the mood's background effect and a camera, and puts them on a layer that
 * this camera alone draws, since the islands share one place. The cameras draw into textures,
 * which All hands to Sixths; that renderer lays them out over the screen.
 */
namespace Look;

/// <summary>Islands in water, lava, sand and mist, in the moods that have them.</summary>
[Hall("Floors")]
static class Seas
{
    [Exhibit("floor-seas")]
    static float All()
    {
        var moods = new DungeonMoodResources();
        var sheet = new SceneObject("Sheet").Add<Sixths>();
        // The grid has three columns and two rows. A seventh mood (i = 6) would land at y = 2 *
        // height, past the screen.
        DungeonMoodType[] shown = [DungeonMoodType.MoodCastleFrostSea01, DungeonMoodType.MoodCastleFireLava01, DungeonMoodType.MoodEgypt01, DungeonMoodType.MoodShipwreck01, DungeonMoodType.MoodJungle01, DungeonMoodType.MoodBamboo01];
        for (var i = 0; i < shown.Length; i++)
        {
            var layer = i + 10;
            var mood = moods.GetMood(shown[i]);
            Island(layer);
            var background = Resources.Instantiate(AssetUtil.GetPath(mood.BackgroundEffect));
            background.Layer = layer;

            var camera = new SceneObject(shown[i].ToString()).Add<Camera>();
            (camera.Target, camera.FieldOfView, camera.BackgroundColor, camera.CullingMask) = (new(Screen.Width / 3, Screen.Height / 2), 40, mood.BackgroundColor, 1 << layer);
            camera.Transform.LocalEuler = new(38, 20, 0);
            // Stepping back along its own view keeps the origin in the middle, so the angle must
            // be set first.
            camera.Transform.Position = -camera.Transform.Forward * 20;
            var parameters = camera.Object.Add<CustomShaderParameters>();
            parameters.Set(mood);
            parameters.HeroLightWorldPos = new(0, 3, 0);
            sheet.Pictures.Add(camera.Target);
        }
        return 1;
    }

    static void Island(int layer)
    {
        Stage.Put(new MeshBuilder { Foot = 0.45f }.Paint(Color.Hex("9a97a8")).Box(new(0, -1.5f, 0), new(6, 3, 6), 1, 0.05f).Build("Island")).Object.Layer = layer;
        Actors.Hero(default, 160, layer: layer);
    }

    sealed class Sixths : Renderer
    {
        public List<Texture> Pictures { get; } = [];

        protected override bool IsOnTop => true;

        protected override void Draw(Batch batch)
        {
            var (width, height) = (Screen.Width / 3, Screen.Height / 2);
            for (var i = 0; i < Pictures.Count; i++)
            {
                // Row by row: picture 4 gets (width, height), the middle of the second row.
                var (x, y) = (i % 3 * width, i / 3 * height);
                batch.Use(Pictures[i]);
                batch.Quad(new(x, y, 0), new(x, y + height, 0), new(x + width, y + height, 0), new(x + width, y, 0), Color.White);
            }
        }
    }
}
