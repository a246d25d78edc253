namespace Workbench.Tests;

/// <summary>The chapters of the tutorial through the screen, from the main menu.</summary>
public sealed class TutorialTests : ClientFixture
{
    [Theory]
    [InlineData(1, true, 720)]
    [InlineData(2, false, 720)]
    [InlineData(3, false, 1024)] // the cards of the hand lie on each other
    public void A_pupil_gets_through_by_the_arrows_and_completes_the_chapters_that_he_has_played(int first, bool usesGamepad, int height)
    {
        Restart(1280, height, step: 1 / 20f);
        var pupil = new TutorialPupil(usesGamepad);
        pupil.Follow(first);
        Assert.Empty(pupil.Complaints);
        Assert.All(TutorialChapters.All, chapter => Assert.Equal(chapter.TutorialChapter >= first,
            TutorialProgress.GetChapterProgress(chapter.TutorialArc, chapter.TutorialChapter) == TutorialChapterProgress.Complete));
    }
}
