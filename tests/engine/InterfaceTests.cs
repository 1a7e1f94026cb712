/*
 * Checks layout, text, pointer handling, scrolling, input fields and gestures on a canvas in a
 * screen of 1000 by 1000, without opening a window. The constructor makes the canvas and the event
 * system anew for each test case; Make, Column and Block place elements on it. A test then steps
 * the host, which runs layout and hands queued input to the components, and reads positions, sizes
 * or recorded calls. Point plays a whole press and release within one frame, while drags that need
 * speed or time move the pointer and step by hand.
 */
using System.Numerics;
using Engine;

public class InterfaceTests
{
    readonly Canvas m_canvas;
    readonly EventSystem m_events;

    public InterfaceTests()
    {
        Screen.Resize(1000, 1000);
        m_canvas = RectTransform.Make("Canvas").Object.Add<Canvas>();
        m_events = new SceneObject("Events").Add<EventSystem>();
    }

    /// <summary>
    /// Pins the element to its parent's lower left corner, so x and y count from there and match
    /// the pointer's coordinates for children of the canvas.
    /// </summary>
    static T Make<T>(Transform parent, float x, float y, float width, float height) where T : Component, new() =>
        RectTransform.Make(typeof(T).Name, parent).Pin(default, new(width, height), new(x, y)).Object.Add<T>();

    static LinearLayout Column(Transform parent, float width, float height)
    {
        var column = Make<LinearLayout>(parent, 0, 0, width, height);
        column.IsVertical = true;
        return column;
    }

    /// <summary>
    /// With flexible left at -1 a block takes no part in sharing what is left over, as the outer
    /// blocks of the 400 case show.
    /// </summary>
    static RectTransform Block(Transform parent, float min, float preferred, float flexible = -1)
    {
        var element = RectTransform.Make("Block", parent).Object.Add<LayoutElement>();
        (element.MinHeight, element.PreferredHeight, element.FlexibleHeight, element.PreferredWidth) = (min, preferred, flexible, 10);
        return (RectTransform)element.Transform;
    }

    /// <summary>
    /// The moves, the press and the release are queued before the single step, so the whole gesture
    /// falls into one frame. Without a way it is a plain click at from.
    /// </summary>
    static void Point(Vector2 from, params Vector2[] way)
    {
        Input.MovePointer(from);
        Input.PressPointer();
        foreach (var place in way) Input.MovePointer(place);
        Input.ReleasePointer();
        Host.Step();
    }

    [Theory]
    [InlineData(400, "100 200 100")] // All get what they prefer; what is left over goes to the flexible one.
    [InlineData(250, "75 100 75")]   // Not enough: each gives in by the same share of what it can spare.
    [InlineData(100, "50 50 50")]    // Never less than the least.
    public void A_column_shares_its_height(float height, string expected)
    {
        var column = Column(m_canvas.Transform, 100, height);
        // At 400 the preferred 350 leave 50, which make the middle one 200. At 250 there are 100
        // above the least 150, half of the 200 wished for, so each gets half of its own span: 75,
        // 100, 75. At 100 the blocks stay at 50 and overflow the column.
        RectTransform[] blocks = [Block(column.Transform, 50, 100), Block(column.Transform, 50, 150, 1), Block(column.Transform, 50, 100)];
        Host.Step();
        Assert.Equal(expected, string.Join(" ", blocks.Select(block => MathF.Round(block.Height))));
        // LocalPosition is a block's middle, so the lower edge of the first has to meet the upper
        // edge of the second.
        Assert.Equal(blocks[0].LocalPosition.Y - blocks[0].Height / 2, blocks[1].LocalPosition.Y + blocks[1].Height / 2, 2);
    }

    [Theory]
    [InlineData(500, "250 250")]
    [InlineData(350, "150 200")] // Half of it is too little for the second.
    public void Who_grow_become_equally_long_unless_one_needs_more(float height, string expected)
    {
        var column = Column(m_canvas.Transform, 100, height);
        // It is the final lengths that are levelled, not the additions: equal additions at 500
        // would give 200 and 300. At 350 the half is 175, so the second keeps its 200 and the
        // first gets the other 150.
        RectTransform[] blocks = [Block(column.Transform, 50, 100, 1), Block(column.Transform, 50, 200, 1)];
        Host.Step();
        Assert.Equal(expected, string.Join(" ", blocks.Select(block => MathF.Round(block.Height))));
    }

    /// <summary>Their sum is a hair less than the column, and a hair more when it is added up in another order.</summary>
    [Fact]
    public void Who_grow_keep_their_length_where_all_just_fit()
    {
        var column = Column(m_canvas.Transform, 100, 406.1f);
        // Levelling the first two would give (406.1 - 184.7) / 2 = 110.7 each, but the first
        // prefers 130.3 and keeps it, which leaves 91.1 for the second. A rounding error in the
        // sum must not upset this.
        RectTransform[] blocks = [Block(column.Transform, 0, 130.3f, 1), Block(column.Transform, 0, 91.1f, 1), Block(column.Transform, 0, 184.7f)];
        Host.Step();
        Assert.Equal("130 91 185", string.Join(" ", blocks.Select(block => MathF.Round(block.Height))));
    }

    [Fact]
    public void A_changed_text_moves_what_stands_below_it_until_its_column_is_frozen()
    {
        var column = Column(m_canvas.Transform, 300, 0);
        column.Object.Add<SizeFitter>().Vertical = Fit.Preferred;
        var text = RectTransform.Make("Text", column.Transform).Object.Add<Text>();
        text.Object.Add<LayoutElement>().FlexibleWidth = 1;
        var below = Block(column.Transform, 20, 20);
        text.Value = "short";
        Host.Step();
        var line = text.Rect.Height;
        Assert.Equal(line + 20, column.Rect.Height, 2);

        text.Value = "a text that is certainly too long for a single line of this column";
        // Rebuild lays the column out at once, so the new sizes can be read without a step.
        Layout.Rebuild(column.Rect);
        // More than two and a half lines means that the text wrapped to at least three.
        Assert.True(text.Rect.Height > line * 2.5f);
        Assert.Equal(text.Rect.Height + 20, column.Rect.Height, 2);

        var place = below.LocalPosition;
        // Both the column and its fitter are switched off; the shorter text then must not move the
        // block below.
        column.Enabled = column.Object.Get<SizeFitter>()!.Enabled = false;
        text.Value = "short";
        Host.Step();
        Assert.Equal(place, below.LocalPosition);
    }

    [Fact]
    public void What_is_hidden_leaves_no_gap()
    {
        var column = Column(m_canvas.Transform, 100, 400);
        var first = Make<Image>(Block(column.Transform, 0, 100), 0, 0, 10, 10);
        var second = Block(column.Transform, 0, 100);
        Host.Step();
        // The column fills from the top: the first block takes 300 to 400 and the second 200 to
        // 300, so its middle is at 250. With the first hidden it moves up to 350.
        Assert.Equal(250, second.LocalPosition.Y, 2);
        first.Transform.Parent!.Object.ActiveSelf = false;
        Host.Step();
        Assert.Equal(350, second.LocalPosition.Y, 2);
        first.Transform.Parent.Object.ActiveSelf = true;
        Host.Step();
        Assert.Equal(250, second.LocalPosition.Y, 2);
    }

    [Fact]
    public void A_canvas_may_rise_above_what_follows_it()
    {
        var below = Make<Listener>(m_canvas.Transform, 0, 0, 200, 200);
        below.Object.Add<Image>();
        var inner = below.Object.Add<Canvas>();
        var after = Make<Listener>(m_canvas.Transform, 0, 0, 200, 200);
        after.Object.Add<Image>();
        Point(new(50, 50));
        // Both cover the same place, and the later sibling is hit. It hears enter, down, up and
        // click, which makes 4.
        Assert.Equal((0, 4), (below.Heard.Count, after.Heard.Count));

        (inner.OverridesSorting, inner.Order) = (true, 17);
        Point(new(50, 50));
        Assert.Equal("click", below.Heard[^1]);

        // Switched off, it is neither seen nor touched, nor is anything on it.
        m_canvas.Enabled = false;
        below.Heard.Clear();
        Point(new(50, 50));
        Assert.DoesNotContain("click", below.Heard);
    }

    [Theory]
    [InlineData("<size=900>Me")]
    [InlineData("<<b>Me</b>")]
    [InlineData("Me\n\nMe")]
    public void Words_of_a_person_are_letters_inside_a_text_with_tags(string name)
    {
        var text = Make<Text>(m_canvas.Transform, 0, 0, 100, 50);
        // Plain has to keep tags in the name from working and line breaks from breaking the line.
        // The text beside it reads no tags and has spaces for the breaks, so equal widths prove
        // both.
        text.Value = $"<color=red>{name.Plain()}</color>";
        var letters = Make<Text>(m_canvas.Transform, 0, 0, 100, 50);
        (letters.HasTags, letters.Value) = (false, name.Replace('\n', ' '));
        Assert.Equal(letters.PreferredWidth, text.PreferredWidth);
    }

    [Theory]
    [InlineData("<b>strong</b>", "strong")]
    [InlineData("a <color=#ff0000>red</color> one", "a red one")]
    [InlineData("<color=green>x</color><size=20>y</size>", "xy")]
    [InlineData("<Type here>", "<Type here>")]
    [InlineData("<color=#12>", "<color=#12>")]
    [InlineData("1 < 2 </b>", "1 < 2 </b>")]
    public void Only_known_tags_vanish(string written, string seen)
    {
        var text = Make<Text>(m_canvas.Transform, 0, 0, 100, 50);
        text.Value = written;
        var width = text.PreferredWidth;
        var plain = Make<Text>(m_canvas.Transform, 0, 0, 100, 50);
        (plain.HasTags, plain.Value) = (false, seen);
        // Bold and size change the width of the letters, so those cases get a range; the others
        // must match the plain text to two decimals.
        if (!written.StartsWith("<b>") && !written.Contains("size")) Assert.Equal(plain.PreferredWidth, width, 2);
        else Assert.InRange(width, plain.PreferredWidth * 0.6f, plain.PreferredWidth * 1.2f);
    }

    /// <summary>Cut where the line is full, these letters would need only two lines.</summary>
    [Theory]
    [InlineData("mmm\u00admmmmmm")]
    [InlineData("mmm-mmmmmm")]
    public void A_long_word_is_divided_at_its_joint(string word)
    {
        var lines = Make<Text>(m_canvas.Transform, 0, 0, 1000, 50);
        lines.Value = "mmm-\nmmmmm\nm";
        // The box holds five letters. Divided at the joint, the word leaves six for the next line,
        // one too many, so it needs three lines. Filled up without regard to the joint, nine
        // letters would fit in two.
        var text = Make<Text>(m_canvas.Transform, 0, 0, lines.PreferredWidth + 1, 50);
        text.Value = word;
        Assert.Equal(HeightOf(lines), HeightOf(text));

        static float HeightOf(ILayoutElement text) => text.Preferred(1);
    }

    /// <summary>What stands in brackets is a little larger, so that the height tells whether it came to stand in one line.</summary>
    [Theory]
    [InlineData("mmmm mmmm [mmmm] [mm]", "mmmm mmmm\n[mmmm] [mm]", "mmmm mmmm [mmmm]")]
    [InlineData("mmmmmmmm [i] [mmmmmm]", "mmmmmmmm\n[i] [mmmmmm]", "mmmmmmmm i m")]
    [InlineData("mmm [mmmmmm] i", "mmm\n[mmmmmm]\ni", "[mmmmmm]")]
    [InlineData("mmmmm'[mmm] [i]", "mmmmm'[mmm]\n[i]", "mmmmm'[mmm]")]
    [InlineData("敵を倒して[宝]箱を開け[る]", "敵を倒して\n[宝]箱を開け[る]", "敵を倒して宝箱")]
    [InlineData("英雄和敌人的[冰]霜伤害", "英雄和敌人的\n[冰]霜伤害", "英雄和敌人的冰霜")]
    public void Lines_end_where_a_reader_pauses(string words, string lines, string longest)
    {
        // The box is just wide enough for the longest part. In the first case "mmmm mmmm [mmmm]"
        // would fit, but filling the line would put large letters into both lines; the expected
        // break keeps them in one, and the text is lower.
        var text = Write(words, Write(longest, 1000).PreferredWidth + 1);
        // Preferred(1) is the height; the expected text gets a width of 1000, so that it breaks at
        // its own line ends.
        Assert.Equal(((ILayoutElement)Write(lines, 1000)).Preferred(1), ((ILayoutElement)text).Preferred(1));

        Text Write(string value, float width)
        {
            var text = Make<Text>(m_canvas.Transform, 0, 0, width, 50);
            text.Value = value.Replace("[", "<size=44>").Replace("]", "</size>");
            return text;
        }
    }

    /// <summary>
    /// Writes down each pointer call in the order it comes, so that a test can compare the whole
    /// sequence.
    /// </summary>
    sealed class Listener : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
    {
        public readonly List<string> Heard = [];
        public void OnPointerDown(PointerEvent pointer) => Heard.Add("down");
        public void OnPointerUp(PointerEvent pointer) => Heard.Add("up");
        public void OnPointerEnter(PointerEvent pointer) => Heard.Add("enter");
        public void OnPointerExit(PointerEvent pointer) => Heard.Add("exit");
        public void OnPointerClick(PointerEvent pointer) => Heard.Add("click");
    }

    [Fact]
    public void An_emoji_is_no_box_on_any_computer()
    {
        // A private-use code point stands for a character the font lacks, so its advance is that
        // of the replacement box. An emoji with another advance has a glyph of its own.
        var box = Find(new(0x10fffd));
        // Emoji take two chars each in UTF-16, so the string is walked by runes.
        foreach (var emoji in "🐺🎉🥷🫠".EnumerateRunes()) Assert.NotEqual(box.Advance, Find(emoji).Advance);

        static Glyph Find(System.Text.Rune rune) => Font.Default.Find(rune, FontWeight.SemiBold);
    }

    [Fact]
    public void A_click_goes_up_to_whoever_handles_it()
    {
        var listener = Make<Listener>(m_canvas.Transform, 100, 100, 200, 200);
        Make<Image>(listener.Transform, 0, 0, 200, 200);
        Point(new(150, 150));
        Point(new(150, 150), new Vector2(500, 500));
        // The image is hit, but its parent hears. The second press brings no new enter, as the
        // pointer never left; moving off gives exit, and the release still reaches the pressed
        // listener, but without a click.
        Assert.Equal(["enter", "down", "up", "click", "down", "exit", "up"], listener.Heard);
    }

    [Fact]
    public void What_lies_on_top_is_hit_unless_it_is_switched_off_for_pointers()
    {
        var listener = Make<Listener>(m_canvas.Transform, 0, 0, 500, 500);
        Make<Image>(listener.Transform, 0, 0, 500, 500);
        var cover = Make<Image>(m_canvas.Transform, 0, 0, 500, 500);
        var group = cover.Object.Add<CanvasGroup>();
        Point(new(100, 100));
        // The cover handles no pointer calls, yet it is no child of the listener, so the hit does
        // not pass on to it.
        Assert.Empty(listener.Heard);

        group.BlocksPointer = false;
        Point(new(100, 100));
        Assert.Contains("click", listener.Heard);

        listener.Heard.Clear();
        m_events.Enabled = false;
        Point(new(100, 100));
        Assert.DoesNotContain("click", listener.Heard);
    }

    (ScrollView View, Button Button) ScrollWithButton()
    {
        // The window is 400 high and the content 1400, hung from its top edge, which leaves 1000
        // to scroll. The button takes the content's top 400 and so fills the window at the start.
        var view = Make<ScrollView>(m_canvas.Transform, 0, 0, 400, 400);
        view.Object.Add<HitArea>();
        view.Object.Add<Mask>();
        var content = RectTransform.Make("Content", view.Transform);
        (content.AnchorMin, content.AnchorMax, content.Pivot, content.SizeDelta, content.AnchoredPosition) = (new(0, 1), new(1, 1), new(0.5f, 1), new(0, 1400), default);
        view.Content = content;
        var button = Make<Button>(content, 0, 1000, 400, 400);
        button.Object.Add<Image>();
        Host.Step();
        return (view, button);
    }

    [Fact]
    public void A_scroll_view_takes_the_drag_from_a_button_inside_it()
    {
        var (view, button) = ScrollWithButton();
        var clicks = 0;
        button.Clicked += () => clicks++;
        // Five pixels are too few for a drag, so the button gets its click and the list stays at
        // the top, position 1.
        Point(new(200, 100), new Vector2(200, 105));
        Assert.Equal((1, 1f), (clicks, view.VerticalPosition));

        Point(new(200, 100), new(200, 150), new Vector2(200, 350));
        Assert.Equal(1, clicks);
        // The move to 150 starts the drag, and the way from there counts: 350 - 150 = 200 of 1000,
        // hence 1 - 0.2. The button has lost its click to the view.
        Assert.Equal(0.8f, view.VerticalPosition, 2);

        // Who catches a list that runs does not mean what passes under the finger.
        view.Velocity = new(0, 900);
        Point(new(200, 300));
        // The press stops the list and is spent on that; the next one, on a resting list, clicks
        // again.
        Assert.Equal((1, default), (clicks, view.Velocity));
        Point(new(200, 300));
        Assert.Equal(2, clicks);

        // Its upper part has left the window and cannot be hit any more, nor what lies beyond it.
        Point(new(200, 420));
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_list_that_was_pulled_too_far_comes_back()
    {
        var (view, _) = ScrollWithButton();
        view.VerticalPosition = 0;
        Input.MovePointer(new(200, 100));
        Input.PressPointer();
        // This short move starts the drag; the next one pulls the list 270 pixels further, past
        // its lower end.
        Input.MovePointer(new(200, 120));
        Input.MovePointer(new(200, 390));
        Host.Step();
        // Position 0 is the lower end and 1000 pixels make 1, so this asks for more than 50 pixels
        // beyond it.
        Assert.True(view.VerticalPosition < -0.05f);
        Input.ReleasePointer();
        for (var i = 0; i < 120; i++) Host.Step();
        Assert.Equal(0, view.VerticalPosition, 3);
    }

    [Fact]
    public void A_flick_turns_one_page()
    {
        var (view, button) = ScrollWithButton();
        // Destroyed at once, the button is gone from the content before the pages are put there.
        button.Object.DestroyNow();
        (view.IsHorizontal, view.IsVertical) = (true, false);
        (view.Content!.AnchorMin, view.Content.AnchorMax, view.Content.Pivot) = (default, new(0, 1), default);
        view.Content.SizeDelta = new(1200, 0);
        for (var i = 0; i < 3; i++) Make<Image>(view.Content, i * 400, 0, 400, 400);
        var pages = view.Object.Add<PagedScroller>();
        var heard = new List<string>();
        pages.PageChangeStarted += page => heard.Add($"to {page}");
        pages.PageChanged += page => heard.Add($"at {page}");

        Input.MovePointer(new(300, 100));
        Input.PressPointer();
        for (var i = 0; i < 5; i++)
        {
            Input.MovePointer(new(300 - i * 25, 100));
            // A step after each move spreads the drag over frames, which gives it a speed. The
            // whole way is 100 pixels, a quarter of a page.
            Host.Step();
        }
        Input.ReleasePointer();
        for (var i = 0; i < 120; i++) Host.Step();
        Assert.Equal(["to 1", "at 1"], heard);
        Assert.Equal(-400, view.Content.AnchoredPosition.X, 1);

        // The window gets another shape.
        view.Content.AnchoredPosition += new Vector2(70, 0);
        Host.Step();
        // One step is enough to bring the content back to page 1, at -400.
        Assert.Equal(-400, view.Content.AnchoredPosition.X, 1);
    }

    [Fact]
    public void A_field_takes_what_its_filter_lets_through()
    {
        var place = RectTransform.Make("Name", m_canvas.Transform).Pin(default, new(400, 80));
        place.Object.Add<Image>();
        var label = Make<Text>(place, 0, 0, 400, 80);
        // The filter returns the letter to insert, here in upper case, or '\0' to refuse it.
        var field = place.Object.Add(new InputField { Label = label, CharacterLimit = 5, Filter = (_, _, typed) => char.IsLetter(typed) ? char.ToUpper(typed) : '\0' });
        var ended = new List<string>();
        field.Ended += ended.Add;

        // Typed before the field was clicked, this must not arrive.
        Input.Type("lost");
        Host.Step();
        Point(new(50, 50));
        Input.Type("a1b-cdefg");
        Host.Step();
        Input.Press(Keys.Left);
        Input.Press(Keys.Backspace);
        Input.Press(Keys.Enter);
        Host.Step();
        // The filter and the limit of 5 leave ABCDE. Left puts the caret before E, and Backspace
        // takes the D.
        Assert.Equal(("ABCE", "ABCE"), (field.Value, label.Value));
        Assert.Equal(["ABCE"], ended);

        Point(new(50, 50));
        Input.Type("x");
        Input.Press(Keys.Escape);
        Host.Step();
        // There was room for the X, so its absence shows that Escape brought back the value from
        // before the edit.
        Assert.Equal("ABCE", field.Value);
    }

    [Fact]
    public void One_writes_where_one_clicked_and_sees_it_in_a_long_line_too()
    {
        var place = RectTransform.Make("Message", m_canvas.Transform).Pin(default, new(400, 80));
        place.Object.Add<Image>();
        var label = Make<Text>(place, 0, 0, 400, 80);
        label.Align = Align.Left;
        var field = place.Object.Add(new InputField { Label = label, Value = new('m', 60) });
        Host.Step();
        // All 60 letters are equally wide and start at the left edge, so 3/60 of the width is the
        // gap after the third.
        Point(new(label.PreferredWidth * 3 / 60, 50));
        Assert.Equal(3, field.Caret);

        Input.Press(Keys.End);
        Host.Step();
        // The line is longer than the field, so it has to shift until the caret, the label's first
        // child, stands near the right edge at 400.
        Assert.InRange(m_canvas.ToScreen(((RectTransform)label.Transform.Children[0]).Middle).X, 300, 402);
    }

    [Theory]
    [InlineData(2, "tap")]
    [InlineData(60, "pan swipe pan pan! ")]
    public void Gestures_are_told_apart(float way, string expected)
    {
        Screen.Dpi = 127; // 50 pixels are a centimetre.
        var heard = "";
        var kit = m_events.Object.Add<GestureKit>();
        var pan = kit.Add(new PanGesture());
        pan.Recognized += _ => heard += "pan ";
        pan.Completed += _ => heard += "pan! ";
        kit.Add(new SwipeGesture()).Recognized += _ => heard += "swipe ";
        kit.Add(new TapGesture()).Recognized += _ => heard += "tap";
        Input.MovePointer(new(100, 100));
        Input.PressPointer();
        for (var i = 1; i <= 2; i++)
        {
            // Two equal moves: 2 pixels in all are 0.04 cm and remain a tap, 60 are 1.2 cm and
            // make a pan and a swipe.
            Input.MovePointer(new(100 + way * i / 2, 100));
            Host.Step();
        }
        Input.ReleasePointer();
        Host.Step();
        // The resolution is static and would outlast this test, so it is put back before the check
        // that may fail.
        Screen.Dpi = 96;
        Assert.Equal(expected, heard);
    }
}
