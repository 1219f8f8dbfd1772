/*
 * Checks on which levels a variant of the word search is active and which letters it hides. The
 * constructor sets the shared Vor settings anew before each case, and a test then changes the few
 * that it is about. GameVariantResolver answers for a level number, while HiddenCharactersHandler
 * picks words of a board and the letters to hide in them.
 */
namespace Fernhollow.Game.Tests.Levels;

public class LevelVariantTests : GameTest
{
    private static readonly List<string> Words = ["BALL", "BELL", "BILL", "BULL", "LANTERN", "BADGER", "OWL", "FERN"];

    public LevelVariantTests()
    {
        Vor.Initialize(autoRemoteFetch: false);
        var settings = Vor.search_hidden_characters;
        settings.is_available = true;
        settings.availability_conditions.levels = 10;
        settings.frequency = 3;
        settings.easier_on_unlock_level = true;
        settings.min_words_with_hidden_characters = 2;
        settings.max_words_with_hidden_characters_percentage = 50;
        settings.min_hidden_characters = 1;
        settings.max_hidden_characters_percentage = 50;
    }

    /// <summary>
    /// The variant opens at level 10. A distance of 3 gives 10, 13 and 16, a distance of 0 gives
    /// the opening level alone, and a negative one gives each level from 10 on.
    /// </summary>
    [Theory]
    [InlineData(3, "10 13 16")]
    [InlineData(0, "10")]
    [InlineData(-1, "10 11 12 13 14 15 16")]
    public void Levels_with_hidden_letters_come_at_their_distance(int frequency, string expected)
    {
        Vor.search_hidden_characters.frequency = frequency;
        var levels = new List<int>();
        for (var level = 5; level <= 16; level++)
        {
            if (GameVariantResolver.IsActive(GameVariant.HiddenWords, level))
                levels.Add(level);
        }
        Assert.Equal(expected, string.Join(' ', levels));

        // Level 10 has hidden letters in all three cases, so both variants now claim it and the
        // avatar words have to win.
        Vor.RC_SearchAvatarWords.is_available = true;
        Vor.RC_SearchAvatarWords.availability_conditions.levels = 10;
        new AvatarStore { _BrainAvatarsByEnum = { [AvatarEnum.OwlBrain] = "owl" } }.Initialize();
        Assert.Equal(GameVariant.XPWords, GameVariantResolver.GetActiveVariant(10));
    }

    [Fact]
    public void Hidden_letters_are_the_same_each_time_and_never_make_two_words_look_alike()
    {
        var board = new WSBoard { Words = Words };
        // The list is copied, because Reverse works in place and would otherwise turn the shared
        // Words as well.
        var turned = new WSBoard { Words = [.. Words] };
        turned.Words.Reverse();
        // Steps of 3 from 10 match the frequency, so these are levels on which the variant is
        // active.
        for (var level = 10; level < 100; level += 3)
        {
            var hidden = HiddenCharactersHandler.GetHiddenCharactersForSearchLevel(level, board);
            Assert.Equal(Show(hidden), Show(HiddenCharactersHandler.GetHiddenCharactersForSearchLevel(level, turned)));
            // Half of the 8 words is 4, the upper limit. Level 10 is the opening level, where the
            // easier setting holds it to the minimum of 2.
            Assert.InRange(hidden.Count, 2, level == 10 ? 2 : 4);
            // BALL, BELL, BILL and BULL look alike once the vowel is hidden. A set drops equal
            // forms, so the counts differ if two words look the same.
            Assert.Equal(hidden.Count, new HashSet<string>(Show(hidden)).Count);
            foreach (var (word, letters) in hidden)
            {
                // Whole-number division rounds down: OWL may lose 1 letter and LANTERN 3. Position
                // 0 is excluded, so the first letter stays visible.
                Assert.InRange(letters.Length, 1, word.Length / 2);
                Assert.DoesNotContain(0, letters);
            }
        }

        static List<string> Show(List<HiddenCharacters> hidden) =>
            hidden.ConvertAll(word => HiddenCharactersHandler.GetDisplayForm(word.Word, word.Characters));
    }

    [Fact]
    public void Impossible_settings_hide_what_they_can()
    {
        var settings = Vor.search_hidden_characters;
        // Two words can't give 20, nor can they hide 9 letters. Both words are used and keep one
        // letter each, so OWL hides 2 and FERN 3, beyond the 50 percent.
        settings.min_words_with_hidden_characters = 20;
        settings.min_hidden_characters = 9;
        var hidden = HiddenCharactersHandler.GetHiddenCharactersForSearchLevel(13, new WSBoard { Words = ["OWL", "FERN"] });
        hidden.Sort((a, b) => a.Word.Length.CompareTo(b.Word.Length));
        Assert.Equal([2, 3], hidden.ConvertAll(word => word.Characters.Length));
    }
}
