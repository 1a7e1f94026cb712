using System.Collections.Concurrent;
using System.Reflection;

namespace App;

/// <summary>A field or property that a designers' file sets by its name.</summary>
sealed class ContentMember
{
    const string BackingField = ">k__BackingField";

    static readonly ConcurrentDictionary<Type, Dictionary<string, ContentMember>> s_known = new();

    readonly FieldInfo m_field;
    readonly ContentCheckAttribute[] m_checks;

    ContentMember(FieldInfo field, string name)
    {
        m_field = field;
        m_checks = MayName(field.FieldType) ? ChecksOf((MemberInfo)field.DeclaringType.GetProperty(name) ?? field) : [];
    }

    public Type Type => m_field.FieldType;

    /// <summary>Null when the type has no such member.</summary>
    public static ContentMember Find(Type type, string name) => s_known.GetOrAdd(type, MembersOf).GetValueOrDefault(name);

    /// <summary>The members that a table of such records has a column for.</summary>
    public static IEnumerable<string> NeededBy(Type type) =>
        type.GetCustomAttribute<ContentColumnsAttribute>()?.Names ?? (IEnumerable<string>)s_known.GetOrAdd(type, MembersOf).Keys;

    /// <summary>
    /// Properties are set through the field behind them: setters called by reflection are compiled one by one, which would
    /// take longer than reading all tables.
    /// </summary>
    static Dictionary<string, ContentMember> MembersOf(Type type)
    {
        var members = new Dictionary<string, ContentMember>();
        for (var declaring = type; declaring != null; declaring = declaring.BaseType)
            foreach (var field in declaring.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                var isBacking = field.Name.EndsWith(BackingField, StringComparison.Ordinal);
                var name = isBacking ? field.Name[1..^BackingField.Length] : field.Name;
                if (isBacking || field.IsPublic) members.TryAdd(name, new(field, name));
            }
        return members;
    }

    /// <summary>Attributes are slow to ask for, and numbers need no check.</summary>
    static bool MayName(Type type) => type == typeof(string) || type.IsGenericType || type.IsArray;
    static ContentCheckAttribute[] ChecksOf(MemberInfo member) => (ContentCheckAttribute[])member.GetCustomAttributes(typeof(ContentCheckAttribute), inherit: false);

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

/// <summary>Marks a record of which tables fill only some members.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ContentColumnsAttribute(params string[] names) : Attribute
{
    public string[] Names => names;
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
        IEnumerable<string> names => names.Select(Fault).FirstOrDefault(fault => fault != null),
        _ => $"{value.GetType().Name} cannot name a {Kind}",
    };

    protected abstract string Kind { get; }
    protected abstract bool IsKnown(string name);
}
