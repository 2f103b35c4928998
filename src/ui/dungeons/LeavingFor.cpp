#include "ui/dungeons/LeavingFor.h"

#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"

namespace {
struct NextPlace {
    std::function<void()> Go;
};
} // namespace

bool LeavingFor::Asks(std::function<void()> then) {
    if (!BSUI_DugeonInfo::AsksToLeave()) return false;
    OwnState<NextPlace>().Go = std::move(then);
    return true;
}
void LeavingFor::Stays() {
    OwnState<NextPlace>().Go = nullptr;
}
static const int goesOnOutside = GameMain::MapIsReady.Add([] {
    if (const auto go = std::exchange(OwnState<NextPlace>().Go, nullptr)) go();
});
