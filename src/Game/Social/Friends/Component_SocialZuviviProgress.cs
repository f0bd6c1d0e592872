using System.Collections;
using System.Globalization;
using static Zuvivi.Ui.ModalGeneric1ButtonDefinition.Presets;

namespace Zuvivi.Social;

/// <summary>The bar that invitations fill, and the creature that a full bar gives.</summary>
public sealed class Component_SocialZuviviProgress : Component
{
    public const int SocialZuviviClaimLimit = 9;

    [Names(ContentKind.Item)]
    private const string _rewardId = "Zuvivi_Friend_0";
    private const int InvitesNeeded = 4;

    public static int socialZuviviClaimed => Service.GetMyUserModel()?.RewardsClaimed ?? 0;

    [Authored]
    private KitIcon RewardIcon { get; set; } = null!;

    [Authored]
    private Label ProgressLabel { get; set; } = null!;

    [Authored]
    private KitBar ProgressFill { get; set; } = null!;

    [Authored]
    private Label ZuvivisLeft { get; set; } = null!;

    private static ISocialModuleFriendService Service => QVNakamaFriendService.Instance;

    private static MatchObjectDefinition Reward => MatchObjectDefinition.GetDefinition(_rewardId)!;

    public void UpdateUI()
    {
        if (socialZuviviClaimed >= SocialZuviviClaimLimit)
        {
            Object.SetActive(false);
            return;
        }
        RewardIcon.Object.SetActive(true);
        RewardIcon.ShowReward(_rewardId);
        ProgressFill.Show(Service.GetMyUserModel()?.InvitesSent ?? 0, InvitesNeeded);
        ZuvivisLeft.Text = string.Format(
            null,
            LocalizedText.Get("Script/Smart_Timed_Shop_Quantity_Left"),
            (SocialZuviviClaimLimit - socialZuviviClaimed).ToThousandthString()
        );
        TryClaimZuvivi();
    }

    public void TryClaimZuvivi()
    {
        if (
            !QVServices.GetGameBackendService.IsAvailable
            || socialZuviviClaimed >= SocialZuviviClaimLimit
            || !Service.CanClaimSocialZuvivi()
        )
            return;
        Service.TryClaimSocialZuvivi(succeeded =>
        {
            if (!succeeded)
            {
                UIManager.Show(
                    Simple1Button(
                        "",
                        QVServices.GetGameBackendService.IsAvailable
                            ? LocalizedText.Friend_Generic_Error
                            : LocalizedText.Friends_Connection_Error
                    )
                );
                return;
            }
            AwardZuvivi();
            if (this.Exists())
                UpdateUI();
        });
    }

    public static void AwardZuvivi()
    {
        QVFriendUtils.DropGiftsInCamp([_rewardId]);
        Tell(string.Format(CultureInfo.CurrentCulture, LocalizedText.Friend_Social_Zuvivi_Obtained, Reward.Name));
        AudioManager.Play(AudioManager.SFX_Friend_SocialZuviviGet);
    }

    [Authored]
    public void OnSocialZuviviClicked()
    {
        AudioManager.Play(AudioManager.SFX_Friend_SocialZuviviProgress);
        Tell(LocalizedText.Friend_Social_Zuvivi_Desc);
    }

    protected override void OnCreated() => RewardIcon.Object.SetActive(false);

    protected override void OnEnabled() => StartRoutine(ShowCooldown());

    protected override void OnDisabled() => StopAllRoutines();

    private static void Tell(string body) =>
        UIManager.Show(Simple1Button(LocalizedText.Friend_Social_Zuvivi_Title, body).SetFocalObject(Reward, enableRays: true));

    private IEnumerator ShowCooldown()
    {
        while (true)
        {
            ProgressLabel.Text = Service.IsSocialInviteInCooldown()
                ? Service.GetFormattedInviteCooldown()
                : LocalizedText.Friend_Social_Zuvivi_Desc_Short_Daily;
            yield return Wait.Seconds(1);
        }
    }
}
