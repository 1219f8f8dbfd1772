/*
 * Keeps each text in a Document of its own, loaded anew for each call and saved after a change.
 * Everything happens before the call returns, callbacks included.
 */
using System.IO;

namespace Tallowmere;

/// <summary>Stands in for a cloud: the texts are files in the player's data folder.</summary>
public sealed class LocalDocuments : ICloudDocuments
{
    public void Read(string path, Action<CloudText> callback)
    {
        var document = Document.Load(path, out var status);
        // An empty text counts as none; only an IoError says that nobody can tell.
        callback(new CloudText(status != EPersistentLoadStatus.IoError, document.text is { Length: > 0 } text ? text : null, []));
    }

    public void Change(string path, Func<string?, IReadOnlyList<string>, string> change, Action<bool> callback)
    {
        var document = Document.Load(path, out _);
        try
        {
            document.text = change(document.text is { Length: > 0 } text ? text : null, []);
        }
        catch (InvalidDataException)
        {
            // The damaged file is copied before Save writes over it.
            PersistentFileIO.KeepCopy(document.FilePath);
            document.text = change(null, []);
        }
        document.Save(false);
        callback(document.LastSaveSucceeded);
    }

    public sealed class Document : PersistentDataHelper<Document>
    {
        public string text = "";
    }
}
