/*
 * Looks for the ground picture of each map in the catalogue, then reads the map's scenery and
 * looks for the models that its pieces name.
 */
namespace Tools;

/// <summary>Every board has its printed map, and a model for everything that stands on it.</summary>
public sealed class BoardPictureCheck : IContentCheck
{
    public void Check(ContentReport report)
    {
        foreach (var map in ContentCatalogue.Maps.Select(map => map.MapType))
        {
            report.File(BoardFile.GetGroundPath(map));
            if (!report.Content.Exists(BoardFile.GetGroundPath(map)))
                report.Fault(BoardFile.GetGroundPath(map), "", "the file is missing");

            var path = BoardScenery.GetPath(map);
            // Scenery that can't be read is already reported and yields no models. Distinct keeps
            // a model that many pieces share from being reported many times.
            var models = report.ReadJson<BoardScenery>(path)?.Pieces.Select(piece => piece.Model).Distinct() ?? [];
            foreach (var model in models.Where(model => !report.Content.Exists(BoardScenery.GetModelPath(model))))
                report.Fault(path, model, "there is no such model");
        }
    }
}
