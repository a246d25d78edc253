namespace Orvane.Online;

/// <summary>Whether the chat window is hidden, or else which tab it shows.</summary>
public enum ChatAndNotificationsWindowState { NONE, HIDDEN, ROOM_CHAT, GLOBAL_CHAT, NOTIFICATIONS }
