/*
 * Puts a player into a Badlands season for the menus named in the attributes: Open brings the
 * season into being, Climbed marks places in it as won, and Won builds on both.
 */
namespace Look;

[Hall("Interface")]
static class BadlandsSamples
{
    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>"./look Assets/Menu/BadlandsMapContent 112" shows the way of somebody who has won so many places.</summary>
    [Sample(MenuContentType.BadlandsMapContent)]
    [Sample(MenuContentType.BadlandsVortexPopupContent)]
    [Sample(MenuContentType.BadlandsLeaderboardPopupContent)]
    static object? Climbed()
    {
        var season = Open();
        var won = int.TryParse(Gallery.Word, out var number) ? number : 0;
        season.CompletedNodeNumbers.AddRange(Enumerable.Range(1, won));
        season.RefreshNodeCache();
        // With the word 112, places 1 to 112 are won and 113 waits for its ceremony; a word that
        // is no number counts as 0 and flags nothing.
        if (won > 0) season.GetNode(won + 1).PendingUnlockCeremony_ = true;
        return null;
    }

    public static BadlandsInstance Open()
    {
        var badlands = Player.Badlands;
        badlands.Unlocked = true;
        // The season turns up only while frames pass, so up to 200 are stepped; once it is there,
        // a further call steps none.
        for (var frame = 0; frame < 200 && badlands.CurrentBadlandsInstance == null; frame++) Window.StepUnseen(1 / 30f);
        return badlands.CurrentBadlandsInstance!;
    }

    [Sample(MenuContentType.BadlandsEndCeremony)]
    static object Won()
    {
        Climbed();
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = 500;
        return new ActiveDungeon { ActiveDungeonSynced = new() { Node = Open().GetNode(7), Floor = 1 } };
    }
}
