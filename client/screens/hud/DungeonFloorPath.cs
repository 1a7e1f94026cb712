/*
 * Draws the progress through a node's floors. Initialize stores the node and floor and calls
 * Reconstruct, which may also be called alone to read the progress again. GetProgress turns both
 * into zero-based indices, the last filled box and the player's own, with -1 for none. Boxes are
 * only ever added; when a node has fewer floors, the surplus ones are hidden.
 */
namespace View;

/// <summary>The floors of a dungeon as a path of boxes: those behind the player are filled, his own is framed.</summary>
public sealed class DungeonFloorPath : Component
{
    const float BoxSize = 44, Step = 66;

    readonly List<(Image Link, Image Box, Image Frame)> m_boxes = [];

    public DungeonNode? Node { get; private set; }

    /// <summary>-1 shows the player's saved progress.</summary>
    public int Floor { get; private set; } = -1;

    internal static DungeonFloorPath Make() => Ui.Make(nameof(DungeonFloorPath)).Size(10, 78).Object.Add<DungeonFloorPath>();

    public void Initialize(DungeonNode node, int floor = -1)
    {
        (Node, Floor) = (node, floor);
        Reconstruct();
    }

    public void Reconstruct()
    {
        var count = Node?.GetFloorCount() ?? 1;
        var (filled, current) = GetProgress(count);
        while (m_boxes.Count < count) m_boxes.Add(MakeBox());
        for (var i = 0; i < m_boxes.Count; i++)
        {
            var (link, box, frame) = m_boxes[i];
            box.Object.ActiveSelf = i < count;
            // A link leads from the box before it, so the first has none. It is no child of its
            // box and has to be switched off by itself.
            link.Enabled = i > 0 && i < count;
            // Gold also on the way to the first unfilled box: with filled at 1, links 1 and 2 are
            // gold and link 3 is blue.
            link.Color = i - 1 > filled ? new(0.2f, 0.28f, 0.5f) : Tone.Gold.Light;
            frame.Enabled = i == current;
            box.Sprite = i <= filled || i == current ? Skins.Disc(Tone.Gold) : Skins.Disc(Tone.Navy);
            // Centres the row around zero: three floors stand at -66, 0 and 66.
            var x = (i - (count - 1) / 2f) * Step;
            box.Rect.AnchoredPosition = new(x, 0);
            link.Rect.AnchoredPosition = new(x - Step / 2, 0);
        }
    }

    (int Filled, int Current) GetProgress(int count)
    {
        if (Node == null) return (-1, -1);
        // Floor 3 gives (2, 2): three gold boxes, the third of them framed.
        if (Floor >= 1) return (Floor - 1, Floor - 1);

        // Once all floors are done the path starts over empty. Otherwise a highest completed floor
        // of 2 fills boxes 0 and 1.
        var filled = Node.AllFloorsCompleted() ? -1 : Node.GetHighestCompletedFloor() - 1;
        // Only a run in this very node frames a box, the one after the last filled, and never
        // beyond the end of the row.
        return (filled, GameLogic.Binder.GameState.ActiveDungeon?.Node == Node ? Math.Min(filled + 1, count - 1) : -1);
    }

    (Image, Image, Image) MakeBox()
    {
        var link = Ui.Add(Transform, static () => Ui.Fill(Color.White).Size(Step, 10).At(Align.Center));
        var box = Ui.Add(Transform, static () => Ui.Image(Skins.Disc(Tone.Navy), BoxSize).At(Align.Center));
        link.TakesPointer = false;
        link.Transform.SetAsFirstSibling();
        return (link, box, Ui.Add(box.Transform, static () => Ui.Ring()));
    }
}
