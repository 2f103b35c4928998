// Tells of a raid on a boss, floor by floor.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class Control_BossRaidInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iDifficulty);
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;

protected:
    void Enter() override;

private:
    void ShowTitle(const class _TextData_BossRaidInfo& raid);
    bool ShowStep();
    bool ShowHours(const _TextData_BossRaidInfo& raid); // false: there are none
    bool ShowRule();                                    // false: there is none

    int recommended = 0; // the power, for the chosen floor
};
