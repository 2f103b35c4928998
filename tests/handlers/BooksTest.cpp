// What the server tells of the books: items that were found, sets that are complete, and records of deeds.
#include "handlers/GrowthTest.h"

#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"

namespace {
// Four entries: the first two want the same item, and for the last one the server's list has no room.
class FoundItemsTest : public GrowthTest {
protected:
    // Entries count from 1, while the rows below and the server's bits count from 0, hence the "-
    // 1" wherever one becomes the other.
    enum Entry { First = 1, Second, Third, TooFar };
    static constexpr int Shared = 500; // the item that the first two entries want

    void SetUp() override {
        GrowthTest::SetUp();
        for (const int entry : {First, Second, Third, TooFar}) {
            _TextData_ItemDogam& row = entries[entry - 1];
            // The first two get 500, the others 503 and 504, so only the shared item depends on
            // more than one entry.
            row.iItemIndex = entry <= Second ? Shared : Shared + entry;
            row.iBit = entry - 1;
            row.iGroupCnt = entry == TooFar ? 100 : 0;
            // The book is given the address of a row that this fixture owns, not a row of its own.
            book.dic_ItemDogam.Add(entry, &row);
        }
    }
    // Tells of exactly one entry: Third sets bit 2 of the first word, which is 4. The part says
    // whether the list is the whole one or an addition.
    void Tell(int part, Entry found) {
        SP_Dogam_List news;
        news.iResult = part;
        news.dwAttainDogam[0] = 1 << (found - 1);
        process->ReceiveDogamList(news);
    }
    bool IsFound(int entry) const { return book.dic_AttainDogam.Get(entry); }

    TextData_ItemDogam& book = TextDataHolder::GetTextData_ItemDogam();
    _TextData_ItemDogam entries[4];
};

// Two sets: one wants both places, the other one only the second. That place belongs to a season, and the server tells
// that it is filled.
class FilledSetsTest : public GrowthTest {
protected:
    static constexpr int FirstPlace = 11, SecondPlace = 12;
    static constexpr int SetOfBoth = 1, SetOfSecond = 2;
    static constexpr int Season = 2, Word = 7, Bit = 3; // the bit that tells of the second place

    void SetUp() override {
        GrowthTest::SetUp();
        firstPlace.iSuJibItem_SID = SetOfBoth;
        secondPlace.iType = Season;
        secondPlace.iSuJibItem_SaveGroup = Word;
        secondPlace.iSuJibItem_SaveBit = Bit;
        places.Add(FirstPlace, &firstPlace);
        places.Add(SecondPlace, &secondPlace);
        // The second place belongs to both sets, so filling it completes one set and leaves the
        // other waiting for the first place.
        setOfBoth.List_SuJibItem = {FirstPlace, SecondPlace};
        setOfSecond.List_SuJibItem = {SecondPlace};
        TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo = {{SetOfBoth, &setOfBoth},
                                                                           {SetOfSecond, &setOfSecond}};
        // Every test of this fixture thus starts with the second place filled and SetOfSecond
        // complete.
        TellOfSecondPlace(true);
    }
    void TellOfSecondPlace(bool isFilled, int result = 0) {
        auto list = std::make_unique<SP_SuJib_List>();
        // Each season has its own stretch of words, so the place's word counts from where its
        // season begins. Bit 3 makes the value 8.
        list->dwSeasonSujib[list->FirstWordOf(Season) + Word] = isFilled ? 1u << Bit : 0;
        list->iResult = result;
        process->ReceiveSuJibList(*list);
    }
    // The server's answer doesn't say which place or set was registered, so the client remembers what it has asked for.
    void Registered(int asked, int type = BookEntry::One) {
        SP_SuJibRegist answer;
        answer.iType = type;
        // Must be set before the answer is handled, which is when it is read. It is the number of
        // a place for BookEntry::One and of a set for BookEntry::All.
        Game().networkMain->askedCollection = asked;
        process->ReceiveSuJibRegist(answer);
    }

    Dictionary<int, _TextData_SuJibInfo_Item*>& places =
        TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item;
    _TextData_SuJibInfo_Item firstPlace, secondPlace;
    _TextData_SuJibInfo setOfBoth, setOfSecond;
};

using RecordsOfDeedsTest = GrowthTest;
} // namespace

TEST_F(FoundItemsTest, TheWholeListReplacesWhatWasKnown) {
    // Additions may arrive first. They count at once, but the whole list that follows names only
    // the first entry and so takes the third one back.
    Tell(SP_Dogam_List::More, Third);
    EXPECT_TRUE(IsFound(Third)) << "also before the whole list";
    Tell(SP_Dogam_List::Whole, First);
    EXPECT_TRUE(IsFound(First));
    EXPECT_FALSE(IsFound(Third));
    // An entry beyond the server's list isn't merely unfound: it gets no state at all.
    EXPECT_FALSE(book.dic_AttainDogam.Contains(TooFar));
}

TEST_F(FoundItemsTest, PartsOfTheListForgetNothing) {
    Tell(SP_Dogam_List::Whole, First);
    Tell(SP_Dogam_List::More, Second);
    EXPECT_TRUE(IsFound(First));
    EXPECT_TRUE(IsFound(Second));
}

TEST_F(FoundItemsTest, AnItemIsWantedUntilAllItsEntriesHaveIt) {
    // Each whole list replaces the one before, so never more than one of the two entries has the
    // item in this loop.
    for (const Entry found : {First, Second}) {
        Tell(SP_Dogam_List::Whole, found);
        EXPECT_FALSE(book.dic_AttainItemDogam[Shared]) << "only entry " << found << " has it";
    }
    // The loop ended with the second entry found. An addition keeps it, so now both have the item.
    Tell(SP_Dogam_List::More, First);
    EXPECT_TRUE(book.dic_AttainItemDogam[Shared]);
}

TEST_F(FilledSetsTest, SetsAreCompleteWithAllTheirPlaces) {
    EXPECT_EQ(Game().listSuJibAttain_Item, List<int>{SecondPlace});
    EXPECT_EQ(Game().listSuJibAttain, List<int>{SetOfSecond});
    // The first place completes SetOfBoth, as the second one is filled since SetUp. Registering it
    // again must add neither the place nor the set twice.
    for (int times = 0; times < 2; ++times) Registered(FirstPlace); // the second time changes nothing
    EXPECT_EQ(Game().listSuJibAttain_Item, (List<int>{SecondPlace, FirstPlace}));
    // Places stand in the order in which they were filled, but the sets by their numbers, although
    // SetOfSecond was complete first.
    EXPECT_EQ(Game().listSuJibAttain, (List<int>{SetOfBoth, SetOfSecond}));
}

TEST_F(FilledSetsTest, APlaceOfAnUnknownSeasonIsEmpty) {
    _TextData_SuJibInfo_Item place;
    // One more than the last season, so the list has no words for this place and it must count as
    // empty.
    place.iType = SP_SuJib_List::Seasons + 1;
    places.Add(SecondPlace + 1, &place);
    // Places are judged when a list arrives, so it has to be told again after the new place was
    // added.
    TellOfSecondPlace(true);
    EXPECT_EQ(Game().listSuJibAttain_Item, List<int>{SecondPlace});
    // The table holds the address of a local variable, so the entry has to go before the test
    // ends.
    places.Remove(SecondPlace + 1);
}

TEST_F(FilledSetsTest, RefusalsAndUnknownSetsChangeNothing) {
    constexpr int Refused = 5, UnknownSet = 99;
    // This list says that the second place is empty. If it were read in spite of its result, the
    // place would vanish from the expectation below.
    TellOfSecondPlace(false, Refused);
    Registered(UnknownSet, BookEntry::All);
    EXPECT_EQ(Game().listSuJibAttain_Item, List<int>{SecondPlace});
}

TEST_F(RecordsOfDeedsTest, StatesOfTheBooksAreTold) {
    auto list = std::make_unique<SP_CHRONICLE_LIST>();
    list->_dwChronicleOpt1 = 4; // an option was drawn, but the message names no piece for it
    // Books are numbered from 1 and the message counts from 0, so this is book 2 and the next line
    // book 3. A rewarded book must be both complete and paid, though the server sends just one
    // state.
    list->_dwChronicleList[1].ui32DataState = RecordState::Rewarded;
    list->_dwChronicleList[2].ui32DataState = RecordState::Inactive;
    process->ReceiveChronicleList(*list);
    const auto& books = Game().dic_RegistRecordList;
    EXPECT_TRUE(Game().list_lastSelectedOption.Empty()) << "nothing waits to be chosen";
    EXPECT_TRUE(books[2]->IsComplete);
    EXPECT_TRUE(books[2]->IsReceiveReward);
    EXPECT_FALSE(books[3]->IsActive);
}

TEST_F(RecordsOfDeedsTest, OnlyTheChosenPieceTakesItsOption) {
    constexpr uint32_t Before = 9, Chosen = 77, NoPiece = 0, TooMany = 29;
    auto list = std::make_unique<SP_CHRONICLE_LIST>();
    // The second piece gets an option of its own first, so a change to the wrong piece would be
    // seen.
    list->_dwChronicleList[0].uiOptionIndex[1] = Before;
    process->ReceiveChronicleList(*list);
    SP_CHRONICLE_OPTION_SELECT answer;
    answer._uiChronicleIndex = 1;
    // The answer holds the new option for every piece, so the handler has to go by the number of
    // the piece and can't copy them all.
    for (uint32_t& option : answer._dwChronicleList.uiOptionIndex) option = Chosen;
    // Pieces count from 1. Number 0 would lead to a place before the first option and 29 is too
    // high, so both must leave the options as they are.
    for (const uint32_t piece : {1U, NoPiece, TooMany}) {
        answer._uiChroniclePiece = piece;
        process->ReceiveSelectChronicleOption(answer);
    }
    const auto& options = Game().dic_RegistRecordList[1]->List_PieceOptionIndex;
    EXPECT_EQ(options[0], Chosen);
    EXPECT_EQ(options[1], Before);
}
