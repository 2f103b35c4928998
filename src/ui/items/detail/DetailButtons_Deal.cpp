// The buttons that sell and buy at a shop, put into the storage and take out, and lead to the market.
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/shops/UICon_Store.h"
#include "ui/storage/UICon_Storage.h"

namespace {
using Kind = enum_UICon;
using Panel = Ref<ItemDetailCon_Base>;

// Callers have to allow for null, when there is no shop window.
Ref<UICon_Store> Store() {
    return UIManager::instance->Find<UICon_Store>(Kind::UICon_Store);
}

// Any place but Storage means the bag. The result is the game's own list and not a copy, so each
// lookup sees its present content.
const auto& ItemsIn(int place) { // an ItemPlace
    return place == ItemPlace::Storage ? Game().warehouseItems_New : Game().inventoryItems_New;
}

// Adds the item to those that the window will sell or buy. If there are several, the player first says how many.
template <typename Window>
void Gather(const Ref<Window>& window, const ItemLiveData_New& item) {
    // A stack of 5 opens the calculator, which gets DeadItemAdd as its callback. A count of 1
    // skips it and adds one piece at once.
    if (item.qtx > 1)
        UIManager::instance->ConfirmWin_Calculator({window.Get(), &Window::DeadItemAdd}, 0, item.unique, item.qtx);
    else
        window->DeadItemAdd(1, 0, item.unique);
}

// --- Shops

// The goods whose details are open. The store knows them, as it may sell one item in several ways.
int ChosenIn(const UICon_Store& store) {
    return store._iShopIndex;
}

// Both sell buttons pass Carried() here: with nothing in the bag the button is absent, while an
// item that can't be sold leaves a disabled one.
DetailButton_Base::State JudgeSale(const std::shared_ptr<ItemLiveData_New>& item) {
    if (!item) return DetailButton_Base::Hidden;
    return ItemLiveData_New::CheckCanSell(item) ? DetailButton_Base::Usable : DetailButton_Base::Refused;
}

class DetailButton_Sell : public NamedDetailButton {
public:
    explicit DetailButton_Sell(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Sell", "UI_Btn3") {}
    void Click() override {
        if (!MayClick(false)) return;
        if (const Ref<UICon_Store> store = Store()) {
            // This has to come before Gather, which for a single item calls DeadItemAdd at once.
            store->ChangeShopState(false);
            // Owned() isn't null here: MayClick has just judged Carried(), which is the owned item
            // found in the bag.
            Gather(store, *Owned());
        }
        item_Detail->Close();
    }
    State Judge(bool) override { return JudgeSale(Carried()); }
};

// Leaves the purchase to the store and, unlike the sell button, doesn't close the details.
class DetailButton_Buy_From_Shop : public NamedDetailButton {
public:
    explicit DetailButton_Buy_From_Shop(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Buy") {}
    void Click() override {
        const Ref<UICon_Store> store = Store();
        if (MayClick(false) && store) store->ClickShopItem(ChosenIn(*store));
    }
    State Judge(bool) override {
        const Ref<UICon_Store> store = Store();
        // An index that has no row in the shop table hides the button instead of disabling it.
        return store && TextDataHolder::GetTextData_NPCShopInfo().Find(ChosenIn(*store)) ? Usable : Hidden;
    }
};

// --- A number of them at once, without the list of the window

// Asks how many, and passes the number on. The dialog stays open until the server has answered. place: the ItemPlace
// where the item is.
template <typename Strategy = ItemQuantity_Answered>
void AskNumber(const ItemLiveData_New& item, int place, const char* title,
               Callback<void(uint64_t unique, int count)> answer) {
    // The dialog may open later, so this keeps the item's unique number and not the reference, and
    // looks the item up again. If it has left its place by then, nothing opens. The title is kept
    // as a bare pointer, so callers have to pass text that lives on, such as a literal.
    const auto ask = [=, unique = item.unique](UICon_Confirm_ItemQtx& dialog) {
        const auto asked = ItemsIn(place).Get(unique);
        if (!asked) return;
        // Only a yes is passed on; after a no, the caller's function isn't called.
        auto confirmed = [answer](bool confirm, uint64_t unique, int count) {
            if (confirm) answer(unique, count);
        };
        dialog.Open(std::make_shared<Strategy>(confirmed, unique), asked,
                    {.Title = Words(title), .StartValue = CountOffered(*asked)});
    };
    Launch<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx, ask);
}

// Asks for a number and closes the details; what is sold goes through the list of the window (DetailButton_Sell).
class DetailButton_ChangeNum_ForSell : public NamedDetailButton {
public:
    explicit DetailButton_ChangeNum_ForSell(const Panel& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Piece") {}
    void Click() override {
        if (!MayClick(false)) return;
        const auto close = [panel = item_Detail](uint64_t, int) { panel->Close(); };
        // MayClick has made sure that Carried() finds the item. The function given here ignores
        // the number and only closes the panel.
        AskNumber<StragyClass_SingleSell_FromInven>(*Carried(), ItemPlace::Bag, "UI.UICon.Item.Detail.Sell",
                                                    {item_Detail.Get(), close});
        item_Detail->Close();
    }
    State Judge(bool) override { return JudgeSale(Carried()); }
};

// --- The storage

class DetailButton_Storage : public NamedDetailButton {
public:
    // The place is where the item lies now, not where it goes: with Bag the button puts it into
    // the storage, with Storage it takes it out.
    DetailButton_Storage(const Panel& panel, const char* name, int place)
        : NamedDetailButton(panel, name), place(place) {}
    void Click() override {
        // Judge isn't asked as MayClick would do; Found() below makes the same test.
        if (!UIManager::instance->AllowsUIClick(true)) return;
        const auto storage = UIManager::instance->Find<UICon_Storage>(Kind::UICon_Storage);
        if (const Item item = Found(); item && storage) {
            const bool isStored = place == ItemPlace::Storage;
            // The window is turned to the side that the item comes from before Gather adds
            // anything.
            storage->ChangeStorageState(isStored ? UICon_Storage::Side::Storage : UICon_Storage::Side::Inven);
            // An item from the storage needs a count above 0, one from the bag is added whatever
            // its count. The details close in either case.
            if (item->qtx > 0 || !isStored) Gather(storage, *item);
        }
        item_Detail->Close();
    }
    State Judge(bool) override { return Found() ? Usable : Hidden; }

protected:
    Item Found() const { // the item, if it still is in its place
        const Item item = Owned();
        // The item may have moved between bag and storage while its details were open, so owning
        // it isn't enough.
        return item && ItemsIn(place).Contains(item->unique) ? item : nullptr;
    }

    int place; // the ItemPlace that the button moves it from
};

// Moves part of a stack through Storage_Single, without the list that Gather fills.
class DetailButton_Storage_Control_Num : public DetailButton_Storage {
public:
    DetailButton_Storage_Control_Num(const Panel& panel, int place)
        : DetailButton_Storage(panel, "UI.UICon.Item.Detail.Piece", place) {}
    void Click() override {
        const auto storage = UIManager::instance->Find<UICon_Storage>(Kind::UICon_Storage);
        // Without the storage window the press ends here and the details stay open, whereas
        // DetailButton_Storage closes them even then.
        if (!UIManager::instance->AllowsUIClick(true) || !storage) return;
        if (const Item item = Found()) {
            if (place == ItemPlace::Storage)
                AskToTakeOut(*item, *storage);
            else
                AskToPutIn(*item, *storage);
        }
        // Also reached if the item has left its place or CanTakeOut refuses.
        item_Detail->Close();
    }
    State Judge(bool) override {
        const Item item = Found();
        // The count comes from the list of that place and not from the shown item: a single piece
        // hides the button, two show it. Found() is asked first, so the entry exists.
        return item && ItemsIn(place)[item->unique]->qtx > 1 ? Usable : Hidden;
    }

private:
    static void AskToTakeOut(const ItemLiveData_New& item, UICon_Storage& storage) {
        // Only taking out has this condition. It is tested before the dialog, so that the player
        // doesn't choose a number in vain.
        if (!CanTakeOut(item.unique)) return;
        // The item is fetched again by its unique number when the answer comes, since the list may
        // have changed while the dialog was open.
        const auto takeOut = [&storage](uint64_t unique, int count) {
            storage.Storage_Single(Game().warehouseItems_New.Get(unique), count, UICon_Storage::Side::Storage);
        };
        AskNumber<StragyClass_SingleStorage_FromStorage>(item, ItemPlace::Storage, "UI.UICon.Item.Detail.Take.out",
                                                         {&storage, takeOut});
    }
    static void AskToPutIn(const ItemLiveData_New& item, UICon_Storage& storage) {
        const auto putIn = [&storage](uint64_t unique, int count) {
            storage.Storage_Single(Game().inventoryItems_New.Get(unique), count, UICon_Storage::Side::Inven);
        };
        // Putting in does with the default strategy, while taking out names its own.
        AskNumber(item, ItemPlace::Bag, "UI.UICon.Item.Detail.Storage", {&storage, putIn});
    }
};

// --- The market

// Turns between the item's information and its prices. Unlike its neighbours, it isn't named after what a press does:
// it names the page that is shown now.
class DetailButton_Show_MarketPrice : public NamedDetailButton {
public:
    explicit DetailButton_Show_MarketPrice(const Panel& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Price") {}
    void Click() override {
        if (!MayClick(false)) return;
        item_Detail->OpenInfo(ShowsPrices() ? enum_InfoConType::ItemInfo : enum_InfoConType::ExchangeInfo);
    }
    std::string GetBtnName() override { // the usual name is that of the prices
        return ShowsPrices() ? NamedDetailButton::GetBtnName() : Words("UI.UICon.Item.Detail.Information");
    }

private:
    // The visible page is the only record of the state, so the name and the press agree however
    // the page was opened.
    bool ShowsPrices() const { return IsShown(item_Detail->_ExchangeInfoCon); }
};

// Common ground of the buttons for a market offer. The offer belongs to the panel's price page and
// is read anew each time; without that page there is none.
class DetailButton_OfSale : public NamedDetailButton {
protected:
    using NamedDetailButton::NamedDetailButton;
    std::shared_ptr<ExchangeItemData_New> Sale() const {
        return item_Detail->_ExchangeInfoCon ? item_Detail->_ExchangeInfoCon->_exchangeItemData_New : nullptr;
    }
    bool IsOn() const { return Sale() && Sale()->m_iState == MarketSale::OnSale; }
};
class DetailButton_Buy_MarketItem : public DetailButton_OfSale {
public:
    explicit DetailButton_Buy_MarketItem(const Panel& panel) : DetailButton_OfSale(panel, "UI.UICon.Item.Detail.Buy") {}
    void Click() override {
        // The page needs no test of its own: MayClick is true only if Sale() found an offer on it.
        if (MayClick(true)) item_Detail->_ExchangeInfoCon->ClickBuy();
    }
    State Judge(bool) override { return IsOn() ? Usable : Hidden; }
};
// Keeps the Judge of NamedDetailButton, so it stays usable when the offer isn't on sale any more.
// Only its picture tells the difference: UI_Btn3 while on sale, otherwise UI_Btn2.
class DetailButton_TakeBackMarketItem : public DetailButton_OfSale {
public:
    explicit DetailButton_TakeBackMarketItem(const Panel& panel)
        : DetailButton_OfSale(panel, "UI.UICon.Item.Detail.Withdraw") {}
    void Click() override {
        const auto market = MarketWindow();
        // The market's register page does the work and gets the offer's product number. If the
        // offer or the window is missing, the press does nothing.
        if (MayClick(false) && Sale() && market)
            market->_exchangeCon_Register->ClickListItemButton(Sale()->m_ProductID);
    }
    std::string GetBtnSpriteName() override { return IsOn() ? "UI_Btn3" : "UI_Btn2"; }
};
} // namespace

// The four storage kinds share two classes and differ in the place they pass, which is the one the
// item leaves. Kinds of other topics give null, so that DetailButton_Base::Make tries the next
// function.
MadeDetailButton MakeDealButton(enum_DetailButton kind, const Panel& panel) {
    using enum enum_DetailButton;
    switch (kind) {
    case Sell: return std::make_unique<DetailButton_Sell>(panel);
    case ChangeNum_ForSell: return std::make_unique<DetailButton_ChangeNum_ForSell>(panel);
    case Buy_From_Shop: return std::make_unique<DetailButton_Buy_From_Shop>(panel);
    case Storage_From_Inven:
        return std::make_unique<DetailButton_Storage>(panel, "UI.UICon.Item.Detail.Storage", ItemPlace::Bag);
    case Storage_From_Warehouse:
        return std::make_unique<DetailButton_Storage>(panel, "UI.UICon.Item.Detail.Take.out", ItemPlace::Storage);
    case Storage_Control_Num_From_Inven:
        return std::make_unique<DetailButton_Storage_Control_Num>(panel, ItemPlace::Bag);
    case Storage_Control_Num_From_Warehouse:
        return std::make_unique<DetailButton_Storage_Control_Num>(panel, ItemPlace::Storage);
    case Show_MarketPrice: return std::make_unique<DetailButton_Show_MarketPrice>(panel);
    case Buy_MarketItem: return std::make_unique<DetailButton_Buy_MarketItem>(panel);
    case TakeBackMarketItem: return std::make_unique<DetailButton_TakeBackMarketItem>(panel);
    default: return nullptr;
    }
}
