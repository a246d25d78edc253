namespace Engine;

public enum Fit { None, Min, Preferred }

/// <summary>Gives its rectangle the size that the object's content asks for.</summary>
public class SizeFitter : Component, ICopyState
{
    private Fit _width, _height;

    public Fit Width { get => _width; set => Write(ref _width, value); }
    public Fit Height { get => _height; set => Write(ref _height, value); }

    internal override bool NeedsRectangle => true;

    internal void Apply(Axis axis)
    {
        var fit = axis == Axis.X ? _width : _height;
        if (fit == Fit.None)
            return;
        var wish = Layout.Measure(Rect!, axis);
        Rect!.SetSize(axis, fit == Fit.Min ? wish.Min : wish.Preferred);
    }

    internal override void SwitchedOn()
    {
        Rect!.Flat.Fitter = this;
        Layout.MarkDirty(Rect);
    }

    internal override void SwitchedOff()
    {
        if (Rect is { } rect && rect.Flat.Fitter == this)
            rect.Flat.Fitter = null;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        ((SizeFitter)copy)._width = _width;
        ((SizeFitter)copy)._height = _height;
    }

    private void Write(ref Fit field, Fit value)
    {
        if (field == value)
            return;
        field = value;
        if (IsOn)
            Layout.MarkDirty(Rect);
    }
}
