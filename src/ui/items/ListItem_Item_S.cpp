/*
 * Runs a list cell with an item: its presses, its choice, two cool-downs and the time until it
 * expires. SetCool starts up to two routines, which empty their covers and share the one text
 * _Text_Time, while LifeLabel refreshes _Text_RemainTime. Both texts stay empty while the cell is
 * chosen: SelectListItem clears them at once, and the running updates ask IsChosen before they
 * write.
 */
#include "ui/items/ListItem_Item_S.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ShowFuntion.h"

COMPONENT(ListItem_Item_S, ListItem,
          FIELDS(itemIcon, _image_Blur, _image_Badge, _CashItemEquipOutline, _image_CoolTime_Own, _image_CoolTime_Share,
                 _Text_Time, _Text_RemainTime, _Image_Time, enum_CallUiCon),
          ACTIONS(ClickListItem))

// --- Presses

void ListItem_Item_S::ClickListItem() {
    if (const auto window = UIManager::instance->Find<UICon>(enum_CallUiCon)) window->ClickListItem(&Object());
}

bool ListItem_Item_S::IsChosen() const {
    return UIManager::instance->CheckParent_Select_ListItem(&Object());
}
void ListItem_Item_S::SelectListItem() {
    UIManager::instance->Select_ListItem(&Object());
    WriteTime("");
    ShowPart(_Text_RemainTime, false);
}
// 0 stands for no choice, so it matches no cell, not even one whose key is 0. Only a cell that is
// chosen now drops its frame.
void ListItem_Item_S::FollowChoice(uint64_t chosen) {
    if (chosen != 0 && chosen == UlDataKey)
        SelectListItem();
    else if (IsChosen())
        DropFrameAndTag();
}

void ListItem_Item_S::On_Off_BlurObj(bool IsOn, bool IsRaycastOn) {
    if (!_image_Blur) return Log::Error("Image_Blur가 등록되지 않았습니다.");
    ShowPart(_image_Blur, IsOn);
    // Separate from showing it, so a visible blur can let touches through.
    _image_Blur->TakesTouches = IsRaycastOn;
}

// --- Cool-downs

void ListItem_Item_S::SetCool() {
    StopCool(Both); // the cell may have shown another item until now
    const bool hasItem = itemIcon && itemIcon->itemInfo && itemIcon->LiveData;
    // Both covers are needed, even if only one cool-down runs.
    if (!_image_CoolTime_Own || !_image_CoolTime_Share || !hasItem) return;
    const auto left = Game().ItemCoolDownOf(itemIcon->itemInfo->iItem_Index);
    const float whole = itemIcon->itemInfo->Pause();
    // The own one starts first, so that the shared one finds it running and leaves the number to
    // it.
    if (left.RemainTime_Own != 0) StartCool(Own, left.RemainTime_Own, whole);
    if (left.RemainTime_Share != 0) StartCool(Share, left.RemainTime_Share, whole);
}
void ListItem_Item_S::StartCool(Cool cool, float left, float whole) {
    RunningRoutine& routine = cool == Own ? IE_CoolTime_Own : IE_CoolTime_Share;
    // A cell that isn't active in the hierarchy starts nothing, so SetCool must be called again
    // once it is shown.
    if (Object().ActiveInHierarchy()) Start(routine, TypeCoolTime(cool, left, whole));
}

// The cell has room for one number: the seconds of the item's own cool-down or, if it has none, those of its group.
Routine ListItem_Item_S::TypeCoolTime(Cool cool, float left, float whole) {
    const Ref<Image> cover = cool == Own ? _image_CoolTime_Own : _image_CoolTime_Share;
    // Asked anew at each step: when the own cool-down ends first, the shared one takes over the
    // number.
    const auto writes = [this, cool] { return cool == Own || !IE_CoolTime_Own.IsRunning(); };
    ShowPart(cover, true);
    while (left > 0) {
        left -= Clock::FrameTime();
        FillCover(cover, left, whole);
        if (IsChosen())
            WriteTime("");
        else if (writes())
            WriteTime(TimeLeftText(left, TimeForm::CoolDown));
        co_await NextFixedStep();
    }
    FillCover(cover, 0, 1);
    ShowPart(cover, false);
    // If the shared one ends while the own one still runs, the number stays.
    if (writes()) WriteTime("");
}

// The text is cleared whichever one stops; one that still runs writes its number again at its next
// step.
void ListItem_Item_S::StopCool(Cool iType) {
    WriteTime("");
    if (iType != Share) StopOne(IE_CoolTime_Own, _image_CoolTime_Own);
    if (iType != Own) StopOne(IE_CoolTime_Share, _image_CoolTime_Share);
}
// A stopped routine doesn't reach its own last lines, so the cover is emptied and hidden here. The
// routine has to be one of the two members, because the warning tells them apart by address.
void ListItem_Item_S::StopOne(RunningRoutine& routine, const Ref<Image>& cover) {
    Stop(routine);
    routine = nullptr;
    if (!cover) {
        const Ref<SceneObject> parent = Object().Parent();
        return Log::Warning("ListItem_Item_S 의 {}쿨타임 이미지가 지정되어있지 않습니다. {} / {}",
                            &routine == &IE_CoolTime_Own ? "단일" : "공유", Object().Name(),
                            parent ? parent->Name() : "");
    }
    FillCover(cover, 0, 1);
    ShowPart(cover, false);
}
void ListItem_Item_S::WriteTime(const std::string& time) {
    // The cool-downs call this at each step, but their text changes less often; the comparison
    // avoids setting the same text again.
    if (_Text_Time && _Text_Time->GetText() != time) _Text_Time->SetText(time);
}

// --- The time until the item expires

void ListItem_Item_S::SetRemainTime() {
    // Reads itemIcon without a check, so the cell must have one before the updates start.
    LifeLabel::Write(_Text_RemainTime, IsChosen() ? "" : LifeLeft(*itemIcon));
}
void ListItem_Item_S::StartRemainTimeUpdate() {
    remainTime.Start(*this, [this] { SetRemainTime(); });
}
void ListItem_Item_S::StopRemainTimeUpdate() {
    remainTime.Stop();
}
