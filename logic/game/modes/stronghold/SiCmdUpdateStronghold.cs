/*
 * Applies a changed template to the running stronghold through UpdateStrongholdSettings, without
 * building a new instance.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(38)]
[MessagePackObject]
public class SiCmdUpdateStronghold : UpdateLteCommand
{
    [Key(8)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => StrongholdInstanceTemplate;

    protected override Action Update()
    {
        // No stronghold, so there is nothing to change and nothing to announce.
        if (Player.Strongholds.CurrentStronghold is not { } stronghold) return null;

        stronghold.UpdateStrongholdSettings(StrongholdInstanceTemplate);
        // Returned as an action for the base class, not raised here.
        return Binder.EventBus.StrongholdRefreshed;
    }
}
