/*
 * Shows one act as a scrolling land, moves to the neighbouring acts by button or by pan, and plays
 * the ceremonies for new stars and opened places. Campaign.HighlightedAct is the act that is
 * wanted, m_shownAct the one that is drawn; Reconstruct brings the second in line with the first.
 * m_animationRoutine holds the running slide or ceremony, and new slides, pans and ceremonies hold
 * back while it runs. Each Reconstruct asks for a check for ceremonies, which OnFrame makes once
 * nothing else disturbs.
 */
using System.Collections;

namespace View;

/// <summary>One act of the campaign as a land: its places, the ways between them, and how far the player has come.</summary>
public sealed partial class CampaignMapContent : MenuContent
{
    /// <summary>
    /// A pan of less than LEAST_PAN lets the land slide back. At this speed a full way of 1000
    /// takes 0.2 seconds.
    /// </summary>
    const float SLIDE_SPEED = 5000, LEAST_PAN = 80;

    /// <summary>The way to the side, and back from the other one, that the land takes when another act comes.</summary>
    const float SLIDE_DISTANCE = 1000;

    readonly Dictionary<CampaignActId, float> m_scrollRectNormalizedByActId = [];
    Routine? m_animationRoutine;
    /// <summary>
    /// Set by each Reconstruct, and cleared by OnFrame only when no ceremony is left to play.
    /// </summary>
    bool m_pendingAnimationCheck = true;
    CampaignActId m_shownAct;

    /// <summary>Only on the screen does the land know its size.</summary>
    bool m_isPlaced;

    static Campaign Campaign => Player.CampaignV2;

    /// <summary>Where the player goes on.</summary>
    static CampaignDungeonNode? Goal => Campaign.GetNextRecommendedCampaignNode(Player, out _);

    /// <summary>
    /// Hidden cells are passed over, since a spare one may still hold a node of an act shown
    /// before.
    /// </summary>
    public CampaignMapNodeCell? GetNodeCell(DungeonNode? node) => m_nodeCells.Find(cell => cell.Object.ActiveSelf && cell.Node == node);

    /// <summary>Places open before the player's eyes.</summary>
    public bool HasNews => Object.ActiveInHierarchy && (m_pendingAnimationCheck || m_animationRoutine is { IsRunning: true });

    /// <summary>Brings a place into the middle, and stays there.</summary>
    public void SnapScrollToCell(CampaignDungeonNode? node)
    {
        if (GetNodeCell(node) == null) return;
        // A slide or a ceremony may be under way; it is cut off and the land put back, or it would
        // stay aside and half faded.
        StopRoutine(m_animationRoutine);
        StandAside(0);
        ShowHere();
        Center(node);
    }

    public override void Reconstruct()
    {
        if (Player == null) return;
        // A new player has not looked anywhere yet.
        if (Campaign.GetActInstance(Campaign.HighlightedAct) == null) Campaign.HighlightedAct = Goal?.Template.Act.ActId ?? new(1, 1);

        // Must come before m_shownAct changes, or the old act's position would be stored under the
        // new one.
        RememberPosition();
        m_shownAct = Campaign.HighlightedAct;
        var act = Campaign.GetActInstance(m_shownAct)!;
        m_title.Value = act.ActTemplate.NameLoca.ToUpperLoca();
        m_title.Sized(58, width: 700);
        m_description.Value = act.ActTemplate.GetDescription().ToUpperLoca();
        m_progress.Value = $"{act.CountCompletedPrimaryNodes()} / {act.CountPrimaryNodes()}";
        m_crown.Object.ActiveSelf = act.AllPrimaryNodesCompleted();
        m_lock.Object.ActiveSelf = !act.Unlocked;
        m_previous.Object.ActiveSelf = HasAct(-1);
        m_next.Object.ActiveSelf = HasAct(1);

        ShowLand(act.ActTemplate);
        ShowNodes(act);
        ShowHere();
        // While this is false, RememberPosition stores nothing, so a position that is not yet
        // settled cannot replace a good one. If the land is not active, Place gives up and OnFrame
        // tries again.
        m_isPlaced = false;
        Place();
        m_pendingAnimationCheck = true;
    }

    protected override void OnPreShow(object? parameter) => Reconstruct();
    protected override void OnCleanup() => RememberPosition();

    protected override void OnEnable()
    {
        Hear(QueueReconstruct, On.HighlightedCampaignActChanged);
        Hear(On.GesturePanRecognized, OnGesturePanRecognized);
        Hear(OnGesturePanCompleted, On.GesturePanCompleted);
    }

    protected override void OnDisable()
    {
        StopRoutine(m_animationRoutine);
        StandAside(0);
    }

    protected override void OnFrame()
    {
        if (!m_isPlaced) Place();
        // The announcement is asked last because asking may show one; it then goes first, and the
        // ceremony waits for a later frame.
        if (!m_pendingAnimationCheck || m_animationRoutine is { IsRunning: true } || !Binder.NavHud.IsUndisturbed || Binder.AnnouncementSystem.TryTriggerAnnouncement()) return;

        var act = Campaign.GetActInstance(m_shownAct)!;
        // One ceremony at a time, the stars before the new places. When a routine has ended, the
        // next check finds what is left.
        if (act.HasNodesWithPendingStarGainCeremony()) m_animationRoutine = StartRoutine(NodeStarGainRoutine(act));
        else if (act.HasNodesWithPendingUnlockAnnouncement()) m_animationRoutine = StartRoutine(NodeUnlockAnimationRoutine(act));
        else m_pendingAnimationCheck = false;
    }

    /// <summary>Where the player left it, or where he can go on.</summary>
    void Place()
    {
        if (!Object.ActiveInHierarchy) return;

        m_isPlaced = true;
        if (m_scrollRectNormalizedByActId.TryGetValue(m_shownAct, out var position))
        {
            // The position is relative to the size of the content, so the layout is brought up to
            // date before it is set.
            Canvas.ForceUpdate();
            m_view.VerticalPosition = position;
            return;
        }
        var act = Campaign.GetActInstance(m_shownAct)!;
        Center(act.GetHighestAccessiblePrimaryNode(out _) ?? act.GetStartingNode());
    }

    void Center(CampaignDungeonNode? node)
    {
        if (GetNodeCell(node) is not { } cell) return;
        // Marked as placed, so that the position is remembered and a later Place from OnFrame does
        // not scroll away again.
        m_isPlaced = true;
        m_view.ScrollTo(cell.RectTm, instant: true);
        RememberPosition();
    }

    void RememberPosition()
    {
        if (m_isPlaced) m_scrollRectNormalizedByActId[m_shownAct] = m_view.VerticalPosition;
    }

    void ShowNodes(CampaignActInstance act)
    {
        var templates = NodesOf(act.ActTemplate);
        while (m_nodeCells.Count < templates.Count) m_nodeCells.Add(Ui.Add(m_land, CampaignMapNodeCell.Make));
        // Cells are added when an act needs more of them and never removed; those beyond the act's
        // nodes are only hidden.
        for (var i = 0; i < m_nodeCells.Count; i++)
        {
            m_nodeCells[i].Object.ActiveSelf = i < templates.Count;
            if (i >= templates.Count) continue;
            m_nodeCells[i].Initialize(act.GetNode(templates[i])!, OnNodeCellClicked);
            var place = PlaceOf(templates[i]);
            StandAt(m_nodeCells[i].RectTm, place);
            // The badge hangs on the left when there is a neighbour on the right, or when the
            // place lies in the last fifth of the width with none on the left. At 0.85 of the
            // width it hangs left without neighbours, but right if the only neighbour is on the
            // left. The room is the distance to the edge on that side.
            var isLeft = HasNeighbour(templates, templates[i], 1) || place.X > Width * 0.8f && !HasNeighbour(templates, templates[i], -1);
            m_nodeCells[i].HangBadge(isLeft, room: isLeft ? place.X : Width - place.X);
        }
    }

    static bool HasNeighbour(List<CampaignNodeTemplate> nodes, CampaignNodeTemplate node, int step) =>
        node.NodeGridPosition is { } here && nodes.Exists(other => other.NodeGridPosition is { } there && there.y == here.y && there.x == here.x + step);

    /// <summary>The hero's own helmet hovers over the place where he goes on; until that has opened, over the one that he comes from.</summary>
    void ShowHere()
    {
        var cell = GetNodeCell(Goal);
        // While the goal waits for its ceremony, the helmet stays over the nearest completed
        // place; if there is none, it is hidden.
        var stands = cell?.Node.PendingUnlockCeremony_ == true ? FindLast(cell) : cell;
        m_here.Object.ActiveSelf = stands != null;
        foreach (var other in m_nodeCells) other.Button.IsOnEnter = other == cell;
        if (stands == null) return;

        stands.HideNotifier();
        if (Player.Characters.ActiveCharacter.ItemInventory.GetEquippedItemOfType(ItemType.Helmet) is { } helmet) m_hereIcon.Sprite = Sprites.Find(helmet.GetActiveSprite());
        StandAt(m_here.Rect, Above(stands));
        // Cells are added to the land later on, so the helmet is moved to the end again to be
        // drawn over them.
        m_here.Transform.SetAsLastSibling();
    }

    static Vector2 Above(CampaignMapNodeCell cell) => cell.RectTm.AnchoredPosition + new Vector2(0, 135 * cell.Transform.LocalScale.X);

    /// <summary>The nearest place where he has won.</summary>
    CampaignMapNodeCell? FindLast(CampaignMapNodeCell goal) => m_nodeCells.Where(cell => cell != goal && cell.Object.ActiveSelf && cell.Node.IsCompleted)
        .MinBy(cell => Vector2.DistanceSquared(cell.RectTm.AnchoredPosition, goal.RectTm.AnchoredPosition));

    /// <summary>In one leap.</summary>
    IEnumerator GoOn()
    {
        const float Seconds = 0.45f, Height = 170;

        // The old position is taken before ShowHere moves the helmet. There is no leap if it was
        // hidden, has not moved, or the goal has no cell here.
        var (wasThere, from) = (m_here.Object.ActiveSelf, m_here.Rect.AnchoredPosition);
        ShowHere();
        if (!wasThere || m_here.Rect.AnchoredPosition == from || GetNodeCell(Goal) is not { } goal) yield break;

        var way = m_here.Rect.AnchoredPosition - from;
        // The added arc is 0 at both ends and highest halfway: 170 * 4 * 0.5 * 0.5 = 170.
        yield return Motions.Run(Seconds, share => m_here.Rect.AnchoredPosition = from + way * share + new Vector2(0, Height * 4 * share * (1 - share)), Easing.Function.SMOOTHSTEP);
        Binder.AudioSystem?.PlaySfxGrp(AudioGroupType.SfxGrpUi_RewardSlamSmall);
        goal.Button.Pulse(0.85f);
    }

    void OnNodeCellClicked(CampaignMapNodeCell cell) => DungeonNodePopupContent.Open(cell.Node);

    /// <summary>
    /// An act that does not exist and one that is lost both count as none.
    /// </summary>
    bool HasAct(int step) => Campaign.GetActInstance(new(m_shownAct.Number + step, m_shownAct.Difficulty)) is { IsLost: false };
    void OnPrevious() => SlideTo(-1);
    void OnNext() => SlideTo(1);

    void SlideTo(int step)
    {
        if (m_animationRoutine is { IsRunning: true } || !HasAct(step)) return;
        m_animationRoutine = StartRoutine(LayoutRootSlideAnimationRoutine(step));
    }

    /// <summary>The land follows a hand that moves to the side.</summary>
    void OnGesturePanRecognized(PanGesture pan)
    {
        if (m_animationRoutine is { IsRunning: true } || !Binder.NavHud.IsUndisturbed) return;
        var way = pan.Position - pan.StartPosition;
        // The pan comes in screen pixels and is divided by the canvas scale: 200 pixels at a scale
        // of 2 move the land by 100. A pan that is more upright than sideways puts it back to 0,
        // and leaves the movement to the scrolling.
        StandAside(MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X / Canvas.Of(Transform)!.ScaleFactor : 0);
    }

    void OnGesturePanCompleted()
    {
        var aside = m_slide.AnchoredPosition.X;
        if (aside == 0 || m_animationRoutine is { IsRunning: true }) return;
        // Land pulled to the left uncovers the next act, hence the minus: at -120 the step is 1,
        // and the land slides on if that act exists. At -50 it only slides back.
        var step = -MathF.Sign(aside);
        m_animationRoutine = StartRoutine(MathF.Abs(aside) >= LEAST_PAN && HasAct(step) ? LayoutRootSlideAnimationRoutine(step) : Slide(aside, 0));
    }

    IEnumerator LayoutRootSlideAnimationRoutine(int step)
    {
        var next = new CampaignActId(m_shownAct.Number + step, m_shownAct.Difficulty);
        m_picture.Prepare(FindLand(Campaign.GetActInstance(next)!.ActTemplate).Land);
        // For a step of 1 the land leaves from where the hand left it to -1000, and the new one
        // comes in from 1000. It is fully faded at both points, so the change between them is not
        // seen.
        yield return Slide(m_slide.AnchoredPosition.X, -step * SLIDE_DISTANCE);
        Campaign.HighlightedAct = next;
        // Called directly, because the new land must be in place before it slides in; a queued
        // redraw could come too late.
        Reconstruct();
        yield return Slide(step * SLIDE_DISTANCE, 0);
    }

    IEnumerator Slide(float from, float to) => Motions.Run(MathF.Abs(to - from) / SLIDE_SPEED, share => StandAside(from + (to - from) * share));

    /// <summary>It fades on its way to another act; where there is none, it only gives.</summary>
    void StandAside(float x)
    {
        m_slide.AnchoredPosition = new(x, 0);
        // At -300 with an act to follow the alpha is 1 - 0.3 = 0.7; without one it stays 1. From
        // 1000 on it is 0 in either case.
        m_fading.Alpha = x != 0 && HasAct(-MathF.Sign(x)) || MathF.Abs(x) >= SLIDE_DISTANCE ? 1 - MathF.Min(MathF.Abs(x) / SLIDE_DISTANCE, 1) : 1;
    }

    /// <summary>New stars fall into their places, one after another.</summary>
    IEnumerator NodeStarGainRoutine(CampaignActInstance act)
    {
        yield return Wait.RealSeconds(0.2f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardClaim);
        while (act.GetFirstNodeWithPendingStarGainCeremony() is { } node)
        {
            // Cleared before anything else, or the loop would find the same node again without
            // end, above all when it has no cell and is skipped.
            node.PendingStarGainCeremony = false;
            if (GetNodeCell(node) is not { } cell) continue;
            // This node's own mark is already gone, so none pending means that it is the last; the
            // view moves only once.
            if (!act.HasNodesWithPendingStarGainCeremony()) m_view.ScrollTo(cell.RectTm);
            if (Campaign.GetCollectedStarsForNode(node) is > 0 and var stars) yield return cell.Stars.StarGainAnimationRoutine(stars);
        }
        yield return Wait.RealSeconds(0.6f);
    }

    /// <summary>What has opened since the player looked last, one after another.</summary>
    IEnumerator NodeUnlockAnimationRoutine(CampaignActInstance act)
    {
        yield return Wait.RealSeconds(0.2f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardClaim);
        while (act.GetFirstNodeWithPendingUnlockAnnouncement() is { } node)
        {
            node.PendingUnlockCeremony_ = false;
            if (GetNodeCell(node) is not { } cell) continue;
            // Only the last one scrolls, and to the goal if it has a cell here, so that the leap
            // of the helmet can be seen.
            if (!act.HasNodesWithPendingUnlockAnnouncement()) m_view.ScrollTo((GetNodeCell(Goal) ?? cell).RectTm);
            cell.Reconstruct();
            cell.Celebrate();
            yield return Wait.RealSeconds(0.15f);
        }
        // Comes after the loop, when the goal's own mark is cleared too; before that, ShowHere
        // would keep the helmet at the old place.
        yield return GoOn();
    }
}
