/*
 * Describes the campaign's survival places to other screens: ribbon, sign, texts, key context and
 * closing ceremony. LookOf on Make ties it to SurvivalRun. It holds no state, and what differs
 * between places is read from the node or dungeon passed in.
 */
namespace View;

/// <summary>A place of the campaign where wave follows wave.</summary>
sealed class SurvivalLook : ModeLook
{
    [LookOf(typeof(SurvivalRun))] static ModeLook Make() => new SurvivalLook();

    public override FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.Survival;
    public override bool HasFloorPath => false;
    public override string FleePrompt => Loca.DungeonHudDefeatFleePromptSurvival;
    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (dungeon.Node.GetName(), CallToSurvive(dungeon.Node));

    /// <summary>
    /// Only a victory or a defeat is followed by the ceremony. For any other end, or none, the
    /// result is null and callers must do without one.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => end is RoomEndCondition.Victory or RoomEndCondition.Defeat ? SurvivalEndCeremony.Open : null;

    /// <summary>
    /// The same sign for each survival node; the node passed in is not looked at.
    /// </summary>
    public override (SpriteAtlasEntry Icon, SpriteAtlasEntry Ground, SpriteAtlasEntry Border)? GetSign(DungeonNode node) =>
        (ConfigUi.DungeonNodes.SurvivalNodeIcon, ConfigUi.DungeonNodes.DefaultNodeBg, ConfigUi.DungeonNodes.DefaultSelectedBorder);

    public override (string Title, string Text) Describe(DungeonNode node) => (Loca.SurvivalTitle, Loca.SurvivalNodeDescription(CountWaves(node)));
    public override OutOfResourcesContext GetKeyContext(DungeonNode node) => OutOfResourcesContext.EnterSurvival;
}
