namespace Cubegrove.Game.Settings;

partial class LogInWindow
{
    readonly TextButton mButtonFacebookLogIn = Button(Green, "LogIn", "ui/player", Large);
    readonly TextButton mButtonIOSLogIn = Button(Violet, "LogIn_IOS", "ui/player", Large);

    public LogInWindow() : base("SaveData")
    {
        Fill(Paragraph("SaveDataDesc", Large), mButtonFacebookLogIn, mButtonIOSLogIn);
        AddPip();
    }
}

partial class LogInFailWindow
{
    readonly TextButton mButtonFacebookLogIn = Button(Green, "LogIn", "ui/player", Large);
    readonly TextButton mButtonIOSLogIn = Button(Violet, "LogIn_IOS", "ui/player", Large);

    public LogInFailWindow() : base("TryAgain2")
    {
        Fill(Paragraph("LogInFailDesc", Large), mButtonFacebookLogIn, mButtonIOSLogIn);
        AddPip();
    }
}
