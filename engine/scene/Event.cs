namespace Engine;

/// <summary>Something that happens again and again. A component hears of it with <see cref="Component.Hear{T}(Event{T}, T)"/>.</summary>
public abstract class Event
{
    /// <summary>Gives what to remove again.</summary>
    internal abstract Delegate Add(Action handler);
    internal abstract void Remove(Delegate handler);
}

/// <summary>One that tells its handlers more, all at once and in the order in which they came.</summary>
/// <param name="dropArguments">Makes a handler of one that wants to know nothing more.</param>
public class Event<T>(Func<Action, T> dropArguments) : Event where T : Delegate
{
    public T? Handlers { get; private set; }

    public virtual void Add(T handler) => Handlers = (T)Delegate.Combine(Handlers, handler);
    public virtual void Remove(T handler) => Handlers = (T?)Delegate.Remove(Handlers, handler);

    internal override Delegate Add(Action handler)
    {
        var dropping = dropArguments(handler);
        Add(dropping);
        return dropping;
    }

    internal override void Remove(Delegate handler) => Remove((T)handler);
}
