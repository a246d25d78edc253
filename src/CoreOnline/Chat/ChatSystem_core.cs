/*
 * Carries chat on two channels, the current room's and that of all players, over one server line.
 * Pushed messages and fetched histories both pass through Take, which cleans them and notes in
 * _newest when somebody else last wrote. The unseen checks compare that time with the seen-until
 * time kept in the line's preferences. An empty room id stands for no room, so nothing is then
 * sent or fetched.
 */
using Orvane.Online;

namespace CoreOnline;

/// <summary>Sends and receives chat. Bad words are hidden at both ends: the other end may be a changed client.</summary>
internal sealed class ChatSystem_core : IChatSystem_core
{
    private readonly ServerLine _line;

    /// <summary>The time of the newest message that somebody else has written in each channel.</summary>
    private readonly Dictionary<string, long> _newest = [];

    private readonly Dictionary<string, string> _drafts = [];

    public ChatSystem_core(ServerLine line, IRoomSystem_core room, IRenewSessionSystem_core renewal)
    {
        _line = line;
        line.Pushed += Receive;
        // The returned list is dropped here; the fetch matters because Take fills _newest, without
        // which older messages would not count as unseen.
        line.Connected += () => line.Start(GetGlobalChatHistory);
        room.OnJoinedToRoom += _ => TurnToRoom();
        renewal.OnRejoinedToRoom += () => line.Start(GetRoomChatHistory);
        line.Ended += _newest.Clear;
        line.UserLeft += _drafts.Clear;
    }

    public event Action<ChatMessageInfo_core>? OnRoomChatMessageArrived;
    public event Action<ChatMessageInfo_core>? OnGlobalChatMessagesArrived;

    public ChatAndNotificationsWindowState OpenTab { get; set; } = ChatAndNotificationsWindowState.HIDDEN;

    public string GetDraft(string roomId) => _drafts.GetValueOrDefault(roomId, "");

    /// <summary>A message that fails only after its writer has signed out must not come back for the next one.</summary>
    public void SetDraft(string roomId, string text)
    {
        if (!_line.HasSignedOut)
            _drafts[roomId] = text;
    }

    public Task<bool> SendRoomChatMessage(string? text) => Say(_line.RoomId, text);

    public Task<bool> SendGlobalChatMessage(string? text) => Say(Protocol.GlobalChat, text);

    public Task<List<ChatMessageInfo_core>> GetRoomChatHistory() => GetHistory(_line.RoomId);

    public Task<List<ChatMessageInfo_core>> GetGlobalChatHistory() => GetHistory(Protocol.GlobalChat);

    public bool HasAnyUnseenGlobalChatMessages() => HasUnseen(Protocol.GlobalChat);

    public void SetGlobalChatHistoryAsSeen() => SetAsSeen(Protocol.GlobalChat);

    public bool HasAnyUnseenRoomChatMessages() => HasUnseen(_line.RoomId);

    public void SetRoomChatHistoryAsSeen() => SetAsSeen(_line.RoomId);

    /// <summary>Whoever has the chat of all players open speaks to those whom he has joined. Later he may choose it again.</summary>
    private void TurnToRoom()
    {
        _line.Start(GetRoomChatHistory);
        if (OpenTab == ChatAndNotificationsWindowState.GLOBAL_CHAT)
            OpenTab = ChatAndNotificationsWindowState.ROOM_CHAT;
    }

    /// <summary>
    /// The comparison is strict: newest 500 and seen until 500 means nothing is unseen. A channel
    /// without an entry has nothing unseen either.
    /// </summary>
    private bool HasUnseen(string channel) =>
        _newest.TryGetValue(channel, out var newest) && newest > _line.Prefs.GetChatSeenUntil(channel);

    private void SetAsSeen(string channel)
    {
        // The check also guarantees that the key exists, and keeps the seen time from moving
        // backwards.
        if (HasUnseen(channel))
            _line.Prefs.SetChatSeenUntil(channel, _newest[channel]);
    }

    /// <summary>
    /// The text is tested after cleaning, and an empty channel or text gives false without a call
    /// to the server.
    /// </summary>
    private async Task<bool> Say(string channel, string? text) =>
        channel != "" && _line.Clean(text) is not "" and var said && (await _line.Send(channel, RoomOpCode.CHAT, new ChatText(said))).IsOk;

    /// <summary>
    /// An answer without a history gives an empty list, just as no room does. The spread runs the
    /// lazy Select at once, so _newest is up to date when the task ends.
    /// </summary>
    private async Task<List<ChatMessageInfo_core>> GetHistory(string channel)
    {
        var history = channel == "" ? null : (await _line.Rpc(Procedures.GetChat, new ChatRequest(channel))).Read<ChatHistory>();
        return [.. history?.Records.Select(record => Take(channel, record)) ?? []];
    }

    private void Receive(string channel, RoomOpCode code, string json)
    {
        if (code != RoomOpCode.CHAT || Wire.Read<ChatRecord>(json) is not { } record)
            return;
        // Comes before the channel test, so a message for another channel still counts in _newest
        // though no event tells of it.
        var message = Take(channel, record);
        if (channel == Protocol.GlobalChat)
            OnGlobalChatMessagesArrived?.Invoke(message);
        else if (channel == _line.RoomId)
            OnRoomChatMessageArrived?.Invoke(message);
    }

    private ChatMessageInfo_core Take(string channel, ChatRecord record)
    {
        var isOwn = record.UserId == _line.UserId;
        // Own messages never count as unseen. Max is needed because history can arrive after newer
        // pushes: with 900 noted, a record of 700 leaves 900.
        if (!isOwn)
            _newest[channel] = Math.Max(_newest.GetValueOrDefault(channel), record.Time);
        return new(_line.Clean(record.SenderName), _line.Clean(record.Text), record.UserId, record.ActorId, record.Time, isOwn);
    }
}
