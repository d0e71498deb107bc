/*
 * Exchanges the values of two variables through references to them.
 */
namespace Game.Foundation.Tools;

public static class AlgorithmHelper
{
    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);
}
