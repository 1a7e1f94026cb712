/*
 * Describes the stronghold to the event system: its title, picture, screen, timing, and how its
 * runs are announced and end. The values are read from the player's current stronghold when asked
 * for, so nothing is stored here. OnEntered reports the first visit, and Refusal gives the reason
 * why the player may not enter.
 */
namespace View;

/// <summary>The guild's fortress, which its towers hold with the hero.</summary>
sealed class StrongholdLook : EventLook
{
    [LookOf(typeof(StrongholdDungeonNode))] static ModeLook Make() => new StrongholdLook();

    protected override int Order => 40;
    public override string Title => Loca.StrongholdTitle;
    public override SpriteAtlasEntry Picture => new("Map", "sprite_event_stronghold");
    public override MenuContentType Screen => MenuContentType.StrongholdMapContent;
    public override ITimedMode Mode => Player.Strongholds;
    public override long? End => Player.Strongholds.CurrentStronghold?.EndTimeEpoch;
    protected override int? FindAnnounced(LteSystem events) => events.GetAvailableStrongholdNumberOrNull();
    protected override PlayerPreferencesLongKey? LastSeen => PlayerPreferencesLongKey.HighestAnnouncedStrongholdNumber;

    /// <summary>The server learns once that this player has found the stronghold.</summary>
    public override void OnEntered()
    {
        // The stored number is only tested for being above zero, so one report is sent for as long
        // as the preference stays. With 7 stored, entering stronghold 8 sends nothing.
        if (ServerSelection.OfflineSelected || PlayerPreferences.GetLong(PlayerPreferencesLongKey.HighestJoinedStrongholdNumber) > 0) return;
        if (Player.Strongholds.CurrentStronghold is not { } stronghold) return;

        // The number is saved after sending; without that, the next entry would send the event
        // again.
        Network.Binder.ClientTrackingSystem.SendEvent(TrackingEvent.CreateStrongholdJoined(stronghold.StrongholdNumber));
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.HighestJoinedStrongholdNumber, stronghold.StrongholdNumber);
    }

    protected override string? Refusal
    {
        get
        {
            if (GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold() == null) return Loca.StrongholdFeatureUnlockDescription;
            // A member who joined after the start is refused while the switch is on. With a start
            // of 1000, joining at 1500 is refused and at 1000 is not. Without a current stronghold
            // the comparison with null is false, so there is no refusal.
            return Dc.KillSwitches.StrongholdGuildJoinCheck && Player.Strongholds.CurrentStronghold?.StartTimeEpoch < Player.GuildHistory.JoinedDate ? Loca.GuildJoinedTime : null;
        }
    }

    public override FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.Survival;
    public override bool HasFloorPath => false;
    public override bool HasPassingPlaces => true;
    public override bool IsPlayerGreeted => false;
    /// <summary>
    /// Victory is the one end that has a ceremony; other ends, and a null end, give null.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => end == RoomEndCondition.Victory ? StrongholdEndCeremony.Open : null;
    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (dungeon.Node.GetName(), CallToSurvive(dungeon.Node));
    public override (string Title, string Text) Describe(DungeonNode node) => (Title, Loca.StrongholdNodeDescription(CountWaves(node)));
}
