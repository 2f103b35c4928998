/*
 * Moves pieces between the held count and the pages, prices the pages and sends them off in
 * requests. Lay takes a piece from the held count, and GiveBack returns it. StartSynthesis has the
 * price of all pages paid; then Synthesis moves the first pages into sent, and RequestEnded either
 * drops these pieces or gives them back. Take adds the new pieces, and ShowMade hands Synthesis to
 * the draw window for the next request. After a change to Pages, ShowCounts has to run, or the
 * price and the button are out of date.
 */
#include "ui/growth/synthesis/SynthesisPages.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/IconBurst.h"

COMPONENT(SynthesisPages, UICon,
          FIELDS(Button_Synthesis, Button_PageUp, Button_PageDown, Text_Page, Text_Count, Text_Cost,
                 _List_MaterialCountText, Image_Synthesis, Button_EmptyPages, _AutoEquipBtnCool, Obj_SynthesisEffect),
          ACTIONS(PageUpAndDown, PageReset, StartSynthesis))

OPTIONAL(SynthesisPages, Button_EmptyPages)

// The panel that has named a price last. The player can't see another one, since their windows fill the screen.
static Ref<SynthesisPages> priced;
// Whether the button works depends on the player's money, so a change of coins prices the panel
// anew, unless it is hidden.
static const bool pagesFollowMoney = News::Hears(Refresh::Coins, [] {
    if (priced && priced->Object().ActiveInHierarchy()) priced->ShowCounts();
});

void SynthesisPages::ButtonActive(bool ison) {
    if (Button_Synthesis) Button_Synthesis->SetInteractable(ison);
    if (Image_Synthesis) SetLit(Image_Synthesis, ison);
}

// --- By hand

void SynthesisPages::Lay(int piece, int page) {
    // The page needs a free place, which the callers see to. Lowering the held count here keeps
    // the sum of HeldOf and Laid the same.
    const int seat = Pages[page].CheckSeat();
    Pages[page].Datas[static_cast<size_t>(seat)] = {piece, GradeOf(piece), true};
    SetHeld(piece, HeldOf(piece) - 1);
}
void SynthesisPages::GiveBack(int piece) {
    SetHeld(piece, HeldOf(piece) + 1);
}

void SynthesisPages::AddPageData(int piece) {
    if (GradeOf(piece) < 0 || HeldOf(piece) < 1) return;
    // The piece goes to the first page with a free place. A new page is added only when all are full.
    int target = 0;
    while (Pages.Has(target) && Pages[target].IsFull()) ++target;
    // With two full pages the loop ends at 2, and a page is added there. The panel turns to the
    // target before the grade is checked, so the player sees the page that refuses the piece.
    if (!Pages.Has(target)) Pages.Add({});
    if (iCurPageCnt != target) {
        iCurPageCnt = target;
        ShowPage();
    }
    PageData& page = Pages[target];
    if (!page.CheckGrade(GradeOf(piece))) return ToastWords("SYSTEM.ERROR.EightStone.3");
    const int seat = page.CheckSeat();
    Lay(piece, target);
    if (SpareOf(piece) < 1) DoublePress::HappensOnce(); // the list shows another one there now
    ShowCounts();
    RefreshList();
    ShowSeat(seat, piece);
}

void SynthesisPages::DeletePageData(int seat) {
    if (!Pages.Has(iCurPageCnt) || seat < 0 || seat >= PageData::Seats) return;
    PageData& page = Pages[iCurPageCnt];
    PageData::SynthesisData& place = page.Datas[static_cast<size_t>(seat)];
    if (!place.bCheck) return;
    // Copied, because place refers to the page itself and is emptied below. Neither page nor place
    // may be used after RemovePage.
    const int piece = place.iIndex;
    GiveBack(piece);
    place = {};
    RefreshList();
    if (page.IsEmpty() && Pages.Count() > 1)
        RemovePage();
    else
        ShowSeat(seat, 0);
    ShowCounts();
}
void SynthesisPages::RemovePage() {
    Pages.RemoveAt(iCurPageCnt);
    // If the last of three pages goes, 2 becomes 1. Otherwise the next page moves up and is shown.
    iCurPageCnt = std::min(iCurPageCnt, Pages.Count() - 1);
    ShowPage();
}

// --- Pages

void SynthesisPages::PageUpAndDown(int iPage) {
    if (!IsShownFull()) return ToastWords("SYSTEM.ERROR.INPUT.NULL");
    iCurPageCnt = std::clamp(iCurPageCnt + iPage, 0, Pages.Count() - 1);
    ShowPage();
}
void SynthesisPages::PageUpDownCheck() {
    for (const Ref<Button>& way : {Button_PageDown, Button_PageUp}) ShowPart(way, Pages.Count() > 1);
    ShowPageWays(Button_PageDown, Button_PageUp, iCurPageCnt + 1, Pages.Count());
    ShowPart(Text_Page, Pages.Count() > 1);
    Text_Page->SetText(PageText(iCurPageCnt + 1, Pages.Count()));
}
void SynthesisPages::ShowPage() {
    for (int seat = 0; seat < PageData::Seats; ++seat) {
        const auto* place = Pages.Has(iCurPageCnt) ? &Pages[iCurPageCnt].Datas[static_cast<size_t>(seat)] : nullptr;
        ShowSeat(seat, place && place->bCheck ? place->iIndex : 0);
    }
    PageUpDownCheck();
}
void SynthesisPages::ShowCounts() {
    priced = this;
    PriceAndCntUpdate();
    MaterialsChanged();
}
int64_t SynthesisPages::PriceOfAll() const {
    int64_t total = 0;
    for (const PageData& page : Pages) total += page.CheckPrice();
    return total;
}
void SynthesisPages::PriceAndCntUpdate() {
    const int64_t total = PriceOfAll();
    WriteText(Text_Count, TimesOver(std::ranges::count_if(Pages, &PageData::IsFull)));
    const bool canPay = PriceLook::ShowPrice(Text_Cost, total, enum_CostType::Coin);
    if (Button_Synthesis)
        Button_Synthesis->SetWhyDead(canPay ? Words("UI.SYNTHESIS.EMPTY") : ShortageText(enum_CostType::Coin, total));
    // Looking at the shown page is enough: AddPageData turns to the first page with a gap, and
    // PageUpAndDown doesn't leave one.
    ButtonActive(canPay && IsShownFull());
    if (Button_EmptyPages) SetUsable(Button_EmptyPages, CheckListCnt());
    CostShown(total);
}

void SynthesisPages::GiveBackAll() {
    // The pieces have to be read before the pages are cleared. Those of a request under way are no
    // longer on pages, so they aren't given back here.
    for (int piece : List_SynthesisMaterials()) GiveBack(piece);
    Pages.Clear();
    iCurPageCnt = 0;
}
void SynthesisPages::PageReset_Combine() {
    GiveBackAll();
    ShowPage();
    ShowCounts();
}
void SynthesisPages::PageReset() {
    PageReset_Combine();
    RefreshList();
}

// --- What lies here

List<int> SynthesisPages::List_SynthesisMaterials() const {
    List<int> pieces;
    for (const PageData& page : Pages) pieces.AddRange(page.Pieces());
    return pieces;
}
int SynthesisPages::Laid(int piece) const {
    int count = 0;
    for (const PageData& page : Pages) count += page.Count(piece);
    return count;
}
int SynthesisPages::ServerCounted(enum_UICon window, int piece, int count) {
    const auto panel = PartOf<SynthesisPages>(window);
    if (!panel) return count;
    // This count is newer than the last request. So a refusal has nothing to add to it.
    panel->sent.RemoveAll([=](int one) { return one == piece; });
    // If the server counts 10 and 3 lie on pages, 7 are left. A count smaller than what lies there
    // gives 0.
    return std::max(count - panel->Laid(piece), 0);
}
SynthesisPages::ByGrade SynthesisPages::ReadyByGrade() const {
    ByGrade ready{};
    for (const PageData& page : Pages)
        if (const int grade = page.CheckPageGrade(); grade > 0 && grade < static_cast<int>(ready.size()))
            ++ready[static_cast<size_t>(grade)];
    return ready;
}
void SynthesisPages::MaterialsChanged() {
    const auto ready = ReadyByGrade();
    for (int i = 0; i < _List_MaterialCountText.Count(); ++i)
        _List_MaterialCountText[i]->SetText(GameNames::GetGradeName(i + 1) + "\n" +
                                            ToText(ready[static_cast<size_t>(i + 1)]));
}
void SynthesisPages::CelebrateSeat(SceneObject& icon) {
    BurstAround(icon, IconEffect::Square);
    Game().SoundEffect("Sound_Twelve_Equip");
    if (Obj_SynthesisEffect && icon.Rectangle()) {
        const auto corners = icon.Rectangle()->WorldCorners();
        Obj_SynthesisEffect->SetPosition((corners[0] + corners[2]) * 0.5f);
    }
    ShowPart(Obj_SynthesisEffect, false);
    ShowPart(Obj_SynthesisEffect, true);
}

// --- Joining

void SynthesisPages::StartSynthesis() {
    const auto join = [this] {
        // Counted before any page is taken off: 25 full pages are 100 pieces, so (100 + 39) / 40
        // gives 3 requests, with 40, 40 and 20 pieces.
        InitSynthesisPage = LeftSynthesisPage();
        Synthesis();
    };
    Dialogs::Pay(PriceOfAll(), enum_CostType::Coin, {this, join});
}
void SynthesisPages::Synthesis() {
    // An answer doesn't say which pieces it is about, so there is only one request at a time.
    if (isAwaited) return ToastUnderWay("SYSTEM.ERROR.Awaited");
    const int pages = std::min(Pages.Count(), AtOnce / PageData::Seats);
    // With four seats a request takes up to 10 pages; of 12, two wait for the next one. A single
    // gap among them stops the request before anything is taken off. For no pages all_of is true,
    // hence the test for 0.
    const bool bCombine = std::all_of(Pages.begin(), Pages.begin() + pages, [](auto& page) { return page.IsFull(); });
    if (pages == 0 || !bCombine) return;
    TakeOff(pages);
    UICon_Gacha::AskAsDraw([this] { SendTaken(); });
}
void SynthesisPages::TakeOff(int pages) {
    // From here on the pieces are neither held nor on pages, and sent is the record of them until
    // the request ends. The grades are kept for CountOutcome, which runs when the pages are gone.
    sent.Clear();
    sentGrades.Clear();
    for (int i = 0; i < pages; ++i) {
        sent.AddRange(Pages[0].Pieces());
        sentGrades.Add(Pages[0].CheckPageGrade());
        Pages.RemoveAt(0);
    }
}
void SynthesisPages::SendTaken() {
    isAwaited = true;
    // A copy is filled up, for example 8 pieces with 32 zeros. The list sent keeps the real pieces
    // alone, because its entries may be given back.
    List<int> pieces = sent;
    pieces.Resize(AtOnce);
    // The end of this request has to be known even if the window is closed meanwhile.
    Requests::AskPatiently(
        *Game().networkMain, [&] { Send(pieces); },
        [self = Ref<SynthesisPages>(this)](RequestEnd how) {
            if (self) self->RequestEnded(how);
        });
}
void SynthesisPages::RequestEnded(RequestEnd how) {
    isAwaited = false;
    // Emptied at once, so that the same pieces can't be given back a second time.
    const List<int> unused = std::exchange(sent, {});
    if (how == RequestEnd::Answered) return;
    // If no answer has come, the server may have used the pieces. The next sign-in tells how many are left.
    if (how == RequestEnd::Refused || how == RequestEnd::NotSent)
        for (int piece : unused) GiveBack(piece);
    // Comes last, because by default it empties the remaining pages and refreshes the list, which
    // then shows the returned pieces too.
    AfterRefusal();
}

// Counts how many new pieces are of a better grade. Each page makes one piece; 0 means none.
void SynthesisPages::CountOutcome(std::span<const int> made) {
    risen = stayed = 0;
    // Pages and new pieces are matched by their place. If pages of grades 2, 2 and 3 give a grade
    // 3, a grade 2 and a 0, risen and stayed are 1 each.
    for (int page = 0; page < std::min(static_cast<int>(made.size()), sentGrades.Count()); ++page) {
        const int piece = made[static_cast<size_t>(page)], grade = piece == 0 ? -1 : GradeOf(piece);
        if (grade > sentGrades[page])
            ++risen;
        else if (grade >= 0)
            ++stayed;
    }
}
List<int> SynthesisPages::Take(std::span<const int> made) {
    CountOutcome(made);
    List<int> news;
    for (int piece : made) {
        const int grade = piece == 0 ? -1 : GradeOf(piece);
        if (grade < 0 || grade > Limits::BestJoinedAtOnce) continue;
        // Read anew for each entry: if the same new piece comes twice, the second finds it held,
        // and news names it once.
        const int held = HeldOf(piece);
        if (held == 0) news.Add(piece);
        SetHeld(piece, held + 1);
    }
    return news;
}
void SynthesisPages::ShowMade(GachaType kind, std::span<const int> made) {
    // Only the picture is emptied. Pages still has what the next requests take.
    for (int seat = 0; seat < PageData::Seats; ++seat) ShowSeat(seat, 0);
    UIManager::instance->Confirm_Gacha({.enGacha_Type = kind,
                                        ._SummonType = SummonType::Synthesis,
                                        .iReusltList = List<int>(made.begin(), made.end()),
                                        ._GachaReceive = {this, &SynthesisPages::Synthesis},
                                        .JoinedOn = this});
}
std::string SynthesisPages::Outcome() const {
    if (risen + stayed == 0) return "";
    return ReplaceAll(ReplaceAll(Words("UI.SYNTHESIS.OUTCOME"), "<RISEN>", ToText(risen)), "<STAYED>", ToText(stayed));
}
void SynthesisPages::ResetSynthesisList() {
    PageReset();
}
void SynthesisPages::PageReset_AfterSynthesis() {
    iCurPageCnt = std::max(Pages.Count() - 1, 0);
    ShowPage();
    ShowCounts();
}

// --- By itself

std::map<int, int> SynthesisPages::SpareByGrade() const {
    std::map<int, int> spare;
    // Held and laid pieces are added up before SparePieces is asked, so the result is the same
    // whether they lie on pages or not.
    for (int piece : Joinable()) spare[GradeOf(piece)] += Limits::SparePieces(HeldOf(piece) + Laid(piece));
    return spare;
}

void SynthesisPages::LightAuto(const Ref<Image>& button) const {
    const bool canFill =
        std::ranges::any_of(SpareByGrade(), [](const auto& each) { return each.second >= PageData::Seats; });
    SetLit(button, canFill); // a press on the pale button says what is missing
}

void SynthesisPages::FillPages(int onlyGrade) {
    if (!Pages.Empty()) PageReset();
    std::map<int, int> budget = SpareByGrade(); // how many pieces are used: they fill whole pages
    // A grade with 11 spare pieces gets 11 - 3 = 8, which fill two pages.
    for (auto& [grade, count] : budget) count -= count % PageData::Seats;
    List<int> pieces = Joinable();
    if (onlyGrade > 0) pieces.RemoveAll([&](int piece) { return GradeOf(piece) != onlyGrade; });
    // Since each grade fills whole pages, this order has a page full before the next grade begins,
    // and no page mixes grades.
    pieces.Sort([this](int a, int b) { return GradeOf(a) < GradeOf(b); });
    for (int piece : pieces) {
        int& left = budget[GradeOf(piece)];
        // Worked out before the loop, since Lay lowers the held count that SpareOf reads. With 8
        // left and two kinds that have 5 and 6 to spare, 5 of the first are laid and 3 of the
        // second.
        const int laid = std::min(SpareOf(piece), left);
        left -= laid;
        for (int i = 0; i < laid; ++i) {
            if (Pages.Empty() || Pages.Last().IsFull()) Pages.Add({});
            iCurPageCnt = Pages.Count() - 1;
            Lay(piece, iCurPageCnt);
        }
    }
    if (Pages.Empty()) ToastWords("UI.SYNTHESIS.NONE");
    ShowPage();
    ShowCounts();
    RefreshList();
}

bool SynthesisPages::TellIfItRests(const std::string& key) const {
    return TellIfResting(fRefreshTime, key);
}
void SynthesisPages::BeginRest() {
    // This is the end of the rest, not its length: begun at 100 seconds, it is 103. It has to be
    // set before SetCool passes it on.
    fRefreshTime = Clock::RealTime() + AutomaticRest;
    Start(SetCool());
}
Routine SynthesisPages::SetCool() {
    return RunDown(_AutoEquipBtnCool, fRefreshTime, AutomaticRest);
}
