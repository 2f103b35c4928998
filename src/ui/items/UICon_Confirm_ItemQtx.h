// Asks how many of a stack. What it is about stands in a strategy, which gets the answer.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;

using Dele_Return_Unique_Value = std::function<void(bool bConfirm, uint64_t unique, int count)>;

class StragyClass {
public:
    virtual ~StragyClass() = default;
};

// Using up an item of the inventory: at most what the stack holds.
class StragyClass_SingleUse_FromInven : public StragyClass {
public:
    StragyClass_SingleUse_FromInven(Dele_Return_Unique_Value answer, uint64_t unique)
        : Answer(std::move(answer)), Unique(unique) {}

    Dele_Return_Unique_Value Answer;
    uint64_t Unique;
};

class UICon_Confirm_ItemQtx : public UICon {
public:
    using UICon::Open;
    void Open(const std::shared_ptr<StragyClass>& strategy, const std::shared_ptr<ItemLiveData_New>& item, int start,
              const std::string& title, int least, int returned, const std::string& rightButton);
};
