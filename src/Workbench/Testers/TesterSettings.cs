using OnlineProtocol;

namespace Workbench.Testers;

/// <summary>A server as a tester knows it. The account is made when it does not exist.</summary>
public sealed record TesterServer(ServerAddress? Address, string Email, string Password, string OperatorKey)
{
    public override string ToString() => $"{Address}";
}

/// <summary>The two servers of the rooms tester. They hold secrets, so they come from the environment and from no file.</summary>
/// <param name="Main">Whose games are read.</param>
/// <param name="Test">Where the copies are played; it must allow the import of rooms.</param>
public sealed record TesterSettings(TesterServer Main, TesterServer Test, string DeveloperPhrase, int MaxRoomsToTest = 10)
{
    public static TesterSettings FromEnvironment() => new(ReadServer("MAIN"), ReadServer("TEST"), Read("PHRASE"))
    {
        MaxRoomsToTest = int.TryParse(Read("ROOMS"), out var rooms) && rooms > 0 ? rooms : 10,
    };

    public override string ToString() => $"{Main} to {Test}";

    private static TesterServer ReadServer(string which) => new(
        ServerAddress.TryParse(Read($"{which}_SERVER"), out var address) ? address : null,
        Read($"{which}_EMAIL"), Read($"{which}_PASSWORD"), Read($"{which}_KEY"));

    private static string Read(string name) => Environment.GetEnvironmentVariable($"TESTER_{name}") ?? "";
}
