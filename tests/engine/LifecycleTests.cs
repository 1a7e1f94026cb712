/*
 * Checks when the engine calls a component's callbacks, how coroutines advance and end, and how
 * event subscriptions follow a component's enabled state. Small nested components note what
 * happens to them in one static list, which the constructor empties because xUnit makes a new
 * instance of the class for each test. A test builds objects, moves the world on with Host.Step
 * and compares the list with the exact expected sequence. Where a callback, routine or condition
 * throws on purpose, the test goes on and afterwards counts the exceptions through Faults.Take.
 */
using System.Collections;
using Engine;

public class LifecycleTests
{
    static readonly List<string> s_heard = [];

    public LifecycleTests() => s_heard.Clear();

    class Listener : Component
    {
        void Hear(string what) => s_heard.Add($"{Object.Name} {what}");
        /// <summary>
        /// The count includes the listener itself, so it tells how much of the tree stood at that
        /// moment: under Build the parent reports 2 and the child 1.
        /// </summary>
        protected override void OnCreate() => Hear($"created with {Object.GetAllInChildren<Listener>().Count}");
        protected override void OnEnable() => Hear("enabled");
        protected override void OnStart() => Hear("started");
        protected override void OnFixedStep() => Hear("step");
        protected override void OnFrame() => Hear("frame");
        protected override void OnAfterFrame() => Hear("after");
        protected override void OnDisable() => Hear("disabled");
        protected override void OnDestroy() => Hear("destroyed");
    }

    /// <summary>
    /// Passed to SceneObject.Build as a function, so that no callback runs before it has returned.
    /// Called directly, the parent would wake in its Add, before there is a child.
    /// </summary>
    static SceneObject ParentAndChild()
    {
        var parent = new SceneObject("parent");
        parent.Add<Listener>();
        new SceneObject("child", parent.Transform).Add<Listener>();
        return parent;
    }

    [Fact]
    public void A_built_tree_wakes_as_a_whole_and_sleeps_in_reverse()
    {
        var tree = SceneObject.Build(ParentAndChild);
        Assert.Equal(["parent created with 2", "parent enabled", "child created with 1", "child enabled"], s_heard);

        s_heard.Clear();
        // One fixed step's worth of time brings each phase once. A phase passes through the whole
        // tree before the next begins, and parents come before children.
        Host.Step(Time.DefaultFixedStep);
        Assert.Equal(["parent started", "child started", "parent step", "child step", "parent frame", "child frame", "parent after", "child after"], s_heard);

        s_heard.Clear();
        // Destroy only marks the tree: it still exists until the next step, which may be one of
        // zero length.
        tree.Destroy();
        Assert.True(tree.Exists());
        Host.Step(0);
        Assert.False(tree.Exists());
        // Just the last four entries count, so it does not matter which frame callbacks the dying
        // tree still hears in that step.
        Assert.Equal(["child disabled", "parent disabled", "child destroyed", "parent destroyed"], s_heard[^4..]);
    }

    class Shy : Component
    {
        /// <summary>
        /// Leaves while the engine is still walking through the components of this object, which
        /// must not make it skip the Listener added after this one.
        /// </summary>
        protected override void OnCreate() => RemoveNow();
    }

    [Fact]
    public void Who_leaves_while_waking_keeps_nobody_else_asleep()
    {
        SceneObject.Build(() =>
        {
            var tree = new SceneObject("tree");
            tree.Add<Shy>();
            tree.Add<Listener>();
            return tree;
        });
        Assert.Equal(["tree created with 1", "tree enabled"], s_heard);
    }

    /// <summary>Does something drastic in one of its callbacks, and notes what should never come after.</summary>
    class Moody(string when, Action<Moody> act) : Component
    {
        /// <summary>
        /// m_isOn holds between enable and disable, m_isGone from destroy on, and m_isDone once the
        /// act has been performed.
        /// </summary>
        bool m_isOn, m_isGone, m_isDone;

        void Hear(string what, bool isInOrder = true)
        {
            // An entry in the list means a broken order, so a good run leaves it empty. Destroy is
            // exempt from the m_isGone check because OnDestroy sets that field before it calls
            // this; a second destroy is caught by isInOrder instead.
            if (!isInOrder || m_isGone && what != "destroy") s_heard.Add(what);
            if (what != when || m_isDone) return;
            // Set before the act, since the act may raise the same callback again and would
            // otherwise recurse.
            m_isDone = true;
            act(this);
        }

        protected override void OnCreate() => Hear("create", !m_isOn);
        /// <summary>
        /// The tuple is evaluated from left to right: Item1 keeps the old value, then the field is
        /// set. A first enable gives (false, true) and is in order; a second one without a disable
        /// between gives (true, true) and is noted.
        /// </summary>
        protected override void OnEnable() => Hear("enable", (m_isOn, m_isOn = true).Item1 == false);
        protected override void OnStart() => Hear("start", m_isOn);
        protected override void OnFixedStep() => Hear("step", m_isOn);
        protected override void OnFrame() => Hear("frame", m_isOn);
        protected override void OnAfterFrame() => Hear("after", m_isOn);
        protected override void OnParentChanged() => Hear("parent");
        /// <summary>
        /// The same trick the other way round: in order only if it was on until now.
        /// </summary>
        protected override void OnDisable() => Hear("disable", (m_isOn, m_isOn = false).Item1);

        /// <summary>
        /// In order only after a disable, or without any enable, and only once. If m_isOn still
        /// holds, &amp;&amp; stops there and m_isGone stays false, but the call is then noted
        /// anyway.
        /// </summary>
        protected override void OnDestroy() => Hear("destroy", !m_isOn && !(m_isGone, m_isGone = true).Item1);

        public IEnumerator Work()
        {
            // Waits once, so that the act falls into a later step and not into StartRoutine
            // itself.
            yield return null;
            Hear("routine");
        }
    }

    [Fact]
    public void Whatever_one_does_to_itself_in_a_callback_the_order_holds()
    {
        Action<Moody>[] acts =
        [
            m => m.Object.DestroyNow(), m => m.Object.Destroy(), m => m.RemoveNow(), m => m.Object.ActiveSelf = false,
            m => m.Object.ActiveSelf = m.Enabled = true, m => (m.Enabled, m.Enabled) = (false, true), m => m.Transform.SetParent(null),
            _ => Scenes.LoadNow("nowhere"), _ => Host.Reset(), _ => throw new InvalidOperationException(),
        ];
        // Ten callbacks times ten acts: each pair gets a fresh object and ends with a reset, so no
        // pair sees the leavings of another.
        foreach (var when in new[] { "create", "enable", "start", "step", "frame", "after", "parent", "disable", "destroy", "routine" })
            for (var i = 0; i < acts.Length; i++)
            {
                var moody = new Moody(when, acts[i]);
                // A parent is needed so that SetParent(null) is a real change and raises
                // OnParentChanged.
                var place = new SceneObject().Transform;
                SceneObject.Build(() => new SceneObject("moody", place).Add(moody).Object);
                // An act at create or enable may already have removed the component, and then no
                // routine can be tried.
                if (moody.IsLive) moody.StartRoutine(moody.Work());
                for (var frame = 0; frame < 3; frame++) Host.Step(Time.DefaultFixedStep);
                // Raises the parent callback for those still there; without it the acts at
                // "parent" would not be reached.
                if (moody.Exists()) moody.Transform.SetParent(null);
                // Runs for objects that are already gone as well: a second destruction must bring
                // no second callback.
                moody.Object.DestroyNow();
                // One more step, to catch callbacks that come late to something destroyed.
                Host.Step(Time.DefaultFixedStep);
                Assert.True(s_heard.Count == 0, $"Act {i} at {when}: {string.Join(", ", s_heard)}");
                Host.Reset();
                Assert.Empty(Host.Roots);
            }
        // One act throws, and m_isDone lets it do so once for each of the ten callbacks. Ten
        // faults therefore also prove that each callback was reached, and that the resets do not
        // clear the faults.
        Assert.Equal(10, Faults.Take().Length);
    }

    [Fact]
    public void A_part_of_a_template_stays_awake_when_it_is_taken_out()
    {
        var child = SceneObject.Build(ParentAndChild).Transform.Children[0];
        // The child becomes a root and must be active by itself, not through the parent that it
        // was built under.
        child.SetParent(null);
        Assert.True(child.Object.ActiveInHierarchy);
    }

    class Maker : Component
    {
        protected override void OnStart() => new SceneObject("early").Add<Listener>();

        protected override void OnFrame()
        {
            // Limited to the first frame, so that further steps would not make more of them.
            if (Time.Frame == 1) new SceneObject("late").Add<Listener>();
        }
    }

    [Fact]
    public void What_is_made_in_a_frame_starts_before_anything_else_happens_to_it()
    {
        new SceneObject().Add<Maker>();
        Host.Step(0);
        // Made during the start phase, "early" still gets its frame callback. "late" is made in
        // the frame phase and gets none in this step, but it starts before the after-frame phase
        // reaches it. A step of zero length brings no fixed step.
        Assert.Equal(["early created with 1", "early enabled", "early started", "late created with 1", "late enabled", "early frame", "late started", "early after", "late after"], s_heard);
    }

    class Worker : Component
    {
        public IEnumerator Run(object? wait)
        {
            s_heard.Add("begins");
            yield return wait;
            s_heard.Add("ends");
        }

        /// <summary>
        /// Waits first for a bare enumerator and then for a routine started on its own; both must
        /// hand control back in the frame in which they end.
        /// </summary>
        public IEnumerator Outer()
        {
            yield return Run(null);
            yield return StartRoutine(Run(null));
            s_heard.Add($"outer ends in frame {Time.Frame}");
        }

        public IEnumerator Nothing() { yield break; }
    }

    [Fact]
    public void A_routine_runs_at_once_to_its_first_wait_and_gives_no_handle_when_it_ended_there()
    {
        var worker = new SceneObject().Add<Worker>();
        // It ended before any wait, so there is nothing left to stop or to await, and the caller
        // gets null.
        Assert.Null(worker.StartRoutine(worker.Nothing()));
        Assert.NotNull(worker.StartRoutine(worker.Run(null)));
        Assert.Equal(["begins"], s_heard);
        Host.Step();
        Assert.Equal(["begins", "ends"], s_heard);
    }

    [Fact]
    public void A_routine_goes_on_in_the_frame_in_which_what_it_awaits_ends()
    {
        var worker = new SceneObject().Add<Worker>();
        worker.StartRoutine(worker.Outer());
        Host.Step();
        Host.Step();
        // The first Run ends in frame 1, where the second begins at once; that one ends in frame
        // 2, and Outer goes on in the same frame. If a wait cost a frame more, two steps would not
        // be enough.
        Assert.Equal("outer ends in frame 2", s_heard[^1]);
    }

    [Fact]
    public void A_condition_that_fails_ends_its_routine_alone()
    {
        var worker = new SceneObject().Add<Worker>();
        // The condition throws when it is asked, so this routine never reaches "ends".
        var broken = worker.StartRoutine(worker.Run(Wait.Until(static () => throw new InvalidOperationException())));
        worker.StartRoutine(worker.Run(null));
        Host.Step();
        // Three entries: two times "begins", and "ends" from the healthy routine alone.
        Assert.Equal((false, 3), (broken!.IsRunning, s_heard.Count));
        Assert.Single(Faults.Take());
    }

    [Fact]
    public void Sleep_ends_an_objects_routines_for_good()
    {
        var worker = new SceneObject().Add<Worker>();
        worker.StartRoutine(worker.Run(null));
        // Switching off ends the routine, and switching on again does not resume it, so "ends" is
        // missing after the step.
        worker.Object.ActiveSelf = false;
        worker.Object.ActiveSelf = true;
        Host.Step();
        Assert.Equal(["begins"], s_heard);
    }

    class Hearer(Event<Action<int>> first, Event<Action<int>> second) : Component
    {
        public int Sum, Count;

        /// <summary>
        /// Subscribes at each enabling, because disabling drops the handlers. The three handlers
        /// make the order visible: one appends a digit to Sum, one counts on both events, one
        /// doubles Sum.
        /// </summary>
        protected override void OnEnable()
        {
            Hear(first, number => Sum = Sum * 10 + number);
            Hear(() => Count++, first, second);
            Hear(first, _ => Sum *= 2);
        }
    }

    [Fact]
    public void A_component_hears_in_the_order_in_which_it_asked_while_it_is_enabled()
    {
        // The function given to each event wraps a handler without arguments into one that takes
        // the number and ignores it; Hear(() => ...) needs that.
        Event<Action<int>> first = new(static heard => _ => heard()), second = new(static heard => _ => heard());
        var hearer = new SceneObject().Add(new Hearer(first, second));
        first.Handlers!(1);
        second.Handlers!(7);
        // The 1 makes Sum 0 * 10 + 1 = 1, then doubled 2. The 7 goes to the second event, which
        // only counts.
        Assert.Equal((2, 2), (hearer.Sum, hearer.Count));

        hearer.Enabled = false;
        // With no listener left Handlers is null, so whoever raises an event has to expect that.
        Assert.Equal((null, null), (first.Handlers, second.Handlers));

        hearer.Enabled = true;
        var before = GC.GetAllocatedBytesForCurrentThread();
        first.Handlers!(3);
        // Raising an event must allocate nothing. The second reading is taken as an argument,
        // before the assertion itself can allocate.
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // 2 * 10 + 3 = 23, doubled 46. Doubling first would give 43.
        Assert.Equal((46, 3), (hearer.Sum, hearer.Count));

        hearer.Object.DestroyNow();
        Assert.Null(first.Handlers);
    }
}
