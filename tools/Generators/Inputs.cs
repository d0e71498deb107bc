using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Generators;

static class Inputs
{
    /// <summary>All values as one list, or nothing without any: every project runs every generator.</summary>
    public static IncrementalValuesProvider<ImmutableArray<T>> CollectIfAny<T>(
        this IncrementalValuesProvider<T> values
    ) =>
        values
            .Collect()
            .SelectMany(static (all, _) => all.IsEmpty ? [] : ImmutableArray.Create<ImmutableArray<T>>(all));
}
