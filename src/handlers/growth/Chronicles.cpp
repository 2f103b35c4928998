// Record books. Each piece of a book has an option; the player can draw three new options and choose one.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_RecordPiece.h"
#include "ui/books/RecordNews.h"

namespace {
// The news carries no data, so callers change the books or the draw before they call this.
void SetRecordRegisterable() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_Record);
}

// Book and place both count from 1 here, as in the messages. The result is null if the table has
// no such piece, and both callers check for that.
const _TextData_RecordPiece* PieceOf(uint32_t book, uint32_t place) {
    return TextDataHolder::GetTextData_RecordPieceInfo().Find(static_cast<int>(book), static_cast<int>(place));
}

// Piece 0 means that no draw waits for a choice. The piece and its options belong together and are
// always reset together.
void ForgetDraw() {
    Game().lastSelectedPieceIndex = 0;
    Game().list_lastSelectedOption.Clear();
}

// Fills in only the number and the options. The states of the book are left to the caller, because
// the two messages that use this report them differently.
std::shared_ptr<ChronicleBookData> MakeBook(uint32_t id, const sChronicleDataPacked& wire) {
    auto book = std::make_shared<ChronicleBookData>();
    book->iChronicleID = id;
    book->List_PieceOptionIndex.AddRange(wire.uiOptionIndex);
    return book;
}
} // namespace

void GrowthPackets::ReceiveChronicleList(const SP_CHRONICLE_LIST& packet) {
    GameMain& game = Game();
    game.dic_RegistRecordList.Clear();
    ForgetDraw();
    // A draw from which nothing was chosen yet comes back with the list, so the player can still
    // choose. Piece 0 means that there is none, and the reset above then stands.
    if (packet._dwChronicleCurrPiece != 0) {
        game.lastSelectedPieceIndex = packet._dwChronicleCurrPiece;
        game.list_lastSelectedOption = {packet._dwChronicleOpt1, packet._dwChronicleOpt2, packet._dwChronicleOpt3};
    }
    using namespace RecordState;
    for (int i = 0; i < packet._dwChronicleList.Count(); ++i) {
        const sChronicleDataPacked& wire = packet._dwChronicleList[i];
        // The books in the message have no numbers of their own; the position gives them. The
        // entry at position 0 is book 1.
        const auto book = MakeBook(static_cast<uint32_t>(i + 1), wire);
        // The one state of the message becomes three flags. Rewarded implies complete, so such a
        // book is complete, rewarded and active, while Complete leaves the reward still to be
        // taken.
        book->IsComplete = wire.ui32DataState == Complete || wire.ui32DataState == Rewarded;
        book->IsReceiveReward = wire.ui32DataState == Rewarded;
        book->IsActive = wire.ui32DataState != Inactive;
        game.dic_RegistRecordList.Add(book->iChronicleID, book);
    }
    // This gets no arguments, so here and in the handlers below it is called only after the
    // options are stored.
    TextDataHolder::GetTextData_RecordPieceInfo().PieceAbilitys();
    SetRecordRegisterable();
}

void GrowthPackets::ReceiveChronicleRegist(const SP_CHRONICLE_REGIST& packet) {
    if (TellIfRefused(static_cast<int>(packet._uiResult))) return;
    const uint32_t index = packet._uiChronicleIndex;
    const auto filled = MakeBook(index, packet._dwChronicleList);
    // Ensure gives a reference to the stored pointer, which is null if the book wasn't there
    // before. Assigning to it puts the new book into the game state.
    auto& book = Game().dic_RegistRecordList.Ensure(index);
    if (!book) book = filled;
    // A book that was there already keeps its object and its flags for reward and activity. Only
    // its options and its completion are renewed.
    book->List_PieceOptionIndex = filled->List_PieceOptionIndex;
    book->IsComplete = packet._uiRegistComplete == 1;
    TextDataHolder::GetTextData_RecordPieceInfo().PieceAbilitys();

    RecordNews::Registered(*book, packet._uiChroniclePiece);
    if (book->IsComplete) ToastWords("UI.RECORD_BOOK.COMPLETE", true);
    SetRecordRegisterable();
}

void GrowthPackets::ReceiveRerollChronicleOption(const SP_CHRONICLE_OPTION_REROLL& packet) {
    const auto* row = PieceOf(packet._uiChronicleIndex, packet._uiChroniclePiece);
    // The refusal is checked first, so the player is told of it even if the piece has no row.
    if (TellIfRefused(static_cast<int>(packet._uiResult)) || !row) return;
    // The player can choose later, even if the book is closed now.
    GameMain& game = Game();
    // What is kept is the row's own index, not the place in the book. ReceiveChronicleList
    // restores the same field after a new list.
    game.lastSelectedPieceIndex = static_cast<uint32_t>(row->iIndex);
    game.list_lastSelectedOption = {packet._uiOptionIndex.begin(), packet._uiOptionIndex.end()};
    SetRecordRegisterable();
    RecordNews::OptionsDrawn(*row);
}

void GrowthPackets::ReceiveSelectChronicleOption(const SP_CHRONICLE_OPTION_SELECT& packet) {
    if (TellIfRefused(static_cast<int>(packet._uiResult))) return;
    // The server has accepted the choice, so the draw is over, even if the checks below find no
    // book to change.
    ForgetDraw();
    const auto book = Game().dic_RegistRecordList.Get(packet._uiChronicleIndex);
    // Pieces count from 1 and the lists from 0, so piece 3 is at place 2.
    const int place = static_cast<int>(packet._uiChroniclePiece) - 1;
    const auto& chosen = packet._dwChronicleList.uiOptionIndex;
    // The place is checked in both lists, because the book's list and the one in the message can
    // differ in length.
    if (!book || !book->List_PieceOptionIndex.Has(place) || !chosen.Has(place)) return;
    // The message has the options of the whole book, but only the chosen piece is copied.
    book->List_PieceOptionIndex[place] = chosen[place];
    TextDataHolder::GetTextData_RecordPieceInfo().PieceAbilitys();
    if (const auto* row = PieceOf(packet._uiChronicleIndex, packet._uiChroniclePiece)) RecordNews::OptionChosen(*row);
}

void GrowthPackets::ReceiveChronicleReward(const SP_CHRONICLE_COMPLETE& packet) {
    if (TellIfRefused(static_cast<int>(packet._uiResult))) return;
    const uint32_t index = packet._uiChronicleIndex;
    // A missing book is only logged. The badges are renewed and the reward is announced in either
    // case.
    if (const auto book = Game().dic_RegistRecordList.Get(index))
        book->IsReceiveReward = true;
    else
        Log::Warning("[ReceiveChronicleReward] 기록첩 {} 데이터 없음", index);
    SetRecordRegisterable();
    RecordNews::RewardTaken();
}

static const Receives<&GrowthPackets::ReceiveChronicleList, &GrowthPackets::ReceiveChronicleRegist,
                      &GrowthPackets::ReceiveRerollChronicleOption, &GrowthPackets::ReceiveSelectChronicleOption,
                      &GrowthPackets::ReceiveChronicleReward>
    chroniclesMessages;
