using System.Buffers.Text;
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace OnlineProtocol;

/// <summary>The line that leads to a server: <c>https://[KEY@]HOST[:PORT][#PIN]</c>.</summary>
/// <param name="Root">Scheme, host and port, without a slash at the end.</param>
/// <param name="Key">What the server asks of calls without a session; empty for none.</param>
/// <param name="Pin">Stands for the server's public key. Without it the system's usual checks of the certificate hold.</param>
public sealed record ServerAddress(string Root, string Key = "", string Pin = "")
{
    /// <summary>The whole line, with the key.</summary>
    public string Line =>
        (Key == "" ? Root : Root.Replace("://", $"://{Uri.EscapeDataString(Key)}@")) + (Pin == "" ? "" : $"#{Pin}");

    /// <summary>
    /// A line without a scheme means https. Plain http is taken for this machine only. Mails break so long a line as a server prints, and
    /// what was a break there is a blank here.
    /// </summary>
    public static bool TryParse(string? line, [NotNullWhen(true)] out ServerAddress? address)
    {
        address = null;
        line = line?.Trim() ?? "";
        if (line.Contains("://"))
            line = string.Concat(line.Where(c => !char.IsWhiteSpace(c)));
        if (!Uri.TryCreate(line.Contains("://") ? line : $"https://{line}", UriKind.Absolute, out var uri)
            || !(uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback))
            || uri.PathAndQuery != "/")
            return false;
        var key = Uri.UnescapeDataString(uri.UserInfo);
        var pin = uri.Fragment.TrimStart('#');
        if (key.Any(c => c is < ' ' or > '~') || (pin != "" && !(Base64Url.IsValid(pin, out var size) && size == SHA256.HashSizeInBytes)))
            return false;
        address = new ServerAddress($"{uri.Scheme}://{uri.Authority}", key, pin);
        return true;
    }

    public static string PinOf(X509Certificate2 certificate) =>
        Base64Url.EncodeToString(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()));

    /// <summary>For this server alone: it tells the key, holds the server to its pin and follows no redirection.</summary>
    public HttpMessageHandler CreateHandler()
    {
        var handler = new HttpClientHandler { AllowAutoRedirect = false, UseProxy = !new Uri(Root).IsLoopback };
        if (Pin != "")
            handler.ServerCertificateCustomValidationCallback = (_, shown, _, _) => shown is not null && PinOf(shown) == Pin;
        return Key == "" ? handler : new KeyHandler(Key) { InnerHandler = handler };
    }

    /// <summary>Leaves the key out, so that an address may stand in a log.</summary>
    public override string ToString() => Root;

    private sealed class KeyHandler(string key) : DelegatingHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            request.Headers.Add(Protocol.ServerKeyHeader, key);
            return base.SendAsync(request, cancellationToken);
        }
    }
}
