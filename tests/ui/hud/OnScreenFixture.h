// The base of tests of dialogs over the main screen. The player has a quest, and does it himself.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "game/records/Quests.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"

class OnScreenFixture : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = 2;
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[2]->iQuest_Tutorial = 0;
        App::RunFrame(0);
    }
};
