// What the actions differ in for which UICon_Confirm_TradeList gathers items. A new one gets a row in BulkUse.cpp.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class ItemLiveData_New;
enum class enum_TradeListOpenType : int32_t;

struct BulkUse {
    static const BulkUse& Of(enum_TradeListOpenType use);

    // --- How the window looks
    // Where it stands: beside the bag, or over the half of a store or storage in which nothing is chosen.
    static constexpr Vector2 BesideBag{-220, -74}, BesideSmallBag{-220, -58}, OverLeft{-220, -118},
        OverRight{530, -118};
    // Keys of texts: the window's title, the name of its button, and what it says while nothing is chosen.
    const char *Title = "Error", *Button = "Error", *Nothing = "UI.TRADELIST.NOTHING_CHOSEN";
    Vector2 Place = BesideBag;
    bool HasPrice = false;     // for the clan's armory the price is shown elsewhere
    bool HasKinds = true;      // there are boxes for kinds; without them all kinds count as ticked
    bool HasExclusions = true; // there are boxes that leave items out

    // --- The items
    bool OfBag = false;       // the bag offers this action itself, not the window of a store or storage
    bool FromStorage = false; // they come from the storage and go to the bag; all others leave the bag
    bool AsksAgain = false;   // a press on a chosen stack asks how many again; otherwise the stack leaves the list
    bool Destroys = false;    // they are lost
    const Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>>& Items() const; // where they are now
};
