/*
 * Answers what other screens ask about the boss hunt: its title, picture, map screen, panel,
 * closing ceremony and revives. LookOf on Make ties it to SurvivalDungeonNode. It stores nothing
 * itself; answers that can change are read afresh from the player's survivals, the configuration
 * or the dungeon passed in.
 */
namespace View;

/// <summary>The hunt for the great bosses, against time.</summary>
sealed class BossSurvivalLook : EventLook
{
    [LookOf(typeof(SurvivalDungeonNode))] static ModeLook Make() => new BossSurvivalLook();

    protected override int Order => 50;
    public override string Title => Loca.SurvivalTitle;
    public override SpriteAtlasEntry Picture => new("Map", "sprite_event_boss_survivor");
    public override AudioSourceType ClickSound => AudioSourceType.SfxUi_ButtonTab;
    public override MenuContentType Screen => MenuContentType.BossSurvivalMapContent;
    public override Action? Invite => BossSurvivalInfoPopupContent.Open;
    public override ITimedMode Mode => Player.Survivals;
    /// <summary>
    /// Null while there is no current hunt, so callers must allow for a mode without an end.
    /// </summary>
    public override long? End => Player.Survivals.CurrentSurvival?.EndTimeEpoch;
    protected override int? FindAnnounced(LteSystem events) => events.GetAvailableSurvivalNumberOrNull();
    protected override PlayerPreferencesBoolKey? News => PlayerPreferencesBoolKey.NewSurvivalNotifier;
    public override bool Calls => MenuHelpers.ShouldNotifySurvival();

    public override FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.BossSurvival;
    public override Func<ProgressPanel>? MakePanel => BossSurvivalHud.Make;
    public override bool HasFloorPath => false;
    public override bool AreLastSecondsCounted => true;
    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (Loca.SurvivorTitleShort, Loca.UiPromptFight);
    /// <summary>
    /// The end condition is ignored: defeat, victory and leaving early all lead to the same
    /// ceremony, which picks its own title.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => BossSurvivalClosedCeremony.Open;
    /// <summary>
    /// Rests on CountRevivesLeft, so the offer and the number left cannot disagree.
    /// </summary>
    public override bool OffersRevive(ActiveDungeon dungeon) => CountRevivesLeft(dungeon) > 0;
    /// <summary>
    /// With 3 revives allowed and 1 used, 2 are left. Held at 0 in case more were used than the
    /// configuration now allows.
    /// </summary>
    public override int? CountRevivesLeft(ActiveDungeon dungeon) => Math.Max(0, Dc.Survival.MaxRevives - dungeon.ActiveDungeonSynced.NumRevivesUsed);
}
