/*
 * Feeds fixed inputs to static converters for time spans, Roman numerals, mail addresses and
 * server dates and compares the results with fixed outputs. Only the test of elapsed time reads
 * the clock, so it allows a range instead of one value.
 */
namespace Core.Tests;

/// <summary>Times, numbers and addresses as people write them.</summary>
public sealed class ShortTextTests
{
    [Theory]
    [InlineData(0, "0s")]
    [InlineData(59, "59s")]
    [InlineData(60, "1m")]
    [InlineData(3 * 3600, "3h ")]
    [InlineData(26 * 3600, "1d 2h")]
    [InlineData(2 * 86400, "2d ")]
    public void Spans_of_time_are_short_texts(int seconds, string expected) =>
        Assert.Equal(expected, GlobalConsts_core.GetTimeString(seconds * 1000L));

    [Fact]
    public void Time_is_counted_from_then_to_now()
    {
        // 90 * 60,000 ms is an hour and a half. The range up to 100 leaves a slow run ten minutes,
        // and Hours is 1 because it counts whole hours only.
        var then = GlobalConsts_core.NowTimeInMilliseconds - 90 * 60_000;
        Assert.InRange(GlobalConsts_core.GetTimeLeftFromTimeInMinutes(then), 90, 100);
        Assert.Equal(1, GlobalConsts_core.GetTimeLeftFromTime(then).Hours);
    }

    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(4000, "MMMM")]
    [InlineData(0, "Nulla")]
    [InlineData(-5, "")]
    public void Numbers_are_written_in_Roman(int number, string expected) =>
        Assert.Equal(expected, GlobalConsts_core.ConvertToRomanNumeral(number));

    [Theory]
    [InlineData("robin.hood+bow@sherwood.example", true)]
    [InlineData("a@b.abcdefghijklmnopqr", false)]
    [InlineData("a@b.com\n", false)]
    [InlineData("", false)]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa!", false)]
    public void Mail_addresses_are_told_from_other_texts(string text, bool isValid) =>
        Assert.Equal(isValid, StringValider.IsValidEmailAdress(text));

    [Fact]
    public void Dates_of_the_server_are_read_the_same_everywhere()
    {
        // The day comes first, so 07-03 is 7 March; a text that begins with the year throws
        // instead of being guessed at.
        Assert.Equal(new DateTime(2021, 3, 7, 18, 5, 0), PlatformUniversalParsers_Core.ServerDateStringToDateTime("07-03-2021, 18:05"));
        Assert.Throws<FormatException>(() => PlatformUniversalParsers_Core.ServerDateStringToDateTime("2021-03-07"));
    }
}
