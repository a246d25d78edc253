namespace Server;

/// <summary>How much one user, connection or IP address may ask of the server.</summary>
public sealed class Limits
{
    public const int MessageBytes = 32 << 10;
    public const int ImportBytes = 2 << 20;
    public const int FeedbackBytes = 1 << 20;

    public int GamesOfUser { get; set; } = 10;
    public int InvitationsOfUser { get; set; } = 10;

    /// <summary>So many friends, and as many blocked users.</summary>
    public int RelationsOfUser { get; set; } = 99;
    public int ConnectionsOfUser { get; set; } = 4;

    public int CallsASecond { get; set; } = 30;
    public int CallsAtOnce { get; set; } = 100;

    /// <summary>After so many, one a second.</summary>
    public int ChatTextsAtOnce { get; set; } = 5;

    /// <inheritdoc cref="ChatTextsAtOnce"/>
    public int SavesAtOnce { get; set; } = 5;

    /// <summary>A connection that lets more of them pile up is closed.</summary>
    public int WaitingPushes { get; set; } = 256;

    public int ConnectionsOfAddress { get; set; } = 50;
    public int SignInsAMinute { get; set; } = 20;
    public int RegistrationsAnHour { get; set; } = 10;
    public int ResetsAnHour { get; set; } = 5;
    public int FeedbackAnHour { get; set; } = 20;

    /// <summary>For one account or room, from one IP address.</summary>
    public int WrongPasswordsAMinute { get; set; } = 5;

    /// <summary>For one account.</summary>
    public int ResetMailsAnHour { get; set; } = 3;
}
