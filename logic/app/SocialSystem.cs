using System.Collections;
using Engine;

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
        bool IsLoggedIn => true;
        bool LoginSupported => false;
        bool LogoutSupported => true;

        /// <summary>It will be known in a moment who the player is there. A login waits for it.</summary>
        bool IsDeciding => false;

        /// <summary>Lets the player sign in by hand.</summary>
        void Login() { }
        void AppendSocialLogin(UserApiConnectArgs login);
        void AppendSocialDisconnect(UserApiDisconnectArgs leave);
        void Logout();
    }

    /// <summary>
    /// Signs in where the player was signed in before, and notices when he leaves or another takes his place. Who has signed out
    /// stays so until he wants it otherwise.
    /// </summary>
    public sealed class SocialSystem : Component, ISocialSystem
    {
        const string StateKey = "App.Social.SocialSystem.state";
        const float SecondsBetweenLooks = 0.25f;

        /// <summary>Who was signed in when that was last told.</summary>
        static string? s_cachedUserId;

        SocialSystemState m_state = (SocialSystemState)SettingsStore.Number(StateKey);

        /// <summary>By this the server recognises him; empty when there is nothing to wait for.</summary>
        string? m_serverAuthCode = "";

        static ISignIn Platform => Outside.Platform!;

        public string DisplayName => Loca.SocialSystemGooglePlayGames;
        public bool IsLoggedIn => m_state == SocialSystemState.Connected;
        public bool LoginSupported => true;
        public bool LogoutSupported => Platform.CanSignOut;
        public bool IsDeciding => m_state == SocialSystemState.Undefined || m_serverAuthCode == null;

        public void Initialize()
        {
            if (m_state != SocialSystemState.Disconnected) SignIn(asksPlayer: false);
            StartRoutine(Watch());
        }

        public void Login() => SignIn(asksPlayer: true);

        public void Logout()
        {
            if (!LogoutSupported) return;

            Platform.SignOut();
            UpdateState(SocialSystemState.Disconnected);
        }

        public void AppendSocialLogin(UserApiConnectArgs login)
        {
            if (Platform.UserId is { } id && !string.IsNullOrEmpty(m_serverAuthCode)) login.GooglePlay = new() { AuthCode = m_serverAuthCode, PlayerId = id };
        }

        public void AppendSocialDisconnect(UserApiDisconnectArgs leave) => leave.GooglePlay = new();

        void SignIn(bool asksPlayer)
        {
            m_serverAuthCode = null;
            if (!IsLoggedIn && Platform.UserId == null) UpdateState(SocialSystemState.Undefined);
            Platform.SignIn(asksPlayer, (isSignedIn, problem) =>
            {
                if (isSignedIn) Platform.RequestToken(code => End(code ?? ""));
                else
                {
                    Binder.Log.Debug($"Login Unsuccessful: {problem}");
                    End("");
                }
            });

            void End(string code)
            {
                m_serverAuthCode = code;
                UpdateState(Platform.UserId == null ? SocialSystemState.Disconnected : SocialSystemState.Connected);
            }
        }

        void UpdateState(SocialSystemState state)
        {
            if (state == m_state) return;

            m_state = state;
            if (state == SocialSystemState.Connected) s_cachedUserId = Platform.UserId;
            SettingsStore.Set(StateKey, (int)state);
            Binder.EventBus.SocialSystemStateChanged(state);
        }

        IEnumerator Watch()
        {
            for (; ; )
            {
                yield return Wait.RealSeconds(SecondsBetweenLooks);
                if (IsDeciding) continue;

                if (IsLoggedIn && Platform.UserId != s_cachedUserId) UpdateState(SocialSystemState.Disconnected);
                if (!IsLoggedIn && Platform.UserId != null) SignIn(asksPlayer: false);
            }
        }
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
