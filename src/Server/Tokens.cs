using System.Security.Claims;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;

namespace Server;

/// <summary>Signed tokens that expire. Each purpose has its own key, so a token is good for nothing else.</summary>
public sealed class Tokens(SigningKeys keys, ServerOptions options)
{
    readonly JsonWebTokenHandler handler = new() { SetDefaultTimesOnTokenCreation = false };

    DateTime Now => options.Clock.GetUtcNow().UtcDateTime;

    /// <summary>The subject and the claims are signed but not hidden.</summary>
    public string Issue(string purpose, string subject, TimeSpan life, params Claim[] claims) =>
        handler.CreateToken(
            new SecurityTokenDescriptor
            {
                Subject = new([new(JwtRegisteredClaimNames.Sub, subject), .. claims]),
                Expires = Now + life,
                SigningCredentials = new(new SymmetricSecurityKey(keys.For(purpose)), SecurityAlgorithms.HmacSha256),
            }
        );

    /// <summary>Returns null for a token that is missing, forged, expired or meant for another purpose.</summary>
    public async Task<JsonWebToken?> Verify(string purpose, string? token)
    {
        if (string.IsNullOrEmpty(token))
            return null;
        var rules = new TokenValidationParameters
        {
            IssuerSigningKey = new SymmetricSecurityKey(keys.For(purpose)),
            ValidAlgorithms = [SecurityAlgorithms.HmacSha256],
            ValidateIssuer = false,
            ValidateAudience = false,
            LifetimeValidator = (_, expires, _, _) => Now < expires,
        };
        var result = await handler.ValidateTokenAsync(token, rules);
        return result.IsValid ? (JsonWebToken)result.SecurityToken : null;
    }
}
