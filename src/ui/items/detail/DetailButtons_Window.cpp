// Going on with the item in another window. The details close when it opens.
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemReforge.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/enhancement/OptionTrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_Base.h"
#include "ui/enhancement/UpgradeCon_Repair.h"
#include "ui/enhancement/UpgradeCon_Stone.h"
#include "ui/framework/UIManager.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/make/UICon_Make.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/stones/UICon_Emblem.h"

namespace {
using Kind = enum_UICon;
using Panel = Ref<ItemDetailCon_Base>;
using TableRow = _TextData_ItemInfo_New;

bool IsOneOf(int value, std::initializer_list<ItemDetailType> types) {
    return std::find(types.begin(), types.end(), static_cast<ItemDetailType>(value)) != types.end();
}
// World servers have few of these windows; there the player is told so.
bool IsRefusedByWorldServer() {
    if (!Game().IsWorldServer()) return false;
    UIManager::instance->WorldBlockedAlarm();
    return true;
}
void CloseDetails() {
    UIManager::instance->UIClose(Kind::UICon_Item_Detail);
}
// Opens a window and then does something with it.
template <typename Window>
void OpenAnd(Kind kind, std::function<void(Window& window)> go) {
    UIManager::instance->UIOpen(kind, [go](Kind opened) {
        if (const auto window = UIManager::instance->Find<Window>(opened)) go(*window);
    });
}

// --- Windows that are only opened

class DetailButton_ToWindow : public NamedDetailButton {
public:
    using Test = bool (*)(const TableRow& row); // whether the window can do anything with such an item
    DetailButton_ToWindow(const Panel& panel, const char* name, Kind window, Test fits)
        : NamedDetailButton(panel, name), window(window), fits(fits) {}
    void Click() override {
        UIManager& manager = *UIManager::instance;
        if (!manager.AllowsUIClick(true) || IsRefusedByWorldServer() || !IsActive(true)) return;
        Go();
        CloseDetails();
    }
    bool IsActive(bool) override { return Row() && (!fits || fits(*Row())); }

protected:
    virtual void Go() {
        UIManager& manager = *UIManager::instance;
        if (const auto loaded = manager.Find<UICon>(window))
            loaded->Open();
        else
            manager.UIOpen(window);
    }

private:
    Kind window;
    Test fits;
};

// --- Windows that get the item

class DetailButton_Enchant : public NamedDetailButton {
public:
    explicit DetailButton_Enchant(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Enhance") {}
    void Click() override {
        if (!UIManager::instance->AllowsUIClick(true) || IsRefusedByWorldServer() || !IsActive(true)) return;
        const Item item = Owned();
        if (item->itemLock == ItemLock::Lock) return ToastWords("UI.PC.ERROR.MSG.8");
        UIManager::instance->UIOpen_Upgrade(item->unique);
        CloseDetails();
    }
    bool IsActive(bool tells) override {
        using enum ItemDetailType;
        const TableRow* row = Row();
        const Item item = Owned();
        if (!row || !item || IsItemHeldByWindow(tells)) return false;
        return (row->IsEquipment() && ItemLiveData_New::CheckCanUpgrade(item, tells)) ||
               IsOneOf(row->iItem_DetailType, {EnchantStorn_Whepone, EnchantStorn_Lucky, EnchantStorn_Element,
                                               EnchantStorn_Ring, StatChange, EquipDegrade}) ||
               (UpgradeCon_Base::IsHigh(item) && item->itemLock != ItemLock::Lock);
    }
    bool IsObjectActive() override {
        using enum ItemDetailType;
        const TableRow* row = Row();
        return Carried() && row &&
               (IsOneOf(row->iItem_DetailType,
                        {EnchantStorn_Whepone, EnchantStorn_Lucky, EnchantStorn_Ring, StatChange, EquipDegrade}) ||
                TextDataHolder::GetTextData_ItemInfo().IsCanUpgradeItem(row->iItem_Index));
    }
};

class DetailButton_Repair : public DetailButton_ToWindow {
public:
    explicit DetailButton_Repair(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.REPAIR.TITLE", Kind::UICon_Upgrade, nullptr) {}

protected:
    void Go() override {
        OpenAnd<UICon_Upgrade>(Kind::UICon_Upgrade, [item = Owned()](UICon_Upgrade& window) {
            window.ClickMainTap(UICon_Upgrade::MainTab::Repair);
            if (item) window._UpgradeCon_Repair->ClickEquipItem(item->unique);
        });
    }
};

// Other work than enhancing, on the tab of that window which does it. Stones go there, too.
struct ItemWork {
    using Item = std::shared_ptr<ItemLiveData_New>;
    const char* Name;
    int Tab;
    bool (*IsStone)(const TableRow& row);
    bool (*Fits)(const TableRow& row, const ItemLiveData_New& equipment); // equipment that can have it at all
    bool (*IsPossible)(const Item& equipment, bool tells);                // and now; otherwise it may tell why not
};
class DetailButton_ToWork : public DetailButton_ToWindow {
public:
    DetailButton_ToWork(const Panel& panel, const ItemWork& work)
        : DetailButton_ToWindow(panel, work.Name, Kind::UICon_Upgrade, nullptr), work(work) {}
    bool IsObjectActive() override {
        const TableRow* row = Row();
        const Item item = Carried();
        return row && item && (work.IsStone(*row) || (row->IsEquipment() && work.Fits(*row, *item)));
    }
    bool IsActive(bool tells) override {
        return IsObjectActive() && !IsItemHeldByWindow(tells) &&
               (work.IsStone(*Row()) || work.IsPossible(Owned(), tells));
    }

protected:
    void Go() override {
        OpenAnd<UICon_Upgrade>(Kind::UICon_Upgrade, [tab = work.Tab, item = Owned()](UICon_Upgrade& window) {
            window.ClickMainTap(tab);
            window.ClickListItem(item);
        });
    }

private:
    const ItemWork& work;
};

template <ItemDetailType Type>
bool IsOfType(const TableRow& row) {
    return row.iItem_DetailType == ToInt(Type);
}
bool IsLocked(const ItemWork::Item& item, bool tells) {
    const bool isLocked = item->itemLock == ItemLock::Lock;
    if (isLocked && tells) ToastWords("UI.PC.ERROR.MSG.8");
    return isLocked;
}

bool CanBeReforged(const TableRow& row, const ItemLiveData_New&) {
    const TextData_ItemReforge& forge = TextDataHolder::GetTextData_ItemReforge();
    return row.iItem_ItemRank != 0 && forge.ItemTypeCheck(row.iItem_DetailType) &&
           forge.ItemIndexCheck(row.iItem_Index);
}
bool HasReforgingLeft(const ItemWork::Item& item, bool tells) {
    const bool can = TextData_ItemReforge::HasStepLeft(*item) && ItemLiveData_New::CheckCanItemForge(item);
    if (!can && tells) ToastWords("UI.UICon.Item.Detail.Reforge.Max");
    return can;
}

bool TakesElements(const TableRow&, const ItemLiveData_New& item) {
    return UpgradeCon_Stone::TakesEngraving(item);
}
bool HasPlaceForElement(const ItemWork::Item& item, bool tells) {
    if (IsLocked(item, tells)) return false;
    const auto begin = item->GemElement.begin();
    const bool hasPlace = std::count(begin, begin + std::min(item->_iSoketValue, item->GemElement.Count()), 0u) > 0;
    if (!hasPlace && tells) ToastWords("UI.PC.ERROR.MSG.7");
    return hasPlace;
}

bool HasOptionsToDraw(const TableRow& row, const ItemLiveData_New&) {
    return row.iItem_ItemRank != 0 && OptionTrade::CanDraw(row) &&
           ItemLiveData_New::CheckCanOptionTradeDetailType(row.iItem_DetailType);
}

bool IsWristlet(const TableRow& row, const ItemLiveData_New&) {
    return row.iItem_ItemRank != 0 && IsOfType<ItemDetailType::TOSHI>(row);
}
bool HasPlaceForRing(const ItemWork::Item& item, bool tells) {
    const bool hasPlace = item->_iSoketValue > 0;
    if (!hasPlace && tells) ToastWords("UI.UpgradeCon.Ring.Impossible");
    return hasPlace && ItemLiveData_New::CheckCanRingEnchant(item, tells);
}

const ItemWork reforging{"UI.UICon.Item.Detail.Reforge", ToInt(UICon_Upgrade::MainTab::Reforge),
                         IsOfType<ItemDetailType::ReforgeStone>, CanBeReforged, HasReforgingLeft};
const ItemWork elements{"UI.UICon.Item.Detail.Enhance.Element", UICon_Upgrade::ElementTab,
                        IsOfType<ItemDetailType::FiveGem>, TakesElements, HasPlaceForElement};
const ItemWork options{"UI.UICon.Item.Detail.Enhance.Option", UICon_Upgrade::OptionsTab,
                       IsOfType<ItemDetailType::StatChange>, HasOptionsToDraw, ItemLiveData_New::CheckCanOptionTrade};
const ItemWork ringWork{"UI.UICon.Item.Detail.Enhance.Ring", ToInt(UICon_Upgrade::MainTab::Ring_Enchant),
                        IsOfType<ItemDetailType::EnchantStorn_Ring>, IsWristlet, HasPlaceForRing};

class DetailButton_Succession : public DetailButton_ToWindow {
public:
    explicit DetailButton_Succession(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.SUCCESSION", Kind::UICon_Emblem, nullptr) {}

protected:
    void Go() override {
        OpenAnd<UICon_Emblem>(Kind::UICon_Emblem,
                              [](UICon_Emblem& window) { window.OnMainTabClick(UICon_Emblem::Succession); });
    }
};

class DetailButton_Make : public DetailButton_ToWindow {
public:
    explicit DetailButton_Make(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.MAIN.ICON.MAKE", Kind::UICon_Make, IsMade) {}

protected:
    void Go() override {
        OpenAnd<UICon_Make>(Kind::UICon_Make,
                            [item = Row()->iItem_Index](UICon_Make& window) { window.GoToRecipe(item); });
    }

private:
    static bool IsMade(const TableRow& row) {
        return row.iItem_DetailType == ToInt(ItemDetailType::Material_Item) || row._iMakeMainTab != 0 ||
               row._iMakeSubTab != 0;
    }
};

// Looks for the item on the market, which world servers have, too.
class DetailButton_To_Exchange : public NamedDetailButton {
public:
    explicit DetailButton_To_Exchange(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Exchange") {}
    void Click() override {
        if (!MayClick(true)) return;
        RememberBook();
        OpenAnd<UICon_Exchange>(Kind::UICon_Exchange, [index = Row()->iItem_Index](UICon_Exchange& window) {
            if (window.Object().ActiveSelf()) window.Serch_Item_Index(index); // not everybody may trade
        });
        CloseDetails();
    }
    bool IsActive(bool tells) override {
        const bool can = Row() && (Row()->iItem_DealType & ItemDeal::Trade) != 0;
        if (!can && tells) ToastWords("UI.EXCHANGE.ERROR.MSG.5");
        return can;
    }

private:
    // From the page of sets the player comes back to the book, to the tab that he has left.
    static void RememberBook() {
        const auto book = UIManager::instance->Find<UICon_ItemBook>(Kind::UICon_New_ItemBook);
        if (book && book->ItemSujib && book->ItemSujib->Object().ActiveInHierarchy())
            book->ComeBackToSets(book->ItemSujib->ItemBookClass);
    }
};

// The sets of the collection that the item fits in, over its details.
class DetailButton_To_EquipSujib : public NamedDetailButton {
public:
    explicit DetailButton_To_EquipSujib(const Panel& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Collect.Equip") {}
    void Click() override {
        if (UIManager::instance->AllowsUIClick(true) && !IsRefusedByWorldServer() && IsActive(true))
            UIManager::instance->ConfirmWin_CollectionList(Owned());
    }
    std::string GetBtnName() override {
        const bool isOther = Row() && !Row()->IsEquipment();
        return isOther ? Words("UI.UICon.Item.Detail.Collect") : NamedDetailButton::GetBtnName();
    }
    bool IsActive(bool tells) override {
        const TableRow* row = Row();
        const Item item = Owned();
        if (!row || !item || IsLocked(item, tells)) return false;
        const bool can = IsCollected(*row) && row->iItem_ItemRank > 0 && !item->boundType;
        if (!can && tells) ToastWords("UI.UICon.Item.Detail.Collect.Impossible");
        return can;
    }
};

// Only for what can take emblems.
class DetailButton_Emblem : public DetailButton_ToWindow {
public:
    explicit DetailButton_Emblem(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.EMBLEM", Kind::UICon_Emblem, HasSlots) {}
    bool IsObjectActive() override { return Owned() && IsActive(false); }

protected:
    void Go() override {
        OpenAnd<UICon_Emblem>(Kind::UICon_Emblem,
                              [item = Owned()->unique](UICon_Emblem& window) { window.SelectByItemUnique(item); });
    }

private:
    static bool HasSlots(const TableRow& row) {
        return row.IsEquipment() && TextDataHolder::GetTextData_EmblemInfo().GetSlotInfo(row.iItem_DetailType,
                                                                                         row.iItem_ItemRank) != nullptr;
    }
};

bool IsTranscendence(const TableRow& row) {
    return row.iItem_Index == TranscendenceStone;
}
} // namespace

MadeDetailButton MakeWindowButton(enum_DetailButton kind, const Panel& panel) {
    using Button = enum_DetailButton;
    auto open = [&](const char* name, Kind window, DetailButton_ToWindow::Test fits) {
        return std::make_unique<DetailButton_ToWindow>(panel, name, window, fits);
    };
    switch (kind) {
    case Button::DetailButton_DogamCollection:
        return open("UI.UICon.Item.Detail.Collect", Kind::UICon_Book_NPC, IsOfType<ItemDetailType::ETC>);
    case Button::DetailButton_SoulFire:
        return open("UI.SoulFire.Tilte", Kind::UICon_SoulFire, IsOfType<ItemDetailType{SoulFireMaterial}>);
    case Button::DetailButton_Relic:
        return open("UI.Relics.Title", Kind::UICon_Relics, IsOfType<ItemDetailType{RelicMaterial}>);
    case Button::DetailButton_Record:
        return open("UI.RECORD_BOOK.TITLE", Kind::UICon_Book_Record, IsOfType<ItemDetailType::CHRONICLE_ITEM>);
    case Button::DetailButton_Fortune:
        return open("UI.FORTUNE.NAME_TEXT", Kind::UICon_Fortune, IsOfType<ItemDetailType::FortuneStone>);
    case Button::DetailButton_TranscendenceItem:
        return open("UI.UICon.Item.Detail.TranscendenceItem", Kind::UICon_TranscendenceItem, IsTranscendence);
    case Button::DetailButton_Enchant: return std::make_unique<DetailButton_Enchant>(panel);
    case Button::DetailButton_ItemReforge: return std::make_unique<DetailButton_ToWork>(panel, reforging);
    case Button::DetailButton_StatChange: return std::make_unique<DetailButton_ToWork>(panel, options);
    case Button::DetailButton_Ring_Enchant: return std::make_unique<DetailButton_ToWork>(panel, ringWork);
    case Button::Upgrade: return std::make_unique<DetailButton_ToWork>(panel, elements);
    case Button::DetailButton_Repair: return std::make_unique<DetailButton_Repair>(panel);
    case Button::DetailButton_Succession: return std::make_unique<DetailButton_Succession>(panel);
    case Button::DetailButton_Make: return std::make_unique<DetailButton_Make>(panel);
    case Button::DetailButton_Exchange: return std::make_unique<DetailButton_To_Exchange>(panel);
    case Button::DetailButton_EquipSujib: return std::make_unique<DetailButton_To_EquipSujib>(panel);
    case Button::DetailButton_Emblem: return std::make_unique<DetailButton_Emblem>(panel);
    default: return nullptr;
    }
}
