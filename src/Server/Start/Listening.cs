using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Where the server may listen, and by which addresses it is reached then.</summary>
internal static class Listening
{
    /// <exception cref="StartException">Passwords would cross a network in the clear.</exception>
    public static void Check(ServerSettings settings)
    {
        foreach (var url in settings.Urls.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (BindingAddress.Parse(url) is var place && place.Scheme != Uri.UriSchemeHttps && !IsLoopback(place.Host))
                throw new StartException($"{url} has no TLS. Plain http is for this machine only, behind a reverse proxy.");
        }

        if (settings.PublicAddress != "" && !ServerAddress.TryParse(settings.PublicAddress, out _))
            throw new StartException("PublicAddress must have the form https://HOST:PORT.");
    }

    public static bool IsLoopback(string host) => host == "localhost" || (IPAddress.TryParse(host, out var ip) && IPAddress.IsLoopback(ip));

    /// <param name="pin">Empty with a certificate of the operator's.</param>
    public static List<ServerAddress> GetAddresses(ICollection<string> bound, ServerSettings settings, string pin)
    {
        var places = bound.Select(BindingAddress.Parse).ToList();
        var roots = places.SelectMany(place => HostsOf(place).Select(host => $"{place.Scheme}://{host}:{place.Port}")).ToList();
        if (ServerAddress.TryParse(settings.PublicAddress, out var known))
            roots.Insert(0, known.Root);

        // Behind a reverse proxy it is the proxy's certificate that players see.
        var hasTls = places.Exists(place => place.Scheme == Uri.UriSchemeHttps);
        return [.. roots.Distinct().Select(root =>
            new ServerAddress(root, settings.ServerKey, hasTls && root.StartsWith(Uri.UriSchemeHttps) ? pin : ""))];
    }

    private static IEnumerable<string> HostsOf(BindingAddress place)
    {
        if (place.Host is not ("[::]" or "0.0.0.0"))
            return [place.Host];
        return NetworkInterface.GetAllNetworkInterfaces()
            .Where(network => network.OperationalStatus != OperationalStatus.Down)
            .SelectMany(network => network.GetIPProperties().UnicastAddresses, (_, own) => own.Address)
            .Where(ip => !IPAddress.IsLoopback(ip) && !ip.IsIPv6LinkLocal)
            .Where(ip => ip.AddressFamily == AddressFamily.InterNetwork || place.Host == "[::]")
            .Select(ip => ip.AddressFamily == AddressFamily.InterNetwork ? $"{ip}" : $"[{ip}]")
            .Append("localhost");
    }
}
