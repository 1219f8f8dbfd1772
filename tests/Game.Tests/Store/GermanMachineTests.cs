namespace Fernhollow.Game.Tests.Store;

/// <summary>A new player whose machine speaks another language than English.</summary>
public sealed class GermanMachineTests : LevelTest
{
    protected override string Machine => "de-AT";

    [Fact]
    public void Greets_names_and_explains_in_the_language_of_the_machine()
    {
        Assert.Equal(("de", "de"), (GameStore.GetCurrentLanguage(), LocalizationManager.Instance.CurrentLanguageCode));
        var name = Vor.UserData.Username;
        Assert.Contains(UsernameProvider.Names.Animals, animal => name.EndsWith(animal.TrimStart('*'), StringComparison.Ordinal));
        Assert.Contains("(Nomen)", WordDictionary.Read(Host.App.Content, "de").GetDefinition("honig")!.GetDefinitionColorString("#123456"));

        Restart();
        Assert.Equal(("de", name), (GameStore.GetCurrentLanguage(), Vor.UserData.Username));
    }
}
