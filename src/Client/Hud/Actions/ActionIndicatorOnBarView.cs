namespace Client;

/// <summary>A circle in another player's bar, which slides into its place.</summary>
public sealed class ActionIndicatorOnBarView : ActionIndicatorView
{
    private static readonly Vector2 ShowOnBarOffset = new(70, 0);

    /// <summary>Unseen until it slides in.</summary>
    public void Withdraw() => Face.Alpha = 0;

    public void AnimateShowOnBar(float animationDuration, Action? afterAnimationAction) =>
        FightLook.Glide(Face, 0, 1, animationDuration, share =>
        {
            Face.Alpha = Ease.OutQuad.At(share);
            Face.Rect!.AnchoredPosition = ShowOnBarOffset * (1 - Ease.InOutCubic.At(share));
        }, afterAnimationAction).Ease(Ease.Linear);
}
