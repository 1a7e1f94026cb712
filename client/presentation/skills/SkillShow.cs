using System.Reflection;

namespace View;

/// <summary>Moments of a skill. Loading is an activation that has a build-up, Suffered the midpoint of a skill that is aimed at the character.</summary>
public enum Cue { Activated, Loading, BuiltUp, Midpoint, Suffered, Executed }

/// <summary>What one sees and hears of a skill, by its moments.</summary>
sealed class SkillShow
{
    static readonly SkillShow s_nothing = new();
    static readonly SkillShow[] s_all = Collect();

    public static SkillShow Of(SkillType skill) => s_all[(int)skill];

    /// <summary>Ground that an enemy of the hero marks before he strikes.</summary>
    public static Danger? FindThreat(Character caster, SkillType skill, float buildupTime, SkillExecutionParameters with) =>
        buildupTime > 0 && !caster.IsInHeroTeam ? Of(skill).Danger?.Invoke(new(caster, skill, with)) : null;

    static SkillShow[] Collect()
    {
        var all = new SkillShow[(int)Enum.GetValues<SkillType>().Max() + 1];
        Array.Fill(all, s_nothing);
        foreach (var field in typeof(SkillShows).GetFields(BindingFlags.Static | BindingFlags.NonPublic))
            if (field.GetValue(null) is SkillShow show) all[(int)Enum.Parse<SkillType>(field.Name)] = show;
        return all;
    }

    /// <summary>Beside the caster's own movement. Of several for one moment, the first that applies plays.</summary>
    public SkillEffect[] Effects { get; init; } = [];
    public SkillMove[] Moves { get; init; } = [];
    public SkillSound[] Sounds { get; init; } = [];

    /// <summary>The player feels what his hero does with force.</summary>
    public SkillShake[] Shakes { get; init; } = [];
    public SkillFlight[] Flights { get; init; } = [];
    public SkillWord[] Words { get; init; } = [];

    /// <summary>The caster does not glow while it builds up.</summary>
    public bool HidesBuildup { get; init; }

    /// <summary>What is marked on the ground while it builds up.</summary>
    public Func<Cast, Danger?>? Danger { get; init; }
}

/// <summary>A skill as it is cast.</summary>
readonly record struct Cast(Character Caster, SkillType Skill, SkillExecutionParameters With)
{
    public CharacterView? View => Binder.RoomView?.GetCharacterViewForCharacter(Caster);
    public T Config<T>() where T : class, ISkillConfig => ConfigGameplay.GetSkillConfig<T>(Skill, Caster);
}

/// <summary>Something that happens at a moment of a skill.</summary>
abstract class SkillEvent(Cue cue)
{
    /// <summary>The part of a skill that has several; -1 is any.</summary>
    public int Phase { get; init; } = -1;
    public Func<Cast, bool>? When { get; init; }

    public bool IsAt(Cue now, in Cast cast) => cue == now && (Phase == -1 || Phase == cast.With.Phase) && When?.Invoke(cast) != false;
}

/// <summary>Where an effect plays.</summary>
enum EffectSpot
{
    /// <summary>At the caster's feet, a little above the ground.</summary>
    Ground,
    /// <summary>Where the caster stands, turned as he is.</summary>
    Feet,
    /// <summary>Before him, as high as his hands, turned as he is.</summary>
    Hands,
    /// <summary>Follows the caster.</summary>
    Caster,
    /// <summary>Follows the caster and turns with him.</summary>
    WithCaster,
    /// <summary>Follows whom he aims at.</summary>
    Target,
    /// <summary>Where that one stands now.</summary>
    AtTarget,
    /// <summary>The point at which he aims.</summary>
    Point,
    /// <summary>Lies on the ground there.</summary>
    OnPoint,
    /// <summary>A blow that sweeps before him.</summary>
    Sweep,
    /// <summary>A line from him to the end of its range, which is the effect's distance.</summary>
    Line,
}

sealed class SkillEffect(Cue cue, EffectType effect, EffectSpot spot = EffectSpot.Ground) : SkillEvent(cue)
{
    public EffectType Effect => effect;
    public EffectSpot Spot => spot;
    public Func<Cast, float>? Size { get; init; }

    /// <summary>Until it is stopped.</summary>
    public Func<Cast, float>? Seconds { get; init; }

    /// <summary>How far before the caster.</summary>
    public Func<Cast, float>? Ahead { get; init; }
    public Func<Cast, object?>? Parameter { get; init; }

    /// <summary>Runs from the caster's raised hand to whom he aims at, in the same colour.</summary>
    public EffectType Spark { get; init; }
}

/// <summary>Whose bodies move alike when they cast.</summary>
public enum Kin { Other, Hero, Craven, Fish, Goo, Spider, Greenie, GreenieKing, Lancer, Zombie, Brute, Mummy, Snake, Hammy, RatPet, Nimbus, Ribbits }

/// <summary>What a figure does at a moment of a skill.</summary>
readonly record struct SkillMove(Kin Kin, Cue Cue, ClipAnimator.Action Action, Span Duration, int Clip = -1, Func<Character, int>? Pick = null);

/// <summary>A sound, or one of a group. Heroes and monsters sound differently.</summary>
sealed class SkillSound(Cue cue, AudioGroupType group) : SkillEvent(cue)
{
    public SkillSound(Cue cue, AudioSourceType single) : this(cue, AudioGroupType.UNSPECIFIED) => Single = single;

    public AudioGroupType Group => group;
    public AudioSourceType Single { get; }
    public float Delay { get; init; }
    public bool OfMonsters { get; init; }

    /// <summary>Champions have a deep one.</summary>
    public bool IsVoice { get; init; }

    /// <summary>How many sound at once, where a whole crowd may cast.</summary>
    public int AtMost { get; init; } = int.MaxValue;

    /// <summary>It goes on for so long.</summary>
    public float Seconds { get; init; }
}

sealed class SkillShake(Cue cue) : SkillEvent(cue)
{
    /// <summary>Otherwise that of the skill's record.</summary>
    public Func<Cast, (float Intensity, float Decay)>? Strength { get; init; }

    /// <summary>Whoever casts it.</summary>
    public bool OfAnybody { get; init; }
}

/// <summary>The caster leaves the ground, while his body slides along it.</summary>
sealed class SkillFlight(Cue cue, Func<Cast, (float Seconds, float Height)> way) : SkillEvent(cue)
{
    public Func<Cast, (float Seconds, float Height)> Way => way;

    /// <summary>His weapon leaves a trail.</summary>
    public bool ShowsBlade { get; init; }
}

/// <summary>What is written above the caster.</summary>
sealed class SkillWord(Cue cue, Func<string> text, Color? color = null) : SkillEvent(cue)
{
    public string Text => text();

    /// <summary>Otherwise that of the caster's element.</summary>
    public Color? Color => color;
    public Func<Cast, float>? Ahead { get; init; }
}
