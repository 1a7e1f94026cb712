using System.Collections;

namespace View;

// Moments that shall last: the last blow at a boss, and the fall of the hero.
partial class RoomView
{
    /// <summary>Some bosses are a pack of elites.</summary>
    static bool EndsBossFight(Character target)
    {
        if (target.IsKing) return true;
        if (GameLogic.Binder.GameState.ActiveDungeon is not { ActiveRoom: { BossEncounterTriggered: true } room } dungeon) return false;
        return target.IsChampion ? room.GetFirstAliveChampion() == null : target.IsElite && !dungeon.IsBossChampion && room.GetFirstAliveElite() == null;
    }

    /// <summary>Figures and effects nearly stand still, and the picture comes nearer; then all breaks loose, in gold.</summary>
    void HoldLastBlow(Character target)
    {
        const float Pace = 0.25f, Seconds = 0.35f, Nearer = 0.88f, Shake = 0.25f, ShakeDecay = 0.012f;

        // The last of a pack may fall together.
        if (Time.MotionPace != 1) return;

        if (!target.IsKing) Binder.EffectSystem?.PlayEffectStatic(target.GetGroundLevelWorldPos(), EffectType.Death_Champion);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxGameplay_SkillSlam, AudioSystem.PlaybackParameters.Pitched(0.6f, 0.6f) with { FixedWorldPt = target.Position });
        RoomCamera.ShakeCamera(Shake, ShakeDecay, Seconds);
        RoomCamera.FovAnimator.Animate(RoomCamera.FovAnimator.DefaultFov * Nearer, 0.12f);
        StartRoutine(Hold());

        static IEnumerator Hold()
        {
            Time.MotionPace = Pace;
            yield return Wait.RealSeconds(Seconds);
            Time.MotionPace = 1;
        }
    }

    /// <summary>Who stands around somebody no longer hides him.</summary>
    public void ClearSightOf(Character character)
    {
        const float Radius = 2.2f, Left = 0.3f, LeftOfKiller = 0.8f, KillerStep = 0.5f;
        foreach (var view in m_characterViews)
            if (view.Character != character && Vector3.Distance(view.Transform.Position, character.Position) < Radius)
                view.FadeTo(Vector3.Distance(view.Transform.Position, character.KillerPositionAtTimeOfDeath) < KillerStep ? LeftOfKiller : Left);
    }

    public void ShowAllAgain()
    {
        foreach (var view in m_characterViews) view.FadeTo(1);
    }
}
