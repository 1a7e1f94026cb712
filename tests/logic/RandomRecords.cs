/*
 * Builds records by reflection, filling each from one seeded Random, so the same seed and order of
 * calls give the same values. Make answers simple types itself and passes the rest to
 * MakeCollection or MakeRecord, which call Make again for every element or member. m_depth counts
 * those nested calls and ends types that contain themselves.
 */
using System.Collections;
using System.Reflection;
using MessagePack;

/// <summary>Fills any record with random values, so that tests can try all of them alike.</summary>
sealed class RandomRecords(int seed)
{
    const int Deepest = 12;

    readonly Random m_random = new(seed);
    int m_depth;

    public static readonly Type[] AllTypes = [.. typeof(Player).Assembly.GetTypes().Where(type => type.GetCustomAttribute<MessagePackObjectAttribute>() != null)];

    /// <summary>
    /// Keyed by the direct base type only. A base without members yields an empty sequence, not an
    /// exception.
    /// </summary>
    static readonly ILookup<Type, Type> s_unionMembers = typeof(Player).Assembly.GetTypes().Where(type => type.GetCustomAttribute<UnionKeyAttribute>() != null).ToLookup(type => type.BaseType);

    public T Make<T>() => (T)Make(typeof(T));

    public object Make(Type type)
    {
        // Must come first, since a nullable matches none of the checks below by its own type.
        if (Nullable.GetUnderlyingType(type) is Type value) return m_random.Next(2) == 0 ? null : Make(value);
        if (type == typeof(bool)) return m_random.Next(2) == 0;
        if (type == typeof(string)) return new string('é', m_random.Next(40));
        if (type == typeof(Guid)) return new Guid(m_random.Next(), 1, 2, new byte[8]);
        if (type == typeof(DateTime)) return DateTime.UnixEpoch.AddTicks(m_random.NextInt64(1L << 55));
        if (type == typeof(TimeSpan)) return TimeSpan.FromSeconds(m_random.Next(86400));
        if (type == typeof(byte[])) return new byte[m_random.Next(9)];
        if (type == typeof(RawElement)) return new RawElement([0x91, 7]);
        if (type == typeof(object)) return "any";
        if (type.IsEnum) return Enum.ToObject(type, m_random.Next(300));
        // The largest product is 126 * 100 = 12600, which a short still holds. A byte keeps the
        // factor 1, because Convert.ChangeType throws on overflow.
        if (type.IsPrimitive || type == typeof(decimal)) return Convert.ChangeType(m_random.Next(127) * (type == typeof(byte) ? 1 : (int)Math.Pow(10, m_random.Next(3))), type);

        // Levels 0 to 12 are built in full. At 13 a struct gets its default and a class null,
        // which ends the recursion.
        if (m_depth > Deepest) return type.IsValueType ? Activator.CreateInstance(type) : null;
        m_depth++;
        var made = type.IsArray || typeof(IEnumerable).IsAssignableFrom(type) ? MakeCollection(type) : MakeRecord(type);
        m_depth--;
        return made;
    }

    object MakeRecord(Type type)
    {
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(KeyValuePair<,>)) return Activator.CreateInstance(type, [.. type.GenericTypeArguments.Select(Make)]);
        if (type.IsAbstract)
        {
            var members = s_unionMembers[type].ToArray();
            return members.Length == 0 ? null : Make(members[m_random.Next(members.Length)]);
        }
        var record = Activator.CreateInstance(type);
        // A map takes every property with a public setter, other records only those with a key.
        var isMap = type.GetCustomAttribute<MessagePackObjectAttribute>()?.KeyAsPropertyName ?? throw new InvalidOperationException($"{type} has no form in bytes");
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (property.SetMethod?.IsPublic == true && (isMap || property.GetCustomAttribute<KeyAttribute>() != null)) property.SetValue(record, Make(property.PropertyType));
        }
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)) field.SetValue(record, Make(field.FieldType));
        return record;
    }

    object MakeCollection(Type type)
    {
        // m_depth is already raised here, so an outermost collection sees 1. Up to three elements
        // there, and at most one from level 4, keep nested collections from exploding.
        var count = m_random.Next(m_depth > 3 ? 2 : 4);
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType(), count);
            for (var i = 0; i < count; i++) array.SetValue(Make(type.GetElementType()), i);
            return array;
        }
        var collection = Activator.CreateInstance(type);
        var isMap = collection is IDictionary;
        // Random keys can repeat. TryAdd drops the repeat where Add would throw, so a map may hold
        // fewer than count.
        var add = type.GetMethod(isMap ? "TryAdd" : type.Name.StartsWith("Queue") ? "Enqueue" : type.Name.StartsWith("Linked") ? "AddLast" : "Add", type.GenericTypeArguments);
        for (var i = 0; i < count; i++) add.Invoke(collection, [.. type.GenericTypeArguments.Select(Make)]);
        return collection;
    }
}
