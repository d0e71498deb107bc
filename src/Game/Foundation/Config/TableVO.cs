namespace Game.Foundation.Config;

/// <summary>A record that the codec can write and read.</summary>
public interface Packable;

/// <summary>
/// Generates an encoder and a decoder for the class. Fields are numbered in declaration order, the class's own before
/// its parent's, so moving a field changes the file format.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ConfigBinAttribute : Attribute;

/// <summary>Excludes a field from encoding.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NonPackAttribute : Attribute;

/// <summary>A row of a table. All callers share the same instances, so treat them as read-only.</summary>
public abstract class TableVO : Packable
{
    public required int id;
}
