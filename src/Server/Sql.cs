using System.Data;
using System.Runtime.CompilerServices;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>An open connection. Every value in a statement's braces becomes a parameter, never part of its text.</summary>
public sealed class Sql : IDisposable
{
    readonly SqliteConnection connection;

    internal Sql(string connectionString)
    {
        connection = new(connectionString);
        connection.Open();
    }

    /// <summary>Returns the number of rows that changed.</summary>
    public int Execute(FormattableString statement)
    {
        using var command = Prepare(statement);
        return command.ExecuteNonQuery();
    }

    public List<T> All<T>(FormattableString query, Func<IDataRecord, T> read)
    {
        using var command = Prepare(query);
        using var reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first row, or the default when there is none.</summary>
    public T? One<T>(FormattableString query, Func<IDataRecord, T> read) => All(query, read).FirstOrDefault();

    /// <summary>Statements from here on count only if the transaction is committed.</summary>
    public IDbTransaction BeginTransaction() => connection.BeginTransaction();

    internal void ExecuteSchema(string step) => Execute(FormattableStringFactory.Create(step));

    SqliteCommand Prepare(FormattableString statement)
    {
        var command = connection.CreateCommand();
        var names = new object[statement.ArgumentCount];
        for (var i = 0; i < names.Length; i++)
            names[i] = command
                .Parameters.AddWithValue($"$p{i}", statement.GetArgument(i) ?? DBNull.Value)
                .ParameterName;
        command.CommandText = names.Length == 0 ? statement.Format : string.Format(statement.Format, names);
        return command;
    }

    public void Dispose() => connection.Dispose();
}
