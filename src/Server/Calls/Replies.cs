using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Sees to it that every call ends in a reply, whatever happens in it.</summary>
internal sealed class Replies(TextTable texts, ILogger<Replies> log)
{
    public Reply Refused(Refusal code) => new(code, texts.Find(Reply.KeyOf(code)) ?? $"{code}");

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
