namespace Client;

/// <summary>Asks how strong a computer player is to be.</summary>
public sealed class PopupWithAITypeSelection : PopUpWindow
{
    private static PopupWithAITypeSelection? _instance;

    public event Action<PlayerType>? OnAITypeSelected;

    public static PopupWithAITypeSelection Instance => SingleInstance.Get(ref _instance, Build);

    public void Show(Action<PlayerType>? selected)
    {
        OnAITypeSelected += selected;
        ShowWindow();
    }

    public override void Close()
    {
        OnAITypeSelected = null;
        base.Close();
    }

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref _instance, this);

    private static PopupWithAITypeSelection Build() => Ui.PopUp<PopupWithAITypeSelection>(null, "LKey_Strength", (popUp, body) =>
    {
        Ui.Row(body, row =>
        {
            foreach (var type in (PlayerType[])[PlayerType.AIEasy, PlayerType.AIMedium, PlayerType.AIHard])
            {
                var button = Ui.Button(row, $"LKey_Strength {type}", clicked: () => popUp.Select(type)).Size(200, 200);
                button.Caption().Pin(left: 12, right: 12, bottom: 24, height: 36);
                Ui.Picture(button.Object, "Piece", SpritesManager.GetAITypeIcon(type), Theme.Cream).Pin(top: 28, width: 100, height: 100);
            }
        });
        Ui.Text(body, "LKey_Computer Sees Hands", TextStyle.Hint.Centred);
    });

    private void Select(PlayerType type)
    {
        var selected = OnAITypeSelected;
        Close();
        selected?.Invoke(type);
    }
}
