using Orvane.Logic;
using Orvane.Logic.Enums;

namespace Client.Board;

/// <summary>One board alone, as the camera of the game sees all of it: the scene "land Sarpedon" and so on.</summary>
public static class LandScene
{
    private const float Height = 28, Tilt = 60, FieldOfView = 35;

    public static void Register()
    {
        foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
            Scenes.Register($"land {map}", () => Build(map));
    }

    private static void Build(MapType map)
    {
        BoardLand.Build(null, ContentFolder.Find(), map);
        SceneObject.New("Camera", null, o =>
        {
            o.Place.LocalPosition = new Vector3(0, Height, -1.2f - Height / MathF.Tan(Tilt * MathF.PI / 180));
            o.Place.LocalAngles = new Vector3(Tilt, 0, 0);
            o.Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (FieldOfView, Color.Hex("0E0E16")));
        });
    }
}
