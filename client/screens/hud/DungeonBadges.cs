/*
 * Works in steps driven by OnFrame. The event handler only queues a type; each frame first ticks
 * the moving cells and goes no further until all of them stand still. Then a cell that has left
 * goes back to the pool, the quiet time grows, and either ShowNext or Leave starts the next
 * movement. Reset empties the queue and the row, and runs whenever the component is enabled.
 */
namespace View;

/// <summary>
/// Badges as they are earned: the newest pops in at the front and pushes the others on. Three stay at most, and after a quiet
/// while they leave one by one. Whatever comes in a rush waits its turn.
/// </summary>
public sealed class DungeonBadges : Component
{
    const float BADGE_APPEAR_DURATION = 0.2f, BADGE_NUDGE_DURATION = 0.2f, BADGE_WAIT_DURATION_DEFAULT = 3, BADGE_WAIT_DURATION_HURRY = 0.5f;
    const float BADGE_NUDGE_SCALE = 0.85f, BADGE_SPACING = 260;
    const int MostShown = 3;

    readonly Queue<DungeonBadgeType> m_incomingQueue = [];
    HudPool<DungeonBadgeCell> m_pool;
    DungeonBadgeCell? m_leaving;
    float m_quiet;

    public bool HasIncomingBadges => m_incomingQueue.Count > 0;

    internal static DungeonBadges Make()
    {
        var place = Ui.Make(nameof(DungeonBadges)).Size(10, 10);
        return place.Object.Add(new DungeonBadges { m_pool = new(place, DungeonBadgeCell.Make) });
    }

    public void Reset()
    {
        m_incomingQueue.Clear();
        m_pool.ReturnAll();
        (m_leaving, m_quiet) = (null, BADGE_WAIT_DURATION_DEFAULT);
    }

    protected override void OnEnable()
    {
        Hear(On.DungeonBadgeGained, OnDungeonBadgeGained);
        Reset();
    }

    void OnDungeonBadgeGained(DungeonBadgeType type, int score) => m_incomingQueue.Enqueue(type);

    protected override void OnFrame()
    {
        var (cells, isMoving) = (m_pool.Shown, false);
        for (var i = 0; i < cells.Count; i++)
        {
            if (!cells[i].IsMoving) continue;
            cells[i].Tick(Time.RealStep, cells[i] == m_leaving);
            isMoving = true;
        }
        if (isMoving) return;

        if (m_leaving != null) m_pool.Return(m_leaving);
        m_leaving = null;
        // Frames with movement never get here, so the quiet time starts after the 0.2 seconds of a
        // pop-in. In a rush the next badge therefore comes about 0.7 seconds after the last.
        m_quiet += Time.RealStep;
        if (HasIncomingBadges && (cells.Count == 0 || m_quiet >= BADGE_WAIT_DURATION_HURRY)) ShowNext();
        else if (!HasIncomingBadges && cells.Count > 0 && m_quiet >= BADGE_WAIT_DURATION_DEFAULT) Leave(cells[0]);
    }

    void ShowNext()
    {
        var cells = m_pool.Shown;
        // The last is the newest.
        for (var i = 0; i < cells.Count; i++)
        {
            // Counts from the newest: with three shown, the oldest has place 3 and leaves, while
            // the others move to -221 (260 * 0.85) and about -424 (that times 1.92).
            var place = cells.Count - i;
            if (place >= MostShown) Leave(cells[i]);
            else cells[i].Go(-BADGE_SPACING * BADGE_NUDGE_SCALE * (place == 1 ? 1 : 1.92f), BADGE_NUDGE_SCALE, BADGE_NUDGE_DURATION);
        }
        var cell = m_pool.Take();
        cell.Initialize(m_incomingQueue.Dequeue());
        // Without a running dungeon the plain score from the config stays.
        if (GameLogic.Binder.GameState.ActiveDungeon is { } dungeon) cell.Refresh(dungeon);
        cell.Go(0, 1, BADGE_APPEAR_DURATION, popsIn: true);
        m_quiet = 0;
    }

    void Leave(DungeonBadgeCell cell)
    {
        // The quiet time is not reset here, so once the row begins to empty, the next one follows
        // as soon as this one is gone.
        m_leaving = cell;
        var rect = (RectTransform)cell.Transform;
        cell.Go(rect.AnchoredPosition.X - BADGE_SPACING * rect.LocalScale.X, rect.LocalScale.X, BADGE_NUDGE_DURATION);
    }
}
