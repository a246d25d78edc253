namespace Server;

/// <summary>How much one user, or one network that a home has, may ask of the server.</summary>
public sealed class Limits
{
    public const int MessageBytes = 32 << 10;
    public const int ImportBytes = 2 << 20;
    public const int FeedbackBytes = 1 << 20;

    /// <summary>Every higher setting counts as this one: the time between two calls would else be none.</summary>
    public const int Highest = 1_000_000;

    public int GamesOfUser { get; set; } = 10;
    public int InvitationsOfUser { get; set; } = 10;

    /// <summary>The most friends of a user, and the most whom he may block.</summary>
    public int RelationsOfUser { get; set; } = 99;
    public int ConnectionsOfUser { get; set; } = 4;

    public int CallsASecond { get; set; } = 30;
    public int CallsAtOnce { get; set; } = 100;

    /// <summary>So many may come from a user at once; after them, one a second.</summary>
    public int ChatTextsAtOnce { get; set; } = 5;

    /// <inheritdoc cref="ChatTextsAtOnce"/>
    public int SavesAtOnce { get; set; } = 5;

    /// <summary>A connection that lets more of them pile up is closed.</summary>
    public int WaitingPushes { get; set; } = 256;

    /// <summary>Rooms that a user opens, and locked ones at whose password he tries: hashing holds up the sign-ins of others.</summary>
    public int RoomsAMinute { get; set; } = 6;

    public int ConnectionsOfNetwork { get; set; } = 50;
    public int SignInsAMinute { get; set; } = 20;
    public int RegistrationsAnHour { get; set; } = 10;
    public int ResetsAnHour { get; set; } = 5;
    public int FeedbackAnHour { get; set; } = 20;

    /// <summary>The megabytes of all forms that are kept.</summary>
    public int FeedbackInAll { get; set; } = 100;

    /// <summary>The most tries with a wrong password, for one account or room and from one network.</summary>
    public int WrongPasswordsAMinute { get; set; } = 5;

    /// <summary>The most mails to one account that reset its password.</summary>
    public int ResetMailsAnHour { get; set; } = 3;

    /// <summary>To one address, with the question whether its owner wants news by mail.</summary>
    public int ConfirmationMailsADay { get; set; } = 3;

    /// <summary>The most pieces of news to one address. Links have allowances of their own.</summary>
    public int MailsAnHour { get; set; } = 10;
}
