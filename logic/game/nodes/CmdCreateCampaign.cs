/*
 * Replaces the player's campaign with a new one, fills it with acts, and opens its first node once
 * all are injected.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Makes the campaign on the old map, which some players still have.</summary>
[UnionKey(6)]
[MessagePackObject]
public class CmdCreateCampaign : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var map = ConfigCampaign.Map;
        var campaign = Player.Campaign = new();
        // Both ranges include their ends: 3 acts at 2 difficulties make 6.
        for (var number = 1; number <= map.HighestActNumber; number++)
            for (var difficulty = 1; difficulty <= map.HighestActDifficulty; difficulty++)
                campaign.Acts.Add(CampaignActInstance.Create(map, new(number, difficulty), Sc, Dc, "v1"));
        campaign.Inject(Sc, Dc, "v1");
        campaign.OpenFirstNode();
        return null;
    }
}
