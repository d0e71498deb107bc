namespace Game.Foundation.Config;

/// <summary>A record that the codec can write and read.</summary>
public interface Packable;

/// <summary>
/// Gives a class its part of the codec: the fields are numbered as they stand, own ones first, then the parent's.
/// Moving a field is therefore a change of the file format.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ConfigBinAttribute : Attribute;

/// <summary>A field that is only remembered, not written.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NonPackAttribute : Attribute;

/// <summary>A row of a table. Rows are shared by all who ask for them: read them, never change them.</summary>
public abstract class TableVO : Packable
{
    public required int id;
}
