namespace Cubegrove.Server;

/// <summary>The rules are against it. The game is told this code, and nothing has changed.</summary>
sealed class Refusal(int code) : Exception
{
    public int Code => code;
}
