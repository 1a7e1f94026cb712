/*
 * Gives whole-number vectors that turn into the floating ones by implicit conversion. Vector2Int
 * carries the arithmetic, comparison and limits; Vector3Int just holds three numbers for
 * MessagePack. Both are structs, so a change made to a copy does not reach the value it was taken
 * from.
 */
using MessagePack;

namespace App;

public struct Vector2Int(int x, int y) : IEquatable<Vector2Int>
{
    public int x { readonly get; set; } = x;
    public int y { readonly get; set; } = y;

    public static Vector2Int zero => default;
    public static Vector2Int one => new(1, 1);
    public static Vector2Int up => new(0, 1);
    public static Vector2Int down => new(0, -1);
    public static Vector2Int left => new(-1, 0);
    public static Vector2Int right => new(1, 0);

    public int this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, _ => throw Outside(index) };
        set
        {
            switch (index)
            {
                case 0: x = value; break;
                case 1: y = value; break;
                default: throw Outside(index);
            }
        }
    }

    public readonly double magnitude => Math.Sqrt(sqrMagnitude);
    /// <summary>
    /// Spares the root when lengths are merely compared. The sum is an int, so it must stay in that
    /// range: 46341 squared is already beyond it.
    /// </summary>
    public readonly int sqrMagnitude => x * x + y * y;

    /// <summary>
    /// From (1, 1) to (4, 5) the difference is 3 and 4, so the result is 5.
    /// </summary>
    public static double Distance(Vector2Int a, Vector2Int b) => (a - b).magnitude;
    /// <summary>
    /// Works on each axis alone: (1, 5) and (3, 2) give (1, 2), which is neither of them.
    /// </summary>
    public static Vector2Int Min(Vector2Int lhs, Vector2Int rhs) => new(Math.Min(lhs.x, rhs.x), Math.Min(lhs.y, rhs.y));
    public static Vector2Int Max(Vector2Int lhs, Vector2Int rhs) => new(Math.Max(lhs.x, rhs.x), Math.Max(lhs.y, rhs.y));
    public static Vector2Int Scale(Vector2Int a, Vector2Int b) => a * b;

    /// <summary>
    /// Changes this vector in place, whereas the static form returns a new one.
    /// </summary>
    public void Scale(Vector2Int scale) => this *= scale;
    public void Set(int newX, int newY) => (x, y) = (newX, newY);
    /// <summary>
    /// (7, -2) between (0, 0) and (5, 5) becomes (5, 0). The upper limit is applied last and wins
    /// if the two are crossed.
    /// </summary>
    public void Clamp(Vector2Int min, Vector2Int max) => this = Min(max, Max(min, this));

    public readonly bool Equals(Vector2Int other) => x == other.x && y == other.y;
    public readonly override bool Equals(object other) => other is Vector2Int vector && Equals(vector);
    /// <summary>
    /// The shift comes first: (1, 2) gives 1 ^ 8, which is 9. Do not change a vector while it
    /// serves as a key.
    /// </summary>
    public readonly override int GetHashCode() => x ^ y << 2;
    public readonly override string ToString() => $"({x}, {y})";

    public static bool operator ==(Vector2Int a, Vector2Int b) => a.Equals(b);
    public static bool operator !=(Vector2Int a, Vector2Int b) => !a.Equals(b);
    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.x + b.x, a.y + b.y);
    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.x - b.x, a.y - b.y);
    public static Vector2Int operator *(Vector2Int a, Vector2Int b) => new(a.x * b.x, a.y * b.y);
    public static Vector2Int operator *(Vector2Int a, int b) => new(a.x * b, a.y * b);
    public static implicit operator Vector2(Vector2Int vector) => new(vector.x, vector.y);

    /// <summary>
    /// Returns the exception instead of throwing it, so that the throw stands in the caller, where
    /// the compiler sees that the branch ends.
    /// </summary>
    static IndexOutOfRangeException Outside(int index) => new($"Invalid Vector2Int index addressed: {index}!");
}

[MessagePackObject]
public struct Vector3Int(int x, int y, int z)
{
    [Key(0)] public int x = x;
    [Key(1)] public int y = y;
    [Key(2)] public int z = z;

    public static implicit operator Vector3(Vector3Int vector) => new(vector.x, vector.y, vector.z);
}
