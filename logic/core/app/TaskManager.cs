using System.Collections;
using Engine;

namespace App
{
    static partial class Binder
    {
        public static TaskManager TaskManager { get; set; }
    }

    /// <summary>Runs routines in which a fault ends only the nested part that it happened in.</summary>
    public sealed class TaskManager : Component
    {
        /// <summary>Says whether the task goes on after a fault.</summary>
        public delegate bool ExceptionActionDelegate(Exception fault);

        public Routine StartTask(IEnumerator routine, ExceptionActionDelegate? handler = null) => StartRoutine(ExecStacked(routine, handler));

        public static IEnumerator ExecStacked(IEnumerator routine, ExceptionActionDelegate? handler = null)
        {
            var running = new Stack<IEnumerator>([routine]);
            while (running.Count > 0)
            {
                if (!Advance(running.Peek(), out var fault))
                {
                    if (fault != null && handler?.Invoke(fault) == false) yield break;
                    if (fault != null) Binder.Log.Error(fault);
                    running.Pop();
                    continue;
                }
                if (running.Peek().Current is IEnumerator nested) running.Push(nested);
                else yield return running.Peek().Current;
            }
        }

        static bool Advance(IEnumerator routine, out Exception fault)
        {
            fault = null;
            try { return routine.MoveNext(); }
            catch (Exception thrown)
            {
                fault = thrown;
                return false;
            }
        }
    }

    public static class RoutineUtils
    {
        /// <summary>Tells how a routine ended: with null, or with the fault that ended it.</summary>
        public static Routine StartThrowingRoutine(Component owner, IEnumerator routine, Action<Exception> done) =>
            owner.StartRoutine(RunThrowingIterator(routine, done));

        public static IEnumerator RunThrowingIterator(IEnumerator routine, Action<Exception> done)
        {
            Exception fault = null;
            var steps = TaskManager.ExecStacked(routine, thrown =>
            {
                fault = thrown;
                return false;
            });
            while (steps.MoveNext()) yield return steps.Current;
            done(fault);
        }
    }

    /// <summary>Fills what a part of the game needs before it starts.</summary>
    public class ResourceLoader
    {
        public Routine LoadResources(Component owner) => owner.StartRoutine(LoadResources());

        protected virtual IEnumerator LoadResources()
        {
            yield return null;
        }
    }
}

/// <summary>A routine that its owner moves on by hand, from value to value. Nested routines yield null to go back.</summary>
public sealed class ManualRoutine<T>
{
    readonly Stack<IEnumerator> m_stack = new();

    public ManualRoutine(IEnumerator routine) => m_stack.Push(routine);

    public bool done { get; private set; }

    public T Resume()
    {
        while (m_stack.TryPeek(out var top))
        {
            if (!top.MoveNext())
            {
                done = true;
                return top.Current is T last ? last : default;
            }
            if (top.Current is IEnumerator nested) m_stack.Push(nested);
            else if (top.Current != null) return (T)top.Current;
            else m_stack.Pop();
        }
        done = true;
        return default;
    }
}
