/*
 * Adds the tutorial's id to the player's completed tutorials, then announces it on the event bus.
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
public class CmdCompleteTutorial : ClientInitiatedPlayerCommand
{
    [Key(6)] public string TutorialId { get; set; }

    protected override object InternalMutate()
    {
        Player.Tutorials.CompletedTutorials.Add(TutorialId);
        // The announcement holds these two locals, so it doesn't keep the command alive.
        var (player, id) = (Player, TutorialId);
        Announce(() => Binder.EventBus.TutorialCompleted(player, id));
        return null;
    }
}
