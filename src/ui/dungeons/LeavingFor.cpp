#include "ui/dungeons/LeavingFor.h"

#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "net/Requests.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
struct NextPlace {
    std::function<void()> Go;
};
void ForgetNextPlace() {
    OwnState<NextPlace>().Go = nullptr;
}
void LeaveBy(const LeavingWay& way) {
    if (!way.IsAnswered) return way.Leave();
    Requests::Ask(Game(), way.Leave, [](RequestEnd how) {
        if (how == RequestEnd::Refused) ForgetNextPlace();
    });
}
} // namespace

void LeavingFor::AskWhether(const QuestionTexts& texts, Delegate_ConfirmReceive_Type1 answer) {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, std::move(answer), texts);
}

void LeavingFor::Ask(const LeavingWay& way, std::function<void()> then) {
    OwnState<NextPlace>().Go = std::move(then);
    const auto answered = [way](bool yes) {
        if (yes)
            LeaveBy(way);
        else
            ForgetNextPlace();
    };
    if (way.Again.empty()) return AskWhether(way.Question, answered);
    AskWhether(way.Question, [answered, again = way.Again](bool yes) {
        if (yes)
            AskWhether({.Content = again}, answered);
        else
            ForgetNextPlace();
    });
}
bool LeavingFor::Asks(std::function<void()> then) {
    const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_);
    const std::optional<LeavingWay> way = panel ? panel->WayOut() : std::nullopt;
    if (way) Ask(*way, std::move(then));
    return way.has_value();
}
static const int goesOnOutside = GameMain::MapIsReady.Add([] {
    const auto go = std::exchange(OwnState<NextPlace>().Go, nullptr);
    if (go) go();
});
