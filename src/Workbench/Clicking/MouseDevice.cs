namespace Workbench;

/// <summary>Clicks and drags as a person with a mouse does.</summary>
public sealed class MouseDevice(Random chance) : IDevice
{
    public void Take(Offer offer)
    {
        ScriptedInput.MoveTo(offer.Point);
        EngineHost.Step();
        if (offer.Target is CardContainer slot && slot.Object.GetInParents<PlayerCardsPanel>() is not null && chance.Next(5) == 0)
            ScriptedInput.Drag(offer.Point, offer.Point with { Y = Screen.Height / 2f }, frames: 4);
        else
            ScriptedInput.Click();
        Rest();
    }

    // Not on controls: one of them would leave the game.
    public void Fidget()
    {
        var point = new Vector2(chance.Next(Screen.Width), chance.Next(Screen.Height));
        if (SceneQuery.At(point)?.GetInParents<Control>() is not null)
            return;
        ScriptedInput.MoveTo(point);
        ScriptedInput.Click(chance.Next(6) == 0 ? 1 : 0);
        Rest();
    }

    public void Escape() => ScriptedInput.Key(Key.Escape);

    // Off the hand, whose raised card would cover the board, and off the edges, where the board scrolls.
    internal static void Rest() => ScriptedInput.MoveTo(new Vector2(0.06f * Screen.Width, 0.5f * Screen.Height));
}
