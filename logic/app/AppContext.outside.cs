/*
 * Connects a starting game to the services around it, in steps that the start-up can wait on.
 * StartReceiver starts the push receiver and labels crash reports with the build. AskForConsent
 * and SignInOutside are coroutines that hold the start-up until the player and the services have
 * answered. MeetOutside needs the player and so comes after the login; it creates the adapters
 * that work with his id. The consent step leaves its answer in m_hasJustAgreed, which MeetOutside
 * hands to the attribution service.
 */
using System.Collections;

namespace App;

// What surrounds the game on a device, from the start on.
partial class AppContext
{
    IDFAController m_tracking;

    /// <summary>The player has agreed to the terms in this start.</summary>
    bool m_hasJustAgreed;

    static void StartReceiver()
    {
        // Keys set before the service is ready wait in FirebaseReady and are sent in order by
        // SetReady. On a later start they go out at once.
        if (!FirebaseReady.IsReady) Outside.Receiver.Start(FirebaseReady.SetReady);
        CrashlyticsContext.SetKey("quelt_client_build_type", "Release");
        if (BuildResources.FindDeployTarget() == null) return;

        var build = Binder.BuildResources.BuildManifest;
        CrashlyticsContext.SetKey("quelt_build_job_name", build.BuildJobName);
        CrashlyticsContext.SetKey("quelt_build_number", build.BuildNumber);
        CrashlyticsContext.SetKey("quelt_deploy_target", build.DeployTarget);
        CrashlyticsContext.SetKey("quelt_git_hash", build.GitHash);
    }

    /// <summary>Nothing of him leaves the device before he has answered.</summary>
    IEnumerator AskForConsent()
    {
        // Fetched while the player reads the terms, so that both waits overlap.
        var services = ServicesConfig.Fetch();
        m_hasJustAgreed = false;
        m_tracking ??= new(Outside.Consent);
        yield return QuorvSdkAdapter.WaitForUserAgreement(Outside.Consent, wasAsked => m_hasJustAgreed = wasAsked);
        while (!services.IsCompleted) yield return null;
        ServicesConfig.Read(services.Result);
        // Without a screen the explanation counts as read at once; otherwise ShowIDFAPanel would
        // wait for an answer that nobody can give.
        if (ServicesConfig.IsIDFAEnabled) yield return m_tracking.ShowIDFAPanel(Screen == null ? static understood => understood() : Screen.ExplainTracking);
    }

    static IEnumerator SignInOutside()
    {
        if (Outside.Platform != null)
        {
            var system = CreatePersistentSceneObject<Social.SocialSystem>(Binder.PersistentObjectRootTm);
            Binder.SocialSystem = system;
            // Registered first, since a change of state is announced on the event bus and
            // listeners may look in the Binder.
            system.Initialize();
        }
        while (!ServerSelection.OfflineSelected && Binder.SocialSystem is { IsDeciding: true }) yield return null;
    }

    /// <summary>The player is known now, and so is what his server allows.</summary>
    void MeetOutside(Player player)
    {
        var root = Binder.PersistentObjectRootTm;
        CrashlyticsContext.SetUserId($"{player.Id}");
        Binder.AdsSystem.Initialize(player.Id);
        CreatePersistentSceneObject<QuorvSdkAdapter>(root);
        QuorvSdkAdapter.SetPlatformUser(player.Id);
        Binder.AdjustTracking = CreatePersistentSceneObject<AdjustTracking>(root);
        // Reads the kill switches in Binder.DynamicConfig, so the login must have set that before.
        Binder.AdjustTracking.Initialize(player.Id, m_hasJustAgreed);
        Binder.PushNotificationSystem = CreatePersistentSceneObject<PushNotificationSystem>(root);
        // FacebookAdapter reads Outside.Friends as soon as it is created, so it must not exist
        // without one.
        Binder.FacebookAdapter = Outside.Friends == null ? null : CreatePersistentSceneObject<FacebookAdapter>(root);
        Binder.KTPlayService = Outside.Community == null ? null : CreatePersistentSceneObject<KTPlayService>(root);
        Binder.KTPlayService?.InitializeWithUser($"{player.Id}", player.Name);
    }
}
