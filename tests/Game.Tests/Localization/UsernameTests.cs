namespace Fernhollow.Game.Tests.Localization;

public sealed class UsernameTests : GameTest
{
    [Fact]
    public void Every_ready_made_name_is_one_that_a_player_may_take()
    {
        foreach (var (language, _) in LocalizationManager.Instance.GetSupportedLanguages())
        {
            LocalizationManager.Instance.ChangeLanguage(language);
            CheckNames(UsernameProvider.Names);
        }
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
                Assert.True(name.Length > UsernameProvider.GetCharacterLimit() || UsernameProvider.IsNameValid(name), name);
            }
        }
        Assert.True(UsernameProvider.IsNameValid(UsernameProvider.GetUsername()));
    }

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
        var filter = new NameFilterData(["toad"], "");
        Assert.True(filter.IsNameValid("to ed", false, runDifferenceValidation: false));
        Assert.False(filter.IsNameValid("to ed", false, runDifferenceValidation: true));
        Assert.True(filter.IsNameValid("tied", false, runDifferenceValidation: true));
    }

    [Fact]
    public void Takes_a_name_that_is_too_long_when_there_is_no_shorter_one() =>
        Assert.Equal("Sleepy Otter", new UsernamesDB(["Sleepy"], ["Otter"]).GetRandomName(5));
}
