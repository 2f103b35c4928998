// Shows what has been drawn.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

enum class FakeType : int32_t;
enum class GachaType : int32_t;
enum class GoodsType_Shop : int32_t;
enum class SummonType : int32_t;

class UICon_Gacha : public UICon {
public:
    using UICon::Open;
    void SendGacha(); // the answer of a synthesis is shown here
    void Open(Delegate_GachaReceive dele, ::GachaType type, SummonType type_2, FakeType type_3, GoodsType_Shop type_4,
              const List<int>& iIndex, int Goobs, int iCashIndex, int iBroadCast, int reversal,
              Delegate_GachaReceive dele_2, int itemCount);

    // --- What the same draw once more takes
    int iSaveGoobs = -1; // its price; -1 none
    int iSaveIndex = 0;  // the goods of the cash shop
    ::GachaType GachaType{};
    GoodsType_Shop enGoods_Type{};
};
