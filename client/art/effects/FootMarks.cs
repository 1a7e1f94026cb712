namespace View;

/// <summary>What lies at somebody's feet, under all else, and tells at a glance who it is.</summary>
static class FootMarks
{
    const int Ground = -9, AboveIce = -1;

    /// <summary>A thin ring of gold around a warm place: the player finds his hero in any crowd.</summary>
    public static SceneObject Hero(Transform figure)
    {
        var mark = new SceneObject("HeroMark", figure);
        Lay(mark.Transform, Stamps.Shadow, Color.Hex("ffb040").WithAlpha(0.45f), 1.7f);
        Lay(mark.Transform, Stamps.Ring, Color.Hex("ffd860").WithAlpha(0.9f), 1.6f, AboveIce);
        return mark;
    }

    /// <summary>A pale ring: the hero's companion is grey on grey stone.</summary>
    public static SceneObject Pet(Transform figure)
    {
        var mark = new SceneObject("PetMark", figure);
        Lay(mark.Transform, Stamps.Ring, Color.Hex("fff4d8").WithAlpha(0.75f), 0.9f);
        return mark;
    }

    /// <summary>A pool of light in the colour of his element goes with a champion through the dark.</summary>
    public static SceneObject Champion(Transform figure)
    {
        var light = new SceneObject("ChampionLight", figure) { Tag = Tags.Fx }.Add<DropLight>();
        (light.LightIntensity, light.Transform.LocalPosition) = (1.7f, new(0, 0.05f, 0));
        return light.Object;
    }

    /// <summary>A thin ring and three small shields that go around him: one who is harder than his kind.</summary>
    public static SceneObject Elite(Transform figure)
    {
        var mark = new SceneObject("EliteMark", figure);
        mark.Add<Tumble>().Speed = new(0, 70, 0);
        Lay(mark.Transform, Stamps.Ring, Hue.Steel.Light.WithAlpha(0.7f), 1.9f);
        for (var shield = 0; shield < 3; shield++)
        {
            var guard = new SceneObject("Shield", mark.Transform) { Tag = Tags.Fx }.Add<MeshRenderer>();
            (guard.Mesh, guard.SharedMaterial) = (Pieces.Shield(Hue.Steel), Pieces.Material);
            var turn = Rotations.Euler(0, shield * 120, 0);
            (guard.Transform.LocalPosition, guard.Transform.LocalRotation, guard.Transform.LocalScale) = (Vector3.Transform(new(0, 0.3f, 0.85f), turn), turn * Rotations.Euler(58, 0, 0), new(0.3f));
        }
        return mark;
    }

    static void Lay(Transform on, Sprite sprite, Color color, float size, int order = Ground)
    {
        var laid = new SceneObject(sprite.Name, on) { Tag = Tags.Fx }.Add<SpriteRenderer>();
        (laid.Sprite, laid.Color, laid.Order) = (sprite, color, order);
        (laid.Transform.LocalPosition, laid.Transform.LocalEuler, laid.Transform.LocalScale) = (new(0, 0.05f, 0), new(90, 0, 0), new(size));
    }
}
