/*
 * Throws an InvalidOperationException when an expectation does not hold. Each public method
 * reduces its test to a bool and passes it to Check with a prefix for the message.
 */
namespace Game.Foundation.Tools;

public static class AssertUtil
{
    public static void IsNotNull(object? value, string message) => Check(value != null, "[Asset][IsNotNull]:", message);

    public static void IsNull(object? value, string message) => Check(value == null, "[Assert][IsNull]:", message);

    public static void Condition(bool condition, string message) => Check(condition, "[Assert][Condition]:", message);

    static void Check(bool holds, string kind, string message)
    {
        if (!holds)
            throw new InvalidOperationException(kind + message);
    }
}
