/*
 * Tells the shared event screens how the tournament looks and behaves, and is tied to
 * TournamentDungeonNode by the attribute on Make. It keeps no state: times and mode are read from
 * Player.Tournaments at each call, and joining and inviting are left to
 * TournamentInfoPopupContent.
 */
namespace View;

/// <summary>The week's ladder, on which players compare how well they fight.</summary>
sealed class TournamentLook : EventLook
{
    [LookOf(typeof(TournamentDungeonNode))] static ModeLook Make() => new TournamentLook();

    protected override int Order => 70;
    public override string Title => Loca.TournamentTitle;
    public override SpriteAtlasEntry Picture => new("Map", "sprite_event_tournament");
    protected override string ChosenPicture => Dc.ConfigRemoteAssets.TournamentThumbnailKey;
    public override MenuContentType Screen => MenuContentType.TournamentMapContent;
    public override Action? Invite => TournamentInfoPopupContent.Open;
    protected override bool BeginsWithPlayer => true;
    public override bool TakesPlayers => TournamentInfoPopupContent.CanJoin;
    public override ITimedMode Mode => Player.Tournaments;
    /// <summary>
    /// Null while no tournament is current, so a caller has to allow for an event without an end.
    /// </summary>
    public override long? End => Player.Tournaments.CurrentTournamentInstance?.BucketMetadata.TournamentEndTime;
    public override bool Calls => MenuHelpers.ShouldNotifyNewTournament();

    public override bool HasFloorPath => false;
    /// <summary>
    /// Only a victory has a ceremony; another outcome, or none yet, gives null.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => end == RoomEndCondition.Victory ? TournamentEndCeremony.Open : null;
    /// <summary>
    /// The title stays that of the tournament, and the node's number goes into the line below it.
    /// </summary>
    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (Title, Loca.AnnouncementNodeNumber(dungeon.Node.NodeNumber));
    public override (string Title, string Text) Describe(DungeonNode node) => (Title, Loca.TournamentNodeDescription);
    public override void ExplainRequirements(RectTransform beside) =>
        InfoTooltip.Open(beside, Loca.TournamentInfoTournamentItemsTitle2, $"{Loca.TournamentInfoTournamentItemsDescription}\n\n{Loca.TournamentInfoTournamentItemsDescription3}");
}
