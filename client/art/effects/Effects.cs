namespace View;

/// <summary>One step in making an effect. Steps are joined with +.</summary>
delegate void Recipe(Effect effect);

/// <summary>Marks a static function that knows the recipes of one family of effects, or answers null.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class EffectFamilyAttribute : MarkAttribute;

/// <summary>
/// All effects of the game. Recipes are written for a radius of 1 on ground at height 0, with their forward axis in the
/// direction of a flight or a blow; what has a size of its own ends in <see cref="Sized"/>.
/// </summary>
static class Effects
{
    static readonly Lazy<List<Func<EffectType, Recipe?>>> s_families = new(() =>
        [.. Marked.With<EffectFamilyAttribute>().Select(family => family.Function.CreateDelegate<Func<EffectType, Recipe?>>())]);

    static IEnumerable<string> Names => Enum.GetNames<EffectType>().Where(name => name != nameof(EffectType.NONE));

    /// <summary>Null when nobody has a recipe for it yet.</summary>
    public static Recipe? Find(EffectType type)
    {
        foreach (var family in s_families.Value)
            if (family(type) is { } recipe) return recipe;
        return null;
    }

    [Template("Assets/ParticleEffects/*", Names = nameof(Names))]
    static SceneObject Build(string name)
    {
        var recipe = Enum.TryParse<EffectType>(name, out var type) ? Find(type) : null;
        if (recipe == null) Log.Error($"There is no recipe for the effect \"{name}\" yet: a bright sign stands for it.");
        return Make(name, recipe ?? Missing);
    }

    public static SceneObject Make(string name, Recipe recipe, Transform? parent = null)
    {
        var effect = new Effect(name);
        recipe(effect);
        effect.Finish();
        if (parent != null) effect.Root.Transform.SetParent(parent, keepWorld: false);
        return effect.Root;
    }

    static void Missing(Effect effect)
    {
        var sign = effect.Add("Missing", Stamps.Square, 1);
        (sign.StartColor, sign.Life, sign.StartSize) = (Color.Hex("ff3bd4"), 1, 1);
    }

    /// <summary>Makes what the recipe adds larger or smaller.</summary>
    public static Recipe Sized(this Recipe recipe, float size) => effect =>
    {
        var first = effect.Holder.Children.Count;
        recipe(effect);
        for (var i = first; i < effect.Holder.Children.Count; i++)
        {
            var part = effect.Holder.Children[i];
            part.LocalScale *= size;
            part.LocalPosition *= size;
        }
    };

    /// <summary>Lifts what the recipe adds by a height, and moves it forward.</summary>
    public static Recipe Lifted(this Recipe recipe, float height, float ahead = 0) => effect =>
    {
        var before = effect.Place;
        effect.Place += new Vector3(0, height, ahead);
        recipe(effect);
        effect.Place = before;
    };

    /// <summary>What would rise flies forward instead.</summary>
    public static Recipe Ahead(this Recipe recipe) => effect =>
    {
        effect.Turn = new(90, 0, 0);
        recipe(effect);
        effect.Turn = default;
    };

    /// <summary>Lies on top of the interface, where a radius of 1 is that of a button.</summary>
    public static Recipe OnScreen(this Recipe recipe) => effect =>
    {
        effect.GoOnScreen();
        recipe(effect);
        foreach (var part in effect.Parts) (part.IsOnScreen, part.SortingLayer) = (true, SortingLayers.DEFAULT_PLUS_ONE);
    };

    /// <summary>Ends what would last after so many seconds.</summary>
    public static Recipe For(this Recipe recipe, float seconds) => effect =>
    {
        var first = effect.Parts.Count;
        recipe(effect);
        for (var i = first; i < effect.Parts.Count; i++) (effect.Parts[i].Loop, effect.Parts[i].Duration) = (false, seconds);
    };

    /// <summary>Begins later than the rest.</summary>
    public static Recipe After(this Recipe recipe, float seconds) => effect =>
    {
        effect.Delay += seconds;
        recipe(effect);
        effect.Delay -= seconds;
    };
}

/// <summary>An effect in the making.</summary>
sealed class Effect
{
    readonly ParticleSystem m_main;
    readonly List<ParticleSystem> m_parts = [];

    public SceneObject Root { get; }
    /// <summary>What the next parts hang on.</summary>
    public Transform Holder { get; private set; }
    /// <summary>Where the next parts stand.</summary>
    public Vector3 Place { get; set; }
    public Vector3 Turn { get; set; }
    public float Delay { get; set; }
    public IReadOnlyList<ParticleSystem> Parts => m_parts;

    public Effect(string name)
    {
        Root = new(name);
        // It throws nothing itself: it starts and stops the others.
        m_main = Root.Add<ParticleSystem>();
        Holder = Root.Transform;
        (m_main.Rate, m_main.Duration, m_main.Loop, m_main.PlayOnStart) = (0, 0.05f, false, false);
    }

    /// <summary>Adds a part that throws a number of particles at once, or else a number each second for as long as the effect lasts.</summary>
    public ParticleSystem Add(string name, Sprite sprite, int count = 0, float rate = 0)
    {
        var part = new SceneObject(name, Holder) { Tag = Tags.Fx }.Add<ParticleSystem>();
        (part.Transform.LocalPosition, part.Transform.LocalEuler) = (Place, Turn);
        (part.Sprite, part.Delay, part.StartSpeed, part.PlayOnStart) = (sprite, Delay, 0, false);
        if (rate > 0) part.Rate = rate;
        else (part.Rate, part.Loop, part.Duration, part.Bursts) = (0, false, 0.05f, [(0, count)]);
        m_parts.Add(part);
        return part;
    }

    public MeshRenderer AddModel(Mesh mesh, float size)
    {
        var model = new SceneObject(mesh.Name, Holder) { Tag = Tags.Fx }.Add<MeshRenderer>();
        (model.Mesh, model.SharedMaterial) = (mesh, Pieces.Material);
        (model.Transform.LocalPosition, model.Transform.LocalScale) = (Place, new(size));
        return model;
    }

    /// <summary>The parts that follow lie among the interface.</summary>
    public void GoOnScreen()
    {
        Holder = new SceneObject("Screen", Root.Transform).Transform;
        Holder.Object.Add<ScreenSized>();
    }

    /// <summary>Things and tails last until the effect is stopped, and have time to go: an unseen particle holds it.</summary>
    void Last() => (m_main.Loop, m_main.Duration, m_main.Bursts, m_main.Sustains, m_main.Life, m_main.StartColor) = (true, 1000, [(0, 1)], true, 0.6f, Color.Clear);

    public void Finish()
    {
        m_main.Loop = m_parts.Exists(part => part.Loop);
        if (Root.GetInChildren<MeshRenderer>(Search.AsIfActive) != null || Root.GetInChildren<TrailRenderer>(Search.AsIfActive) != null) Last();
        Root.Add<PoolableParticleSystem>();
    }
}

/// <summary>Keeps an effect as large beside the interface as it was designed, in any window.</summary>
sealed class ScreenSized : Component
{
    const float UnitsOfInterface = 130;

    protected override void OnEnable()
    {
        var designed = CustomCanvasScaler.REFERENCE_SCREEN_SIZE;
        Transform.LocalScale = new(UnitsOfInterface * MathF.Min(Screen.Width / designed.X, Screen.Height / designed.Y));
    }
}
