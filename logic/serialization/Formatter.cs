/*
 * Finds or builds the one formatter for a type and caches it. Callers that know the type at
 * compile time use Formatter<T>.It, the others use Formatter.Of and the untyped methods, which
 * cast and call the typed ones. Both ways end in the same concurrent dictionary, which calls Make
 * for a type it lacks.
 */
using System.Collections.Concurrent;
using MessagePack;

namespace App;

/// <summary>Turns values of one type into bytes and back. There is one for each type, made when it is first asked for.</summary>
public abstract class Formatter<T> : Formatter
{
    /// <summary>
    /// The field exists once per T, so the dictionary is asked only at first. Threads that race
    /// here store the same object, since Of hands each of them the instance that was kept.
    /// </summary>
    public static Formatter<T> It => s_it ??= (Formatter<T>)Of(typeof(T));
    static Formatter<T> s_it;

    public abstract void Write(ref MessagePackWriter to, T value);
    public abstract T Read(ref ByteReader from);

    public sealed override void WriteUntyped(ref MessagePackWriter to, object value) => Write(ref to, (T)value);
    public sealed override object ReadUntyped(ref ByteReader from) => Read(ref from);
}

public abstract class Formatter
{
    static readonly ConcurrentDictionary<Type, Formatter> s_all = new();

    static readonly Dictionary<Type, Type> s_generic = new()
    {
        [typeof(List<>)] = typeof(ListFormatter<>),
        [typeof(HashSet<>)] = typeof(SetFormatter<>),
        [typeof(Queue<>)] = typeof(QueueFormatter<>),
        [typeof(LinkedList<>)] = typeof(LinkedListFormatter<>),
        [typeof(Dictionary<,>)] = typeof(MapFormatter<,>),
        [typeof(KeyValuePair<,>)] = typeof(PairFormatter<,>),
        [typeof(Nullable<>)] = typeof(OptionalFormatter<>),
    };

    public abstract void WriteUntyped(ref MessagePackWriter to, object value);
    public abstract object ReadUntyped(ref ByteReader from);

    /// <summary>
    /// Make may run twice when threads race, but one result is kept and returned to all. A type
    /// without a formatter throws and is not remembered.
    /// </summary>
    public static Formatter Of(Type type) => s_all.GetOrAdd(type, Make);

    static Formatter Make(Type type)
    {
        // Exact types come first: byte[] is found here and so never reaches the array rule, which
        // would write it element by element.
        if (ValueFormatters.Find(type) is { } value) return value;
        if (type.IsEnum) return Make(typeof(EnumFormatter<>), type);
        if (type.IsArray) return Make(typeof(ArrayFormatter<>), type.GetElementType());
        if (type.IsGenericType && s_generic.TryGetValue(type.GetGenericTypeDefinition(), out var formatter)) return Make(formatter, type.GenericTypeArguments);
        return FindGenerated(type) ?? throw new MessagePackSerializationException($"{type} has no form in bytes.");
    }

    /// <summary>Records and unions have theirs written by the generator, under their own full name.</summary>
    static Formatter FindGenerated(Type type)
    {
        // The definition is used because the full name of a closed generic also holds its
        // arguments. A nested type A.B+C is looked up as Formatters.A_B_C.
        var name = type.IsGenericType ? type.GetGenericTypeDefinition().FullName : type.FullName;
        var formatter = typeof(Formatter).Assembly.GetType($"Formatters.{name.Replace('.', '_').Replace('+', '_')}");
        return formatter == null ? null : Make(formatter, type.GenericTypeArguments);
    }

    /// <summary>
    /// Formatters need a constructor without parameters, which may be non-public; type arguments,
    /// if there are some, are filled in first.
    /// </summary>
    static Formatter Make(Type formatter, params Type[] arguments) =>
        (Formatter)Activator.CreateInstance(arguments.Length > 0 ? formatter.MakeGenericType(arguments) : formatter, nonPublic: true);
}
