using System.Globalization;
using System.Runtime.CompilerServices;

namespace Fernhollow.Game.Tests;

/// <summary>Players are greeted in the language of their machine. Tests expect an English one, wherever they run.</summary>
internal static class EnglishMachine
{
    [ModuleInitializer]
    internal static void Speak()
    {
        var english = new CultureInfo("en-US");
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = english;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = english;
    }
}
