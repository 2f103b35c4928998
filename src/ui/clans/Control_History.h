// What has happened in the clan, and whom its members fought.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class Control_History : public UICon {
public:
    void SetConfirm_History(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog); // opens it
};
