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
        ChatSystem = new ChatSystem_core(_line);
        NotificationsSystem = new NotificationsSystem_core(_line);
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

    public Task<Reply> CheckAddress(string line) =>
        ServerAddress.TryParse(line, out var address) ? _line.SayHello(address) : Task.FromResult(_line.Refuse(Refusal.BadAddress));

    public void Dispose() => _line.Dispose();
}
