/*
 * Plays one attempt for one of two sources: a live panel that sends the request and applies the
 * answer, or a stored KnownUpgrade that is only replayed. Each SetConfirm_UpgradeResult sets its
 * own source, clears the other and ends in Begin. Ask, Apply and Play are hooks of UpgradeStage;
 * Ask and Apply look at panel first and at known second.
 */
#include "ui/enhancement/UICon_Confirm_UpgradeResult.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/AttemptEnd.h"
#include "ui/enhancement/UpgradeCon_Base.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Confirm_UpgradeResult, UpgradeStage, FIELDS(_itemIcon),
          ACTIONS(PlayItemDisappear, PlayItemDisappearTest, EscapeFirst))
OPTIONAL(UICon_Confirm_UpgradeResult, PlayItemDisappearTest) // for clips

// --- Opening the window

void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(const Ref<UpgradeCon_Base>& CurUpgradeCon,
                                                           const Ref<ItemIcon_New>& EquipIcon) {
    Clear();
    tried = EquipIcon ? EquipIcon->LiveData : nullptr;
    const auto* row = tried ? TextDataHolder::GetTextData_ItemInfo().Find(tried->index) : nullptr;
    if (!row) return Close();
    panel = CurUpgradeCon;
    // Ask and Apply turn to known as soon as panel is null, so a result left from an earlier use
    // would be played instead.
    known.reset();
    Begin(*row, tried->reinforcement, tried->boundType, enum_ItemRank_Harvolen::Legend);
}
void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(const KnownUpgrade& upgrade) {
    Clear();
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(upgrade.Item);
    if (!row) return Close();
    // With tried null, SetItemName takes the index and step kept here and doesn't search the
    // inventory.
    tried = nullptr;
    panel = nullptr;
    known = upgrade;
    Begin(*row, upgrade.StepBefore, upgrade.IsBound, enum_ItemRank_Harvolen::Hero);
}
void UICon_Confirm_UpgradeResult::Begin(const _TextData_ItemInfo_New& row, int step, bool bound,
                                        enum_ItemRank_Harvolen unranked) {
    _i32ItemIndex = row.iItem_Index;
    _32Up = step;
    isBound = bound;
    // Must be reset before SetItemName, which writes an empty name for a broken item. The colour
    // undoes an earlier fade, which ends with a clear picture.
    hasBroken = false;
    _itemIcon->SetColor(Color::White);
    SetItemName();
    ShowWaiting(UpgradeType::ItemEnchant, row.iItem_ItemRank == 0 ? ToInt(unranked) : row.iItem_ItemRank);
}

void UICon_Confirm_UpgradeResult::SetItemName() {
    using enum enum_ItemIcon_Type;
    if (hasBroken) return Text_ItemName->SetText("");
    // Looks the item up again by its id, so the name and icon follow its present step; if it is
    // gone, the kept values serve.
    if (const auto now = tried ? Game().inventoryItems_New.Get(tried->unique) : nullptr) {
        _32Up = now->reinforcement;
        _itemIcon->SetItemIcon(now, Item_Detail_No_LockImage);
    } else
        _itemIcon->SetItemIcon(_i32ItemIndex, isBound, _32Up, Item_Detail_No_LockImage);
    Text_ItemName->SetText(GameNames::RankedItem(_i32ItemIndex, _32Up, isBound));
}

// --- The course of an attempt

bool UICon_Confirm_UpgradeResult::ShowsAttemptOf(const UpgradeCon_Base& other) const {
    return _CurState == State::ServerWait && panel.Get() == &other && Object().ActiveInHierarchy();
}
void UICon_Confirm_UpgradeResult::Ask() {
    if (panel)
        panel->ClickFuntionProcess();
    else if (known)
        ResultProcessing(ToInt(AttemptEnd::Of(known->iresult).Played));
    else
        Close(); // the panel that opened this window no longer exists
}
OutcomeWords UICon_Confirm_UpgradeResult::Apply() {
    if (panel) return panel->CLickFuntionNetworkPrecess();
    if (!known) return {};
    // Stored even without a delegate. With StepBefore 7 and idetail 8, Begin sets 7 and the next
    // SetItemName shows 8.
    _32Up = known->idetail;
    if (!known->Delegate_Receive) return {};
    return known->Delegate_Receive(known->iresult, known->idetail, known->Item);
}
void UICon_Confirm_UpgradeResult::Play(int result) {
    hasBroken = result == ToInt(ResultType::Destroy);
}

void UICon_Confirm_UpgradeResult::PlayItemDisappear() {
    if (hasBroken) PlayItemDisappearTest();
}
void UICon_Confirm_UpgradeResult::PlayItemDisappearTest() {
    Start(Disappear());
}
Routine UICon_Confirm_UpgradeResult::Disappear() {
    constexpr float step = 0.02f, pause = 0.1f;
    // About 50 steps of 0.1 seconds, so the fade takes some five seconds.
    for (float alpha = 1; alpha > 0; alpha -= step) {
        _itemIcon->SetColor(Color::White.WithAlpha(alpha));
        co_await RealSeconds(pause);
    }
    // The loop draws only values above zero, so the last trace is removed here.
    _itemIcon->SetColor(Color::Clear);
}
