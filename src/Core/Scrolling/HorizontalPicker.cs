/*
 * Lays elements out in a row inside a container and moves the container until the current element
 * sits in the centre. Input only sets the state and the current index; EveryFrame then does the
 * moving, and shrinks elements by their distance from the centre. While dragged or thrown, the
 * closest element is the current one, and the scroll view supplies the speed. Once a throw is slow
 * enough, the picker takes over and eases to its target.
 */
namespace Core;

/// <summary>
/// A drag runs from Dragging through InertiaDragging and Snapping to Snaped; a turn enters at
/// Snapping.
/// </summary>
public enum PickerState { Snaped = 0, Snapping = 1, Dragging = 2, InertiaDragging = 3 }

/// <summary>A carousel: dragged, turned by its focus or the wheel, it comes to rest with one element in its centre.</summary>
public class HorizontalPicker : Component, IDrag, IEndDrag, IScroll
{
    private const float WheelAtRest = 0.1f;

    public ScrollView? scrollRect;
    public Rectangle elementsContainer = null!;
    public PageIndicator? pageIndicator;
    public float spacing;
    public bool allowMouseWheelScrolling = true;
    public float SnappingSpeedFactor = 5, OutOfBorderSnappingSpeedFactor = 10;
    public float MinInertiaSpeedToDrag = 800, MinInertiaSpeedToChangeElement = 700;
    public float minScaleOfElements = 0.85f, maxScaleDistanceFactor = 0.07f;
    public PickerState state;

    /// <summary>After the last element comes the first.</summary>
    public bool GoesRound;

    private readonly List<Rectangle> _elements = [];

    public event Action<int>? OnCurrentElementChanged;

    public int CurrentElementID { get; private set; }
    /// <summary>
    /// The index is clamped, so one left beyond the end after a removal yields the last element; an
    /// empty picker yields null.
    /// </summary>
    public Rectangle? CurrentElement => _elements.ElementAtOrDefault(getValidElementId(CurrentElementID));
    public int ElementsCount => _elements.Count;

    private float Position
    {
        get => elementsContainer.AnchoredPosition.X;
        set => elementsContainer.AnchoredPosition = elementsContainer.AnchoredPosition with { X = value };
    }

    public virtual void AddElement(Rectangle element)
    {
        element.Object.SetParent(elementsContainer.Object, keepWorld: false);
        // Positions count from the container's centre, which PositionFor relies on.
        element.AnchorMin = element.AnchorMax = new Vector2(0.5f);
        _elements.Add(element);
        Recount();
    }

    public virtual void RemoveElement(int index, bool destroyAfterRemove)
    {
        // An unknown index does nothing, including the -1 that the other overload passes for a
        // stranger.
        if (_elements.ElementAtOrDefault(index) is not { } element)
            return;
        _elements.RemoveAt(index);
        element.Object.SetParent(null, keepWorld: true);
        Recount();
        if (destroyAfterRemove)
            Objects.Destroy(element);
    }

    public void RemoveElement(Rectangle element, bool destroyAfterRemove) => RemoveElement(_elements.IndexOf(element), destroyAfterRemove);

    /// <summary>The elements themselves are left to the caller.</summary>
    public void ClearElements()
    {
        _elements.Clear();
        CurrentElementID = 0;
    }

    public void SwitchPickerToElement(Rectangle element, bool animated) => SwitchPickerToElement(_elements.IndexOf(element), animated);

    public void SwitchPickerToElement(int index, bool animated)
    {
        if (index < 0 || index >= _elements.Count)
            return;
        setNewCurrentElement(index);
        if (animated)
        {
            // Only the state is set; MakeSnappingStep covers the way over the next frames.
            state = PickerState.Snapping;
            return;
        }

        Position = PositionFor(index);
        updateScaleOfElements();
    }

    /// <summary>Goes on by some elements, or stays at the end.</summary>
    public void Turn(int step)
    {
        var next = CurrentElementID + step;
        // With five elements, one step on from 4 gives (5 + 5) % 5 = 0, and one back from 0 gives
        // 4. Without going round, an index past either end is ignored by the switch.
        SwitchPickerToElement(GoesRound && _elements.Count > 0 ? (next + _elements.Count) % _elements.Count : next, animated: true);
    }

    public void setNewCurrentElement(int index)
    {
        // The indicator is set even when the index stays the same, because its pages may have been
        // recounted; the event is raised only for a change.
        pageIndicator?.ActivePageId = index;
        if (index == CurrentElementID)
            return;
        CurrentElementID = index;
        OnCurrentElementChanged?.Invoke(index);
    }

    public void RearrangePositions()
    {
        var x = 0f;
        for (var i = 0; i < _elements.Count; i++)
        {
            // Centres lie half of both widths plus the spacing apart: widths of 200 and 100 with a
            // spacing of 20 give 170.
            x += i == 0 ? 0 : spacing + (_elements[i - 1].Size.X + _elements[i].Size.X) / 2;
            _elements[i].AnchoredPosition = new Vector2(x, 0);
        }

        updateScaleOfElements();
    }

    public void RearrangePositionsOnSiblingBasis()
    {
        // Indices follow the new order, so one kept from before, the current one included, may now
        // mean another element.
        _elements.Sort((a, b) => a.Object.SiblingIndex.CompareTo(b.Object.SiblingIndex));
        RearrangePositions();
    }

    /// <summary>
    /// Of two equally close elements the one with the lower index wins.
    /// </summary>
    public int GetClosestPage() => _elements.Count == 0 ? 0 : Enumerable.Range(0, _elements.Count).MinBy(DistanceOf);

    public int getValidElementId(int id) => Math.Max(0, Math.Min(id, _elements.Count - 1));

    public void updateScaleOfElements()
    {
        for (var i = 0; i < _elements.Count; i++)
            UpdateScaleOfElement(i);
    }

    public virtual void OnDrag(PointerArgs e) => state = PickerState.Dragging;

    public virtual void OnEndDrag(PointerArgs e) => state = PickerState.InertiaDragging;

    public virtual void OnScroll(PointerArgs e)
    {
        // The wheel must not interfere with a drag or a throw still running.
        if (!allowMouseWheelScrolling || state is not (PickerState.Snaped or PickerState.Snapping))
            return;
        if (Math.Max(e.Scroll.X, e.Scroll.Y) > WheelAtRest)
            Turn(-1);
        else if (Math.Min(e.Scroll.X, e.Scroll.Y) < -WheelAtRest)
            Turn(1);
    }

    protected override void EveryFrame()
    {
        if (_elements.Count == 0)
            return;
        // Comes before the inertia step, which looks for the next element starting from the
        // current one.
        if (state is PickerState.Dragging or PickerState.InertiaDragging)
            UpdateCurrentPage();
        if (state == PickerState.Snaped)
            return;
        if (state == PickerState.Snapping)
            MakeSnappingStep();
        else if (state == PickerState.InertiaDragging)
            MakeInertiaDraggingStep();
        updateScaleOfElements();
    }

    protected virtual void UpdateCurrentPage() => setNewCurrentElement(GetClosestPage());

    protected virtual void MakeSnappingStep()
    {
        var target = PositionFor(CurrentElementID);
        var isThere = Math.Abs(target - Position) < 1;
        // Covers a share of the remaining way, 10 percent in a frame of 0.02 seconds at speed 5.
        // The cap at 1 keeps a long frame from overshooting, and the last unit is jumped, since
        // easing alone would only creep closer.
        Position = isThere ? target : float.Lerp(Position, target, Math.Min(1, Time.Delta * SnappingSpeedFactor));
        if (isThere)
            state = PickerState.Snaped;
    }

    protected virtual void UpdateScaleOfElement(int index)
    {
        var half = (_elements[index].Size.X + spacing) / 2;
        // With a width of 200 and a spacing of 20, half is 110: up to 7.7 units from the centre an
        // element keeps full size, and from 117.7 on it has the smallest.
        var away = Math.Clamp(DistanceOf(index) / half - maxScaleDistanceFactor, 0, 1);
        _elements[index].LocalScale = new Vector3(float.Lerp(1, minScaleOfElements, away));
    }

    /// <summary>
    /// The container moves against its elements: one at 440 is centred when the container stands at
    /// -440.
    /// </summary>
    private float PositionFor(int index) => -_elements[index].AnchoredPosition.X;

    private float DistanceOf(int index) => Math.Abs(Position - PositionFor(index));

    private void Recount()
    {
        RearrangePositions();
        pageIndicator?.SetNumberOfPages(_elements.Count);
    }

    private void MakeInertiaDraggingStep()
    {
        var velocity = scrollRect?.Velocity ?? default;
        // A container moving right brings up earlier elements. At either end the clamp returns the
        // current index, even when GoesRound is set.
        var ahead = getValidElementId(CurrentElementID + (velocity.X > 0 ? -1 : 1));
        // Past the ends the throw is braked and the lower speed handed back to the scroll view: a
        // frame of 0.02 seconds takes off a fifth.
        if (ahead == CurrentElementID)
            scrollRect?.Velocity = velocity *= 1 - Math.Min(1, Time.Delta * OutOfBorderSnappingSpeedFactor);
        // Still fast enough to glide on; the state stays and the next frame looks again. Without a
        // scroll view the speed is zero and snapping starts at once.
        if (velocity.Length() >= MinInertiaSpeedToDrag)
            return;
        // A throw that has covered a fifth of the way goes on to the next element.
        if (velocity.Length() > MinInertiaSpeedToChangeElement
            && DistanceOf(ahead) < 0.8f * Math.Abs(PositionFor(ahead) - PositionFor(CurrentElementID)))
            setNewCurrentElement(ahead);
        // Leftover speed would pull against the snapping, so it is stopped first.
        scrollRect?.Stop();
        state = PickerState.Snapping;
    }
}
