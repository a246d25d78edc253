/*
 * Queues mails in memory and sends them one at a time from a background loop. SendLink and
 * SendNews put a mail into the queue and return at once; ExecuteAsync takes mails out, links
 * first, and Deliver opens a new SMTP connection for each. Nothing is tried again, and what still
 * waits when the server stops is lost.
 */
using System.Threading.Channels;
using MailKit.Net.Smtp;
using MailKit.Security;
using Microsoft.Extensions.Hosting;
using MimeKit;

namespace Server;

/// <summary>Sends mail in the background, so that no call waits for a mail server. A mail that fails is logged and dropped.</summary>
internal sealed class Mailer(ServerSettings settings, ILogger<Mailer> log) : BackgroundService
{
    private const int MostNewsWaiting = 1000;

    /// <summary>
    /// False sorts before true, so links overtake news. Among mails of the same kind the order
    /// isn't guaranteed.
    /// </summary>
    private readonly Channel<Mail> _waiting = Channel.CreateUnboundedPrioritized<Mail>(
        new() { Comparer = Comparer<Mail>.Create((one, other) => one.IsNews.CompareTo(other.IsNews)) });

    /// <summary>Without a public address no link leads back here, and so nobody can confirm that he wants mail.</summary>
    public bool IsConfigured => settings.Smtp.Host != "" && settings.Smtp.From != "" && settings.PublicAddress != "";

    /// <summary>Somebody waits for it, so it goes before all news.</summary>
    public void SendLink(string to, string subject, string text)
    {
        if (IsConfigured)
            _waiting.Writer.TryWrite(new Mail(to, subject, text, IsNews: false));
    }

    public void SendNews(string to, string subject, string text)
    {
        // The count includes links. With 999 waiting one more gets in, with 1000 it is dropped;
        // counting and writing are two steps, so simultaneous callers can go slightly over.
        if (IsConfigured && _waiting.Reader.Count < MostNewsWaiting)
            _waiting.Writer.TryWrite(new Mail(to, subject, text, IsNews: true));
        else if (IsConfigured)
            log.MailFailed("too many are waiting");
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        await foreach (var mail in _waiting.Reader.ReadAllAsync(stoppingToken))
        {
            try
            {
                await Deliver(mail, settings.Smtp, stoppingToken);
            }
            catch (Exception e) when (!stoppingToken.IsCancellationRequested)
            {
                // One failed mail doesn't end the loop. During a stop the filter lets the
                // exception through, and the loop ends.
                log.MailFailed(e.Message);
            }
        }
    }

    private static async Task Deliver(Mail mail, SmtpSettings smtp, CancellationToken stop)
    {
        using var message = new MimeMessage { Subject = mail.Subject, Body = new TextPart("plain") { Text = mail.Text } };
        message.From.Add(MailboxAddress.Parse(smtp.From));
        message.To.Add(new MailboxAddress("", mail.To));

        // Port 465 expects TLS from the first byte, and is checked before loopback. Elsewhere
        // StartTls makes the connection fail if the server offers no encryption, before a password
        // is sent.
        var security = smtp.Port == 465 ? SecureSocketOptions.SslOnConnect
            : Listening.IsLoopback(smtp.Host) ? SecureSocketOptions.None
            : SecureSocketOptions.StartTls;
        using var client = new SmtpClient();
        await client.ConnectAsync(smtp.Host, smtp.Port, security, stop);
        if (smtp.User != "")
            await client.AuthenticateAsync(smtp.User, smtp.Password, stop);
        await client.SendAsync(message, stop);
        await client.DisconnectAsync(quit: true, stop);
    }

    private sealed record Mail(string To, string Subject, string Text, bool IsNews);
}
