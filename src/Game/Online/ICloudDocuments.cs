namespace Tallowmere;

/// <summary>Keeps texts for players who have an account, on whatever machine they sign in.</summary>
public interface ICloudDocuments
{
    /// <summary>Calls back within the frame loop.</summary>
    void Read(string path, Action<CloudText> callback);

    /// <summary>
    /// Makes a new text out of the one that is there. Nobody else's text comes in between, and at the game's end it is still done.
    /// </summary>
    /// <param name="path">The name of the text.</param>
    /// <param name="change">
    /// Gets the text, or null when there is none yet, and its copies. It may run on another thread, and refuse a damaged text with an
    /// <see cref="System.IO.InvalidDataException"/>: then that is set aside, and it is asked for the first one.
    /// </param>
    /// <param name="callback">Is told within the frame loop whether the new text has arrived.</param>
    void Change(string path, Func<string?, IReadOnlyList<string>, string> change, Action<bool> callback);
}

/// <summary>What reading such a text gave.</summary>
/// <param name="IsReached">False when nobody can say now whether there is one.</param>
/// <param name="Text">Null when there is none.</param>
/// <param name="Copies">What else was written under this name, when machines that were apart have changed it at once.</param>
public readonly record struct CloudText(bool IsReached, string? Text, IReadOnlyList<string> Copies);
