/*
 * Drives the running game through 500 random actions, once alone and once against a peer that
 * plays the server. After each action it steps some frames and measures how long menus stay in
 * transition and input stays disabled; too long a stretch, or any recorded fault, fails the test.
 * Act chooses what to do, and the presses it makes leave their names in m_trail, which the failure
 * messages print.
 */
using Network;
using static RealGame;

/// <summary>Somebody who presses whatever he sees, twice and at once, and pulls at the window meanwhile; on a server his line breaks now and then.</summary>
public sealed class ImpatientPlayerTests : IDisposable
{
    const float Frame = 1 / 30f;

    /// <summary>Seconds of the game.</summary>
    const float LongestChange = 0.6f, LongestPause = 6;

    /// <summary>
    /// A fixed seed repeats the same draws, so a failure has a chance to come again. Any draw added
    /// or removed changes all that follow.
    /// </summary>
    readonly Random m_random = new(12);
    readonly Queue<string> m_trail = new();
    Peer? m_peer;

    public void Dispose() => m_peer?.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_is_pressed_the_game_goes_on(bool isOnline)
    {
        // Has to come before Begin, because it selects the server.
        if (isOnline) JoinServer();
        Begin();
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon == null && View.Binder.NavHud.IsVisible);

        // Declared outside the loop, so a blocked stretch is measured across several actions.
        var (changes, waits) = (0f, 0f);
        for (var action = 0; action < 500; action++)
        {
            Act();
            // One time in three only 1 to 5 frames pass before the next action, otherwise 10 to
            // 29, so many presses land in the middle of a change.
            for (var frames = m_random.Next(3) == 0 ? m_random.Next(1, 6) : m_random.Next(10, 30); frames > 0; frames--)
            {
                Host.Step(Frame);
                if (Splash.Instance.IsVisible)
                {
                    // Gives real time to the loading behind the splash. Neither counter moves
                    // meanwhile.
                    Thread.Sleep(1);
                    continue;
                }
                changes = View.Binder.MenuSystem.InTransition ? changes + Frame : 0;
                waits = View.Binder.InputSystem.InputEnabled ? 0 : waits + Frame;
                // The server answers in its own time.
                if (isOnline && waits > 0) Thread.Sleep(1);
                // At 30 frames a second the limits are about 18 frames for a change and 180
                // without input.
                Assert.True(changes < LongestChange && waits < LongestPause, $"He cannot go on after {string.Join(" > ", m_trail)}.");
            }
            if (Faults.Take() is [var fault, ..]) Assert.Fail($"{fault}\nafter {string.Join(" > ", m_trail)}");
        }
    }

    /// <summary>There he has much to press: letters, offers, and all events.</summary>
    void JoinServer()
    {
        m_peer = new() { HoldsEvents = true, FirstPost = View.PostCheats.Welcome, Prepare = static player => player.TimedModes.ForEach(static mode => mode.Unlocked = true) };
        // Passes each frame on unchanged, but fails the test when a message reports that the
        // player's state has drifted apart.
        m_peer.Outgoing = frame =>
        {
            if (frame.QueltBinaryMessage is DesynchronizedPlayerStateMessage parting) Assert.Fail($"{parting.Error}\nafter {string.Join(" > ", m_trail)}");
            return [frame];
        };
        ServerSelection.SelectedServer = m_peer.Entry;
    }

    void Act()
    {
        if (m_peer != null && m_random.Next(60) == 0) m_peer.Cut();
        // He wants to play on.
        var wantsToQuit = Person.Sees(Loca.UiPromptQuitDescription);
        // The quit prompt forces case 0, which answers it with Escape. Otherwise half of the
        // draws, 8 to 15, are a single click.
        switch (wantsToQuit ? 0 : m_random.Next(16))
        {
            case < 3: Press(Keys.Escape); break;
            case 3: Press(Keys.Enter); break;
            case 4:
                (int Width, int Height)[] sizes = [(540, 960), (1920, 1080), (450, 1000), (800, 600)];
                var (width, height) = sizes[m_random.Next(sizes.Length)];
                Screen.Resize(width, height);
                break;
            case 5:
                Input.MovePointer(new(m_random.Next(Screen.Width), m_random.Next(Screen.Height)));
                Input.TurnWheel(m_random.Next(-3, 4));
                break;
            case 6:
                // No frame lies between the two clicks, so the second may hit something that the
                // first has already set in motion.
                ClickAnything();
                ClickAnything();
                break;
            case 7:
                Press(Keys.Escape);
                ClickAnything();
                break;
            default: ClickAnything(); break;
        }
    }

    void Press(Keys key)
    {
        Note($"{key}");
        Input.Press(key);
    }

    void ClickAnything()
    {
        var buttons = Person.Touchable();
        if (buttons.Count == 0) return;

        var (button, place) = buttons[m_random.Next(buttons.Count)];
        // The label if there is one, otherwise the object's name, so the trail stays readable for
        // buttons without text.
        Note((button as PrettyButton)?.Text?.Value is { Length: > 0 } word ? word : button.Object.Name);
        Input.MovePointer(place);
        Input.PressPointer();
        Input.ReleasePointer();
    }

    void Note(string what)
    {
        m_trail.Enqueue(what);
        if (m_trail.Count > 12) m_trail.Dequeue();
    }
}
