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
    bool ShowStep();

    int recommended = 0; // the power, for the chosen floor
};
