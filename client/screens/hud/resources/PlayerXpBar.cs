/*
 * Shows the player's rank as a label and the XP towards the next one as a bar. Events for a
 * started game or gained XP only mark it dirty; OnFrame then reads the player and moves the bar
 * until it is close enough to the goal.
 */
namespace View;

/// <summary>The player's rank, and how near the next one is.</summary>
public sealed class PlayerXpBar : Component
{
    const float Speed = 15, Near = 0.001f, LetterSize = 40, Edge = 14;

    public ProgressBar ProgressBar;
    float m_width;
    bool m_isDirty;

    /// <summary>
    /// Starts at -1, so that the first real rank differs and writes the label.
    /// </summary>
    public int DisplayedRank
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ProgressBar.Label.Value = Loca.UiStatusLevelNumber(value).ToUpperLoca();
            ProgressBar.Label.Sized(LetterSize, m_width - 2 * Edge);
        }
    } = -1;

    internal static PlayerXpBar Make(float width, float height) => Ui.Part<PlayerXpBar>(bar =>
    {
        bar.m_width = width;
        bar.ProgressBar = Ui.Bar(Tone.Royal, height: height).Width(width);
        // Darker than other bars, so that the words stand out from its light edge.
        bar.ProgressBar.Fill.Color = new(0.68f, 0.68f, 0.78f);
        return [bar.ProgressBar];
    });

    protected override void OnEnable()
    {
        Hear(OnGameplayStarted, On.GameplayStarted);
        Hear(On.ResourcesGained, OnResourcesGained);
        m_isDirty = true;
    }

    /// <summary>It rises softly, and drops at once when a new rank begins.</summary>
    protected override void OnFrame()
    {
        if (!m_isDirty || GameLogic.Binder.GameState.Player is not { } player) return;

        DisplayedRank = player.Rank;
        var target = GetNormalizedProgressTowardsNextPlayerXpRank(player.Rank, player.Resources.GetResourceAmount(ResourceType.Xp));
        var old = ProgressBar.Value;
        // Covers a share of the remaining gap: a frame of 0.02 s gives 0.02 * 15 = 0.3 of it. The
        // limit of 1 keeps long frames from overshooting.
        ProgressBar.Value = target < old ? target : old + (target - old) * Math.Min(1, Time.RealStep * Speed);
        // The gap is measured from the old value, so after a drop one more frame passes before it
        // rests.
        m_isDirty = MathF.Abs(old - target) > Near;
    }

    static float GetNormalizedProgressTowardsNextPlayerXpRank(int currentRank, long xp) =>
        Math.Clamp((float)xp / App.Binder.DynamicConfig.Balance.XpRequiredForPlayerRankUp(currentRank), 0, 1);

    void OnGameplayStarted() => m_isDirty = true;

    /// <summary>
    /// Other resources must not clear a mark that is still set.
    /// </summary>
    void OnResourcesGained(Player player, ResourceType type, long amount, bool manualVisualization, Character killed, Vector3? worldPt) => m_isDirty |= type == ResourceType.Xp;
}
