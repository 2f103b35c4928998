// The buttons that open the enhancement window: to enhance the item, or to improve it in another way.
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemReforge.h"
#include "ui/enhancement/OptionTrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Ring.h"
#include "ui/framework/UIManager.h"
#include "ui/items/detail/DetailButton_ToWindow.h"
#include "ui/items/detail/DetailButtons.h"

namespace {
using Kind = enum_UICon;
using Panel = Ref<ItemDetailCon_Base>;
using ItemRow = _TextData_ItemInfo_New;

class DetailButton_Enchant : public NamedDetailButton {
public:
    explicit DetailButton_Enchant(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Enhance") {}
    void Click() override {
        // A press has to pass four tests in turn: clicks are allowed, the world server doesn't
        // refuse, the button is active, the item isn't locked. The first that fails ends the
        // press, and the details stay open.
        if (!UIManager::instance->AllowsUIClick(true) || IsRefusedByWorldServer() || !IsActive(true)) return;
        const Item item = Owned();
        if (IsLocked(item, true)) return;
        UIManager::instance->UIOpen_Upgrade(item->unique);
        CloseDetails();
    }
    State Judge(bool tells) override {
        const ItemRow* row = Row();
        const Item item = Carried();
        // The row is tested before the two questions that read it. Either answer is enough: what
        // UsesUp accepts shows the button even if IsCanUpgradeItem says no to its index.
        const bool fits = item && row && (UICon_Upgrade::UsesUp(*row) || Items().IsCanUpgradeItem(row->iItem_Index));
        if (!fits) return Hidden;
        if (IsItemHeldByWindow(tells)) return Refused;
        // One of three ways is enough. Equipment that fails CheckCanUpgrade is still Usable if
        // IsHigh holds and it isn't locked, and a thing that UsesUp accepts needs no other check.
        const bool can = (row->IsEquipment() && ItemLiveData_New::CheckCanUpgrade(item, tells)) ||
                         UICon_Upgrade::UsesUp(*row) || (UpgradeCon_Base::IsHigh(item) && !item->IsLocked());
        return can ? Usable : Refused;
    }
};

class DetailButton_Repair : public DetailButton_ToWindow {
public:
    explicit DetailButton_Repair(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.REPAIR.TITLE", Kind::UICon_Upgrade) {}

protected:
    void Go() override {
        // The item is fetched when the step is made and kept in it, so the step doesn't depend on
        // what the panel shows when it runs.
        GoAnd<UICon_Upgrade>([item = Owned()](UICon_Upgrade& window) {
            window.ClickMainTap(UICon_Upgrade::MainTab::Repair);
            if (item) window._UpgradeCon_Repair->ClickEquipItem(item->unique);
        });
    }
};

// Other improvements than enhancing. The button opens the tab for them.
struct ItemWork {
    using Item = std::shared_ptr<ItemLiveData_New>;
    const char* Name;
    UICon_Upgrade::MainTab Tab;
    // Stones that are used up by it have the button, too. Null: the details of its stones have the one for enhancing.
    bool (*IsStone)(const ItemRow& row);
    // Can such equipment be improved in this way at all?
    bool (*Fits)(const ItemRow& row, const ItemLiveData_New& equipment);
    bool (*IsPossible)(const Item& equipment, bool tells); // is it possible now? `tells` shows a message if not
};
class DetailButton_ToWork : public DetailButton_ToWindow {
public:
    DetailButton_ToWork(const Panel& panel, const ItemWork& work)
        : DetailButton_ToWindow(panel, work.Name, Kind::UICon_Upgrade), work(work) {}
    State Judge(bool tells) override {
        const ItemRow* row = Row();
        const Item item = Carried();
        if (!row || !item) return Hidden;
        const bool isStone = work.IsStone && work.IsStone(*row);
        // Fits is reached only for equipment that isn't one of the stones. With `options`, whose
        // IsStone is null, isStone is false, so anything but equipment hides the button, and so
        // does equipment without options to draw.
        if (!isStone && !(row->IsEquipment() && work.Fits(*row, *item))) return Hidden;
        // The && binds before the ?:, so a held item is Refused whether it is a stone or not, and
        // IsPossible isn't run for it. For other equipment IsPossible has the last word.
        return !IsItemHeldByWindow(tells) && (isStone || work.IsPossible(item, tells)) ? Usable : Refused;
    }

protected:
    void Go() override {
        GoAnd<UICon_Upgrade>([tab = work.Tab, item = Owned()](UICon_Upgrade& window) {
            window.ClickMainTap(tab);
            window.ClickListItem(item);
        });
    }

private:
    // Only a reference, so the ItemWork has to outlive the button. The constants below last as
    // long as the program; one made on the spot would be gone before the first press.
    const ItemWork& work;
};

bool CanBeReforged(const ItemRow& row, const ItemLiveData_New&) {
    return UpgradeCon_Reforge::Takes(row);
}
bool HasReforgingLeft(const ItemWork::Item& item, bool tells) {
    // Both reasons for a refusal share one message. CheckCanItemForge is asked only when a step is
    // left.
    const bool can = TextData_ItemReforge::HasStepLeft(*item) && ItemLiveData_New::CheckCanItemForge(item);
    if (!can && tells) ToastWords("UI.UICon.Item.Detail.Reforge.Max");
    return can;
}

bool TakesElements(const ItemRow&, const ItemLiveData_New& item) {
    return UpgradeCon_Stone::TakesEngraving(item);
}
bool HasPlaceForElement(const ItemWork::Item& item, bool tells) {
    // The lock comes first and ends the question, so a locked item without a free socket gets no
    // second message about sockets.
    if (IsLocked(item, tells)) return false;
    const bool hasPlace = UpgradeCon_Stone::HasFreeSocket(*item);
    if (!hasPlace && tells) ToastWords("UI.PC.ERROR.MSG.7");
    return hasPlace;
}

bool HasOptionsToDraw(const ItemRow& row, const ItemLiveData_New&) {
    return row.iItem_ItemRank != 0 && OptionTrade::CanDraw(row);
}

bool CanTakeRingWork(const ItemRow& row, const ItemLiveData_New&) {
    return UpgradeCon_Ring::Takes(row);
}
bool HasPlaceForRing(const ItemWork::Item& item, bool tells) {
    const bool hasPlace = item->_iSoketValue > 0;
    if (!hasPlace && tells) ToastWords("UI.UpgradeCon.Ring.Impossible");
    // Without a place the && stops before CheckCanRingEnchant, so no message of its own can follow
    // the one above.
    return hasPlace && ItemLiveData_New::CheckCanRingEnchant(item, tells);
}

const ItemWork reforging{"UI.UICon.Item.Detail.Reforge", UICon_Upgrade::MainTab::Reforge,
                         IsOfType<ItemDetailType::ReforgeStone>, CanBeReforged, HasReforgingLeft};
const ItemWork elements{"UI.UICon.Item.Detail.Enhance.Element", UICon_Upgrade::MainTab::Element,
                        IsOfType<ItemDetailType::FiveGem>, TakesElements, HasPlaceForElement};
const ItemWork options{"UI.UICon.Item.Detail.Enhance.Option", UICon_Upgrade::MainTab::Options, nullptr,
                       HasOptionsToDraw, ItemLiveData_New::CheckCanOptionTrade};
const ItemWork ringWork{"UI.UICon.Item.Detail.Enhance.Ring", UICon_Upgrade::MainTab::Ring_Enchant, nullptr,
                        CanTakeRingWork, HasPlaceForRing};
} // namespace

// Gives null for a kind that has no button here, so the caller has to test the result.
MadeDetailButton MakeEnhanceButton(enum_DetailButton kind, const Panel& panel) {
    using Button = enum_DetailButton;
    switch (kind) {
    case Button::DetailButton_Enchant: return std::make_unique<DetailButton_Enchant>(panel);
    case Button::DetailButton_ItemReforge: return std::make_unique<DetailButton_ToWork>(panel, reforging);
    case Button::DetailButton_StatChange: return std::make_unique<DetailButton_ToWork>(panel, options);
    case Button::DetailButton_Ring_Enchant: return std::make_unique<DetailButton_ToWork>(panel, ringWork);
    // Upgrade leads to the tab for elements; the button for enhancing is DetailButton_Enchant.
    case Button::Upgrade: return std::make_unique<DetailButton_ToWork>(panel, elements);
    case Button::DetailButton_Repair: return std::make_unique<DetailButton_Repair>(panel);
    default: return nullptr;
    }
}
