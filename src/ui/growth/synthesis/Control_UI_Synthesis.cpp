/*
 * Lets the player fill pages with materials of one grade each, shows their price and sends up to
 * ten pages per request. AddSynthesisMaterial puts a material on the current page, and RefreshUI
 * draws places, page buttons and price from synthesisDatas. OnClickSynthesis goes through the
 * payment dialog to Synthesis, which collects the keys for the derived class's SendSynthesis.
 * While a request is out, refreshLock holds RefreshUI back. Init has to run before materials are
 * added, because it creates the flash flags.
 */
#include "ui/growth/synthesis/Control_UI_Synthesis.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/MustWaitFor.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/IconBurst.h"
#include "ui/items/GradeGlow.h"

COMPONENT(SynthesisIcon, Component, FIELDS(Image_Icon, Image_Grade), ACTIONS(OnClickButton))
COMPONENT(Control_UI_Synthesis, Control_UI,
          FIELDS(Button_SynthesisTry, Button_PrevPage, Button_NextPage, synthesisIcons, Text_Page, Text_Cost,
                 Text_MaterialGradeCounts, costsPerGrade, _AutoEquipBtnCool),
          ACTIONS(OnClickSynthesis, OnClickNextPage, OnClickPrevPage, ClickAuto, ClickSynthesisRate))

// --- A place

void SynthesisIcon::Init(int number, const std::shared_ptr<Sprite>& sprite, int grade, std::function<void(int)> click) {
    index = number;
    Image_Icon->SetSprite(sprite);
    ShowPart(Image_Icon, sprite != nullptr);
    // A null sprite marks an empty place. Its grade picture keeps the old sprite, which is hidden
    // by the next step.
    if (Image_Grade && sprite) Image_Grade->SetSprite(GradeBack(grade));
    ShowPart(Image_Grade, sprite != nullptr);
    onClick = std::move(click);
}
void SynthesisIcon::OnClickButton() {
    if (onClick) onClick(index);
}

// --- A page of materials

std::optional<int> SynthesisData::TryAddKey(int64_t key, int keyGrade) {
    // The first gap is used, so a freed place is filled before later ones: with keys 7, None, 9
    // the new key gets place 1.
    const int place = keys.IndexOf(None);
    if (keyGrade != grade || place < 0) return std::nullopt;
    keys[place] = key;
    return place;
}
bool SynthesisData::TryRemoveKey(int place) {
    // The exchange empties the place and yields its old content in one step, so removing twice
    // returns false the second time. The place must exist on the page.
    return std::exchange(keys[place], None) != None;
}
int SynthesisData::Count(int64_t key) const {
    return static_cast<int>(std::ranges::count(keys, key));
}

// --- Opening

void Control_UI_Synthesis::Init() {
    // AddSynthesisMaterial and ShowPlace index this list by place, so it needs one flag for each
    // icon.
    materialEffectFlag = List<bool>::Sized(SynthesisMaterialCount());
}
void Control_UI_Synthesis::Open(const Ref<UIConBase_Tab>& window) {
    Control_UI::Open(window);
    if (!synthesisIcons.Empty())
        for (const Ref<EffectEndEvent>& left :
             synthesisIcons[0]->Object().Parent()->GetComponentsInChildren<EffectEndEvent>(true))
            left->PoolMe();
    PageReset();
    // fRefreshTime outlives a closed page, so a rest that began earlier may still be running and
    // its countdown has to be taken up again.
    Start(cooling, SetCool());
}
void Control_UI_Synthesis::PageReset() {
    // The lock must go first, or RefreshUI below would return without drawing the emptied pages.
    refreshLock = false;
    synthesisDatas.Clear();
    curPage = 0;
    RefreshUI();
}

// --- Materials

bool Control_UI_Synthesis::IsCurPageFull() const {
    // Without a page this is false, so AddSynthesisMaterial has to test for an empty list itself.
    return synthesisDatas.Has(curPage) && synthesisDatas[curPage].IsFull();
}
int Control_UI_Synthesis::GetKeyCount(int64_t key) const {
    int count = 0;
    for (const SynthesisData& page : synthesisDatas) count += page.Count(key);
    return count;
}
bool Control_UI_Synthesis::AddSynthesisMaterial(int64_t key, int grade, bool needRefreshUI) {
    if (synthesisDatas.Empty() || IsCurPageFull()) {
        // A new page takes the grade of its first material. It goes to the end and becomes the
        // shown page, even if the player was on an earlier full one.
        synthesisDatas.Add(SynthesisData(grade, SynthesisMaterialCount()));
        curPage = synthesisDatas.Count() - 1;
    }
    const auto place = synthesisDatas[curPage].TryAddKey(key, grade);
    // The page has a free place by now, so a refusal can only mean another grade.
    if (!place) {
        ToastWords("SYSTEM.ERROR.EightStone.3");
        return false;
    }
    materialEffectFlag[*place] = true;
    if (needRefreshUI) RefreshUI();
    return true;
}
void Control_UI_Synthesis::RemoveSynthesisMaterial(int index) {
    if (!synthesisDatas.Has(curPage) || !synthesisDatas[curPage].TryRemoveKey(index)) return;
    if (synthesisDatas[curPage].IsEmpty()) {
        synthesisDatas.RemoveAt(curPage);
        // The next page has moved into this index, so curPage steps back only if the last page was
        // removed. Emptying page 2 of pages 0 to 2 shows page 1.
        if (curPage > 0 && !synthesisDatas.Has(curPage)) --curPage;
    }
    RefreshUI();
}
// Requests take pages from the front, so they are removed there and the shown page stays the same
// if it is left: after ten removals page 12 becomes 2, while page 4 becomes 0. Redrawing is left
// to the caller.
void Control_UI_Synthesis::RemoveSynthesisPages(int removeCount) {
    const int gone = std::clamp(removeCount, 0, synthesisDatas.Count());
    for (int page = 0; page < gone; ++page) synthesisDatas.RemoveAt(0);
    curPage = std::max(curPage - gone, 0);
}
void Control_UI_Synthesis::TurnPage(int way) {
    // A page with a gap can't be left in either direction, so only the shown page can be
    // incomplete. RefreshGradeAndCostUI relies on that.
    if (!IsCurPageFull()) return ToastWords("SYSTEM.ERROR.INPUT.NULL");
    if (!synthesisDatas.Has(curPage + way)) return;
    curPage += way;
    for (int place = 0; place < SynthesisMaterialCount(); ++place)
        materialEffectFlag[place] = synthesisDatas[curPage].GetKey(place) != SynthesisData::None;
    RefreshUI();
}

// --- What is shown

void Control_UI_Synthesis::RefreshUI() {
    if (refreshLock) return;
    for (int place = 0; place < SynthesisMaterialCount(); ++place) ShowPlace(place);
    ShowPages();
    ShowMeans();
    RefreshList();
}
void Control_UI_Synthesis::ShowMeans() {
    // The price call also writes the price and the counts, so it has to run even when the page
    // isn't full.
    const bool isPayable = RefreshGradeAndCostUI(), isReady = IsCurPageFull();
    // Without enough money the button can be pressed, and says what is missing.
    Button_SynthesisTry->SetInteractable(isReady);
    if (Ref<Image> picture = Button_SynthesisTry->Object().GetComponent<Image>()) SetLit(picture, isReady && isPayable);
}
void Control_UI_Synthesis::ShowPlace(int place) {
    SynthesisIcon& icon = *synthesisIcons[place];
    const int64_t key = synthesisDatas.Has(curPage) ? synthesisDatas[curPage].GetKey(place) : SynthesisData::None;
    const int grade = synthesisDatas.Has(curPage) ? synthesisDatas[curPage].GetGrade() : 0;
    icon.Init(place, key == SynthesisData::None ? nullptr : GetKeySprite(key), grade,
              [self = Ref<Control_UI_Synthesis>(this)](int index) {
                  if (self) self->RemoveSynthesisMaterial(index);
              });
    // The flag is cleared when used, so later refreshes don't repeat the flash and the sound.
    if (!materialEffectFlag[place]) return;
    materialEffectFlag[place] = false;
    BurstAround(icon.Object(), IconEffect::Square);
    Game().SoundEffect("Sound_Twelve_Equip");
}
void Control_UI_Synthesis::ShowPages() {
    const int pages = synthesisDatas.Count();
    for (const Ref<Button>& way : {Button_PrevPage, Button_NextPage}) ShowPart(way, pages > 1);
    ShowPageWays(Button_PrevPage, Button_NextPage, curPage + 1, pages);
    ShowPart(Text_Page, pages > 1);
    Text_Page->SetText(PageText(curPage + 1, pages));
}
// The price depends on the grade alone, so a page with gaps costs as much as a full one. The
// caller decides whether it counts.
int64_t Control_UI_Synthesis::CostOf(int page) const {
    return Limits::PriceOfJoining({costsPerGrade.Data(), static_cast<size_t>(costsPerGrade.Count())},
                                  synthesisDatas[page].GetGrade());
}

bool Control_UI_Synthesis::RefreshGradeAndCostUI() {
    List<int> materialGradeCounts = List<int>::Sized(Text_MaterialGradeCounts.Count()); // by grade
    int64_t cost = 0;
    for (int page = 0; page < synthesisDatas.Count(); ++page) {
        const int grade = synthesisDatas[page].GetGrade();
        // Only the shown page is tested for gaps, because TurnPage keeps the others full.
        if ((page == curPage && !IsCurPageFull()) || !materialGradeCounts.Has(grade)) continue;
        ++materialGradeCounts[grade];
        cost += CostOf(page);
    }
    for (int grade = 0; grade < Text_MaterialGradeCounts.Count(); ++grade)
        WriteText(Text_MaterialGradeCounts[grade], std::to_string(materialGradeCounts[grade]));
    return PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
}

// --- Sending

void Control_UI_Synthesis::OnClickSynthesis() {
    int64_t cost = 0, next = 0; // the price of all pages, and of those that the next request sends
    for (int page = 0; page < synthesisDatas.Count(); ++page) {
        cost += CostOf(page);
        if (page < PagesAtOnce) next = cost;
    }
    // Only the next request must be affordable here. With 12 pages at 100 each, cost is 1200 and
    // next is 1000, so 1100 coins pass this test; the dialog is given the full 1200.
    if (Game().money < next) return ToastShortage(enum_CostType::Coin, next, "UI.UpgradeCon.Money.Lack");
    const auto join = [this] {
        // Kept as the number of requests at the start, while LeftSynthesisPage shrinks as pages
        // are removed. For 25 pages it is (25 + 9) / 10 = 3.
        InitSynthesisPage = LeftSynthesisPage();
        Synthesis();
    };
    Dialogs::Pay(cost, enum_CostType::Coin, {this, join});
}
List<int64_t> Control_UI_Synthesis::KeysToJoin() const {
    List<int64_t> keys;
    for (int page = 0; page < std::min(synthesisDatas.Count(), PagesAtOnce); ++page)
        for (int place = 0; place < SynthesisMaterialCount(); ++place) {
            const int64_t key = synthesisDatas[page].GetKey(place);
            if (key == SynthesisData::None) {
                Log::Error("합성 실패: {}/{} 키가 -1입니다", page, place);
                return {};
            }
            keys.Add(key);
        }
    // With 3 pages of 4 places, 12 keys are followed by 28 zeros.
    keys.Resize(PagesAtOnce * SynthesisMaterialCount()); // the request has a fixed length; 0 fills the rest
    return keys;
}
void Control_UI_Synthesis::Synthesis() {
    // The last request may still be about the pages that lie here, and its answer wouldn't say so.
    if (MustWaitFor(RequestId())) return;
    // KeysToJoin would turn no pages into a list of zeros, which isn't empty, so this case has to
    // end here.
    if (synthesisDatas.Empty()) return;
    const List<int64_t> keys = KeysToJoin();
    if (keys.Empty()) return;
    const auto ask = [=, this] {
        refreshLock = true;
        Requests::Ask(
            *this, [&] { SendSynthesis(keys); },
            [this](RequestEnd how) {
                // The lock is lifted however the request ends. After a failure the pages are
                // unchanged, and the refresh held back meanwhile is made up for here.
                refreshLock = false;
                if (how != RequestEnd::Answered) RefreshUI();
            });
    };
    UICon_Gacha::AskAsDraw(ask);
}

// --- Filling by itself

void Control_UI_Synthesis::ClickAuto() {
    if (TellIfResting(fRefreshTime, "SuhoSynthesisCon.AutoAddPageData.344.60")) return;
    // The new end of the rest has to be set before SetCool, which hands it to the countdown.
    fRefreshTime = Clock::RealTime() + AutomaticRest;
    PageReset();
    Start(cooling, SetCool());
    AutoAddSynthesis();
}
// With four places and grades 5, 5, 5, 5, 5, 4, 4, 4, 4, the first four fill a page, the fifth is
// dropped when grade 4 begins, and the rest fill a second page. The shown page must be full or
// absent at the start, or the first group would land on it. The screen is drawn once, at the end.
void Control_UI_Synthesis::AddWholeGroups(const List<GradedKey>& materials) {
    List<GradedKey> group;
    for (const GradedKey& material : materials) {
        if (!group.Empty() && group[0].Grade != material.Grade) group.Clear();
        group.Add(material);
        if (group.Count() < SynthesisMaterialCount()) continue;
        for (const GradedKey& one : group) AddSynthesisMaterial(one.Key, one.Grade, false);
        group.Clear();
    }
    RefreshUI();
}
Routine Control_UI_Synthesis::SetCool() {
    return RunDown(_AutoEquipBtnCool, fRefreshTime, AutomaticRest);
}
