namespace View;

/// <summary>How a mode draws one of its places.</summary>
/// <param name="Number">The colour of its number while it is open and not yet won.</param>
/// <param name="Island">What it stands on; nothing where the map has ground of its own.</param>
public readonly record struct SeasonPlaceLook(SpriteAtlasEntry Ground, SpriteAtlasEntry Border, Color Number, SpriteAtlasEntry? Island = null, float Scale = 1, bool HasFlag = true);

/// <summary>A stop on the map of a season: a place with its number, or a milestone with what it gives.</summary>
public sealed class SeasonMapCell : Component
{
    const float Size = 178;

    static readonly Color s_won = Color.Hex("FCDB14"), s_locked = Color.Hex("CDCDCD"), s_lockedGround = Color.Hex("b9b0a3"), s_lockedBorder = Color.Hex("aaaaaa");

    /// <summary>A copy, for a button brings back the colours of all that it has made grey itself.</summary>
    static readonly Material s_grey = new(Resources.Load<Material>("Materials/ui_monochrome_boosted")!);

    Action<SeasonMapCell>? m_clicked;
    Image m_island, m_bg, m_border, m_flag, m_light, m_notifier;
    Text m_number;
    RewardCell m_reward;

    public PrettyButton Button { get; private set; }
    public RectTransform RectTm => (RectTransform)Transform;

    /// <summary>The way to the next stop. It lies below all cells.</summary>
    internal Image Trail { get; set; }

    /// <summary>Null on a milestone.</summary>
    public DungeonNode? Node { get; private set; }
    public MilestoneReward? Milestone { get; private set; }

    internal static SeasonMapCell Make(Action<SeasonMapCell> clicked) => Ui.Part<SeasonMapCell>(cell =>
    [
        cell.m_island = Ui.Image(null, Size * 1.65f).At(Align.Center),
        cell.Button = Ui.Pressable(cell.OnClick, cell.Build()).Size(Size, Size),
    ]).With(cell => cell.m_clicked = clicked);

    /// <param name="isNext">The player goes on there.</param>
    public void ShowPlace(DungeonNode node, SeasonPlaceLook look, bool isOpen, bool isNext)
    {
        (Node, Milestone) = (node, null);
        Button.Object.Name = node.NodeId;
        var (isWon, isRunning) = (node.IsCompleted, GameLogic.Binder.GameState.Player.ActiveDungeonSynced?.Node == node);
        var isDrawnOpen = isOpen || isWon;
        m_bg.Sprite = Sprites.Find(look.Ground);
        m_border.Sprite = Sprites.Find(look.Border);
        m_island.Sprite = Sprites.Find(look.Island);
        m_island.Object.ActiveSelf = look.Island != null;
        m_bg.Material = m_border.Material = m_island.Material = isDrawnOpen ? null : s_grey;
        m_bg.Color = m_island.Color = isDrawnOpen ? Color.White : s_lockedGround;
        m_border.Color = isDrawnOpen ? Color.White : s_lockedBorder;
        m_border.Object.ActiveSelf = isWon || !isDrawnOpen;
        m_number.Colored(isWon ? s_won : isOpen ? look.Number : s_locked).Value = SmallNumbers.Write(node.NodeNumber);
        m_flag.Object.ActiveSelf = isWon && look.HasFlag;
        m_light.Object.ActiveSelf = isRunning || isNext;
        Button.IsOnEnter = isNext;
        m_notifier.Object.ActiveSelf = isOpen && !node.Inspected;
        m_bg.Enabled = m_number.Object.ActiveSelf = true;
        m_reward.Object.ActiveSelf = false;
        Transform.LocalScale = new(look.Scale);
    }

    public void ShowMilestone(MilestoneReward milestone, bool isReached, bool isClaimed)
    {
        (Node, Milestone) = (null, milestone);
        Button.IsOnEnter = false;
        Button.Object.Name = $"Milestone {milestone.Requirement}";
        m_bg.Enabled = m_island.Object.ActiveSelf = m_border.Object.ActiveSelf = m_number.Object.ActiveSelf = m_notifier.Object.ActiveSelf = false;
        m_reward.Object.ActiveSelf = true;
        m_reward.InitializeWithRewardBlueprint(MenuHelpers.GetShownReward(milestone));
        m_reward.Icon.Material = m_reward.Backdrop.Material = isReached ? null : s_grey;
        m_flag.Object.ActiveSelf = isClaimed;
        m_light.Object.ActiveSelf = isReached && !isClaimed;
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Gives what the milestone holds, or tells what that is.</summary>
    internal void Open(bool isReached, bool isClaimed, Action<MilestoneReward> claim)
    {
        var milestone = Milestone!;
        if (isClaimed) InfoTooltip.Open(RectTm, Loca.RewardCacheTitle, Loca.RewardCacheTooltipAlreadyClaimed);
        else if (isReached) claim(milestone);
        else
        {
            var choices = (milestone.RewardChoices ?? []).SelectMany(static table => table.Entries).Select(static entry => entry.Value);
            RewardCacheTooltip.Open(RectTm, milestone.RewardBlueprint == null ? choices : choices.Prepend(milestone.RewardBlueprint), isChoice: milestone.RewardBlueprint == null);
        }
    }

    /// <summary>Islands rise as they come near to the middle of the window, from 0 to 1.</summary>
    internal void Approach(float closeness)
    {
        var rise = 1 - (1 - closeness) * (1 - closeness);
        m_island.Transform.LocalScale = new(0.9f + 0.1f * rise);
        m_island.Rect.AnchoredPosition = new(0, 50 * rise - 90);
    }

    /// <summary>The stop has just opened.</summary>
    internal void Celebrate()
    {
        Button.Pop(from: 0.5f, seconds: 0.35f);
        m_bg.Sparkle().Shine();
    }

    void OnClick() => m_clicked?.Invoke(this);

    Image Build()
    {
        m_bg = Ui.Image(null).Size(Size, Size);
        Ui.Put(m_bg.Transform,
            m_light = Ui.Glow(Tone.Gold, Size * 1.7f, 0.9f).At(Align.Center),
            m_border = Ui.Image(null, Size).At(Align.Center),
            m_number = Ui.Heading().Heavy().Sized(54).At(Align.Center, 0, Size * 0.08f),
            m_reward = Ui.Reward(150).At(Align.Center),
            m_flag = Ui.Icon("icon_mini_checkmark", Size * 0.4f).At(Align.LowerRight, 4, 12),
            m_notifier = Ui.Badge().At(Align.UpperRight, 6, 10));
        return m_bg;
    }
}
