namespace View;

/// <summary>
/// Shows a gain as a burst of pictures that fly to where it is counted, each on its own way. The amount is split among them,
/// and each hands over its share when it arrives.
/// </summary>
public sealed class ResourceGainVisualizer : Component
{
    public const int MAX_SPRITES_PER_ANIMATION_OBJECT = 32;

    /// <summary>The pictures tilt by as many degrees at most.</summary>
    const float Tilt = 10;

    readonly List<ResourceAnimation> m_activeResourceAnimations = [];
    HudPool<ResourceGainImage> m_images;

    public bool HasActiveAnimations => m_activeResourceAnimations.Count > 0;

    /// <summary>What flies, from where to where, and how.</summary>
    public readonly record struct Gain
    {
        /// <summary>Each picture shows one of them.</summary>
        public required Sprite[] Sprites { get; init; }
        public Sprite? Borders { get; init; }
        public required long Amount { get; init; }
        public required int Count { get; init; }

        /// <summary>In pixels of the screen.</summary>
        public required Vector2 SourceScreenPos { get; init; }
        public required RectTransform Target { get; init; }
        public float DurationMin { get; init; }
        public float DurationMax { get; init; }
        public required float ScaleMin { get; init; }
        public required float ScaleMax { get; init; }

        /// <summary>How far, in units, the ways bend to the sides.</summary>
        public float MaxOffsetDistance { get; init; }
        public bool FromMenu { get; init; }

        /// <summary>Whatever the callbacks want to know.</summary>
        public object? Parameter { get; init; }

        /// <summary>Told in each frame in which some arrived, with the sum that they brought.</summary>
        public Action<Gain, long>? StepCallback { get; init; }

        /// <summary>Told once, when all have arrived.</summary>
        public Action? EndCallback { get; init; }
    }

    public void Animate(in Gain gain)
    {
        var animation = QuickPool<ResourceAnimation>.Get();
        animation.Begin(gain, ToUnits(gain.SourceScreenPos), PlaceOf(gain.Target));
        for (var i = 0; i < animation.NumSprites; i++) Launch(ref animation.Flyers[i], gain, animation);
        m_activeResourceAnimations.Add(animation);
    }

    protected override void OnCreate() => m_images = new(Transform, ResourceGainImage.Make);

    protected override void OnFrame()
    {
        for (var i = m_activeResourceAnimations.Count - 1; i >= 0; i--)
        {
            var animation = m_activeResourceAnimations[i];
            if (!Advance(animation)) continue;

            m_activeResourceAnimations.RemoveAt(i);
            var callback = animation.Gain.EndCallback;
            QuickPool<ResourceAnimation>.Return(animation);
            callback?.Invoke();
        }
    }

    void Launch(ref Flyer flyer, in Gain gain, ResourceAnimation animation)
    {
        var image = m_images.Take();
        image.Show(gain.Sprites[Chance.Range(0, gain.Sprites.Length)], gain.Borders, ResourceHud.ShouldHighlightResourceFlyToHud(gain.FromMenu));
        image.Transform.LocalScale = new(Chance.Range(gain.ScaleMin, gain.ScaleMax));
        image.Transform.LocalEuler = new(0, 0, animation.NumSprites < 2 ? 0 : Chance.Range(-Tilt, Tilt));

        var way = animation.Source - animation.Target;
        var side = way.Length() > 0.00001f ? Vector2.Normalize(new(way.Y, -way.X)) : default;
        flyer = new()
        {
            Image = image, Offset = side * Chance.Range(-gain.MaxOffsetDistance, gain.MaxOffsetDistance), Lifetime = Chance.Range(gain.DurationMin, gain.DurationMax),
        };
        Place(flyer, animation);
    }

    /// <summary>True when all have arrived.</summary>
    bool Advance(ResourceAnimation animation)
    {
        var (arrived, delivered, isDone) = (0, 0L, true);
        var isSeen = ResourceHud.ShouldHighlightResourceFlyToHud(animation.Gain.FromMenu);
        // Counters slide, and who closes his screen meanwhile still gets it, where it was last.
        if (animation.Gain.Target is { Object.ActiveInHierarchy: true } target) animation.Target = PlaceOf(target);
        for (var i = 0; i < animation.NumSprites; i++)
        {
            ref var flyer = ref animation.Flyers[i];
            if (flyer.Image == null) continue;

            flyer.Time += Time.RealStep;
            flyer.Image.SetSeen(isSeen);
            Place(flyer, animation);
            if (flyer.Time <= flyer.Lifetime)
            {
                isDone = false;
                continue;
            }
            m_images.Return(flyer.Image);
            flyer.Image = null;
            delivered += animation.NextChunk();
            arrived++;
        }
        if (arrived > 0) animation.Gain.StepCallback?.Invoke(animation.Gain, delivered);
        return isDone;
    }

    static void Place(in Flyer flyer, ResourceAnimation animation)
    {
        var time = Math.Clamp(flyer.Time / flyer.Lifetime, 0, 1);
        ((RectTransform)flyer.Image!.Transform).AnchoredPosition =
            Vector2.Lerp(animation.Source, animation.Target, Easing.InCubic(time)) + flyer.Offset * MathF.Sin(time * MathF.PI);
    }

    Vector2 PlaceOf(RectTransform target) => ToUnits(Canvas.Of(target)!.ToScreen(target.Middle));
    Vector2 ToUnits(Vector2 pixels) => pixels / Canvas.Of(Transform)!.ScaleFactor;

    struct Flyer
    {
        public ResourceGainImage? Image;
        public Vector2 Offset;
        public float Lifetime, Time;
    }

    /// <summary>One burst.</summary>
    sealed class ResourceAnimation : IPoolable
    {
        readonly List<long> m_resourceChunks = new(MAX_SPRITES_PER_ANIMATION_OBJECT);
        int m_resourceChunkIndex;

        public readonly Flyer[] Flyers = new Flyer[MAX_SPRITES_PER_ANIMATION_OBJECT];
        public Gain Gain;
        public Vector2 Source, Target;
        public int NumSprites;

        public void Begin(in Gain gain, Vector2 source, Vector2 target)
        {
            (Gain, Source, Target, NumSprites) = (gain, source, target, Math.Clamp(gain.Count, 0, MAX_SPRITES_PER_ANIMATION_OBJECT));
            MathUtil.DistributeValuesIntoChunksLong(gain.Amount, NumSprites, m_resourceChunks);
        }

        public long NextChunk() => m_resourceChunks[m_resourceChunkIndex++];

        public void CleanUpForReuse()
        {
            m_resourceChunks.Clear();
            (m_resourceChunkIndex, NumSprites, Gain) = (0, 0, default);
        }
    }
}
