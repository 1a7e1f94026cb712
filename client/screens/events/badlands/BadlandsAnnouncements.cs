/*
 * Tells the player how a season of the Badlands ended for him. The announcement asks for an
 * update, looks for the server's resolve command and hands it to ShowResult with the text from
 * DescribeStandings; it returns false as long as there is nothing to show or the moment is wrong.
 */
namespace View;

// How a season of the Badlands ends.
partial class AnnouncementSystem
{
    [Announcement(AnnouncementLayer.Menu, 29, Ends = typeof(SiCmdResolveBadlands))]
    static bool ResolveBadlandsAnnouncement()
    {
        if (Player.ActiveDungeonSynced?.Node is BadlandsDungeonNode || IsUpdatePending) return false;

        ExecuteSent<SiCmdUpdateBadlands>(out _);
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveBadlands>() is not { } result || IsRunBusy()) return false;
        return ShowResult(result, Player.Badlands, MenuContentType.BadlandsMapContent, new()
        {
            Title = Loca.BadlandsEndedBannerTitle(result.BadlandsNumber).ToUpperLoca(), Description = DescribeStandings(result),
            ShieldSprite = Sprites.Find("snapshot_badlands"), VisualizedRewardBlueprints = result.Rewards ?? [],
        }, result.FinalStandingPlayer);
    }

    /// <summary>
    /// A standing of 0 means no place. With 12 in the world, 0 in the region and 3 for the guild,
    /// the story is the opening, the lead-in, the part with 12 and the part with 3. A guild's place
    /// alone gets no lead-in.
    /// </summary>
    static string DescribeStandings(SiCmdResolveBadlands result)
    {
        var (global, local, guild) = (result.FinalStandingPlayer, result.FinalStandingLocalPlayer, result.FinalStandingGuild);
        if (global == 0 && local == 0 && guild == 0) return Loca.BadlandsEndedBannerDescriptionNoPrize;

        var story = Loca.BadlandsEndedBannerDescription;
        if (global > 0 || local > 0) story += " " + Loca.BadlandsEndedBannerDescription1;
        if (global > 0) story += Loca.BadlandsEndedBannerDescription2($"{global}");
        if (local > 0) story += Loca.BadlandsEndedBannerDescription3($"{local}");
        if (guild > 0) story += Loca.BadlandsEndedBannerDescription4(GuildName, $"{guild}");
        return story;
    }
}
