/*
 * Shows the state of a running boss hunt. Make builds the panel, Begin sets what stays the same
 * for the hunt (the boss and the dungeon modifier), and Refresh rewrites waves, clock, damage and
 * time bar from the dungeon it is given. Begin stores the modifier so that a click on its icon can
 * explain it later.
 */
namespace View;

/// <summary>A hunt against time: the boss, what rules over him, how far the player has come, and how long he still has.</summary>
public sealed class BossSurvivalHud : ProgressPanel
{
    DungeonModifierType m_dungeonModifier;
    Image m_bossIcon;
    PrettyButton m_element;
    Image m_elementIcon;
    Text m_waves, m_timer, m_damage;
    ProgressBar m_time;

    internal static BossSurvivalHud Make() => Ui.Part<BossSurvivalHud>(hud =>
    [
        Ui.Row(16,
            hud.m_bossIcon = Ui.Icon(null, 170),
            Ui.Column(4,
                Ui.Row(30, hud.m_waves = Ui.Label().Heavy().Sized(44), hud.m_timer = Ui.Label().Heavy().Golden().Sized(56)),
                hud.m_time = Ui.Bar(Tone.Frost, height: 44).Size(520, 44),
                Ui.Row(10, Ui.Icon("sprite4_modifier_2swords", 44), hud.m_damage = Ui.Label().Sized(38))),
            hud.m_element = Ui.Pressable(hud.OnElementClicked, hud.m_elementIcon = Ui.Icon(null, 110))),
    ]);

    /// <summary>
    /// Needs a current hunt, since CurrentSurvival is used without a check.
    /// </summary>
    public override void Begin()
    {
        var survival = GameLogic.Binder.GameState.Player.Survivals.CurrentSurvival!;
        m_dungeonModifier = survival.DungeonModifier;
        m_bossIcon.Sprite = Sprites.Find(ConfigSurvival.GetBossSpriteId(ConfigSurvival.BossList[survival.BossIndex]));
        m_elementIcon.Sprite = Sprites.Find(ConfigDungeonModifiers.GetDungeonModifierConfig(m_dungeonModifier)?.Sprite);
        // Where no sprite was found for the modifier, the whole button goes, so no empty icon is
        // left to click.
        m_element.Object.ActiveSelf = m_elementIcon.Sprite != null;
    }

    public override void Refresh(ActiveDungeon dungeon)
    {
        // Held at 0, so play that runs past the limit shows no negative time.
        var left = Math.Max(dungeon.TimeLimit - dungeon.ActivePlaytimeSeconds, 0);
        m_waves.Value = Loca.AnnouncementSurvivalWaveNumber(dungeon.NumEncountersTriggered);
        // Rounded up: 0.2 seconds left still reads as one second, and the clock reaches zero only
        // when the time is really up.
        m_timer.Value = StringHelpers.SecondsToStringMinutesSecondsColon((long)MathF.Ceiling(left));
        m_damage.Value = StringHelpers.MinimizeBigValue(dungeon.Node.BossSurvivalDungeonParameters?.DamageDealt ?? 0);
        // The bar fills as time passes: with a limit of 180 and 45 seconds played, 135 are left
        // and the value is 1 - 135/180 = 0.25. Without a limit it stays at 0, which also avoids
        // dividing by zero.
        m_time.Value = dungeon.TimeLimit > 0 ? 1 - left / dungeon.TimeLimit : 0;
    }

    /// <summary>
    /// Looks the modifier up again by the type Begin stored; a missing description becomes an empty
    /// text.
    /// </summary>
    void OnElementClicked()
    {
        var modifier = ConfigDungeonModifiers.GetDungeonModifierConfig(m_dungeonModifier);
        InfoTooltip.Open(m_elementIcon.Rect, modifier.NameLoca, modifier.DescriptionLoca ?? "");
    }
}
