// Deleting many items of the older bag at once.
#include "ui/older/items/InvenUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/Words.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"

using Rank = enum_ItemRank_Harvolen;
static constexpr Rank LastPlain = Rank::Uncommon; // the player is asked twice before he deletes rarer items

void InvenUIContainer::ClickBundleDeleteGrade(int grade) {
    ticks.PressGroup(grade);
}

// --- Beginning and ending to tick items

void InvenUIContainer::SetBundleDeleteState(bool bState) {
    // Switches the state and the buttons but doesn't touch how the cells treat their items, so
    // each caller has to run ItemUpdate afterwards.
    bBundleDeleteState = bState;
    ticks.Clear();
    ShowPart(Button_Type1_BundleDelete, true);
    SetLit(Button_Type1_BundleDelete, !bState);
    ShowPart(Button_Type1_BundleDeleteCancel, bState);
    ShowPart(SortBtnCon, !bState);
    ShowPart(BundleDeleteBg, bState);
    if (!bState) return;
    // Presses tick items from now on, so a chosen item would make no sense. The details are merely
    // hidden below, without their Close, which is why the choice is cleared here.
    DeSelect();
    ShowPart(Game().PlayUIManager_->ItemDetailUIContainer_, false);
}
void InvenUIContainer::ClickBundleDeleteCencel() {
    SetBundleDeleteState(false);
    ItemUpdate();
}

// The names of the items; only those that are dear (IsDear), if lastPlain is given.
static std::string NamesOf(const std::set<uint64_t>& things, std::optional<Rank> lastPlain = {}) {
    // Adds up by name: two stacks of 5 and 3 with the same name become one entry of 8. A stack
    // whose count is 0 counts as one item, and items that are gone are passed over.
    Dictionary<std::string, int> counts;
    for (uint64_t unique : things)
        if (const OlderItems::Owned item = OlderItems::Find(unique); item && (!lastPlain || IsDear(*item, *lastPlain)))
            counts.Ensure(OlderItems::NameInText(*item)) += std::max(item->qtx, 1);
    return OlderItems::ListOf(counts);
}
void InvenUIContainer::ClickBundleDelete() {
    if (!IsPastTheIsland()) return OlderToast("InvenUIContainer.ClickBundleDelete.150.73");
    if (!bBundleDeleteState) {
        SetBundleDeleteState(true);
        return ItemUpdate();
    }
    // The bag may have changed since the last tick, so the ticks are renewed before they are read
    // for the question.
    ticks.Renew();
    if (ticks.Chosen().empty()) return OlderNotice(Words("InvenUIContainer.ClickBundleDelete.165.78"));
    OlderQuestion(NamesOf(ticks.Chosen()) + "\n\n" + Words("InvenUIContainer.ClickBundleDelete.163.78"),
                  {this, &InvenUIContainer::DeleteConfirm});
}

void InvenUIContainer::DeleteConfirm(bool bConfirm) {
    if (!bConfirm) return;
    // Time has passed while the question stood open. The check below uses the result of Find
    // without testing it, so it depends on Renew having just left items that the player still has.
    ticks.Renew();
    const bool isAnyDear = std::ranges::any_of(
        ticks.Chosen(), [](uint64_t unique) { return IsDear(*OlderItems::Find(unique), LastPlain); });
    if (isAnyDear) {
        Start(NextDeleteConfirm());
        return;
    }
    DeleteTicked();
}
// Waits until the dialog that was just answered has closed.
Routine InvenUIContainer::NextDeleteConfirm() {
    co_await NextFrame();
    // Names just the dear items, but a yes deletes everything that is ticked, the plain ones
    // included.
    OlderQuestion(NamesOf(ticks.Chosen(), LastPlain) + "\n" + Words("InvenUIContainer.NextDeleteConfirm.196.29"),
                  {this, OnYes([this] { DeleteTicked(); })});
}
void InvenUIContainer::DeleteTicked() {
    // Needed once more, because the second question may have waited as well. If nothing is left,
    // no request goes out and the player stays in the state of ticking.
    ticks.Renew();
    if (ticks.Chosen().empty()) return;
    // The counts are built by walking this list, so that both lists have the same order and
    // length: the count at place 2 belongs to the key at place 2. Whole stacks are deleted.
    const std::vector<uint64_t> uniques(ticks.Chosen().begin(), ticks.Chosen().end());
    std::vector<int> counts;
    for (uint64_t unique : uniques) counts.push_back(std::max(OlderItems::Find(unique)->qtx, 1));
    // the request has room for all that the largest bag holds
    Game().networkMain->SendItemDeleteBundle(ItemPlace::Bag, uniques, counts);
    SetBundleDeleteState(false);
    ItemUpdate();
}
