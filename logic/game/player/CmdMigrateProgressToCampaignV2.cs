using MessagePack;

namespace GameLogic;

/// <summary>
/// Gives players of the old campaign map their place on the new one, once: as far as the power of their best hero would
/// have brought them.
/// </summary>
[UnionKey(132)]
[MessagePackObject]
public class CmdMigrateProgressToCampaignV2 : ClientInitiatedPlayerCommand
{
    /// <summary>The power below which a hero begins in act 1, 2, 3 and so on.</summary>
    static readonly int[] s_powers =
        [10, 18, 28, 40, 54, 70, 88, 108, 130, 148, 164, 182, 200, 220, 240, 258, 272, 288, 306, 322, 332, 352, 368, 382, 400, 420, 442];

    protected override object InternalMutate()
    {
        if (!IsDue()) return null;

        var power = Player.Characters.Instances.Select(hero => hero.GetPower(-1)).DefaultIfEmpty().Max();
        if (power == 0) return null;

        var target = Player.CampaignV2.GetNode(GetTargetNodeId(power));
        foreach (var act in Player.CampaignV2.Acts.Where(act => !act.IsLost))
        {
            CmdUnlockCampaignAct.Mutate(act);
            if (CompletePath(act, target)) break;
        }
        foreach (var act in Player.CampaignV2.Acts.Where(act => act.CanBeUnlocked(Player))) CmdUnlockCampaignAct.Mutate(act);
        return null;
    }

    public static string GetTargetNodeId(int highestPower) => $"C_D1_A{1 + s_powers.Count(power => power <= highestPower)}_N1";

    bool IsDue() =>
        Player.Campaign is { HighestActNumber: > 0 } old && old.GetHighestCompletedAct(1) > 0
        && Player.CampaignV2 is { HighestActNumber: > 0 } now && now.GetHighestCompletedAct(1) == 0;

    /// <summary>Answers whether the target lies in this act.</summary>
    static bool CompletePath(CampaignActInstance act, CampaignDungeonNode target)
    {
        for (var node = act.GetStartingNode(); node != null; node = act.GetNextPrimaryNode(node))
        {
            if (node == target && node.GetFloorCount() > 1)
            {
                Complete(node.FloorInstances[0]);
                (node.Inspected, node.Locked) = (true, false);
                return true;
            }
            Complete(node, node == target);
            foreach (var child in node.Template.ChildNodes.Where(child => !child.IsPrimaryNode)) CompleteNode(act, act.GetNode(child), target);
            if (node == target) return true;
        }
        return false;
    }

    /// <summary>Side branches are done with all that lies behind them.</summary>
    static void CompleteNode(CampaignActInstance act, CampaignDungeonNode node, CampaignDungeonNode target)
    {
        Complete(node, node == target);
        foreach (var child in node.Template.ChildNodes) CompleteNode(act, act.GetNode(child), target);
    }

    static void Complete(CampaignDungeonNode node, bool onlyFirstFloor)
    {
        (node.Locked, node.Inspected, node.AttemptCount, node.CompletionCount) = (false, true, 1, 1);
        foreach (var floor in onlyFirstFloor ? node.FloorInstances.Take(1) : node.FloorInstances) Complete(floor);
    }

    static void Complete(DungeonFloorInstance floor) => (floor.Completed, floor.BossChallenged) = (true, true);
}
