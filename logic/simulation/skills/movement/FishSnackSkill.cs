using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

public static partial class FishSnackSkill
{
    const float Slack = 0.8f;

    public static ConfigSkills.FishSnack GetConfig(Character character)
    {
        var skills = ConfigSkills.Instance;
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

    /// <summary>A small fish of its own side that it can reach.</summary>
    public static Character FindFodderFish(Character character) => null;

    /// <summary>Runs after its target, pushes others aside, and shoves the target on when it has caught up.</summary>
    public static IEnumerator ChargeRoutine(Character c, ConfigSkills.FishSnack config, SkillExecutionParameters ep)
    {
        ep.Phase = 0;
        var (pushed, near) = (new HashSet<Character>(), new List<Character>(8));
        var direction = c.Facing;
        for (var elapsed = 0f; elapsed < config.ChargeDuration && c.TargetCharacter is { } target; elapsed += Time.FixedStep)
        {
            direction = PhysicsUtil.DirectionTo(c, target);
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, direction * config.ChargeSpeed, direction);
            near.Clear();
            foreach (var bystander in CurrentRoom.GetCharactersWithinRadius(c.Position, c.GetRadius() + Slack, near))
                if (bystander != c && bystander != target && pushed.Add(bystander)) AttackUtils.TryPush(bystander, c.Position, config.ChargeBystanderKnockback, Dungeon);
            if (PhysicsUtil.CharactersOverlap(c, target, Slack))
                Binder.CommandProcessor.ExecuteCharacterSpecific(target, new CmdPushCharacter(target, direction * config.ChargeSpeed, explosion: true));
            yield return Wait.FixedStep;
        }
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
    }
}
