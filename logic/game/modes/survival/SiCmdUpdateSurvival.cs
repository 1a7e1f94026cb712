/*
 * Applies changed times, version and modifier to the running survival event, leaving its scores,
 * entries and nodes as they are.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(37)]
[MessagePackObject]
public class SiCmdUpdateSurvival : UpdateLteCommand
{
    [Key(8)] public SurvivalInstanceTemplate SurvivalsInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => SurvivalsInstanceTemplate;

    protected override Action Update()
    {
        // With no event there is nothing to update, and null means no follow-up action.
        if (Player.Survivals.CurrentSurvival is not { } survival) return null;

        survival.UpdateSurvivalSettings(SurvivalsInstanceTemplate);
        return Binder.EventBus.SurvivalRefreshed;
    }
}
