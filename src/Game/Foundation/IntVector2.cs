/*
 * Does whole-number arithmetic on pairs, component by component, and converts them to and from the
 * float vectors. Conversions to floats are implicit, while those back must be written out because
 * they drop fractions. Equality is the one generated for the record and compares both components.
 */
namespace Game.Foundation;

/// <summary>A pair of whole numbers. On the board, x is the row counted from the top and y the column.</summary>
public readonly record struct IntVector2(int x, int y)
{
    public static readonly IntVector2 zero = default;

    /// <summary>
    /// Cuts towards zero instead of rounding: (2.9, -0.5) becomes (2, 0).
    /// </summary>
    public IntVector2(Vector2 v)
        : this((int)v.X, (int)v.Y) { }

    /// <summary>
    /// Computes in double because the square of 50000 already exceeds an int.
    /// </summary>
    public float sqrMagnitude => (float)((double)x * x + (double)y * y);

    /// <summary>
    /// The squared distance, which suffices for comparisons and saves the root: (1, 2) to (4, 6)
    /// gives 9 + 16 = 25.
    /// </summary>
    public double DistancePow(IntVector2 other) =>
        ((double)x - other.x) * ((double)x - other.x) + ((double)y - other.y) * ((double)y - other.y);

    public double Distance(IntVector2 other) => Math.Sqrt(DistancePow(other));

    public static IntVector2 operator +(IntVector2 a, IntVector2 b) => new(a.x + b.x, a.y + b.y);

    public static IntVector2 operator -(IntVector2 a, IntVector2 b) => new(a.x - b.x, a.y - b.y);

    public static IntVector2 operator *(IntVector2 a, IntVector2 b) => new(a.x * b.x, a.y * b.y);

    /// <summary>
    /// Integer division cuts towards zero, and a zero component in the divisor throws a
    /// DivideByZeroException.
    /// </summary>
    public static IntVector2 operator /(IntVector2 a, IntVector2 b) => new(a.x / b.x, a.y / b.y);

    public static IntVector2 operator -(IntVector2 a) => new(-a.x, -a.y);

    public static IntVector2 operator *(IntVector2 a, int n) => new(a.x * n, a.y * n);

    public static IntVector2 operator *(int n, IntVector2 a) => a * n;

    public static IntVector2 operator /(IntVector2 a, int n) => new(a.x / n, a.y / n);

    public static IntVector2 operator /(int n, IntVector2 a) => new(n / a.x, n / a.y);

    public static explicit operator IntVector2(Vector2 v) => new(v);

    public static explicit operator IntVector2(Vector3 v) => new((int)v.X, (int)v.Y);

    public static implicit operator Vector2(IntVector2 v) => new(v.x, v.y);

    public static implicit operator Vector3(IntVector2 v) => new(v.x, v.y, 0);

    /// <summary>
    /// The shift binds tighter than the xor, so (1, 2) gives 1 ^ 8 = 9. Different pairs may
    /// collide, as (4, 0) and (0, 1) both give 4.
    /// </summary>
    public override int GetHashCode() => x ^ y << 2;

    public override string ToString() => $"({x}, {y})";
}
