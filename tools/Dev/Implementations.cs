namespace Dev;

/// <summary>Finds gallery sections and benchmarks, so that a new one needs no entry in a list.</summary>
static class Implementations
{
    /// <summary>One instance of each class in this program that implements the interface, ordered by name.</summary>
    public static T[] Of<T>() =>
        [
            .. typeof(Implementations)
                .Assembly.GetTypes()
                .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
                .OrderBy(static type => type.Name, StringComparer.Ordinal)
                .Select(static type => (T)Activator.CreateInstance(type)!),
        ];
}
