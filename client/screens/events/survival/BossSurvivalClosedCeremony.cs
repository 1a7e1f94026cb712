/*
 * Sums up a finished boss hunt: a title for how it ended, the damage dealt, the best and total
 * scores, and the time played. Open hands the run to OnPreShow, which fills all of this in before
 * the screen is seen and remembers in m_isRecord whether the run was a record. OnPlayed reads that
 * flag later to make the best score sparkle.
 */
namespace View;

/// <summary>Closes each hunt, however it ended: all damage counts.</summary>
public sealed class BossSurvivalClosedCeremony : RunSummaryCeremony
{
    IconWithText m_damage, m_best, m_total, m_time;
    bool m_isRecord;

    public static Routine? Open(ActiveDungeon run) => OpenCeremony<BossSurvivalClosedCeremony>(run);

    protected override void OnPreShow(object? parameter)
    {
        var run = (ActiveDungeon)parameter!;
        var results = GameLogic.Binder.GameState.PlayerState.ServerControlledState?.Survival;
        // The boss comes from the run, not from the player's current hunt, which may have moved on
        // by now. FindBoss takes the first champion of the current dungeon frame and falls back to
        // the node's encounter for the floor.
        Sign.Sprite = Sprites.Find(ConfigSurvival.GetBossSpriteId(FindBoss(run)));
        // Missing parameters or scores count as 0, so the screen can still be filled without them.
        var (damage, best) = (run.Node.BossSurvivalDungeonParameters?.DamageDealt ?? 0, results?.BestScore?.HighestDamage ?? 0);
        // Victory with damage above 0 gets the victory title and Defeat the defeat title. A
        // victory with 0 damage, a run left early or a missing room gets the short neutral title.
        Title.Value = Judge(run.ActiveRoom?.EndCondition, damage).ToUpperLoca();
        Title.Sized(110, width: 1120);
        // Equalling the best is enough, so 500 damage against a best of 500 is a record. The first
        // test keeps 0 against 0 from being one.
        m_isRecord = damage > 0 && damage >= best;
        m_damage.Text2.Value = StringHelpers.MinimizeBigValue(damage);
        m_best.Text2.Value = (m_isRecord ? Loca.UiStatusNew2.ToUpperLoca() + " " : "") + StringHelpers.MinimizeBigValue(best);
        m_total.Text2.Value = StringHelpers.MinimizeBigValue(results?.TotalScore?.HighestDamage ?? 0);
        m_time.Text2.Value = StringHelpers.SecondsToStringMinutesSeconds((int)MathF.Round(run.ActivePlaytimeSeconds));
        OfferStats(run.Node);
    }

    /// <summary>
    /// Waits for the screen to have played, so that the effect is not spent before the score can be
    /// seen.
    /// </summary>
    protected override void OnPlayed()
    {
        if (m_isRecord) m_best.Text2.Pulse().Sparkle();
    }

    /// <summary>Whoever goes before his time is up, or never struck the boss, has not won.</summary>
    static string Judge(RoomEndCondition? end, double damage) => end switch
    {
        RoomEndCondition.Defeat => Loca.DungeonHudDefeatTitle,
        RoomEndCondition.Victory when damage > 0 => Loca.SurvivorVictoryTitle,
        _ => Loca.SurvivorTitleShort,
    };

    /// <summary>After a won hunt it is already the next one's turn.</summary>
    static string FindBoss(ActiveDungeon run) =>
        run.ActiveDungeonSynced.CurrentDungeonFrame?.Encounters.FirstOrDefault()?.GetFirstChampionCharacterId() ?? run.Node.GetBossEncounter(run.ActiveDungeonSynced.Floor)!.Value.CharacterId;

    [Template("Assets/Menu/BossSurvivalClosedCeremony")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalClosedCeremony>(screen => screen.Make(Tone.Gold, "icon_mini_skully_gold", "",
        screen.m_damage = Ui.Stat("sprite4_modifier_2swords", Loca.SurvivorVictoryBossDamage),
        screen.m_best = Ui.Stat("sprite_rumble_trophy", Loca.SurvivorVictoryBest),
        screen.m_total = Ui.Stat("icon_mini_skully_gold", Loca.SurvivorVictoryTotal),
        screen.m_time = Ui.Stat("icon_mini_time", Loca.CeremonyFarmCloseStatTimeTitle)));
}
