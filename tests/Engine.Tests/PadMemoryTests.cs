using System.Globalization;
using Engine.Platform;

namespace Engine.Tests;

public sealed class PadMemoryTests
{
    /// <param name="moves">Where the lever goes. A bar is a frame, an exclamation mark another window in front.</param>
    /// <param name="seen">What the frames see of it.</param>
    [Theory]
    [InlineData("1 0 | |", "1 0")]
    [InlineData("1 0 1 0 | | | |", "1 0 1 0")]
    [InlineData("1 | 0 1 | | |", "1 0 1 1")]
    [InlineData("0.6 0.4 0.6 0.4 | | 0.1 |", "0.6 0.4 0.1")]
    [InlineData("-1 1 | | 0 |", "-1 1 0")]
    [InlineData("1 | ! | | 0 1 | |", "1 0 0 0 1")]
    public void Frames_see_every_press(string moves, string seen)
    {
        var pad = new PadMemory(1);
        var shown = new List<string>();
        foreach (var word in moves.Split(' '))
        {
            if (word == "!")
            {
                pad.Forget();
            }
            else if (word == "|")
            {
                pad.Advance();
                shown.Add(pad.ValueOf(0).ToString(CultureInfo.InvariantCulture));
            }
            else
            {
                pad.Move(0, float.Parse(word, CultureInfo.InvariantCulture));
            }
        }

        Assert.Equal(seen.Split(' '), shown);
    }
}
