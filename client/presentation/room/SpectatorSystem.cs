/*
 * Fills the free seats of a room's loaded decorations with cheering figures and keeps them turned
 * toward the hero. OnDecosLoaded first drops the records of figures that are gone, then seats new
 * ones; the badge handler and OnAfterFrame walk the same list. A figure hangs under its seat and
 * can vanish with the decoration, so both loops test Exists before they touch it.
 */
namespace View;

/// <summary>The crowd on the stands: it cheers, keeps an eye on the hero, and jumps when he earns a badge. It lives as long as its seats.</summary>
public sealed class SpectatorSystem : Component
{
    /// <summary>
    /// Attention is a turning rate per second: in a step of 0.02 s, 5 closes a tenth of the angle
    /// that is left, 20 four tenths.
    /// </summary>
    readonly record struct Spectator(Transform Place, ClipPlayer Clips, float Attention);

    /// <summary>
    /// Added to the first asset as an offset of 0 to 5, so CharacterAsset must keep six values in a
    /// row from CheerCreep and from CheerCreepRumble.
    /// </summary>
    const int Faces = 6;

    static readonly string[] s_cheers = ["Cheer", "Cheer2", "Cheer3"];

    readonly List<Spectator> m_spectators = new(32);

    [ViewService(ViewStep.Spectators)]
    static void Make(Transform parent) => new SceneObject(nameof(SpectatorSystem), parent).Add<SpectatorSystem>();

    protected override void OnEnable()
    {
        Hear(OnDecosLoaded, On.DecosLoaded);
        Hear(OnDungeonBadgeGained, On.DungeonBadgeGained);
    }

    void OnDecosLoaded()
    {
        m_spectators.RemoveAll(static gone => !gone.Place.Exists());
        if (GameLogic.Binder.GameState.ActiveDungeon is not { ActiveRoom: { } room } dungeon) return;

        var first = dungeon.IsDuel ? CharacterAsset.CheerCreepRumble : CharacterAsset.CheerCreep;
        // A seat with a child is taken, so a further call adds no second figure to it.
        foreach (var island in room.Islands)
            foreach (var marker in island.DecoMarkers)
                if (marker.IsLoaded && marker.ActiveDeco.Exists())
                    foreach (var seat in marker.ActiveDeco.SpectatorSpawnpoints)
                        if (seat.Tm.Children.Count == 0) Seat(first + Binder.EngineRandom.Range(0, Faces), seat.Tm);
    }

    void Seat(CharacterAsset face, Transform seat)
    {
        var figure = AssetUtil.Instantiate(face, seat);
        figure.SetLayerRecursively(Layers.CHARACTER_VIEWS);
        if (figure.GetInChildren<ClipPlayer>(Search.All) is not { } clips) return;

        clips.RestsUnseen = true;
        foreach (var clip in clips.States) clip.NormalizedSpeed = Chance.Range(clip.Name == "Jump" ? 0.75f : 0.5f, 1);
        clips.Play(AnyCheer());
        m_spectators.Add(new(figure.Transform, clips, Chance.Range(5f, 20)));
    }

    static string AnyCheer() => s_cheers[Binder.EngineRandom.Range(0, s_cheers.Length)];

    void OnDungeonBadgeGained()
    {
        foreach (var spectator in m_spectators)
        {
            if (!spectator.Place.Exists()) continue;

            spectator.Clips.CrossFade("Jump", 0.1f);
            // Queued behind the jump, so that the figure returns to cheering by itself.
            spectator.Clips.CrossFadeQueued(AnyCheer(), 0.2f);
        }
    }

    protected override void OnAfterFrame()
    {
        if (m_spectators.Count == 0 || GameLogic.Binder.GameState.ActiveDungeon?.PlayerCharacter is not { } hero) return;

        foreach (var (place, _, attention) in m_spectators)
        {
            if (!place.Exists() || !place.Object.ActiveInHierarchy) continue;

            // Without the height the figure stays upright; a way of almost no length gives no
            // direction and is passed over.
            var way = (hero.Position - place.Position) with { Y = 0 };
            if (way.LengthSquared() > 1e-4f) place.Rotation = Quaternion.Slerp(place.Rotation, Rotations.Look(way), MathF.Min(Time.Step * attention, 1));
        }
    }
}
