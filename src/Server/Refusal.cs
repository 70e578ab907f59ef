namespace Cubegrove.Server;

/// <summary>Thrown if a request breaks a rule. The request then changes nothing, and the game gets this code as its answer.</summary>
sealed class Refusal(int code) : Exception
{
    public int Code => code;
}
