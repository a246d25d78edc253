namespace Client;

/// <summary>Keeps a picture of the window in a file, for machines whose screen nobody sees.</summary>
internal static class WindowPicture
{
    private const float Pause = 1;

    public static void Keep(string file)
    {
        Scheduler.Run(Again());

        Routine Again()
        {
            yield return Wait.NextFrame; // the first scene is there
            while (true)
            {
                yield return Wait.For(Screen.Capture(file));
                yield return Wait.RealSeconds(Pause);
            }
        }
    }
}
