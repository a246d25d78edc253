using Orvane.Online;

namespace CoreOnline;

/// <summary>Something that a player has said.</summary>
/// <param name="ActorNumber">-1 outside a room.</param>
/// <param name="Time">Milliseconds since 1970, UTC.</param>
public record ChatMessageInfo_core(string SenderName, string Message, string UserID, int ActorNumber, long Time, bool IsSenderLocal);

/// <summary>The chat of the current room, and that of all players.</summary>
public interface IChatSystem_core
{
    /// <summary>A text has come to the room's chat, perhaps one that the player sent himself.</summary>
    event Action<ChatMessageInfo_core>? OnRoomChatMessageArrived;

    /// <inheritdoc cref="OnRoomChatMessageArrived"/>
    event Action<ChatMessageInfo_core>? OnGlobalChatMessagesArrived;

    /// <summary>What the window of the chat shows. In a game it is open again after a new scene.</summary>
    ChatAndNotificationsWindowState OpenTab { get; set; }

    /// <summary>
    /// What the player has typed in the chat of a room and not sent, or in that of all players. It outlasts a new scene and a lost line;
    /// signing out ends it.
    /// </summary>
    /// <param name="roomId">Empty for the chat of all players.</param>
    string GetDraft(string roomId);

    /// <inheritdoc cref="GetDraft"/>
    void SetDraft(string roomId, string text);

    Task<bool> SendRoomChatMessage(string? text);
    Task<bool> SendGlobalChatMessage(string? text);

    /// <summary>The last fifty, oldest first.</summary>
    Task<List<ChatMessageInfo_core>> GetRoomChatHistory();

    /// <inheritdoc cref="GetRoomChatHistory"/>
    Task<List<ChatMessageInfo_core>> GetGlobalChatHistory();

    bool HasAnyUnseenGlobalChatMessages();
    void SetGlobalChatHistoryAsSeen();

    /// <summary>Others have written in the chat of the current room, perhaps while the player was away.</summary>
    bool HasAnyUnseenRoomChatMessages();
    void SetRoomChatHistoryAsSeen();
}
