using Kestrelkit.GameServices;

namespace Tallowmere.ZozeVezari;

/// <summary>Asks what one word means. The answer is a <see cref="Reply"/>.</summary>
internal sealed class DefinitionsService(string language, string word) : BaseServiceRequest(
    "/game/fernhollow/get/def", TokenType.SESSION, Write(new { w = word, l = language }))
{
    public sealed class Reply
    {
        public bool success = false;
        public List<MultipleDefinitionsService.S_Definition> data = [];
    }
}

/// <summary>Asks what many words mean. The answer is a <see cref="S_WordsDefinitions"/>.</summary>
internal sealed class MultipleDefinitionsService(string language, IReadOnlyList<string> words) : BaseServiceRequest(
    "/game/fernhollow/get/defs", TokenType.SESSION, Write(new { w = words, l = language }))
{
    public sealed class S_WordsDefinitions
    {
        public List<S_WordData> data = [];
    }

    public sealed class S_WordData
    {
        public string w = "";
        public List<S_Definition> def = [];
    }

    /// <summary>One meaning, and the class of the word.</summary>
    public sealed class S_Definition
    {
        public string type = "";
        public string def = "";
    }
}

/// <summary>Says what a player finds wrong with an explanation.</summary>
internal sealed class ReportDefinitionErrorService(string language, string word, DefinitionsManager.REASON reason) : BaseServiceRequest(
    "/game/fernhollow/log/feedback", TokenType.SESSION, Write(new { w = word, l = language, i = reason.ToString() }));
