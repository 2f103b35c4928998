// The window of quests and achievements.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class MissionCon_Mission;
class RegionQuestCon;
enum class enum_CostType : int32_t;

class UICon_Quest : public UICon {
public:
    void UpdateUI();         // all of it
    void UpdateUI(int qidx); // what shows that quest
    void UpdateArchiveUI();
    // What a press on "take all" has brought.
    void AllReceiveResult(std::span<const uint32_t> items, int type, const Dictionary<enum_CostType, uint32_t>& coins,
                          int64_t exp);

    Ref<RegionQuestCon> _RequestCon;
    Ref<MissionCon_Mission> _MissionCon_Mission;
};
