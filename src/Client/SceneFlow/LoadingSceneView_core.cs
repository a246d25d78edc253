namespace Client;

/// <summary>The picture that covers the client while the scene changes. Nothing under it can be used.</summary>
public sealed class LoadingSceneView_core : Component
{
    private const float FadeSeconds = 0.4f;

    private OpacityGroup _canvasGroup = null!;
    private SceneObject _content = null!;

    /// <summary>From the start of showing to the end of hiding.</summary>
    public bool IsVisible { get; private set; }

    public static LoadingSceneView_core Build(SceneObject parent) =>
        SceneObject.New<LoadingSceneView_core>("Loading Screen", parent, view =>
    {
        view._canvasGroup = view.Stretch().Object.Add<OpacityGroup>(group => group.Alpha = 0);
        view._content = Ui.Area(view.Object, "Content", content =>
        {
            var picture = Ui.Cover(content, "Hero", null);
            picture.CatchesPointer = true;
            content.Add<LoadingScreenBackgroundsRandomizer>().backgroundsImages.Add(picture);
            var fade = Ui.Picture(content, "Fade", "fade", Theme.Ink.WithAlpha(0.92f)).Rect!;
            fade.AnchorMax = new Vector2(0.52f, 1);
            fade.SetLeft(-16);
            Ui.Page(content, page =>
            {
                Ui.Picture(page, "Logo", Resources.Sprite("Menu", "logo")).At(384, 394, 680, 188);
                HourglassRotor.Build(page, height: 156, seconds: 0.5f, rest: 0.5f).At(384, 618);
            });
        }).Hidden();
    });

    public Routine ShowLoadingScreen()
    {
        IsVisible = true;
        OrvaneInputManager.Instance.IsLocked = true;
        TextTooltip.Existing?.Dismiss();
        _content.SetActive(true);
        SceneMusic.FadeOut(FadeSeconds);
        return FadeTo(1);
    }

    public Routine HideLoadingScreen()
    {
        SceneMusic.FadeIn(); // that of a scene that could not be left
        yield return Wait.Inner(FadeTo(0));
        _content.SetActive(false);
        OrvaneInputManager.Instance.IsLocked = IsVisible = false;
    }

    /// <summary>Ends when the scene is there and has been laid out; the screen shows no progress.</summary>
    public Routine FillLoadingPercentage(Operation? operation, float offset = 0)
    {
        if (operation is not null)
            yield return Wait.For(operation);
        yield return Wait.EndOfFrame;
    }

    private Routine FadeTo(float alpha)
    {
        if (_canvasGroup.Alpha != alpha)
        {
            Tweens.Fade(_canvasGroup, alpha, FadeSeconds).Ease(Ease.Linear);
            yield return Wait.Seconds(FadeSeconds);
        }

        yield return Wait.EndOfFrame;
    }
}
