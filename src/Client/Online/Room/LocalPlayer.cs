namespace Client;

/// <summary>What the player brings to a room: his name, and what he asks for his seat.</summary>
public static class LocalPlayer
{
    /// <summary>The user name stands in while the account is still being read.</summary>
    public static string GetLocalName(this ISystemsProvider_core systems) =>
        systems.AccountManagementSystem.GetLocalDisplayName() is { Length: > 0 } name
            ? name
            : systems.AuthorizationSystem.GetLocalUsername();

    public static SkinType SkinOrBasic(this PlayerSlotData slot) => slot.SkinType == SkinType.Invalid ? SkinType.Basic : slot.SkinType;

    /// <returns>Whether the request was sent.</returns>
    public static bool AskForSeat(this ISystemsProvider_core systems, int seatId, PlayerSlotData slot) => systems.RoomSystem.JoinGame(
        systems.GetLocalName(),
        SkirmoraActorCustomData.ForSeat(seatId, slot.ChosenHero(), HeroDataHelper.GetAvailableHeroList()) with
        {
            SkinType = slot.SkinOrBasic(),
        });
}
