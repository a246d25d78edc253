namespace Server;

/// <summary>Leads each procedure and each message to the part that does it. The user is always the connection's.</summary>
internal sealed class Calls(Accounts accounts, People people, Chat chat, News news, Lobby lobby, Rooms rooms, OperatorDesk desk)
{
    public async Task<Reply> Run(Connection caller, string? name, string? json)
    {
        var user = caller.UserId;
        return name switch
        {
            Procedures.GetAccount => Reply.With(accounts.GetInfo(user)),
            Procedures.SetDisplayName => await Done(accounts.SetDisplayName(user, Read<DisplayNameRequest>().DisplayName)),
            Procedures.ChangePassword => await Done(accounts.ChangePassword(caller, Read<PasswordChange>())),
            Procedures.SetUserLanguage => await Done(accounts.SetLanguage(user, Read<LanguageRequest>().Language)),

            Procedures.GetUsers => Reply.With(people.GetUsers(Read<IdList>().Ids)),
            Procedures.GetUserByNameOrEmail => Reply.With(people.Find(Read<UserSearch>())),
            Procedures.GetRelations => Reply.With(people.GetRelations(user)),
            Procedures.SetRelation => await Done(people.SetRelation(user, Read<RelationRequest>())),
            Procedures.GetChat => Reply.With(await chat.GetHistory(caller, Read<ChatRequest>().Channel)),

            Procedures.GetNotifications => Reply.With(news.GetLast(user)),
            Procedures.MarkNotificationsAsSeen => await Done(news.MarkAsSeen(user, Read<IdList>().Ids)),
            Procedures.GetNotificationPlatforms => Reply.With(news.GetPlatforms(user)),
            Procedures.ChangeNotificationPlatforms => await Done(news.ChangePlatforms(user, Read<NotificationPlatformsChange>())),
            Procedures.RegisterForPush => Reply.Done, // nothing is ever pushed to a phone

            Procedures.GetLobbyMatches => lobby.GetOpenRooms(),
            Procedures.ListStorage => lobby.List(user, Read<StorageRequest>()),
            Procedures.CreateMatch => new Reply(Refusal.None, Json: await Create(Read<CreateMatchRequest>())),
            Procedures.DeleteMatch => await Done(rooms.With(Read<MatchRequest>().MatchId, room => room.Delete(user))),
            Procedures.RejectInvitation => await Done(rooms.With(Read<MatchRequest>().MatchId, room => room.RejectInvitation(user))),
            _ => throw new RefusedException(Refusal.BadRequest),
        };

        T Read<T>() where T : class => Refuse.UnlessRead<T>(json);

        Task<string> Create(CreateMatchRequest request) =>
            request.State == "" ? lobby.Create(user, request) : desk.Import(user, request.State);
    }

    public Task Send(Connection caller, string? roomId, RoomOpCode code, string? json)
    {
        if (code == RoomOpCode.CHAT)
            return chat.Say(caller, roomId, Read<ChatText>().Text);
        return rooms.With(roomId, room => code switch
        {
            RoomOpCode.MOVE => room.Move(caller, Read<MoveMessage>()),
            RoomOpCode.GET_ROOM_STATE => room.SendState(caller),
            RoomOpCode.JOIN_GAME => room.TakeSeat(caller, Read<JoinGameOpData>()),
            RoomOpCode.ADD_AI_ACTOR => room.AddComputer(caller, Read<AIActorOpData>()),
            RoomOpCode.UPDATE_AI_ACTOR => room.ChangeComputer(caller, Read<AIActorOpData>()),
            RoomOpCode.REMOVE_AI_ACTOR => room.RemoveComputer(caller, Read<AIActorOpData>()),
            RoomOpCode.INVITE => room.Invite(caller, Read<UserRequest>().UserId),
            RoomOpCode.START_GAME => room.Start(caller),
            RoomOpCode.ABANDON_GAME => room.Abandon(caller),
            _ => throw new RefusedException(Refusal.BadRequest),
        });

        T Read<T>() where T : class => Refuse.UnlessRead<T>(json);
    }

    private static async Task<Reply> Done(Task work)
    {
        await work;
        return Reply.Done;
    }
}
