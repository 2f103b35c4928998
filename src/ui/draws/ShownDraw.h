// The results that the window of draws shall show, and how the player gets another draw.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "protocol/enums/Shops.h"
#include "ui/framework/Delegates.h"

class Component;

struct ShownDraw {
    GachaType enGacha_Type{};
    SummonType _SummonType{};
    List<int> iReusltList{};        // 0: that place stays empty
    bool IsBound = false;           // the results can't be traded, since a material couldn't
    FakeType Feigns = FakeType::No; // Yes: the show may look at first as if there were no good result
    bool _Reversal = true;          // the show begins in one of several ways at random; false: always in the first way
    Delegate_GachaReceive _GachaReceive = {}; // asks the server for another draw
    Delegate_GachaReceive _GachaResult = {};  // called once the player sees the results; may be empty
    Delegate_GachaReceive Closed = {};        // called when the window closes after the last draw; may be empty
    // After a synthesis: the panel that has joined the pieces, a SynthesisCon_Interface. It can join the next ones, and
    // hears when the window closes.
    Ref<Component> JoinedOn = {};
    GoodsType_Shop enGoods_Type = GoodsType_Shop::None;
    int Goobs = 0;               // the price of another draw; 0 if it can't be bought
    int iSaveIndex = 0;          // the article of the cash shop that was bought; 0 if the draw wasn't bought there
    bool IsPaidWithItem = false; // so is the next one, with another item of the same kind

    bool HasPrice() const { return _SummonType == SummonType::Summon && Goobs > 0; } // money buys another draw
};
