using System.Reflection;

namespace App;

/// <summary>A field or property that a designers' file sets by its name.</summary>
sealed class ContentMember
{
    static readonly Dictionary<(Type, string), ContentMember> s_known = [];

    readonly Func<object, object> m_get;
    readonly Action<object, object> m_set;
    readonly ContentCheckAttribute[] m_checks;

    ContentMember(MemberInfo member, Type type, Func<object, object> get, Action<object, object> set)
    {
        Type = type;
        m_get = get;
        m_set = set;
        m_checks = [.. member.GetCustomAttributes<ContentCheckAttribute>()];
    }

    public Type Type { get; }

    /// <summary>Null when the type has no such member.</summary>
    public static ContentMember Find(Type type, string name)
    {
        if (s_known.TryGetValue((type, name), out var member)) return member;

        return s_known[(type, name)] = type.GetProperty(name) is { CanWrite: true } property ? new(property, property.PropertyType, property.GetValue, property.SetValue)
            : type.GetField(name) is { } field ? new(field, field.FieldType, field.GetValue, field.SetValue)
            : null;
    }

    public object Get(object record) => m_get(record);

    /// <summary>Returns what is wrong with the value, or null.</summary>
    public string Set(object record, object value)
    {
        m_set(record, value);
        foreach (var check in m_checks)
            if (check.Fault(value) is { } fault) return fault;
        return null;
    }
}

/// <summary>Marks a member whose value must be known elsewhere, so that a typing error shows when the file is read.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public abstract class ContentCheckAttribute : Attribute
{
    public string Fault(object value) => value switch
    {
        null => null,
        string name => IsKnown(name) ? null : $"there is no {Kind} '{name}'",
        LootTable<string> table => table.Entries.Select(entry => Fault(entry.Value)).FirstOrDefault(fault => fault != null),
        IEnumerable<KeyValuePair<string, int>> pairs => Fault(pairs.Select(pair => pair.Key)),
        IEnumerable<string> names => names.Select(Fault).FirstOrDefault(fault => fault != null),
        _ => $"{value.GetType().Name} cannot name a {Kind}",
    };

    protected abstract string Kind { get; }
    protected abstract bool IsKnown(string name);
}
