/*
 * Passes the server's answers about records on to the record book, if its window is there. PanelOf
 * gives the piece panel just when it is active and shows the piece in question, so that an answer
 * about another piece doesn't overwrite it. Without a window or panel the calls do nothing.
 */
#include "ui/books/RecordNews.h"

#include "tables/books/TextData_RecordPiece.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/framework/OpenWindows.h"

namespace {
constexpr enum_UICon BookKind = enum_UICon::UICon_Book_Record;

// The panel that shows this piece; null if the player doesn't see the piece now.
Ref<RecordPieceInfo> PanelOf(const _TextData_RecordPiece& piece) {
    const auto panel = Opened<UICon_Book_Record>(BookKind) ? PartOf<RecordPieceInfo>(BookKind) : nullptr;
    return panel && panel->Object().ActiveInHierarchy() && panel->IPieceIdx() == piece.iIndex ? panel : nullptr;
}
} // namespace

void RecordNews::Registered(const ChronicleBookData& record, uint32_t piece) {
    if (const auto window = UIManager::instance->Find<UICon_Book_Record>(BookKind))
        window->PieceRegistered(record, piece);
}

void RecordNews::OptionsDrawn(const _TextData_RecordPiece& piece) {
    if (const auto panel = PanelOf(piece))
        panel->OfferChoice();
    else if (const auto window = Opened<UICon_Book_Record>(BookKind))
        window->GoOnWithChoice();
}

void RecordNews::OptionChosen(const _TextData_RecordPiece& piece) {
    const auto panel = PanelOf(piece);
    if (!panel) return;
    // The piece counts from 1, the option slot from 0.
    panel->ObtionTradeCon->SetOptionList(piece.iRecord_Index, piece.iPiece_Index - 1);
    panel->SetButtonState(true);
}

void RecordNews::RewardTaken() {
    if (const auto window = UIManager::instance->Find<UICon_Book_Record>(BookKind)) window->Set_ReceiveRewardButton();
}
