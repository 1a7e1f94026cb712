namespace View;

// What a guild has won together.
partial class AnnouncementSystem
{
    /// <summary>What is in the chest is shown after this without being asked for.</summary>
    [Announcement(AnnouncementLayer.Menu, 17)]
    static bool ResolveTournamentGuildChestAnnouncement()
    {
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveGuildChest>() is not { } chest || IsRunBusy() || Player.ActiveDungeonSynced?.Node is TournamentDungeonNode)
            return false;

        return ShowBanner(new()
        {
            Title = Loca.ChestGuildName.ToUpperLoca(),
            Description = chest.ChestLevel < 1 ? Loca.TournamentGuildChestBannerFailDescription(chest.NodesCompleted) : Loca.TournamentGuildChestBannerDescription(chest.NodesCompleted, chest.ChestLevel),
            ShieldSprite = Sprites.Find(ConfigUi.ChestTypeVisualConfigs[ChestType.Guild].FloaterOpened), HideCallback = _ => Execute(chest),
        });
    }
}
