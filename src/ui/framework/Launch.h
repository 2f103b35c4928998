// Launchers: a window is loaded when it is first wanted, and then gets what its caller gave. The call returns at once,
// the window is filled some frames later.
//
//     void UIManager::Confirm_LevelPopUp(int iIndex) {
//         Launch<UICon_Confirm_LevelPopUp>(enum_UICon::UICon_Confirm_LevelPopUp,
//                                          [=](UICon_Confirm_LevelPopUp& window) { window.Open(iIndex); });
//     }
#pragma once

#include "engine/Component.h"
#include "ui/framework/UICon.h"

// Where the window stands among those of its layer when it is called.
enum class Bring { ToFront, AsItStands };

RunningRoutine LaunchWindow(enum_UICon kind, Bring bring, std::function<void(UICon& window)> call);

template <typename Window, typename Call>
RunningRoutine Launch(enum_UICon kind, Call call, Bring bring = Bring::ToFront) {
    return LaunchWindow(kind, bring, [call = std::move(call)](UICon& window) { call(dynamic_cast<Window&>(window)); });
}

// For what only informs: it opens where it stands among the windows of its layer. Links and answers go this way too, so
// that none is lost because its window was never opened.
template <typename Window, typename Call>
RunningRoutine Inform(enum_UICon kind, Call call) {
    return Launch<Window>(kind, std::move(call), Bring::AsItStands);
}

// Loads a window within the call, for what can't wait; null when there is none of that kind.
Ref<UICon> LoadWindowNow(enum_UICon kind);

// Callers say "baseValue" where the usual text is to stand.
std::string UsualText(const std::string& text, const char* key);
