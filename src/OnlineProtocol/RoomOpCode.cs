namespace OnlineProtocol;

/// <summary>The kinds of messages to and from a room: before the game, in it, and at any time.</summary>
public enum RoomOpCode
{
    START_GAME = 1001,
    JOIN_GAME = 1002,
    ADD_AI_ACTOR = 1003,
    UPDATE_AI_ACTOR = 1004,
    REMOVE_AI_ACTOR = 1005,
    INVITE = 1006,
    GAME_STARTED = 1007,

    MOVE = 2001,
    SAVE = 2002,
    TIME_WARNING = 2003,
    KICKED = 2004,

    ABANDON_GAME = 3001,
    ACTOR_ABANDONED = 3002,
    CHAT = 3003,
    GET_ROOM_STATE = 3004,
    ROOM_STATE = 3005,
    PRESENCE = 3006,
    DISPLACED = 3007,
}
