/*
 * Changes the title that a player wears and unlocks the next tier of a title. Unlocking can run
 * the equip command within itself, so that a worn title shows its new tier at once. Both commands
 * work on Player.Titles and report the change to tracking and to the event bus.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Shows a title beside the player's name, or none.</summary>
[UnionKey(70)]
[MessagePackObject]
public class CmdEquipTitle : ClientInitiatedPlayerCommand
{
    [Key(6)] public TitleInfo? TitleInfo { get; set; }

    protected override void Validate()
    {
        // Null takes the title off, which needs no check.
        if (TitleInfo is not { } wanted) return;

        var title = Player.Titles.GetInstance(wanted.TitleId);
        if (title == null) Refuse($"No TitleInstance found: {wanted.TitleId}");
        // A negative tier needs its own test: IsTierUnlocked(-1) is true even for a title with
        // nothing unlocked, as -1 >= -1.
        if (wanted.Tier < 0 || !title.IsTierUnlocked(wanted.Tier)) Refuse($"Title tier not unlocked: {wanted.TitleId} / {wanted.Tier}");
    }

    protected override object InternalMutate()
    {
        Player.Titles.EquippedTitle = TitleInfo;
        Track(() => TrackingEvent.CreateTitleEvent("equipped", TitleInfo));
        Announce(() => Binder.EventBus.TitleEquipped(TitleInfo));
        return null;
    }
}

/// <summary>A player's first title is worn at once, and one that is worn grows with its tier.</summary>
[UnionKey(68)]
[MessagePackObject]
public class CmdUnlockNextTitleTier : ClientInitiatedPlayerCommand
{
    [Key(6)] public short TitleId { get; set; }

    protected override void Validate()
    {
        var title = Player.Titles.GetInstance(TitleId);
        if (title == null) Refuse($"No TitleInstance found: {TitleId}");
        // CanUnlockNextTier turns legacy titles down too; asking here first gives them a reason of
        // their own.
        if (title.Template.IsLegacy) Refuse($"Next tier cannot be unlocked for TitleInstance: {TitleId} because it is legacy title");
        if (!title.CanUnlockNextTier()) Refuse($"Next tier cannot be unlocked for TitleInstance: {TitleId}");
    }

    protected override object InternalMutate()
    {
        var title = Player.Titles.GetInstance(TitleId);
        // Must be counted before the increment, which makes this title an unlocked one.
        var isFirst = Player.Titles.CountUnlockedTitles() == 0;
        title.UnlockedTier++;
        Track(() => TrackingEvent.CreateTitleEvent("unlocked_tier", new(TitleId, title.UnlockedTier)));
        // Runs after the increment, so the new tier is worn: from -1 it is 0, from 0 it is 1.
        // Another title being worn is left alone.
        if (isFirst || title.IsEquipped(Player)) ExecuteEmbedded(new CmdEquipTitle { TitleInfo = new(TitleId, title.GetHighestUnlockedTier()) });
        Announce(() => Binder.EventBus.TitleTierUnlocked(TitleId));
        return null;
    }
}
