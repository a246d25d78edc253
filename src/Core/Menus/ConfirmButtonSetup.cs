/*
 * Picks caption and icon from the button type in one call to Setup, skipping whichever of the two
 * parts is not set.
 */
using ConfirmButtonTextType = Core.LocalizationHelper_core.ConfirmButtonTextType;

namespace Core;

/// <summary>Gives a window's main button the caption and icon of what it does.</summary>
public sealed class ConfirmButtonSetup : Component
{
    public Label? confirmButtonText;
    public Image? confirmButtonImage;
    public StringFormatType stringFormatType = StringFormatType.Regular;

    public void Setup(ConfirmButtonTextType type)
    {
        // Types from NewGame to Join share the icon of Next but keep their own caption; a type
        // outside both ranges gives null, and the button stays as it was.
        ConfirmButtonTextType? icon = type switch
        {
            >= ConfirmButtonTextType.Buy and <= ConfirmButtonTextType.StartGame => type,
            >= ConfirmButtonTextType.NewGame and <= ConfirmButtonTextType.Join => ConfirmButtonTextType.Next,
            _ => null,
        };
        if (icon is null)
            return;
        confirmButtonText?.SayAsItIs(Localize.Format(LocalizationHelper_core.GetConfirmButtonLocalizationKey(type), stringFormatType));
        confirmButtonImage?.Sprite = SpritesManager_core.GetConfirmButtonIconSprite(icon.Value);
    }
}
