// Launchers of the general dialogs.
#include "ui/framework/UIManager.h"

#include "engine/ui/CanvasGroup.h"
#include "ui/framework/Launch.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

using enum enum_UICon;

namespace {
// In the login scene the windows are hidden and transparent; a notice of the sign-in must be seen there all the same.
void ShowWindows(UIManager& manager) {
    manager.Object().SetActive(true);
    if (auto group = manager.GetComponent<CanvasGroup>()) group->SetAlpha(1);
}
} // namespace

// The dialog names its buttons by their place. The callers' first text is that of the confirming, the right one.
void UIManager::ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele,
                                 const std::string& content1, const std::string& content2, const std::string& var,
                                 const std::string& title, const std::string& leftBtn, const std::string& rightBtn) {
    std::string heading = UsualText(title, "UIManager.ConfirmWin_Type1.2147.157", "알림");
    std::string yes = UsualText(leftBtn, "UIManager.ConfirmWin_Type1.2147.178", "확인");
    std::string no = UsualText(rightBtn, "UIManager.ConfirmWin_Type1.2147.201", "취소");
    ShowWindows(*this);
    Launch<UICon_ConfirmWin_Type1>(UICon_Confirm_Type1, [=](UICon_ConfirmWin_Type1& window) {
        window.ConfirmWin(confirmType, dele, content1, content2, var, heading, no, yes);
    });
}

void UIManager::ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                                       const std::string& content1, const std::string& content2, const std::string& var,
                                       const std::string& title, const std::string& leftBtn,
                                       const std::string& rightBtn) {
    std::string heading = UsualText(title, "UIManager.ConfirmWin_ConnectType.2174.169", "알림");
    std::string left = UsualText(leftBtn, "UIManager.ConfirmWin_ConnectType.2174.190", "확인");
    std::string right = UsualText(rightBtn, "UIManager.ConfirmWin_ConnectType.2174.213", "취소");
    ShowWindows(*this);
    Launch<UICon_ConfirmWin_ConnectType>(UICon_Confirm_ConnectType, [=](UICon_ConfirmWin_ConnectType& window) {
        window.ConfirmWin_ConnectType(confirmType, dele, content1, content2, var, heading, left, right);
    });
}
