using Zuvivi.Tests.Cloud;

namespace Zuvivi.Tests.Playing;

// Moving to another computer through the copy folder.
internal sealed partial class SensiblePlayer
{
    /// <returns>The progress that was sent.</returns>
    public string UploadCamp()
    {
        Settle(3);
        // Nothing may be on its way while the camp is compared.
        Game.CampAutonomyOn = false;
        Settle(40);
        LinkCopyFolder();
        WaitUntil(static () => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend(), "a linked copy folder");
        Game.AutoSaveIfInLevel();
        Game.CurrentLevel!.AutoServer();
        ServerManager.SendAutoSaveInfo();
        return CampSnapshot.Take();
    }

    /// <returns>The progress that arrived.</returns>
    public string TakeOverCamp()
    {
        Settle(3);
        LinkCopyFolder();
        ClickIn<Component_ModalDialog2ButtonPlain>("Main");
        while (!(RestoreUtils.isConnectGoogle && ServerManager.IsCanSend()) && Seconds < StuckSeconds)
            Step(1 / 60f);
        return CampSnapshot.Take();
    }

    private void LinkCopyFolder()
    {
        Buttons(Hud.Object, "Btn_Setting").Exists(Click);
        ClickIn<Modal_Settings>("Buttons/Cloud");
        ClickIn<Modal_CloudSaveSettings>("Buttons/Folder");
    }

    private void ClickIn<T>(string button)
        where T : PopupUIBase
    {
        WaitUntil(static () => Top is T { isShowUI: true } && !UIManager.IsBusy, typeof(T).Name);
        Wait(0.5f);
        Buttons(Top!.Object, button).Exists(Click);
    }
}
