/*
 * Fits the page handling of SynthesisPages to zodiac stones. The overrides tell the base class a
 * stone's grade, how many the player holds and which stones the table has, and they draw the seats
 * and send the chosen pieces. A change of materials leads to a new price, Send passes the pieces
 * to the server, and SynthesisNetworkResult takes in what was made. Switching the part off gives
 * back what still lies in the pages.
 */
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/HeldPieces.h"
#include "game/state/NewPieces.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

COMPONENT(ZodiacSynthesisCon, SynthesisPages, FIELDS(Materials, Text_StoneCost, Image_Auto),
          ACTIONS(ClickSynthesis, ClickAuto, ClickSynthesisRate))

void ZodiacSynthesisCon::Enabled() {
    if (!Zodiac::Window()) return; // the window is still being made
    // The seats learn their numbers from their order in Materials, so this order has to match the
    // seat numbers that ShowSeat gets.
    for (int seat = 0; seat < Materials.Count(); ++seat) Materials[seat]->iSeat = seat;
    PageReset();
    Start(SetCool());
}
void ZodiacSynthesisCon::Disabled() {
    if (GameMain::Instance) GiveBackAll();
    ShowPart(Obj_SynthesisEffect, false);
}

void ZodiacSynthesisCon::AfterRefusal() {
    // With no page left there is nothing to keep, so everything is reset. Otherwise the remaining
    // pages are set up again and the list is redrawn to match.
    if (Pages.Empty()) return ResetSynthesisList();
    PageReset_AfterSynthesis();
    RefreshList();
}

// --- The stones

int ZodiacSynthesisCon::GradeOf(int piece) const {
    const auto* stone = Zodiac::FindStone(piece);
    // An unknown stone gets -1, which can't be mixed up with the grades that are priced, as those
    // begin at 1.
    return stone ? stone->iGrade : -1;
}
int ZodiacSynthesisCon::HeldOf(int piece) const {
    return HeldZodiacStones(piece);
}
List<int> ZodiacSynthesisCon::Joinable() const {
    return TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Keys();
}
void ZodiacSynthesisCon::SetHeld(int piece, int count) {
    SetHeldZodiacStones(piece, count);
}
void ZodiacSynthesisCon::RefreshList() {
    if (const auto window = Zodiac::Window()) window->RefreshList();
}

// --- Showing

void ZodiacSynthesisCon::ShowSeat(int seat, int piece) {
    if (!Materials.Has(seat)) return;
    ListItem_ZodiacSynthesis& place = *Materials[seat];
    // The seat's number and the icon's visibility are set before the table is asked, so emptying a
    // seat with 0 works without a row.
    place.iIndex = piece;
    ShowPart(place.ZodiacIcon, piece != 0);
    const auto* stone = Zodiac::FindStone(piece);
    if (!stone) return;
    place.ZodiacIcon->SetIcon(*stone);
    CelebrateSeat(place.ZodiacIcon->Object());
}
void ZodiacSynthesisCon::MaterialsChanged() {
    SynthesisPages::MaterialsChanged();
    // ReadyByGrade is indexed by the grade itself, so it must reach up to BestGrade. Two ready
    // pages of grade 1 and one of grade 3 cost twice the price of grade 1 plus once that of grade
    // 3. The count is widened to 64 bits before multiplying, so a large product doesn't overflow
    // an int.
    const auto ready = ReadyByGrade();
    int64_t cost = 0;
    for (int grade = 1; grade <= Zodiac::BestGrade; ++grade)
        if (const int pages = ready[static_cast<size_t>(grade)]; pages > 0)
            cost += int64_t{pages} * TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacStonePiece(grade);
    PriceLook::ShowPrice(Text_StoneCost, cost, enum_CostType::Null, Game().zodiac_StoneCost >= cost);
    LightAuto(Image_Auto);
}

// --- Joining

void ZodiacSynthesisCon::Send(const List<int>& pieces) {
    Game().networkMain->SynthesisZodiac(pieces);
}
void ZodiacSynthesisCon::SynthesisNetworkResult(std::span<const int> made) {
    NewPieces::Add(enum_UICon::UICon_ZodiacStone, Take(made));
}

// --- By itself

void ZodiacSynthesisCon::ClickAuto() {
    if (TellIfItRests("SuhoSynthesisCon.AutoAddPageData.344.60")) return;
    // The rest begins before the filling, so a press that finds nothing to fill uses it up as
    // well.
    BeginRest();
    const auto window = Zodiac::Window();
    FillPages(window ? window->ChosenGrade() : 0);
}

void ZodiacSynthesisCon::ClickSynthesisRate() {
    UIManager::instance->ConfirmWin_SynthesisProb(enum_UICon::UICon_ZodiacStone);
}
