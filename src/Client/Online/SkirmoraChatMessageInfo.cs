namespace Client;

/// <summary>A chat message with the hero of its sender.</summary>
public sealed record SkirmoraChatMessageInfo : ChatMessageInfo_core
{
    public SkirmoraChatMessageInfo(ChatMessageInfo_core message, PlayerCharacterType hero)
        : base(message) => PlayerCharacterType = hero;

    public PlayerCharacterType PlayerCharacterType { get; }
}
