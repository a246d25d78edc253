namespace Spare;

/// <summary>Looks and sounds of controls that change after the controls were made.</summary>
public static class ControlDetails
{
    extension(CustomInputField_core field)
    {
        /// <summary>For a field that has got further graphics.</summary>
        public void RefreshGraphics()
        {
            field.graphics = field.Object.AllGraphics();
            field.graphics.CrossFade((field.Colors with { Multiplier = 1 }).ForContent(field.State), 0);
        }
    }

    extension(ICustomInteractable control)
    {
        /// <summary>What a click sounds like while the control is out of use.</summary>
        public int InactiveSoundId
        {
            get => CustomInteractabilityElement_core.Of((Control)control).InactiveSoundId;
            set => CustomInteractabilityElement_core.Of((Control)control).InactiveSoundId = value;
        }
    }
}
