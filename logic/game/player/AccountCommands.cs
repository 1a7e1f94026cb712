/*
 * Changes account details and settings of the player through small commands. Those started by the
 * client keep a name, a preference or a device quality, report a rating, or ask for deletion of
 * the account. The deletion requests leave the player as he is; his deletion status is written by
 * SiCmdAccountDeletionStatusChange, which the server starts.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void PlayerRenamed();
}

[UnionKey(39)]
[MessagePackObject]
public class CmdRenamePlayer : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// The base command uses keys 0 to 5, so a command's own data begins at 6.
    /// </summary>
    [Key(6)] public string NewName { get; set; }

    protected override void Validate()
    {
        if (!InputValidationUtil.ValidateFullUsername(NewName)) Refuse("New name is not valid");
        // The filter is asked for "en" whatever language the player uses.
        if (!Sc.ProfanityFilter.IsWordOk("en", NewName)) Refuse("New name did not pass profanity filter");
    }

    protected override object InternalMutate()
    {
        Player.Name = NewName;
        Player.RenameCount++;
        Announce(Binder.EventBus.PlayerRenamed);
        return null;
    }
}

/// <summary>Switches between runs that go on by themselves and runs that end.</summary>
[UnionKey(74)]
[MessagePackObject]
public class CmdToggleTorvaneMode : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        // Flips the stored value and carries no wanted state, so two of these commands cancel out.
        Player.Preferences.TorvaneModeDisabled = !Player.Preferences.TorvaneModeDisabled;
        return null;
    }
}

[UnionKey(127)]
[MessagePackObject]
public class CmdSetDeviceQualityId : ClientInitiatedPlayerCommand
{
    [Key(6)] public string DeviceQualityId { get; set; }

    protected override object InternalMutate()
    {
        Player.DeviceQualityId = DeviceQualityId;
        return null;
    }
}

/// <summary>Tells the server alone, like the requests about the deletion of the account.</summary>
[UnionKey(124)]
[MessagePackObject]
public class CmdReportGameRated : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        Track(TrackingEvent.CreateGameRatedEvent);
        return null;
    }
}

[UnionKey(147)]
[MessagePackObject]
public class CmdRequestAccountDeletion : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// Returning null is needed even though nothing changes: the inherited InternalMutate throws,
    /// and the command would fail.
    /// </summary>
    protected override object InternalMutate() => null;
}

[UnionKey(148)]
[MessagePackObject]
public class CmdCancelAccountDeletion : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate() => null;
}

[UnionKey(28)]
[MessagePackObject]
public class SiCmdAccountDeletionStatusChange : ServerInitiatedPlayerCommand
{
    [Key(8)] public bool Status { get; set; }
    [Key(9)] public int RequestID { get; set; }
    [Key(10)] public DateTime Date { get; set; }

    protected override object InternalMutate()
    {
        // Replaces the whole status, so nothing of an earlier request remains.
        Player.AccountDeletion = new() { DeletionStatus = Status, RequestID = RequestID, RequestDate = Date };
        return null;
    }
}

/// <summary>
/// MessagePack finds the values by key number, so the numbers must stay as they are for data
/// already written.
/// </summary>
[MessagePackObject]
public class AccountDeletionStatus
{
    [Key(0)] public bool DeletionStatus { get; set; }
    [Key(1)] public int RequestID { get; set; }
    [Key(2)] public DateTime RequestDate { get; set; }
}
