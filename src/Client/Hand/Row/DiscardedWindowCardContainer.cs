namespace Client;

/// <summary>A slot in the window of cards: its lifted card wears the hover mark.</summary>
public sealed class DiscardedWindowCardContainer : CardContainer
{
    public override void SlideOut()
    {
        base.SlideOut();
        CardView.SetHoovered(IsSlideOut);
    }

    public override void SlideIn()
    {
        base.SlideIn();
        CardView.SetHoovered(IsSlideOut);
    }
}
