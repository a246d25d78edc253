namespace Client.Gallery;

/// <summary>Texts, images, masks, layouts and a small world.</summary>
internal static class PictureGallery
{
    public static void Build() { }
}
