// The page of the clan's window with other clans: ranked, recommended, found, and those that the player wants to join.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

enum class MunpaListType : int32_t;

class MunpaListCon : public UICon {
public:
    void SetMunpaList(MunpaListType type, std::span<const MunpaList> _List);
    void OpenMunpaIntro(const std::string& name, const std::string& intro);
    void ApplyResult();
    void ApplyCancelResult();
    void RejectResult(uint32_t unique);
    void SetAlliance(uint32_t unique); // that clan is an enemy now

    float fRefreshCheckTime = 0; // game time until which a list isn't asked for again
};
