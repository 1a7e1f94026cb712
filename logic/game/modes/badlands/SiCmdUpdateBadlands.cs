/*
 * Applies a changed template to the running Badlands season. Without a season, Update changes
 * nothing and returns null; otherwise it hands the refresh event back to its caller.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(36)]
[MessagePackObject]
public class SiCmdUpdateBadlands : UpdateLteCommand
{
    [Key(8)] public BadlandsInstanceTemplate BadlandsInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => BadlandsInstanceTemplate;

    protected override Action Update()
    {
        if (Player.Badlands.CurrentBadlandsInstance is not { } season) return null;

        season.UpdateBadlandsSettings(BadlandsInstanceTemplate);
        return Binder.EventBus.BadlandsRefreshed;
    }
}
