using System.Collections;

namespace View;

// The words of which lessons are made.
partial class TutorialSystem
{
    static readonly List<PointerHit> s_hits = [];

    /// <summary>The hero speaks, or from the other side an enemy, until he has been read.</summary>
    static IEnumerator Say(string text, bool overMenus = false, SpeechBubbleMenu.InputParams? speaker = null)
    {
        while (Menus.InTransition || !overMenus && Menus.GetActiveMenuStackSize() > 0) yield return null;
        // Who speaks stands where the skills are.
        var hud = Binder.DungeonHud is { IsBottomBarOpen: true } open ? open : null;
        hud?.OpenCloseBottomBar(open: false, instant: false);
        yield return SpeechBubbleMenu.Open((speaker ?? new()) with { Message = text });
        while (Menus.InTransition || Menus.GetTopmostActiveMenuType() == MenuType.SpeechBubble) yield return null;
        if (hud.Exists()) hud.OpenCloseBottomBar(open: true, instant: false);
    }

    /// <summary>Only that of a fight.</summary>
    static void StopTime() => GameLogic.Binder.TimeSystem.TutorialSlowdown(Dungeon is { CurrentGameplayState: GameplayState.ACTION });

    /// <summary>
    /// Points at whatever comes next on the way, from wherever the player is, until he has arrived. The way is asked for anew
    /// in each frame, so it does not matter if he goes back or a screen is rebuilt.
    /// </summary>
    IEnumerator Lead(Func<Component?> next, Func<bool> hasArrived, bool locksOthers = true)
    {
        var (waited, presses, last, targets) = (0f, 0, (Component?)null, 0);
        var run = Dungeon;
        while (!hasArrived())
        {
            if (run != null && run != Dungeon)
            {
                m_isLost = m_hasLeft = true;
                yield return null;
            }
            // Questions of the game itself lie over all lessons, and what is celebrated is.
            var isAsked = Menus.InTransition || Menus.GetTopmostActiveMenuType() is MenuType.TechPopupMenu or MenuType.CeremonyMenu or MenuType.CeremonyMenu2;
            var target = isAsked ? null : next();
            if (target != null && CanBeTouched(target))
            {
                if (target != last) (presses, targets) = (0, targets + 1);
                if (Input.WentMouseDown) presses++;
                (waited, last) = (0, target);
                PointAt(target, locksOthers);
            }
            else
            {
                PointAtNothing();
                if (!isAsked) waited += Time.RealStep;
                if (target != null) BringIntoView(target);
            }
            // Whom nothing holds, nobody need let go.
            if (!locksOthers) (waited, presses, targets) = (0, 0, 0);
            if (waited > PatienceWithoutTarget) GiveUp("there is nothing to touch.");
            else if (targets > MostTargets || presses > MostPresses) GiveUp($"nothing comes of \"{last!.Object.Name}\".");
            yield return null;
        }
        PointAtNothing();
    }

    /// <summary>Whether a press in its middle would really reach it.</summary>
    bool CanBeTouched(Component target)
    {
        if (!target.IsLive || target.Object.Get<Button>() is { Interactable: false } || target is SkillHudButton { IsInteractable: false }) return false;
        if (Canvas.Of(target.Transform) is not { } canvas) return false;

        var place = (RectTransform)target.Transform;
        s_hits.Clear();
        EventSystem.HitAll(canvas.ToScreen(place.Middle), s_hits);
        foreach (var hit in s_hits)
            if (hit.Object != m_lock.Object) return EventSystem.Handler<IPointerDown>(hit.Object) == EventSystem.Handler<IPointerDown>(target.Object);
        return false;
    }

    static void BringIntoView(Component target)
    {
        if (target.IsLive && target.Object.GetInParents<ScrollView>() is { } list) list.ScrollTo((RectTransform)target.Transform, instant: true);
    }
}
