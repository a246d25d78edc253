namespace Core;

/// <summary>Lets a control that is out of use stand back.</summary>
public sealed class FadesOutOfUse : Component
{
    private const float Alpha = 0.4f;

    protected override void Created()
    {
        var group = Object.Get<OpacityGroup>() ?? Object.Add<OpacityGroup>();
        var control = Object.Get<Control>()!;
        control.StateShown += Show;
        Show(control.State);

        void Show(SelectionState state) => group.Alpha = state == SelectionState.Disabled ? Alpha : 1;
    }
}
