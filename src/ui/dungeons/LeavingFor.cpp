#include "ui/dungeons/LeavingFor.h"

#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "net/Requests.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/framework/UIManager.h"

namespace {
struct NextPlace {
    std::function<void()> Go;
};
} // namespace

void LeavingFor::AskWhether(const QuestionTexts& texts, Delegate_ConfirmReceive_Type1 answer) {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, std::move(answer), texts);
}

bool LeavingFor::Asks(std::function<void()> then) {
    if (!BSUI_DugeonInfo::AsksToLeave()) return false;
    OwnState<NextPlace>().Go = std::move(then);
    return true;
}
void LeavingFor::Leave(const std::function<void()>& ask) {
    Requests::Ask(Game(), ask, [](RequestEnd how) {
        if (how == RequestEnd::Refused) Stays();
    });
}
void LeavingFor::Stays() {
    OwnState<NextPlace>().Go = nullptr;
}
static const int goesOnOutside = GameMain::MapIsReady.Add([] {
    const auto go = std::exchange(OwnState<NextPlace>().Go, nullptr);
    if (go) go();
});
