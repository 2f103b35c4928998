// Exchanges the options of an item.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Confirm_OptionTrade : public UICon {
public:
    using UICon::Open;
    void Open(int iIndex);
    void ChangeReceive(int result, uint64_t item, uint64_t material, std::span<const uint32_t> stats);
    void ConfirmationReceive(int result, uint64_t item, uint64_t material);
    void OptionSave(int iIndex); // locks an option, so that it stays, or unlocks it
};
