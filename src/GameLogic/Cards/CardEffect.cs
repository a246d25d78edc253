namespace Orvane.Logic;

/// <summary>One printed effect: when it applies, and the expected action that is put on the timeline when it does.</summary>
public sealed class CardEffect : IDescribed
{
    public CardEffect(TimingType timing, ExpectedActionData_core expectedToInvoke)
    {
        Timming = timing;
        ExpectedToInvoke = expectedToInvoke;
        expectedToInvoke.AddComponent(new CardEffectTag());
    }

    public TimingType Timming { get; private set; }

    /// <summary>Played as a copy, never itself.</summary>
    public ExpectedActionData_core ExpectedToInvoke { get; private set; }

    public void Describe(StateFields f)
    {
        Timming = f.Value(nameof(Timming), Timming);
        ExpectedToInvoke = f.Object(nameof(ExpectedToInvoke), ExpectedToInvoke);
    }
}
