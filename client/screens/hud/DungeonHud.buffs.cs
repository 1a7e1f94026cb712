/*
 * Keeps a row of cells in step with running buffs and boosts. The start handlers take a cell from
 * the pool, put it into m_buffCells and arrange the row; the end handlers only set RemovalFlag.
 * SweepBuffCells later returns the cells that can go, so until then an ending cell can be taken up
 * again by a new start. The list and the pool have to change together.
 */
namespace View;

// What strengthens and weakens the hero; what harms him stands first.
partial class DungeonHud
{
    const float ShortestShown = 1;

    readonly List<BuffCell> m_buffCells = new(11);
    HudPool<BuffCell> m_buffCellPool;
    CanvasGroup m_buffGrid;

    /// <summary>Not in a ceremony; and where a banner lies over them, it is read first.</summary>
    bool m_showsBuffs;

    /// <summary>
    /// SupportDominance is shown whoever carries it, all others only on the main hero.
    /// </summary>
    static bool ShowBuffOnHud(Character character, Buff buff) =>
        !buff.IsHidden && buff.DurationSeconds >= ShortestShown && (buff.Id == BuffId.SupportDominance || character.IsMainHero);

    BuffCell? GetBuffCell(string id)
    {
        foreach (var cell in m_buffCells)
            if (cell.Buff?.Id == id) return cell;
        return null;
    }

    BuffCell? GetGameplayBoostCell(GameplayBoostType type)
    {
        foreach (var cell in m_buffCells)
            if (cell.Boost?.Type == type) return cell;
        return null;
    }

    void OnBuffStarted(Character character, Buff buff)
    {
        // A cell that is not ending already stands for this id, so a further buff of the same id
        // changes nothing.
        if (!ShowBuffOnHud(character, buff) || GetBuffCell(buff.Id) is { RemovalFlag: false }) return;
        // With a minimum of 3, no cell appears until the character carries three of this id.
        if (character.CountBuffsWithId(buff.Id) < buff.HudMinimumDuplicatesForVisibility) return;

        if (GetBuffCell(buff.Id) is { } ending)
        {
            // The ending cell keeps its place in the row, so nothing has to be arranged.
            ending.Initialize(buff);
            return;
        }
        var cell = m_buffCellPool.Take();
        cell.Initialize(buff);
        // A harmful buff goes to the very front, ahead of earlier harmful ones; a helpful one goes
        // to the end.
        m_buffCells.Insert(buff.IsBeneficial ? m_buffCells.Count : 0, cell);
        ArrangeBuffCells();
    }

    void OnBuffPreEnd(Character character, Buff buff)
    {
        if (!ShowBuffOnHud(character, buff)) return;

        // The one that ends still counts.
        var (count, least) = (character.CountBuffsWithId(buff.Id), buff.HudMinimumDuplicatesForVisibility);
        // With a minimum of 3 and three running, only two remain, so the cell goes. With a minimum
        // of 0 it goes with the last one.
        if (least < 1 ? count == 1 : count <= least) GetBuffCell(buff.Id)?.RemovalFlag = true;
    }

    void OnGameplayBoostStarted(Character character, GameplayBoost boost)
    {
        if (GetGameplayBoostCell(boost.Type) is { } known)
        {
            // A boost that still runs keeps its cell untouched; only an ending cell is filled
            // anew.
            if (known.RemovalFlag) known.Initialize(boost);
            return;
        }
        var cell = m_buffCellPool.Take();
        cell.Initialize(boost);
        m_buffCells.Add(cell);
        ArrangeBuffCells();
    }

    void OnGameplayBoostEnded(Character character, GameplayBoost boost) => GetGameplayBoostCell(boost.Type)?.RemovalFlag = true;

    void SweepBuffCells()
    {
        var count = m_buffCells.Count;
        // Runs backwards, because RemoveAt moves up the cells behind the removed one.
        for (var i = count - 1; i >= 0; i--)
        {
            if (!m_buffCells[i].CanBeRemoved) continue;
            m_buffCellPool.Return(m_buffCells[i]);
            m_buffCells.RemoveAt(i);
        }
        if (m_buffCells.Count != count) ArrangeBuffCells();
    }

    void ClearBuffCells()
    {
        // Both have to be emptied: a cell left in the list would be back in the pool and could be
        // handed out a second time.
        m_buffCells.Clear();
        m_buffCellPool.ReturnAll();
    }

    /// <summary>What rules in this dungeon; a click explains it.</summary>
    public void ReconstructDungeonModifierCellGrid(ActiveDungeon dungeon) => m_modifiers.Show(
        dungeon.ActiveDungeonSynced.EnabledDungeonModifiers.Where(type => type != DungeonModifierType.NONE && ConfigDungeonModifiers.GetDungeonModifierConfig(type) is { IsHidden: false }),
        (cell, type) => cell.Initialize(type, inHud: true));

    /// <summary>One of them may count what was just earned.</summary>
    void RefreshDungeonModifierCells()
    {
        foreach (var cell in m_modifiers.Cells) cell.Refresh();
    }

    void ArrangeBuffCells()
    {
        for (var i = 0; i < m_buffCells.Count; i++) m_buffCells[i].StandAt(i);
    }
}
