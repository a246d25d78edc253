/*
 * Maps POST routes to accounts and to the operator's desk. Each request goes through Answer, which
 * runs the handler inside Replies.To and writes the reply as JSON, so handlers can refuse by
 * throwing. Routes of MapOpen demand the game's version and the server key first; sign-out goes by
 * its token, the operator's route by his key.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>The calls that need no connection: those of accounts, and the operator's.</summary>
internal sealed class Posts(ServerSettings settings, Accounts accounts, Mailer mailer, OperatorDesk desk, Replies replies)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        MapOpen(Protocol.HelloPath, _ => Task.FromResult(Reply.With(new ServerInfo(mailer.IsConfigured))));
        MapOpen(Protocol.RegisterPath, async call =>
            Reply.With(await accounts.Register(await call.ReadJson<RegisterRequest>(), call.GetNetwork())));
        MapOpen(Protocol.SignInPath, async call =>
            Reply.With(await accounts.SignIn(await call.ReadJson<SignInRequest>(), call.GetNetwork())));
        // Routing prefers this literal path to the one with a name parameter below, whatever their
        // order, so a password reset asks for no operator's key.
        MapOpen(Protocol.RpcPath + Procedures.SendPasswordReset, async call =>
        {
            await accounts.SendResetLink((await call.ReadJson<PasswordResetRequest>()).Email, call.GetNetwork());
            return Reply.Done;
        });
        Map(Protocol.SignOutPath, async call =>
        {
            await accounts.SignOut(call.GetToken());
            return Reply.Done;
        });
        Map(Protocol.RpcPath + "{name}", async call =>
        {
            desk.DemandKey(call.Request.Headers[Protocol.OperatorKeyHeader], call.GetNetwork());
            return desk.Answer($"{call.GetRouteValue("name")}", await call.ReadJson<OperatorRequest>());
        });

        void MapOpen(string path, Func<HttpContext, Task<Reply>> answer) => Map(path, call =>
        {
            // Version before key, so an outdated game hears that it needs an update.
            call.DemandOurVersion();
            call.DemandServerKey(settings);
            return answer(call);
        });

        void Map(string path, Func<HttpContext, Task<Reply>> answer) => routes.MapPost(path, call => Answer(call, answer));
    }

    /// <summary>
    /// No status is set, so a refusal leaves as 200 too, with its code in the body.
    /// </summary>
    private async Task Answer(HttpContext call, Func<HttpContext, Task<Reply>> answer) =>
        await call.Response.WriteAsJsonAsync(await replies.To(() => answer(call)), Wire.Options);
}
