using App;
using GameLogic;
using View;

namespace Look;

static class MapSamples
{
    static Campaign Campaign => GameLogic.Binder.GameState.Player.CampaignV2;

    /// <summary>"./look Assets/Menu/MapMenuContent 5" shows the fifth act, half-way through.</summary>
    [Sample(MenuContentType.MapMenuContent)]
    [Sample(MenuContentType.CampaignMapContent)]
    static object? Travelled()
    {
        var last = int.TryParse(Gallery.Word, out var number) ? number : 1;
        for (var act = 1; act < last; act++) Travel(act, share: 1);
        Travel(last, share: 0.5f);
        Campaign.HighlightedAct = new(last, 1);
        return null;
    }

    /// <summary>"./look Assets/Menu/DungeonNodePopupContent C_D1_A2_N7" shows another place.</summary>
    [Sample(MenuContentType.DungeonNodePopupContent)]
    static object Place()
    {
        Travel(1, share: 1);
        return Campaign.GetNode(Gallery.Word ?? "C_D1_A1_N4")!;
    }

    static void Travel(int number, float share)
    {
        var act = Campaign.GetActInstance(new(number, 1))!;
        act.Unlocked = true;
        var done = (int)(act.Nodes.Count * share);
        for (var i = 0; i < act.Nodes.Count; i++) (act.Nodes[i].Locked, act.Nodes[i].CompletionCount, act.Nodes[i].Inspected) = (i > done, i < done ? 1 : 0, i < done);
    }
}
