using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.RozaVodiru;

/// <summary>A stretch of floors. Both its first and its last level belong to it; the most words are never reached.</summary>
public sealed record WSChapterV2(int Index, WSTitle Title, int StartLevel, int EndLevel, int MinWords, int MaxWords);
