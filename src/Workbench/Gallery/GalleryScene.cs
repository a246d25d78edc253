namespace Workbench;

/// <summary>Shows everything that the engine can put on the screen, for people to look at and for tools to measure.</summary>
public static class GalleryScene
{
    public const string Name = "gallery";

    public static void Register()
    {
        Scenes.Register(Name, () =>
        {
            PictureGallery.Build();
            ControlGallery.Build();
        });
        Scenes.Register(SettingsGallery.Name, SettingsGallery.Build);
    }
}
