using System.Collections;

namespace View;

// The boss comes in person.
partial class DungeonHud
{
    static readonly ClipAnimator.Action[] s_threats =
        [ClipAnimator.Action.SKILL_ROAR, ClipAnimator.Action.INTRO, ClipAnimator.Action.ATTACK_MELEE_CRIT, ClipAnimator.Action.ATTACK_MELEE, ClipAnimator.Action.ATTACK_RANGED, ClipAnimator.Action.SKILL_CAST];

    /// <summary>He drops from above before the lower border, and threatens as his name slams in. The menus' stage is his, unless the player looks at somebody else on it.</summary>
    void ShowBoss(string characterId)
    {
        if (Binder.NavHud.IsVisible || Binder.MenuSystem.GetTopmostActiveMenu() != null) return;

        Binder.MenuSystem.ResetAndShowMenuCharacter(characterId);
        Boss.Object.ActiveSelf = true;
        Boss.Open(duration: 0);
        StartRoutine(Drop());
    }

    IEnumerator Drop()
    {
        const float Height = 1900, UntilDrop = 0.2f, Dropping = 0.15f, UntilThreat = 0.75f, Threat = 1.1f;

        Boss.SlideIn(0, Height, Dropping, UntilDrop);
        yield return Wait.RealSeconds(UntilDrop + Dropping);
        Binder.EffectSystem?.PlayEffectStatic(MenuSystem.SCENE_WORLD_POSITION, EffectType.PoofArea);
        Binder.RoomView?.RoomCamera.ShakeCamera(0.25f, 0.012f);
        Boss.Spring(from: 0.88f);
        yield return Wait.RealSeconds(UntilThreat);
        if (Binder.MenuSystem.CharacterMenuScene.PrimaryCharacter?.Animator is ClipAnimator boss && Boss.Object.ActiveSelf) boss.StartAction(Array.Find(s_threats, boss.HasAction), Threat);
    }
}
