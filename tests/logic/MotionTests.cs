/*
 * Steps queued transform motions, a finite state machine and a typed object pool by hand and
 * checks the order and numbers they produce. In the motion and state tests, callbacks write short
 * words into one shared list, which is compared whole, so a missing or doubled call fails as
 * surely as a wrong order. Motions and delayed state changes advance through explicit Host.Step
 * calls; the pool test needs no time and counts created objects.
 */
using System.Collections;
using Engine;

public class MotionTests
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so the list starts empty every time.
    /// </summary>
    readonly List<string> m_steps = [];

    [Fact]
    public void Motions_play_one_after_another_from_where_the_object_stands()
    {
        var animation = new SceneObject("moved").Add<TransformAnimation>();
        var moved = animation.Transform;
        moved.LocalPosition = new(5, 0, 0);
        var there = new TransformAnimationTask(moved, 0.09f, delay: 0.1f) { StartCallback = _ => m_steps.Add("start"), EndCallback = _ => m_steps.Add("end") };
        there.Translate(new(15, 0, 0), locally: true);
        there.SetTranslationAxises(true, false, true);
        var up = new TransformAnimationTask(moved, 0);
        up.Scale(new(2), locally: true);
        var stopped = new TransformAnimationTask(moved, 1) { CancelCallback = id => m_steps.Add($"stopped {id}") };
        animation.AddTask(there);
        animation.StopTask(animation.AddTask(stopped));
        animation.AddTask(up);
        // The object is moved after the motion was queued, and the motion starts from here: x runs
        // from 10 to 15, not from 5. Y keeps its 3 because that axis is switched off.
        moved.LocalPosition = new(10, 3, 0);

        // The delay ends within the third step; that step counts whole and its rest once more.
        for (var i = 0; i < 3; i++) Host.Step(0.04f);
        // The third step's 0.04 plus the 0.02 left after the delay makes 0.06 of 0.09, so x is 10
        // + 5 * 2/3 = 13.333.
        Assert.Equal(13.333f, moved.LocalPosition.X, 0.001f);
        Assert.Equal(3, moved.LocalPosition.Y);
        Host.Step(0.04f);
        Assert.Equal((15, 1), (moved.LocalPosition.X, moved.LocalScale.X));
        Host.Step(0.04f);
        Assert.Equal(2, moved.LocalScale.X);
        Assert.False(animation.HasTasks);
        Assert.Equal(["stopped 2", "start", "end"], m_steps);
    }

    [Fact]
    public void A_state_is_left_before_the_next_is_entered()
    {
        var owner = new SceneObject("owner").Add<Owner>();
        var machine = new FiniteStateMachine(owner) { OnPreStateChange = () => m_steps.Add("before"), OnStateChanged = () => m_steps.Add("after") };
        FiniteStateMachine.State Make(string name) => new(() => m_steps.Add($"+{name}"), _ => m_steps.Add(name), () => m_steps.Add($"-{name}"), name, 0);
        IEnumerator Leaving()
        {
            yield return null;
            m_steps.Add("gone");
        }
        var (a, b) = (Make("a"), Make("b"));
        machine.changeState(a);
        machine.changeState(b, delay: 0.05f);
        // Asking twice for the same delayed change must still give a single exit from a and a
        // single entry into b.
        machine.changeState(b, delay: 0.05f);
        Host.Step();
        machine.update(0);
        Host.Step();
        Assert.Equal(["before", "+a", "after", "a", "before", "-a", "+b", "after"], m_steps);

        m_steps.Clear();
        (b.ExitMethod, b.ExitRoutine) = (null, Leaving);
        machine.changeState(a);
        // An exit routine holds the change open, so b stays current until a step has run the
        // routine to its end.
        Assert.True(machine.isInState(b));
        Host.Step();
        Assert.Equal(["before", "gone", "+a", "after"], m_steps);
    }

    [Fact]
    public void Pools_grow_by_their_first_size_and_take_back_only_their_own()
    {
        var made = 0;
        var pool = new TypedObjectPool<SceneObject, char>(new Maker(() => made++), 1, new() { ['a'] = 4 }, ObjectPoolExpansionMethod.DOUBLE);
        var taken = Enumerable.Range(0, 5).Select(_ => pool.GetObject('a')).ToList();
        Assert.Equal(12, made);
        Assert.Equal(5, taken.Distinct().Count());

        var other = pool.GetObject('b');
        pool.ReturnObject(other, 'a');
        pool.ReturnObject(taken[0], 'a');
        // The second return has no effect; otherwise the next two requests would both hand out
        // this object.
        pool.ReturnObject(taken[0], 'a');
        Assert.Same(taken[0], pool.GetObject('a'));
        Assert.NotSame(taken[0], pool.GetObject('a'));
        Assert.Equal(13, made);
    }

    sealed class Owner : Component;

    sealed class Maker(Action made) : ITypedInstanceProvider<SceneObject, char>
    {
        public SceneObject Instantiate(char kind)
        {
            made();
            return new(kind.ToString());
        }

        public void Reset() { }
        public void OnReturn(SceneObject instance) { }
        public void OnDestroy(SceneObject instance) => instance.Destroy();
    }
}
