/*
 * Describes the arena to the code that presents timed events and dungeons: its title and picture,
 * its screen, its end and what to show around a duel. Most answers are read afresh from the
 * player's current rumble, which may be null. The duel itself is introduced from the dungeon's own
 * node, and its end is handed to RumbleEndCeremony.
 */
namespace View;

/// <summary>The arena, in which heroes fight for fame.</summary>
sealed class RumbleLook : EventLook
{
    /// <summary>
    /// The attribute ties this look to RumbleDungeonNode, and the cast in Introduce relies on that.
    /// </summary>
    [LookOf(typeof(RumbleDungeonNode))] static ModeLook Make() => new RumbleLook();

    static RumbleInstance? Rumble => Player.Rumbles.CurrentRumble;

    protected override int Order => 60;
    public override string Title => Loca.RumbleTitle;
    public override SpriteAtlasEntry Picture => new("Map", "sprite_event_rumble");
    public override AudioSourceType ClickSound => AudioSourceType.SfxUi_ButtonTab;
    public override MenuContentType Screen => MenuContentType.RumbleMapContent;
    public override Action? Invite => RumbleInfoPopupContent.Open;
    public override ITimedMode Mode => Player.Rumbles;
    public override long? End => Rumble?.EndTimeEpoch;
    protected override int? FindAnnounced(LteSystem events) => events.GetAvailableRumbleNumberOrNull();
    protected override bool IsJoined => Rumble is { Joined: true };
    protected override PlayerPreferencesBoolKey? News => PlayerPreferencesBoolKey.NewRumbleNotifier;
    /// <summary>
    /// True when a joined rumble has a milestone reward that is still to be claimed.
    /// </summary>
    public override bool Calls => Rumble is { Joined: true } rumble && rumble.HasUnclaimedMilestoneRewards();

    public override FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.Rumble;
    public override void ShowProgress(FloorProgressionRibbon bar, ActiveDungeon dungeon, bool instant) => bar.ShowRival(dungeon, instant);
    public override void Introduce(DuelPanel players, ActiveDungeon dungeon)
    {
        var rumble = ((RumbleDungeonNode)dungeon.Node).RumbleInstance;
        players.Initialize(rumble, rumble.CurrentOpponent);
    }

    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (dungeon.Node.GetName(), Loca.AnnouncementBeatRivalHero);
    /// <summary>
    /// The end condition is not looked at: a win, a loss and null lead to the same ceremony.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => RumbleEndCeremony.Open;
}
