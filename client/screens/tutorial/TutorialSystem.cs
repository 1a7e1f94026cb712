using System.Collections;

namespace View;

static partial class Binder
{
    public static TutorialSystem TutorialSystem { get; set; } = null!;
}

/// <summary>
/// Teaches a new player, one lesson after another, each when its time has come. While the hand points at something, nothing
/// else can be touched; but only as long as that thing really can be. A lesson that leads nowhere ends by itself, so that no
/// fault of a screen ever holds anybody. Whoever closes the game within a lesson has it again.
/// </summary>
public sealed partial class TutorialSystem : Component
{
    /// <summary>Seconds without anything to touch.</summary>
    const float PatienceWithoutTarget = 5;

    /// <summary>No way is that long: he is led in a circle. And whoever presses so often with the hand on one and the same thing wants to get on.</summary>
    const int MostTargets = 25, MostPresses = 15;

    readonly record struct Lesson(string[] Ids, Func<bool> IsDue, Func<IEnumerator> Teach)
    {
        /// <summary>Belongs to the campaign, and not to the way there.</summary>
        public bool IsLate { get; init; }

        /// <summary>Screens follow each other; a lesson does not jump in between.</summary>
        public float CalmSeconds { get; init; } = 0.4f;

        public bool IsNeeded => IsLate || !KnowsTheGame;
    }

    Routine? m_course;
    Lesson m_next;
    bool m_isLost;

    /// <summary>He gave up the run in which he was taught, and is taught again in the next.</summary>
    bool m_hasLeft;

    /// <summary>The real game teaches; tests, rehearsals and the gallery begin with a player who needs no help.</summary>
    public static bool IsWanted { get; set; }

    /// <summary>The step that is taught now; empty between two of them.</summary>
    public string ActiveFtueTutorialId { get; private set; } = "";

    public bool IsTeaching => ActiveFtueTutorialId != "" || m_hint is { IsRunning: true };

    static Player Player => GameLogic.Binder.GameState.Player;
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    static MenuSystem Menus => Binder.MenuSystem;

    /// <summary>Somebody will still be taught this, so nobody else need do it for him.</summary>
    public bool WillTeach(string id) => m_course is { IsRunning: true } && !Player.Tutorials.HasCompletedTutorial(id);

    protected override void OnEnable()
    {
        Hear(Begin, On.GameStateInitialized);
        Hear(On.SkillActivated, OnSkillActivated);
        Hear(OnEncounterStarted, On.EncounterStarted);
        Hear(On.GameplayStateChanged, OnGameplayStateChanged);
    }

    protected override void OnDisable() => LetGo();

    /// <summary>Whoever has seen how to fight may leave out the rest, where that is allowed.</summary>
    public bool CanSkip => App.Binder.DynamicConfig.KillSwitches.CanSkipTutorialsEnabled && Dungeon is { IsTutorialDungeon: true } && m_course is { IsRunning: true } && Target == null
        && GameLogic.Binder.TransitionSystem is { InTransition: false } && Player.Tutorials.HasCompletedAllTutorialsInCategory(ConfigTutorials.TutorialsUntilPossibleSkip);

    public void SkipTutorials()
    {
        if (Dungeon is not { IsTutorialDungeon: true } dungeon || m_course is not { IsRunning: true }) return;

        StopRoutine(m_course);
        var id = ActiveFtueTutorialId;
        LetGo();
        dungeon.ActiveRoom.EndCondition = RoomEndCondition.Victory;
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials { SkipFromTutorialId = id });
        GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
    }

    void Begin()
    {
        StopRoutine(m_course);
        LetGo();
        var isSkipped = ConfigApp.IsForDevelopers && PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevSkipTutorials);
        if (IsWanted && !isSkipped) m_course = StartRoutine(Course());
    }

    IEnumerator Course()
    {
        foreach (var lesson in Lessons)
        {
            if (Player.Tutorials.HasCompletedAllTutorialsInCategory(lesson.Ids)) continue;

            m_next = lesson;
            do
            {
                m_hasLeft = false;
                for (var calm = 0f; calm < lesson.CalmSeconds && lesson.IsNeeded; calm = lesson.IsDue() ? calm + Time.RealStep : 0) yield return null;
                if (!lesson.IsNeeded) break;

                (ActiveFtueTutorialId, m_isLost) = (lesson.Ids[^1], false);
                var steps = new GuardedSteps(lesson.Teach(), ActiveFtueTutorialId);
                while (!m_isLost && steps.MoveNext()) yield return steps.Current;
                LetGo();
            }
            while (m_hasLeft);
            foreach (var id in lesson.Ids) Complete(id);
        }
    }

    static void Complete(string id)
    {
        if (!Player.Tutorials.HasCompletedTutorial(id)) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCompleteTutorial { TutorialId = id });
    }

    /// <summary>However a lesson ends, nothing is held back after it.</summary>
    void LetGo()
    {
        ActiveFtueTutorialId = "";
        PointAtNothing();
        GameLogic.Binder.TimeSystem?.TutorialSlowdown(false);
    }

    void GiveUp(string why)
    {
        Binder.Log.Warning($"Lesson {ActiveFtueTutorialId} ends early: {why}");
        m_isLost = true;
    }

    [ViewService(ViewStep.Tutorial)]
    static void Make(Transform parent) => Binder.TutorialSystem = ViewContext.CreateHud<TutorialSystem>(parent, CanvasOrder.Tutorial);
}
