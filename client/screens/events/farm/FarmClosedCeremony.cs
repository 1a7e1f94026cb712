/*
 * Sums up a farm run: what was gathered, what came on top as a bonus, and how long it took. Open
 * packs the node and the time into InputParameters, which OnPreShow unpacks to fill the three
 * stats made by Layout. FarmLook offers it only for a run that ended in victory.
 */
namespace View;

/// <summary>What a portal gave before it closed.</summary>
public sealed class FarmClosedCeremony : RunSummaryCeremony
{
    IconWithText m_resources, m_bonus, m_time;

    public readonly record struct InputParameters(DungeonNode CompletedNode, int ActivePlaytimeSeconds);

    /// <summary>
    /// MathF.Round takes a half to the even neighbour, so 90.5 seconds become 90 and 91.5 become
    /// 92.
    /// </summary>
    public static Routine? Open(ActiveDungeon run) => OpenCeremony<FarmClosedCeremony>(new InputParameters(run.Node, (int)MathF.Round(run.ActivePlaytimeSeconds)));

    protected override void OnPreShow(object? parameter)
    {
        var (node, seconds) = (InputParameters)parameter!;
        m_time.Text2.Value = StringHelpers.SecondsToStringMinutesSeconds(seconds);
        // A node without farm parameters leaves the resource null; both amounts are then hidden
        // and only the time remains.
        var farm = node.FarmDungeonParameters;
        Show(m_resources, farm?.ResourceType, farm?.ResourcesCollected ?? 0);
        Show(m_bonus, farm?.ResourceType, farm?.BonusResourcesCollected ?? 0);
    }

    static void Show(IconWithText stat, ResourceType? resource, long amount)
    {
        // Set in both directions, so a stat hidden for one run comes back for the next.
        stat.Object.ActiveSelf = resource != null;
        if (resource is not { } type) return;
        stat.Icon.Sprite = Sprites.Find(ConfigUi.GetResourceTypeVisualConfig(type).Floater);
        stat.Text2.Value = $"{amount}";
    }

    [Template("Assets/Menu/FarmClosedCeremony")]
    static SceneObject Layout() => Ui.Screen<FarmClosedCeremony>(screen => screen.Make(Tone.Void, "icon_mini_milestone", Loca.CeremonyFarmCloseDescription.ToUpperLoca(),
        screen.m_resources = Ui.Stat(null, Loca.CeremonyFarmCloseStatResourcesTitle),
        screen.m_bonus = Ui.Stat(null, Loca.CeremonyFarmCloseStatBonusResourcesTitle),
        screen.m_time = Ui.Stat("icon_mini_time", Loca.CeremonyFarmCloseStatTimeTitle)));
}
