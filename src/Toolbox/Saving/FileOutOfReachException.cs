using System.IO;

namespace Kestrelkit.Essentials;

/// <summary>A data file is there but can't be read now, because of its rights or another program. It may be whole.</summary>
public sealed class FileOutOfReachException(string path) : IOException($"'{path}' can't be read.");
