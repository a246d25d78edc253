namespace OnlineProtocol;

/// <summary>What anybody who is signed in may know of a user.</summary>
/// <param name="LastLogin">Like all times here: milliseconds since 1970, UTC.</param>
public sealed record UserInfo(string Id, string UserName, string DisplayName, bool Online, long LastLogin);

/// <summary>Users that were asked for.</summary>
public sealed record UserList(IReadOnlyList<UserInfo> Users);

/// <summary>Names users, or news.</summary>
public sealed record IdList(IReadOnlyList<string> Ids);

/// <summary>Names one user.</summary>
public sealed record UserRequest(string UserId);

/// <summary>Looks for a user by a whole address or name.</summary>
public sealed record UserSearch(string UserEmail = "", string UserDisplayname = "");

/// <summary>What one user is to another. The other is not asked.</summary>
public enum RelationKind { None, Friend, Blocked }

/// <summary>Makes another user a friend, blocks him, or ends either.</summary>
public sealed record RelationRequest(string UserId, RelationKind Kind);

/// <summary>Whom a user has made friends and whom he blocks.</summary>
public sealed record Relations(IReadOnlyList<UserInfo> Friends, IReadOnlyList<UserInfo> Blocked);

/// <summary>A friend has come or gone.</summary>
public sealed record Presence(string UserId, bool Online);

/// <summary>A user's last login.</summary>
public sealed record LastOnline(string UserId, long CreationTime);

/// <summary>The users who signed in last, newest first.</summary>
public sealed record LastOnlineList([property: System.Text.Json.Serialization.JsonPropertyName("lastOnlineList")] LastOnline[] Users);
