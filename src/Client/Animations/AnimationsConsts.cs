namespace Client;

/// <summary>Durations of the game's own animations, in seconds.</summary>
public sealed class AnimationsConsts : AnimationsConsts_core
{
    public const float predictionAnimation = 0.2f;
    public const float DelayBeetwenCardEffects = 0.2f;
    public const float CardWithdrawDuration = 1;
    public const float DelayForBoardFieldTooltip = 0.2f;
}
