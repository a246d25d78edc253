namespace Server;

/// <summary>Deletes the account of a player who has asked for it.</summary>
public static class AccountRemoval
{
    public static void Run(ServerSettings settings, string name, TextWriter output) =>
        output.WriteLine($"""
            The account of {Store.DeleteUser(settings, name)} is deleted, with its chat, its friends and its letters to you.
            Running games give up its seat when their time runs out; its name goes with them.
            """);
}
