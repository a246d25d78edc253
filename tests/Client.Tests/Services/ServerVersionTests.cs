/*
 * Lets a GameServerClient meet two canned refusals from a StubServer, one in the body of the hello
 * reply and one in a header of the hub's 403, and checks that both calls turn them into the same
 * code.
 */
using System.Text;
using CoreOnline;
using OnlineProtocol;

namespace Client.Tests.Services;

public sealed class ServerVersionTests
{
    /// <summary>Refusals as servers send them. Those that were built before they told their version can't tell it now.</summary>
    [Theory]
    [InlineData(null, Refusal.OldServer)]
    [InlineData(-1, Refusal.OldServer)]
    [InlineData(1, Refusal.UpdateRequired)]
    public async Task A_refused_player_learns_whether_his_game_or_the_server_is_older(int? versionsAhead, Refusal expected)
    {
        using var server = new StubServer();
        // Null leaves the header out and -1 names a version one below the client's; both must turn
        // the sent UpdateRequired into OldServer, while 1 lets it stand.
        var version = versionsAhead is null ? "" : $"{Protocol.VersionHeader}: {Protocol.Version + versionsAhead}\r\n";
        var reply = Wire.Write(new Reply(Refusal.UpdateRequired, "Update required."));
        server.Answers[Protocol.HelloPath] = Answer("200 OK", version, reply);
        server.Answers[Protocol.HubPath] = Answer("403 Forbidden", $"{version}{Protocol.RefusalHeader}: {Refusal.UpdateRequired}\r\n", "");
        using var client = new GameServerClient(new ServerAddress(server.Address), TimeProvider.System);

        Assert.Equal(expected, (await client.SayHello()).Code);
        Assert.Equal(expected, (await client.Connect("token")).Code);
    }

    /// <summary>
    /// The length counts characters, which equals the bytes sent only while the body is ASCII.
    /// </summary>
    private static byte[] Answer(string status, string headers, string body) =>
        Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\n{headers}Content-Length: {body.Length}\r\n\r\n{body}");
}
