using System.Collections.Concurrent;
using Dapper;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server;

/// <summary>
/// All that the server keeps, in one SQLite file, and all its SQL. One thread writes: it commits whatever is waiting together, so the
/// disk's delay is shared. Readers have connections of their own.
/// </summary>
public sealed partial class Store : IDisposable
{
    internal const string FileName = "server.db";

    private const int MostInOneCommit = 500;

    private readonly BlockingCollection<Work> _waiting = [];
    private readonly SqliteConnection _writer;
    private readonly string _readers;
    private readonly Thread _thread;

    public Store(ServerSettings settings)
    {
        var file = FileOf(settings);
        if (!File.Exists(file))
            Make(file);
        _readers = Source(file, SqliteOpenMode.ReadOnly, pooled: true);
        _writer = Open(file, SqliteOpenMode.ReadWrite, db =>
        {
            DemandHealth(db);
            db.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON");
            Migrate(db);
        });
        _thread = new Thread(WriteAll) { Name = "Store", IsBackground = true };
        _thread.Start();
    }

    /// <summary>Something could not be stored for want of a disk that takes it.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Ends when the change is on the disk. One that throws is taken back alone.</summary>
    public Task Write(Action<SqliteConnection> change)
    {
        var work = new Work(change);
        _waiting.Add(work);
        return work.Done.Task;
    }

    /// <returns>Whether there is room for moves again after a failure.</returns>
    public async Task<bool> TryOut()
    {
        const int SizeOfMoves = 64 << 10;
        HasFailed = false;
        try
        {
            await Write("CREATE TABLE IF NOT EXISTS trial (data); DELETE FROM trial; INSERT INTO trial VALUES (zeroblob(@SizeOfMoves))",
                new { SizeOfMoves });
            await Write(db => db.Execute("DROP TABLE trial"));
        }
        catch (SqliteException)
        {
            // HasFailed says so.
        }

        return !HasFailed;
    }

    public T Read<T>(Func<SqliteConnection, T> query)
    {
        using var reader = new SqliteConnection(_readers);
        reader.Open();
        return query(reader);
    }

    public void Dispose()
    {
        _waiting.CompleteAdding();
        _thread.Join();
        using (var reader = new SqliteConnection(_readers))
            SqliteConnection.ClearPool(reader);
        _writer.Dispose();
    }

    /// <summary>For the operator's commands: needs no running server, and doesn't disturb one.</summary>
    private static SqliteConnection OpenBeside(ServerSettings settings, SqliteOpenMode mode) => File.Exists(FileOf(settings))
        ? Open(FileOf(settings), mode, DemandHealth)
        : throw new StartException($"There is no server's data in {settings.Data}.");

    private static SqliteConnection Open(string file, SqliteOpenMode mode, Action<SqliteConnection> prepare)
    {
        var db = new SqliteConnection(Source(file, mode, pooled: false));
        try
        {
            db.Open();
            prepare(db);
            return db;
        }
        catch (Exception e)
        {
            db.Dispose();
            throw e switch
            {
                SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB } => Damaged(file, e.Message),
                SqliteException => new StartException($"{file} can't be used: {e.Message}"),
                _ => e,
            };
        }
    }

    /// <summary>Under another name until it is whole, so that an empty file is always a damaged one.</summary>
    private static void Make(string file)
    {
        var half = $"{file}.new";
        File.Delete(half);
        Open(half, SqliteOpenMode.ReadWriteCreate, Migrate).Dispose();

        // The last changes of a file that is gone would go into this one.
        File.Delete($"{file}-wal");
        File.Move(half, file);
    }

    private static string FileOf(ServerSettings settings) => Path.Combine(settings.Data, FileName);

    private static string Source(string file, SqliteOpenMode mode, bool pooled) =>
        new SqliteConnectionStringBuilder { DataSource = file, Mode = mode, Pooling = pooled }.ToString();

    private static string? FindScript(int number)
    {
        using var script = typeof(Store).Assembly.GetManifestResourceStream($"{number:000}.sql");
        return script is null ? null : new StreamReader(script).ReadToEnd();
    }

    private Task Write(string sql, object values) => Write(db => db.Execute(sql, values));

    private List<T> Query<T>(string sql, object? values = null) => Read(db => db.Query<T>(sql, values).AsList());

    private static void Migrate(SqliteConnection db)
    {
        var version = db.ExecuteScalar<int>("PRAGMA user_version");
        if (version > 0 && FindScript(version) is null)
            throw new StartException("The data was written by a newer server.");
        while (FindScript(++version) is { } script)
            db.Execute($"BEGIN; {script}; PRAGMA user_version = {version}; COMMIT");
    }

    /// <summary>Better no server than one that loses a game whenever it comes upon a damaged page.</summary>
    private static void DemandHealth(SqliteConnection db)
    {
        // SQLite takes an empty file for a new one.
        var found = new FileInfo(db.DataSource).Length == 0 ? "the file is empty"
            : db.ExecuteScalar<int>("PRAGMA user_version") == 0 ? "no server has written it"
            : db.ExecuteScalar<string>("PRAGMA quick_check(1)");
        if (found != "ok")
            throw Damaged(db.DataSource, found);
    }

    private static StartException Damaged(string file, string? found) => new(
        $"{file} is damaged. Put your last backup in place of the whole folder. Without a backup, delete this file: the server then starts "
        + $"without accounts and games. What was found: {found}");

    private void WriteAll()
    {
        foreach (var first in _waiting.GetConsumingEnumerable())
        {
            List<Work> batch = [first];
            while (batch.Count < MostInOneCommit && _waiting.TryTake(out var next))
                batch.Add(next);
            Commit(batch);
            HasFailed |= batch.Exists(work => work.Fault is SqliteException { SqliteErrorCode: not raw.SQLITE_CONSTRAINT });
            foreach (var work in batch)
            {
                if (work.Fault is null)
                    work.Done.SetResult();
                else
                    work.Done.SetException(work.Fault);
            }
        }
    }

    private void Commit(List<Work> batch)
    {
        try
        {
            _writer.Execute("BEGIN IMMEDIATE");
            batch.ForEach(Apply);
            _writer.Execute("COMMIT");
        }
        catch (SqliteException fault)
        {
            batch.ForEach(work => work.Fault ??= fault);
            TryRollBack();
        }
    }

    private void Apply(Work work)
    {
        _writer.Execute("SAVEPOINT work");
        try
        {
            work.Change(_writer);
        }
        catch (Exception fault)
        {
            // After a full disk SQLite may have taken the whole transaction back. Then this fails, and the batch with it.
            work.Fault = fault;
            _writer.Execute("ROLLBACK TO work");
        }

        _writer.Execute("RELEASE work");
    }

    private void TryRollBack()
    {
        try
        {
            _writer.Execute("ROLLBACK");
        }
        catch (SqliteException)
        {
            // No transaction is open any more.
        }
    }

    private sealed class Work(Action<SqliteConnection> change)
    {
        public Action<SqliteConnection> Change => change;
        public TaskCompletionSource Done { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
        public Exception? Fault { get; set; }
    }
}
