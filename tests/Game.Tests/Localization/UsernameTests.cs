/*
 * Tests the names of players: the ready-made ones joined from an adjective and an animal, the ones
 * typed by a player, and those of made-up people. UsernameProvider.IsNameValid is the common
 * yardstick, and the tests hold generated names against it. The word lists depend on the current
 * language, and the names of people on the content folder of the running App, so both are set
 * before a name is asked for.
 */
using System.IO;

namespace Fernhollow.Game.Tests.Localization;

public sealed class UsernameTests : GameTest
{
    [Fact]
    public void Every_ready_made_name_is_one_that_a_player_may_take()
    {
        // The language is changed first because Names gives the lists of the language in use at
        // that moment.
        foreach (var (language, _) in LocalizationManager.Instance.GetSupportedLanguages())
        {
            LocalizationManager.Instance.ChangeLanguage(language);
            CheckNames(UsernameProvider.Names);
        }
        // The star in the animal marks where the adjective goes, and the letters behind it are its
        // ending: "Flink" in "*e Eule" gives "Flinke Eule". This lets the adjective follow the
        // noun as well.
        Assert.Equal("Flinke Eule", UsernamesDB.Join("Flink", "*e Eule"));
        Assert.Equal("Nutria Astuta", UsernamesDB.Join("Astut", "Nutria *a"));
    }

    private static void CheckNames(UsernamesDB names)
    {
        Assert.True(names.Adjectives.Count >= 60 && names.Animals.Count >= 60);
        foreach (var adjective in names.Adjectives)
        {
            foreach (var animal in names.Animals)
            {
                var name = UsernamesDB.Join(adjective, animal);
                // Tries each pair. One that is over the character limit is let through, as it may
                // exist in the lists without being a valid name.
                Assert.True(name.Length > UsernameProvider.GetCharacterLimit() || UsernameProvider.IsNameValid(name), name);
            }
        }
        Assert.True(UsernameProvider.IsNameValid(UsernameProvider.GetUsername()));
    }

    /// <summary>
    /// The doubled backslash makes a backslash followed by an n, not a real line break. "P orn y"
    /// shows that spaces don't hide a bad word.
    /// </summary>
    [Theory]
    [InlineData("Anna Zimmer", true)]
    [InlineData("Ólafur 2", true)]
    [InlineData("", false)]
    [InlineData("<b>Anna", false)]
    [InlineData("Anna>", false)]
    [InlineData("line\\nbreak", false)]
    [InlineData("P orn y", false)]
    [InlineData("A name that is too long", false)]
    public void A_name_holds_no_markup_and_no_bad_word(string name, bool valid) => Assert.Equal(valid, UsernameProvider.IsNameValid(name));

    [Fact]
    public void One_letter_away_from_a_bad_word_counts_only_when_asked()
    {
        // Without its space "to ed" is "toed", one letter from "toad", so the flag decides. "tied"
        // differs in two letters and passes even with the flag.
        var filter = new NameFilterData(["toad"], "");
        Assert.True(filter.IsNameValid("to ed", false, runDifferenceValidation: false));
        Assert.False(filter.IsNameValid("to ed", false, runDifferenceValidation: true));
        Assert.True(filter.IsNameValid("tied", false, runDifferenceValidation: true));
    }

    /// <summary>
    /// The only pair has 12 characters against a limit of 5, so the limit gives way rather than
    /// leaving the player without a name.
    /// </summary>
    [Fact]
    public void Takes_a_name_that_is_too_long_when_there_is_no_shorter_one() =>
        Assert.Equal("Sleepy Otter", new UsernamesDB(["Sleepy"], ["Otter"]).GetRandomName(5));

    [Fact]
    public void People_are_named_as_it_is_usual_in_their_country()
    {
        // Builds a small content folder in which Sweden has names, while Finland has a language
        // but no names for it.
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "content/texts/names"));
        Directory.CreateDirectory(Path.Combine(folder.FullName, "en"));
        File.WriteAllText(Path.Combine(folder.FullName, "en/adjectives.txt"), "Sleepy");
        File.WriteAllText(Path.Combine(folder.FullName, "en/animals.txt"), "Otter");
        File.WriteAllText(Path.Combine(folder.FullName, "blocked.txt"), "");
        File.WriteAllText(Path.Combine(folder.FullName, "people.json"), """
            {
              "Countries": { "se": "sv", "fi": "fi" },
              "Names": { "sv": { "MaleNames": ["Nils"], "FemaleNames": ["Saga"], "LastNames": ["Ström"] } }
            }
            """);
        using var app = new App(new AppOptions { ContentFolder = Path.Combine(DataFolder, "content"), DataFolder = DataFolder });

        // The country is found in either case. "fi" has no names and "xx" no language, so both
        // fall back to an adjective and an animal, joined without a space.
        Assert.Equal("Saga Ström", NameGenerator.GetNameByCountry("SE", GenderType.Female));
        Assert.Equal("Nils Ström", NameGenerator.GetNameByCountry("se", GenderType.Male));
        Assert.Equal("SleepyOtter", NameGenerator.GetNameByCountry("fi", GenderType.Male));
        Assert.Equal("SleepyOtter", NameGenerator.GetNameByCountry("xx", GenderType.Male));
        Assert.Null(NameGenerator.GetRandomPersona());
    }

    [Fact]
    public void Made_up_players_have_names_that_a_player_may_take()
    {
        // Personas are drawn at random, so this is a sample of 200 and not a proof for all names.
        for (var i = 0; i < 200; i++)
            Assert.True(NameGenerator.GetRandomPersona() is { AvatarID: not AvatarEnum.None } persona && UsernameProvider.IsNameValid(persona.Name));
    }
}
