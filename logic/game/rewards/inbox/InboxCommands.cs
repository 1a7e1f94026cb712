/*
 * Fills the player's inbox from the server and records what the player does with it. The SiCmd
 * commands refuse a null payload, add it to its list in Player.Inbox and then trim that list to
 * its limit. The Cmd commands address a message by its index, which Validate checks before
 * InternalMutate uses it directly. Claiming also marks the message, so that its rewards are given
 * once.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(8)]
[MessagePackObject]
public class SiCmdReceiveDeveloperMessage : ServerInitiatedPlayerCommand
{
    public const int MaxDeveloperMessages = 15;

    [Key(8)] public string LocalizedTitle { get; set; }
    [Key(9)] public string LocalizedText { get; set; }
    [Key(10)] public SpriteAtlasEntry ImageSprite { get; set; }
    [Key(11)] public List<RewardBlueprint> RewardBlueprints { get; set; }
    [Key(12)] public string AvatarId { get; set; }
    [Key(13)] public string ItemId { get; set; }

    /// <summary>All that counts; the fields above are those of older servers.</summary>
    [Key(14)] public DeveloperMessage DeveloperMessage { get; set; }

    protected override void Validate()
    {
        if (DeveloperMessage == null) Refuse("Cannot process null DeveloperMessage");
    }

    protected override object InternalMutate()
    {
        // A message without a time of its own takes that of the command.
        if (DeveloperMessage.Timestamp == 0) DeveloperMessage.Timestamp = Timestamp;
        Player.Inbox.DeveloperMessages.Add(DeveloperMessage);
        // Trimming after the addition keeps the new message: a full list of 15 grows to 16 and
        // loses its first.
        Inbox.KeepLast(Player.Inbox.DeveloperMessages, MaxDeveloperMessages);
        return null;
    }
}

[UnionKey(23)]
[MessagePackObject]
public class SiCmdReceivePopupAnnouncement : ServerInitiatedPlayerCommand
{
    public const int MaxPopupAnnouncements = 2;

    [Key(8)] public PopupAnnouncement PopupAnnouncement { get; set; }

    protected override void Validate()
    {
        if (PopupAnnouncement == null) Refuse("Cannot process null PopupAnnouncement");
    }

    protected override object InternalMutate()
    {
        Player.Inbox.PopupAnnouncements.Add(PopupAnnouncement);
        // Of three popups received in a row, only the last two remain.
        Inbox.KeepLast(Player.Inbox.PopupAnnouncements, MaxPopupAnnouncements);
        return null;
    }
}

/// <summary>Takes the place of an earlier popup for the same promotion.</summary>
[UnionKey(24)]
[MessagePackObject]
public class SiCmdReceiveIapPopupAnnouncement : ServerInitiatedPlayerCommand
{
    public const int MaxIapPopupAnnouncements = 8;

    [Key(8)] public IapPopupAnnouncement IapPopupAnnouncement { get; set; }

    protected override void Validate()
    {
        if (IapPopupAnnouncement == null) Refuse("Cannot process null IapPopupAnnouncement");
    }

    protected override object InternalMutate()
    {
        var known = Player.Inbox.IapPopupAnnouncements;
        // Two popups that both lack a PromotionId count as the same, since null equals null.
        var same = known.FindIndex(popup => popup.PromotionId == IapPopupAnnouncement.PromotionId);
        // The replacement keeps the old position, so it is dropped as early as the old one would
        // have been. It starts with LocalInfo unset, and PrepareInfo finds the earlier showings
        // again by PromotionId.
        if (same >= 0) known[same] = IapPopupAnnouncement;
        else known.Add(IapPopupAnnouncement);
        Inbox.KeepLast(known, MaxIapPopupAnnouncements);
        return null;
    }
}

[UnionKey(96)]
[MessagePackObject]
public class CmdInspectDeveloperMessage : ClientInitiatedPlayerCommand
{
    [Key(6)] public int DeveloperMessageIdx { get; set; }

    protected override void Validate()
    {
        if (Player.Inbox.GetDeveloperMessageAtIndex(DeveloperMessageIdx) == null) Refuse($"No DeveloperMessage found at index: {DeveloperMessageIdx}");
    }

    protected override object InternalMutate()
    {
        // Indexes the list directly, relying on Validate for the range. Inspecting twice changes
        // nothing more.
        Player.Inbox.DeveloperMessages[DeveloperMessageIdx].Inspected = true;
        return null;
    }
}

/// <summary>Gives the reward that came with a message, for the player to open.</summary>
[UnionKey(97)]
[MessagePackObject]
public class CmdClaimDeveloperMessageRewards : ClientInitiatedPlayerCommand
{
    [Key(6)] public int DeveloperMessageIdx { get; set; }

    /// <summary>
    /// The null check comes before the others because they read from the message. One without
    /// rewards is refused before its claimed mark is looked at.
    /// </summary>
    protected override void Validate()
    {
        var message = Player.Inbox.GetDeveloperMessageAtIndex(DeveloperMessageIdx);
        if (message == null) Refuse($"No DeveloperMessage found: {DeveloperMessageIdx}");
        if (!message.HasRewards) Refuse($"DeveloperMessage has no rewards: {DeveloperMessageIdx}");
        if (message.RewardsClaimed) Refuse($"DeveloperMessage rewards already claimed: {DeveloperMessageIdx}");
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var message = Player.Inbox.DeveloperMessages[DeveloperMessageIdx];
        var reward = AddUnclaimedReward(message.RewardBlueprints, RewardSourceType.DeveloperMessage);
        // Set here so that Validate refuses a second claim; the message itself stays in the inbox.
        message.RewardsClaimed = true;
        return reward;
    }
}
