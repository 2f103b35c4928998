#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"

#include "boot/LoadingUIManager.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/Skeleton.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UpgradeCon_Base.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_UpgradeResult, UICon,
          FIELDS(Text_Confirm, Text_ItemName, _itemIcon, WaitEffect, UpEffect, FaildEffect, GimmickSpine,
                 Cherry_BlossomSpine),
          ACTIONS(ClickConfirm, AnimationEvent, SetItemName, PlayItemDisappear, SoundPlay))

static constexpr auto detailLook = enum_ItemIcon_Type::Item_Detail_No_LockImage;

// --- Opening and closing

void UICon_Confirm_UpgradeResult::HideEffects() {
    for (const auto* effects : {&WaitEffect, &UpEffect, &FaildEffect})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
}
bool UICon_Confirm_UpgradeResult::Prepare(int itemIndex, int step, bool isBound) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    HideEffects();
    TextData = items.Find(itemIndex);
    if (!TextData) {
        Close();
        return false;
    }
    Text_ItemName->SetText(items.GetColorBaseOnItemRank(itemIndex) + (step >= 1 ? fmt::format("+{} ", step) : "") +
                           TextData->GetName(isBound) + " </color>");
    Text_Confirm->SetText(GameMain::GetTranslationFile("UI.Confirm.UpgradeResult.Confirm"));
    _CurState = State::Ready;
    return true;
}
void UICon_Confirm_UpgradeResult::ShowWaiting(int place) {
    if (!WaitEffect.Empty()) ShowPart(WaitEffect[std::min(place, WaitEffect.Count() - 1)], true);
    Open();
    if (!Animator_Base) Animator_Base = GetComponent<Animator>(); // beside it, so that its events arrive here
    if (Animator_Base && Animator_Base->Controller.empty()) Animator_Base->SetController("UpgradeResult");
    Start(Gimmicks());
    if (IsShown(Game()._LoadingUI)) Game()._LoadingUI->StartFadeIn4(nullptr, nullptr, nullptr);
}

void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(UpgradeType upgradeType,
                                                           const Ref<UpgradeCon_Base>& CurUpgradeCon,
                                                           const Ref<ItemIcon_New>& EquipIcon) {
    if (upgradeType != UpgradeType::ItemEnchant || !EquipIcon) return;
    panel = CurUpgradeCon;
    _resultType = ResultType::success;
    if (!Prepare(EquipIcon->index, EquipIcon->UpOrCnt, EquipIcon->boundType)) return;
    _itemIcon->SetItemIcon(EquipIcon->LiveData, detailLook);
    _itemIcon->SetColor(Color::White);
    constexpr int withoutRank = 6;
    ShowWaiting(TextData->iItem_ItemRank == 0 ? withoutRank : TextData->iItem_ItemRank);
}

void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(int BeforeUp, int result, int, int itemIndex, bool boundType,
                                                           Delegate__Confirm_UpgradeResult) {
    constexpr int destroyed = 4, withoutRank = 5;
    panel = nullptr;
    if (result != 0 && result != 1 && result != destroyed) return Close();
    _resultType = result == 0 ? ResultType::success : result == 1 ? ResultType::Fail : ResultType::Destroy;
    if (!Prepare(itemIndex, BeforeUp, boundType)) return;
    _itemIcon->SetItemIcon(itemIndex, boundType, BeforeUp, false, detailLook);
    _itemIcon->SetColor(Color::White);
    ShowWaiting(TextData->iItem_ItemRank == 0 ? withoutRank : TextData->iItem_ItemRank - 1);
}

void UICon_Confirm_UpgradeResult::Close() {
    StopAllRoutines();
    if (const auto& messages = UIManager::instance->SimpleAlarmManager_) messages->BigAlarmOff();
    ShowPart(Cherry_BlossomSpine, false);
    UICon::Close();
}
void UICon_Confirm_UpgradeResult::OpenSound() {
    if (GameMain::Instance) SoundPlay("Sound_UI_Open");
}
void UICon_Confirm_UpgradeResult::SoundPlay(const std::string& clip) {
    Game().SoundEffect(clip, false, true);
}

// --- The attempt

void UICon_Confirm_UpgradeResult::ClickConfirm() {
    if (_CurState == State::Ready) {
        _CurState = State::ServerWait;
        Attempt();
    } else if (_CurState == State::Processing_After_ServerCallBack) {
        _CurState = State::CloseReady;
        const Ref<LoadingUIManager> cover = Game()._LoadingUI;
        Ref<UICon_Confirm_UpgradeResult> self = this;
        const auto leave = [self, cover](int, int) {
            if (!self) return;
            self->_CurState = State::Closing;
            self->Close();
            if (cover) cover->StartFadeIn4(nullptr, nullptr, nullptr);
            self->HasLeft();
        };
        if (!cover) return leave(0, 0);
        cover->Object().SetActive(true);
        cover->StartFadeOut4(0, 0, leave, nullptr, nullptr);
    }
}

void UICon_Confirm_UpgradeResult::Attempt() {
    if (panel)
        panel->ClickFuntionProcess();
    else
        ResultProcessing(ToInt(_resultType));
}
void UICon_Confirm_UpgradeResult::Apply() {
    if (panel && panel->interfaceUpgradeResult) panel->interfaceUpgradeResult->Funtion();
}

void UICon_Confirm_UpgradeResult::ResultProcessing(int result) {
    if (result < 0 || result == ToInt(ResultType::Error)) return Close();
    Play(result, result == 0 ? "Success" : "Faild");
    if (result == 0) Start(Blossoms());
}
void UICon_Confirm_UpgradeResult::Play(int result, const char* state) {
    for (const Ref<SceneObject>& effect : result == 0 ? UpEffect : FaildEffect) ShowPart(effect, true);
    if (Animator_Base) Animator_Base->Play(state, 0);
}

void UICon_Confirm_UpgradeResult::AnimationEvent(int i) {
    if (i == 10)
        Text_Confirm->SetText(GameMain::GetTranslationFile("UI.Confirm.UpgradeResult.Result"));
    else if (i == 11) {
        Apply();
        _CurState = State::Processing_After_ServerCallBack;
    }
}

void UICon_Confirm_UpgradeResult::SetItemName() {
    if (!panel) return;
    const auto item = _itemIcon->LiveData ? Game().inventoryItems_New.Get(_itemIcon->LiveData->unique) : nullptr;
    if (!item || _resultType == ResultType::Destroy) return Text_ItemName->SetText("");
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    Text_ItemName->SetText(items.GetColorBaseOnItemRank(item->index) +
                           items.GetItemName(item->index, item->boundType, item->reinforcement) + "</color>");
    _itemIcon->SetItemIcon(item, detailLook);
    ShowPart(_itemIcon->Image_GradeBg, false);
}

void UICon_Confirm_UpgradeResult::PlayItemDisappear() {
    if (_resultType == ResultType::Destroy) Start(ItemIconDisappear());
}
Routine UICon_Confirm_UpgradeResult::ItemIconDisappear() {
    constexpr int steps = 50;
    for (int step = steps; step >= 0; --step) {
        _itemIcon->SetColor({1, 1, 1, static_cast<float>(step) / steps});
        co_await RealSeconds(0.1f);
    }
}

// --- What moves beside it

Routine UICon_Confirm_UpgradeResult::Gimmicks() {
    while (GimmickSpine) {
        co_await Seconds(Random::Range(10.f, 100.f));
        co_await Seconds(GimmickSpine->SetAnimation(0, "Gimmick_On", true));
        GimmickSpine->SetAnimation(0, "Gimmick_Off", true);
    }
}
Routine UICon_Confirm_UpgradeResult::Blossoms() {
    co_await Seconds(8);
    if (!Cherry_BlossomSpine) co_return;
    ShowPart(Cherry_BlossomSpine, true);
    co_await Seconds(Cherry_BlossomSpine->SetAnimation(0, "R_Cherry_Blossom_On", true));
    Cherry_BlossomSpine->SetAnimation(0, "R_Cherry_Blossom_OnEnd", true);
}
