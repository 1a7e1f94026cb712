/*
 * Edits an emblem of three layers, each with an image and a colour. The emblem in progress is
 * m_id, and m_layer says which layer the grids show; Reconstruct draws the screen from these two.
 * A pick replaces m_id, a step of the layer row replaces m_layer, and both then draw again. On
 * cleanup the emblem goes to the opener's callback.
 */
namespace View;

/// <summary>Puts an emblem together, layer by layer. However it is closed, the emblem stays as it was made.</summary>
public sealed class GuildEmblemPopupContent : MenuContent
{
    const float ImageSize = 118, ColorSize = 82;

    GuildEmblemCell m_emblem;
    ChoiceRow m_layerName;
    CellGrid<GuildEmblemPropertyCell> m_images, m_colors;
    InputParameters m_ip;
    /// <summary>
    /// Starts as the emblem passed in and is replaced as a whole by each pick.
    /// </summary>
    GuildEmblemId m_id;
    Layer m_layer;

    /// <summary>
    /// The layer row steps through these in the order of their values, so reordering them changes
    /// what the player sees next.
    /// </summary>
    enum Layer { Background, Pattern, Icon }

    public readonly record struct InputParameters(GuildEmblemId GuildEmblemId, Action<GuildEmblemId>? CloseCallback);

    public static void Open(GuildEmblemId emblem, Action<GuildEmblemId> closed) => OpenPopup<GuildEmblemPopupContent>(new InputParameters(emblem, closed));

    protected override void OnPreShow(object? parameter)
    {
        // Unboxing fails on null, so the popup needs its InputParameters even when no callback is
        // wanted.
        m_ip = (InputParameters)parameter!;
        (m_id, m_layer) = (m_ip.GuildEmblemId, Layer.Icon);
        Reconstruct();
    }

    protected override void OnCleanup() => m_ip.CloseCallback?.Invoke(m_id);

    public override void Reconstruct()
    {
        m_emblem.Initialize(m_id);
        var (name, images, image, color) = m_layer switch
        {
            Layer.Background => (Loca.GuildEmblemLayerBackground, ConfigUi.Guild.EmblemBackgroundsSorted, m_id.BackgroundImageId, m_id.BackgroundColorId),
            Layer.Pattern => (Loca.GuildEmblemLayerPattern, ConfigUi.Guild.EmblemPatternsSorted, m_id.PatternImageId, m_id.PatternColorId),
            _ => (Loca.GuildEmblemLayerIcon, ConfigUi.Guild.EmblemIconsSorted, m_id.IconImageId, m_id.IconColorId),
        };
        m_layerName.Show(name);
        // A colour id that the configuration lacks is painted white, so the images can still be
        // drawn.
        Color paint = ConfigUi.Guild.EmblemColors.GetValueOrDefault(color, ColorInt.white);
        // The handlers keep the image and colour of this drawing. After colour 5 is picked, the
        // images must be bound again, or the next image would bring the former colour back.
        m_images.Show(images, (cell, entry) => cell.Show(Sprites.Find(entry.Value.Square), paint, entry.Key == image, () => Pick(entry.Key, color)));
        m_colors.Show(ConfigUi.Guild.EmblemColorsSorted, (cell, entry) => cell.Show(Skins.Swatch, entry.Value, entry.Key == color, () => Pick(image, entry.Key)));
    }

    void Pick(short image, short color)
    {
        // The copy changes two ids of the current layer; the other two layers keep theirs.
        m_id = m_layer switch
        {
            Layer.Background => m_id with { BackgroundImageId = image, BackgroundColorId = color },
            Layer.Pattern => m_id with { PatternImageId = image, PatternColorId = color },
            _ => m_id with { IconImageId = image, IconColorId = color },
        };
        Reconstruct();
        m_emblem.Pulse(1.06f, 0.2f);
    }

    void OnLayer(int way)
    {
        m_layer = ChoiceRow.Step(Enum.GetValues<Layer>(), m_layer, way);
        Reconstruct();
    }

    [Template("Assets/Menu/GuildEmblemPopupContent")]
    static SceneObject Layout() => Ui.Screen<GuildEmblemPopupContent>(screen =>
    [
        Ui.BroadPopup(Loca.GuildEmblemEditTitle, screen.Close,
            Ui.Column(0, Ui.Stack(Ui.Rays(Tone.Gold, 700, 0.22f), screen.m_emblem = GuildEmblemCell.Make(480)).Height(520)),
            Ui.Column(26,
                screen.m_layerName = Ui.Choice("", screen.OnLayer),
                Ui.Well(screen.m_images = Ui.Cells(6, ImageSize, GuildEmblemPropertyCell.Make)).Height(4 * (ImageSize + 24) + 20).Wide(),
                screen.m_colors = Ui.Cells(10, ColorSize, GuildEmblemPropertyCell.Make).With(static colors => colors.Object.Get<GridLayout>()!.Spacing = new(12)))),
    ]);
}

/// <summary>One picture or colour that an emblem can have.</summary>
public sealed class GuildEmblemPropertyCell : Component
{
    Image m_picture, m_ring;
    /// <summary>
    /// Replaced by Show. The button reads it when pressed, so a cell can be given another entry
    /// without being built again.
    /// </summary>
    Action m_clicked;

    /// <param name="picture">Null for none at all, which can be chosen too.</param>
    public void Show(Sprite? picture, Color color, bool isSelected, Action clicked)
    {
        (m_picture.Sprite, m_picture.Color, m_picture.Enabled, m_clicked) = (picture, color, picture != null, clicked);
        m_ring.Object.ActiveSelf = isSelected;
    }

    /// <summary>
    /// Show must run before the first press, since m_clicked is empty until then.
    /// </summary>
    internal static GuildEmblemPropertyCell Make(float size) => Ui.Part<GuildEmblemPropertyCell>(cell =>
    [
        Ui.Pressable(() => cell.m_clicked(), Ui.EmptyItem(size).With(ground => Ui.Put(ground.Transform, cell.m_picture = Ui.Icon(null, size * 0.82f).At(Align.Center), cell.m_ring = Ui.Ring()))).Size(size, size),
    ]);
}
