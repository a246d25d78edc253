/*
 * Checks one picture of a frame against another: Take keeps the first, then Compare fetches the
 * second, adds the differing pixels to Screen.WrongPixels and logs the last of them.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Platform;

/// <summary>Counts the pixels in which two pictures of the same frame differ.</summary>
internal sealed class PictureComparison
{
    private uint[] _first = [], _second = [];

    public void Take(GameWindow window) => window.CopyPicture(ref _first);

    public void Compare(GameWindow window)
    {
        window.CopyPicture(ref _second);
        int wrong = 0, last = 0;
        // The first picture's length bounds the loop, so the second must not be shorter.
        for (var i = 0; i < _first.Length; i++)
        {
            if (_first[i] == _second[i])
                continue;
            wrong++;
            last = i;
        }

        if (wrong == 0)
            return;
        Screen.WrongPixels += wrong;
        // At a width of 800, pixel 1605 is 5 from the left and 2 from the top.
        EngineLog.Write(LogKind.Error, $"Frame {Time.Frame}: {wrong} pixels differ when only changes are drawn, the last one "
            + $"{last % window.Width} from the left and {last / window.Width} from the top: {_first[last]:X8}, not {_second[last]:X8}.");
    }
}
