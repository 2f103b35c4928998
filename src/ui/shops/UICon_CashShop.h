// The shop for diamonds.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class Control_GoodsDetail;
class Control_Storage;
class Text;
struct CashShopInfo;
struct CashShopInfo_Limit;
struct CashShopLocker;
struct SP_Cash_Confirm;

class UICon_CashShop : public UICon {
public:
    using UICon::Open;
    void Server_Open(); // asks the server for the goods, and opens with them
    void Open(std::span<const CashShopInfo> sales, std::span<const CashShopInfo_Limit> bought, int mileage,
              bool hasLocker, int tab);
    void CashConfirm(const SP_Cash_Confirm& answer); // whether the chosen goods may be bought
    void GetStorageData(bool bRefresh);              // asks for what waits in the locker
    void SetStorageData(std::span<const CashShopLocker> lockers);
    void ClickGoldTab();
    void RandomResult(int group, std::span<const int> drawn, int redraw, int goods, int count);

    int PurchasedCnt = 0;

    Ref<Text> _MileageText;
    Ref<::Control_GoodsDetail> Control_GoodsDetail;
    Ref<::Control_Storage> Control_Storage;
};
