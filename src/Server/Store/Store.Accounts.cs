using Dapper;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>An account.</summary>
internal sealed class User
{
    public string Id { get; init; } = "";
    public string Email { get; init; } = "";
    public string UserName { get; init; } = "";
    public string DisplayName { get; init; } = "";
    public string PasswordHash { get; init; } = "";
    public string Language { get; init; } = "";
    public NotificationPlatformState MailFlags { get; init; }
    public bool MailConfirmed { get; init; }
    public long LastLogin { get; init; }
}

// Users, their sessions, and what they are to each other.
public sealed partial class Store
{
    /// <summary>The length of every list of "the last ones".</summary>
    private const int Last = 50;

    private const int VersionWithDepartures = 3;

    /// <summary>SQLite itself knows the case of English letters only.</summary>
    internal static string Fold(string text) => text.ToUpperInvariant();

    internal Task AddUser(User user) => Write(db =>
    {
        var row = new
        {
            user.Id,
            user.Email,
            user.UserName,
            user.DisplayName,
            user.PasswordHash,
            emailKey = Fold(user.Email),
            userNameKey = Fold(user.UserName),
            displayNameKey = Fold(user.DisplayName),
        };
        Refuse.If(db.ExecuteScalar<bool>("SELECT 1 FROM users WHERE emailKey = @emailKey", row), Refusal.EmailTaken);
        Refuse.If(db.ExecuteScalar<bool>("SELECT 1 FROM users WHERE userNameKey = @userNameKey", row), Refusal.NameTaken);
        db.Execute("""
            INSERT INTO users (id, email, emailKey, userName, userNameKey, displayName, displayNameKey, passwordHash)
            VALUES (@Id, @Email, @emailKey, @UserName, @userNameKey, @DisplayName, @displayNameKey, @PasswordHash)
            """, row);
    });

    internal User? FindUser(string id) => Query<User>("SELECT * FROM users WHERE id = @id", new { id }).FirstOrDefault();

    internal User GetUser(string id) => FindUser(id) ?? throw new RefusedException(Refusal.NoSuchUser);

    internal User? FindUserByLogin(string emailOrUserName) =>
        Query<User>("SELECT * FROM users WHERE emailKey = @key OR userNameKey = @key", new { key = Fold(emailOrUserName) })
            .FirstOrDefault();

    /// <summary>Display names are not unique: a user name comes first, then who was there last.</summary>
    internal User? FindUserByName(string name) => Query<User>("""
        SELECT * FROM users WHERE userNameKey = @key OR displayNameKey = @key ORDER BY userNameKey = @key DESC, lastLogin DESC LIMIT 1
        """, new { key = Fold(name) }).FirstOrDefault();

    internal List<User> GetLastOnline() =>
        Query<User>("SELECT * FROM users WHERE lastLogin > 0 ORDER BY lastLogin DESC LIMIT @Last", new { Last });

    internal Task SetDisplayName(string id, string name) =>
        Write("UPDATE users SET displayName = @name, displayNameKey = @key WHERE id = @id", new { id, name, key = Fold(name) });

    internal Task SetLanguage(string id, string language) =>
        Write("UPDATE users SET language = @language WHERE id = @id", new { id, language });

    internal Task SwitchMailFlags(string id, int on, int off) =>
        Write("UPDATE users SET mailFlags = (mailFlags | @on) & ~@off WHERE id = @id", new { id, on, off });

    /// <summary>Refused when the password has been changed since it was checked.</summary>
    internal Task AddSession(string tokenHash, User user, long expiry) => Write(db =>
    {
        var added = db.Execute(
            "INSERT INTO sessions SELECT @tokenHash, id, @expiry FROM users WHERE id = @Id AND passwordHash = @PasswordHash",
            new { tokenHash, expiry, user.Id, user.PasswordHash });
        Refuse.If(added == 0, Refusal.WrongSignIn);
    });

    internal string? FindUserOfSession(string tokenHash, long now) =>
        Query<string>("SELECT userId FROM sessions WHERE tokenHash = @tokenHash AND expiry > @now", new { tokenHash, now })
            .FirstOrDefault();

    internal Task NoteLogin(string id, string tokenHash, long now, long expiry) => Write("""
        UPDATE users SET lastLogin = @now WHERE id = @id;
        UPDATE sessions SET expiry = @expiry WHERE tokenHash = @tokenHash
        """, new { id, tokenHash, now, expiry });

    internal Task EndSession(string tokenHash) => Write("DELETE FROM sessions WHERE tokenHash = @tokenHash", new { tokenHash });

    /// <summary>Ends all sessions but the given one.</summary>
    internal Task SetPassword(string id, string passwordHash, string tokenHash) => Write("""
        UPDATE users SET passwordHash = @passwordHash WHERE id = @id;
        DELETE FROM resets WHERE userId = @id;
        DELETE FROM sessions WHERE userId = @id AND tokenHash <> @tokenHash
        """, new { id, passwordHash, tokenHash });

    internal Task AddConfirmation(string tokenHash, string userId, long expiry) =>
        Write("INSERT INTO confirmations VALUES (@tokenHash, @userId, @expiry)", new { tokenHash, userId, expiry });

    internal Task UseConfirmation(string tokenHash, long now) => Write(db =>
    {
        var confirmed = db.Execute("""
            UPDATE users SET mailConfirmed = 1
            WHERE id IN (SELECT userId FROM confirmations WHERE tokenHash = @tokenHash AND expiry > @now)
            """, new { tokenHash, now });
        Refuse.If(confirmed == 0, Refusal.BadResetLink);
    });

    internal Task AddReset(string tokenHash, string userId, long expiry) =>
        Write("INSERT INTO resets VALUES (@tokenHash, @userId, @expiry)", new { tokenHash, userId, expiry });

    internal static User AddResetFor(ServerSettings settings, string emailOrName, string tokenHash, long expiry)
    {
        using var db = OpenBeside(settings, SqliteOpenMode.ReadWrite);
        var user = FindTyped(db, emailOrName);
        db.Execute("INSERT INTO resets VALUES (@tokenHash, @id, @expiry)", new { tokenHash, id = user.Id, expiry });
        return user;
    }

    /// <summary>
    /// Whom an operator means. He may type an id, too: letters from players tell it. Anybody may show another player's name, and must not
    /// pass for him.
    /// </summary>
    private static User FindTyped(SqliteConnection db, string emailOrName)
    {
        var key = Fold(PlainText.Of(emailOrName)); // names are stored so
        var found = db.Query<User>(
            "SELECT * FROM users WHERE @key IN (emailKey, userNameKey, displayNameKey, upper(id))", new { key }).AsList();
        if (found.Count == 0)
            throw new StartException($"There is no player {emailOrName}.");
        return found.Find(user => key == Fold(user.Email) || key == Fold(user.Id))
            ?? (found is [var only] && key == Fold(only.UserName) ? only : null)
            ?? throw new StartException($"Players may show any name, so it isn't certain who {emailOrName} is. "
                + "Ask for the e-mail address, and give that in place of the name.");
    }

    internal bool HasReset(string tokenHash, long now) =>
        Query<int>("SELECT 1 FROM resets WHERE tokenHash = @tokenHash AND expiry > @now", new { tokenHash, now }).Count > 0;

    /// <summary>Removes all that belongs to one user alone. His seats are left to <see cref="Departures"/>.</summary>
    internal static User DeleteUser(ServerSettings settings, string emailOrName)
    {
        using var db = OpenBeside(settings, SqliteOpenMode.ReadWrite);
        if (db.ExecuteScalar<int>("PRAGMA user_version") < VersionWithDepartures)
            throw new StartException("The data is still that of an older server. Start this one once, then try again.");
        var user = FindTyped(db, emailOrName);
        using var change = db.BeginTransaction();
        db.Execute("""
            INSERT INTO departed VALUES (@id);
            DELETE FROM users WHERE id = @id;
            DELETE FROM sessions WHERE userId = @id;
            DELETE FROM resets WHERE userId = @id;
            DELETE FROM confirmations WHERE userId = @id;
            DELETE FROM relations WHERE userId = @id OR otherId = @id;
            DELETE FROM invitations WHERE userId = @id;
            DELETE FROM notifications WHERE userId = @id;
            DELETE FROM chat WHERE userId = @id;
            DELETE FROM feedback WHERE form ->> 'userID' = @id
            """, new { id = user.Id }, change);
        change.Commit();
        return user;
    }

    /// <summary>The users whose accounts are deleted, and whose seats are not given up yet.</summary>
    internal List<string> GetDeparted() => Query<string>("SELECT userId FROM departed");

    internal Task ForgetDeparted(string userId) => Write("DELETE FROM departed WHERE userId = @userId", new { userId });

    /// <returns>The user whose password it is.</returns>
    internal async Task<string> UseReset(string tokenHash, string passwordHash, long now)
    {
        var id = "";
        await Write(db =>
        {
            id =
                db.ExecuteScalar<string>("SELECT userId FROM resets WHERE tokenHash = @tokenHash AND expiry > @now", new { tokenHash, now })
                ?? throw new RefusedException(Refusal.BadResetLink);
            db.Execute("""
                UPDATE users SET passwordHash = @passwordHash WHERE id = @id;
                DELETE FROM resets WHERE userId = @id;
                DELETE FROM sessions WHERE userId = @id
                """, new { id, passwordHash });
        });
        return id;
    }

    internal ILookup<RelationKind, User> GetRelated(string userId) => Read(db => db.Query<User, long, (User User, long Kind)>(
            "SELECT users.*, kind FROM relations JOIN users ON id = otherId WHERE userId = @userId ORDER BY displayNameKey",
            (user, kind) => (user, kind), new { userId }, splitOn: "kind"))
        .ToLookup(row => (RelationKind)row.Kind, row => row.User);

    internal List<string> GetFollowers(string userId) =>
        Query<string>("SELECT userId FROM relations WHERE otherId = @userId AND kind = @kind", new { userId, kind = RelationKind.Friend });

    internal bool IsBlocking(string userId, string otherId) => Query<int>(
        "SELECT 1 FROM relations WHERE userId = @userId AND otherId = @otherId AND kind = @kind",
        new { userId, otherId, kind = RelationKind.Blocked }).Count > 0;

    internal Task SetRelation(string userId, string otherId, RelationKind kind, int most) => Write(db =>
    {
        var row = new { userId, otherId, kind };
        db.Execute("DELETE FROM relations WHERE userId = @userId AND otherId = @otherId", row);
        if (kind == RelationKind.None)
            return;
        var count = db.ExecuteScalar<int>("SELECT count(*) FROM relations WHERE userId = @userId AND kind = @kind", row);
        Refuse.If(count >= most, Refusal.TooManyRelations);
        db.Execute("INSERT INTO relations VALUES (@userId, @otherId, @kind)", row);
    });
}
