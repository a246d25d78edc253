/*
 * Fixes the strings by which procedures and stored collections are addressed, so that callers and
 * server share one spelling. The values are what counts between the two sides: a constant can be
 * renamed freely, but a changed string no longer matches a side that still uses the old one.
 * Constants are also copied into the assemblies that use them, so those must be rebuilt after a
 * change.
 */
namespace OnlineProtocol;

/// <summary>The names of the server's procedures.</summary>
public static class Procedures
{
    public const string CreateMatch = "create_match";
    public const string DeleteMatch = "delete_match";
    public const string RejectInvitation = "reject_invitation";
    public const string GetLobbyMatches = "get_lobby_matches";
    /// <summary>
    /// A StorageRequest names the list to read, by one of the strings in Collections.
    /// </summary>
    public const string ListStorage = "list_storage";
    public const string GetAccount = "get_account";
    public const string SetDisplayName = "set_display_name";
    public const string ChangePassword = "change_password";
    public const string SetUserLanguage = "set_user_language";
    public const string GetUsers = "get_users";
    public const string GetUserByNameOrEmail = "get_user_by_name_or_email";
    public const string GetRelations = "get_relations";
    public const string SetRelation = "set_relation";
    public const string GetChat = "get_chat";
    public const string GetNotifications = "get_notifications";
    public const string MarkNotificationsAsSeen = "mark_notifications_as_seen";
    /// <summary>
    /// The string ends in "_pref", which the constant's name does not show; the same holds for the
    /// change below.
    /// </summary>
    public const string GetNotificationPlatforms = "get_notification_platforms_pref";
    public const string ChangeNotificationPlatforms = "change_notification_platforms_pref";
    public const string RegisterForPush = "register_for_pushnotifications";

    // These are posted, and need no session.
    public const string SendPasswordReset = "send_password_reset";
    /// <summary>
    /// Its answer can be passed as the State of a CreateMatchRequest to make a copy of the room.
    /// </summary>
    public const string GetRoomState = "get_room_state";
    public const string GetRoomOfUser = "get_room_of_user";
    public const string GetMatchesOfOtherUser = "get_matches_of_other_user";
    public const string AddRoomToUserList = "add_room_to_user_list";
}

/// <summary>The lists that <see cref="Procedures.ListStorage"/> reads.</summary>
public static class Collections
{
    public const string UserGames = "UserGames";
    public const string Invitations = "Invitations";
    /// <summary>
    /// Spelled with an underscore, unlike the constant and the other collections.
    /// </summary>
    public const string LastOnline = "Last_Online";

    /// <summary>The owner of what belongs to nobody.</summary>
    public const string GlobalDataUserID = "00000000-0000-0000-0000-000000000000";
}
