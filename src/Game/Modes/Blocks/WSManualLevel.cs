using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.RozaVodiru;

/// <summary>A floor in the words of its writer, or just the theme of one.</summary>
/// <param name="wordCount">0: the chapter says how many.</param>
/// <param name="words">Used when they are as many as the count says; otherwise they are drawn from the theme.</param>
public sealed record WSManualLevel(int index, WSCategory category, int wordCount, List<string> words);
