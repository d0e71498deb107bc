using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

public sealed class StaticStateTests
{
    [Fact]
    public void Nothing_static_in_the_game_can_change() =>
        Assert.Empty(new[] { "Game", "Device" }.Select(Assembly.Load)
            .SelectMany(a => a.GetTypes())
            .Where(t => !t.IsDefined(typeof(CompilerGeneratedAttribute)) && t.DeclaringType?.IsDefined(typeof(CompilerGeneratedAttribute)) != true)
            .SelectMany(t => t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(f => !f.IsLiteral && (!f.IsInitOnly || f.FieldType is { Namespace: "System.Collections.Generic", IsInterface: false }))
            .Select(f => $"{f.DeclaringType}.{f.Name}"));
}
