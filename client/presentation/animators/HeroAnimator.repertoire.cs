/*
 * Lists the clips by which the hero acts: each state with its fade and clip name, and each action
 * with its clips, its fade and the share of its time after which it ends. The two small helpers
 * shorten the entries for actions that have a single clip or that go through their clips in order.
 * The remaining entries call the record's constructor directly and keep its random choice among
 * several clips. The table is built once, when the class is initialized, and all heroes share it,
 * so nothing that belongs to one character may be kept in it.
 */
using static View.ClipAnimator.Action;
using static View.ClipAnimator.State;

namespace View;

partial class HeroAnimator
{
    const Action NONE_ACTION = Action.NONE;

    /// <summary>
    /// Its default fade of 0.01 is shorter than the 0.05 of ActionClips itself, so replacing a call
    /// by a bare constructor changes the blend unless the fade is written out. A named end leaves
    /// the fade alone: One(ATTACK_MELEE_CRIT, "AttackCrit", end: 0.98f) gives a fade of 0.01 and an
    /// end of 0.98.
    /// </summary>
    static ActionClips One(Action action, string name, float fade = 0.01f, float end = 0.95f) => new(action, [name], fade, end);
    /// <summary>
    /// Sets Sequential in place of the record's default, Random, so the order of the names counts
    /// here. The names are a params array and must come last, which is why fade and end have no
    /// defaults and are written out in each call.
    /// </summary>
    static ActionClips InTurn(Action action, float fade, float end, params string[] names) => new(action, names, fade, end, Playback.Sequential);

    /// <summary>
    /// The prefix goes before each name, so "Stance" stands for the clip "Armature|Stance". Several
    /// states may share a clip and differ in fade alone: IDLE takes 0.15 to blend into "Stance",
    /// IDLE_FISTS 0.05. FROSTFALL is the one locked action, so no other may break it off before its
    /// end. Members not set here keep the defaults of Repertoire; Melee and Ranged, for instance,
    /// stay null.
    /// </summary>
    static readonly Repertoire s_repertoire = new()
    {
        Prefix = "Armature|",
        States =
        [
            new(IDLE, 0.15f, "Stance"), new(IDLE_FISTS, 0.05f, "Stance"), new(IDLE_BLUNT, 0.05f, "StanceBlunt"), new(IDLE_CANNON_STANCE, 0.05f, "StanceCannon"),
            new(IDLE_STAFF, 0.05f, "Stance"), new(IDLE_PISTOL, 0.05f, "StancePistol"), new(IDLE_PISTOL_MENU, 0.05f, "IdlePistol"), new(IDLE_MENU, 0.05f, "Idle"),
            new(IDLE_CANNON, 0.15f, "IdleCannonMenu"), new(RUN, 0.05f, "Run"), new(RUN_CANNON, 0.05f, "RunCannon"), new(RUN_FEMALE, 0.05f, "RunF"),
            new(RUN_FISTS, 0.05f, "RunFists"), new(RUN_FISTS_FEMALE, 0.05f, "RunFistsF"), new(RUN_BLUNT, 0.15f, "RunBlunt"), new(RUN_BLUNT_FEMALE, 0.15f, "RunBluntF"),
            new(RUN_PISTOL, 0.05f, "RunPistol"), new(RUN_STAFF, 0.05f, "RunStaff"), new(RUN_STAFF_FEMALE, 0.05f, "RunStaffF"), new(RUN_SWORD, 0.05f, "RunSword"),
            new(RUN_SWORD_FEMALE, 0.05f, "RunSwordF"), new(RUN_MONKEY, 0.05f, "RunMonkey"), new(SKILL_BEAM, 0.02f, "Beam"), new(SKILL_LIFEDRAIN, 0.02f, "ShadowLeash"),
            new(SKILL_LIFEDRAIN_FULLHP, 0.2f, "ShadowLeashFull"), new(SKILL_FLAMEBREATH, 0.2f, "FlameBreath"), new(STUNNED, 0.2f, "StunFlail"),
            new(EXPRESSION_DISGUST, 0.2f, "ExpressionDisgust"), new(EXPRESSION_EXCITEMENT, 0.2f, "ExpressionExcitement"), new(EXPRESSION_IDEA, 0.2f, "ExpressionIdea"),
            new(EXPRESSION_POWER, 0.2f, "ExpressionPower"), new(EXPRESSION_TOADVENTURE, 0.2f, "ExpressionToAdventure"), new(EXPRESSION_WOW, 0.2f, "ExpressionWow"),
            new(DEFEATED, 0.2f, "Defeated"), new(VICTORY, 0.2f, "Victory"),
        ],
        Actions =
        [
            new(ATTACK_MELEE, ["Attack1", "Attack2", "Attack3", "Attack4"], 0.1f, 0.8f), One(ATTACK_MELEE_CRIT, "AttackCrit", end: 0.98f),
            InTurn(ATTACK_AXE, 0.02f, 0.95f, "AttackAxe1", "AttackAxe2"), One(ATTACK_RANGED, "AttackRanged"), One(ATTACK_CANNON, "AttackCannon"),
            InTurn(ATTACK_STAFF, 0.02f, 0.95f, "AttackRanged", "AttackRanged2"), InTurn(ATTACK_SWORD, 0.02f, 0.95f, "AttackSword1", "AttackSword2"),
            new(ATTACK_LANCE, ["AttackLance1", "AttackLance2"], 0.02f), One(ATTACK_DISC_CRIT, "AttackLanceCrit", 0.02f), One(ATTACK_DISC, "AttackLance1", 0.02f),
            One(ATTACK_LANCE_CRIT, "AttackLanceCrit", 0.02f), One(ATTACK_LANCE_NEAR, "AttackLance3", 0.02f), InTurn(ATTACK_BLUNT, 0.05f, 0.95f, "AttackBlunt1", "AttackBlunt2"),
            One(ATTACK_BLUNT_CRIT, "AttackBlunt4", end: 0.98f), InTurn(ATTACK_FIST, 0.05f, 0.98f, "AttackFist1", "AttackFist2"), One(ATTACK_FIST_CRIT, "AttackFistCrit", end: 0.98f),
            InTurn(ATTACK_PISTOL, 0.02f, 0.95f, "AttackPistol1", "AttackPistol2"), One(ATTACK_PISTOL_CRIT, "AttackPistolCrit", 0.02f),
            One(AUTO_DASH, "Autodash", end: 0.98f), One(AUTO_DASH_WITH_ATTACK, "AutodashAttack", end: 0.98f),
            One(EQUIP_ARMOR, "EquipArmor", end: 0.98f), One(EQUIP_BACK, "EquipBack", end: 0.98f), One(EQUIP_BOOTS, "EquipBoots", end: 0.98f),
            One(EQUIP_GLOVES, "EquipGloves", end: 0.98f), One(EQUIP_HELMET, "EquipHelmet", end: 0.98f), One(EQUIP_WEAPON, "EquipWeapon", end: 0.98f),
            One(SKILL_LEAP, "Leap"), One(SKILL_CAST, "Cast", end: 0.99f), One(SKILL_ARCINGBLAST, "ArcingBlast", end: 0.99f), One(DEATH, "Death", 0.03f, 0.8f),
            new(CHEER_RANDOM, ["Cheer", "Cheer2", "Cheer3", "Cheer4", "Cheer5", "Cheer6", "Cheer7", "Cheer8"], 0.1f, 0.98f),
            One(CHEER1, "Cheer", 0.1f, 0.98f), One(CHEER2, "Cheer2", 0.1f, 0.98f), One(CHEER3, "Cheer3", 0.1f, 0.98f), new(FLINCH, ["Flinch1", "Flinch2"], 0.1f, 0.8f),
            new(FROSTFALL, ["FrostfallUp", "FrostfallDown"], 0.01f, IsLocked: true), new(HOWLING_CLEAVE, ["HowlingCleaveLeft", "HowlingCleaveRight"], 0.01f),
            One(SKILL_FIERYNOVA, "FieryNova"), One(ROLL_FRONT, "RollFront", 0.1f, 0.666f), One(SKILL_COMMAND, "Command"), One(SKILL_HOOK, "AttackHarpoon", 0.02f),
            One(SKILL_ROAR, "Roar"), One(SKILL_SLAM, "Slam"), One(SKILL_SHIELDBASH, "CastBlast"), One(SKILL_SHIELDTHROW, "ShieldThrow"),
            new(SKILL_SHIFT, ["Voidwalk", "VoidwalkLaunch"], 0.01f, 0.98f), One(SKILL_TACKLE, "Tackle", 0.1f, 0.8f), One(SKILL_THUNDER, "CastThunder", end: 0.98f),
            One(SKILL_TORNADO, "CastTornado", end: 0.98f), One(SKILL_TURRET, "CastTurret", end: 0.98f), One(SKILL_WHIRLWIND, "Whirlwind", end: 0.75f), One(SWITCH_IN, "SwitchIn"),
            One(THOUSAND_STABS, "AttackLanceStabs"), One(THROW, "Throw"), new(ATTACK_MONKEY_STAFF, ["AttackMonkey", "AttackMonkey2"], 0.02f, 0.8f),
            One(ATTACK_MONKEY_STAFF_CRIT, "AttackMonkeyCrit", 0.1f, 0.8f), One(CHEER_MONKEY, "TauntMonkey", 0.3f, 0.98f),
        ],
        Flinch = 0.2f,
        Kin = Kin.Hero,
    };
}
