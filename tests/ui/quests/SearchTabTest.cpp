// The tab of the tracker that lists who is near, and the prey that the player has chosen.
#include "ui/quests/QuestTrackerTest.h"

#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/quests/ListItem_Reserch.h"
#include "ui/quests/ListItem_TargetHuntInfo.h"
#include "world/ModelSocket.h"
#include "world/field/FieldObjectManage.h"

using SearchTabTest = QuestTrackerTest;

TEST_F(SearchTabTest, ListsWhoIsNear) {
    tracker->ShowTab(QuestTapCon::TargetTab);
    FieldObjectManage& field = *Game()._FieldObjectManage;
    for (uint32_t id : {11u, 12u, 13u}) {
        const Ref<Clickable> hare = SceneObject::Create("Hare")->AddComponent<Clickable>();
        hare->unique = id;
        hare->_ModelSocket = hare->Object().AddComponent<ModelSocket>();
        field.liveFieldDic.Set(id, hare);
        // The distances are 11.5, 12.5 and 13.5, so the second row must read "2 12.5m", and the
        // fourth row stays hidden.
        field.AddSearched(hare, static_cast<float>(id) + 0.5f);
    }
    tracker->Update_ReserchCon();
    const auto& rows = tracker->listItem_Reserch;
    EXPECT_EQ(rows[1]->Text_Order->GetText() + " " + rows[1]->Text_Distance->GetText(), "2 12.5m");
    EXPECT_FALSE(rows[3]->Object().ActiveSelf());

    const auto target = [] { return Game().playerControl->GetClickedTarget(); };
    // Each click moves on to the next row, and after the third hare it starts again with the
    // first.
    for (uint32_t next : {11u, 12u, 13u, 11u}) {
        tracker->OnClickNextTarget();
        ASSERT_TRUE(target());
        EXPECT_EQ(target()->unique, next);
    }
    // The hare leaves the list of those near, and the third one moves up to place 2 with its 13.5
    // m. It stays in liveFieldDic, from where it is fetched again below.
    tracker->Delete_ReserchCon(12);
    EXPECT_EQ(field.list_Research.Count(), 2);
    tracker->Update_Reserch_Distance();
    EXPECT_EQ(rows[1]->Text_Order->GetText() + " " + rows[1]->Text_Distance->GetText(), "2 13.5m");

    Game().playerControl->ClearAllAction();
    // Only the last row is left active, so the search has to pass all the hidden ones and still
    // look at the end.
    for (const Ref<ListItem_Reserch>& row : rows) row->Object().SetActive(row == rows.Last());
    const Ref<Clickable> hare = field.liveFieldDic[12];
    rows.Last()->ListSetting("산토끼", 1, hare->unique, 1, hare);
    tracker->OnClickNextTarget();
    EXPECT_EQ(target(), hare) << "in the last place";
}

TEST_F(SearchTabTest, ListsTheChosenPreyUntilItIsTakenOff) {
    constexpr int Prey = 2004;
    tracker->ShowTab(QuestTapCon::TargetTab);
    Game().listTargetHuntNPCIndexs = {Prey};
    tracker->SetTargetHuntView();
    EXPECT_TRUE(tracker->Obj_TargetHuntListView->ActiveSelf());
    EXPECT_TRUE(tracker->ListItem_TargetHuntInfos[0]->bIsTargetHuntVaild());
    EXPECT_FALSE(tracker->ListItem_TargetHuntInfos[1]->bIsTargetHuntVaild());
    // An answer of no leaves the prey in the list.
    tracker->ListItem_TargetHuntInfos[0]->Confirm_RemoveTargetHunt(false);
    EXPECT_EQ(Game().listTargetHuntNPCIndexs.Count(), 1);
    // Deleting asks first. After a few frames the question is there, and its right button agrees,
    // which empties the list and hides its view.
    tracker->ClickTargetHuntDelete();
    App::RunFrames(4);
    UIManager::instance->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1)->Click_RightBtn();
    EXPECT_TRUE(Game().listTargetHuntNPCIndexs.Empty());
    EXPECT_FALSE(tracker->Obj_TargetHuntListView->ActiveSelf());
}
