/*
 * Shows quick dungeon tasks as cards, from their start until their steps are done or the task is
 * removed. TaskTracker hands a started task to a free TaskTrackerCell, whose routine walks the
 * chain of child tasks and gives each one to a TaskTrackerObjectiveCell. That cell polls its task
 * until it is completed, celebrates, and then sets CompletedAndAnimated, for which the card's
 * routine waits before it shows further steps or fades out. An inactive card counts as free and is
 * used again.
 */
using System.Collections;

namespace View;

/// <summary>Small goals beside those of the floor: a card for each, which goes when all is done.</summary>
public sealed class TaskTracker : Component
{
    readonly List<TaskTrackerCell> m_cells = [];

    internal static TaskTracker Make() => Ui.Column(16).Object.Add<TaskTracker>();

    protected override void OnEnable()
    {
        Hear(On.DungeonTaskStarted, OnDungeonTaskStarted);
        Hear(On.DungeonTaskRemoved, OnDungeonTaskRemoved);
    }

    void OnDungeonTaskStarted(DungeonTask task)
    {
        if (!task.IsQuickTask) return;

        // A card that is switched off has finished or was removed, so it can be taken again; a new
        // one is made only when all are busy.
        var cell = m_cells.Find(static cell => !cell.Object.ActiveSelf);
        if (cell == null) m_cells.Add(cell = Ui.Add(Transform, TaskTrackerCell.Make));
        // A reused card would otherwise keep its old place among the others; the newest belongs at
        // the end.
        cell.Transform.SetAsLastSibling();
        cell.StartTask(task);
    }

    void OnDungeonTaskRemoved(DungeonTask task)
    {
        // The removed task may be a later step of the chain, so the whole chain is asked. The card
        // goes at once, without a fade.
        foreach (var cell in m_cells)
            if (cell.Object.ActiveSelf && cell.DungeonTask!.ContainsTask(task)) cell.Object.ActiveSelf = false;
    }
}

/// <summary>A goal with its steps. What must wait for the step before it comes when that one has been celebrated.</summary>
public sealed class TaskTrackerCell : Component
{
    internal const float TextWidth = 350;

    Image m_icon;
    Text m_title;
    CellGrid<TaskTrackerObjectiveCell> m_objectives;

    public DungeonTask? DungeonTask { get; private set; }

    internal static TaskTrackerCell Make()
    {
        var cell = new TaskTrackerCell { m_icon = Ui.Icon(null, 64), m_title = Ui.Label().Heavy().Golden(), m_objectives = Ui.Rows(10, TaskTrackerObjectiveCell.Make) };
        return Ui.Card(Ui.Column(10, Ui.Row(14, cell.m_icon, cell.m_title), cell.m_objectives).Gather(Align.Left)).Width(480).Object.Add(cell);
    }

    public void StartTask(DungeonTask task)
    {
        DungeonTask = task;
        var isElite = task.Type == DungeonTaskType.KillElitePack;
        m_icon.Sprite = Sprites.Find(!isElite ? "icon_mini_bubble_empty" : IsChampionFight(task) ? "icon_mini_skully_gold" : "icon_mini_skully");
        m_title.Value = (isElite ? Loca.TaskTrackerBossFight : Loca.TaskTrackerTitle).ToUpperLoca();
        m_title.Sized(42, TextWidth);
        Object.ActiveSelf = true;
        this.Pop();
        StartRoutine(Follow(task));
    }

    /// <summary>
    /// Asked only for elite tasks, because FindElite reads the task's Param as a number. During a
    /// boss encounter with fewer than two packs summoned the answer is yes without looking; from
    /// the second pack on, the living elite himself decides, and none found means no.
    /// </summary>
    static bool IsChampionFight(DungeonTask task)
    {
        var room = GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom;
        return room is { BossEncounterTriggered: true, NumElitePacksSummonedDuringBossEncounter: < 2 } || TaskTrackerObjectiveCell.FindElite(task) is { IsChampion: true };
    }

    IEnumerator Follow(DungeonTask task)
    {
        // Clears the steps of the card's previous task before new ones are gathered.
        m_objectives.Show<DungeonTask>([], static (_, _) => { });
        List<DungeonTask> shown = [];
        for (var next = task; next != null;)
        {
            // Gathers a step and the children that need not wait for it. With A, B that is free to
            // start, and C that requires its parent, the first round shows A and B, and the second
            // A, B and C.
            do
            {
                shown.Add(next);
                next = next.ChildTask;
            }
            while (next is { RequiresParentToBeCompleted: false });
            // The list keeps the finished steps, so they stay visible. Their cells ignore a task
            // they already follow and are not celebrated twice.
            m_objectives.Show(shown, static (cell, objective) => cell.Follow(objective));
            while (m_objectives.Cells.Any(static cell => !cell.CompletedAndAnimated)) yield return Wait.RealSeconds(0.1f);
        }
        // The fade runs beside this routine, so the wait has to last as long before the card is
        // switched off and becomes free.
        this.FadeOut(ConfigUi.SLIDING_PANEL_EXIT_DURATION);
        yield return Wait.RealSeconds(ConfigUi.SLIDING_PANEL_EXIT_DURATION);
        Object.ActiveSelf = false;
    }
}

/// <summary>One step: what is to be done, and of an elite what he can do.</summary>
public sealed class TaskTrackerObjectiveCell : Component
{
    const float CelebrationSeconds = 2;

    Image m_checkmark;
    Text m_text, m_abilities;
    CanvasGroup m_group;

    public DungeonTask? Task { get; private set; }
    public Character? RefCharacter { get; private set; }
    public bool CompletedAndAnimated { get; private set; }

    internal static TaskTrackerObjectiveCell Make()
    {
        var cell = new TaskTrackerObjectiveCell
        {
            m_checkmark = Ui.Icon("icon_mini_checkmark", 48), m_text = Ui.Label(), m_abilities = Ui.Caption().Wrapped(TaskTrackerCell.TextWidth).Aligned(Align.Left),
        };
        var line = Ui.Row(14, Ui.Well(cell.m_checkmark).Padding(4, 4), Ui.Column(4, cell.m_text, cell.m_abilities).Gather(Align.Left));
        cell.m_group = line.Object.Add<CanvasGroup>();
        return line.Gather(Align.Left).Wide().Object.Add(cell);
    }

    /// <summary>
    /// Param must hold a whole number, or the parsing throws. The result is null when no such elite
    /// is alive.
    /// </summary>
    internal static Character? FindElite(DungeonTask task) => GameLogic.Binder.GameState.ActiveDungeon.ActiveRoom.GetFirstAliveElite(int.Parse(task.Param));

    /// <summary>Goes on with what it shows already.</summary>
    public void Follow(DungeonTask task)
    {
        if (Task == task) return;

        (Task, CompletedAndAnimated) = (task, false);
        // Looked up once and kept, so that the name and abilities stay with the same elite for the
        // whole step.
        RefCharacter = task.Type == DungeonTaskType.KillElitePack ? FindElite(task) : null;
        m_checkmark.Enabled = false;
        m_group.Alpha = 1;
        StartRoutine(Follow());
    }

    /// <summary>
    /// Without this, a cell shown again with the same task would return early in Follow and never
    /// start its routine.
    /// </summary>
    protected override void OnDisable() => Task = null;

    IEnumerator Follow()
    {
        Describe();
        // Looks once per frame, and writes the texts anew only when the elite's form has changed.
        // A task that is already completed goes straight to the celebration.
        for (var form = RefCharacter?.ActiveForm; !Task!.Completed;)
        {
            yield return null;
            if (form == RefCharacter?.ActiveForm) continue;
            // With his form changes what he can do.
            form = RefCharacter?.ActiveForm;
            Describe();
        }
        m_checkmark.Enabled = true;
        m_checkmark.Pop(from: 2);
        m_checkmark.Sparkle(EffectType.UI_StarBurst);
        yield return Wait.RealSeconds(CelebrationSeconds);
        m_group.Alpha = 0.6f;
        // Set last, so that the card's next step or its fade waits until the celebration is over.
        CompletedAndAnimated = true;
    }

    void Describe()
    {
        var dungeon = GameLogic.Binder.GameState.ActiveDungeon;
        // An elite task without a found elite falls through to the general boss text, as does a
        // boss encounter on a floor without waves.
        m_text.Value = Task!.Type switch
        {
            DungeonTaskType.CollectDungeonPoints => Loca.TaskTrackerKillMinions(dungeon.GetDungeonPointRequirement(dungeon.Floor)),
            DungeonTaskType.BossEncounter when dungeon.Node.Kind.HasWaves => Loca.TaskTrackerSurviveAmbush,
            DungeonTaskType.KillElitePack when RefCharacter != null => BossTexts.NameOf(RefCharacter, dungeon),
            _ => Loca.TaskTrackerBeatBoss,
        };
        m_text.Sized(36, TaskTrackerCell.TextWidth);
        m_abilities.Value = RefCharacter == null ? "" : BossTexts.AbilitiesOf(RefCharacter);
        m_abilities.Object.ActiveSelf = m_abilities.Value != "";
    }
}
