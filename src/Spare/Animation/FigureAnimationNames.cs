namespace Spare;

/// <summary>What the animations of a hero's figure are called.</summary>
public static class FigureAnimationNames
{
    extension(LocalizationHelper)
    {
        public static string GetIdleAnimationString(PlayerCharacterType hero) => "idle";

        public static string GetSpecialAnimationString(PlayerCharacterType hero) =>
            hero is >= PlayerCharacterType.BeowulfPlayer and <= PlayerCharacterType.DraculaPlayer ? "special" : "animation_special";
    }
}
