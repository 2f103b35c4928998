// The buttons that sell and buy at a shop, put into the storage and take out, and lead to the market.
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/items/detail/DetailButtons.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ItemDetailCon_ExchangeCon.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"
#include "ui/storage/UICon_Storage.h"

namespace {
using Kind = enum_UICon;
using Panel = Ref<ItemDetailCon_Base>;

Ref<UICon_Store> Store() {
    return UIManager::instance->Find<UICon_Store>(Kind::UICon_Store);
}

const auto& ItemsIn(bool storage) { // the items in the storage, or else those in the bag
    return storage ? Game().warehouseItems_New : Game().inventoryItems_New;
}

// Adds the item to those that the window will sell or buy. If there are several, the player first says how many.
template <typename Window>
void Gather(const Ref<Window>& window, const ItemLiveData_New& item) {
    if (item.qtx > 1)
        UIManager::instance->ConfirmWin_Calculator({window.Get(), &Window::DeadItemAdd}, 0, item.unique, item.qtx);
    else
        window->DeadItemAdd(1, 0, item.unique);
}

// --- Shops

class DetailButton_Sell : public NamedDetailButton {
public:
    explicit DetailButton_Sell(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Sell", "UI_Btn3") {}
    void Click() override {
        if (!MayClick(false)) return;
        if (const Ref<UICon_Store> store = Store(); store && Owned()) {
            store->ChangeShopState(false);
            Gather(store, *Owned());
        }
        item_Detail->Close();
    }
    bool IsActive(bool) override { return Owned() && ItemLiveData_New::CheckCanSell(Owned()); }
    bool IsObjectActive() override { return Carried() != nullptr; }
};

class DetailButton_Buy_From_Shop : public NamedDetailButton {
public:
    explicit DetailButton_Buy_From_Shop(const Panel& panel) : NamedDetailButton(panel, "UI.UICon.Item.Detail.Buy") {}
    void Click() override {
        const Ref<UICon_Store> store = Store();
        if (MayClick(false) && store) store->ClickShopItem(store->_iShopIndex);
    }
    bool IsObjectActive() override {
        const Ref<UICon_Store> store = Store();
        return store && TextDataHolder::GetTextData_NPCShopInfo().Find(store->_iShopIndex);
    }
};

// --- A number of them at once, without the list of the window

// Asks how many, and passes the number on. The dialog stays open until the server has answered. isStored: the item is
// in the storage, otherwise in the bag.
template <typename Strategy = ItemQuantity_Answered>
void AskNumber(const ItemLiveData_New& item, bool isStored, const char* title,
               Callback<void(uint64_t unique, int count)> answer) {
    const auto ask = [=, unique = item.unique](UICon_Confirm_ItemQtx& dialog) {
        const auto asked = ItemsIn(isStored).Get(unique);
        if (!asked) return;
        auto confirmed = [answer](bool confirm, uint64_t unique, int count) {
            if (confirm) answer(unique, count);
        };
        dialog.Open(std::make_shared<Strategy>(confirmed, unique), asked,
                    {.Title = GameMain::GetTranslationFile(title), .StartValue = asked->qtx});
    };
    Launch<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx, ask);
}

void AskToBuy(const Ref<UICon_Store>& store) {
    const auto ask = [store, id = store->_iShopIndex](UICon_Confirm_ItemQtx& dialog) {
        auto buy = [store](bool confirm, int id, int count) {
            if (!confirm) return;
            NoteCount(id, count);
            store->ClickBuy(id, count);
        };
        dialog.Open(std::make_shared<StragyClass_SingleBuy_FormShop>(Dele_GetResult{store.Get(), buy}, id), id,
                    {.Title = GameMain::GetTranslationFile("UI.UICon.Item.Detail.Buy"), .StartValue = UsualCount(id)});
    };
    Launch<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx, ask);
}

// Sells some of an item that the player owns. An item without an owner is one of the shop's goods: it buys some.
class DetailButton_ChangeNum_ForSell : public DetailButton_Base {
public:
    using DetailButton_Base::DetailButton_Base;
    void Click() override {
        const Ref<UICon_Store> store = Store();
        if (!MayClick(false) || !store) return;
        if (Owned())
            SellSome(store);
        else
            BuySome(store);
        item_Detail->Close();
    }
    std::string GetBtnName() override {
        return GameMain::GetTranslationFile(Owned() ? "UI.UICon.Item.Detail.Piece" : "UI.UICon.Item.Detail.Buy.Now");
    }
    std::string GetBtnSpriteName() override { return "UI_Btn2"; }
    bool IsActive(bool) override { return !Owned() || ItemLiveData_New::CheckCanSell(Owned()); }
    bool IsObjectActive() override {
        if (!Owned()) return Row() && Row()->iItem_OverlapMaxCnt > 1;
        const Item item = Carried();
        return item && item->qtx > 1;
    }

private:
    void SellSome(const Ref<UICon_Store>& store) const {
        if (const Item item = Carried())
            AskNumber<StragyClass_SingleSell_FromInven>(*item, false, "UI.UICon.Item.Detail.Sell",
                                                        {store.Get(), &UICon_Store::ClickSell});
    }
    void BuySome(const Ref<UICon_Store>& store) const {
        if (!CanBuyOne(store->_iShopIndex)) return;
        if (Row() && IsFirstLesson(*Row()))
            store->ClickBuy(store->_iShopIndex, 1);
        else
            AskToBuy(store);
    }
};

// --- The storage

class DetailButton_Storage : public NamedDetailButton {
public:
    DetailButton_Storage(const Panel& panel, const char* name, bool isStored)
        : NamedDetailButton(panel, name), isStored(isStored) {}
    void Click() override {
        if (!MayClick(false)) return;
        const auto storage = UIManager::instance->Find<UICon_Storage>(Kind::UICon_Storage);
        if (const Item item = Found(); item && storage) {
            storage->ChangeStorageState(isStored);
            if (item->qtx > 0 || !isStored) Gather(storage, *item);
        }
        item_Detail->Close();
    }
    bool IsObjectActive() override { return Found() != nullptr; }

protected:
    // The item, if it still is where isStored says.
    Item Found() const {
        if (!isStored) return Carried();
        const Item item = Owned();
        return item && Game().warehouseItems_New.Contains(item->unique) ? item : nullptr;
    }

    bool isStored; // the item is in the storage, otherwise in the bag
};

class DetailButton_Storage_Control_Num : public DetailButton_Storage {
public:
    DetailButton_Storage_Control_Num(const Panel& panel, bool isStored)
        : DetailButton_Storage(panel, "UI.UICon.Item.Detail.Piece", isStored) {}
    void Click() override {
        const auto storage = UIManager::instance->Find<UICon_Storage>(Kind::UICon_Storage);
        if (!MayClick(false) || !storage) return;
        if (const Item item = Found()) {
            if (isStored)
                AskToTakeOut(*item, *storage);
            else
                AskToPutIn(*item, *storage);
        }
        item_Detail->Close();
    }
    bool IsObjectActive() override {
        const Item item = Found();
        return item && ItemsIn(isStored)[item->unique]->qtx > 1;
    }

private:
    static void AskToTakeOut(const ItemLiveData_New& item, UICon_Storage& storage) {
        if (!CanTakeOut(item.unique)) return;
        const auto takeOut = [&storage](uint64_t unique, int count) {
            storage.Storage_Single(Game().warehouseItems_New.Get(unique), count, StorageMove::TakesOut);
        };
        AskNumber<StragyClass_SingleStorage_FromStorage>(item, true, "UI.UICon.Item.Detail.Take.out",
                                                         {&storage, takeOut});
    }
    static void AskToPutIn(const ItemLiveData_New& item, UICon_Storage& storage) {
        const auto putIn = [&storage](uint64_t unique, int count) {
            storage.Storage_Single(Game().inventoryItems_New.Get(unique), count, StorageMove::PutsIn);
        };
        AskNumber(item, false, "UI.UICon.Item.Detail.Storage", {&storage, putIn});
    }
};

// --- The market

class DetailButton_Show_MarketPrice : public NamedDetailButton {
public:
    explicit DetailButton_Show_MarketPrice(const Panel& panel)
        : NamedDetailButton(panel, "UI.UICon.Item.Detail.Price") {}
    void Click() override {
        if (!MayClick(false)) return;
        item_Detail->OpenInfo(ShowsPrices() ? enum_InfoConType::ItemInfo : enum_InfoConType::ExchangeInfo);
        item_Detail->_itemDetailCon_Button->SetButton();
    }
    std::string GetBtnName() override {
        return ShowsPrices() ? NamedDetailButton::GetBtnName()
                             : GameMain::GetTranslationFile("UI.UICon.Item.Detail.Information");
    }

private:
    bool ShowsPrices() const { return IsShown(item_Detail->_ExchangeInfoCon); }
};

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
        if (IsRefused()) return ToastShortage(enum_CostType::TotalDia, Sale()->m_Price, "SYSTEM.ERROR.NeedMoney");
        if (MayClick(false) && Sale()) item_Detail->_ExchangeInfoCon->ClickBuy();
    }
    bool IsRefused() override { return Sale() && int64_t{Sale()->m_Price} > Game().TotalDia(); }
    bool IsObjectActive() override { return IsOn(); }
};
class DetailButton_TakeBackMarketItem : public DetailButton_OfSale {
public:
    explicit DetailButton_TakeBackMarketItem(const Panel& panel)
        : DetailButton_OfSale(panel, "UI.UICon.Item.Detail.Withdraw") {}
    void Click() override {
        const auto market = MarketWindow();
        if (MayClick(false) && Sale() && market)
            market->_exchangeCon_Register->ClickListItemButton(Sale()->m_ProductID);
    }
    std::string GetBtnSpriteName() override { return IsOn() ? "UI_Btn3" : "UI_Btn2"; }
};
} // namespace

MadeDetailButton MakeDealButton(enum_DetailButton kind, const Panel& panel) {
    using enum enum_DetailButton;
    switch (kind) {
    case Sell: return std::make_unique<DetailButton_Sell>(panel);
    case Buy_From_Shop: return std::make_unique<DetailButton_Buy_From_Shop>(panel);
    case Storage_From_Inven:
        return std::make_unique<DetailButton_Storage>(panel, "UI.UICon.Item.Detail.Storage", false);
    case Storage_From_Warehouse:
        return std::make_unique<DetailButton_Storage>(panel, "UI.UICon.Item.Detail.Take.out", true);
    case ChangeNum_ForSell: return std::make_unique<DetailButton_ChangeNum_ForSell>(panel);
    case Storage_Control_Num_From_Inven: return std::make_unique<DetailButton_Storage_Control_Num>(panel, false);
    case Storage_Control_Num_From_Warehouse: return std::make_unique<DetailButton_Storage_Control_Num>(panel, true);
    case Show_MarketPrice: return std::make_unique<DetailButton_Show_MarketPrice>(panel);
    case Buy_MarketItem: return std::make_unique<DetailButton_Buy_MarketItem>(panel);
    case TakeBackMarketItem: return std::make_unique<DetailButton_TakeBackMarketItem>(panel);
    default: return nullptr;
    }
}
