namespace Client;

/// <summary>The header of a group of buttons. While the group is unfolded it is golden and underlined, and shows an arrow.</summary>
public static class FoldableMenuButton
{
    public static void Build(FoldableMenu group)
    {
        var header = group.button!;
        var caption = header.Caption();
        var looks = header.Object.Add<TwoLooks>(l => l.When = () => group.CurrentState == FoldableMenu.FoldableMenuState.UNFOLDED);
        looks.Add(caption, caption.Color, Theme.Gold);
        looks.Add(Ui.Picture(caption.Object, "Underline", "", Theme.Gold).Pin(left: 0, right: 0, height: 2, y: -16));
        looks.Add(Ui.Picture(header.Object, "Arrow", "arrow", Theme.Gold).Pin(right: 26, width: 20, height: 20));
    }
}
