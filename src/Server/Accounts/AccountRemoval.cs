namespace Server;

/// <summary>Deletes the account of a player who has asked for it.</summary>
public static class AccountRemoval
{
    public static void Run(ServerSettings settings, string name, TextWriter output)
    {
        var user = Store.DeleteUser(settings, name);
        output.WriteLine($"""
            The account of {user.UserName} ({user.Email}) is deleted, with its chat, its friends and its letters to you.
            Its seats in running games go to the computer, and its name goes with these games.
            """);
        FeedbackReport.RemoveFiles(settings);
    }
}
