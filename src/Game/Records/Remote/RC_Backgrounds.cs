namespace Tallowmere.ZozeVezari;

/// <summary>The pictures behind the board, and what to say when one can't be had.</summary>
public sealed class RC_Backgrounds
{
    public bool use_remote_server;
    public RC_Backgrounds_WarningMessageWhenNoBackground warning_message_when_no_background = new();
    public RC_Backgrounds_WarningMessageWhenNoInternet warning_message_when_no_internet = new();
}

public sealed class RC_Backgrounds_WarningMessageWhenNoBackground
{
    public bool show_message;
    public bool once_per_session;
    public bool once_per_user;
}

public sealed class RC_Backgrounds_WarningMessageWhenNoInternet
{
    public bool show_message;
    public bool once_per_session;
    public bool once_per_user;
}

/// <summary>The theme and the background switch that a new player starts with.</summary>
public sealed class RC_Themes
{
    /// <summary>A <see cref="Theme"/> by its number.</summary>
    public int default_theme;
    public bool background_on;
}
