using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>A way to the server.</summary>
/// <param name="Network">The machine's name for the network in which it holds; empty for all, and for the machine itself.</param>
public sealed record Reach(ServerAddress Address, string Network = "");

/// <summary>Where the server may listen, and by which addresses it is reached then.</summary>
internal static class Listening
{
    /// <exception cref="StartException">Passwords would cross a network in the clear.</exception>
    public static void Check(ServerSettings settings)
    {
        foreach (var place in GetPlaces(settings))
        {
            if (place.Scheme != Uri.UriSchemeHttps && !IsLoopback(place.Host))
                throw new StartException($"{place} has no TLS. Plain http is for this machine only, behind a reverse proxy.");
        }
    }

    public static bool IsLoopback(string host) => host == "localhost" || (IPAddress.TryParse(host, out var ip) && IPAddress.IsLoopback(ip));

    public static IEnumerable<BindingAddress> GetPlaces(ServerSettings settings) =>
        settings.Urls.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(BindingAddress.Parse);

    /// <summary>First the one that most players need, and last the one for this machine.</summary>
    /// <param name="pin">Empty with a certificate of the operator's.</param>
    public static List<Reach> GetReaches(IEnumerable<BindingAddress> places, ServerSettings settings, string pin)
    {
        var bound = places.ToList();
        var reaches = bound.SelectMany(
            GetHosts, (place, host) => (Root: $"{place.Scheme}://{host.Name}:{place.Port}", host.Network)).ToList();
        if (ServerAddress.TryParse(settings.PublicAddress, out var known))
            reaches.Insert(0, (known.Root, ""));

        // Behind a reverse proxy it is the proxy's certificate that players see.
        var hasTls = bound.Exists(place => place.Scheme == Uri.UriSchemeHttps);
        return [.. reaches.DistinctBy(reach => reach.Root).Select(reach => new Reach(
            new ServerAddress(reach.Root, settings.ServerKey ?? "", hasTls && reach.Root.StartsWith(Uri.UriSchemeHttps) ? pin : ""),
            reach.Network))];
    }

    private static IEnumerable<(string Name, string Network)> GetHosts(BindingAddress place)
    {
        // To a web server every name but localhost means all networks.
        var isOneAddress = IPAddress.TryParse(place.Host, out var own) && !own.Equals(IPAddress.Any) && !own.Equals(IPAddress.IPv6Any);
        if (isOneAddress || IsLoopback(place.Host))
            return [(place.Host, "")];
        return NetworkInterface.GetAllNetworkInterfaces()
            .Where(network => network.OperationalStatus != OperationalStatus.Down)
            .OrderByDescending(LeadsOn)
            .Select(network => (Name: FindAddress(network), Network: network.Name))
            .Where(host => host.Name != "")
            .Append(("localhost", ""));
    }

    /// <summary>The network with the router is the one where players are; the others belong to virtual machines and the like.</summary>
    private static bool LeadsOn(NetworkInterface network) =>
        network.GetIPProperties().GatewayAddresses.Any(gateway => !gateway.Address.Equals(IPAddress.Any));

    private static string FindAddress(NetworkInterface network)
    {
        var usable = network.GetIPProperties().UnicastAddresses.Select(own => own.Address)
            .Where(ip => !IPAddress.IsLoopback(ip) && !ip.IsIPv6LinkLocal).ToList();
        return usable.Find(ip => ip.AddressFamily == AddressFamily.InterNetwork) is { } old ? $"{old}"
            : usable.Count > 0 ? $"[{usable[0]}]"
            : "";
    }
}
