/*
 * Supplies what is shown in a duel on a ChallengeDungeonNode: a ribbon that tracks the rival, an
 * announcement titled with the node's name, and ChallengeEndCeremony at the end.
 */
namespace View;

/// <summary>A duel with somebody whom the player has looked up.</summary>
sealed class ChallengeLook : ModeLook
{
    [LookOf(typeof(ChallengeDungeonNode))] static ModeLook Make() => new ChallengeLook();

    public override FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.Rumble;
    public override void ShowProgress(FloorProgressionRibbon bar, ActiveDungeon dungeon, bool instant) => bar.ShowRival(dungeon, instant);
    /// <summary>
    /// The rival is read from the player's current challenge, not from the dungeon passed in.
    /// </summary>
    public override void Introduce(DuelPanel players, ActiveDungeon dungeon) => players.Initialize(Player.PlayerChallenge?.CurrentOpponent);
    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (dungeon.Node.GetName(), Loca.AnnouncementBeatRivalHero);
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => ChallengeEndCeremony.Open;
}
