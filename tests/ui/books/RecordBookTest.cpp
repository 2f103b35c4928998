// The book of records: pieces are registered, and each gives an option that can be drawn anew.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/GrowthRecords.h"
#include "protocol/Collections.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "ui/books/ListItem_RecordBookPiece.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/books/UICon_ConfirmWin_RecordOptionProb.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ListItem_RecordOption.h"

namespace {
constexpr int Sheet = 3621, Ink = 3624;           // registers a piece of the first record; draws its options anew
constexpr uint32_t Village = 1, MountainPass = 2; // records
constexpr uint32_t Health = 101, Mana = 102;      // options

// Plays the server for the window of records. A test prepares the game's state through State() and
// Register(), opens the window, taps, compares what was sent and then lets an answer arrive. What
// is written directly into the state isn't announced to the window, so it is done before Open() or
// followed by a fresh check of the dots.
class RecordBookTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
        // A default list arrives before each test, so that no registered piece is carried over.
        // The first test relies on it when it reads 1 / 14 after a single registration.
        Arrives(SP_CHRONICLE_LIST());
    }
    void Open() {
        book = WindowFixture::Open<UICon_Book_Record>(enum_UICon::UICon_Book_Record);
        ASSERT_TRUE(book);
        // Whatever goes out while the window opens is dropped. Later checks of Sent() then see
        // just what the test's own taps have caused.
        Sent().Clear();
    }
    // Hands out the game's live entry and not a copy, so that tests can change it. The record must
    // be in the list, as the entry is used without a check.
    static ChronicleBookData& State(uint32_t record) { return *Game().dic_RegistRecordList[record]; }
    // Registers the first pieces of a record.
    static void Register(uint32_t record, int count) {
        // Fills the places 0 to count - 1, which are the pieces 1 to count. Any option would do to
        // make a piece count as registered.
        for (int i = 0; i < count; ++i) State(record).List_PieceOptionIndex[i] = Health;
    }
    // The server's answer about options that were drawn for a piece of the first record.
    static SP_CHRONICLE_OPTION_REROLL Drawn(uint32_t piece, std::array<uint32_t, 3> options) {
        SP_CHRONICLE_OPTION_REROLL drawn;
        drawn._uiChronicleIndex = Village;
        drawn._uiChroniclePiece = piece;
        for (int i = 0; i < 3; ++i) drawn._uiOptionIndex[i] = options[static_cast<size_t>(i)];
        return drawn;
    }
    // A piece's number in the table.
    static int RowOf(uint32_t record, int piece) { return static_cast<int>(record) * 100 + piece; }
    int ShownPieces() {
        // A slot can be visible and still hold no piece; its key is 0 then. Such slots are left
        // out, which matters on a last page that isn't full.
        return static_cast<int>(std::count_if(book->listItem_RecordBookPieces.begin(),
                                              book->listItem_RecordBookPieces.end(),
                                              [](const auto& slot) { return IsShown(slot) && slot->DataKey != 0; }));
    }
    // Whether a record of the present tab has a red dot.
    bool HasDot() {
        // The tests change locks and records behind the window's back, so the badges are worked
        // out anew before they are read.
        book->RecordBook_BadgeCheck();
        return std::ranges::any_of(book->List_Obj_SubTabBadge, [](const auto& badge) { return IsShown(badge); });
    }
    // Pieces are counted from 1 and slots from 0, so piece 3 is slot 2. This fits the first page,
    // which is the one the callers have open.
    bool TapPiece(uint32_t piece) { return Tap(&book->listItem_RecordBookPieces[piece - 1]->Object()); }
    // The option that a piece has got by this answer.
    template <typename Answer>
    static uint32_t& OptionOf(Answer& answer, uint32_t piece) {
        // Answers carry the options of a whole record, one place for each piece: piece 3 is at
        // place 2. A reference is returned so that the tests can write through it.
        return answer._dwChronicleList.uiOptionIndex[piece - 1];
    }

    Ref<UICon_Book_Record> book;
};
} // namespace

TEST_F(RecordBookTest, APieceIsRegisteredAndItsOptionDrawnAnew) {
    constexpr uint32_t Flood = 3; // a piece
    OwnSome(Sheet, 1);
    OwnSome(Ink, 1);
    // One coin less than the 500 that a draw costs. It is set before the window opens and matters
    // when the cost is shown in red.
    Game().money = 499;
    Open();
    EXPECT_TRUE(IsShown(book->List_Obj_SubTabBadge[0]));
    ASSERT_TRUE(TapPiece(Flood));
    const auto panel = book->_RecordPieceInfo;
    EXPECT_EQ(panel->_Text_PieceName->GetText(), "큰 홍수");
    ASSERT_TRUE(Tap(&panel->_Btn_Regist->Object()));
    const auto request = Sent<CP_CHRONICLE_REGIST>();
    EXPECT_EQ(request._uiChronicleIndex, Village);
    EXPECT_EQ(request._uiChroniclePiece, Flood);

    SP_CHRONICLE_REGIST registered;
    registered._uiChronicleIndex = Village;
    registered._uiChroniclePiece = Flood;
    // The option's number in the piece's place is what makes the piece registered; the progress
    // then rises to 1 / 14.
    OptionOf(registered, Flood) = Health;
    Arrives(registered);
    EXPECT_EQ(book->Text_Progress->GetText(), "1 / 14");
    EXPECT_EQ(panel->ObtionTradeCon->Listitem_Normal[0]->Text_Stat->GetText(), "최대 체력");
    EXPECT_EQ(panel->ObtionTradeCon->_Text_Cost->GetColor(), Color::Red) << "one coin is missing";
    // Missing money colours the cost but doesn't stop the button: the request still goes out.
    ASSERT_TRUE(Tap(&panel->ObtionTradeCon->_Btn_OptionReroll->Object()));
    EXPECT_EQ(Sent<CP_CHRONICLE_OPTION_REROLL>()._uiChroniclePiece, Flood);

    // The drawn options now wait for a choice. Until it is made, drawing again is hidden and
    // another record can't be opened, so the tap on the second tab ends in a toast.
    Arrives(Drawn(Flood, {0, Mana, Health}));
    EXPECT_FALSE(IsShown(panel->ObtionTradeCon->_Btn_OptionReroll));
    ASSERT_TRUE(Tap(book->List_Btn_SubTab[1]));
    EXPECT_TRUE(HasToast("UI.RECORD_BOOK.ERROR.NONSELECT_OPTION"));
    // The progress still counts 14 pieces, so the first record is the one on show; the second has
    // 16.
    EXPECT_EQ(book->Text_Progress->GetText(), "1 / 14");
}

TEST_F(RecordBookTest, ADrawnOptionWaitsToBeChosen) {
    constexpr uint32_t Piece = 3;
    Register(Village, Piece);
    Open();
    ASSERT_TRUE(TapPiece(Piece));
    Arrives(Drawn(Piece, {0, Mana, Health}));
    // A draw that waits must outlive the window. After opening again the window goes to the piece
    // by itself, without a tap: record 1, piece 3 is row 103.
    book->Close();
    Open();
    const auto panel = book->_RecordPieceInfo;
    EXPECT_EQ(panel->IPieceIdx(), RowOf(Village, Piece));
    ASSERT_TRUE(Tap(&panel->ObtionTradeCon->_Btn_OptionSelect->Object()));
    EXPECT_TRUE(Sent().Empty()) << "none is chosen";
    // The options were 0, Mana and Health, so the second entry is Mana, and this is what the
    // request has to carry.
    ASSERT_TRUE(Tap(&panel->ObtionTradeCon->Listitem_Normal[1]->Object()));
    ASSERT_TRUE(Tap(&panel->ObtionTradeCon->_Btn_OptionSelect->Object()));
    EXPECT_EQ(Sent<CP_CHRONICLE_OPTION_SELECT>()._uiOptionIndex, Mana);
    SP_CHRONICLE_OPTION_SELECT chosen;
    chosen._uiChronicleIndex = Village;
    chosen._uiChroniclePiece = Piece;
    OptionOf(chosen, Piece) = Mana;
    Arrives(chosen);
    book->ClickSubTab(0); // opens the same record again
    EXPECT_NE(book->_Text_Stat->GetText().find("최대 도력 + 10\n"), std::string::npos);
}

// The player may have left the window, or gone on to another piece, before the answer comes.
TEST_F(RecordBookTest, ALateDrawLeadsBackToItsPiece) {
    constexpr uint32_t Piece = 2, Other = 1;
    // Registers the pieces 1 and 2, so the other piece that the player goes to is a registered one
    // as well.
    Register(Village, Piece);
    Open();
    const SP_CHRONICLE_OPTION_REROLL drawn = Drawn(Piece, {Mana, Mana, Mana});
    // Goes runs before the answer arrives and Returns after it. Just the closed window has to be
    // opened again; in the other cases the window is there and must find its way back alone.
    const struct {
        const char* Where;
        std::function<void()> Goes, Returns;
    } cases[] = {{"closed",
                  [&] {
                      ASSERT_TRUE(TapPiece(Other));
                      book->Close();
                  },
                  [&] { Open(); }},
                 {"another piece", [&] { ASSERT_TRUE(TapPiece(Other)); }, [] {}},
                 {"another record", [&] { ASSERT_TRUE(Tap(book->List_Btn_SubTab[1])); }, [] {}}};
    for (const auto& [where, goes, returns] : cases) {
        // Names the case in a failure message, as all three share the checks below.
        SCOPED_TRACE(where);
        goes();
        Arrives(drawn);
        returns();
        const auto panel = book->_RecordPieceInfo;
        EXPECT_TRUE(panel->Object().ActiveInHierarchy() && panel->IPieceIdx() == RowOf(Village, Piece));
        EXPECT_EQ(panel->ObtionTradeCon->Listitem_Normal[2]->iOptionIndex, Mana);
        EXPECT_TRUE(IsShown(panel->ObtionTradeCon->_Btn_OptionSelect));

        // The choice settles the draw before the next case starts. A draw left waiting would block
        // the change to another record, which the last case needs.
        SP_CHRONICLE_OPTION_SELECT chosen;
        chosen._uiChronicleIndex = Village;
        chosen._uiChroniclePiece = Piece;
        OptionOf(chosen, Piece) = Mana;
        Arrives(chosen);
        EXPECT_TRUE(IsShown(panel->ObtionTradeCon->_Btn_OptionReroll));
        App::RunFrame(0.2);
    }
}

TEST_F(RecordBookTest, LongRecordsHavePages) {
    // 15 of the 16 pieces are registered. A page holds 14, so the second one has the remaining 2.
    Register(MountainPass, 15);
    Open();
    EXPECT_TRUE(IsShown(book->PageCon));
    // The window opens on the first record, whose 14 pieces fit on one page: the page buttons are
    // there, but neither can be used.
    EXPECT_FALSE(book->_btnPrev->Interactable() || book->_btnNext->Interactable());
    ASSERT_TRUE(Tap(book->List_Btn_SubTab[1]));
    EXPECT_EQ(ShownPieces(), 14);
    EXPECT_EQ(book->Text_Progress->GetText(), "15 / 16");
    EXPECT_FALSE(book->_btnPrev->Interactable());
    ASSERT_TRUE(Tap(&book->_btnNext->Object()));
    EXPECT_EQ(ShownPieces(), 2);
    EXPECT_FALSE(book->_btnNext->Interactable());
    EXPECT_EQ(book->Image_RecordBG->SpriteName(), "BG_Record_Pass_2");
    // There are two pages, so a number beyond them leaves the last page on show.
    book->GoToPage(5);
    EXPECT_EQ(ShownPieces(), 2);
    // The second page is open here, so the window has to turn back to show the piece. 3 is a place
    // within the open record and becomes row 203.
    book->UpdatePiece(3); // the piece is on the first page
    EXPECT_EQ(book->_RecordPieceInfo->IPieceIdx(), RowOf(MountainPass, 3));
    book->UpdatePiece(RowOf(MountainPass, 16)); // a piece can also be named by its number in the table
    EXPECT_EQ(book->_RecordPieceInfo->IPieceIdx(), RowOf(MountainPass, 16));
}

TEST_F(RecordBookTest, NoIndexOfAPieceIsTakenForItsPlace) {
    // UpdatePiece takes either a place or a number from the table, and the two can be told apart
    // only while their ranges don't meet. The number of places is read from the packet itself, so
    // this test fails if the packet grows into the table's numbers, which begin with such as 101.
    const int places = SP_CHRONICLE_REGIST()._dwChronicleList.uiOptionIndex.Count();
    for (const auto& [index, piece] : TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo)
        EXPECT_GT(index, places);
}

TEST_F(RecordBookTest, AWholeRecordGivesItsRewardOnce) {
    Register(Village, 14);
    // Register writes the pieces without any answer from the server, so the mark of a complete
    // record is set by hand as well.
    State(Village).IsComplete = true;
    Open();
    EXPECT_TRUE(IsShown(book->_Obj_ShowStoryButtonOBJ));
    EXPECT_TRUE(HasDot()) << "it waits";
    ASSERT_TRUE(Tap(&book->Btn_ReceiveReward->Object()));
    EXPECT_EQ(Sent<CP_CHRONICLE_COMPLETE>()._uiChronicleIndex, Village);
    SP_CHRONICLE_COMPLETE paid;
    paid._uiChronicleIndex = Village;
    Arrives(paid);
    EXPECT_TRUE(IsShown(book->_Obj_RewardCompleted));
    EXPECT_FALSE(book->Btn_ReceiveReward->TakesTouches);
    // The pieces are still complete, so the dot must go out because the reward has been paid.
    EXPECT_FALSE(HasDot());
}

TEST_F(RecordBookTest, TalesThatAreOffHaveNoTab) {
    constexpr uint32_t SunAndMoon = 3;
    constexpr int Tales = 1;
    State(SunAndMoon).IsActive = false;
    Open();
    book->ClickMainTab(Tales);
    // A tale that is off leaves a gap: its tab is hidden, and the next tale stays at place 1
    // instead of moving up.
    EXPECT_FALSE(IsShown(book->List_Btn_SubTab[0]));
    EXPECT_EQ(book->Text_SubTab[1]->GetText(), "호랑이 형님");
    EXPECT_EQ(ShownPieces(), 6);
    EXPECT_TRUE(IsShown(book->_Obj_PeriodCon));
}

// Locked and bound things can't be registered, so they light no dot.
TEST_F(RecordBookTest, DotsFollowTheBag) {
    // The item is kept so that its marks can be changed one at a time. Each is taken back before
    // the next is set, so each dark dot has a single cause.
    const auto sheet = Own(Sheet);
    Open();
    EXPECT_TRUE(HasDot());
    sheet->itemLock = ItemLock::Lock;
    OwnSome(Ink, 9); // ink doesn't register pieces
    EXPECT_FALSE(HasDot());
    sheet->itemLock = ItemLock::UnLock;
    sheet->boundType = true;
    EXPECT_FALSE(HasDot());
    sheet->boundType = false;
    // The sheet is free again, but the record it belongs to is off, and there is nothing to
    // register it in.
    State(Village).IsActive = false;
    EXPECT_FALSE(HasDot());
}

TEST_F(RecordBookTest, ChancesAreListed) {
    manager->ConfirmWin_RecordOptionProb(1);
    App::RunFrames(Arrived);
    const auto window = manager->Find<UICon_ConfirmWin_RecordOptionProb>(enum_UICon::UICon_ConfirmWin_RecordOptionProb);
    ASSERT_TRUE(window);
    // The texts are taken by their order in the row, first the option and then its chance. A text
    // put before them in the layout would shift both.
    const auto texts = window->infinitScroll->list_ListItem[0]->Object().GetComponentsInChildren<Text>(false);
    EXPECT_EQ(texts[0]->GetText(), "최대 체력 + 10");
    EXPECT_EQ(texts[1]->GetText(), "30%");
}
