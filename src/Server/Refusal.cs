namespace Cubegrove.Server;

/// <summary>Thrown when a request breaks a rule. The transaction is rolled back, and the game gets the code as its answer.</summary>
sealed class Refusal(int code) : Exception
{
    public int Code => code;
}
