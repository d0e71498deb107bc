namespace Game.Records;

/// <summary>A record of a saved game. Two are equal when their files would be.</summary>
public abstract class SavedRecord<T> : IEquatable<T>
    where T : SavedRecord<T>
{
    public T Clone() => Json.Read<T>(Json.Write(this))!;

    /// <summary>Copies every member of the other record that is not 0, false or empty.</summary>
    public void MergeFrom(T other)
    {
        other = other.Clone();
        foreach (var member in typeof(T).GetProperties())
            if (Json.Text(member.GetValue(other)) is not ("0" or "false" or "[]"))
                member.SetValue(this, member.GetValue(other));
    }

    public bool Equals(T? other) => other != null && Json.Text(this) == Json.Text(other);

    public override bool Equals(object? other) => Equals(other as T);

    public override int GetHashCode() => Json.Text(this).GetHashCode(StringComparison.Ordinal);
}
