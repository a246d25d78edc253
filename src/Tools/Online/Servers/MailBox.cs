/*
 * Runs an SMTP server on the loopback address within this process and keeps each received mail,
 * parsed, in a queue. The constructor picks a port, starts the server in the background and ties
 * it to a cancellation token, which Dispose cancels. Keeping is the store that the SMTP library
 * calls for each message; it shares its queue with Mails.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using MimeKit;
using SmtpServer;
using SmtpServer.ComponentModel;
using SmtpServer.Protocol;
using SmtpServer.Storage;

namespace Tools;

/// <summary>A real mail server on this machine that keeps what it gets.</summary>
public sealed class MailBox : IDisposable
{
    private readonly CancellationTokenSource _stop = new();
    private readonly int _port;

    public MailBox()
    {
        // Port 0 makes the system choose a free one, which can be read only after Start. The
        // listener is closed again at the end of the block, because the mail server has to bind
        // the same port.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            _port = ((IPEndPoint)free.LocalEndpoint).Port;
        }

        var parts = new ServiceProvider();
        parts.Add(new Keeping(Mails));
        var options = new SmtpServerOptionsBuilder().ServerName("localhost")
            .Endpoint(place => place.Endpoint(new IPEndPoint(IPAddress.Loopback, _port))).Build();
        _ = new SmtpServer.SmtpServer(options, parts).StartAsync(_stop.Token);
    }

    public ConcurrentQueue<MimeMessage> Mails { get; } = [];

    public string[] Settings =>
        ["--Smtp:Host=127.0.0.1", $"--Smtp:Port={_port}", "--Smtp:From=server@example.org", "--PublicAddress=https://play.example.org"];

    public void Dispose()
    {
        _stop.Cancel();
        _stop.Dispose();
    }

    private sealed class Keeping(ConcurrentQueue<MimeMessage> mails) : MessageStore
    {
        public override Task<SmtpResponse> SaveAsync(
            ISessionContext context, IMessageTransaction transaction, ReadOnlySequence<byte> buffer, CancellationToken cancellationToken)
        {
            // ToArray joins the segments of the sequence into an array of its own, so the parsed
            // mail doesn't lean on the library's buffer. The mail is queued before the Ok, so a
            // sender who has his answer can already find it in Mails.
            mails.Enqueue(MimeMessage.Load(new MemoryStream(buffer.ToArray()), cancellationToken));
            return Task.FromResult(SmtpResponse.Ok);
        }
    }
}
