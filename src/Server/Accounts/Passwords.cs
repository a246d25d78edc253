using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace Server;

/// <summary>Hashes and checks the passwords of accounts and rooms. That is slow on purpose, so it gets half the cores at most.</summary>
internal sealed class Passwords(ServerSettings settings, Allowances allowances) : IDisposable
{
    private const int MostWaiting = 10;

    private readonly PasswordHasher<Passwords> _hasher =
        new(Options.Create(new PasswordHasherOptions { IterationCount = settings.PasswordRounds }));
    private readonly SemaphoreSlim _cores = new(Math.Max(1, Environment.ProcessorCount / 2));

    /// <summary>One guess at a time, so that many at once are not all let through before the first is found wrong.</summary>
    private readonly PartitionedRateLimiter<string> _turns = PartitionedRateLimiter.Create<string, string>(key =>
        RateLimitPartition.GetConcurrencyLimiter(key, _ => new() { PermitLimit = 1, QueueLimit = MostWaiting }));

    public Task<string> Hash(string password) => OnACore(() => _hasher.HashPassword(this, password));

    /// <param name="hash">None for an account that doesn't exist; saying no takes as long then.</param>
    /// <param name="guarded">The account or room. Wrong passwords are counted for it and the caller's network.</param>
    public async Task<bool> Fits(string password, string? hash, string guarded, string network)
    {
        var key = $"{network} {guarded}";
        using var turn = await _turns.AcquireAsync(key);
        Refuse.Unless(turn.IsAcquired && allowances.Has(Rate.WrongPasswords, key), Refusal.TooFast);
        if (hash is null)
            await Hash(password);
        else if (await OnACore(() => _hasher.VerifyHashedPassword(this, hash, password)) != PasswordVerificationResult.Failed)
            return true;
        allowances.Take(Rate.WrongPasswords, key);
        return false;
    }

    public void Dispose()
    {
        _turns.Dispose();
        _cores.Dispose();
    }

    private async Task<T> OnACore<T>(Func<T> work)
    {
        // Whoever would not be through within the time of a call hears so in time.
        Refuse.Unless(await _cores.WaitAsync(Protocol.CallTime / 3), Refusal.Busy);
        try
        {
            // On a thread of its own, so that the pool's threads stay free for moves.
            return await Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        finally
        {
            _cores.Release();
        }
    }
}
