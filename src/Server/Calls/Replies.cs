using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Sees to it that every call ends in a reply, whatever happens in it.</summary>
internal sealed class Replies(TextTable texts, ILogger<Replies> log)
{
    public Reply Refused(Refusal code) => new(code, texts.Find(Reply.KeyOf(code)) ?? $"{code}");

    /// <summary>For those who read no code: browsers, and the game's web services.</summary>
    public static int StatusOf(Refusal code) => code switch
    {
        Refusal.None => StatusCodes.Status200OK,
        Refusal.TooFast => StatusCodes.Status429TooManyRequests,
        Refusal.Busy or Refusal.StorageFailed or Refusal.ServerFault => StatusCodes.Status503ServiceUnavailable,
        _ => StatusCodes.Status400BadRequest,
    };

    public Task<Reply> To(Func<Task> call) => To(async () =>
    {
        await call();
        return Reply.Done;
    });

    public async Task<Reply> To(Func<Task<Reply>> call)
    {
        try
        {
            return await call();
        }
        catch (RefusedException refused)
        {
            return Refused(refused.Code);
        }
        catch (SqliteException e)
        {
            log.StoreFailed(e.Message);
            return Refused(Refusal.StorageFailed);
        }
        catch (Exception e)
        {
            log.CallFailed(e);
            return Refused(Refusal.ServerFault);
        }
    }
}
