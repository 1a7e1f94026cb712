/*
 * A fish hunts, holds and swallows a friendly smaller one to heal itself. PreExecute picks the
 * prey, keeps it in the execution parameters and makes both fish target each other. That mutual
 * targeting is the claim on which the rest depends: ExecuteRoutine charges and then gobbles only
 * while it lasts, and other eaters of the kind pass over a claimed fish. Cleanup gives a prey that
 * survived its layer, control and free target back.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Eats a smaller fish of its own side, and is the better for it.</summary>
[Skill(SkillType.FishSnack, SameForAll = true, Rank = 1, Needs = SkillNeeds.Cooldown)]
public static class FishSnackSkill
{
    public enum Phase { Charge = 0, Gobble = 1 }

    /// <summary>
    /// The invulnerability is short because it is renewed at every step of a hold, so it lapses by
    /// itself soon after. KingsHunger is a share of full health.
    /// </summary>
    const float SLACK_FOR_CONTACT = 0.8f, InvulnerableFor = 0.1f, KingsHunger = 0.6f;

    public static ConfigSkills.FishSnack GetConfig(Character character)
    {
        var skills = ConfigSkills.Instance;
        // Asked first, so element and rank make no difference for the shark.
        if (character.Asset == CharacterAsset.FishyShark) return skills.FishSnackShark;
        return (character.GetElement(), character.IsElite) switch
        {
            (ElementType.Fire, false) => skills.FishSnackFire,
            (ElementType.Frost, false) => skills.FishSnackFrost,
            (ElementType.Void, false) => skills.FishSnackVoid,
            (_, false) => skills.FishSnackDefault,
            (ElementType.Fire, true) => skills.FishSnackEliteFire,
            (ElementType.Frost, true) => skills.FishSnackEliteFrost,
            (ElementType.Void, true) => skills.FishSnackEliteVoid,
            _ => skills.FishSnackElite,
        };
    }

    /// <summary>The nearest small fish of its own side that it can reach. Of equals, the youngest.</summary>
    public static Character? FindFodderFish(Character eater)
    {
        var (config, nearest, least) = (GetConfig(eater), (Character)null, float.PositiveInfinity);
        foreach (var fish in CurrentRoom.ActiveCharacters)
        {
            // The eater itself, the dead, the unseen, other sides, kinds not on the menu and fish
            // already claimed are passed over.
            if (fish == eater || fish.IsDead || fish.IsInvisible || !fish.IsFriendlyTowards(eater) || !config.TargetCharacters.Contains(fish.Asset) || IsBeingEaten(fish, eater)) continue;
            var distance = PhysicsUtil.DistBetween(eater, fish);
            // Equal distance replaces the earlier find: of 4, 3 and 3, the last one wins. The
            // distance limits include their ends.
            if (distance <= least && distance >= config.MinDistanceToTargetFish && distance <= config.MaxDistanceToTargetFish) (nearest, least) = (fish, distance);
        }
        return nearest;
    }

    /// <summary>
    /// The claim is read from the fish's own target, which PreExecute points at the eater. It
    /// counts only if that eater is of the same kind as the one asking.
    /// </summary>
    static bool IsBeingEaten(Character fish, Character eater) => fish.TargetCharacter is { } other && other.IsFriendlyTowards(fish) && other.Asset == eater.Asset;

    /// <summary>Big fish eat when they are hurt.</summary>
    public static bool IsWanted(DefaultChaseState chase) => chase is FishyEaterChaseState eater
        ? eater.IsHungry()
        : chase.Character.CurrentHpNormalized <= KingsHunger && FindFodderFish(chase.Character) != null;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // Chosen afresh here, since the fish that made IsWanted say yes may have died or been
        // claimed by now.
        if (FindFodderFish(c) is not { } prey)
        {
            ep.PreExecuteFailed = true;
            return;
        }
        ep.TargetCharacter = prey;
        Aim(c, prey);
        // Without this second aim the first validity test would fail, and the skill would end with
        // nothing eaten.
        Aim(prey, c);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(prey, Vector3.Zero, PhysicsUtil.DirectionTo(prey, c));
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Taken from the parameters and not from the eater's target, which may change during the
        // hunt.
        var (prey, config) = (ep.TargetCharacter, GetConfig(c));
        var heal = c.GetMaxHp() * config.HealMultiplier;
        prey.PhysicsBody.Object.Layer = Layers.INVISIBLE;
        // The same buff object is passed in at every step of both holds, so it is renewed instead
        // of piling up.
        var shield = new Buff { Invulnerability = true, Source = new() { Object = c }, Character = prey, Ended = true };

        // The hold ends either because the charge is over or because the claim broke; the test
        // after it tells which. The charge does not report whether it touched the prey.
        yield return WhileHeld(c, prey, shield, ChargeRoutine(c, config, ep));
        if (!CheckValidTargetFish(c, prey)) yield break;

        TellMidpoint(c, SkillType.FishSnack, ep);
        yield return WhileHeld(c, prey, shield, GobbleRoutine(c, prey, config, ep));
        if (!CheckValidTargetFish(c, prey)) yield break;

        // The prey dies only once both motions have ended with the claim intact, and the healing
        // comes after that.
        Binder.DeathSystem.KillCharacter(prey, c, critted: false, instantDestruction: true, new() { SkillType = SkillType.FishSnack });
        CmdGainHp.ExecuteStatic(c, heal, silent: false);
        if (config.SelfAfflictedCondition is CharacterConditionType.Burning or CharacterConditionType.Frozen or CharacterConditionType.Poisoned)
            Affliction.StartOnSelf(config.SelfAfflictedCondition, c);
    }

    /// <summary>The prey gets its body back, unless it was eaten, and bears no grudge.</summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep)
    {
        // Does nothing for the prey if none was found or if it was eaten.
        if (ep.TargetCharacter is { IsDead: false } prey && prey != c)
        {
            prey.AssignToDefaultLayer();
            // Control goes back to the prey's own mind unless a skill is still moving it.
            prey.ExternallyControlled = prey.IsMovedBySkill;
            // A target that the prey has taken since then is left alone.
            if (prey.TargetCharacter == c) Aim(prey, null);
        }
        Stand(c);
        Aim(c, null);
    }

    /// <summary>
    /// The claim must hold from both ends. A prey that dies, changes sides or turns to another
    /// target breaks it.
    /// </summary>
    static bool CheckValidTargetFish(Character c, Character prey) =>
        c.TargetCharacter == prey && prey is { IsDead: false } && prey.TargetCharacter == c && prey.IsFriendlyTowards(c);

    /// <summary>Goes on with a motion for as long as the prey has eyes for nobody else. Nothing can hurt it meanwhile.</summary>
    static IEnumerator WhileHeld(Character c, Character prey, Buff shield, IEnumerator motion)
    {
        // The claim is tested before the motion advances, so a broken hold does not move anybody
        // one step further.
        while (CheckValidTargetFish(c, prey) && motion.MoveNext())
        {
            // Left to its own mind, it would look for an enemy at once.
            prey.ExternallyControlled = true;
            Binder.BuffSystem.StartOrRefreshBuff(shield, InvulnerableFor);
            // Passes on whatever the inner motion waits for, so the motion keeps its own timing.
            yield return motion.Current;
        }
    }

    /// <summary>Runs after its target, pushes others aside, and shoves the target on when it has caught up.</summary>
    public static IEnumerator ChargeRoutine(Character c, ConfigSkills.FishSnack config, SkillExecutionParameters ep)
    {
        ep.Phase = (int)Phase.Charge;
        // One set makes sure that a bystander is pushed once per charge, while the list is only a
        // buffer reused at each step.
        var (pushed, near) = (new HashSet<Character>(), new List<Character>(8));
        // Gives the stop at the end a facing even if the loop does not run once.
        var direction = c.Facing;
        for (var elapsed = 0f; elapsed < config.ChargeDuration && c.TargetCharacter is { } target; elapsed += Time.FixedStep)
        {
            // Worked out anew at each step, so the eater follows a target that moves, until time
            // runs out or the target is gone.
            direction = PhysicsUtil.DirectionTo(c, target);
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, direction * config.ChargeSpeed, direction);
            near.Clear();
            foreach (var bystander in CurrentRoom.GetCharactersWithinRadius(c.Position, c.GetRadius() + SLACK_FOR_CONTACT, near))
                if (bystander != c && bystander != target && pushed.Add(bystander)) AttackUtils.TryPush(bystander, c.Position, config.ChargeBystanderKnockback, Dungeon);
            // Within the slack the target is shoved on at the eater's own speed and in its
            // direction.
            if (PhysicsUtil.CharactersOverlap(c, target, SLACK_FOR_CONTACT))
                Binder.CommandProcessor.ExecuteCharacterSpecific(target, new CmdPushCharacter(target, direction * config.ChargeSpeed, explosion: true));
            yield return Wait.FixedStep;
        }
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
    }

    /// <summary>Draws the prey into its mouth.</summary>
    static IEnumerator GobbleRoutine(Character c, Character prey, ConfigSkills.FishSnack config, SkillExecutionParameters ep)
    {
        ep.Phase = (int)Phase.Gobble;
        // Shoves left over from the charge would work against the positions set below.
        prey.PhysicsBody.StopPushes();
        // The mouth is where the eater stands now; the end point does not move with it later.
        var (start, end) = (prey.Position, c.Position);
        // A wait of zero skips the loop, and with it the division by that wait.
        for (var left = config.GobbleWaitTime; left > 0;)
        {
            // Lowered before use, so that the last step reaches the end. With a wait of 0.05 and
            // steps of 0.02, progress is 0.4, 0.8 and then 1.2, which is clamped to 1.
            left -= Time.FixedStep;
            prey.PhysicsBody.Tm.Position = Vector3.Lerp(start, end, MathUtil.Clamp01(1 - left / config.GobbleWaitTime));
            yield return Wait.FixedStep;
        }
    }
}
