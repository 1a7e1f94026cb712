using System.Collections;
using Engine;

/// <summary>Runs a routine and all that it steps through; a fault ends it, is logged, and goes no further.</summary>
public sealed class GuardedSteps(IEnumerator routine, string name) : IEnumerator
{
    readonly Stack<IEnumerator> m_stack = new([routine]);

    public object Current { get; private set; }

    /// <summary>Null as long as all goes well.</summary>
    public Exception Fault { get; private set; }

    public bool MoveNext()
    {
        try
        {
            while (m_stack.TryPeek(out var steps))
            {
                if (!steps.MoveNext()) m_stack.Pop();
                else if (steps.Current is IEnumerator nested) m_stack.Push(nested);
                else
                {
                    Current = steps.Current;
                    return true;
                }
            }
        }
        catch (Exception fault)
        {
            Fault = fault;
            Log.Exception(fault, name);
        }
        return false;
    }

    public void Reset() => throw new NotSupportedException();
}
