namespace CoreOnline;

/// <summary>Sends and receives chat. Bad words are hidden at both ends: the other end may be a changed client.</summary>
internal sealed class ChatSystem_core : IChatSystem_core
{
    private readonly ServerLine _line;

    /// <summary>The time of the newest message that somebody else has written to all.</summary>
    private long _newestGlobal;

    public ChatSystem_core(ServerLine line)
    {
        _line = line;
        line.Pushed += Receive;
        line.Connected += () => line.Start(GetGlobalChatHistory);
        line.Ended += () =>
        {
            _newestGlobal = 0;
            Draft = "";
        };
    }

    public event Action<ChatMessageInfo_core>? OnRoomChatMessageArrived;
    public event Action<ChatMessageInfo_core>? OnGlobalChatMessagesArrived;

    public string Draft { get; set; } = "";

    public Task<bool> SendRoomChatMessage(string? text) => Say(_line.RoomId, text);

    public Task<bool> SendGlobalChatMessage(string? text) => Say(Protocol.GlobalChat, text);

    public Task<List<ChatMessageInfo_core>> GetRoomChatHistory() => GetHistory(_line.RoomId);

    public Task<List<ChatMessageInfo_core>> GetGlobalChatHistory() => GetHistory(Protocol.GlobalChat);

    public bool HasAnyUnseenGlobalChatMessages() => _line.Session is not null && _newestGlobal > _line.Prefs.GlobalChatSeenUntil;

    public void SetGlobalChatHistoryAsSeen()
    {
        if (HasAnyUnseenGlobalChatMessages())
            _line.Prefs.GlobalChatSeenUntil = _newestGlobal;
    }

    private async Task<bool> Say(string channel, string? text) =>
        channel != "" && _line.Clean(text) is not "" and var said && (await _line.Send(channel, RoomOpCode.CHAT, new ChatText(said))).IsOk;

    private async Task<List<ChatMessageInfo_core>> GetHistory(string channel)
    {
        var history = channel == "" ? null : (await _line.Rpc(Procedures.GetChat, new ChatRequest(channel))).Read<ChatHistory>();
        return [.. history?.Records.Select(record => Take(channel, record)) ?? []];
    }

    private void Receive(string channel, RoomOpCode code, string json)
    {
        if (code != RoomOpCode.CHAT || Wire.Read<ChatRecord>(json) is not { } record)
            return;
        var message = Take(channel, record);
        if (channel == Protocol.GlobalChat)
            OnGlobalChatMessagesArrived?.Invoke(message);
        else if (channel == _line.RoomId)
            OnRoomChatMessageArrived?.Invoke(message);
    }

    private ChatMessageInfo_core Take(string channel, ChatRecord record)
    {
        var isOwn = record.UserId == _line.UserId;
        if (channel == Protocol.GlobalChat && !isOwn)
            _newestGlobal = Math.Max(_newestGlobal, record.Time);
        return new(_line.Clean(record.SenderName), _line.Clean(record.Text), record.UserId, record.ActorId, record.Time, isOwn);
    }
}
