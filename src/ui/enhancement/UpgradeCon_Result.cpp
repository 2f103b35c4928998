// Applies the server's answer to an attempt. The item changes at once; the panel stays locked while the result is
// shown.
#include "ui/enhancement/UpgradeCon.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Enhancement.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/AttemptEnd.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/items/ItemIcon_New.h"

namespace {
// What the player is told; empty for results without a message. newStep: the item's; group: the EnchantGroup of the
// stone.
std::string MessageOf(int result, int newStep, int group) {
    if (result == SUCCESS && group == EnchantGroup::Lowers) return Words("UI.Confirm.DegradeResult.Success");
    const char* text = AttemptEnd::Of(result).Text;
    return text ? ReplaceAll(Words(text), "<NUM>", StepInText(newStep)) : "";
}
void TellUnable(UICon_Upgrade& window) {
    ToastWords("UI.UpgradeCon.Unable");
    window.Close();
}
} // namespace

bool UpgradeCon::ShowsAttempt() const {
    const auto &target = Target(), &stone = _ListItem_EnchantMaterial->Owned();
    return target && stone && target->unique == attempt.Target->unique && stone->unique == attempt.Stone->unique;
}

void UpgradeCon::NetworkResult(int result, int detail) {
    const auto stage = StageOfTry();
    const ResultType played = AttemptEnd::Of(result).Played;
    if (!attempt.Target || played == ResultType::Error) {
        if (stage) stage->Close();
        return TellUnable(*_parent);
    }
    const Answer answer{result, detail};
    if (stage) {
        attempt.Staged = answer;
        return stage->ResultProcessing(ToInt(played));
    }
    if (ShowsAttempt()) {
        Start(NetworkResultAfterBasicEffect(answer));
        return;
    }
    // The player may have left the window and be fighting now, so no full screen must open.
    const bool canPlay = _parent->IsStaged() && UIManager::instance->IsUIConActive(enum_UICon::UICon_Upgrade);
    EndAttempt();
    OutcomeLook::Toast(ApplyUnseen(answer, canPlay));
}
OutcomeWords UpgradeCon::CLickFuntionNetworkPrecess() {
    EndAttempt();
    return ShowsAttempt() ? ItemNetworkResult_Skip(attempt.Staged) : ApplyUnseen(attempt.Staged, false);
}

// For a player who has left the panel or has chosen another item: the message then names the item.
OutcomeWords UpgradeCon::ApplyUnseen(const Answer& answer, bool canPlay) {
    const ItemLiveData_New& tried = *attempt.Target;
    const int group = attempt._iEnchantGroup, before = tried.reinforcement;
    attempt.Apply(answer);
    const auto words = [group, isBound = tried.boundType](int result, int detail, int index) -> OutcomeWords {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
        const std::string message = MessageOf(result, detail, group);
        if (!row || message.empty()) return {};
        return {.Text = row->NameInText(isBound) + ": " + message, .IsGood = result == SUCCESS};
    };
    const bool isRisen = answer.Result == SUCCESS && group != EnchantGroup::Lowers;
    const bool isBroken = AttemptEnd::Of(answer.Result).Played == ResultType::Destroy;
    if (!canPlay || !(isRisen || isBroken)) return words(answer.Result, answer.Detail, tried.index);
    // Only these two results have an animation. It tells them when it has come to them.
    UIManager::instance->ConfirmWin_UpgradeResult({.Item = tried.index,
                                                   .IsBound = tried.boundType,
                                                   .StepBefore = before,
                                                   .iresult = answer.Result,
                                                   .idetail = answer.Detail,
                                                   .Delegate_Receive = words});
    return {};
}

Routine UpgradeCon::NetworkResultAfterBasicEffect(Answer answer) {
    // Up to this step, a player who skips the animation can go on at once. Later he hears the hammer and has to wait.
    constexpr int lastAtOnce = 4;
    if (SkipsShow() && Target()->reinforcement <= lastAtOnce) {
        EndAttempt();
        OutcomeLook::Toast(ItemNetworkResult_Skip(answer));
        co_return;
    }
    UISoundManager::Play(SoundType::강화_시도);
    _parent->ItemUpgradeTry->PlayAnswer(answer.Result);
    OutcomeLook::Toast(ItemNetworkResult_Skip(answer));
    constexpr float length = 1.5f, usualAfterTime = 1.2f; // seconds of the effect, and of its end, see the header
    co_await Seconds(length - (AttemptEnd::Of(answer.Result).IsLoss ? _ResultEffect_AfterTime : usualAfterTime));
    EndAttempt();
}

OutcomeWords UpgradeCon::ItemNetworkResult_Skip(const Answer& answer) {
    const auto [result, detail] = answer;
    const int group = attempt._iEnchantGroup;
    const bool isQuick = SkipsShow(); // the next step may need an animation again
    attempt.Apply(answer);
    Restart(_UpgradeBgEFF);
    if (isQuick) OutcomeLook::Sound(result == SUCCESS);
    News::Tell(Refresh::Coins);
    _parent->UpdateUi();
    const bool isLowered = result == SUCCESS && group == EnchantGroup::Lowers; // no success to celebrate
    return {.Text = MessageOf(result, detail, group), .IsGood = result == SUCCESS, .IsBig = !isQuick && !isLowered};
}
