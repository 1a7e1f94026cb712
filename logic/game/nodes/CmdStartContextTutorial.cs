/*
 * Counts each showing of a context tutorial, and prepares a free empowerment for one particular
 * hint.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A hint is shown because it fits.</summary>
[UnionKey(75)]
[MessagePackObject]
public class CmdStartContextTutorial : ClientInitiatedPlayerCommand
{
    const string EmpowermentHint = "CT002";

    [Key(6)] public string TutorialId { get; set; }

    protected override object InternalMutate()
    {
        var count = Player.Tutorials.CountContextTutorialTriggerCount(TutorialId) + 1;
        Player.Tutorials.ContextTutorialTriggerCounts[TutorialId] = count;
        // The new count is compared, so with a limit of 2 the second showing still grants it and
        // the third does not.
        if (TutorialId == EmpowermentHint && count <= ConfigTutorials.ContextTutorialTriggerLimits[EmpowermentHint])
            Player.Rewards.FreeRiggedItemEmpowerement = new(ItemType.UNSPECIFIED, new(10, 10));
        return null;
    }
}
