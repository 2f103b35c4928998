// The base of tests of dialogs over the main screen. The player has a quest, and does it himself.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "game/records/QuestRecords.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"

class OnScreenFixture : public ItemsFixture {
protected:
    static constexpr int Hares = 2; // the player's quest, which is one of the story

    void SetUp() override {
        ItemsFixture::SetUp();
        BringMainScreen();
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = Hares;
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[Hares]->iQuest_Tutorial = 0;
        App::RunFrame(0);
    }
};
