/*
 * Sets up a camera and one clickable model, whose tint follows the selection event.
 */
namespace Workbench.Testers;

/// <summary>A piece for trying clicks in the world: white while it is selected, red after that.</summary>
public sealed class Pawn : Component
{
    public static void Build()
    {
        SceneObject.New<Camera>("Camera", null, camera => camera.Place.LocalPosition = new Vector3(0, 1, -5));
        SceneObject.New<Pawn>("Pawn", null, pawn =>
        {
            pawn.Object.Add<MeshView>(view => view.Mesh = Resources.Mesh("Prefabs/Models/Basic/Sinbad Model"));
            pawn.Object.Add<SphereCollider>(shape =>
            {
                // Centre and radius of 1 make the sphere reach from height 0 to 2 above the pawn's
                // origin.
                shape.Centre = Vector3.UnitY;
                shape.Radius = 1;
            });
            pawn.Object.Add<Clickable3D>();
        });
    }

    /// <summary>
    /// Needs the Clickable3D that Build adds to the same object.
    /// </summary>
    protected override void Created() => Object.Get<Clickable3D>()!.OnSelectedValueChanged += (_, isSelected) =>
        Object.Get<MeshView>()!.Tint = isSelected ? Color.White : new Color(1, 0, 0, 1);
}
