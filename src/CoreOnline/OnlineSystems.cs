namespace CoreOnline;

/// <summary>One client's set of online systems. Until it is given a server, every request fails with a text that says so.</summary>
public sealed class OnlineSystems : ISystemsProvider_core, IDisposable
{
    private readonly ServerLine _line;

    public OnlineSystems(OnlineSetting setting)
    {
        _line = new ServerLine(setting);
        var authorization = new AuthorizationSystem_core(_line);
        var room = new RoomSystem_core(_line);
        AuthorizationSystem = authorization;
        RoomSystem = room;
        ClientStateSystem = new ClientStateSystem_core(_line);
        RenewSessionSystem = new RenewSessionSystem_core(_line, authorization, room);
        AccountManagementSystem = new AccountManagementSystem_core(_line);
        LobbySystem = new LobbySystem_core(_line, room);
        InvitationsSystem = new InvitationsSystem_core(_line);
        UsersSystem = new UsersSystem_core(_line);
        ChatSystem = new ChatSystem_core(_line, room, RenewSessionSystem);
        NotificationsSystem = new NotificationsSystem_core(_line, room);
    }

    public IAuthorizationSystem_core AuthorizationSystem { get; }
    public IClientStateSystem_core ClientStateSystem { get; }
    public IAccountManagementSystem_core AccountManagementSystem { get; }
    public IRenewSessionSystem_core RenewSessionSystem { get; }
    public ILobbySystem_core LobbySystem { get; }
    public IRoomSystem_core RoomSystem { get; }
    public IInvitationsSystem_core InvitationsSystem { get; }
    public IUsersSystem_core UsersSystem { get; }
    public IChatSystem_core ChatSystem { get; }
    public INotificationsSystem_core NotificationsSystem { get; }
    public IProfanitySystem_core ProfanitySystem => _line.Filter;

    /// <summary>An answer is on its way. Whoever steps frames faster than real time holds the clock meanwhile.</summary>
    public bool IsWaitingForServer => _line.IsWaitingForServer;

    /// <summary>Forgets session and password first, so that one server never gets those of another.</summary>
    public void UseServer(ServerAddress? address) => _line.UseServer(address);

    /// <summary>The pin at the end of a line is what most often gets lost on the way to a friend.</summary>
    public async Task<Reply> CheckAddress(string line)
    {
        if (!ServerAddress.TryParse(line, out var address))
            return _line.Refuse(ServerAddress.TryParse(line.Split('#')[0], out _) ? Refusal.CutAddress : Refusal.BadAddress);
        var reply = await _line.SayHello(address);
        return reply.Code == Refusal.WrongKey && address.Pin == "" ? _line.Refuse(Refusal.CutAddress) : reply;
    }

    public void Dispose() => _line.Dispose();
}
