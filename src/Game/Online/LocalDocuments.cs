namespace Tallowmere;

/// <summary>Stands in for a cloud: the texts are files in the player's data folder.</summary>
public sealed class LocalDocuments : ICloudDocuments
{
    public void Write(string path, string text)
    {
        var document = Document.Load(path, out _);
        document.text = text;
        document.Save(false);
    }

    public void Read(string path, Action<string?> callback) =>
        callback(Document.Load(path, out _).text is { Length: > 0 } text ? text : null);

    public sealed class Document : PersistentDataHelper<Document>
    {
        public string text = "";
    }
}
