using System.Collections;

namespace GameLogic;

static partial class Binder
{
    /// <summary>Null where nobody watches.</summary>
    public static IRunShow RunShow { get; set; }
}

/// <summary>What a player sees between the phases of a run. The run waits for it.</summary>
public interface IRunShow
{
    /// <summary>What is being shown ends at once, for something else follows.</summary>
    void Abort();

    /// <summary>Hides the place where the player is, which is taken down then, and shows the next one when it stands.</summary>
    IEnumerator LeavePlace();
    IEnumerator EnterPlace();

    /// <summary>Before and after a run is taken down, with which no other follows. Null is one that never began.</summary>
    IEnumerator End(ActiveDungeon dungeon);
    IEnumerator GoHome(ActiveDungeon? dungeon);

    /// <summary>Between two fights, while the heroes gather their strength.</summary>
    IEnumerator Rest();

    /// <summary>Before the first blow in each room.</summary>
    IEnumerator BeginFight(ActiveDungeon dungeon);
    IEnumerator MeetBoss(ActiveDungeon dungeon);
    IEnumerator LeaveWildBoss(ActiveDungeon dungeon);
    IEnumerator Win(ActiveDungeon dungeon);
    IEnumerator LeaveRoom(ActiveDungeon dungeon);
    IEnumerator EnterRoom(ActiveDungeon dungeon);
    IEnumerator Lose(ActiveDungeon dungeon);

    /// <summary>The hero has fallen, and a power of his own will raise him.</summary>
    IEnumerator AwaitRevival();

    /// <summary>Before and after the floor is laid out anew for another try.</summary>
    IEnumerator LeaveFloor();
    IEnumerator ReenterFloor();

    /// <summary>After a defeat: the player paid, and his hero gets up where he fell.</summary>
    bool Revives { get; }
}
