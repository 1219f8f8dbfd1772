namespace Tallowmere;

/// <summary>Keeps texts for players who have an account, on whatever machine they sign in.</summary>
public interface ICloudDocuments
{
    /// <summary>Puts a text in the place of the one before.</summary>
    void Write(string path, string text);

    /// <summary>Calls back within the frame loop, with null when there is no such text or it is out of reach.</summary>
    void Read(string path, Action<string?> callback);
}
