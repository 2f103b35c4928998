/*
 * Runs a routine on the UIManager that waits until UISet has finished, looks the window up by its
 * kind and then hands it to the caller's function.
 */
#include "ui/framework/Launch.h"

#include "ui/framework/UIManager.h"

namespace {
// The parameters are values because the routine outlives the call that starts it; a reference to
// `call` would dangle after the wait.
Routine CallWhenLoaded(enum_UICon kind, Bring bring, std::function<void(UICon& window)> call) {
    Ref<UIManager> manager = UIManager::instance;
    co_await Finished(manager->Start(manager->UISet(kind)));
    Ref<UICon> window = manager->Find<UICon>(kind);
    if (!window) co_return; // the log says why the window can't be loaded
    if (bring == Bring::ToFront) window->Object().SetAsLastSibling();
    call(*window);
}
} // namespace

RunningRoutine LaunchWindow(enum_UICon kind, Bring bring, std::function<void(UICon& window)> call) {
    return UIManager::instance->Start(CallWhenLoaded(kind, bring, std::move(call)));
}

std::string UsualText(const std::string& text, const char* key) {
    return text == UsualWords ? GameMain::GetAutoTranslate(key) : text;
}
