/*
 * Shows or hides something on the board by changing its color, at once or over changeTime. Both
 * directions stop the running fade first, and a new one starts from the color found at that
 * moment, so a guide that is switched back halfway does not jump.
 */
namespace Client;

/// <summary>A guide that fades something on the board between two colors.</summary>
public sealed class TutorialChangeMeshColor_core : ATutorialVisualElement_core
{
    public Color disableColor { get; set; } = new(0, 0, 0, 0);
    public Color enableColor { get; set; } = new(0, 0, 0, 1);
    public bool changeGameObjectActive { get; set; } = true;
    public float changeTime { get; set; } = 0.4f;
    public ChangeMeshColor_core changeMeshColor { get; set; } = null!;

    private SceneObject Mesh => changeMeshColor.Object;

    public override void Enable(bool animated)
    {
        // Also drops the end of a running Disable, which would otherwise switch off what is shown
        // here.
        StopAll();
        // The fade reads its start from the mesh, which may still hold an old color while it is
        // out of view.
        if (changeGameObjectActive && !Mesh.ActiveInHierarchy)
            changeMeshColor.SetMeshColor(disableColor);
        Mesh.SetActive(true);
        if (animated)
            Start(Fade(enableColor, null));
        else
            changeMeshColor.SetMeshColor(enableColor);
    }

    public override void Disable(bool animated)
    {
        StopAll();
        if (animated)
        {
            Mesh.SetActive(true);
            Start(Fade(disableColor, () => Mesh.SetActive(false)));
            return;
        }

        changeMeshColor.SetMeshColor(disableColor);
        if (changeGameObjectActive)
            Mesh.SetActive(false);
    }

    private Routine Fade(Color to, Action? done)
    {
        var from = changeMeshColor.GetColor();
        for (var time = 0f; time < changeTime;)
        {
            // Capped, so that the last step has a share of exactly 1 and lands on the target
            // color.
            time = Math.Min(time + Time.Delta, changeTime);
            changeMeshColor.SetMeshColor(Color.Lerp(from, to, time / changeTime));
            yield return Wait.NextFrame;
        }

        done?.Invoke();
    }
}
