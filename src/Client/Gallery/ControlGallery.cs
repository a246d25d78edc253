namespace Client.Gallery;

/// <summary>Every control in every state, and things that move.</summary>
internal static class ControlGallery
{
    public static void Build() { }
}
