// The base of tests that need quests: it has their table, a player, and the tracker of the main screen.
#pragma once

#include "HoldSide.h"
#include "QuestNumbers.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "handlers/NetworkProcess.h"
#include "net/ConnectedTest.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"

#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "map/MapInfo.h"
#include "map/PlainMap.h"
#include "protocol/Quests.h"
#include "tables/TableReader.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/QuestTapCon.h"

class QuestTrackerTest : public ConnectedTest {
protected:
    using enum QuestNumbers::Quest;
    static constexpr int Village = 101; // the number of the map

    void SetUp() override {
        ConnectedTest::SetUp();
        ReadTables({"QuestInfo", "NPCInfo", "ItemInfo"});
        for (const auto& [index, quest] : Quests().m_dicTextData_QuestInfo_New) {
            quest->List_Quest_OfferNpcTalkIdx.Clear(); // so that nobody speaks in these tests
            quest->List_Quest_RewardNpcTalkIdx.Clear();
            quest->iQuest_Tutorial = 0; // and no window leads the player
        }
        GameMain& game = Game();
        game._bTutorialClear = true; // and no lesson begins
        me->_Job = JOB_TYPE::ARCHER;
        me->level = 3;
        StandOnMap(Village, 16)->InnerMapInfo_[4].bVillage = true;

        Templates::ReadFolder("content/layout");
        Ref<SceneObject> canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        game.UIManager_->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
        tracker = game.UIManager_->BaseScreenUI_->questTapCon = Templates::Make<QuestTapCon>("QuestTapCon", canvas);
        tracker->Click_QuestPartyCon(QuestTapCon::QuestTab);
        App::RunFrames(30);
    }
    static TextData_QuestInfo& Quests() { return TextDataHolder::GetTextData_QuestInfo(); }
    // The story has come to that quest.
    static void Hold(int index, bool isTaken, int count = 0) { Game().mainQuest->QuestStart(index, isTaken, count); }
    // Puts one piece of something into the bag.
    std::shared_ptr<ItemLiveData_New> Own(int item) {
        auto held = std::make_shared<ItemLiveData_New>();
        held->index = item;
        held->unique = ++lastUnique;
        held->qtx = 1;
        Game().inventoryItems_New.Add(held->unique, held);
        return held;
    }
    // What a row shows: its mark, its title and its lines; an empty text when the row is hidden.
    std::string Row(int place) const { return Row(*tracker->ListItem_QuestTapCon[place]); }
    static std::string Row(const ListItem_QuestTapCon& row) {
        if (!row.Object().ActiveInHierarchy()) return {};
        std::string text = row.Image_Icon->SpriteName() + " " + row.Text_QuestTitle->GetText();
        for (const Ref<Text>& line : row.Text_Complete)
            if (line->Object().ActiveInHierarchy()) text += "\n" + line->GetText();
        return text;
    }
    Ref<QuestTapCon> tracker;

private:
    uint64_t lastUnique = 100;
};
