// The base of tests of talks with people in the village.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ui/Input.h"
#include "engine/ui/Text.h"
#include "game/records/QuestRecords.h"
#include "protocol/Quests.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldBody.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

// The village of the project. The elder only talks. The herbalist sells and greets, and has a side quest for players
// from level 2 on.
class NpcTalkFixture : public ItemsFixture {
protected:
    static constexpr uint32_t Unique = 900;
    static constexpr int FirstOfStory = 1;                                                  // quest
    enum : int { GuardCalls = 11, GuardExplains = 12, ElderGreets = 14, ElderServes = 16 }; // lines of the first talks
    enum : int { Elder = 3001, Herbalist = 3002, Smith = 3003, Guard = 3005 };

    void SetUp() override {
        ItemsFixture::SetUp();
        Game().mainQuest = std::make_shared<QuestData_Main>();
        screen = BringMainScreen();
        talk = manager->NpcTalkUIContainer_;
        npc = SceneObject::Create("NPC")->AddComponent<NPC>();
        FieldBody::Fill(*npc);
        npc->npcInfo = std::make_shared<NPCInfo>();
        npc->unique = Unique;
        Game()._FieldObjectManage->liveFieldDic.Set(Unique, npc);
        App::RunFrames(2);
        Sent().Clear();
    }
    static _TextData_NPCTalkInfo& Line(int index) {
        return *TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo[index];
    }
    static _TextData_QuestInfo_New& Quest(int index) {
        return *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[index];
    }
    static _TextData_NPCInfo_New& Person(int index) {
        return *TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New[index];
    }
    // The player speaks to somebody.
    void Address(int index) {
        npc->npcInfo->Index = index;
        manager->Start(manager->NpcTalkProcess_New(index, Unique));
        App::RunFrames(2);
    }
    // Presses the field behind the box. This completes the page, or leads to the next one.
    static void GoOn() {
        Input::Tap({500, 700});
        App::RunFrames(2);
    }
    static void Pass(double seconds) { EngineTest::Pass(seconds, 0.02); }
    bool IsOpen() const { return talk->Object().ActiveInHierarchy(); }
    std::string Said() const { return talk->Text_NpcName->GetText() + ": " + talk->Text_Content->GetText(); }
    // The answers that can be pressed now.
    std::string Answers() const {
        std::string all;
        for (const Ref<Text>& label : talk->_Dic_Serialize_Seletect_Button)
            if (label->Object().ActiveInHierarchy()) all += label->GetText() + "|";
        return all;
    }
    QUEST_MSG_TYPE SentQuestRequest() { return QUEST_MSG_TYPE{int{Sent<CP_Quest_Process>().iType}}; }

    Ref<NpcTalkUIContainer> talk;
    Ref<BaseScreenUI> screen;
    Ref<NPC> npc;
};
