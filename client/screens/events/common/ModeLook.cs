namespace View;

/// <summary>Marks what makes the look of a mode. Its runs are known by the class of their places, or by the kind of their fights.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class LookOfAttribute(Type? runs = null) : MarkAttribute
{
    public Type? Runs => runs;
}

/// <summary>
/// What one sees of a mode: its place on the map and what is told there, its parts of the HUD, the ceremony that ends a run, and the
/// map to which that leads. These are the answers of the campaign; each mode has its own in its folder.
/// </summary>
class ModeLook
{
    protected static readonly (Type? Runs, ModeLook Look)[] Looks = [.. Marked.With<LookOfAttribute>().Select(static found => (found.Mark.Runs, (ModeLook)found.Function.Invoke(null, null)!))];

    static readonly Dictionary<Type, ModeLook> s_byRuns = Looks.Where(static entry => entry.Runs != null).ToDictionary(static entry => entry.Runs!, static entry => entry.Look);
    static readonly ModeLook s_campaign = new();

    protected static Player Player => GameLogic.Binder.GameState.Player;
    protected static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    public static ModeLook Of(DungeonNode node) => s_byRuns.GetValueOrDefault(node.GetType()) ?? s_byRuns.GetValueOrDefault(node.Kind.GetType()) ?? s_campaign;

    /// <summary>To which its runs lead back; null is what the player saw last.</summary>
    public virtual MenuContentType? Map => null;

    /// <summary>What closes a run that has ended so; null where it only ends.</summary>
    public virtual Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => null;

    /// <summary>Across the picture, as a run begins.</summary>
    public virtual (string Title, string Line) Announce(ActiveDungeon dungeon) =>
        (dungeon.Node.GetName(), dungeon.ActiveDungeonSynced.TorvaneModeActive ? Loca.DungeonModifierTorvaneModeName : Loca.AnnouncementFloorNumber(dungeon.Floor));

    /// <summary>What the bar at the top of a run is about, while no boss is there.</summary>
    public virtual FloorProgressionRibbon.Mode Ribbon => FloorProgressionRibbon.Mode.FloorProgress;

    /// <summary>Brings that bar up to date, where it tells something else than how far the floor is.</summary>
    public virtual void ShowProgress(FloorProgressionRibbon bar, ActiveDungeon dungeon, bool instant) => bar.Go(dungeon.GetDungeonProgressionNormalized(), instant);

    /// <summary>Makes what the mode has in place of the bar.</summary>
    public virtual Func<ProgressPanel>? MakePanel => null;

    /// <summary>Whether one floor follows another.</summary>
    public virtual bool HasFloorPath => true;

    /// <summary>The hero looks at the player before he goes.</summary>
    public virtual bool IsPlayerGreeted => true;
    public virtual bool AreLastSecondsCounted => false;

    /// <summary>Who meets whom in a duel.</summary>
    public virtual void Introduce(DuelPanel players, ActiveDungeon dungeon) { }

    /// <summary>Only where much would be lost: before a boss, and where a run has one life.</summary>
    public virtual bool OffersRevive(ActiveDungeon dungeon) => Dc.KillSwitches.ReviveEnabled && !dungeon.IsLeaderboardNode && !dungeon.ActiveDungeonSynced.TorvaneModeActive
        && (dungeon.Node.Kind.HasWaves || dungeon.ActiveRoom is { BossEncounterTriggered: true, WildBossEncounterTriggered: false });

    /// <summary>Null where their number has no end.</summary>
    public virtual int? CountRevivesLeft(ActiveDungeon dungeon) => null;
    public virtual string FleePrompt => Loca.DungeonHudDefeatFleePromptGeneric;

    /// <summary>The picture and the frame of a place; null where they follow from what waits there.</summary>
    public virtual (SpriteAtlasEntry Icon, SpriteAtlasEntry Ground, SpriteAtlasEntry Border)? GetSign(DungeonNode node) => null;

    /// <summary>What one does at a place.</summary>
    public virtual (string Title, string Text) Describe(DungeonNode node) =>
        (Loca.CampaignTitle, Loca.CampaignNodeDescription(StringHelpers.ColoredText(Loca.DungeonFloorCount(node.GetFloorCount()))));

    /// <summary>The one thing that a place is visited for; null where it is items.</summary>
    public virtual (ResourceType Type, string Title, string Text)? DescribeLoot(DungeonNode node) => null;

    /// <summary>Its places are gone when the event is refreshed.</summary>
    public virtual bool HasPassingPlaces => false;

    /// <summary>How much more a place pays now.</summary>
    public virtual FarmBonus? GetBonus(DungeonNode node) => null;

    /// <summary>What the champion of a place can do, where nobody knows it.</summary>
    public virtual string DescribeChampion(DungeonNode node) => "";
    public virtual void ExplainRequirements(RectTransform beside) { }

    /// <summary>What the player wanted to do when his keys were too few.</summary>
    public virtual OutOfResourcesContext GetKeyContext(DungeonNode node) => OutOfResourcesContext.EnterShardPortal;

    protected static string CountWaves(DungeonNode node) => StringHelpers.ColoredText(Loca.DungeonWaveCount(node.Kind.NumWaves));
    protected static string CallToSurvive(DungeonNode node) => node.Kind.NumWaves == 1 ? Loca.AnnouncementSurvivalOneWave : Loca.AnnouncementSurvival(node.Kind.NumWaves);
}
