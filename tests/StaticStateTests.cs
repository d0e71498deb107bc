/*
 * Searches the game's own assemblies for static fields whose value could change, and lists them by
 * name in the failure. Constants pass, and a readonly field passes if CanChange finds nothing
 * changeable in its type.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

public sealed class StaticStateTests
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly Assembly[] home = Array.ConvertAll(
        ["Game.Foundation", "Game.Board", "Game.Shell", "Game", "Device"],
        Assembly.Load
    );

    [Fact]
    public void Nothing_static_in_the_game_can_change() =>
        Assert.Empty(
            home.SelectMany(static a => a.GetTypes())
                .Where(static t => !IsGenerated(t) && (t.DeclaringType == null || !IsGenerated(t.DeclaringType)))
                .SelectMany(static t => t.GetFields(BindingFlags.Static | Own))
                .Where(static f => !f.IsLiteral && (!f.IsInitOnly || CanChange(f.FieldType, [])))
                .Select(static f => $"{f.DeclaringType}.{f.Name}")
        );

    static bool IsGenerated(Type type) => type.IsDefined(typeof(CompilerGeneratedAttribute));

    /// <summary>Whether the type is a collection, or one of our types with a settable or changeable field.</summary>
    static bool CanChange(Type type, HashSet<Type> seen)
    {
        // A type met before adds nothing new, and stopping here keeps types that contain
        // themselves from recursing for ever.
        if (!seen.Add(type))
            return false;
        if (type.IsArray)
            return CanChange(type.GetElementType()!, seen);
        // A List counts as changeable, but a field declared as IReadOnlyList does not.
        if (type.Namespace is "System.Collections.Generic" or "System.Collections.Concurrent")
            return !type.IsInterface;
        if (!home.Contains(type.Assembly) || type.IsEnum || type.IsInterface || typeof(Delegate).IsAssignableFrom(type))
            return false;
        // Settable fields of a struct do not count, since a readonly static field protects them.
        // The types of its fields are still looked into.
        return type.GetFields(BindingFlags.Instance | Own)
            .Any(f => (!f.IsInitOnly && !type.IsValueType) || CanChange(f.FieldType, seen));
    }
}
