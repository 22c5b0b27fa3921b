/*
 * Carries the server's answer to a login; ServerManager keeps the first element of the answered
 * list as the known player.
 */
namespace Varrow.Rules;

/// <summary>How the server knows the player.</summary>
public sealed record PlayerDefinition
{
    public int idPlayer { get; init; }
    public string email { get; init; } = "";
    public string displayName { get; init; } = "";
    public string platform { get; init; } = "";
    public string serviceUserId { get; init; } = "";
}
