namespace Engine;

// Components take part in the event system by implementing these.
public interface IPointerEnter { void OnPointerEnter(PointerArgs e); }
public interface IPointerExit { void OnPointerExit(PointerArgs e); }
public interface IPointerDown { void OnPointerDown(PointerArgs e); }
public interface IPointerUp { void OnPointerUp(PointerArgs e); }
public interface IPointerClick { void OnPointerClick(PointerArgs e); }

/// <summary>Told at a press that a drag may follow.</summary>
public interface IPotentialDrag { void OnPotentialDrag(PointerArgs e); }
public interface IBeginDrag { void OnBeginDrag(PointerArgs e); }
public interface IDrag { void OnDrag(PointerArgs e); }
public interface IEndDrag { void OnEndDrag(PointerArgs e); }
public interface IScroll { void OnScroll(PointerArgs e); }
public interface ISelect { void OnSelect(SelectArgs e); }
public interface IDeselect { void OnDeselect(SelectArgs e); }

/// <summary>Told in every frame while the object is selected.</summary>
public interface IUpdateSelected { void OnUpdateSelected(SelectArgs e); }
public interface ISubmit { void OnSubmit(SelectArgs e); }
public interface ICancel { void OnCancel(SelectArgs e); }

/// <summary>Told by the nearest collider under the pointer, whatever the user interface covers.</summary>
public interface IColliderPointer
{
    void OnColliderEnter();
    void OnColliderExit();
    void OnColliderDown();
    void OnColliderUp();
}
