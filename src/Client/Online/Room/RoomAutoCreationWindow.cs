namespace Client;

/// <summary>Stands on the screen while a new room is made, and gives its owner the first seat.</summary>
public sealed class RoomAutoCreationWindow : RoomAutoCreatorWindow_core
{
    public static RoomAutoCreationWindow Build(SceneObject parent) => Ui.MenuWindow<RoomAutoCreationWindow>(parent, "", (_, page) =>
    {
        Ui.Text(page, "LKey_Room Being Made", TextStyle.Title).Named("Title").Box(64, 28, height: 72);
        Ui.Row(page, row => HourglassRotor.Build(row, height: 128, seconds: 1, rest: 2)).At(960, 440);
    });

    protected override bool BookGameSpecificPlayerUniqueIdentifierForLocalPlayer() =>
        GetParameters<RoomToCreate>()?.OwnerSeat is { HeroSelectionType: not HeroSelectionType.NoType } slot
        && SystemsProvider.AskForSeat(0, slot);
}
