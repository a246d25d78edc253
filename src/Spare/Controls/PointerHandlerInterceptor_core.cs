/*
 * Forwards five pointer events to delegate fields that other code assigns, doing nothing where a
 * field is null. The fields are plain delegates, so assigning with = replaces an earlier receiver,
 * while += chains a further one.
 */
namespace Spare;

/// <summary>Hands what the pointer does on its object to one receiver each.</summary>
public class PointerHandlerInterceptor_core : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    public Action<PointerArgs>? OnPointerDownAction, OnPointerUpAction, OnPointerEnterAction, OnPointerExitAction, OnPointerClickAction;

    public void OnPointerDown(PointerArgs e) => OnPointerDownAction?.Invoke(e);

    public void OnPointerUp(PointerArgs e) => OnPointerUpAction?.Invoke(e);

    public void OnPointerEnter(PointerArgs e) => OnPointerEnterAction?.Invoke(e);

    public void OnPointerExit(PointerArgs e) => OnPointerExitAction?.Invoke(e);

    public void OnPointerClick(PointerArgs e) => OnPointerClickAction?.Invoke(e);
}
