// Functions that open the dialogs for offline play, for gathering and making, and small popups.
#include "ui/framework/dialogs/Dialogs.h"

#include "game/texts/Words.h"
#include "ui/castles/taxes/UICon_Confirm_Distribution.h"
#include "ui/framework/Launch.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"
#include "ui/hud/dialogs/ExplanationWindows.h"
#include "ui/hud/dialogs/Gauges.h"
#include "ui/hud/dialogs/OfflineDialogs.h"
#include "ui/hud/dialogs/PushedNotices.h"
#include "ui/hud/dialogs/UICon_Confirm_FortunePreset.h"
#include "ui/hud/dialogs/UICon_Confirm_LevelPopUp.h"
#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"
#include "ui/older/screen/ScheduleAndPushCon.h"

using Kind = enum_UICon;

// --- Offline play

void Dialogs::Confirm_Offline(Delegate_ConfirmReceive_Offline del) {
    // The lambda captures del by value, so the window can still be given the delegate if it is
    // filled after this method has returned. The method calls nothing on del itself; it hands it
    // to SetConfirmCon.
    Inform<UICon_ConfirmWin_OfflineMode>(Kind::UICon_Confirm_OfflineMode,
                                         [=](UICon_ConfirmWin_OfflineMode& window) { window.SetConfirmCon(del); });
}
// Puts the caller's question together with three translated texts and gives them to the window as
// one QuestionTexts, along with the kind of buttons and the delegate for the answer.
void Dialogs::ConfirmWin_OfflineMode_Alarm(enum_BtnType confirmType, Delegate_Confirm_OfflineMode_Alarm dele,
                                           const std::string& content) {
    // Designated initializers must follow the order in which the members are declared, so Content,
    // Title, Yes and No can't be rearranged here. The three keys are looked up as they stand;
    // changing one changes which translation is found.
    const QuestionTexts texts{.Content = content,
                              .Title = GameMain::GetAutoTranslate("UIManager.ConfirmWin_OfflineMode_Alarm.2160.174"),
                              .Yes = GameMain::GetAutoTranslate("UIManager.ConfirmWin_OfflineMode_Alarm.2160.195"),
                              .No = GameMain::GetAutoTranslate("UIManager.ConfirmWin_OfflineMode_Alarm.2160.218")};
    // texts is a local variable, so the lambda takes it by value. A capture by reference would
    // dangle if the window were filled after the return.
    Launch<::UiCon_Confirm_OfflineMode_Alarm>(
        Kind::UiCon_Confirm_OfflineMode_Alarm,
        [=](::UiCon_Confirm_OfflineMode_Alarm& window) { window.ConfirmWin(confirmType, dele, texts); });
}

// --- What takes its time

void Dialogs::Confirm_GetheringGage(const std::string& _title, float _fTimer) {
    // The template argument and the Kind have to name the same window. Here the class begins with
    // UICON_ and the Kind with UICon_, so a case-sensitive search for one misses the other.
    Launch<UICON_Confirm_GetheringGage>(Kind::UICon_Confirm_GetheringGage, [=](UICON_Confirm_GetheringGage& window) {
        window.ConfirmGage(_title, _fTimer);
    });
}

// --- Popups

void Dialogs::ConfirmWin_Push(const std::string& strTitle, const std::string& strContet, const std::string& strBody) {
    // The parameters are references, but [=] copies the strings themselves, so the caller's texts
    // needn't outlive this call.
    Launch<::UICon_Confirm_Push>(Kind::UICon_Confirm_Push, [=](::UICon_Confirm_Push& window) {
        // PushOpen gets the title and the content, but not the body. While it runs, _strBody
        // doesn't hold the new text yet.
        window.PushOpen(strTitle, strContet);
        // Written on each opening, even when strBody is empty, so the body of an earlier notice
        // doesn't stay in a window that is used again.
        window._strBody = strBody;
    });
}
// Spreads one notice over up to three places: a popup, the running alarm and the list of push
// notices. How much of it each place gets depends on whether there is a longer part in more.
void Dialogs::ShowNoticeOfOperators(const std::string& text, const std::string& more) {
    // The popup is for notices with a longer part: text becomes its content and more its body.
    // With an empty more no popup opens, and the notice is left to the two steps below.
    if (!more.empty()) ConfirmWin_Push(Words("UI.Notification.Title"), text, more);
    // UIManager::instance is used without a test, so it must be set before a notice arrives. The
    // alarm manager inside it may be null; then just the alarm is skipped, and the push notice is
    // still set.
    const Ref<SimpleAlarmManager> messages = UIManager::instance->SimpleAlarmManager_Notice_Management;
    if (messages) messages->SetAlarm(text, true);
    // Joins both parts with a line break: "Closing soon" and "Back at noon" become "Closing
    // soon\nBack at noon". With an empty more, text goes in alone, without a line break at its
    // end.
    ScheduleAndPushCon::SetPushNotice(more.empty() ? text : text + "\n" + more);
}
// Uses a PushOpen with title and content as ConfirmWin_Push does, but on a window of another
// class, and sets no body afterwards.
void Dialogs::Confirm_DPSStart(const std::string& strTitle, const std::string& strContet) {
    Launch<::UICon_Confirm_DPSDungeonStart>(
        Kind::UICon_Confirm_DPSDungeonStart,
        [=](::UICon_Confirm_DPSDungeonStart& window) { window.PushOpen(strTitle, strContet); });
}
void Dialogs::ConfirmWin_LevelPopup(int iIndex) {
    Inform<::UICon_Confirm_LevelPopUp>(Kind::UICon_Confirm_LevelPopUp,
                                       [=](::UICon_Confirm_LevelPopUp& window) { window.Open(iIndex); });
}
void Dialogs::Confirm_CastleDistribution(int iCastleIndex) {
    Launch<::UICon_Confirm_Distribution>(Kind::UICon_Confirm_Distribution,
                                         [=](::UICon_Confirm_Distribution& window) { window.Open(iCastleIndex); });
}
void Dialogs::Confirm_EquipAndFortunePreset() {
    Launch<::UICon_Confirm_FortunePreset>(Kind::UICon_Confirm_FortunePreset,
                                          [](::UICon_Confirm_FortunePreset& window) { window.Open(); });
}

// The delegate and the three values go to the window unchanged. Any check of iValue or Unique has
// to happen in the window or in the caller.
void Dialogs::ConfirmWin_Calculator(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iValue) {
    Launch<ConfirmManager_Calculator>(Kind::UICon_Confirm_Calculator, [=](ConfirmManager_Calculator& window) {
        window.Open(dele, iIndex, Unique, iValue);
    });
}
void Dialogs::ConfirmWin_Explain(const std::string& _String_Explain, const std::string& _String_Title,
                                 ON_ConfirmWin_ExplainOpen oN_ConfirmWin_ExplainOpen) {
    // Worked out before Launch, so the lambda carries a finished heading. The window is given what
    // UsualText makes of the title and this key, not _String_Title itself.
    std::string heading = UsualText(_String_Title, "UIManager.ConfirmWin_Explain.2912.60");
    Launch<::UICon_ConfirmWin_Explain>(Kind::UICon_ConfirmWin_Explain, [=](::UICon_ConfirmWin_Explain& window) {
        window.Open(_String_Explain, heading);
        // The delegate is optional, and an empty one is skipped. It runs after Open, so the caller
        // can adjust a window that already has its text and heading. The pointer is lent: it gives
        // no ownership of the window.
        if (oN_ConfirmWin_ExplainOpen) oN_ConfirmWin_ExplainOpen(&window);
    });
}
// Here dele goes into Open and the window decides when to call it, whereas ConfirmWin_Explain
// calls its delegate itself after Open.
void Dialogs::ConfirmWin_ImagePopup(const std::string& strTitle, const std::string& strImageName,
                                    ON_ConfirmWin_Image_PopUp_Open dele) {
    Inform<::UICon_ConfirmWin_Image_PopUp>(
        Kind::UICon_ConfirmWin_Image_PopUp,
        [=](::UICon_ConfirmWin_Image_PopUp& window) { window.Open(strTitle, strImageName, dele); });
}

void Dialogs::Confirm_MiniChat(const GuideSpeech& speech) {
    // Names its capture instead of using [=], with the same effect: speech is a reference, and the
    // lambda holds a copy of the GuideSpeech.
    Launch<::UICon_Confirm_MiniChat>(Kind::UICon_Confirm_MiniChat,
                                     [speech](::UICon_Confirm_MiniChat& window) { window.Confirm_MiniChat(speech); });
}
