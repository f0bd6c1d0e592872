using Zuvivi.Tests.Cloud;

namespace Zuvivi.Tests.Stores;

/// <summary>The spending activities, the free-choice store and the recurring packs in the cloud copy.</summary>
public sealed class SpendingRestoreTests : CloudGameTest
{
    [Test]
    public void ASecondComputerTakesOverPointsBoardAndClaims()
    {
        string saved;
        using (var home = Start("home"))
        {
            AutoPanelManager.Instance.IsSilenced = true;
            OpenBothActivitiesToday();
            home.Run("place Zuvivi_Pegasus_4_Root 2; give Premium 200; wait 6; close");
            foreach (string pack in (string[])["LimitCumulative", "InfinityPack_a1", "ThreeChooseOnePack_49", "FreeChoiceStore_1"])
                Billing.OnPaymentSuccess(new PremiumCurrencyPackDefinition(pack, "49", 0, new List<GiftReward>(), "", 0));
            Assert.That(
                (LimitCumulativeManager.buyTimes, InfinityPackManager.Index, ThreeChooseOneManager.GetLastBuyPackEndTime().Length > 0),
                Is.EqualTo((1, 3, true)),
                "a purchase counts without its panel"
            );
            ShopRecorder.Instance.Set_FreeChoiceStore_BuyTimes([1, 0, 0, 0, 0]);
            LimitCumulativeManager.Instance.Claim(0);
            CumulativePaymentManager.Instance.ClaimLine(1);
            Currencies.Charge(CurrencyID.Premium, 190, "test");
            var draws = DiamondDepleteManager.Instance;
            draws.SetDrawDataFromPool();
            draws.BeginDraw(isTen: true);
            draws.EndDraw();
            draws.ClaimScoreCard(0, default);
            Assert.That((CumulativePaymentManager.Instance.currentScore, draws.usedScore), Is.EqualTo((40, 180)));
            home.Run("wait 2; close; wait 2; close");
            Play(home, 500);
            LinkCopyFolder(home);
            ServerManager.SendAutoSaveInfo();
            saved = Offers();
            home.Close();
        }
        using var laptop = Start("laptop");
        OpenBothActivitiesToday();
        RestoreFromCopyFolder(laptop);
        laptop.Run("wait 6");
        Assert.That(
            (Offers(), CumulativePaymentManager.Instance.isOpen, DiamondDepleteManager.Instance.isOpen),
            Is.EqualTo((saved, true, true))
        );
    }

    private static string Offers() =>
        string.Join(
            '\n',
            CumulativePaymentManager.Instance.GetSavaData(),
            DiamondDepleteManager.Instance.GetSavaData(),
            FreeChoiceStoreMgr.GetBuyTimes(0),
            Json.Write(LimitCumulativeManager.Instance.GetSaveData()),
            Json.Write(ThreeChooseOneManager.Instance.GetSaveData()),
            Json.Write(InfinityPackManager.Instance.GetSaveData())
        );

    private static void OpenBothActivitiesToday()
    {
        foreach (string key in (string[])[RemoteConfig.CumulativePaymentFreshVerson, RemoteConfig.DiamondDepleteFreshVerson_New])
        {
            var value = System.Text.Json.Nodes.JsonNode.Parse(RemoteConfig.Instance.TryGetRemoteConfig(key))!;
            value["startDaysAfterRegist"] = 0;
            RemoteConfig.Instance.remoteJsonConfig[key] = value.ToJsonString();
        }
    }
}
