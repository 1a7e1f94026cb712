using System.Reflection;

namespace App;

/// <summary>A field or property that a designers' file sets by its name.</summary>
sealed class ContentMember
{
    static readonly Dictionary<(Type, string), ContentMember> s_known = [];

    readonly FieldInfo m_field;
    readonly ContentCheckAttribute[] m_checks;

    ContentMember(MemberInfo member, FieldInfo field)
    {
        m_field = field;
        m_checks = member.IsDefined(typeof(ContentCheckAttribute)) ? [.. member.GetCustomAttributes<ContentCheckAttribute>()] : [];
    }

    public Type Type => m_field.FieldType;

    /// <summary>Null when the type has no such member.</summary>
    public static ContentMember Find(Type type, string name)
    {
        if (!s_known.TryGetValue((type, name), out var member)) s_known[(type, name)] = member = Look(type, name);
        return member;
    }

    /// <summary>
    /// Properties are set through the field behind them: setters called by reflection are compiled one by one, which would
    /// take longer than reading all tables.
    /// </summary>
    static ContentMember Look(Type type, string name)
    {
        if (type.GetField(name) is { } plain) return new(plain, plain);
        if (type.GetProperty(name) is not { CanWrite: true } property) return null;

        return new(property, property.DeclaringType.GetField($"<{name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic));
    }

    public object Get(object record) => m_field.GetValue(record);

    /// <summary>Returns what is wrong with the value, or null.</summary>
    public string Set(object record, object value)
    {
        m_field.SetValue(record, value);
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
