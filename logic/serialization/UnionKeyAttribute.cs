namespace App;

/// <summary>The key under which a record travels as a member of the union it derives from.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class UnionKeyAttribute(int key) : Attribute
{
    public int Key { get; } = key;
}
