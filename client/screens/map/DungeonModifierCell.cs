/*
 * Shows one dungeon modifier as an icon with a caption, or in the HUD with a running value
 * instead. Initialize sets the type and where the cell stands, then Refresh fills it from the
 * configuration and the active dungeon. In the HUD OnFrame counts a timer down and calls Refresh,
 * which sets the timer again. Count picks the value that belongs to the type, and an empty string
 * hides it.
 */
namespace View;

/// <summary>
/// What rules in a dungeon: its sign, and its name or, in a run, the value that it counts. A click explains it.
/// </summary>
public sealed class DungeonModifierCell : Component
{
    const float Size = 100;

    Image m_icon;
    Text m_text, m_value;
    bool m_isInHud;
    float m_autoRefreshTimer;

    public DungeonModifierType DungeonModifierType { get; private set; }

    DungeonModifierConfig Modifier => ConfigDungeonModifiers.GetDungeonModifierConfig(DungeonModifierType);
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    /// <summary>
    /// False without an active dungeon. It changes icon, value and tooltip of the Rumble sign
    /// together.
    /// </summary>
    bool IsOvertime => DungeonModifierType == DungeonModifierType.Rumble && Dungeon is { OvertimeTriggered: true };

    internal static DungeonModifierCell Make() => Ui.Part<DungeonModifierCell>(cell =>
        [Ui.Pressable(cell.OnClick, Ui.Column(0, cell.m_icon = Ui.Icon(null, Size), cell.m_text = Ui.Caption().Heavy(), cell.m_value = Ui.Label().Heavy().Sized(38)))]);

    public void Initialize(DungeonModifierType type, bool inHud = false)
    {
        (DungeonModifierType, m_isInHud) = (type, inHud);
        Refresh();
    }

    public void Refresh()
    {
        var title = Modifier.OverrideHudTitleLoca;
        m_icon.Sprite = Sprites.Find(IsOvertime ? new("DungeonHud", "sprite_dungeonmodifier_nohealing") : Modifier.Sprite);
        m_text.Value = string.IsNullOrEmpty(title) ? Modifier.NameLoca : title;
        m_value.Value = m_isInHud && Dungeon != null ? Count(Dungeon) : "";
        m_text.Object.ActiveSelf = !m_isInHud;
        m_value.Object.ActiveSelf = m_value.Value != "";
        // Clocks are read four times a second, so that a change of second shows at most a quarter
        // of a second late; other values need it once a second.
        m_autoRefreshTimer = DungeonModifierType is DungeonModifierType.DungeonTime or DungeonModifierType.Rumble ? 0.25f : 1;
    }

    protected override void OnFrame()
    {
        // Outside of the HUD nothing counts, so the cell changes only when Refresh is called.
        if (!m_isInHud) return;
        m_autoRefreshTimer -= Time.RealStep;
        if (m_autoRefreshTimer <= 0) Refresh();
    }

    string Count(ActiveDungeon dungeon)
    {
        var seconds = dungeon.ActivePlaytimeSeconds;
        if (DungeonModifierType == DungeonModifierType.DungeonTime) return Clock(seconds);
        if (IsOvertime) return "";
        // The overtime test above has to come first, or the clock would stand at zero through
        // overtime. Rounding up keeps a begun second on show: with 90 seconds set and 30.4 played,
        // 59.6 left reads as 60.
        if (DungeonModifierType == DungeonModifierType.Rumble) return Clock(MathF.Ceiling(App.Binder.DynamicConfig.Rumble.OvertimeTriggeredAfterSeconds - seconds));
        // Here the fraction is cut off by Clock, so 59.6 left reads as 59.
        if (Modifier.ShowDungeonTimeLimit) return Clock(dungeon.TimeLimit - seconds);
        // The greater of the two scores counts, so the value does not fall below the completed
        // one.
        if (Modifier.ShowDungeonScore) return $"{Math.Max(dungeon.ActiveDungeonSynced.GetDungeonScore(), dungeon.ActiveDungeonSynced.CompletedDungeonScore)}";
        return DungeonModifierType == DungeonModifierType.MintBonus && dungeon.PlayerCharacter is { } hero
            ? $"{hero.CharacterInstance.ItemInventory.CountEquippedMintItems(App.Binder.DynamicConfig)}" : "";
    }

    /// <summary>
    /// Time below zero stays at zero, so a clock that has run out never shows a minus.
    /// </summary>
    static string Clock(float seconds) => StringHelpers.SecondsToStringMinutesSecondsColon((long)MathF.Max(seconds, 0));

    /// <summary>
    /// Overtime is explained before all else. A companion sign opens the first companion of the
    /// run, and falls back to the text of the rule if there is none or his data is not found.
    /// </summary>
    void OnClick()
    {
        if (IsOvertime) InfoTooltip.Open(m_icon.Rect, Loca.RumbleOvertime, Loca.RumbleOvertimeDescription);
        else if (FindCompanion() is { } companion)
            PlayerInspectTooltip.Open(m_icon.Rect, new(companion.Id, companion.HeroName, InspectPlayerRequest.InspectPlayerRequestSource.Unknown) { InspectData = companion.InspectData });
        else InfoTooltip.Open(m_icon.Rect, Modifier.NameLoca, Modifier.DescriptionLoca ?? "");
    }

    /// <summary>Who fights beside the player now, for the sign that tells of him.</summary>
    PlayerCompanionData? FindCompanion() => DungeonModifierType == DungeonModifierType.Companion && Dungeon?.ActiveDungeonSynced is { CompanionPlayerIds: [var id, ..] } run
        ? GameLogic.Binder.GameState.PlayerState.ServerControlledState.GetPlayerCompanionData(id, run.Node.NodeId) : null;
}

public static partial class Ui
{
    /// <summary>What rules in a dungeon, side by side.</summary>
    public static CellGrid<DungeonModifierCell> DungeonModifiers(float spacing) => DungeonModifiers(Row(spacing));
    public static CellGrid<DungeonModifierCell> DungeonModifiers(LayoutGroup place) => place.Object.Add(new CellGrid<DungeonModifierCell> { Make = DungeonModifierCell.Make });
}
