/*
 * Writes small definition files and checks how WordDictionary reads them and finds words, across
 * upper and lower case and across accents.
 */
namespace Fernhollow.Game.Tests.Levels;

public sealed class DictionaryTests : LevelDataTest
{
    [Fact]
    public void Words_are_found_in_any_order_of_the_file_and_in_any_case()
    {
        // Mixes line ends, an unsorted order, a blank line and lines without a description.
        // Unusable lines are passed over without a log entry.
        Write("de/definitions.txt", "ZUG|noun|fährt auf Schienen\r\nno entry\n\nÄPFEL|Nomen|wachsen am Baum|Nomen|rund und rot\nALT|adjective\nABER|word|doch");
        var words = WordDictionary.Read(App.Content, "de");
        Assert.Equal("fährt auf Schienen", words.GetDefinition("Zug")!._Definitions[0].description);
        Assert.Equal(
            "<b><color=#123456>1.</color></b> (Nomen) wachsen am Baum\n<b><color=#123456>2.</color></b> (Nomen) rund und rot\n",
            words.GetDefinition("äpfel")!.GetDefinitionColorString("#123456"));
        Assert.Equal((true, false, false), (words.HasWord("aber"), words.HasWord("ab"), words.HasWord("no entry")));
        Assert.Null(words.GetDefinition("ALT"));
        // A language without a file gives a dictionary that finds nothing instead of failing.
        Assert.Null(WordDictionary.Read(App.Content, "fr").GetDefinition("zug"));
        Assert.Empty(Logged);
    }

    [Fact]
    public void A_word_is_found_as_boards_write_it_and_as_sayings_do()
    {
        // The second row holds the plain letter for the one above it, so Á becomes A and árbol
        // finds ARBOL. Ñ is not listed, which keeps uña apart from una.
        Write("es/plain-letters.txt", "ÁÜ\nAU");
        Write("es/definitions.txt", "ARBOL|noun|lives standing up\nUÑA|noun|grows on fingers");
        var words = WordDictionary.Read(App.Content, "es");
        Assert.Equal((true, true, true, false), (words.HasWord("ARBOL"), words.HasWord("árbol"), words.HasWord("uña"), words.HasWord("una")));
    }
}
