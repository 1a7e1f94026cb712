using static View.ClipAnimator;

namespace View;

/// <summary>Two heroes side by side on the menus' stage. Both wave to whoever watches; after a duel only the winner does.</summary>
public sealed class DuelStage : Component
{
    const float CheerSeconds = 3;
    const int CheerClips = 8;

    CharacterInstance m_player, m_rival;
    bool? m_hasWon;
    int m_playersCheer, m_rivalsCheer;

    static CharacterMenuScene Scene => Binder.MenuSystem.CharacterMenuScene;

    /// <param name="hasWon">Who has won the duel; null before it.</param>
    public void Show(CharacterInstance player, CharacterInstance rival, bool? hasWon = null)
    {
        (m_player, m_rival, m_hasWon) = (player, rival, hasWon);
        (m_playersCheer, m_rivalsCheer) = (Binder.EngineRandom.Range(0, CheerClips), Binder.EngineRandom.Range(0, CheerClips));
        Enter();
    }

    /// <summary>Again, after others have stood there.</summary>
    public void Enter()
    {
        Binder.MenuSystem.ResetAndShowMenuHeroPair(m_player, m_rival);
        Scene.Transform.LocalRotation = Quaternion.Identity;
    }

    protected override void OnFrame()
    {
        Play(Scene.PrimaryCharacter, m_player, m_playersCheer, isBeaten: m_hasWon == false);
        Play(Scene.SecondaryCharacter, m_rival, m_rivalsCheer, isBeaten: m_hasWon == true);
    }

    protected override void OnDisable()
    {
        Rise(Scene.PrimaryCharacter);
        Rise(Scene.SecondaryCharacter);
    }

    static void Play(CharacterView? view, CharacterInstance hero, int cheer, bool isBeaten)
    {
        if (view?.CharacterInstance != hero || view.Animator is not ClipAnimator animator) return;

        if (isBeaten) animator.OverrideAnimationState = (State.DEFEATED, 1);
        else Cheer(view, cheer);
    }

    /// <param name="cheer">Any number: there are several ways.</param>
    internal static void Cheer(CharacterView? view, int cheer)
    {
        if (view.Exists() && view.Animator is ClipAnimator animator && animator.CurrentAction != ClipAnimator.Action.CHEER_RANDOM)
            animator.StartAction(ClipAnimator.Action.CHEER_RANDOM, CheerSeconds, cheer % CheerClips);
    }

    /// <summary>The same figure will stand in other menus.</summary>
    static void Rise(CharacterView? view)
    {
        if (view.Exists() && view.Animator is ClipAnimator animator) animator.OverrideAnimationState = default;
    }

    internal static DuelStage Make(float height) => Ui.Part<DuelStage>(_ => [Ui.Avatar(height).With(static picture => picture.TakesPointer = false)]);
}
