/*
 * Holds the book of fights together: two main tabs, one shown at a time, and three further parts
 * with buttons of their own. The parts do the drawing, while this window opens them, asks for data
 * and passes on what the server sends. Handlers registered at start-up refresh the parts, and a
 * flag in Waiting lights the menu's dot until the book is closed.
 */
#include "ui/social/UICon_PVPBook.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/state/Waiting.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/MenuDot.h"
#include "ui/social/FightBooks.h"
#include "ui/social/PVPBookCon_MadChase.h"
#include "ui/social/PVPBookCon_Message.h"
#include "ui/social/PVPBookCon_Ranking.h"
#include "ui/social/PVPBookCon_Record.h"
#include "ui/social/PVPBookCon_Villain.h"

COMPONENT(UICon_PVPBook, UICon,
          FIELDS(Text_MainTab, Img_selected, pVPBookCon_Record, pVPBookCon_Villain, pVPBookCon_MadChase,
                 pVPBookCon_Ranking, pVPBookCon_Message),
          ACTIONS(ClickMainTab, ClickChase, ClickRanking, ClickMessage))

static const MenuDot fightsDot{{.Places = {&BadgeManager_New::_obj_Badge_PVPBook},
                                .Window = enum_UICon::UICon_PVPBook,
                                .IsLit = [] { return Waiting::HasAny(enum_UICon::UICon_PVPBook); }}};

void UICon_PVPBook::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_PVPBook)) return;
    UICon::Open();
    // ClickMainTab hides only the parts of the two tabs, so these three are put away here.
    ShowPart(pVPBookCon_MadChase, false);
    ShowPart(pVPBookCon_Ranking, false);
    ShowPart(pVPBookCon_Message, false);
    ClickMainTab(Records);
}
void UICon_PVPBook::Close() {
    UICon::Close();
    // Cleared on closing, so fights that came in while the book was open count as seen too.
    Clear_PVPBook();
}
void UICon_PVPBook::Clear_PVPBook() {
    Waiting::Set(enum_UICon::UICon_PVPBook, false);
}

void UICon_PVPBook::ClickMainTab(MainTab tab) {
    ShowPart(pVPBookCon_Record, false);
    ShowPart(pVPBookCon_Villain, false);
    if (tab == Villains) {
        pVPBookCon_Villain->Open();
    } else {
        // ShowAgain draws without waiting for the answer; when fights arrive, SetKillingBookData
        // draws the records again.
        FightBooks::AskForRecords();
        pVPBookCon_Record->ShowAgain();
    }
    PaintTabs(Text_MainTab, Img_selected, tab);
}
static const bool villainsHaveCome =
    WindowKinds::RefreshesWith<UICon_PVPBook>(Refresh::Villains, enum_UICon::UICon_PVPBook, [](UICon_PVPBook& book) {
        if (IsShown(book.pVPBookCon_Villain)) book.pVPBookCon_Villain->ReceiveList();
    });
static const bool villainsHaveChanged = News::Hears(Refresh::VillainChange, [] {
    if (const auto book = UIManager::instance->Find<UICon_PVPBook>(enum_UICon::UICon_PVPBook)) book->VillainsAreOld();
});
// Asks the server only if the villains are in view. Otherwise it just ends the wait between two
// requests, which leaves the asking to a later opening.
void UICon_PVPBook::VillainsAreOld() {
    if (!pVPBookCon_Villain) return;
    if (pVPBookCon_Villain->Object().ActiveInHierarchy())
        Game().networkMain->SendVillainList();
    else
        pVPBookCon_Villain->VillainListRequestTime.End();
}
void UICon_PVPBook::ClickChase() {
    pVPBookCon_MadChase->Open();
}
void UICon_PVPBook::ClickRanking() {
    pVPBookCon_Ranking->Open();
}
void UICon_PVPBook::ClickMessage() {
    pVPBookCon_Message->Open();
}

void UICon_PVPBook::SetHakSalList(int page, std::span<const stServerHaksalPlayerInfo> players) {
    pVPBookCon_MadChase->GetServerData(page, players);
}
void UICon_PVPBook::SetKillingBookData() {
    pVPBookCon_Message->ShowSaved();
    // Hidden records can be skipped, since ClickMainTab draws them again when their tab is chosen.
    if (IsShown(pVPBookCon_Record)) pVPBookCon_Record->ShowAgain();
}
static const bool bookFollowsFights = WindowKinds::RefreshesWith<UICon_PVPBook>(
    Refresh::Fights, enum_UICon::UICon_PVPBook, [](UICon_PVPBook& book) { book.SetKillingBookData(); });
// New words concern the message part alone, so the records are not drawn again.
static const bool bookFollowsWords = WindowKinds::RefreshesWith<UICon_PVPBook>(
    Refresh::FightWords, enum_UICon::UICon_PVPBook, [](UICon_PVPBook& book) { book.pVPBookCon_Message->ShowSaved(); });
