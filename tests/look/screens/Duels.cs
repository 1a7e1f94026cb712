using App;
using GameLogic;
using View;

namespace Look;

/// <summary>"fresh" shows who has not fought yet, "lost" a defeat.</summary>
static class DuelSamples
{
    static Player Player => GameLogic.Binder.GameState.Player;

    [Sample(MenuContentType.RumbleMapContent)]
    [Sample(MenuContentType.RumbleInfoPopupContent)]
    [Sample(MenuContentType.RumblePopupContent)]
    [Sample(MenuContentType.RumbleLeaderboardPopupContent)]
    [Sample(MenuContentType.RumbleMilestoneRewardPopupContent)]
    [Sample(MenuContentType.RumbleLogPopupContent)]
    static RumbleInstance Season()
    {
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance!.Power = 300;
        Player.GetHeroStats().HighestHeroPower = 300;
        GameLogic.Binder.LteSystem.TryRefresh();
        var rumble = Player.Rumbles.CurrentRumble!;
        rumble.Fame = 340;
        rumble.CurrentOpponent = OfflineServer.FindRumbleOpponent(Player, rumble).OpponentData;
        if (Gallery.Word == "fresh") return rumble;

        (rumble.Joined, rumble.VictoryCount, rumble.MatchCount) = (true, 17, 22);
        for (var i = 0; i < 9; i++) rumble.RumbleLog.Enqueue(new() { OpponentHeroName = rumble.CurrentOpponent.PlayerData.HeroName, OpponentGuildName = rumble.CurrentOpponent.PlayerData.GuildName, WasWin = i % 3 != 1, FameChange = i % 3 == 1 ? -8 : 24, OpponentGuildEmblemId = GuildEmblemId.Default });
        return rumble;
    }
}
