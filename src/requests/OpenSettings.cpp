/*
 * Compares the settings every half second with those last sent while the window is shown, and
 * sends them when they differ and no answer is awaited. SaveOf notes the sent words in
 * SentSettings, and IsAnswered empties that list whatever the answer holds, which lets the next
 * change go out.
 */
#include "requests/OpenSettings.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "protocol/Login.h"
#include "requests/NetworkMain.h"

namespace {
struct SentSettings {
    List<uint32_t> Words; // empty when no answer is awaited
};
} // namespace

void OpenSettings::SaveOf(Component& window) {
    constexpr const char* Name = "SaveSettings";
    constexpr float Pause = 0.5f; // seconds
    window.CancelDelayed(Name);
    window.Repeat(Name, Pause, Pause, [&window, saved = Game().uSettings]() mutable {
        const List<uint32_t>& words = Game().uSettings;
        if (!window.Object().ActiveInHierarchy()) return window.CancelDelayed(Name);
        List<uint32_t>& underWay = OwnState<SentSettings>().Words;
        // A change made while an answer is awaited isn't lost: saved still differs from it, so a
        // later round sends it. A failed send changes neither list and is likewise tried again.
        if (words == saved || !underWay.Empty()) return;
        CP_Setting packet;
        packet.Fill(packet.dwSettings, words);
        if (Game().networkMain->SendPacket(packet)) saved = underWay = words;
    });
}
bool OpenSettings::IsAnswered(const List<uint32_t>& words) {
    return words == std::exchange(OwnState<SentSettings>().Words, {});
}
