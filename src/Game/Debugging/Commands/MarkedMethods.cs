/*
 * Searches types by reflection and pairs each marked static method with its attribute; GameTypes
 * covers only the assembly that holds this class.
 */
using System.Reflection;

namespace Game.Debugging.Commands;

/// <summary>Finds the static methods, public or not, that carry an attribute.</summary>
static class MarkedMethods
{
    const BindingFlags AnyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static Type[] GameTypes => typeof(MarkedMethods).Assembly.GetTypes();

    /// <summary>
    /// Evaluated lazily: each enumeration scans the types again.
    /// </summary>
    public static IEnumerable<(MethodInfo Method, TMark Mark)> In<TMark>(IEnumerable<Type> types)
        where TMark : Attribute =>
        from type in types
        from method in type.GetMethods(AnyStatic)
        from mark in method.GetCustomAttributes<TMark>()
        select (method, mark);
}
