/*
 * Lists, for each kind of monster, the skills it may want and when. A wish names a skill, the
 * needs that must be met and, where these are not enough, a test on the current chase, such as
 * distance, health or a roll of chance. Wishes that more than one kind has stand in the s_ fields.
 * Some tests do more than look: DashTogether sends other monsters off, so a test should be run
 * only when a yes will be acted on.
 */
using static GameLogic.SkillNeeds;

namespace GameLogic;

/// <summary>The skills that each kind of monster likes, the dearest first.</summary>
static class MonsterWishes
{
    /// <summary>
    /// Always leaves out the cooldown, so such a wish can come up while the skill still cools down.
    /// WithoutTarget leaves out the target, so its test must not read one.
    /// </summary>
    const SkillNeeds WithoutTarget = Skill | Cooldown, Always = Skill | Target;
    const int BeamEveryNthAttack = 3, BeamChance = 50, CravenDashPartners = 2;

    /// <summary>
    /// These fields must stay above the lists that use them: static fields are set in the order of
    /// the text, and a list built earlier would hold empty entries.
    /// </summary>
    static readonly SkillWish s_beam = new(SkillType.Beam, Always, chase => chase.IsTurnedToTarget && chase.DistanceToTarget < Beam(chase).MaxRange);
    static readonly SkillWish s_blinkVanish = new(SkillType.BlinkVanish, All, chase => chase.HasAllies);
    static readonly SkillWish s_blink = new(SkillType.Blink, All, chase => chase.HasAllies);
    static readonly SkillWish s_iceBlast = new(SkillType.IceBlast, All, chase => chase.DistanceToTarget <= chase.Config<ConfigSkills.IceBlast>(SkillType.IceBlast).Range);
    static readonly SkillWish s_nova = new(SkillType.DeepSeaNova, All, chase => chase.DistanceToTarget <= chase.Config<ConfigSkills.DeepSeaNova>(SkillType.DeepSeaNova).Radius);
    /// <summary>
    /// Reads TargetCharacter without a null check, so it depends on the needs to assure a target.
    /// </summary>
    static readonly SkillWish s_fishPunch = new(SkillType.FishPunch, All,
        chase => chase.Character.TargetCharacter.IsHero && chase.DistanceToTarget <= chase.Config<ConfigSkills.FishPunch>(SkillType.FishPunch).Range);
    /// <summary>
    /// The distance is tested first, so no chance is rolled for a target out of range.
    /// </summary>
    static readonly SkillWish s_web = new(SkillType.SpiderWeb, All,
        chase => chase.DistanceToTarget <= chase.Config<ConfigSkills.SpiderWeb>(SkillType.SpiderWeb).TriggerRange && chase.ProcSkillExecution(SkillType.SpiderWeb, 25));
    static readonly SkillWish s_spiderLeap = new(SkillType.Leap, All, chase => chase.DistanceToTarget <= 5 && chase.ProcSkillExecution(SkillType.Leap, 50));

    static ConfigSkills.Beam Beam(DefaultChaseState chase) => chase.Config<ConfigSkills.Beam>(SkillType.Beam);
    static bool IsInRange(DefaultChaseState chase) => chase.Sensors.WithinAttackDistanceOfTargetCharacter;

    /// <summary>
    /// A bat holds back its dash while a friend in the room is executing a skill, whichever skill
    /// that is.
    /// </summary>
    public static readonly SkillWish[] Bat =
    [
        new(SkillType.BatDash, All, chase => Binder.GameState.ActiveDungeon.ActiveRoom.CountFriendlyCharactersExecutingSkill(chase.Character) == 0
            && chase.DistanceToTarget < chase.Config<ConfigSkills.BatDash>(SkillType.BatDash).TriggerRange),
        s_iceBlast,
        s_blink,
    ];

    /// <summary>
    /// The beam has four hurdles: facing the target, an attack counter divisible by 3 (0, 3, 6),
    /// the roll, and the range. The roll is made anew whenever the test runs with the first two
    /// met.
    /// </summary>
    public static readonly SkillWish[] Craven =
    [
        new(SkillType.CravenDash, All, DashTogether),
        new(SkillType.CravenCleave, Always, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.CravenCleave>(SkillType.CravenCleave).Range),
        new(SkillType.Beam, Always, chase => chase.IsTurnedToTarget && chase.Character.AttackSourceCounter % BeamEveryNthAttack == 0 && WantsToBeam()
            && chase.DistanceToTarget < Beam(chase).MaxRange),
        s_blinkVanish,
    ];

    public static readonly SkillWish[] FishyGobbler =
    [
        new(SkillType.Implosion, All, chase => chase.DistanceToTarget <= chase.Config<ConfigSkills.Implosion>(SkillType.Implosion).Radius),
        s_fishPunch,
        s_iceBlast,
        new(SkillType.FlameBreath, All, chase =>
            chase.IsTurnedToTarget && chase.DistanceToTarget < chase.Config<ConfigSkills.FlameBreath>(SkillType.FlameBreath).ProjectileDistanceTraveled.Sample(0.5f)),
    ];

    public static readonly SkillWish[] FishyShark = [s_fishPunch];

    /// <summary>
    /// The var pattern matches whatever it gets; it is there to name the config, which is used
    /// twice. The chance is rolled only once health is at or under the threshold.
    /// </summary>
    public static readonly SkillWish[] Goo =
    [
        new(SkillType.GooSplit, WithoutTarget, chase => chase.Config<ConfigSkills.GooSplit>(SkillType.GooSplit) is var split
            && chase.Character.CurrentHpNormalized <= split.HealthThreshold && chase.ProcSkillExecution(SkillType.GooSplit, split.ProcChance)),
        s_blinkVanish,
    ];

    /// <summary>
    /// The bomb and the power shot have no test, so their needs alone decide. The leap wants a
    /// distance from 4 to 5, both included: 3.9 is too near.
    /// </summary>
    public static readonly SkillWish[] Greenie =
    [
        new(SkillType.FuseBomb, All),
        new(SkillType.PowerShot, All),
        new(SkillType.Whirlwind, All, IsInRange),
        new(SkillType.Punch, All, IsInRange),
        new(SkillType.Leap, All, chase => chase.DistanceToTarget is >= 4 and <= 5 && chase.ProcSkillExecution(SkillType.Leap, 50)),
        new(SkillType.Roll, All, chase => IsInRange(chase) && chase.ProcSkillExecution(SkillType.Roll, chase.Character.IsChampion ? 100 : 33)),
        new(SkillType.Blast, All, IsInRange),
    ];

    public static readonly SkillWish[] KingBeamsson = [s_beam];
    /// <summary>
    /// KingGreenyAiBehaviour gives this skill with his passive form and takes it away with it.
    /// </summary>
    public static readonly SkillWish[] KingGreeny = [new(SkillType.Hype, WithoutTarget)];
    public static readonly SkillWish[] KingJinxsson =
    [
        new(SkillType.ZombieDash, All,
            chase => chase.Sensors.CanStrikeTarget && chase.Config<ConfigSkills.ZombieDash>(SkillType.ZombieDash).TriggerRange.ValueWithinMinMaxRange(chase.DistanceToTarget)),
    ];
    public static readonly SkillWish[] KingLantern = [s_beam];
    /// <summary>
    /// The snack needs a fish to eat instead of a target, and health at or under 0.6.
    /// </summary>
    public static readonly SkillWish[] KingOJaw =
    [
        new(SkillType.FishSnack, WithoutTarget, chase => chase.Character.CurrentHpNormalized <= 0.6f && FishSnackSkill.FindFodderFish(chase.Character) != null),
        s_fishPunch,
    ];
    public static readonly SkillWish[] KingScarecrow = [s_blinkVanish];
    public static readonly SkillWish[] KingSpidey = [s_web, s_spiderLeap];
    /// <summary>
    /// The sandstorm waits for half the way that its child tornadoes travel: if that is 10, the
    /// target must be nearer than 5.
    /// </summary>
    public static readonly SkillWish[] KingWrapsson =
    [
        new(SkillType.GroundSlam, All, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.GroundSlam>(SkillType.GroundSlam).TriggerRange),
        new(SkillType.Sandstorm, All, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.Sandstorm>(SkillType.Sandstorm).ChildTornadoMoveDistance * 0.5f),
    ];
    public static readonly SkillWish[] KingZephyr =
    [
        new(SkillType.Lift, All, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.Lift>(SkillType.Lift).Radius),
        s_beam,
    ];

    /// <summary>
    /// Vanishing has its own test instead of s_blinkVanish: it hangs on the perk and on low health,
    /// not on allies. With a threshold of 25 and a maximum of 400, the snake vanishes below 100.
    /// Its beam, unlike s_beam, does not ask whether it has turned to the target.
    /// </summary>
    public static readonly SkillWish[] Snake =
    [
        new(SkillType.TailSlap, All, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.TailSlap>(SkillType.TailSlap).MaxRange),
        new(SkillType.Beam, All, chase => chase.DistanceToTarget < Beam(chase).MaxRange),
        s_nova,
        new(SkillType.BlinkVanish, All, chase => chase.Character.Has(PerkType.RegroupBlink)
            && chase.Character.CurrentHp < chase.Character.GetMaxHp() * ConfigPerks.RegroupBlink.HealthPctThreshold * 0.01),
        new(SkillType.MeleeHit, All, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.MeleeHit>(SkillType.MeleeHit).RangeActivate),
    ];

    public static readonly SkillWish[] Spider = [s_web, s_spiderLeap, s_blink, s_blinkVanish];

    /// <summary>
    /// The dash closes a gap: the line of sight must be free and the target still outside attack
    /// range, besides lying between the limits of the trigger range.
    /// </summary>
    public static readonly SkillWish[] Zombie =
    [
        new(SkillType.ZombieDash, All, chase => PhysicsUtil.LineOfSightCharacterToCharacter(chase.Character, chase.Character.TargetCharacter)
            && !Room.CharacterWithinAttackRange(chase.Character, chase.Character.TargetCharacter)
            && chase.Config<ConfigSkills.ZombieDash>(SkillType.ZombieDash).TriggerRange.ValueWithinMinMaxRange(chase.DistanceToTarget)),
        new(SkillType.GroundSlam, All, chase => chase.DistanceToTarget <= chase.Config<ConfigSkills.GroundSlam>(SkillType.GroundSlam).TriggerRange),
        new(SkillType.BossBackLeap, All, IsInRange),
        new(SkillType.Punch, All, IsInRange),
        s_nova,
        new(SkillType.Torchform, All),
    ];

    /// <summary>
    /// The chance is 50 without the modifier; a multiplier of 1.5 would make it 75.
    /// </summary>
    static bool WantsToBeam() => MathUtil.Proc0100(
        BeamChance * (Binder.GameState.ActiveDungeon.HasDungeonModifier(DungeonModifierType.Paranormal) ? ConfigDungeonModifiers.Paranormal.MonsterAbilityUsageChanceMultiplier : 1),
        Binder.EngineRandom);

    /// <summary>A craven dashes only when two others dash with him.</summary>
    static bool DashTogether(DefaultChaseState chase)
    {
        // A yes has effects: the partners are sent off from here, while the craven who asked gets
        // his own dash through the wish that this test belongs to.
        var (craven, target) = (chase.Character, chase.Character.TargetCharacter);
        var range = chase.Config<ConfigSkills.CravenDash>(SkillType.CravenDash).TriggerRange;
        // Leaves before a list is borrowed, so nothing has to go back to the pool.
        if (chase.DistanceToTarget > range) return false;

        var partners = ListPool<Character>.Get();
        // A partner is a living friend of the same kind, not busy, with the dash ready and the
        // target within the same range. The craven himself is left out, so the count is of others.
        foreach (var other in Binder.GameState.ActiveDungeon.ActiveRoom.ActiveCharacters)
            if (other != craven && other != target && !other.IsDead && other.Asset == craven.Asset && other.IsFriendlyTowards(craven) && other.HasSkill(SkillType.CravenDash)
                && !other.IsExecutingSkill() && !Binder.SkillSystem.IsSkillOnCooldown(other, SkillType.CravenDash) && PhysicsUtil.DistBetween(other, target) <= range) partners.Add(other);
        // With one partner nothing happens; with 2 or more the whole list dashes, not just two.
        var isEnough = partners.Count >= CravenDashPartners;
        if (isEnough)
            foreach (var partner in partners)
            {
                // The target is set before the dash, since a partner may have been after somebody
                // else.
                CmdSetCharacterTarget.ExecuteStatic(partner, target, Vector3.Zero);
                Binder.SkillSystem.ActivateSkill(partner, new() { SkillType = SkillType.CravenDash });
            }
        ListPool<Character>.Return(partners);
        return isEnough;
    }
}
