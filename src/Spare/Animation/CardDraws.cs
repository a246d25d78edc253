namespace Spare;

/// <summary>Shows again how cards came into a hand.</summary>
public static class CardDraws
{
    extension(AnimationsController animations)
    {
        /// <summary>Shows the newest draw of this kind. The routine may end before the card has arrived.</summary>
        public Routine AnimateDrawCard(DrawCardEAD? draw, Action? done)
        {
            var target = GameModel.GetEffectTargetPlayerID(draw);
            var step = draw is null ? null : GameModel.Instance?.Timeline.DoneActions
                .LastOrDefault(element => element.PAD is DrawCardPAD && GameModel.GetEffectTargetPlayerID(element.EAD) == target);
            return animations.AnimateDraw(step, Once.Wrap(done));
        }
    }
}
