namespace Server;

/// <summary>Lets each key do something so many times at once, and after that at an even rate.</summary>
/// <param name="pause">The milliseconds in which one more time is earned.</param>
internal sealed class Allowance(Clock clock, int atOnce, double pause)
{
    /// <summary>When each key will have all its times again.</summary>
    private readonly Dictionary<string, double> _rested = [];
    private readonly long _start = clock.Now;

    private double Now => clock.Now - _start;

    public bool TryTake(string key)
    {
        lock (_rested)
        {
            var now = Now;
            var owed = Math.Max(_rested.GetValueOrDefault(key) - now, 0);
            if (owed > (atOnce - 1) * pause)
                return false;
            _rested[key] = now + owed + pause;
            return true;
        }
    }

    public void Take(string key) => Refuse.Unless(TryTake(key), Refusal.TooFast);

    public void GiveBack(string key)
    {
        lock (_rested)
            _rested[key] = _rested.GetValueOrDefault(key) - pause;
    }

    public void Prune()
    {
        lock (_rested)
        {
            var now = Now;
            foreach (var (key, rested) in _rested)
            {
                if (rested <= now)
                    _rested.Remove(key);
            }
        }
    }
}

/// <summary>All rates of <see cref="Limits"/>, counted by the server's own clock.</summary>
internal sealed class Allowances(Clock clock, Limits limits)
{
    // By connection.
    public Allowance Calls { get; } = new(clock, limits.CallsAtOnce, (double)Clock.Second / limits.CallsASecond);
    public Allowance ChatTexts { get; } = new(clock, limits.ChatTextsAtOnce, Clock.Second);
    public Allowance Saves { get; } = new(clock, limits.SavesAtOnce, Clock.Second);

    // By IP address.
    public Allowance SignIns { get; } = Within(clock, limits.SignInsAMinute, Clock.Minute);
    public Allowance Registrations { get; } = Within(clock, limits.RegistrationsAnHour, Clock.Hour);
    public Allowance Resets { get; } = Within(clock, limits.ResetsAnHour, Clock.Hour);
    public Allowance Feedback { get; } = Within(clock, limits.FeedbackAnHour, Clock.Hour);

    public Allowance WrongPasswords { get; } = Within(clock, limits.WrongPasswordsAMinute, Clock.Minute);
    public Allowance ResetMails { get; } = Within(clock, limits.ResetMailsAnHour, Clock.Hour);
    public Allowance NewsMails { get; } = Within(clock, 1, Clock.Hour);

    public void Prune()
    {
        Allowance[] all = [Calls, ChatTexts, Saves, SignIns, Registrations, Resets, Feedback, WrongPasswords, ResetMails, NewsMails];
        foreach (var allowance in all)
            allowance.Prune();
    }

    private static Allowance Within(Clock clock, int count, long time) => new(clock, count, (double)time / count);
}
