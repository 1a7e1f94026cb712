/*
 * Shows one milestone as a piece of rail beside a card with the reward, the requirement and,
 * depending on its state, a claim button or a check mark. MilestoneLadder makes the cells, stacks
 * them and calls Initialize again at each refresh, having worked out the filled share and which
 * rung carries the tip. A press on the button only hands the cell back to the ladder, which
 * decides what becomes of the claim.
 */
namespace View;

/// <summary>One rung of a <see cref="MilestoneLadder"/>: what it gives and what for.</summary>
public sealed class MilestoneCell : Component
{
    /// <summary>
    /// The ladder multiplies this by the number of rungs to fit its view. The rail takes it in
    /// full, so neighbouring rails meet, while the cards are 14 lower and keep a gap.
    /// </summary>
    internal const float Height = 190;

    const float RewardSize = 136, RailWidth = 22, IconSize = 44, NameWidth = 350, RequirementWidth = 222;

    static readonly Color s_far = Color.Hex("b6b0fd"), s_near = Color.Hex("b5b1ff");

    Action<MilestoneCell> m_claimed;
    Image m_reached, m_check, m_tip, m_icon;
    Text m_name, m_kind, m_requirement, m_value;
    RewardCell m_reward;
    CanvasGroup m_group;

    public MilestoneReward Milestone { get; private set; }
    public PrettyButton ClaimButton { get; private set; }

    /// <param name="reached">How much of the rail beside it is filled: half of it lies before the rung.</param>
    /// <param name="value">Where the player stands now, if it is here.</param>
    internal void Initialize(MilestoneReward milestone, MilestoneTrack track, float reached, int? value)
    {
        Milestone = milestone;
        // Asked of the track and not of value, which is null on every rung but the one with the
        // tip.
        var (isReached, isClaimed) = (track.Value() >= milestone.Requirement, track.IsClaimed(milestone.Requirement));
        ShowReward(MenuHelpers.GetShownReward(milestone), track.Sign(milestone));
        m_name.Sized(42, NameWidth);
        m_kind.Sized(34, NameWidth);
        m_requirement.Value = track.Requirement(milestone.Requirement);
        (m_icon.Sprite, m_icon.Object.ActiveSelf) = (Sprites.Find(track.Icon), track.Icon != null);
        m_requirement.Sized(36, RequirementWidth - (track.Icon != null ? IconSize + 8 : 0));

        // With requirements 10, 20 and 30, a value of 16 fills the middle rail to 0.1, 20 to 0.5
        // and 25 to 1, so a rail can be partly gold before its rung is reached.
        m_reached.Rect.AnchorMax = new(1, reached);
        m_tip.Object.ActiveSelf = value != null;
        m_tip.Rect.AnchorMin = m_tip.Rect.AnchorMax = new(0.5f, reached);
        m_value.Value = $"{value}";
        m_value.Sized(32, 56);

        m_check.Object.ActiveSelf = isClaimed;
        // Without Claim the button stays hidden, which is why the ladder can call Claim with no
        // null check.
        ClaimButton.Object.ActiveSelf = isReached && !isClaimed && track.Claim != null;
        m_group.Alpha = isReached || isClaimed ? 1 : 0.55f;
        m_name.Color = isReached || isClaimed ? Color.White : s_far;
        m_kind.Color = s_near;
    }

    void ShowReward(RewardBlueprint? reward, (SpriteAtlasEntry Icon, string Name, string Kind)? sign)
    {
        if (sign is { } one) m_reward.InitializeWithBox(one.Icon);
        else m_reward.InitializeWithRewardBlueprint(reward);
        // Cleared after either call, so that no text of the reward cell stands beside the name and
        // kind set below.
        m_reward.Text.Value = "";
        (m_name.Value, m_kind.Value) = sign is { } words ? (words.Name, words.Kind) : MenuHelpers.DescribeReward(reward);
    }

    internal static MilestoneCell Make(Action<MilestoneCell> claimed) => Ui.Part<MilestoneCell>(cell =>
    {
        cell.m_claimed = claimed;
        return [Ui.Row(16, cell.MakeRail(), cell.MakeCard()).Height(Height).Wide()];
    }).Wide();

    RectTransform MakeRail()
    {
        m_reached = Ui.Fill(Tone.Gold.Light).Fill();
        m_tip = Ui.Image(Skins.Disc(Tone.Gold)).Size(72, 72).At(Align.Center);
        Ui.Put(m_tip.Transform, m_value = Ui.Label().Heavy().At(Align.Center));
        m_value.OutlineColor = m_value.ShadowColor = Tone.Gold.Dark;
        var rail = Ui.Fill(Tone.Navy.Light.WithAlpha(0.3f)).Size(RailWidth, Height).At(Align.Center);
        // The tip goes in last, so it is drawn over the fill.
        Ui.Put(rail.Transform, m_reached, m_tip);
        return Ui.Put(Ui.Make("Rail"), rail).Size(76, Height);
    }

    LinearLayout MakeCard()
    {
        var card = Ui.Card(
            m_reward = Ui.Reward(RewardSize),
            Ui.Column(2, m_name = Ui.Label().Heavy(), m_kind = Ui.Caption()).Gather(Align.Left).Width(NameWidth),
            Ui.Space(),
            Ui.Column(8,
                Ui.Row(8, m_icon = Ui.Icon(null, IconSize), m_requirement = Ui.Label()).Gather(Align.Center),
                ClaimButton = Ui.Button(Loca.UiPromptClaim, () => m_claimed(this), Tone.Green).With(static button => button.Text!.Sized(38, 170)).Height(96),
                m_check = Ui.Icon("icon_mini_checkmark", 72)).Gather(Align.Center)).Padding(20, 8).Gather(Align.Left).Height(Height - 14).Wide();
        // Sits on the card alone: a rung still ahead fades there, while its rail keeps full
        // strength.
        m_group = card.Object.Add<CanvasGroup>();
        return card;
    }
}
