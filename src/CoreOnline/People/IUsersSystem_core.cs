namespace CoreOnline;

/// <summary>Another player, as he was when the record was made.</summary>
public interface IOnlineUser_core : IProfanityElement_core
{
    string GetUserID();

    /// <summary>Nobody else has it, as he may have the display name.</summary>
    string GetUserName();
    bool GetIsOnline();

    /// <summary>When the user last signed in, in UTC.</summary>
    DateTime? GetLastLogin();
    bool GetIsFriendOfLocal();
}

/// <summary>Friends, blocked users and those who were online last.</summary>
public interface IUsersSystem_core
{
    event Action<List<IOnlineUser_core>>? OnFriendsListReceived;

    /// <summary>After each reading, and when a friend comes or goes.</summary>
    event Action<List<IOnlineUser_core>>? OnLastOnlineUsersListReceived;
    event Action<IOnlineUser_core>? OnOnlineUserInfoReceived;
    event Action<IOnlineUser_core>? OnOnlineUserFoundByNameOrEmail;

    /// <summary>A search has found nobody.</summary>
    event SimpleOnlineEvent_core? OnOnlineUserNotFound;

    /// <summary>A search, a question about a user, or a change of friends or blocked users has failed.</summary>
    event SimpleOnlineFailureEvent_core? OnRequestFailed;
    event SimpleOnlineEvent_core? OnFriendAdded;
    event SimpleOnlineEvent_core? OnFriendDeleted;

    bool IsInitialBroadcastCompleted { get; }

    bool RequestRefreshFriendList();
    bool RequestRefreshLastOnlineUsers();
    List<IOnlineUser_core> GetCachedFriendList();

    /// <summary>Newest first.</summary>
    List<IOnlineUser_core> GetCachedLastOnlineUsers();

    bool RequestInfoAboutUserOfId(string? userId);

    /// <summary>Ends the search before it: nothing is told of that one.</summary>
    /// <param name="search">Holds "userEmail" or "userDisplayname".</param>
    bool RequestInfoAboutUserOfNameOrEmail(Dictionary<string, string>? search);

    bool AddFriend(string? userId);
    bool DeleteFriend(string? userId);
    bool BlockUser(string? userId);
    bool UnblockUser(string? userId);
    bool IsUserBlocked(string? userId);
    bool IsUserOnline(string? userId);
}
