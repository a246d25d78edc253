namespace Orvane.Logic;

/// <summary>On a side of a fight: it takes no damage from the fight.</summary>
public sealed class DamageShiledTag : FixedComponent_core;

/// <summary>On a side of a fight: its card and every change to its value count nothing.</summary>
public sealed class IgnoreCardValueTagComponent : FixedComponent_core;

/// <summary>On a side of a fight: every later change of its value takes this amount instead of its own.</summary>
public sealed class CardValuModificationDisableTag(int staticValueOfCard) : FixedComponent_core
{
    public int staticValueOfCard { get; private set; } = staticValueOfCard;

    public override void Describe(StateFields f) => staticValueOfCard = f.Value(nameof(staticValueOfCard), staticValueOfCard);
}

/// <summary>On an action: the player whom its effect is for, when that is not the owner.</summary>
public sealed class EffectTargetPlayerIDComponent(int targetPlayerID) : FixedComponent_core
{
    public int TargetPlayerID { get; private set; } = targetPlayerID;

    public override void Describe(StateFields f) => TargetPlayerID = f.Value(nameof(TargetPlayerID), TargetPlayerID);
}

/// <summary>On the closing of a fight: when its owner is a computer player, the human side of the fight answers it.</summary>
public sealed class AlternativeOwnerIDWhenOriginalIsAI : FixedComponent_core;

/// <summary>On the defender's side: the guess of the printed value of the attack card.</summary>
public sealed class AttackCardPrintedValuePredictionComponent(int predictionValue, int actualValue) : FixedComponent_core
{
    public int PredictionValue { get; private set; } = predictionValue;
    public int ActuallValue { get; private set; } = actualValue;
    public bool PredictionSucceded => PredictionValue == ActuallValue;

    public override void Describe(StateFields f)
    {
        PredictionValue = f.Value(nameof(PredictionValue), PredictionValue);
        ActuallValue = f.Value(nameof(ActuallValue), ActuallValue);
    }
}
