// The details of a boss raid, with a tab for each floor.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class _TextData_BossRaidInfo;

class Control_BossRaidInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iDifficulty); // id: the raid; iDifficulty: 0 for raids without difficulties
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;

protected:
    void Enter() override;

private:
    void ShowHours(const _TextData_BossRaidInfo& raid);
};
