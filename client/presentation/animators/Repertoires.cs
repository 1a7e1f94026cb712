/*
 * Describes, as plain data, how each kind of figure moves, strikes, flinches, spawns and dies; the
 * animators read these records and the asset table picks among them. Small helpers build the
 * recurring lists of states and actions, and Span turns a share of the attack interval into
 * seconds for a given character. Some kinds are copies of another with a few members replaced.
 * Static fields are initialized in the order of the text, so a record must stand below the ranges
 * and records it uses, or it would read them before they are set. The records are shared, so their
 * arrays must not be changed at run time.
 */
using static View.ClipAnimator.Action;
using static View.ClipAnimator.State;
using static View.Span;
using Action = View.ClipAnimator.Action;

namespace View;

/// <summary>What each kind of figure can do, and the kind that each asset is.</summary>
static partial class Repertoires
{
    /// <summary>
    /// Ranges for the spawn. They stand first because the records below read them while they are
    /// being initialized.
    /// </summary>
    static readonly MinMax s_soon = new(0.55f, 0.7f), s_sooner = new(0.4f, 0.7f);

    /// <summary>
    /// Both states get the same fade. The result is an array, so a kind with more states spreads it
    /// into its own list with "..", and one without more uses it as it is.
    /// </summary>
    static StateClips[] Standing(float fade, string idle = "Idle", string run = "Run") => [new(IDLE, fade, idle), new(RUN, fade, run)];
    /// <summary>
    /// Keeps the defaults of ActionClips: a fade of 0.05, an end at 0.95 and a random choice if
    /// there are several names.
    /// </summary>
    static ActionClips Clips(Action action, params string[] names) => new(action, names);

    /// <summary>It begins slowly and gives way early.</summary>
    static ActionClips Soft(Action action, params string[] names) => new(action, names, 0.1f, 0.8f);

    static bool IsChampion(Character character) => character.IsChampion;
    /// <summary>
    /// Returns a test that holds on to the ids and compares them exactly with CharacterId. It is
    /// for kinds where some named characters die visibly and others with the same repertoire do
    /// not.
    /// </summary>
    static Func<Character, bool> Only(params string[] ids) => character => ids.Contains(character.CharacterId);

    /// <summary>
    /// Attack(0.65f) is a share of the time between two attacks: with 2 seconds between them, the
    /// blow takes 1.3 seconds. A state named in Poses must also have its clips in States, as
    /// SKILL_BEAM has here.
    /// </summary>
    static readonly Repertoire s_craven = new()
    {
        States = [.. Standing(0.4f), new(SKILL_BEAM, 0.1f, "Beam")],
        Actions =
        [
            Clips(ATTACK_MELEE, "Attack", "Attack2"), Soft(ATTACK_RANGED, "Throw"), Soft(CLEAVE, "Cleave"), Clips(DASH, "Dive"), Clips(FLINCH, "Flinch"),
            Clips(JUMP, "Jump"), Clips(SKILL_TORNADO, "Cast"), Clips(SPAWN, "Spawn"), Clips(DEATH, "Death"),
        ],
        Poses = [(SkillType.Beam, SKILL_BEAM)],
        Melee = Attack(0.65f), Ranged = Attack(0.6f), Flinch = 0.2f, Spawn = s_soon,
        Kin = Kin.Craven,
        Dies = Only("CravenFireChampion001", "CravenFrostChampion003", "CravenVoidChampion001"),
    };

    /// <summary>
    /// MeleeClip is an index, counted from 0, into the names of ATTACK_MELEE, so 1 means "Attack2".
    /// Inserting a name before it would change the blow of this kind and of the two copies below.
    /// </summary>
    static readonly Repertoire s_fishElite = new()
    {
        States = [.. Standing(0.05f), new(RUN2, 0.05f, "Run2"), new(PANIC, 0.05f, "Panic"), new(SKILL_FLAMEBREATH, 0.05f, "FlameBreath")],
        Actions =
        [
            Clips(ATTACK_MELEE, "Attack", "Attack2", "Attack3"), Clips(EAT_LUNGE, "EatLunge"), Clips(EAT_PUNCH, "EatPunch"), Clips(EAT_PUNCHED, "EatPunched"),
            Clips(SKILL_CAST, "Cast"), Clips(SKILL_FLAMEBREATH_CAST, "FlameBreathCast"), Clips(SKILL_PUNCH, "Punch"), Clips(SKILL_SLAM, "IceBlastCast"),
            Clips(FLINCH, "Flinch"), Clips(SPAWN, "Spawn"), Clips(DEATH, "Death"),
        ],
        Poses = [(SkillType.FlameBreath, SKILL_FLAMEBREATH)],
        Melee = Attack(0.65f), MeleeClip = 1, FinishesBlows = true, Flinch = 0.2f, Spawn = s_soon, Burst = (EAT_PUNCHED, 0.45f, -1),
        Kin = Kin.Fish,
        Dies = IsChampion, IsHeavy = true,
    };

    /// <summary>
    /// Copies must follow the record they copy, which would still be null if this line stood above
    /// it. Index 0 is "Attack"; the shark's 2 is "Attack3".
    /// </summary>
    static readonly Repertoire s_fish = s_fishElite with { Run = RUN2, MeleeClip = 0 };
    static readonly Repertoire s_shark = s_fishElite with { MeleeClip = 2 };

    /// <summary>
    /// SPAWN holds two clips that are told apart by index: Burst takes 0, "Burst", and an ordinary
    /// spawn takes 1, "Spawn", so their order must stay. The largest float as RunPaceMost lifts the
    /// usual cap of 2: at a speed of 8 the clip runs at 8 * 0.35 = 2.8.
    /// </summary>
    static readonly Repertoire s_goo = new()
    {
        States = [.. Standing(0.4f), new(RUN2, 0.4f, "Run2")],
        Actions = [Clips(ATTACK_MELEE, "Attack"), Clips(SPAWN, "Burst", "Spawn"), Clips(SHAKE, "Shake"), Clips(FLINCH, "Flinch")],
        Run = RUN2, RunPaceMost = float.MaxValue, Melee = Attack(0.65f), Flinch = 0.2f, Spawn = s_sooner, SpawnClip = 1, Burst = (SPAWN, 0.55f, 0),
        Kin = Kin.Goo,
    };

    /// <summary>
    /// It has neither RUN nor ATTACK_MELEE among its clips, so Run and MeleeAction must name the
    /// ones it does have.
    /// </summary>
    static readonly Repertoire s_monkeyClone = new()
    {
        Prefix = "Armature|",
        States = [new(IDLE, 0.2f, "Idle"), new(RUN_MONKEY, 0.2f, "RunMonkey")],
        Actions = [new(ATTACK_MONKEY_STAFF, ["AttackMonkey", "AttackMonkey2"], 0.02f, 0.8f), new(CHEER_MONKEY, ["TauntMonkey"], 0.3f, 0.98f)],
        Run = RUN_MONKEY, RunPace = 0.1f, RunPaceMost = float.MaxValue, NeedsGoal = true, Melee = Attack(1), MeleeAction = ATTACK_MONKEY_STAFF, Victory = (CHEER_MONKEY, 4),
    };

    /// <summary>
    /// At 0.55 per unit of speed, the default cap of 2 is reached at a speed of about 3.6; beyond
    /// that the clip gets no faster.
    /// </summary>
    static readonly Repertoire s_rat = new()
    {
        States = Standing(0.1f), Actions = [Clips(ATTACK_MELEE, "Attack"), Clips(SPAWN, "Spawn")],
        RunPace = 0.55f, NeedsGoal = true, Melee = Attack(0.8f), Spawn = s_soon,
    };

    /// <summary>It swims all the time.</summary>
    static readonly Repertoire s_piranha = new()
    {
        States = Standing(0.2f, "Run"), Actions = [Soft(ATTACK_MELEE, "Attack")], RunPace = 0.15f, RunPaceMost = float.MaxValue, Melee = Attack(1),
    };

    /// <summary>
    /// A StandingPace above 0 keeps it in its idle state, so it needs no clip for running. Melee =
    /// 1 is converted to a flat second, unlike Attack(1), which is the whole time between two
    /// attacks.
    /// </summary>
    static readonly Repertoire s_tentacle = new()
    {
        States = [new(IDLE, 0.2f, "Idle")], Actions = [new(ATTACK_MELEE, ["Attack", "Attack2", "Attack3"], 0.1f, 0.9f), new(SPAWN, ["Spawn"], 0.05f, 0.9f)],
        StandingPace = 1, Melee = 1,
    };

    /// <summary>
    /// Ranged is a fixed 0.2 seconds, which does not change with the rate of attack.
    /// </summary>
    static readonly Repertoire s_sentry = new()
    {
        States = [new(IDLE, 0.01f, "Idle")], Actions = [new(ATTACK_RANGED, ["Attack"], 0.01f, 0.99f)], StandingPace = 1.5f, Ranged = 0.2f,
    };

    /// <summary>
    /// Bursting out of another and an ordinary spawn share one clip. The -1 names no index, and the
    /// times differ: 0.55 seconds against a range from 0.4 to 0.7.
    /// </summary>
    static readonly Repertoire s_spider = new()
    {
        States = Standing(0.4f), Actions = [Clips(ATTACK_MELEE, "Attack"), Clips(ATTACK_RANGED, "Attack2"), Clips(FLINCH, "Flinch"), Clips(SPAWN, "Burst")],
        Melee = Attack(0.65f), Flinch = 0.2f, Spawn = s_sooner, Burst = (SPAWN, 0.55f, -1), Kin = Kin.Spider,
    };

    static readonly Repertoire s_squire = new()
    {
        States = Standing(0.2f), Actions = [Soft(ATTACK_MELEE, "Attack1", "Attack3"), new(CHEER1, ["Cheer"], 0.1f, 0.98f)],
        RunPace = 0.3f, RunPaceMost = float.MaxValue, NeedsGoal = true, Melee = Attack(1), Victory = (CHEER1, 3),
    };

    /// <summary>
    /// Skills with two clips list the charge first and the blow second, so an index of 0 means the
    /// charge and 1 the blow; keep that order when adding one. RUN2 is an extra state here, since
    /// Run keeps its default, RUN.
    /// </summary>
    static readonly Repertoire s_greenieMelee = new()
    {
        States = [.. Standing(0.4f), new(RUN2, 0.4f, "RunRanged"), new(TUTORIAL_THREAT, 0.1f, "TutorialThreat"), new(TUTORIAL_DEFEAT, 0.1f, "TutorialDefeated")],
        Actions =
        [
            new(ATTACK_MELEE, ["Attack1"], 0.3f, 0.8f), Soft(CHEER1, "Hype"), Clips(ROLL_FRONT, "DodgeRoll"), Clips(SKILL_LEAP, "Leap"), Clips(HIT, "Knocked"), Clips(DEATH, "Death"),
            Clips(SKILL_TACKLE, "TackleCharge", "TackleExecute"), Clips(SKILL_PUNCH, "PunchCharge", "PunchExecute"), Clips(SKILL_SLAM, "SlamCharge", "SlamExecute"),
            Clips(SKILL_WHIRLWIND, "WhirlwindCharge", "WhirlwindExecute"), Clips(FLINCH, "Flinch"), Clips(SPAWN, "Spawn"),
        ],
        Melee = Attack(0.85f), Flinch = 0.2f, Spawn = s_soon,
        Kin = Kin.Greenie,
        Dies = Only("GobboRoyalChampion002"), DeathDuration = 1.5f,
    };

    static readonly Repertoire s_greenieRanged = new()
    {
        States = Standing(0.2f, run: "RunRanged"), Actions = [Soft(ATTACK_RANGED, "AttackRanged")], RunPace = 0.58f, NeedsGoal = true, Ranged = Attack(0.8f),
    };

    /// <summary>
    /// "with" replaces an array as a whole and merges nothing, so each copy lists all the states
    /// and actions it needs. The pace of 0.58 and NeedsGoal carry over.
    /// </summary>
    static readonly Repertoire s_archer = s_greenieRanged with { States = Standing(0.2f), Actions = [Clips(ATTACK_RANGED, "Attack1"), Clips(HIT, "Knocked")], Ranged = 1 };
    /// <summary>
    /// Setting Ranged to null takes away the shot it would inherit. Casting plays "Attack1"
    /// instead, over the build-up of whatever skill is activated.
    /// </summary>
    static readonly Repertoire s_bomber = s_greenieRanged with { States = Standing(0.2f), Actions = [Soft(IDLE_ACT, "Attack1")], Ranged = null, Casting = IDLE_ACT };

    static readonly Repertoire s_jester = s_greenieRanged with
    {
        Prefix = "Armature|", States = Standing(0.2f), Actions = [Soft(ATTACK_RANGED, "Attack1"), Clips(FLINCH, "Flinch"), Clips(SPAWN, "Spawn")], Flinch = 0.2f, Spawn = s_soon,
    };

    /// <summary>
    /// The number becomes part of the clip names: 2 gives "Idle2", "Run2" and "Attack2". The art
    /// must have clips for each number passed in. Each call builds a new record.
    /// </summary>
    static Repertoire Totem(int heads) => s_greenieRanged with
    {
        States = Standing(0.2f, $"Idle{heads}", $"Run{heads}"), Actions = [Soft(ATTACK_MELEE, $"Attack{heads}")], Ranged = null, Melee = Attack(0.85f),
    };

    /// <summary>The king strikes from afar in his second form, and his one blow serves for both.</summary>
    static readonly Repertoire s_greenieKing = new()
    {
        States = [.. Standing(0.2f, run: "NormalRun"), new(IDLE_STAFF, 0.2f, "IdleAir"), new(RUN2, 0.2f, "RunAir"), new(PANIC, 0.2f, "RunPanic")],
        Actions = [Clips(ATTACK_RANGED, "Attack1"), Clips(FLINCH, "Flinch"), Clips(SKILL_CAST, "Hype"), Clips(DEATH, "Death")],
        RunPace = 0.58f, NeedsGoal = true, SecondForm = (IDLE_STAFF, RUN2), Melee = Attack(1), MeleeAction = ATTACK_RANGED, Ranged = Attack(0.8f), Flinch = 0.3f,
        Kin = Kin.GreenieKing, Dies = IsChampion, IsHeavy = true,
    };

    /// <summary>
    /// LancerAnimator raises its dust during the same skill that Poses turns into "ChargeRun", so a
    /// change of skill must be made in both places.
    /// </summary>
    static readonly Repertoire s_lancer = new()
    {
        States = [.. Standing(0.2f, run: "RunLancer"), new(RUN2, 0.2f, "ChargeRun")],
        Actions = [Clips(ATTACK_MELEE, "AttackLance"), Clips(SKILL_TACKLE, "ChargeBuildup"), Clips(FLINCH, "Flinch")],
        Poses = [(SkillType.RoyalGreenieVuvuziCharge, RUN2)], RunPace = 0.4f, NeedsGoal = true, Melee = Attack(0.85f), Flinch = 0.2f,
        Kin = Kin.Lancer,
    };

    /// <summary>
    /// "Walk" is its clip for RUN. Dies goes by character id, so other zombies with this
    /// repertoire, bosses among them, are gone at once.
    /// </summary>
    static readonly Repertoire s_zombie = new()
    {
        States = [.. Standing(0.2f, run: "Walk"), new(SKILL_BEAM, 0.1f, "Beam"), new(TUTORIAL_THREAT, 0.1f, "TutorialThreat"), new(TUTORIAL_DEFEAT, 0.1f, "TutorialDefeated")],
        Actions =
        [
            new(ATTACK_MELEE, ["Attack", "Attack2"], 0.05f, 0.9f), Clips(DEATH, "Death"), Clips(FLINCH, "Flinch", "Flinch2"), Clips(SKILL_SLAM, "Slam"),
            Clips(SKILL_TACKLE, "ChargeLoad", "Charging"), Clips(SKILL_LEAP, "Leap"), Clips(SKILL_CAST, "LeapBuildUp"), Clips(SKILL_PUNCH, "PunchCharge", "Punch"), Clips(SPAWN, "Spawn"),
        ],
        Poses = [(SkillType.Beam, SKILL_BEAM)], RunPace = 0.5f, Melee = Attack(0.8f), Flinch = 0.3f, Spawn = s_soon,
        Kin = Kin.Zombie,
        Dies = Only("ZombieChampion001", "ZombieChampion004", "ZombieVoidChampion002"), IsHeavy = true,
    };

    /// <summary>
    /// Dies keeps its default, which is false for everybody, so the bosses that use this record
    /// have no visible death either.
    /// </summary>
    static readonly Repertoire s_brute = new()
    {
        States = Standing(0.15f, run: "Walk"),
        Actions = [new(ATTACK_MELEE, ["Attack", "Attack2"], 0.15f), Clips(FLINCH, "Flinch1", "Flinch2"), new(SKILL_SLAM, ["Slam"], 0.15f, 0.99f), Clips(SPAWN, "Spawn")],
        RunPace = 0.45f, Melee = Attack(0.9f), Flinch = 0.3f, Spawn = s_sooner, Kin = Kin.Brute,
    };

    /// <summary>
    /// Actions and clip names cross over here: the slam plays "Attack2" and the ordinary blow
    /// "Void". There is no flinch clip, and Flinch stays 0 to match.
    /// </summary>
    static readonly Repertoire s_mummy = new()
    {
        States = Standing(0.1f), Actions = [Clips(ATTACK_MELEE, "Void"), Clips(SKILL_SLAM, "Attack2"), Clips(SKILL_TORNADO, "Summon"), Clips(DEATH, "Death")],
        RunPaceMost = float.MaxValue, Melee = Attack(0.7f), Kin = Kin.Mummy,
        Dies = IsChampion, IsHeavy = true,
    };

    /// <summary>
    /// Internal because SnakeAnimator takes it directly, not through the asset table. That class
    /// chooses RUN, BURROWED and SKILL_BEAM by itself, so these states must stay listed. RUN reuses
    /// "Idle", and DEATH reuses the clip for digging in.
    /// </summary>
    internal static readonly Repertoire Snake = new()
    {
        States = [new(IDLE, 0.2f, "Idle"), new(RUN, 0.1f, "Idle"), new(SKILL_BEAM, 0.1f, "BeamLoop"), new(BURROWED, 0.1f, "Burrowed")],
        Actions =
        [
            Soft(ATTACK_RANGED, "AttackRanged"), Soft(ATTACK_MELEE, "AttackMelee"), new(DIG_IN, ["DigIn"], 0.03f, 0.8f), new(DIG_OUT, ["DigOut"], 0.03f, 0.8f),
            Clips(DEATH, "DigIn"), Soft(SKILL_TAILSLAP, "TailAll"), Clips(DASH, "AttackRanged"),
        ],
        RunPace = 0.58f, Melee = 0.7f, Ranged = Attack(0.8f),
        Kin = Kin.Snake,
        Dies = static character => character.IsChampion || character.IsKing, IsHeavy = true,
    };
}
