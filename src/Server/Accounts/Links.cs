namespace Server;

/// <summary>The links with which a player proves who he is: each holds a token, and is good once and not for long.</summary>
public static class Links
{
    public const string ResetPath = "/account/reset";
    public const string ConfirmPath = "/account/confirm";

    /// <summary>The part of a link that tells in which language its page greets the player.</summary>
    public const string Language = "language";

    public const long ResetLife = 30 * Clock.Minute;
    public const long ConfirmLife = 7 * Clock.Day;

    /// <summary>Behind the # the token stays out of the logs of every proxy on the way.</summary>
    public static string Make(string root, string path, string language, string token) =>
        $"{new Uri(new Uri(root), language == "" ? path : $"{path}?{Language}={language}")}#{token}";

    /// <summary>For a new password of a player who can't get his link by mail.</summary>
    public static void PrintReset(ServerSettings settings, string name, TimeProvider clock, TextWriter output)
    {
        var token = Secrets.NewToken();
        var user = Store.AddResetFor(settings, name, Secrets.Hash(token), new Clock(clock).Now + ResetLife);
        var root = Listening.GetReaches(Listening.GetPlaces(settings), settings, pin: "")[0].Address.Root;
        output.WriteLine($"Within 30 minutes {user.UserName} ({user.Email}) can choose a new password here, while the server runs:");
        output.WriteLine($"  {Make(root, ResetPath, user.Language, token)}");
        output.WriteLine("Pass it on to nobody else. A browser warns of the server's own certificate; go on all the same.");
    }
}
