using System.Xml;
using System.Xml.Linq;

namespace Tools;

/// <summary>Reads Apple's XML files of keys and values, in which each value follows its key.</summary>
internal static class PropertyList
{
    public static Dictionary<string, XElement> Read(byte[] file)
    {
        using var reader = XmlReader.Create(new MemoryStream(file), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        return XDocument.Load(reader).Root!.Element("dict")!.GetValues();
    }

    public static Dictionary<string, XElement> GetValues(this XElement list) =>
        list.Elements().Chunk(2).ToDictionary(entry => entry[0].Value, entry => entry[1]);
}
