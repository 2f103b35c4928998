// An attempt that is shown in a window of its own, a stage. Its first press asks the server, its last one leads back.
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "net/Requests.h"
#include "protocol/enums/Enhancement.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/UICon_Confirm_SuhoUpGradeResult.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/login/LoadingUIManager.h"

// Closes this panel and opens the stage, behind a fade.
void Control_SuhoGrow_GrowStar::Present(int guardian) {
    const Guardian before = std::make_shared<SinSuData>(*Game().dicSinSu_HoldData[guardian]);
    Close();
    const Ref<Control_SuhoGrow_GrowStar> self = this;
    const auto pressed = [guardian, before] { AskFromStage(guardian, before); };
    const auto outcomeShown = [self, guardian, before]() -> OutcomeWords {
        const Guardian now = Game().dicSinSu_HoldData.Get(guardian);
        if (!self || !now) return {};
        self->RenewList();
        return WordsFor(before, now);
    };
    const auto left = [self, guardian, before] {
        const Guardian now = Game().dicSinSu_HoldData.Get(guardian);
        // Whoever has left the guardians' window as well doesn't want to go on.
        if (self && now && IsShown(Ref<UICon_Suho>(&self->Window()))) self->GoOn(before, now);
    };
    LoadingUIManager::Cover(
        *this, [=] { UIManager::instance->ConfirmWin_SuhoUpgradeTry(guardian, pressed, outcomeShown, left); });
}
void Control_SuhoGrow_GrowStar::AskFromStage(int guardian, const Guardian& before) {
    const auto stage =
        UIManager::instance->Find<UICon_Confirm_SuhoUpGradeResult>(enum_UICon::UICon_Confirm_SuhoUpGradeResult);
    Requests::Ask(
        *stage, [guardian] { AskForStar(guardian); },
        [stage, guardian, before](RequestEnd how) {
            if (!IsShown(stage)) return;
            if (how != RequestEnd::Answered) return stage->ResultProcessing(ToInt(ResultType::Error));
            const Guardian now = Game().dicSinSu_HoldData.Get(guardian);
            stage->ResultProcessing(ToInt(now && HasGrown(before, now) ? ResultType::success : ResultType::Fail));
        });
}
