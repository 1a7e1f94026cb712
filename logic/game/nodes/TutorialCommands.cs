/*
 * Keeps the player's tutorial record in Player.Tutorials. Completed tutorials go into a set, so a
 * repeat leaves one entry, while context hints are counted per id. That count also decides whether
 * the empowerment hint still brings its free gift.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void TutorialCompleted(Player player, string tutorialId);
}

/// <summary>The player has learnt something.</summary>
[UnionKey(22)]
[MessagePackObject]
public partial class CmdCompleteTutorial : ClientInitiatedPlayerCommand
{
    [Key(6)] public string TutorialId { get; set; }

    protected override object InternalMutate()
    {
        Player.Tutorials.CompletedTutorials.Add(TutorialId);
        Track(() => TrackingEvent.CreateTutorialStepEvent(TutorialId));
        // The announcement runs only after the command is done, so it holds on to these two values
        // instead of reading the command later.
        var (player, id) = (Player, TutorialId);
        Announce(() => Binder.EventBus.TutorialCompleted(player, id));
        return null;
    }
}

/// <summary>A hint is shown because it fits.</summary>
[UnionKey(75)]
[MessagePackObject]
public class CmdStartContextTutorial : ClientInitiatedPlayerCommand
{
    const string EmpowermentHint = "CT002";

    [Key(6)] public string TutorialId { get; set; }

    protected override void Validate()
    {
        if (TutorialId == null) Refuse("No tutorial named");
    }

    protected override object InternalMutate()
    {
        var count = Player.Tutorials.CountContextTutorialTriggerCount(TutorialId) + 1;
        Player.Tutorials.ContextTutorialTriggerCounts[TutorialId] = count;
        // The count already includes this showing: with a limit of 2, the first and second give
        // the gift, the third doesn't.
        if (TutorialId == EmpowermentHint && count <= ConfigTutorials.ContextTutorialTriggerLimits[EmpowermentHint])
            Player.Rewards.FreeRiggedItemEmpowerement = new(ItemType.UNSPECIFIED, new(10, 10));
        return null;
    }
}
