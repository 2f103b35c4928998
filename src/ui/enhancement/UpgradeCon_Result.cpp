// Applies the server's answer to an attempt. The item changes at once; the panel stays locked while the result is
// shown.
#include "ui/enhancement/UpgradeCon.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/items/ItemIcon_New.h"

namespace {
struct Outcome {
    std::string Text;
    bool IsGood = false;
    bool IsBig = false; // shown large across the screen, not among the other messages
};
void Tell(const Outcome& outcome) {
    const auto& [text, isGood, isBig] = outcome;
    if (UpgradeStage::Tells(text, isGood)) return;
    if (GameScreen::IsEnhancing()) return; // the animation shows the result itself
    const auto& messages = UIManager::instance->SimpleAlarmManager_;
    if (!messages) return;
    if (isBig)
        messages->SetBigAlarm(text, isGood);
    else
        messages->SetAlarm(text, isGood, 0);
}
// Null for results without a message.
const char* FailureText(int result) {
    switch (result) {
    case ENUM_ALL_ERROR_ENCHANT_FAIL: return "UI.ItemUpgradeTry.New.Fail";
    case ENUM_ALL_ERROR_ENCHANT_DOWN: return "UI.ItemUpgradeTry.New.Fail.Down";
    case ENUM_ALL_ERROR_ENCHANT_RESET:
    case ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY: return "UI.ItemUpgradeTry.New.Fail.Reset";
    case ENUM_ALL_ERROR_ENCHANT_DISTROY: return "UI.ItemUpgradeTry.New.Fail.Destroy";
    case ENUM_ALL_ERROR_ENCHANT_DAMAGE: return "UI.ItemUpgradeTry.New.Fail.Damage";
    default: return nullptr;
    }
}
// Whether the server has tried it, and used up the stone.
bool IsAttempt(int result) {
    switch (result) {
    case ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY:
    case ENUM_ALL_ERROR_ENCHANT_DAMAGE:
    case ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL: return true;
    default: return result < SP_ItemEnchant::LeastRefusal;
    }
}
const char* MessageOf(int result, int group) {
    if (result != SUCCESS) return FailureText(result);
    return group == EnchantGroup::Lowers ? "UI.Confirm.DegradeResult.Success" : "UI.Confirm.UpgradeResult.Success";
}
ResultType EndOfShow(int result) {
    switch (result) {
    case SUCCESS: return ResultType::success;
    case ENUM_ALL_ERROR_ENCHANT_DISTROY: return ResultType::Destroy;
    default: return ResultType::Fail;
    }
}
void TellUnable(UICon_Upgrade& window) {
    ToastWords("UI.UpgradeCon.Unable");
    window.Close();
}
} // namespace

bool UpgradeCon::HoldsTried() const {
    const auto &target = Target(), &stone = _ListItem_EnchantMaterial->Owned();
    return target && stone && target->unique == tried->unique && stone->unique == triedStone->unique;
}

void UpgradeCon::NetworkResult(int result, int detail) {
    const auto stage = StageOfTry();
    if (!tried || !IsAttempt(result)) {
        if (stage) stage->Close();
        return TellUnable(*_parent);
    }
    const Answer answer{result, detail};
    if (stage) {
        staged = answer;
        return stage->ResultProcessing(ToInt(EndOfShow(result)));
    }
    if (HoldsTried()) {
        Start(NetworkResultAfterBasicEffect(answer));
        return;
    }
    // The player may have left the window and be fighting now, so no full screen must open.
    ApplyUnseen(answer, _parent->IsStaged() && UIManager::instance->IsUIConActive(enum_UICon::UICon_Upgrade));
}
void UpgradeCon::CLickFuntionNetworkPrecess() {
    if (!HoldsTried()) return ApplyUnseen(staged, false);
    b_BeingUpgrade = false; // the full screen has shown the result
    ItemNetworkResult_Skip(staged);
}

int UpgradeCon::GroupOfTry() const {
    return ItemUpgradeTry_New::_iEnchantGroup(triedStone->index);
}
void UpgradeCon::Apply(const Answer& answer) {
    const auto [result, detail] = answer;
    // Looked up again, as the server may have replaced the item.
    if (const Item item = Game().inventoryItems_New.Get(tried->unique)) {
        Renew(*item, result, detail, GroupOfTry());
        if (result == SUCCESS) TellToAll(*item, GroupOfTry());
    }
    UseUp(triedStone);
    Game().UpdateItem();
}

// For a player who has left the panel or has chosen another item: the message then names the item.
void UpgradeCon::ApplyUnseen(const Answer& answer, bool canPlay) {
    const auto [result, detail] = answer;
    const int group = GroupOfTry(), before = tried->reinforcement;
    Apply(answer);
    b_BeingUpgrade = false;
    const bool isRisen = result == SUCCESS && group != EnchantGroup::Lowers;
    const bool isBroken = result == ENUM_ALL_ERROR_ENCHANT_DISTROY;
    if (canPlay && (isRisen || isBroken)) // only these two results have an animation
        return UIManager::instance->ConfirmWin_UpgradeResult(
            {.iresult = isRisen ? KnownUpgrade::Risen : KnownUpgrade::Broken,
             .Item = tried->index,
             .IsBound = tried->boundType,
             .StepBefore = before});
    const char* message = MessageOf(result, group);
    if (const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(tried->index); row && message)
        Tell({.Text =
                  row->GetName(tried->boundType) + ": " + ReplaceAll(Words(message), "<NUM>", std::to_string(detail)),
              .IsGood = result == SUCCESS});
}

Routine UpgradeCon::NetworkResultAfterBasicEffect(Answer answer) {
    // Up to this step, a player who skips the animation can go on at once. Later he hears the hammer and has to wait.
    constexpr int lastAtOnce = 4;
    if (_parent->IsEffSkip_CheckMarkOn() && Target()->reinforcement <= lastAtOnce) {
        b_BeingUpgrade = false;
        ItemNetworkResult_Skip(answer);
        co_return;
    }
    const int result = answer.Result;
    UISoundManager::Play(SoundType::강화_시도);
    _parent->ItemUpgradeTry->PlayAnswer(result);
    ItemNetworkResult_Skip(answer);
    constexpr float length = 1.5f, usualAfterTime = 1.2f; // seconds of the effect, and of its end, see the header
    const bool isLoss = result == ENUM_ALL_ERROR_ENCHANT_DISTROY || result == ENUM_ALL_ERROR_ENCHANT_DAMAGE;
    const float untilFree = length - (isLoss ? _ResultEffect_AfterTime : usualAfterTime);
    co_await Seconds(untilFree);
    b_BeingUpgrade = false;
    SetButtonImage();
}

void UpgradeCon::ItemNetworkResult_Skip(const Answer& answer) {
    const auto [result, detail] = answer;
    const int group = GroupOfTry();
    const bool isQuick = _parent->IsEffSkip_CheckMarkOn(); // the next step may need an animation again
    Apply(answer);
    Restart(_UpgradeBgEFF);
    if (isQuick) UISoundManager::PlayEnhanced(result == SUCCESS);
    const bool isLowered = result == SUCCESS && group == EnchantGroup::Lowers; // no success to celebrate
    if (const char* message = MessageOf(result, group))
        Tell({.Text = ReplaceAll(Words(message), "<NUM>", std::to_string(detail)),
              .IsGood = result == SUCCESS,
              .IsBig = !isQuick && !isLowered});
    News::Tell(Refresh::Coins);
    _parent->UpdateUi();
    SetButtonImage();
}

void UpgradeCon::Renew(ItemLiveData_New& target, int result, int detail, int group) {
    switch (result) {
    case SUCCESS:
    case ENUM_ALL_ERROR_ENCHANT_DOWN: target.reinforcement = detail; break;
    case ENUM_ALL_ERROR_ENCHANT_DAMAGE: target.bDamage = true; [[fallthrough]];
    case ENUM_ALL_ERROR_ENCHANT_RESET:
    case ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY:
        target.reinforcement =
            TextDataHolder::GetTextData_ItemEnchantInfo().GetEnchantFailResetStep(target, group, result);
        break;
    case ENUM_ALL_ERROR_ENCHANT_DISTROY: Game().RemoveItem(target.unique); break;
    default: break;
    }
}

void UpgradeCon::TellToAll(const ItemLiveData_New& target, int group) {
    const int reached = target.reinforcement;
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(target.index);
    const auto* ranks = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantInfo_New.Find(group);
    const auto* steps = ranks && item ? ranks->Find(item->iItem_ItemRank) : nullptr;
    const auto* step = steps ? steps->Get(reached) : nullptr;
    if (!step)
        Log::Error("UpgradeCon_ BroadCastError - {} / {}", target.index, reached);
    else if (step->iEnchant_Broadcast)
        Game().networkMain->SendSystemChat(ToInt(enum_SystemMsgType::ItemEnchant), static_cast<int>(target.unique),
                                           reached);
}
