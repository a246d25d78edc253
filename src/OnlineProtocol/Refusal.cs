using System.Text.Json.Serialization;

namespace OnlineProtocol;

/// <summary>Why a call did nothing. Each has a text under <see cref="Reply.KeyOf"/>; the names travel, so they never change.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Refusal>))]
public enum Refusal
{
    None,

    // Found by the client.
    NoAddress, BadAddress, CutAddress, NoAnswer, WrongKey, NotConnected, BadAnswer, NoProvider, OutOfStep, Displaced, OldServer,

    // Any call.
    UpdateRequired, WrongServerKey, NotSignedIn, BadRequest, NotAllowed, TooFast, TooManyConnections, Busy, StorageFailed, ServerFault,

    // Accounts and people.
    WrongSignIn, WrongOldPassword, BadEmail, BadPassword, BadName, EmailTaken, NameTaken, NoMail, BadResetLink,
    NoSuchUser, TooManyRelations, BadText,

    // Rooms.
    NoSuchRoom, RoomDamaged, BadRoomName, BadRoomPassword, WrongRoomPassword, RoomFull, NotInRoom, NotOwner, NoSeat, BadSeat, SeatTaken,
    HeroTaken, NotReady, GameStarted, GameNotRunning, TooManyGames, TooManyInvitations,

    // Moves.
    NotYourMove, IllegalMove, GameTooLong,
}
