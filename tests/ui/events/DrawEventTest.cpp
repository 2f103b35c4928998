// The draw of the event window: the player chooses a prize and opens lots, floor by floor.
#include "ui/events/EventWindowFixture.h"

#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "tables/ResultCodes.h"
#include "tables/events/EventPageTables.h"
#include "tables/events/EventTables.h"
#include "ui/events/DrawEventCon.h"

namespace {
// Plays the draw against a made-up event record, from choosing a prize through opening lots to
// moving on to the next floor. The order is fixed: a lot opens only after a prize is chosen, and
// the next floor follows once the prize is taken. Each step sends a claim, and the page changes
// when the answer comes. The other tests start from OpenFirstFloor and then change the table or
// the event record under the open page.
class DrawEventTest : public EventWindowFixture {
protected:
    static constexpr int Prize = 101, Blank = 102, Chosen = 151; // rows of the table for the first floor

    Ref<DrawEventCon> OpenFirstFloor() { // nothing is chosen there yet
        list.m_DrawEvent = Running<DrawEvent>([](auto draw) {
            draw.Floor = 1;
            draw.Ticket = Potion;
        });
        Open();
        Press(Kind::Draw);
        return window->drawEventCon();
    }
};
} // namespace

TEST_F(DrawEventTest, LotsOfAFloorAreOpenedForTheChosenPrize) {
    list.m_DrawEvent = Running<DrawEvent>([](auto draw) {
        draw.Floor = 1;
        draw.Ticket = Potion;
        draw.Tickets = 2;
    });
    const uint32_t event = list.m_DrawEvent.uEUnique;
    Open();
    Press(Kind::Draw);
    const auto page = window->drawEventCon();
    const auto& lots = page->list_ListItem_Event_Draw;
    // Two tickets are there, so only the missing choice can be the reason for the refusal.
    ASSERT_TRUE(Tap(lots[3]->Image_InActive));
    EXPECT_TRUE(Sent().Empty() && HasToast("SYSTEM.ERROR.DrawEvent.ChoiceRewardFirst"));
    page->ClickSelectReward();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(page->DrawRewardCon->ListItem_Event_DrawReward[0]->Button_Select));
    // The first row was tapped, but the claim names the table row, 151, and not the position 0.
    ExpectClaim(EventClaim::DrawChosen, Chosen, event);
    Answer(EventAnswer::DrawChosen);
    EXPECT_FALSE(IsShown(page->DrawRewardCon) || IsShown(page->Image_NotSet));

    // Lot 3 holds a blank and lot 4 the prize, so the badge must stay hidden after the first round
    // and appear after the second.
    for (const auto& [lot, found] : {std::pair{3, Blank}, {4, Prize}}) {
        ASSERT_TRUE(Tap(lots[lot]->Image_InActive));
        ExpectClaim(EventClaim::Drawn, lot, event);
        // The first try fails on each lot. The retry has to name the same lot, and a failed try
        // must not use up a ticket: four claims go out here for two tickets.
        Answer(EventAnswer::Drawn, 0, ENUM_ALL_ERROR_FAILED);
        page->Draw_ConfirmRecive(true); // tries the same lot again
        ExpectClaim(EventClaim::Drawn, lot, event);
        Answer(EventAnswer::Drawn, found);
        EXPECT_EQ(IsShown(page->Obj_Badge), found == Prize);
        EXPECT_TRUE(IsShown(lots[lot]->pick_Effect));
    }
    // The frame has moved on from this lot.
    EXPECT_FALSE(IsShown(lots[3]->Image_InActive) || IsShown(lots[3]->pick_Effect));
    // Both tickets are spent now, so a third lot brings only a message and no claim.
    ASSERT_TRUE(Tap(lots[5]->Image_InActive));
    EXPECT_TRUE(Sent().Empty() && IsTold(Words("UI.EVENT.DrawEvent.Error.NotEnough") + " ("));
    page->Reward_ConfirmRecive(true);
    ExpectClaim(EventClaim::DrawTaken, 0, event);
    Answer(EventAnswer::DrawTaken);
    EXPECT_EQ(page->Text_Reward->GetText(), "다음 단계로");
    page->Next_ConfirmRecive(true);
    ExpectClaim(EventClaim::DrawGoesOn, 0, event);
    Answer(EventAnswer::DrawGoesOn);
    EXPECT_EQ(page->Text_Floor->GetText(), "2단계 보상");
    // The new floor starts afresh: its lots are closed again, and a prize has to be chosen before
    // one can be opened.
    EXPECT_TRUE(IsShown(lots[3]->Image_InActive) && IsShown(page->Image_NotSet));
    EXPECT_FALSE(IsShown(lots[4]->pick_Effect));
}

TEST_F(DrawEventTest, AnItemThatIsGoneHidesNoOthers) {
    const auto page = OpenFirstFloor();
    const auto countListed = [&page] {
        // The list is opened anew for each count, so that it is filled from the table as it is at
        // that moment.
        page->ClickDrawList();
        return std::ranges::count_if(page->DrawRewardCon->ListItem_Event_DrawReward,
                                     [](const auto& row) { return IsShown(row); });
    };
    const auto all = countListed();
    // This refers to the table's own entry, so the change is seen by everything that reads the
    // table until it is put back.
    int& item = TextDataHolder::GetTextData_DrawEventInfo().m_dicTextData_DrawEventInfo[Prize]->iDrawEvent_ItemIndex;
    const int known = std::exchange(item, -1);
    EXPECT_EQ(countListed(), all - 1);
    // A failed EXPECT doesn't leave the test, so the old index is restored even when the count
    // above is wrong. An ASSERT there would skip this line.
    item = known;
}

TEST_F(DrawEventTest, TheDrawEndsWithItsLastFloor) {
    constexpr int LastFloor = 3, ChosenThere = 351;
    const auto page = OpenFirstFloor();
    // Writing to this view changes the game's own event record, though the view itself is const.
    const DrawEvent draw{*Game().dic_Event[Kind::Draw]};
    draw.Floor = LastFloor;
    draw.Reward = ChosenThere;
    draw.State = DrawFloor::Received;
    // The page is opened again so that it reads the changed record. No answer arrives here that
    // would refresh it.
    page->Open();
    EXPECT_TRUE(IsShown(page->Obj_CompleteAllReward) && !IsShown(page->Button_Type1_Reward));
}
