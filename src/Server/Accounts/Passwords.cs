using Microsoft.AspNetCore.Identity;
using Microsoft.Extensions.Options;

namespace Server;

/// <summary>Hashes and checks the passwords of accounts and rooms. That is slow on purpose, so it gets half the cores at most.</summary>
internal sealed class Passwords(ServerSettings settings, Allowances allowances) : IDisposable
{
    private readonly PasswordHasher<Passwords> _hasher =
        new(Options.Create(new PasswordHasherOptions { IterationCount = settings.PasswordRounds }));
    private readonly SemaphoreSlim _cores = new(Math.Max(1, Environment.ProcessorCount / 2));

    public Task<string> Hash(string password) => OnACore(() => _hasher.HashPassword(this, password));

    /// <param name="hash">None for an account that doesn't exist; saying no takes as long then.</param>
    /// <param name="guarded">The account or room. Wrong passwords are counted for it and the caller's address.</param>
    public async Task<bool> Fits(string password, string? hash, string guarded, string address)
    {
        var key = $"{address} {guarded}";
        allowances.WrongPasswords.Take(key);
        var isWrong = false;
        try
        {
            if (hash is null)
                await Hash(password);
            isWrong = hash is null || await OnACore(() => _hasher.VerifyHashedPassword(this, hash, password))
                == PasswordVerificationResult.Failed;
            return !isWrong;
        }
        finally
        {
            if (!isWrong)
                allowances.WrongPasswords.GiveBack(key);
        }
    }

    public void Dispose() => _cores.Dispose();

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
