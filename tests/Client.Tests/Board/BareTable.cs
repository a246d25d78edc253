namespace Client.Tests.Board;

/// <summary>What the camera shows beside the board.</summary>
internal static class BareTable
{
    /// <returns>The share of a part of the window in which there is no board.</returns>
    public static float Measure(ViewControllersManager views, Box area)
    {
        const int Samples = 24;
        var (board, bare) = (views.BoardController.GetMapColiderSize() / 2, 0);
        for (var x = 0.5f; x < Samples; x++)
        {
            for (var y = 0.5f; y < Samples; y++)
            {
                var ray = views.CameraController.MainCamera.ToRay(area.Corner + area.Size * new Vector2(x, y) / Samples);
                var ground = ray.At(-ray.Origin.Y / ray.Direction.Y);
                if (Math.Abs(ground.X) > board.X || Math.Abs(ground.Z) > board.Y)
                    bare++;
            }
        }

        return (float)bare / (Samples * Samples);
    }
}
