/*
 * Fills one window for both ends of a transcendence. SetTranscendenceResult writes the texts for
 * either case, then shows the part with the old and the new name after a success, or the part with
 * the lost steps after a failure.
 */
#include "ui/enhancement/UICon_ConfirmWin_TranscendenceResult.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_ConfirmWin_TranscendenceResult, UICon,
          FIELDS(_List_LineImage, _BgImage, _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, _Text_Distroy,
                 _ItemIcon, _UpgradeStepCon, _DistroyTextCon, _SuccessEffs, _FailEffs),
          ACTIONS(ClickConfirm))

static void WriteName(const Ref<Text>& label, int index, int step, bool isBound) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    // An index without a row clears the label, so that the name from an earlier result doesn't
    // stay in a window that is used again.
    if (!row) return label->SetText("");
    label->SetText(row->GetName(isBound, step));
    PaintInGrade(label, row->iItem_ItemRank);
}

void UICon_ConfirmWin_TranscendenceResult::SetTranscendenceResult(
    const std::shared_ptr<ItemLiveData_New>& ItemData, const _TextData_TranscendenceItemInfo* TranscendenceItemInfo,
    int iResult, const std::string& losses) {
    Open();
    const bool isGood = iResult == 0;
    // Without an item the index is 0 and the step too, and the icon is hidden below; the rest of
    // the window is still filled.
    const int item = ItemData ? ItemData->index : 0, step = ItemData ? ItemData->reinforcement : 0;
    const bool isBound = ItemData && ItemData->boundType;
    ShowPart(_ItemIcon, ItemData != nullptr);
    if (ItemData) _ItemIcon->SetItemIcon(ItemData);
    for (const Ref<Text>& label : {_Text_ItemName, _Text_NewStep}) WriteName(label, item, step, isBound);
    // The former name comes from the recipe, but the step and the binding from the item at hand.
    // After a success with a new item at step 7, both names are therefore written with step 7.
    WriteName(_Text_OldStep, TranscendenceItemInfo->iMainItemIndex, step, isBound);
    _Text_Title->SetText(Words(isGood ? "UI.TRANSCENDENCE.SUCCESS" : "UI.TRANSCENDENCE.FAIL"));
    _Text_Distroy->SetText(Words("UI.TRANSCENDENCE.MATERIAL_DOWNGRADE") + losses);
    ShowPart(_UpgradeStepCon, isGood);
    ShowPart(_DistroyTextCon, !isGood);
    OutcomeLook::Paint({_List_LineImage, _BgImage, _SuccessEffs, _FailEffs}, isGood);
}

void UICon_ConfirmWin_TranscendenceResult::OpenSound() {
    if (GameMain::Instance) Game().SoundEffect("Sound_UI_Open");
}
void UICon_ConfirmWin_TranscendenceResult::ClickConfirm() {
    Close();
    Game().UIOpenSoundControl(true);
}
