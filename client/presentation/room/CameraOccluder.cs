/*
 * Keeps the fighters in sight by fading the scenery that stands between them and the room's
 * camera. RoomCamera gathers points to watch, casts a ray from itself to each, and collects the
 * occluders whose colliders the rays hit. Newly hit ones fade to clear; those no longer hit fade
 * back once their least clear time has run out. An occluder runs one fade at a time, lets one more
 * wait, and swaps its renderers between their own materials and transparent copies. SeeThrough
 * takes one frame's step off the timers, so it expects one call a frame.
 */
using System.Collections;

namespace View;

/// <summary>Something high that can hide a fight. The room's camera sees through it while it does.</summary>
sealed class CameraOccluder : Component
{
    public const float TRANSPARENT_ALPHA = 0.3f;

    readonly record struct Fade(float TargetAlpha, float Duration, Easing.Function Easing, float Delay);

    readonly ManualTimer m_timer = new();
    List<MeshRenderer> m_renderers = [];
    /// <summary>
    /// Both run parallel to m_renderers: the same index means the same renderer. The transparent
    /// copies are made when first needed, and their array stays empty until then.
    /// </summary>
    Material?[] m_origMaterials = [], m_transparentMaterials = [];
    Routine? m_animationRoutine;
    /// <summary>
    /// Holds one waiting fade; a newer request takes its place, so only the last wish counts.
    /// </summary>
    Fade? m_queued;

    public bool Initialized { get; private set; }
    public float Alpha { get; private set; } = 1;
    public bool IsOpaque => Alpha == 1;
    public bool IsAnimating => m_animationRoutine != null;
    public DungeonDeco? DungeonDeco { get; private set; }

    /// <summary>How long it stays clear at least; the camera counts it down.</summary>
    public float LifetimeTimer { get; set; }

    public Routine? AnimateToTransparent(float duration, Easing.Function easing, float delay = 0) => Animate(new(TRANSPARENT_ALPHA, duration, easing, delay));
    public Routine? AnimateToOpaque(float duration, Easing.Function easing, float delay = 0) => Animate(new(1, duration, easing, delay));

    public void SetTransparent(bool transparent)
    {
        if (!Initialized) return;
        StopRoutine(m_animationRoutine);
        m_animationRoutine = null;
        m_queued = null;
        // The copies must exist before the alpha is set, because SetAlpha reaches only them.
        ToggleTransparentMaterials(transparent);
        SetAlpha(transparent ? TRANSPARENT_ALPHA : 1);
    }

    protected override void OnCreate()
    {
        Initialized = true;
        // On weak devices it gathers no renderers and adds no colliders, so there is nothing for a
        // fade to change.
        if (ConfigDevice.DeviceQuality < DeviceQualityType.Med)
        {
            Enabled = false;
            return;
        }
        DungeonDeco = Object.Get<DungeonDeco>();
        m_renderers = Object.GetAllInChildren<MeshRenderer>(Search.All);
        for (var i = 0; i < m_renderers.Count; i++) AddCollider(m_renderers[i], i);
        m_origMaterials = [.. m_renderers.Select(renderer => renderer.SharedMaterial)];
    }

    protected override void OnEnable() => SetTransparent(false);
    protected override void OnDisable() => SetTransparent(false);

    protected override void OnFrame()
    {
        if (m_queued is not { } next || IsAnimating) return;
        m_queued = null;
        m_animationRoutine = StartRoutine(AnimationRoutine(next));
    }

    /// <summary>As large as what one sees, for the camera's rays alone.</summary>
    void AddCollider(MeshRenderer renderer, int number)
    {
        if (renderer.Mesh is not { } mesh) return;
        var body = new SceneObject($"{Object.Name}-OcclusionCollider-{number}", renderer.Transform) { Layer = Layers.CAMERA_OCCLUDERS, Tag = Tags.CAMERA_OCCLUDER };
        // The box is measured in the mesh's own space, which is why it hangs below the renderer. A
        // mesh from 0 to 3 in height gives a centre of 1.5 and a size of 3.
        var box = body.Add<BoxCollider>();
        (box.Center, box.Size) = ((mesh.Low + mesh.High) / 2, mesh.High - mesh.Low);
    }

    /// <summary>
    /// Starts at once only when nothing runs or waits; otherwise the fade is kept for OnFrame and
    /// null comes back, so the caller has no routine to wait for. An inactive object drops the
    /// request.
    /// </summary>
    Routine? Animate(Fade fade)
    {
        if (!Object.ActiveInHierarchy) return null;
        if (Initialized && m_queued == null && !IsAnimating) return m_animationRoutine = StartRoutine(AnimationRoutine(fade));
        m_queued = fade;
        return null;
    }

    IEnumerator AnimationRoutine(Fade fade)
    {
        if (fade.Delay > 0)
            for (m_timer.Initialize(fade.Delay); !m_timer.Idle; m_timer.Tick(Time.RealStep)) yield return null;

        // A fade back to opaque needs the copies too, since their alpha is what changes. Alpha is
        // read after the delay, so the fade goes on from what is shown then.
        ToggleTransparentMaterials(true);
        var from = Alpha;
        if (fade.Duration > 0)
            for (m_timer.Initialize(fade.Duration); !m_timer.Idle; m_timer.Tick(Time.RealStep))
            {
                // From 1 to 0.3, an eased progress of 0.5 gives 1 - 0.7 * 0.5 = 0.65.
                SetAlpha(from + (fade.TargetAlpha - from) * Easing.Apply(m_timer.GetNormalizedProgress(), fade.Easing));
                yield return null;
            }
        // Lands on the exact target, whatever the last step was: IsOpaque compares with 1 exactly,
        // and only then do the renderers get their own materials back.
        SetAlpha(fade.TargetAlpha);
        if (IsOpaque) ToggleTransparentMaterials(false);
        m_animationRoutine = null;
    }

    void ToggleTransparentMaterials(bool enabled)
    {
        // Most never hide anybody.
        if (enabled && m_transparentMaterials.Length == 0) m_transparentMaterials = [.. m_origMaterials.Select(Transparent)];
        for (var i = 0; i < m_renderers.Count && m_renderers[i].Exists(); i++) m_renderers[i].SharedMaterial = enabled ? m_transparentMaterials[i] : m_origMaterials[i];
    }

    static Material? Transparent(Material? opaque)
    {
        // An empty place stays empty, so that the indices still match those of the renderers.
        if (opaque == null) return null;
        var clear = new Material(opaque) { Name = $"{opaque.Name}-TRANSPARENT_INSTANCE" };
        if (opaque.Shader == Shader.DecoBright) clear.Shader = Shader.DecoTransparentBright;
        else if (opaque.Shader.Name.Contains("CUSTOM/Deco")) clear.Shader = Shader.DecoTransparent;
        return clear;
    }

    void SetAlpha(float alpha)
    {
        Alpha = alpha;
        foreach (var material in m_transparentMaterials)
            if (material != null) material.Alpha = alpha;
    }
}

/// <summary>The room's camera sees through what stands between it and the fighters.</summary>
partial class RoomCamera
{
    const float FadeDuration = 0.25f, LeastClearTime = 1, NearbyTarget = 3, HeroHeight = 1.7f, HeroHalfWidth = 0.45f;

    readonly Contact[] m_raycastHitBuffer = new Contact[32];
    readonly List<CameraOccluder> m_occludedObjects = new(8), m_occludedObjectsNew = new(8);
    readonly List<Vector3> m_watched = new(16);

    /// <summary>Everybody whom it would be bad to lose: heroes, champions, bosses, and whom the hero fights close by.</summary>
    void WatchFighters(Room room, Character hero)
    {
        m_watched.Clear();
        foreach (var character in room.ActiveCharacters)
            if (character == hero || !character.IsDead && !character.IsMinion && !character.IsSupport) m_watched.Add(character.Position);
        // The loop above leaves minions out; one is watched only here, while it is the hero's
        // target and within 3 units.
        if (hero.TargetCharacter is { } target && Vector3.Distance(target.Position, hero.Position) <= NearbyTarget) m_watched.Add(target.Position);
        if (hero.IsDead) WatchFallen(hero.Position);
        else WatchWhole(hero.Position);
        SeeThrough(m_watched);
        if (!hero.IsDead) SeeThroughChampions(room, hero.Position + Vector3.UnitY * (HeroHeight / 2));
    }

    /// <summary>They are tall, and like to stand right before the hero.</summary>
    void SeeThroughChampions(Room room, Vector3 hero)
    {
        const float Left = 0.6f;
        foreach (var champion in room.ActiveCharacters)
            if (champion is { IsChampion: true, IsDead: false } && Binder.RoomView!.GetCharacterViewForCharacter(champion) is { } view) view.FadeTo(Hides(champion, hero) ? Left : 1);
    }

    /// <summary>As the camera sees them: beside each other, above each other, and who is nearer to it.</summary>
    bool Hides(Character champion, Vector3 hero)
    {
        const float HalfWidth = 0.6f, Height = 2.2f;
        var size = ConfigGameplay.GetCharacterVisualScale(GameLogic.Binder.GameState.ActiveDungeon, champion);
        var way = hero - champion.Position;
        // The champion must be nearer to the camera than the hero, and overlap him sideways and in
        // height. The camera's tilt shortens the height: at 46 degrees Up.Y is about 0.69, so a
        // champion of size 1 covers about 1.53 units of the picture, not 2.2.
        return Vector3.Dot(way, Transform.Forward) > 0 && MathF.Abs(Vector3.Dot(way, Transform.Right)) < HalfWidth * size
            && Vector3.Dot(way, Transform.Up) < Height * size * Transform.Up.Y;
    }

    /// <summary>A pillar or the end of a wall may hide most of him, and leave his feet in sight.</summary>
    void WatchWhole(Vector3 hero)
    {
        var (middle, side) = (hero + Vector3.UnitY * (HeroHeight / 2), Transform.Right * HeroHalfWidth);
        m_watched.Add(middle - side);
        m_watched.Add(middle + side);
        m_watched.Add(hero + Vector3.UnitY * HeroHeight);
    }

    /// <summary>He may lie any way.</summary>
    void WatchFallen(Vector3 hero)
    {
        const float Reach = 1.1f, Lift = 0.3f;
        // The cross product points away from the camera but stays level with the floor;
        // Transform.Forward would dip into it.
        var (middle, right, ahead) = (hero + Vector3.UnitY * Lift, Transform.Right * Reach, Vector3.Cross(Transform.Right, Vector3.UnitY) * Reach);
        m_watched.Add(middle - right);
        m_watched.Add(middle + right);
        m_watched.Add(middle - ahead);
        m_watched.Add(middle + ahead);
    }

    /// <summary>Fades what hides one of these points, and brings back what hides none any more.</summary>
    public void SeeThrough(List<Vector3> points)
    {
        m_occludedObjectsNew.Clear();
        foreach (var point in points)
        {
            var way = point - Transform.Position;
            // The ray ends at the point, so that what stands behind a fighter does not fade.
            var count = Physics.RayAll(Transform.Position, way, way.Length(), Layers.CameraOcclusionLayerMask, m_raycastHitBuffer);
            for (var i = 0; i < count; i++)
                if (m_raycastHitBuffer[i].Object.GetInParents<CameraOccluder>() is { Initialized: true } occluder) m_occludedObjectsNew.Add(occluder);
        }
        // Walls come down as a row.
        for (var i = 0; i < m_occludedObjectsNew.Count; i++)
            if (m_occludedObjectsNew[i].DungeonDeco is { IsRemovableWall: true, AttachedToIsland: { } island } wall) AddRow(island, wall.Direction);

        // Goes backwards, because RemoveAt shifts what follows.
        for (var i = m_occludedObjects.Count - 1; i >= 0; i--)
        {
            var occluder = m_occludedObjects[i];
            occluder.LifetimeTimer -= Time.RealStep;
            // Two things must hold before it returns: its second has passed, and no ray hits it.
            // One that is still hit stays clear, even with its timer below zero.
            if (occluder.LifetimeTimer > 0 || m_occludedObjectsNew.Contains(occluder)) continue;
            if (occluder.Exists()) occluder.AnimateToOpaque(FadeDuration, Easing.Function.SMOOTHSTEP);
            m_occludedObjects.RemoveAt(i);
        }
        foreach (var occluder in m_occludedObjectsNew)
        {
            // Several rays may have listed the same occluder; after its first turn it is found
            // here and left alone.
            if (m_occludedObjects.Contains(occluder)) continue;
            occluder.AnimateToTransparent(FadeDuration, Easing.Function.SMOOTHSTEP);
            occluder.LifetimeTimer = LeastClearTime;
            m_occludedObjects.Add(occluder);
        }
    }

    /// <summary>At the end of a run.</summary>
    void StopSeeingThrough()
    {
        foreach (var occluder in m_occludedObjects)
            if (occluder.Exists()) occluder.SetTransparent(false);
        m_occludedObjects.Clear();
    }

    void AddRow(DungeonIsland island, Direction direction)
    {
        // The Contains test matters: the loop in SeeThrough also visits the walls added here, and
        // two walls of a row would otherwise add each other without end.
        foreach (var marker in island.GetRemovableWallDecoMarkersForDirection(direction))
            if (marker.ActiveDeco.Exists() && marker.ActiveDeco.Object.Get<CameraOccluder>() is { } occluder && !m_occludedObjectsNew.Contains(occluder))
                m_occludedObjectsNew.Add(occluder);
    }
}
