// The details of a boss raid, with a tab for each of its steps. Tables and messages number these as floors, and so do
// the operations that all details of dungeons have.
#pragma once

#include "ui/dungeons/DungeonDetail.h"

class _TextData_BossRaidInfo;
struct RaidStep;

class Control_BossRaidInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iDifficulty); // id: the raid; iDifficulty: 0 for raids without difficulties
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override;

protected:
    void Enter() override;
    int RecommendedPower() const override { return recommended; }

private:
    void ShowTitle(const _TextData_BossRaidInfo& raid);
    void ShowStep(const RaidStep* step); // null if the server hasn't told of it
    void TellOfMarks(const RaidStep& step);
    void ShowHours(const _TextData_BossRaidInfo& raid);
    void ShowNeeds(const _TextData_BossRaidInfo& raid, const RaidStep* step);

    int recommended = 0; // the recommended power for the chosen step
};
