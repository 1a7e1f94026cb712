using Network;

namespace App
{
    static partial class Binder
    {
        /// <summary>Null where the platform has none. Then nobody offers it.</summary>
        public static Social.ISocialSystem? SocialSystem { get; set; }
    }
}

namespace App.Social
{
    /// <summary>A sign-in outside the game that leads back to the same player from every device.</summary>
    public interface ISocialSystem
    {
        string DisplayName { get; }
        void AppendSocialLogin(UserApiConnectArgs login);
        void AppendSocialDisconnect(UserApiDisconnectArgs leave);
        void Logout();
    }

    /// <summary>Whoever names the same account is the same person. Only servers for tests believe that.</summary>
    public sealed class TestSocialSystem(string account) : ISocialSystem
    {
        public string DisplayName => $"{account} (test)";

        public void AppendSocialLogin(UserApiConnectArgs login) => login.TestCred = new() { TestAuthenticationId = account };
        public void AppendSocialDisconnect(UserApiDisconnectArgs leave) => leave.TestCred = new() { TestAuthenticationId = account };
        public void Logout() => Binder.SocialSystem = null;
    }
}
