using State = Core.CustomInteractabiltySelectionState;

namespace Spare;

/// <summary>Fades the ground of a language's row in under the pointer.</summary>
public sealed class SkirmoraLanguageToggleGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core
{
    private const float AnimDuration = 0.5f;

    public List<AnimatedLayout> hoverBackgroundElements = [];

    public override void DoStateTransition(State state, bool instant)
    {
        var alpha = state == State.Highlighted ? 1 : 0;
        foreach (var element in hoverBackgroundElements)
        {
            if (instant)
                element.Alpha = alpha;
            else
                element.FadeTo(alpha, AnimDuration);
        }
    }
}

/// <summary>Gives a slider's handle a shadow and a glow under the pointer, and more glow while it is held.</summary>
public sealed class SkirmoraSliderGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core
{
    public Image? handlerShadow, handlerGlowHovered, handlerGlowSelected;

    public override void DoStateTransition(State state, bool instant)
    {
        if (state is State.Selected or State.Disabled)
            return;
        handlerShadow?.Object.SetActive(state != State.Normal);
        handlerGlowHovered?.Object.SetActive(state != State.Normal);
        handlerGlowSelected?.Object.SetActive(state == State.Pressed);
    }
}

/// <summary>Shows a toggle's glow under the pointer.</summary>
public sealed class SkirmoraToggleGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core
{
    public Image? highlitGlow;

    public override void DoStateTransition(State state, bool instant) => highlitGlow?.Object.SetActive(state == State.Highlighted);
}

/// <summary>Fades the glow of a hero's tile in the collection in under the pointer.</summary>
public sealed class ExpansionsHeroInteractiveSlotGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core
{
    private const float SelectionAnimationDuration = 0.4f;

    public AnimatedLayout? glowAnimatedLayout;

    public override void DoStateTransition(State state, bool instant) =>
        glowAnimatedLayout.FadeTo(state is State.Highlighted or State.Pressed ? 1 : 0, SelectionAnimationDuration);
}
