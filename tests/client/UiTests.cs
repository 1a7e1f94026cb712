/// <summary>
/// Builds small screens with Ui.Show and uses them as a player would, by the words on them, by
/// keys, or by holding and dragging the pointer. After showing a screen, the tests that click,
/// write or drag let Host.Step run once, so that sizes are laid out before anything is looked for.
/// Results are read from locals that the button actions change, or from the parts themselves.
/// </summary>
public class UiTests
{
    /// <summary>
    /// xUnit makes a new instance for each case, so a test that resizes the screen does not disturb
    /// the next.
    /// </summary>
    public UiTests() => Screen.Resize(540, 960);

    /// <summary>
    /// The canvas is never smaller than 1242 by 2208. At 1080 by 2400 the width stays and the
    /// height is 1242 * 2400 / 1080 = 2760; at 1536 by 2048 the height stays and the width is 2208
    /// * 1536 / 2048 = 1656.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 1242, 2760)]
    [InlineData(1080, 1920, 1242, 2208)]
    [InlineData(1536, 2048, 1656, 2208)]
    public void Slim_screens_keep_the_width_and_wide_ones_the_height(int width, int height, float units, float unitsHigh)
    {
        Screen.Resize(width, height);
        var canvas = Ui.Show(() => []);
        Assert.Equal((units, unitsHigh), (MathF.Round(canvas.Rect.Width), MathF.Round(canvas.Rect.Height)));
    }

    sealed class Counter : Component
    {
        /// <summary>
        /// Set while the screen's content is being built, so Add must not run before that.
        /// </summary>
        public Text Amount = null!;
        public int Count;
        public void Add() => Amount.Value = $"{++Count} coins";
    }

    [Fact]
    public void A_screen_is_used_by_what_is_written_on_it()
    {
        var answers = new List<string>();
        Button? locked = null;
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Screen<Counter>(screen =>
            [
                Ui.Column(top: 120, spacing: 16,
                    screen.Amount = Ui.Title("Nothing yet"),
                    Ui.Button("Take a coin", screen.Add),
                    locked = Ui.Button("Locked", () => answers.Add("locked"))),
            ]),
        ]);
        // Locked is clicked below all the same; the final list of answers proves that its action
        // did not run.
        locked!.Interactable = false;
        Host.Step();
        Person.Click("Take a coin");
        Person.Click("Take a coin");
        Person.Click("Locked");
        Assert.True(Person.Sees("2 coins"));

        // The higher order lays this canvas over the first one, and its shade keeps clicks from
        // what is below.
        Ui.Show(() => [Ui.Shade(), Ui.Popup("Sure?", () => answers.Add("closed"), Ui.Button("Yes", () => answers.Add("yes")))], order: 1);
        Host.Step();
        // A click on covered text throws instead of passing silently, though the button is still
        // there.
        Assert.Throws<InvalidOperationException>(() => Person.Click("Take a coin"));
        Person.Click("Yes");
        Person.Click("Close");
        Assert.Equal(["yes", "closed"], answers);
    }

    [Fact]
    public void A_button_that_is_off_looks_so_after_a_click_on_what_it_lies_on()
    {
        PrettyButton join = null!;
        Ui.Show(() => [Ui.Column(top: 120, spacing: 0, Ui.Pressable(null, Ui.Card(Ui.Label("A guild"), join = Ui.Button("Join"))))]);
        join.Interactable = false;
        Host.Step();
        Person.Click("A guild");
        // The material on the background is what makes the button look off. The click went to the
        // pressable around it and must not clear that look.
        Assert.NotNull(join.Bg!.Material);
    }

    [Fact]
    public void A_held_button_clicks_on_and_letting_go_is_no_further_click()
    {
        var clicks = 0;
        var button = Ui.Button("More", () => clicks++).Repeating(0.25f);
        Ui.Show(() => [button]);
        Host.Step();
        Person.Click("More");
        Assert.Equal(1, clicks);

        Input.PressPointer();
        Person.Wait(1.1f);
        var held = clicks;
        Input.ReleasePointer();
        Person.Wait(0.5f);
        // Both counts include the first click: holding for 1.1 seconds adds three, 1 + 3 = 4, and
        // letting go adds none.
        Assert.Equal((4, 4), (held, clicks));
    }

    [Fact]
    public void A_button_is_as_large_as_its_content_whenever_that_gets_a_size()
    {
        var card = Ui.Card().Size(200, 100);
        var (button, wide) = (Ui.Pressable(null, card), Ui.Card().Size(200, 100));
        Ui.Show(() => [Ui.Column(button, Ui.Pressable(null, wide).Wide(), Ui.Space(600)).At(Align.Center)]);
        Host.Step();
        // 340 comes twice to show that setting the same size again changes nothing, and 120 is
        // less than the first 200. The card in the wide button ignores its own width and fills the
        // 600 of the column.
        foreach (var width in new[] { 340, 340, 120 })
        {
            card.Width(width);
            wide.Width(width);
            Host.Step();
            Assert.Equal((width, width, 600), (WidthOf(button), WidthOf(card), WidthOf(wide)));
        }

        static float WidthOf(Component part) => ((RectTransform)part.Transform).Rect.Width;
    }

    [Fact]
    public void Counters_arrive_at_the_largest_amounts_too()
    {
        View.Counter? amount = null;
        Ui.Show(() => [(amount = Ui.Label().Counting()).Text]);
        // Neither a float nor a double can hold this number exactly, so the count must not depend
        // on meeting it to the last digit in order to stop.
        amount!.CountTo(long.MaxValue - 1);
        Person.Wait(1);
        Assert.False(amount.IsAnimating);
    }

    [Fact]
    public void A_list_is_drawn_up_to_reach_its_end()
    {
        var chosen = "";
        var list = Ui.Scroll([.. Enumerable.Range(1, 30).Select(i => (Element)Ui.Button($"Row {i}", () => chosen = $"{i}"))]);
        Ui.Show(() => [Ui.Panel(list).Fill(40)]);
        Host.Step();
        Assert.False(Person.Sees("Row 30"));
        // Each drag moves the list up by 800, and the wait afterwards lets it come to rest, so
        // that the click hits row 30.
        for (var i = 0; i < 8; i++) Person.Drag(list, 0, 800);
        Person.Wait(2);
        Person.Click("Row 30");
        Assert.Equal("30", chosen);
    }

    [Fact]
    public void What_is_carried_to_a_place_that_takes_it_is_seen_there()
    {
        var (card, place, sign) = (Ui.Icon("icon_mini_skully", 200), Ui.Icon("icon_mini_clover", 200), Ui.Image(null, 100));
        card.TakesPointer = place.TakesPointer = true;
        Ui.Show(() => [Ui.Column(400, card, place, sign).At(Align.Center)]);
        card.Object.Add(new DragDropSource { Payload = "Skully" });
        object? got = null;
        place.Object.Add(new DragDropTarget { Receiver = sign }).Dropped += source => got = source.Payload;
        Host.Step();
        // The icons are 200 high and 400 apart, so their middles are 600 from each other. A drag
        // of 100 ends short of the place and must deliver nothing.
        Person.Drag(card, 0, -100);
        Assert.Null(got);
        Person.Drag(card, 0, -600);
        // The payload reaches the handler, while the receiver shows the sprite of the card that
        // was carried.
        Assert.Equal(("Skully", card.Sprite), (got, sign.ShownSprite));
    }

    [Fact]
    public void Tabs_and_switches_remember_what_was_chosen()
    {
        TabBar? tabs = null;
        Toggle? sound = null;
        Ui.Show(() => [Ui.Column(tabs = Ui.Tabs(100, ("", "One"), ("", "Two")), Ui.Row(Ui.Label("Sound"), sound = Ui.Switch(true))).Top(100, 50)]);
        Host.Step();
        Person.Click("Two");
        Person.Click(sound!);
        // Tabs count from zero, so the second one is 1.
        Assert.Equal((1, false), (tabs!.Selected, sound!.IsOn));
    }

    [Fact]
    public void The_one_line_field_tells_how_it_was_left()
    {
        var sent = ScreenKeyboard.Open(placeholder: "Write here");
        Host.Step();
        Person.Write("Hello");
        Assert.Equal(KeyboardStatus.Visible, sent.Status);
        Person.Press(Keys.Enter);
        // Enter and Escape both close the field, and only the status tells the two apart.
        Assert.Equal((KeyboardStatus.Done, "Hello"), (sent.Status, sent.Text));

        var dropped = ScreenKeyboard.Open("Half a tho");
        Host.Step();
        Person.Press(Keys.Escape);
        Assert.Equal(KeyboardStatus.Canceled, dropped.Status);
    }
}
