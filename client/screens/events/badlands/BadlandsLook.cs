/*
 * Supplies the code shared by events with the title, picture, screen, times and texts of the
 * Badlands. Make creates the look and is tied to BadlandsDungeonNode by its attribute. State is
 * read from Player.Badlands when asked for, and DescribeChampion collects what the boss of an
 * uncharted place can do.
 */
namespace View;

/// <summary>The endless ladder through the storms.</summary>
sealed class BadlandsLook : EventLook
{
    [LookOf(typeof(BadlandsDungeonNode))] static ModeLook Make() => new BadlandsLook();

    protected override int Order => 80;
    public override string Title => Loca.BadlandsTitle;
    public override SpriteAtlasEntry Picture => new("Map", "sprite_event_badlands");
    public override MenuContentType Screen => MenuContentType.BadlandsMapContent;
    public override ITimedMode Mode => Player.Badlands;
    /// <summary>
    /// Null as long as the player has no current season.
    /// </summary>
    public override long? End => Player.Badlands.CurrentBadlandsInstance?.EndTimeEpoch;
    protected override int? FindAnnounced(LteSystem events) => events.GetAvailableBadlandsNumberOrNull();
    protected override PlayerPreferencesBoolKey? News => PlayerPreferencesBoolKey.NewBadlandsNotifier;

    public override bool HasFloorPath => false;
    /// <summary>
    /// Victory alone leads to a ceremony; any other end, or none yet, gives null.
    /// </summary>
    public override Func<ActiveDungeon, Routine?>? FindCeremony(RoomEndCondition? end) => end == RoomEndCondition.Victory ? BadlandsEndCeremony.Open : null;
    public override (string Title, string Line) Announce(ActiveDungeon dungeon) => (Title, Loca.AnnouncementNodeNumber(dungeon.Node.NodeNumber));
    public override (string Title, string Text) Describe(DungeonNode node) => (Title, Loca.BadlandsNodeDescription);

    public override string DescribeChampion(DungeonNode node)
    {
        // An empty text stands for a charted place or one without a boss.
        if (!node.IsUncharted() || node.GetBossEncounter(1) is not { } boss) return "";

        var (perks, skills, element) = (new List<PerkInstance>(), new List<SkillInstance>(), App.Binder.StaticConfig.CharacterDatabase.GetEntry(boss.CharacterId).Element);
        // Those that the place has for its own come first.
        foreach (var type in node.GetActiveDungeonModifiers().Skip(node.DungeonModifiers.Count))
        {
            var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(type);
            // This call and the next add to the lists handed in, so the finds of several modifiers
            // gather there.
            modifier.GetDynamicPerksForMonster(node.GetHash(0), isChampion: true, element, perks);
            modifier.GetDynamicSkillsForMonster(isChampion: true, skills);
        }
        // Perks come before skills, one line each: two perks and a skill give three lines, and
        // empty lists give an empty text.
        return string.Join("\n", perks.Select(perk => ConfigPerks.GetPerkConfig(perk.Type).DescriptionLoca).Concat(skills.Select(skill => ConfigSkills.GetDefaultSharedData(skill.SkillType)!.DescriptionLoca)));
    }
}
