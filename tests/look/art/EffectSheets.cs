/*
 * Shows particle effects in three ways: on pages of small cells, singly in a room, and many at
 * once in a fight. Sheet picks the types for a page and calls Show three times for each; Show
 * gives the effect an Actor that starts it just early enough to have the wanted age at End, the
 * time Sheet returns. EffectRoom borrows the name tests of EffectSheets to place its one effect,
 * and Again replays it when it has died. Barrage draws its effects from a pool and must give each
 * back under the type it was taken by.
 */
using System.Globalization;

namespace Look;

/// <summary>
/// Effects alone and on pages, each at three moments of its life: early, in the middle, and late; for those that last,
/// the third is a tenth of a second after they were stopped. ./look effects 3 shows one page.
/// </summary>
[Hall("Effects")]
static class EffectSheets
{
    /// <summary>
    /// A page holds 12 effects in 6 rows, with 2 times 3 cells across.
    /// </summary>
    const int Columns = 2, Rows = 6, Moments = 3;
    /// <summary>
    /// Cell is a cell's height in world units, End the second at which the ages are judged, and the
    /// two angles are in degrees. The tiny field of view makes the picture nearly free of
    /// perspective, so cells at the edge look like those in the middle.
    /// </summary>
    const float Cell = 3.6f, Down = 46, End = 2, FieldOfView = 3;

    [Exhibit("effects")]
    static float Sheet()
    {
        // A number as the word is a page and filters nothing; other words must occur in the name,
        // with matching case. Ordinal order keeps the pages alike whatever the machine's language.
        var types = Enum.GetValues<EffectType>().Where(type => type != EffectType.NONE && (Gallery.Word == null || int.TryParse(Gallery.Word, out _) || $"{type}".Contains(Gallery.Word))).OrderBy(type => $"{type}", StringComparer.Ordinal).ToArray();
        // Rounds up, so 25 types make 3 pages.
        Gallery.Pages = (types.Length + Columns * Rows - 1) / (Columns * Rows);
        var page = types.Skip((Gallery.Page - 1) * Columns * Rows).Take(Columns * Rows).ToArray();

        // The distance makes the six rows fill the height: half of 21.6 units over the tangent of
        // 1.5 degrees is about 412. The near and far planes set next, 340 and 520, must enclose
        // that distance, so they have to change with Cell, Rows or FieldOfView.
        var camera = Stage.Set(Light.Castle with { HeroPower = 0.8f, HeroRange = 40, Ambient = Color.Hex("585a92"), Fog = (900, 999), Depth = (-90, -99) }, default, Cell * Rows / 2 / MathF.Tan(FieldOfView * MathF.PI / 360), Down, fieldOfView: FieldOfView);
        (camera.Near, camera.Far) = (340, 520);
        Stage.Put(new MeshBuilder().Paint(Color.Hex("7c7a94")).Box(new(0, -0.5f, 0), new(60, 1, 90)).Build("Floor"));
        var labels = new List<Element>();
        var unit = MathF.Min(Screen.Width / 1242f, Screen.Height / 2208f);
        for (var i = 0; i < page.Length; i++)
        {
            var (column, row) = (i % Columns, i / Columns);
            for (var moment = 0; moment < Moments; moment++)
            {
                // Counts cells from the middle, from -2.5 to 2.5, and multiplies by a sixth of the
                // visible width, which is 21.6 times the screen's aspect.
                var x = (column * Moments + moment + 0.5f - Columns * Moments / 2f) * Cell * Screen.Width / Screen.Height * Rows / (Columns * Moments);
                // The effect stands 0.72 down its cell, which leaves more room above it than
                // below.
                var up = (Rows / 2f - row - 0.72f) * Cell;
                // The floor is seen at a slant, so a height in the picture is stretched to a depth
                // on the floor: row 0 is 8.2 up, and over the sine of 46 degrees that is 11.4
                // back.
                Show(page[i], new(x, 0.08f, up / MathF.Sin(Down * MathF.PI / 180)), moment);
            }
            labels.Add(Ui.Caption($"{page[i]}").Sized(17 / unit).At(Align.UpperLeft, (8 + column * Screen.Width / Columns) / unit, (2 + row * Screen.Height / Rows) / unit));
        }
        Ui.Show(() => [.. labels]);
        return End;
    }

    static void Show(EffectType type, Vector3 place, int moment)
    {
        var effect = Resources.Instantiate(AssetUtil.GetPath(type)).Get<PoolableParticleSystem>()!;
        var name = $"{type}";
        if (IsOnFigure(name)) Stage.Put(s_dummy, place);
        // Effects that loop or draw a line have no end of their own and get stopped by the Actor;
        // the others are timed by their length.
        var isLasting = effect.OriginalLoopable || effect.LineRenderer != null;
        var parts = effect.Object.GetAllInChildren<ParticleSystem>(Search.AsIfActive);
        // The effect needs at least one particle system, since Max throws on an empty sequence.
        // Parts drawn on the screen ignore the world scale here.
        var reach = parts.Max(part => Reach(part) * (part.IsOnScreen ? 1 : part.Transform.WorldScale.X));
        // Shrinks what would leave its cell but enlarges nothing: a reach of 3.8 gives 0.5, a
        // reach of 1 stays at 1.
        effect.SetMultipliedStartSize(MathF.Min(1, 1.9f / reach));
        effect.LineRenderer?.SetPoints(place + new Vector3(-1.5f, 0.7f, 0), place + new Vector3(0, 0.9f, 0), place + new Vector3(1.5f, 0.7f, 0));
        var actor = effect.Object.Add<Actor>();
        (actor.Effect, actor.Place) = (effect, place + new Vector3(0, IsRaised(name) ? 0.75f : 0, 0));
        // Effects drawn on the screen are placed in screen coordinates, so the world place, with
        // any raise, is replaced.
        if (parts.Any(part => part.IsOnScreen)) actor.Place = Camera.Main!.WorldToScreen(place);
        // At End the first is 0.3 seconds old and the second 1.7; the third began with the second
        // but was stopped 0.06 seconds before. An Until of 9 lies beyond End and so does not stop
        // anything in the picture.
        if (isLasting)
        {
            (actor.Begin, actor.Until) = moment switch { 0 => (End - 0.3f, 9), 1 => (0.3f, 9), _ => (0.3f, End - 0.06f) };
            // Projectiles begin late at all three moments, because they would otherwise have flown
            // in from far outside their cell.
            if (name.StartsWith("Projectile")) (actor.Begin, actor.Speed) = (End - 0.35f, 5);
            return;
        }
        var life = parts.Max(part => part.Delay + part.Life.High);
        // With a life of 1 second they begin at 1.93, 1.73 and 1.4, so are 0.07, 0.27 and 0.6 old
        // at End. A life above 3.3 seconds makes the last negative, and that effect starts on the
        // first frame.
        actor.Begin = End - moment switch { 0 => 0.07f, 1 => 0.07f + life * 0.2f, _ => life * 0.6f };
    }

    /// <summary>
    /// Pieces of names, matched with case anywhere in the type's name. A name may match both lists
    /// and then gets the dummy and the raised place.
    /// </summary>
    static readonly string[] s_onFigures = ["Aura", "Debuff", "Boost", "Stun", "Charmed", "HpGain", "Mana", "Buildup", "_Shield", "BossDefender", "Whirl", "Hype", "Life", "Reticule", "Glow", "Skill_Heal", "Revive", "Summon"];
    /// <summary>These play where weapons meet.</summary>
    static readonly string[] s_raised = ["_Hit", "Projectile", "OnWeapon", "OnTentacle", "Beam", "Cleave", "Swipe", "IceBlast", "RollingFlame", "Pincushion", "HealingSpray"];
    static readonly Mesh s_dummy = new MeshBuilder { IsRound = true }.Paint(Color.Hex("5a86c8")).Ball(new(0, 0.45f, 0), new(0.34f, 0.45f, 0.3f)).Paint(Color.Hex("e8b890")).Ball(new(0, 1.15f, 0), new(0.36f, 0.36f, 0.34f)).Build("Dummy");

    internal static bool IsOnFigure(string name) => s_onFigures.Any(name.Contains);
    internal static bool IsRaised(string name) => s_raised.Any(name.Contains);

    /// <summary>About how far a part gets.</summary>
    static float Reach(ParticleSystem part)
    {
        // Meshes, parts that fall fast and soft additive glows count as almost nothing, so that
        // they do not make the rest of the effect tiny.
        if (part.Mesh != null || part.Pull.Y < -5 || (part.Sprite == Stamps.Soft && part.Additive == 1)) return 0.1f;
        // Takes the shorter of speed over drag and speed times life: speed 4 and life 0.5 give 2
        // without drag, and 1 with a drag of 4.
        var flight = part.StartSpeed.High / MathF.Max(part.Drag, 1 / part.Life.High);
        // Measured at 0.6 of the life, with half the size there because a particle spreads from
        // its middle. The cap of 6 keeps a few fast sparks from deciding.
        return part.ShapeRadius * (part.Emitter == Emitter.Point ? 0 : 1) + MathF.Min(flight, 6) * 0.6f + part.StartSize.High * part.SizeOverLife.At(0.6f) / 2;
    }

    sealed class Actor : Component
    {
        public PoolableParticleSystem Effect = null!;
        public Vector3 Place;
        /// <summary>
        /// Begin and Until are compared with Time.Now; Speed is in units a second along X, and 0
        /// stays in place.
        /// </summary>
        public float Begin, Until = 99, Speed;
        bool m_hasBegun;

        protected override void OnFrame()
        {
            // A projectile begun at 1.65 starts 1.25 left of its place and is 0.5 right of it at
            // End. A stopped one is held back by Until.
            Transform.Position = Place + new Vector3(Speed * (MathF.Min(Time.Now, Until) - End + 0.1f), 0, 0);
            if (Speed > 0) Transform.Forward = Vector3.UnitX;
            if (!m_hasBegun && Time.Now >= Begin)
            {
                m_hasBegun = true;
                Effect.ParticleSystem.Play();
            }
            if (Time.Now < Until) return;
            Effect.StopAndFadeOut();
            // Moves the limit far off, so that the stop is not repeated on the next frames.
            Until = 99;
        }
    }
}

/// <summary>./look effect NAME plays one effect again and again in a room, before the hero; NAME*3 gives it three times its size.</summary>
[Hall("Effects")]
static class EffectRoom
{
    [Exhibit("effect")]
    static float One()
    {
        Skirmish.Begin();
        var words = (Gallery.Word ?? "").Split('*');
        if (!Enum.TryParse<EffectType>(words[0], out var type)) throw new MisunderstoodException($"There is no effect \"{words[0]}\".");
        var effect = Resources.Instantiate(AssetUtil.GetPath(type)).Get<PoolableParticleSystem>()!;
        // What belongs on a figure goes to the hero at the origin, the rest 1.2 in front. The
        // checks below override this, so their order counts: weather comes last and wins.
        effect.Transform.Position = EffectSheets.IsOnFigure($"{type}") ? default : EffectSheets.IsRaised($"{type}") ? new(0, 0.75f, -1.2f) : new(0, 0.05f, -1.2f);
        if (EffectSheets.IsRaised($"{type}")) effect.Transform.Forward = Vector3.UnitX;
        if (effect.Object.GetAllInChildren<ParticleSystem>(Search.AsIfActive).Any(part => part.IsOnScreen)) effect.Transform.Position = new(Screen.Width / 2, Screen.Height / 2, 0);
        if ($"{type}".StartsWith("Weather")) effect.Transform.Position = new(0, 4, -4);
        effect.LineRenderer?.SetPoints(new(0.4f, 0.8f, 0), new(1.5f, 0.9f, -1), new(3.5f, 0.9f, -3.4f));
        // The invariant culture reads 1.5 alike everywhere; what is not a number throws.
        if (words.Length > 1) effect.SetMultipliedStartSize(float.Parse(words[1], CultureInfo.InvariantCulture));
        effect.Object.Add<Again>().Effect = effect;
        if (words[0].StartsWith("Projectile") && effect.OriginalLoopable) effect.Object.Add<Flight>();
        return 0.35f;
    }

    /// <summary>The hero amid monsters, with all that a hard fight shows at once: what matters must still stand out. --theme names another floor.</summary>
    [Exhibit("effects-fight")]
    static float Fight()
    {
        Skirmish.Begin();
        new SceneObject("Fight").Add<Barrage>();
        return 1.5f;
    }

    /// <summary>Flies across the room and begins anew.</summary>
    sealed class Flight : Component
    {
        protected override void OnFrame()
        {
            // The product is taken before the remainder, so it crosses 7 units at 10 a second and
            // starts over every 0.7 seconds.
            Transform.Position = new(-3.5f + Time.Now * 10 % 7, 0.9f, -1.4f);
            Transform.Forward = Vector3.UnitX;
        }
    }

}

/// <summary>Plays an effect again as soon as it has ended.</summary>
sealed class Again : Component
{
    public PoolableParticleSystem Effect = null!;
    /// <summary>Seconds until it begins.</summary>
    public float First;

    protected override void OnStart()
    {
        // Keeps an effect that plays by itself quiet until First has passed.
        if (First > 0) Effect.ParticleSystem.Stop();
    }

    /// <summary>
    /// The ring's timer runs from 1.6 down to 0 and round again: at 2 seconds it stands at 1.2.
    /// Other types get -1.
    /// </summary>
    protected override void OnFrame()
    {
        // As the game counts down what lasts for a time.
        Effect.ManualDurationTimer = Effect.EffectType == EffectType.Telegraph_Ring ? 1.6f - Time.Now % 1.6f : -1;
        // In the first frames it plays even if the effect already counts as alive.
        if (Time.Now >= First && (!Effect.IsAlive() || Time.Frame <= 1)) Effect.ParticleSystem.Play();
    }
}

/// <summary>Plays what everyday fighting plays, again and again, from a pool.</summary>
sealed class Barrage : Component
{
    /// <summary>
    /// Every is the mean number of seconds between two plays; Height is where it plays above the
    /// floor.
    /// </summary>
    static readonly (EffectType Type, float Every, float Size, float Height)[] s_usual =
    [
        (EffectType.OnWeaponHit, 0.12f, 1, 0.75f), (EffectType.Death_GobboFire, 0.3f, 1, 0), (EffectType.Death_Goo, 0.5f, 1, 0), (EffectType.Projectile_Fireball_Hit, 0.3f, 1, 0.75f),
        (EffectType.Projectile_Ink_Hit, 0.4f, 1, 0.75f), (EffectType.Skill_Blast, 1.1f, 1, 0), (EffectType.GoldExplosion, 0.8f, 1, 0.2f), (EffectType.UrnBreak, 0.9f, 1, 0.1f),
        (EffectType.HpGainSingle, 0.7f, 1, 0), (EffectType.Blink, 0.9f, 1, 0), (EffectType.Skill_Lightning, 0.8f, 1, 0),
    ];

    static readonly (EffectType Type, Vector3 Place, float Size)[] s_lasting =
    [
        (EffectType.Telegraph_Ring, new(2.4f, 0.2f, -2), 2.5f), (EffectType.Telegraph_Ring, new(-2.6f, 0.2f, 2.4f), 1.6f), (EffectType.Aura_Ice, default, 3), (EffectType.Aura_Pyro, default, 1),
        (EffectType.Debuff_Burn, new(-2.2f, 0, -1), 1), (EffectType.Debuff_Burn, new(1, 0, 3), 1), (EffectType.Stun, new(2.6f, 0, 1), 1), (EffectType.AreaEffect_FireSpot, new(-3, 0, -3.4f), 1),
        (EffectType.Skill_Buildup, new(0, 0, -3.2f), 1), (EffectType.WildEncounterReticule, new(3.2f, 0, -3), 1), (EffectType.Weather_Snowstorm, new(0, 4, 0), 1),
    ];

    readonly List<PoolableParticleSystem> m_playing = [];
    /// <summary>
    /// Starts at zero, so each usual effect plays once on the first frame.
    /// </summary>
    readonly float[] m_next = new float[s_usual.Length];
    TypedObjectPool<PoolableParticleSystem, EffectType> m_pool = null!;

    protected override void OnStart()
    {
        m_pool = new(new PoolableParticleSystemProvider(Transform), 6, null, ObjectPoolExpansionMethod.SINGLE);
        foreach (var (type, place, size) in s_lasting) Play(type, place, size);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < s_usual.Length; i++)
        {
            m_next[i] -= Time.Step;
            if (m_next[i] > 0) continue;
            var (type, every, size, height) = s_usual[i];
            // Spreads the pause by 40 percent either way, so 0.12 becomes 0.072 to 0.168 and the
            // effects do not fall into step.
            m_next[i] = every * Chance.Range(0.6f, 1.4f);
            Play(type, new(Chance.Range(-4f, 4f), height, Chance.Range(-4.5f, 4.5f)), size);
        }
        // Goes backwards because RemoveAt shifts the later entries down. A lasting effect that
        // dies is returned too and is not played again.
        for (var i = m_playing.Count - 1; i >= 0; i--)
        {
            if (m_playing[i].IsAlive()) continue;
            m_pool.ReturnObject(m_playing[i], m_playing[i].EffectType);
            m_playing.RemoveAt(i);
        }
    }

    void Play(EffectType type, Vector3 place, float size)
    {
        var effect = m_pool.GetObject(type);
        // Place and size are set before Play, since an effect from the pool may still have those
        // of its last use.
        effect.Tm.Position = place;
        effect.Object.ActiveSelf = true;
        effect.SetMultipliedStartSize(size);
        effect.ParticleSystem.Play();
        m_playing.Add(effect);
    }
}
