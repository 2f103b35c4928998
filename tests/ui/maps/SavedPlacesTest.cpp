// Saved places, to which a charm leads back. They are saved, named and deleted when the server agrees.
#include "ui/ScreenTest.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "map/MapInfo.h"
#include "map/PlainMap.h"
#include "protocol/World.h"
#include "tables/ResultCodes.h"
#include "ui/maps/UICon_Confirm_MapNameEdit.h"
#include "ui/maps/UICon_MapSave.h"

namespace {
using PlaceOrder = CP_CASH_ITEM_WARP_enum_Type;

// Plays the server to the window of saved places. SetUp delivers a list with two names and then
// opens the window. Each test presses something, reads the order that was sent and answers it. The
// rows change on the answer and not on the press, so an order without an answer leaves the window
// as it was.
class SavedPlacesTest : public ScreenTest {
protected:
    static constexpr int Here = 101;
    void SetUp() override {
        ScreenTest::SetUp();
        map = StandOnMap(Here, 2);
        // The inner map the player stands in. The last test forbids the use of this one.
        Game().MyMapNum = 1;

        SP_CASH_ITEM_WARP_LIST list;
        // The entry between these two stays empty, so the list arrives with a gap.
        list._st_WarpList[0]._i32MapIndex = list._st_WarpList[2]._i32MapIndex = Here;
        list._st_WarpList[0].m_wszName = "장터";
        list._st_WarpList[2].m_wszName = "나루터";
        Arrives(list);
        window = Open<UICon_MapSave>(enum_UICon::UICon_MapSave);
    }
    // The answer tells the order and its result but no place, so the window must remember which
    // place it asked about.
    static void Answer(PlaceOrder order, int result = SUCCESS) {
        SP_CASH_ITEM_WARP packet;
        packet._i32Type = ToInt(order);
        packet._i32Result = result;
        Arrives(packet);
        App::RunFrames(2);
    }
    std::shared_ptr<MapInfo> map;
    Ref<UICon_MapSave> window;
};
} // namespace

TEST_F(SavedPlacesTest, PlacesAreListedWithoutGaps) {
    const auto& rows = window->_List_listItem_MapSaves;
    EXPECT_EQ(rows[0]->_Text_Name->GetText(), "장터");
    EXPECT_EQ(rows[1]->_Text_Name->GetText(), "나루터");
    EXPECT_FALSE(IsShown(rows[2]));
    // The first row is chosen from the start.
    EXPECT_TRUE(IsShown(rows[0]->_Image_Seleted));
    rows[1]->Click_Warp();
    EXPECT_TRUE(Sent().Empty()) << "without a charm";
}

TEST_F(SavedPlacesTest, ANameIsCutToWhatTheServerTakes) {
    const auto& second = window->_List_listItem_MapSaves[1];
    second->ClickListItem();
    window->ClickNameChange();
    App::RunFrames(8);
    const auto question = manager->Find<UICon_Confirm_MapNameEdit>(enum_UICon::UICon_Confirm_MapNameEdit);
    ASSERT_TRUE(IsShown(question));
    EXPECT_EQ(question->_InputField->GetText(), "나루터");
    question->Set_InputFieldText("열두 글자를 넘는 이름은 잘린다");
    question->ClickConfirm();
    const auto renaming = Sent<CP_CASH_ITEM_WARP>();
    // The place came in the third entry of the server's list, but the order carries the number of
    // its row.
    EXPECT_EQ(renaming._i32Index, 2) << "counted from 1";
    // Twelve characters are left, and the two kinds of gaps between words and letters count alike:
    // each space is one.
    EXPECT_EQ(renaming.m_wszName.Text(), "열두 글자를 넘는 이름");
    Answer(PlaceOrder::NameChange);
    EXPECT_EQ(second->_Text_Name->GetText(), "열두 글자를 넘는 이름");
}

TEST_F(SavedPlacesTest, APlaceStaysUntilTheServerHasForgottenIt) {
    const auto& rows = window->_List_listItem_MapSaves;
    rows[1]->ClickListItem();
    window->Click_Delete();
    EXPECT_EQ(Sent<CP_CASH_ITEM_WARP>()._i32Index, 2);
    Answer(PlaceOrder::Delete, ENUM_ALL_ERROR_FAILED);
    EXPECT_TRUE(IsShown(rows[1])) << "it was refused";
    window->Click_Delete();
    Sent<CP_CASH_ITEM_WARP>();
    // The choice moves on before the answer. The second place must still be the one that goes, and
    // the new choice must stay.
    rows[0]->ClickListItem(); // while the second place is being deleted
    Answer(PlaceOrder::Delete);
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_TRUE(IsShown(rows[0]->_Image_Seleted));

    window->Click_SaveCurruntPos();
    EXPECT_EQ(Sent<CP_CASH_ITEM_WARP>()._i32Index, 2) << "it takes the place that has become free";
    Answer(PlaceOrder::Regist_CurPos);
    // One place was left, and saving makes it two again.
    EXPECT_EQ(window->_Text_CurruntSavedPos->GetText(), "2 / 10");
}

TEST_F(SavedPlacesTest, NotEveryPlaceCanBeSaved) {
    map->MapType = enum_MapType::CastleMap;
    window->Click_SaveCurruntPos();
    EXPECT_TRUE(Sent().Empty());
    // The window asks on opening whether the place allows saving, so it is closed and opened anew.
    window->Close();
    map->InnerMapInfo_[1].MiniMapUse = enum_MiniMapUse::NonClickable;
    EXPECT_FALSE(IsShown(Open<UICon_MapSave>(enum_UICon::UICon_MapSave)));
}
