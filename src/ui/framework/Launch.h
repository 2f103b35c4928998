// Functions that open a window with data from the caller. The window is loaded when it is needed for the first time. So
// the call returns at once, and the window gets its data some frames later.
//
//     void UIManager::Confirm_LevelPopUp(int iIndex) {
//         Launch<UICon_Confirm_LevelPopUp>(enum_UICon::UICon_Confirm_LevelPopUp,
//                                          [=](UICon_Confirm_LevelPopUp& window) { window.Open(iIndex); });
//     }
#pragma once

#include "engine/Component.h"
#include "ui/framework/UICon.h"

// Whether the window moves in front of the others in its layer, or keeps its place.
enum class Bring { ToFront, AsItStands };

RunningRoutine LaunchWindow(enum_UICon kind, Bring bring, std::function<void(UICon& window)> call);

template <typename Window, typename Call>
RunningRoutine Launch(enum_UICon kind, Call call) {
    return LaunchWindow(kind, Bring::ToFront,
                        [call = std::move(call)](UICon& window) { call(dynamic_cast<Window&>(window)); });
}

// Opens a window that only informs the player, without moving it to the front. Also used for links and answers of the
// server, which would be lost if the window wasn't loaded.
template <typename Window, typename Call>
RunningRoutine Inform(enum_UICon kind, Call call) {
    return LaunchWindow(kind, Bring::AsItStands,
                        [call = std::move(call)](UICon& window) { call(dynamic_cast<Window&>(window)); });
}

// Loads a window before it returns, for callers that can't wait (UIManager_Windows.cpp). Null if there is no such
// window.
Ref<UICon> LoadWindowNow(enum_UICon kind);

// Returns the text, or that of `key` if the caller passes UsualWords.
std::string UsualText(const std::string& text, const char* key);
