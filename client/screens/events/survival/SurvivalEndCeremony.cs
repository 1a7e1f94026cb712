/*
 * Shows waves, kills and time after a run of wave upon wave. Open works out from the room's end
 * condition whether it was a victory and passes that on with the run; OnPreShow turns both into
 * the title and the numbers.
 */
namespace View;

/// <summary>How long the hero has held out where wave follows wave.</summary>
public sealed class SurvivalEndCeremony : RunSummaryCeremony
{
    IconWithText m_waves, m_kills, m_time;

    public readonly record struct InputParameters(bool WasVictory, ActiveDungeon ActiveDungeon);

    /// <summary>
    /// A missing room counts as no victory, as does any end other than Victory.
    /// </summary>
    public static Routine? Open(ActiveDungeon run) => OpenCeremony<SurvivalEndCeremony>(new InputParameters(run.ActiveRoom?.EndCondition == RoomEndCondition.Victory, run));

    /// <summary>
    /// With 7 waves begun, a victory shows 7 and a defeat 6. A defeat before the first wave shows
    /// 0, not -1.
    /// </summary>
    protected override void OnPreShow(object? parameter)
    {
        var (wasVictory, run) = (InputParameters)parameter!;
        Title.Value = (wasVictory ? Loca.CeremonySurvivalEndDescription : Loca.DungeonHudDefeatTitle).ToUpperLoca();
        Title.Sized(110, width: 1120);
        // The wave that knocked him down does not count.
        m_waves.Text2.Value = $"{Math.Max(run.NumEncountersTriggered - (wasVictory ? 0 : 1), 0)}";
        m_kills.Text2.Value = $"{run.NumEnemiesKilled}";
        // The cast drops the fraction, so 89.6 seconds count as 89.
        m_time.Text2.Value = StringHelpers.SecondsToStringMinutesSeconds((int)run.ActivePlaytimeSeconds);
    }

    [Template("Assets/Menu/SurvivalEndCeremony")]
    static SceneObject Layout() => Ui.Screen<SurvivalEndCeremony>(screen => screen.Make(Tone.Fire, "sprite4_modifier_survival", "",
        screen.m_waves = Ui.Stat("sprite4_modifier_horde", Loca.CeremonySurvivalEndStatWavesTitle),
        screen.m_kills = Ui.Stat("icon_mini_skully", Loca.CeremonySurvivalEndStatKillsTitle),
        screen.m_time = Ui.Stat("icon_mini_time", Loca.CeremonyFarmCloseStatTimeTitle)));
}
