// Engraves divine nature into a divine beast or a transform.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Confirm_Sinsung : public UICon {
public:
    using UICon::Open;
    void Open(enum_SinsungType SinsungType, int iIndex, uint64_t itemUnique);
    void SinSungResult(std::span<const uint32_t> sinsungInfo, int iSinsungIndex, int iSinsungItemIndex);
    void SinSungApplyResult(int iConfirm, int iSinsungIndex, std::span<const uint32_t> sinsungInfo, int iType);
};
