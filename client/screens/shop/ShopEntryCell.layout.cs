/*
 * Builds the tree of parts that a shop cell consists of, for the Initialize overloads to fill.
 * Make wraps the tree from Build in a pressable button, and the width alone decides between the
 * narrow layout and the wide one. Parts for all kinds of goods are made in either case, and hidden
 * or left empty later.
 */
namespace View;

partial class ShopEntryCell
{
    /// <summary>
    /// Used for the wrapping in Build and for fitting the font in ShowExtras; the two must agree,
    /// or a long word could break.
    /// </summary>
    const float BonusWidth = 150;

    public PrettyButton Button;
    public Image Picture;
    Image m_surface, m_backdrop, m_mark, m_noteIcon, m_lock, m_currency, m_priceTag;
    Text m_title, m_description, m_noteText, m_stacks, m_price, m_oldPrice;
    LinearLayout m_note, m_subtitleRow, m_elementBonus;
    Text m_subtitle, m_bonus, m_elementText;
    Image m_element, m_leftLaurel, m_rightLaurel;
    StackLayout m_frame;
    /// <summary>
    /// How far the picture stands above the middle: 50 in wide cells, 0 in narrow ones. The gacha
    /// overload also reads it as the sign of a wide cell, so it must stay above 0 there.
    /// </summary>
    float m_rise;
    ProgressBar m_progress;
    HoverTransformAnimation m_hover;

    /// <summary>
    /// The lambda reads m_clicked at the time of the press, so each Initialize can put in another
    /// callback without building the button anew.
    /// </summary>
    internal static ShopEntryCell Make(float width, float height) =>
        Ui.Part<ShopEntryCell>(cell => [cell.Button = Ui.Pressable(() => cell.m_clicked?.Invoke(cell), cell.Build(width, height)).Size(width, height)]);

    Image Build(float width, float height)
    {
        // Only wide ones have room for more than the name.
        var isWide = width > 500;
        // At a height of 400 the picture is 152 in a wide cell and 172 in a narrow one. A width of
        // exactly 500 is still narrow.
        var size = height * (isWide ? 0.38f : 0.43f);
        m_rise = isWide ? 50 : 0;
        m_surface = Ui.Image(Skins.Card(Tone.Void)).Size(width, height);
        (m_surface.Type, m_surface.KeepsAspect) = (ImageType.NinePart, false);
        m_backdrop = Ui.Image(null, size);
        (m_backdrop.Type, m_backdrop.KeepsAspect) = (ImageType.NinePart, false);
        Picture = Ui.Image(null, size);
        m_hover = Picture.Object.Add(new HoverTransformAnimation { Translate = false, Rotate = true, Frequency = new(12), Amplitude = new(4) });
        var price = Ui.Row(10, m_oldPrice = Ui.Caption(), m_currency = Ui.Icon(null, 56), m_price = Ui.Label().Heavy().Sized(40)).Gather(Align.Center);
        m_priceTag = price.Object.Add<Image>();
        (m_priceTag.Type, m_priceTag.TakesPointer) = (ImageType.NinePart, false);
        // Glow, element and bonus take m_rise here; the frame gets it in Clear, since
        // StandBetweenNameAndBar may have moved it.
        Ui.Put(m_surface.Transform,
            Ui.Glow(Tone.Gold, size * 1.35f, 0.3f).At(Align.Center, 0, m_rise),
            m_frame = Ui.Stack(m_backdrop, Picture, m_mark = Ui.Icon(null, size * 0.28f).At(Align.UpperLeft, 6, 6)).At(Align.Center),
            m_title = Ui.Label().Heavy().Sized(33).Wrapped(width - 36).Aligned(Align.Center).At(Align.Up, 0, 18),
            (m_subtitleRow = Ui.Row(8,
                m_leftLaurel = Ui.Icon("sprite_laurel", 50),
                m_subtitle = Ui.Caption().Golden().Heavy(),
                m_rightLaurel = Ui.Icon("sprite_laurel", 50)).Gather(Align.Center)).At(Align.Up, 0, 66),
            (m_elementBonus = Ui.Column(0, m_element = Ui.Icon(null, 84), m_elementText = Ui.Label().Heavy()).Gather(Align.Center)).At(Align.Left, 24, m_rise),
            m_bonus = Ui.Caption().Golden().Heavy().Wrapped(BonusWidth).Aligned(Align.Center).At(Align.Right, 12, m_rise),
            m_description = Ui.Caption().Colored(TextColor.White).Wrapped(width - 60).Height(84).Aligned(Align.Center).At(Align.Down, 0, 108).Hidden(!isWide),
            m_note = Ui.Row(6, m_noteIcon = Ui.Icon("icon_mini_power", 50), m_noteText = Ui.Label().Golden().Heavy()).Gather(Align.Center).At(Align.LowerRight, 24, 112),
            m_stacks = Ui.Label().Heavy(),
            m_progress = Ui.Bar(Tone.Green, height: 40).Bottom(106, 36),
            m_lock = Ui.Icon("icon_mini_lock", 110).At(Align.Center),
            price.Height(78).Bottom(18, 20));
        return m_surface;
    }
}
