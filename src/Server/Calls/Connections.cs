/*
 * Keeps the connections of users and the count of each network under one lock. Add checks both
 * limits before it writes to either table, and Remove takes back what Add wrote, so it must run
 * once for a connection that Add accepted. Arrays in the table are replaced, not altered, and so a
 * caller of Of can walk through his after the lock is released.
 */
namespace Server;

/// <summary>Who is connected now.</summary>
internal sealed class Connections(Limits limits)
{
    private readonly Dictionary<string, Connection[]> _ofUser = [];
    private readonly Dictionary<string, int> _countOfNetwork = [];

    /// <returns>Whether its user has come online with it.</returns>
    public bool Add(Connection connection)
    {
        lock (_ofUser)
        {
            var others = Of(connection.UserId);
            var neighbours = _countOfNetwork.GetValueOrDefault(connection.Network);
            Refuse.If(others.Length >= limits.ConnectionsOfUser || neighbours >= limits.ConnectionsOfNetwork, Refusal.TooManyConnections);
            _ofUser[connection.UserId] = [.. others, connection];
            _countOfNetwork[connection.Network] = neighbours + 1;
            return others.Length == 0;
        }
    }

    /// <returns>Whether its user has gone offline with it.</returns>
    public bool Remove(Connection connection)
    {
        lock (_ofUser)
        {
            // Throws if the network has no entry, so a connection that Add refused must not come
            // here.
            if (--_countOfNetwork[connection.Network] == 0)
                _countOfNetwork.Remove(connection.Network);
            var others = Array.FindAll(Of(connection.UserId), other => other != connection);
            _ofUser[connection.UserId] = others;
            // The key was written just above, so Remove gives true here.
            return others.Length == 0 && _ofUser.Remove(connection.UserId);
        }
    }

    public Connection[] Of(string userId)
    {
        lock (_ofUser)
            return _ofUser.GetValueOrDefault(userId, []);
    }

    public bool IsOnline(string userId) => Of(userId).Length > 0;

    public List<Connection> GetAll()
    {
        lock (_ofUser)
            return [.. _ofUser.Values.SelectMany(connections => connections)];
    }
}
