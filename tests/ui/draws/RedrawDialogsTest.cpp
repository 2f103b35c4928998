// The player chooses what is drawn again, and keeps several results at once.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "protocol/Growth.h"
#include "ui/draws/ListItem_SelectionRedraw.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/draws/UICon_Confirm_EntireRegist.h"
#include "ui/draws/UICon_Confirm_SelectionRedraw.h"
#include "ui/framework/InfinitScroll.h"

namespace {
// Opens the dialogs of redraws through the manager and works them by taps, then compares the
// request or the answer that comes out. The first two tests are about choosing pieces: three of
// the grade of the piece in question, narrowed by a filter for guardians. The last one is about
// keeping several results, where names come from a list in the window behind the dialog. Each
// dialog gets some frames to appear before it is looked up.
class RedrawDialogsTest : public ItemsFixture {
protected:
    static constexpr int FineStone = 403; // of grade 4, like all stones from 401 on

    // Collects the indexes of the visible rows from top to bottom. Rows that are inactive are left
    // out, as they may hold no piece of the current list.
    static List<int> Listed(const InfinitScroll& list) {
        List<int> indexes;
        for (const auto& row : list.list_ListItem)
            if (row->Object().ActiveInHierarchy()) indexes.Add(row.As<ListItem_SelectionRedraw>()->iRedrawIcon_Index);
        return indexes;
    }
};
} // namespace

TEST_F(RedrawDialogsTest, ThreeOfTheSameGradeAreChosen) {
    // The 7 is the unique number of the redraw, which must come back unchanged in the request.
    manager->Confirm_SelectionRedraw(ConfirmType::ZodiacStone, FineStone, 7);
    App::RunFrames(8);
    const auto window = manager->Find<UICon_Confirm_SelectionRedraw>(enum_UICon::UICon_Confirm_SelectionRedraw);
    ASSERT_TRUE(window);
    EXPECT_EQ(window->_Text_listTitle->GetText(), "십이지패 선택 변경");
    EXPECT_FALSE(window->Obj_FilterParents->ActiveSelf());
    const List<int> stones = Listed(*window->_InfinitScroll);
    // The presses below reach up to row 3, so fewer rows would make the test read past the list.
    ASSERT_GE(stones.Count(), 4);
    // The hundreds of a stone's index are its grade: 403 / 100 is 4.
    for (int stone : stones) EXPECT_EQ(stone / 100, 4);
    const auto press = [&](int place) { EXPECT_TRUE(Tap(&window->_InfinitScroll->list_ListItem[place]->Object())); };
    press(0);
    press(1);
    press(1); // a second press changes nothing
    Tap(&window->Button_Go->Object());
    EXPECT_TRUE(Sent().Empty()) << "one is missing";
    press(2);
    press(3); // one more than can be chosen
    // Pressing a chosen piece gives it back, here stones[1], and leaves the middle place free.
    ASSERT_TRUE(Tap(&window->_listitem_SelectedList[1]->Object()));
    press(3);
    EXPECT_EQ(window->_listitem_SelectedList[1]->iRedrawIcon_Index, stones[3]) << "in the free place";
    ASSERT_TRUE(Tap(&window->Button_Go->Object()));
    const auto sent = Sent<CP_REDRAWSELECT>();
    EXPECT_EQ(sent.i32RedrawUnique, 7);
    // The places now hold stones 0, 3 and 2, but the request lists them as 0, 2, 3: its order is
    // not that of the places.
    EXPECT_EQ(std::vector<int>(sent.i32SelectedUnique.begin(), sent.i32SelectedUnique.end()),
              (std::vector{stones[0], stones[2], stones[3]}));
}

TEST_F(RedrawDialogsTest, GuardiansAreFilteredByTheirWayToFight) {
    constexpr int OneWay = 1; // one of the ways to fight
    const int guardian = RedrawPiece::All(ConfirmType::Sinsu)[0];
    manager->Confirm_SelectionRedraw(ConfirmType::Sinsu, guardian, 7);
    App::RunFrames(8);
    const auto window = manager->Find<UICon_Confirm_SelectionRedraw>(enum_UICon::UICon_Confirm_SelectionRedraw);
    // Counted before any filter is pressed.
    const int grade = RedrawPiece::Of(ConfirmType::Sinsu, guardian)->Grade, all = window->_InfinitScroll->GetDataCnt();
    int ofOneWay = 0;
    // Counts from the table what the filter should leave: pieces of the same grade that fight in
    // this one way. Each match adds 1, as true does in a sum.
    for (int index : RedrawPiece::All(ConfirmType::Sinsu)) {
        const auto piece = RedrawPiece::Of(ConfirmType::Sinsu, index);
        ofOneWay += piece->Grade == grade && piece->Attack == OneWay;
    }
    // If all of them fought in one way, a filter that does nothing would pass unseen.
    ASSERT_NE(ofOneWay, all);
    window->ClickFilter(OneWay);
    EXPECT_EQ(window->_InfinitScroll->GetDataCnt(), ofOneWay);
    window->Close();
    manager->Confirm_SelectionRedraw(ConfirmType::Sinsu, guardian, 7);
    App::RunFrames(8);
    EXPECT_EQ(window->_InfinitScroll->GetDataCnt(), ofOneWay) << "it stays for the next time";
}

TEST_F(RedrawDialogsTest, KeepingSeveralListsTheirNames) {
    // This window has a list of redraws, which knows only one of the two.
    manager->UIOpen(enum_UICon::UICon_ZodiacStone);
    App::RunFrames(8);
    // The window behind learns of redraw 5 alone, while the dialog is asked about 5 and 6.
    STRUCT_REDRAWINFO info;
    info.iIndex = 5;
    info.iItemIndex = FineStone;
    info.iGrade = 4;
    const auto panel =
        manager->Find<UICon>(enum_UICon::UICon_ZodiacStone)->Object().GetComponentInChildren<RedrawPanel>(true);
    panel->RedrawListUpdate({&info, 1});
    std::string answer;
    // The callback takes further arguments, which don't matter here, and overwrites the last
    // answer.
    const auto ask = [&] {
        manager->ConfirmWin_EntireRegist([&](bool confirm, auto&&...) { answer = confirm ? "yes" : "no"; }, {5, 6},
                                         ConfirmType::ZodiacStone, "하나|둘");
        App::RunFrames(8);
    };
    ask();
    const auto window = manager->Find<UICon_Confirm_EntireRegist>(enum_UICon::UICon_Confirm_EntireRegist);
    // The sign | in the text given to the dialog stands for a new line.
    EXPECT_EQ(window->Text_Content1->GetText(), "하나\n둘");
    EXPECT_EQ(window->Text_LeftBtn->GetText(), "취소");
    const auto name = [&](int row) {
        return window->_Scroll->list_ListItem[row].As<Listitem_RegistListName>()->_Text_Name->GetText();
    };
    EXPECT_EQ(name(0), RedrawPiece::Of(ConfirmType::ZodiacStone, FineStone)->Name);
    // Unknown redraws still get a row, with their number in place of a name.
    EXPECT_EQ(name(1), "#6");
    Requests::EndAll(RequestEnd::Answered); // ends the request of the window behind the dialog
    ASSERT_TRUE(Tap(window->RightBtn));
    EXPECT_EQ(answer, "yes");
    ask();
    window->Close();
    // The answer was "yes" before, so closing the window must itself have answered "no".
    EXPECT_EQ(answer, "no");
}
