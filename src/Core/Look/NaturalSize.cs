namespace Core;

/// <summary>Gives something that stands in no row or column the size of its content, as far as its builder gave it none.</summary>
[Cloneable]
internal sealed class NaturalSize : Component
{
    protected override void Created()
    {
        var element = Object.Get<LayoutElement>();
        var isArranged = Object.Parent?.Get<LayoutGroup>() is not null && element is not { Ignore: true };
        if (isArranged || Rect is not { } rect || Object.Get<SizeFitter>() is not null)
            return;
        var width = rect.AnchorMin.X == rect.AnchorMax.X && !rect.HasGivenSize(Axis.X);
        var height = rect.AnchorMin.Y == rect.AnchorMax.Y && !rect.HasGivenSize(Axis.Y);
        if (!width && !height)
            return;
        var fitter = Object.Add<SizeFitter>();
        fitter.Width = width ? Fit.Preferred : Fit.None;
        fitter.Height = height ? Fit.Preferred : Fit.None;
    }
}
