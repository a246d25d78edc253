using System.Threading.RateLimiting;

namespace Server;

/// <summary>What nobody may do as often as he likes.</summary>
internal enum Rate
{
    // By user.
    Calls, ChatTexts, Saves, Rooms,

    // By the caller's network.
    SignIns, LoggedRefusals, Registrations, Resets, Feedback,

    /// <summary>By account or room, and network.</summary>
    WrongPasswords,

    /// <summary>By account.</summary>
    ResetMails,

    /// <summary>By the address that the mails go to.</summary>
    ConfirmationMails,

    /// <summary>By user and room.</summary>
    NewsMailsOfRoom,

    /// <summary>By user.</summary>
    NewsMails,
}

/// <summary>Lets each key do something so many times at once, and after that at an even rate.</summary>
internal sealed class Allowances(Limits limits) : IDisposable
{
    /// <summary>So that an attack doesn't fill the disk.</summary>
    private const int LoggedRefusalsAMinute = 10;

    private readonly PartitionedRateLimiter<(Rate, string)> _buckets = PartitionedRateLimiter.Create<(Rate, string), (Rate, string)>(
        asked => RateLimitPartition.GetTokenBucketLimiter(asked, key => GetBucket(key.Item1, limits)));

    public bool Has(Rate rate, string key) => _buckets.GetStatistics((rate, key))?.CurrentAvailablePermits > 0;

    public bool TryTake(Rate rate, string key) => _buckets.AttemptAcquire((rate, key)).IsAcquired;

    public void Take(Rate rate, string key) => Refuse.Unless(TryTake(rate, key), Refusal.TooFast);

    public void Dispose() => _buckets.Dispose();

    private static TokenBucketRateLimiterOptions GetBucket(Rate rate, Limits limits)
    {
        return rate switch
        {
            Rate.Calls => Bucket(limits.CallsAtOnce, TimeSpan.FromSeconds(1) / limits.CallsASecond),
            Rate.ChatTexts => Bucket(limits.ChatTextsAtOnce, TimeSpan.FromSeconds(1)),
            Rate.Saves => Bucket(limits.SavesAtOnce, TimeSpan.FromSeconds(1)),
            Rate.Rooms => AMinute(limits.RoomsAMinute),
            Rate.SignIns => AMinute(limits.SignInsAMinute),
            Rate.LoggedRefusals => AMinute(LoggedRefusalsAMinute),
            Rate.Registrations => AnHour(limits.RegistrationsAnHour),
            Rate.Resets => AnHour(limits.ResetsAnHour),
            Rate.Feedback => AnHour(limits.FeedbackAnHour),
            Rate.WrongPasswords => AMinute(limits.WrongPasswordsAMinute),
            Rate.ResetMails => AnHour(limits.ResetMailsAnHour),
            Rate.ConfirmationMails => Bucket(limits.ConfirmationMailsADay, TimeSpan.FromDays(1) / limits.ConfirmationMailsADay),
            Rate.NewsMailsOfRoom => AnHour(1),
            Rate.NewsMails => AnHour(limits.MailsAnHour),
            _ => throw new ArgumentOutOfRangeException(nameof(rate)),
        };

        static TokenBucketRateLimiterOptions AMinute(int count) => Bucket(count, TimeSpan.FromMinutes(1) / count);

        static TokenBucketRateLimiterOptions AnHour(int count) => Bucket(count, TimeSpan.FromHours(1) / count);

        static TokenBucketRateLimiterOptions Bucket(int atOnce, TimeSpan pause) =>
            new() { TokenLimit = atOnce, TokensPerPeriod = 1, ReplenishmentPeriod = pause };
    }
}
