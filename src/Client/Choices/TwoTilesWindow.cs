namespace Client;

/// <summary>A window that asks for one of two things, each shown as a large tile.</summary>
public abstract class TwoTilesWindow : AskingWindow
{
    public event Action? OnToggleValueChanged;

    protected ChoiceTile Left { get; private set; } = null!;
    protected ChoiceTile Right { get; private set; } = null!;

    public void DeselectAll()
    {
        Left.Toggle.IsOn = false;
        Right.Toggle.IsOn = false;
    }

    protected static T Build<T>(SceneObject parent, string title, Action<T>? fill = null) where T : TwoTilesWindow, new() =>
        Ui.Window<T>(parent, (window, body) =>
        {
            Ui.Panel(body, "Panel", panel =>
            {
                var group = panel.Add<ToggleGroup>();
                Ui.TitleRibbon(panel, title);
                window.Left = ChoiceTile.Build(panel, "Left", group, Changed).Pin(bottom: 44, x: -176);
                window.Right = ChoiceTile.Build(panel, "Right", group, Changed).Pin(bottom: 44, x: 176);
            }).Middle(760, 480);
            window.BuildViewBattlefieldButton(body);
            fill?.Invoke(window);

            void Changed(bool isOn) => window.OnToggleValueChanged?.Invoke();
        });

    protected T Chosen<T>(T left, T right, T none) => Left.Toggle.IsOn ? left : Right.Toggle.IsOn ? right : none;
}
