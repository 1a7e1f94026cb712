namespace App;

/// <summary>Base of every union: a family of records that travels as the key of its member and the record itself.</summary>
public abstract class UnionBase;
