// The buttons that open another window for the item. The details close then.
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/AskToCollect.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/detail/DetailButton_ToWindow.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/make/Recipes.h"
#include "ui/make/UICon_Make.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/stones/UICon_Emblem.h"

namespace {
using Kind = enum_UICon;
using Panel = Ref<ItemDetailCon_Base>;
using ItemRow = _TextData_ItemInfo_New;

class DetailButton_Succession : public DetailButton_ToWindow {
public:
    explicit DetailButton_Succession(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.SUCCESSION", Kind::UICon_Emblem) {}

protected:
    void Go() override {
        GoAnd<UICon_Emblem>([](UICon_Emblem& window) { window.OnMainTabClick(UICon_Emblem::Succession); });
    }
};

class DetailButton_Make : public DetailButton_ToWindow {
public:
    explicit DetailButton_Make(const Panel& panel)
        : DetailButton_ToWindow(panel, "UI.MAIN.ICON.MAKE", Kind::UICon_Make, IsMade) {}

protected:
    void Go() override {
        // The row is held by reference, so Row() must not be null here, and the row has to last
        // until the step runs.
        GoAnd<UICon_Make>([&row = *Row()](UICon_Make& window) {
            if (!IsMadeByPlayers(row)) return;
            // The row counts tabs from 1 and the window from 0: a _iMakeMainTab of 3 opens tab 2.
            window.ClickMainTab(row._iMakeMainTab - 1);
            window.ClickSubTab(row._iMakeSubTab - 1);
            // Comes last, when the tabs are chosen. An item without a recipe leaves the window at
            // those tabs.
            if (const auto* recipe = Recipes::Of(row.iItem_Index)) window.ChooseRecipe(recipe->iMakeItem_Index);
        });
    }

private:
    static bool IsMade(const ItemRow& row) {
        // Wider than the test in Go: a material that players don't make passes here, and its press
        // opens the window without choosing a tab.
        return row.iItem_DetailType == ToInt(ItemDetailType::Material_Item) || IsMadeByPlayers(row);
    }
};

// Searches for the item on the market. World servers have a market, too.
class DetailButton_To_Exchange : public NamedDetailButton {
public:
    explicit DetailButton_To_Exchange(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Exchange") {}
    void Click() override {
        if (!MayClick(true)) return;
        // Comes before the market opens, since it goes by whether the book's page is active at
        // that moment.
        RememberBook();
        // Only the number is copied into the step, so the details can close without taking
        // anything from it.
        OpenAnd<UICon_Exchange>(Kind::UICon_Exchange, [index = Row()->iItem_Index](UICon_Exchange& window) {
            // The market stays closed for players who may not trade.
            if (window.Object().ActiveSelf()) window.Serch_Item_Index(index);
        });
        // Also reached when the market has stayed closed.
        CloseDetails();
    }
    // Never Hidden: without a row the button is Refused, with the same message as for an item that
    // can't be traded.
    State Judge(bool tells) override {
        if (Row() && Items().IsCanTradeItem(Row()->iItem_Index, false)) return Usable;
        if (tells) ToastWords("UI.EXCHANGE.ERROR.MSG.5");
        return Refused;
    }

private:
    // If the player comes from the book's page of sets, the book will open again at the tab that he has left.
    static void RememberBook() {
        const auto book = UIManager::instance->Find<UICon_ItemBook>(Kind::UICon_New_ItemBook);
        // All three have to hold: the book is found, it has the page, and the page is active
        // together with everything above it. Otherwise nothing is remembered.
        if (book && book->ItemSujib && book->ItemSujib->Object().ActiveInHierarchy())
            book->ComeBackToSets(book->ItemSujib->ItemBookClass);
    }
};

// Shows the sets of the collection that need the item, above its details.
class DetailButton_To_EquipSujib : public NamedDetailButton {
public:
    explicit DetailButton_To_EquipSujib(const Panel& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Collect.Equip") {}
    void Click() override {
        // The details stay open, as the list lies above them. The tests run from left to right,
        // and the first that fails keeps the rest from being asked.
        if (UIManager::instance->AllowsUIClick(true) && !IsRefusedByWorldServer() && IsActive(true))
            UIManager::instance->ConfirmWin_CollectionList(Owned());
    }
    std::string GetBtnName() override {
        // Without a row isOther is false, so the button keeps its name for equipment.
        const bool isOther = Row() && !Row()->IsEquipment();
        return isOther ? Words("UI.UICon.Item.Detail.Collect") : NamedDetailButton::GetBtnName();
    }
    State Judge(bool tells) override {
        const ItemRow* row = Row();
        const Item item = Owned();
        // A locked item is refused before the conditions below, so the message that collecting is
        // impossible doesn't come on top of what IsLocked tells. A missing row or item is refused
        // without a word.
        if (!row || !item || IsLocked(item, tells)) return Refused;
        // An item of rank 0, or one whose boundType is set, is refused even if IsCollected accepts
        // its row.
        if (IsCollected(*row) && row->iItem_ItemRank > 0 && !item->boundType) return Usable;
        if (tells) ToastWords("UI.UICon.Item.Detail.Collect.Impossible");
        return Refused;
    }
};

// Asks whether the item shall go into a set of the collection. No details list this button, so nothing follows.
class DetailButton_CheckSuJib : public NamedDetailButton {
public:
    explicit DetailButton_CheckSuJib(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Collect") {}
    void Click() override {
        // Owned() is read without a test, so an item has to be there once MayClick agrees.
        if (MayClick(false)) AskToCollect(Collection::Sets, Owned(), Owned()->qtx, {});
    }
    State Judge(bool) override { return Carried() ? Usable : Hidden; }
};

// Stays hidden, since the window of emblems opens from the menu.
class DetailButton_Emblem : public NamedDetailButton {
public:
    explicit DetailButton_Emblem(const Panel& panel) : NamedDetailButton(panel, "UI.EMBLEM") {}
    void Click() override {}
    State Judge(bool) override { return Hidden; }
};
} // namespace

MadeDetailButton MakeWindowButton(enum_DetailButton kind, const Panel& panel) {
    using Button = enum_DetailButton;
    // These are only added for the items of their windows: ItemDetailCon_Button::AddForOtherItem.
    auto open = [&](const char* name, Kind window) {
        // open is only called within this function, so it can hold the panel by reference.
        return std::make_unique<DetailButton_ToWindow>(panel, name, window);
    };
    switch (kind) {
    case Button::DetailButton_DogamCollection: return open("UI.UICon.Item.Detail.Collect", Kind::UICon_Book_NPC);
    case Button::DetailButton_SoulFire: return open("UI.SoulFire.Tilte", Kind::UICon_SoulFire);
    case Button::DetailButton_Relic: return open("UI.Relics.Title", Kind::UICon_Relics);
    case Button::DetailButton_Record: return open("UI.RECORD_BOOK.TITLE", Kind::UICon_Book_Record);
    case Button::DetailButton_Fortune: return open("UI.FORTUNE.NAME_TEXT", Kind::UICon_Fortune);
    case Button::DetailButton_TranscendenceItem:
        return open("UI.UICon.Item.Detail.TranscendenceItem", Kind::UICon_TranscendenceItem);
    case Button::DetailButton_Succession: return std::make_unique<DetailButton_Succession>(panel);
    case Button::DetailButton_Make: return std::make_unique<DetailButton_Make>(panel);
    case Button::DetailButton_Exchange: return std::make_unique<DetailButton_To_Exchange>(panel);
    case Button::DetailButton_EquipSujib: return std::make_unique<DetailButton_To_EquipSujib>(panel);
    case Button::CheckDogam: return std::make_unique<DetailButton_CheckSuJib>(panel);
    case Button::DetailButton_Emblem: return std::make_unique<DetailButton_Emblem>(panel);
    // A null tells the caller that the kind isn't made here.
    default: return nullptr;
    }
}
