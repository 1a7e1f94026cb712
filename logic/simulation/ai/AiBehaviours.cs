/*
 * Builds the AI for a character from its AiBehaviourType, configured by chase state, approach,
 * repositioning rule and line of sight. Create returns a new object that still has to be
 * initialized with the character. Some types also depend on Character.InDuel: the rumble bodyguard
 * guards closely in a duel and otherwise falls through to the plain support arm below it, so the
 * order of those two arms matters. Heroes have their own method, since clones and followers
 * differ. Kings and survival bosses are mostly told apart by the Form they receive, which With
 * builds from one perk.
 */
using static GameLogic.PathPlanner.ApproachVectorMethod;

namespace GameLogic;

/// <summary>Which mind belongs to which kind of character.</summary>
static class AiBehaviours
{
    /// <summary>
    /// Both are given as LeaderMaxDistance, so a bodyguard is held to a third of the distance
    /// allowed to a companion.
    /// </summary>
    const float CompanionDistance = 15, BodyguardDistance = 5;

    /// <summary>Null for who has no mind.</summary>
    public static AiBehaviour Create(Character character) => character.AiBehaviour switch
    {
        AiBehaviourType.Hero => CreateHero(character),
        AiBehaviourType.Pet => Character.InDuel
            ? new PetPvpAiBehaviour { NeedsLineOfSight = true, Approach = Flank }
            : new DefaultAiBehaviour(new PetChaseState()) { NeedsLineOfSight = true },
        AiBehaviourType.SupportBodyguard => new HeroAiBehaviour(new DefaultChaseState()) { LeaderMaxDistance = BodyguardDistance },
        AiBehaviourType.SupportSimpleWithRumbleBodyguard when Character.InDuel => new HeroAiBehaviour(new DefaultChaseState()) { LeaderMaxDistance = BodyguardDistance },
        AiBehaviourType.SupportSimple or AiBehaviourType.SupportSimpleWithRumbleBodyguard or AiBehaviourType.Tower => new DefaultAiBehaviour(),
        AiBehaviourType.SupportSwarm => new HeroAiBehaviour(new DefaultChaseState()),

        AiBehaviourType.MonsterSimple => new MonsterAiBehaviour(),
        AiBehaviourType.Bat => new MonsterAiBehaviour { Approach = Surrounding, Repositions = EverySecondStrike },
        AiBehaviourType.Craven => new MonsterAiBehaviour(),
        AiBehaviourType.Goo => new GooAiBehaviour(),
        AiBehaviourType.FishySmall => new FishyAiBehaviour(new MonsterChaseState(), isSmall: true),
        AiBehaviourType.FishyGobbler => new FishyAiBehaviour(new FishyEaterChaseState()),
        AiBehaviourType.FishyShark => new FishyAiBehaviour(new FishyEaterChaseState()),
        AiBehaviourType.Greenie => new MonsterAiBehaviour { Repositions = greenie => greenie.IsChampion && greenie.UsesRangedAttack },
        AiBehaviourType.RoyalGreenieVuvuzi => new MonsterAiBehaviour(new RoyalGreenieVuvuziChaseState()),
        AiBehaviourType.Spider => new MonsterAiBehaviour { Approach = Surrounding },
        AiBehaviourType.Zombie => new MonsterAiBehaviour(),
        AiBehaviourType.Snake => new SnakeAiBehaviour { Approach = Surrounding },

        AiBehaviourType.KingGreeny => new KingGreenyAiBehaviour(),
        AiBehaviourType.KingBeamsson => King(With(PerkType.MovementBonus, 50), repositions: true),
        AiBehaviourType.KingJinxsson => King(With(PerkType.BossAuraPoison), needsLineOfSight: true),
        AiBehaviourType.KingLantern => King(With(PerkType.BossAuraBurn), repositions: true),
        AiBehaviourType.KingOJaw => King(With(PerkType.CoreBonusAttackSpeed, 25)),
        AiBehaviourType.KingScarecrow => King(new([], SkillType.BlinkVanish)),
        AiBehaviourType.KingSpidey => King(With(PerkType.CoreBonusAttackSpeed, 25)),
        AiBehaviourType.KingWrapsson => King(With(PerkType.BossHealthRegen, 2)),
        AiBehaviourType.KingZephyr => King(With(PerkType.BossAuraFreeze), repositions: true),

        AiBehaviourType.BossSurvivalWrapsson =>
            new BossSurvivalAiBehaviour(new BossSurvivalChaseState(SkillType.GroundSlam, "SurvivalBossChampion002"), new([], SkillType.GroundSlam)),
        AiBehaviourType.BossSurvivalJinxsson => new BossSurvivalAiBehaviour(new BossSurvivalChaseState(), With(PerkType.BossAuraPoison)),
        AiBehaviourType.BossSurvivalOJaw => new BossSurvivalAiBehaviour(new BossSurvivalChaseState(), With(PerkType.BossAuraFreeze)),
        AiBehaviourType.BossSurvivalSpidey => new BossSurvivalAiBehaviour(new BossSurvivalChaseState(), With(PerkType.BossAuraBurn)),
        AiBehaviourType.BossSurvivalScarecrow => new BossSurvivalAiBehaviour(new BossSurvivalChaseState(), With(PerkType.BossAuraHarvest)),
        _ => null,
    };

    /// <summary>
    /// Decides in three steps: clone, then duellist, then follower or not. The first match wins.
    /// </summary>
    static HeroAiBehaviour CreateHero(Character character)
    {
        // Tested before the duel, so a clone keeps its leader distance and never gets the duelling
        // AI, even in a duel.
        if (character.IsClone) return new HeroAiBehaviour(new HeroChaseState()) { NeedsLineOfSight = true, LeaderMaxDistance = CompanionDistance };

        // The question depends on who asks. For a follower the duel itself decides; for a hero who
        // follows nobody InDuel is not looked at, and the duelling AI is chosen when
        // RumbleSkillsEnabled is off.
        var isDuellist = character.IsFollower ? Character.InDuel : !App.Binder.DynamicConfig.KillSwitches.RumbleSkillsEnabled;
        if (isDuellist) return new HeroPvpAiBehaviour { NeedsLineOfSight = true };
        // Left here are followers outside a duel, who get a companion's chase state and a leader
        // distance, and heroes on their own, for whom no distance is set.
        return character.IsFollower
            ? new HeroAiBehaviour(new HeroCompanionChaseState()) { NeedsLineOfSight = true, LeaderMaxDistance = CompanionDistance }
            : new HeroAiBehaviour(new HeroChaseState()) { NeedsLineOfSight = true };
    }

    /// <param name="modifier">Without one, the perk is as strong as its table has it.</param>
    static Form With(PerkType perk, int? modifier = null) => new([new(perk, modifier ?? ConfigPerks.GetBestUniqueModifier(perk), 0)]);

    /// <summary>
    /// Repositions is a rule asked about a character, so true becomes a rule that always agrees,
    /// and false leaves it null. With(PerkType.CoreBonusAttackSpeed, 25) alone gives a king with
    /// that perk, no such rule and no need for line of sight.
    /// </summary>
    static KingAiBehaviour King(Form enraged, bool repositions = false, bool needsLineOfSight = false) =>
        new(enraged) { Repositions = repositions ? static _ => true : null, NeedsLineOfSight = needsLineOfSight };

    /// <summary>
    /// True while the number of strikes so far is even: at 0 yes, at 1 no, at 2 yes. What counts as
    /// a strike depends on the bat: with a skill attack it is the activations of RollingFlame,
    /// otherwise AttackSourceCounter. A bat with a skill attack but without RollingFlame always
    /// gets false, because the skill is tested before its activations are counted.
    /// </summary>
    static bool EverySecondStrike(Character bat) => bat.UsesSkillAttack
        ? bat.HasSkill(SkillType.RollingFlame) && Binder.SkillSystem.GetNumberOfActivations(bat, SkillType.RollingFlame, sinceCooldown: false) % 2 == 0
        : bat.AttackSourceCounter % 2 == 0;
}
