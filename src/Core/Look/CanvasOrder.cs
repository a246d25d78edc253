namespace Core;

/// <summary>The layers of the screen, from below.</summary>
public static class CanvasOrder
{
    public const int FighterPlates = -10, FighterBubbles = -5;
    public const int Vignettes = 0, HeroPanels = 10, Hand = 20, SpaceTooltips = 21;

    /// <summary>The fight, windows that ask, and their shade.</summary>
    public const int Windows = 30;

    /// <summary>What stays bright above a window: buttons, upper menu, hint.</summary>
    public const int Buttons = 40;
    public const int FlyingCards = 50, Banners = 60;

    /// <summary>Each of these three may come over the one before it.</summary>
    public const int Details = 70, ReadCard = 72, LastQuestion = 74;
    public const int Bubbles = 80;
    public const int Tutorial = 90, Menus = 100, Chat = 110, Notifications = 120, PopUps = 200;
    public const int Focus = 500, Tooltips = 510, LoadingScreen = 1000;
}
