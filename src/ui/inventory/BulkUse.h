// What the actions differ in for which UICon_Confirm_TradeList gathers items. A new one gets a row in BulkUse.cpp.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/inventory/ItemQuantities.h"

enum class enum_TradeListOpenType : int32_t;

struct BulkUse {
    using Item = std::shared_ptr<ItemLiveData_New>;
    static const BulkUse& Of(enum_TradeListOpenType use);

    // --- How the window looks
    // Where it stands: beside the bag, or over the half of a store or storage in which nothing is chosen.
    static constexpr Vector2 BesideBag{-220, -74}, BesideSmallBag{-220, -58}, OverLeft{-220, -118},
        OverRight{530, -118};
    // Keys of texts: the window's title, the name of its button, and what it says while nothing is chosen.
    const char *Title = "Error", *Button = "Error", *Nothing = "UI.TRADELIST.NOTHING_CHOSEN";
    Vector2 Place = BesideBag;
    bool HasCoin = true; // there is a coin beside the sum of the prices
    enum class KindBoxes { All, OnlyEquipment, None };
    KindBoxes Kinds = KindBoxes::All; // the boxes for kinds; without any, all kinds count as ticked
    bool HasExclusions = true;        // there are boxes that leave items out

    // --- The items
    bool OfBag = false;       // the bag offers this action itself, not the window of a store or storage
    bool FromStorage = false; // they come from the storage and go to the bag; all others leave the bag
    bool AsksAgain = false;   // a press on a chosen item asks how many again; otherwise it leaves the list
    bool Destroys = false;    // they are lost
    const Dictionary<uint64_t, Item>& Items() const; // where they are now
    // Whether an item can be chosen; `tells` shows a message if not. Null: each of them can.
    bool (*Takes)(const Item& item, bool tells) = nullptr;
    // Whether a press on a chosen item may take it off the list now. Null: always.
    bool (*GivesBack)() = nullptr;

    // --- The question how many of a stack
    using Question = std::shared_ptr<Interface_UICon_Confirm_Qtx>;
    template <typename Kind>
    static Question Asks(const Dele_Return_Unique_Value& answer, uint64_t unique, const ChosenBeside& beside) {
        return std::make_shared<Kind>(answer, unique, beside);
    }
    Question (*HowMany)(const Dele_Return_Unique_Value& answer, uint64_t unique,
                        const ChosenBeside& beside) = &Asks<ItemQuantity_Answered>;
    bool ShowsYield = false; // it also tells what so many give when they are taken apart
};
