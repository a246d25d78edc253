namespace Client;

/// <summary>What a click on the confirm button will do, as its icon tells it.</summary>
public enum ConfirmButtonType { Invalid, Check, Maneuver, Attack, Scheme, Defense, Discard, Wait, KingArthur, Rage, Boost, Replay }
