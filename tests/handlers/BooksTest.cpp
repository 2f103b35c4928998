// What the server tells of the books: items that were found, sets that are complete, and records of deeds.
#include "net/ConnectedTest.h"

#include "game/records/Growth.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"

// The tables of each test are its own.
class BookAnswersTest : public ConnectedTest {
protected:
    void SetUp() override {
        ConnectedTest::SetUp();
        process = Game().networkProcess.get();
    }

    NetworkProcess* process = nullptr;
};

TEST_F(BookAnswersTest, TheItemBookNeverForgetsAnEntryInPartialAnswers) {
    _TextData_ItemDogam rows[4];
    for (int i = 0; i < 4; ++i) {
        rows[i].iItemIndex = i < 2 ? 500 : 500 + i; // two entries want the same item
        rows[i].iBit = i;
        TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.Add(i + 1, &rows[i]);
    }
    rows[3].iGroupCnt = 100; // past the record
    const auto& book = TextDataHolder::GetTextData_ItemDogam();
    enum { Whole, More, StillMore }; // the list comes at once, or in parts
    SP_Dogam_List packet;
    packet.iResult = More;
    packet.dwAttainDogam[0] = 4;
    process->ReceiveDogamList(packet);
    EXPECT_TRUE(book.dic_AttainDogam.Get(3)) << "also before the whole list";
    packet.iResult = Whole;
    packet.dwAttainDogam[0] = 1;
    process->ReceiveDogamList(packet);
    EXPECT_TRUE(book.dic_AttainDogam[1]);
    EXPECT_FALSE(book.dic_AttainDogam[3]);
    EXPECT_FALSE(book.dic_AttainItemDogam[500]) << "the later entry decides";
    EXPECT_FALSE(book.dic_AttainDogam.Contains(4));
    packet.iResult = StillMore;
    packet.dwAttainDogam[0] = 2;
    process->ReceiveDogamList(packet);
    EXPECT_TRUE(book.dic_AttainDogam[1] && book.dic_AttainDogam[2] && book.dic_AttainItemDogam[500]);
}

TEST_F(BookAnswersTest, SetsAreCompleteWithAllTheirPlaces) {
    _TextData_SuJibInfo_Item places[3];
    places[0].iSuJibItem_SaveBit = 3;
    places[1].iType = 2;
    places[1].iSuJibItem_SaveGroup = 7;
    places[2].iType = 9; // no such season
    for (int i = 0; i < 3; ++i) {
        places[i].iSuJibItem_SID = 1;
        TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.Add(i + 11, &places[i]);
    }
    _TextData_SuJibInfo both, one;
    both.List_SuJibItem = {11, 12};
    one.List_SuJibItem = {0, 12};
    TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo = {{1, &both}, {2, &one}};

    auto list = std::make_unique<SP_SuJib_List>();
    list->dwSeasonSujib[57] = 1;
    process->ReceiveSuJibList(*list);
    EXPECT_EQ(Game().listSuJibAttain_Item, List<int>{12});
    EXPECT_EQ(Game().listSuJibAttain, List<int>{2});
    list->iResult = 5;
    process->ReceiveSuJibList(*list);
    EXPECT_EQ(Game().listSuJibAttain_Item, List<int>{12});

    SP_SuJibRegist answer;
    Game().networkMain->askedCollection = 11;
    process->ReceiveSuJibRegist(answer);
    process->ReceiveSuJibRegist(answer);
    EXPECT_EQ(Game().listSuJibAttain_Item, (List<int>{12, 11}));
    EXPECT_EQ(Game().listSuJibAttain, (List<int>{1, 2}));
    answer.iType = BookEntry::All;
    Game().networkMain->askedCollection = 99; // no such set
    process->ReceiveSuJibRegist(answer);
}

TEST_F(BookAnswersTest, TheRecordBookTakesTheChosenOption) {
    auto list = std::make_unique<SP_CHRONICLE_LIST>();
    list->_dwChronicleOpt1 = 4;
    list->_dwChronicleList[0].uiOptionIndex[1] = 9;
    list->_dwChronicleList[1].ui32DataState = RecordState::Rewarded;
    list->_dwChronicleList[2].ui32DataState = RecordState::Inactive;
    process->ReceiveChronicleList(*list);
    const auto& books = Game().dic_RegistRecordList;
    EXPECT_TRUE(Game().list_lastSelectedOption.Empty()) << "without a piece nothing waits";
    EXPECT_TRUE(books[2]->IsComplete && books[2]->IsReceiveReward && !books[3]->IsActive);

    SP_CHRONICLE_OPTION_SELECT chosen;
    chosen._uiChronicleIndex = chosen._uiChroniclePiece = 1;
    for (uint32_t& option : chosen._dwChronicleList.uiOptionIndex) option = 77;
    process->ReceiveSelectChronicleOption(chosen);
    EXPECT_EQ(books[1]->List_PieceOptionIndex[0], 77u);
    EXPECT_EQ(books[1]->List_PieceOptionIndex[1], 9u);
    for (uint32_t piece : {0u, 29u}) {
        chosen._uiChroniclePiece = piece;
        process->ReceiveSelectChronicleOption(chosen);
    }
}
