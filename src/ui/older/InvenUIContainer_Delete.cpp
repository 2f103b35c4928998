// Deleting many things of the older bag at once.
#include "ui/older/InvenUIContainer.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "handlers/NetworkProcess.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/Words.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/InvenListItem.h"
#include "ui/older/ItemDetailUIContainer.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/OlderItems.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"

// Groups run from Others to LastPlainGrade. Their texts and marks are stored at grade + 1, so -1
// is at place 0 and grade 2 at place 3.
static constexpr int Others = -1, LastPlainGrade = 2; // rarer things are asked about twice

static bool IsOfGroup(const OlderItems::Row& row, int grade) {
    const auto kind = static_cast<ItemDetailType>(row.iItem_DetailType);
    // Others must be handled first: it stands for two kinds of material and isn't a grade that
    // equipment could be compared with.
    if (grade == Others)
        return OlderItems::IsMaterial(row) && (kind == ItemDetailType::Product_Item || kind == ItemDetailType::ETC);
    return OlderItems::IsEquipment(row) && OlderItems::GradeOf(row) == grade;
}

// --- Ticks. They belong to the things, so they stay where they are put while cells are filled anew.

static bool MayGo(uint64_t unique) {
    const auto item = OlderItems::Find(unique);
    // Whatever passes has both an item and a row. Code further down dereferences the results of
    // Find and RowOf without a check and relies on this.
    return item && OlderItems::RowOf(item->index) && ::InvenListItem::IsUsable(*item, 0, true);
}
// What has left the bag, was locked or put on meanwhile isn't deleted.
void InvenUIContainer::ShowTicks() {
    // Must come before the counting below, which dereferences the item and row of each tick.
    std::erase_if(tickedUniques, [](uint64_t unique) { return !MayGo(unique); });
    for (const auto& cell : InvenListItem) ShowPart(cell->Image_Check, tickedUniques.contains(cell->KeyUnique));
    Button_Type1_BundleDelete->SetSpriteName(tickedUniques.empty() ? "Button_04" : "Button_03");
    // Counts all ticks, also those of things without a cell. A ticked piece of equipment above
    // LastPlainGrade is in none of these groups.
    for (int grade = Others; grade <= LastPlainGrade; ++grade)
        SetBundleDeleteCheckedCnt(grade, static_cast<int>(std::ranges::count_if(tickedUniques, [&](uint64_t unique) {
                                      return IsOfGroup(*OlderItems::RowOf(OlderItems::Find(unique)->index), grade);
                                  })));
}

void InvenUIContainer::TickByPress(const Ref<::InvenListItem>& listItem) {
    if (!MayGo(listItem->KeyUnique)) return;
    // Nothing erased means that there was no tick, so one is set; otherwise the press has just
    // removed it.
    if (tickedUniques.erase(listItem->KeyUnique) == 0) tickedUniques.insert(listItem->KeyUnique);
    ShowTicks();
}
void InvenUIContainer::SetBundleDeleteCheckedCnt(int grade, int cnt) {
    if (grade <= LastPlainGrade) Text_BundleDelete_Grade[grade + 1]->SetText(OlderItems::GroupName(grade, cnt));
}

// Ticks what is in view; takes the ticks away wherever they are.
void InvenUIContainer::ClickBundleDeleteGrade(int grade) {
    const Ref<SceneObject>& mark = Image_Checkmark_Grade[grade + 1];
    // The mark itself holds the state of the group, so what it shows now decides which way the
    // press goes.
    const bool isOn = !IsShown(mark);
    ShowPart(mark, isOn);
    const auto isOfGroup = [&](uint64_t unique) {
        // MayGo has to stay on the left, as the right side dereferences the item and its row.
        return MayGo(unique) && IsOfGroup(*OlderItems::RowOf(OlderItems::Find(unique)->index), grade);
    };
    if (!isOn) std::erase_if(tickedUniques, isOfGroup);
    for (const auto& cell : InvenListItem)
        if (isOn && isOfGroup(cell->KeyUnique)) tickedUniques.insert(cell->KeyUnique);
    ShowTicks();
}

// --- Beginning and ending

void InvenUIContainer::SetBundleDeleteState(bool bState) {
    for (const auto& mark : Image_Checkmark_Grade) ShowPart(mark, false);
    for (int i = 0; i < Text_BundleDelete_Grade.Count(); ++i)
        Text_BundleDelete_Grade[i]->SetText(OlderItems::GroupName(i - 1, 0));
    bBundleDeleteState = bState;
    // Cleared on entering as well as on leaving, so no tick is carried over into the next round.
    tickedUniques.clear();
    ShowPart(Button_Type1_BundleDelete, true);
    Button_Type1_BundleDelete->SetSpriteName(bState ? "Button_04" : "Button_02");
    ShowPart(Button_Type1_BundleDeleteCancel, bState);
    ShowPart(SortBtnCon, !bState);
    ShowPart(BundleDeleteBg, bState);
    // Only entering goes on from here: the selection and the details of a single thing give way to
    // the ticks.
    if (!bState) return;
    DeSelect();
    ShowPart(Game().PlayUIManager_->ItemDetailUIContainer_, false);
}
void InvenUIContainer::ClickBundleDeleteCencel() {
    SetBundleDeleteState(false);
    ItemUpdate();
}

void InvenUIContainer::ClickBundleDelete() {
    constexpr int FirstQuest = 21, OnlyYes = 0, YesAndNo = 1;
    // Having no main quest counts as not being far enough.
    if (!Game().mainQuest || Game().mainQuest->iQuestIndex < FirstQuest)
        return OlderToast("InvenUIContainer.ClickBundleDelete.150.73", "땅끝마을부터 이용 가능합니다.");
    // The same button has two tasks: the first press starts the ticking, and a later one asks
    // whether to delete.
    if (!bBundleDeleteState) {
        SetBundleDeleteState(true);
        return ItemUpdate();
    }
    // Drops ticks that are no longer valid before the test for an empty set; otherwise the player
    // could be asked about nothing.
    ShowTicks();
    if (tickedUniques.empty())
        return OlderDialog().SetConfirm(OnlyYes,
                                        Words("InvenUIContainer.ClickBundleDelete.165.78", "삭제할 아이템이 없습니다."),
                                        nullptr, "baseValue", false, "baseValue");
    OlderDialog().SetConfirm(
        YesAndNo, Words("InvenUIContainer.ClickBundleDelete.163.78", "선택한 아이템을 삭제 하시겠습니까?"),
        [self = Ref(this)](bool bConfirm) {
            // The answer comes later, when the container may be gone.
            if (self) self->DeleteConfirm(bConfirm);
        },
        "baseValue", false, "baseValue");
}

void InvenUIContainer::DeleteConfirm(bool bConfirm) {
    if (!bConfirm) return;
    // The bag may have changed while the dialog was open. This also makes sure that the items and
    // rows read below exist.
    ShowTicks();
    const bool isAnyDear = std::ranges::any_of(tickedUniques, [](uint64_t unique) {
        const auto item = OlderItems::Find(unique);
        // A thing of grade 1 with reinforcement 1 is enough for the second question, and so is one
        // of grade 3 without any.
        return item->reinforcement > 0 || OlderItems::GradeOf(*OlderItems::RowOf(item->index)) > LastPlainGrade;
    });
    if (isAnyDear) {
        Start(NextDeleteConfirm());
        return;
    }
    DeleteTicked();
}
// The dialog that was just answered closes first.
Routine InvenUIContainer::NextDeleteConfirm() {
    constexpr int YesAndNo = 1;
    co_await NextFrame();
    OlderDialog().SetConfirm(
        YesAndNo,
        Words("InvenUIContainer.NextDeleteConfirm.196.29",
              "삭제할 아이템 중 <color=#d24ffd>희귀</color> 이상 및 <color=#00ff00>강화</color> 된 아이템이 "
              "존재합니다.\n경고문을 무시하고 일괄 삭제를 진행하시겠습니까?\n\n<color=#ff0000>※ 확인 시 희귀 이상 및 "
              "강화 된 아이템이 삭제되며,\n복구가 불가능합니다.</color>"),
        [self = Ref(this)](bool bConfirm) {
            // A refusal deletes nothing and leaves the ticks and the delete mode as they are.
            if (self && bConfirm) self->DeleteTicked();
        },
        "baseValue", false, "baseValue");
}
void InvenUIContainer::DeleteTicked() {
    // The arrays have a fixed size, and unused places stay 0. With 450 ticks, the first 400 in the
    // order of the set are sent.
    constexpr int Places = 400;
    std::array<uint64_t, Places> uniques{};
    std::array<int, Places> counts{};
    size_t next = 0;
    // Checks once more, since time has also passed if the second question was asked.
    ShowTicks();
    for (uint64_t unique : tickedUniques)
        if (next < Places) {
            uniques[next] = unique;
            counts[next++] = 1;
        }
    if (next == 0) return;
    Game().networkProcess->SendItemDeleteBundle(0, uniques, counts);
    // Clears tickedUniques, so it has to come after the uniques were copied and sent.
    SetBundleDeleteState(false);
    ItemUpdate();
}
