#include "ui/growth/zodiac/ZodiacSynthesisCon.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Growth.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/settings/BadgeManager_New.h"

COMPONENT(ZodiacSynthesisCon, UICon,
          FIELDS(Button_Synthesis, Button_PageUp, Button_PageDown, Text_Count, Text_Cost, Materials,
                 _List_MaterialCountText, Text_StoneCost, _AutoEquipBtnCool, Image_Synthesis, Obj_SkipCheckMark,
                 Obj_SynthesisEffect),
          ACTIONS(PageUpAndDown, PageReset, ClickSynthesis, ClickAuto, ClickSynthesisRate, ClickSkipBtn))

static constexpr float fCoolTime = 3;

static Ref<UICon_ZodiacStone> Window() {
    return UIManager::instance->Find<UICon_ZodiacStone>(enum_UICon::UICon_ZodiacStone);
}

void ZodiacSynthesisCon::Enabled() {
    if (!Window()) return; // it is being made
    for (int seat = 0; seat < Materials.Count(); ++seat) Materials[seat]->iSeat = seat;
    PageReset();
    Start(SetCool());
}
void ZodiacSynthesisCon::Disabled() {
    bCombine = false;
    GiveBackAll(); // the list is filled anew by whoever shows it next
    ShowPart(Obj_SynthesisEffect, false);
}

// --- The stones

int ZodiacSynthesisCon::GradeOf(int piece) const {
    const auto* stone = Zodiac::FindStone(piece);
    return stone ? stone->iGrade : -1;
}
int ZodiacSynthesisCon::HeldOf(int piece) const {
    return Zodiac::HeldCount(piece);
}
void ZodiacSynthesisCon::SetHeld(int piece, int count) {
    auto& held = Game().Dic_Zodiac_HoldData;
    if (count <= 0)
        held.Remove(piece);
    else if (const auto stone = held.Get(piece))
        stone->iZodiacCount = count;
    else
        held.Add(piece, std::make_shared<Zodiac_HoldInfo>(Zodiac_HoldInfo{piece, count}));
}
void ZodiacSynthesisCon::RefreshList() {
    if (const auto window = Window()) window->ClickSubTab(currentSubTab);
}

// --- Showing

void ZodiacSynthesisCon::ShowSeat(int seat, int piece) {
    if (!Materials.Has(seat)) return;
    ListItem_ZodiacSynthesis& place = *Materials[seat];
    place.iIndex = piece;
    ShowPart(place.ZodiacIcon, piece != 0);
    const auto* stone = Zodiac::FindStone(piece);
    if (!stone) return;
    constexpr int Added = 3;
    place.ZodiacIcon->SetIcon(*stone);
    Game().OutPoolEffect_UI_ItemIcon_Set(Added, &place.ZodiacIcon->Object(), Vector3::Zero, Vector3::Zero,
                                         Vector3::One * 1.1f, true);
    Game().SoundEffect("Sound_Twelve_Equip", false, true);
    ShowPart(Obj_SynthesisEffect, false);
    ShowPart(Obj_SynthesisEffect, true);
}
void ZodiacSynthesisCon::ButtonActive(bool ison) {
    SynthesisPages::ButtonActive(ison);
    if (Image_Synthesis)
        Image_Synthesis->SetSprite(
            UIManager::instance->GetSprite(ison ? "UI_Btn2" : "UI_Btn1", AtlasType::BundleUIAtlas));
}
void ZodiacSynthesisCon::CostShown(int64_t total) {
    UIManager::SetTextColor(Game().money < total ? enum_TextColor::Red : enum_TextColor::White, Text_Cost);
}
void ZodiacSynthesisCon::MaterialsChanged() {
    std::array<int, Zodiac::BestGrade + 1> counts{};
    for (int piece : List_SynthesisMaterials)
        if (const int grade = GradeOf(piece); grade > 0 && grade <= Zodiac::BestGrade)
            ++counts[static_cast<size_t>(grade)];
    int64_t cost = 0;
    for (int grade = 1; grade <= Zodiac::BestGrade; ++grade) {
        const int sets = counts[static_cast<size_t>(grade)] / PageData::Seats;
        if (sets > 0) cost += int64_t{sets} * TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacStonePiece(grade);
        if (_List_MaterialCountText.Has(grade - 1))
            _List_MaterialCountText[grade - 1]->SetText(
                GameMain::GetTranslationFile("SYSTE.BASIC.GRADE." + ToText(grade + 2)) + "\n" + ToText(sets));
    }
    WriteText(Text_StoneCost, ToText(cost));
}

// --- Joining

void ZodiacSynthesisCon::ClickSynthesis() {
    InitSynthesisPage = LeftSynthesisPage();
    Synthesis();
}
void ZodiacSynthesisCon::Synthesis() {
    SendNext();
}
void ZodiacSynthesisCon::Send(const List<int>& pieces) {
    List<int> all = pieces;
    while (all.Count() < AtOnce) all.Add(0); // the request takes all its places
    Game().networkMain->SynthesisZodiac(all);
}
void ZodiacSynthesisCon::SynthesisNetworkResult(std::span<const int> made) {
    constexpr int BestAtOnce = 3; // better ones can be drawn again first
    List<int> news;
    for (int piece : made) {
        const int grade = piece == 0 ? -1 : GradeOf(piece);
        if (grade < 0 || grade > BestAtOnce) continue;
        if (HeldOf(piece) == 0) news.Add(piece);
        SetHeld(piece, HeldOf(piece) + 1);
    }
    if (const auto badges = UIManager::instance->BadgeManager()) badges->ZodiacStone_Update(news, true);
}
void ZodiacSynthesisCon::PageReset_AfterSynthesis() {
    if (!Pages.Empty()) {
        iCurPageCnt = Pages.Count() - 1;
        bCombine = false;
    }
    PriceAndCntUpdate();
    PageUpDownCheck();
    ShowPage();
}

// --- By itself

void ZodiacSynthesisCon::ClickAuto() {
    if (fRefreshTime >= Clock::RealTime())
        return SimpleAlarmManager::Toast(
            GameMain::GetAutoTranslate("SuhoSynthesisCon.AutoAddPageData.344.60", "자동합성 쿨타임 중입니다."));
    fRefreshTime = Clock::RealTime() + fCoolTime;
    Start(SetCool());
    if (const auto window = Window()) currentSubTab = window->currentSubTab;
    const bool isOneGrade = currentSubTab >= 1 && currentSubTab <= Zodiac::BestGrade;
    FillPages(TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Keys(),
              isOneGrade ? Zodiac::BestGrade + 1 - currentSubTab : 0);
}
Routine ZodiacSynthesisCon::SetCool() {
    ShowPart(_AutoEquipBtnCool, true);
    while (Clock::RealTime() < fRefreshTime) {
        _AutoEquipBtnCool->SetFillAmount((fRefreshTime - Clock::RealTime()) / fCoolTime);
        co_await NextFrame();
    }
    ShowPart(_AutoEquipBtnCool, false);
}

void ZodiacSynthesisCon::ClickSynthesisRate() {
    UIManager::instance->ConfirmWin_SynthesisProb(enum_UICon::UICon_ZodiacStone);
}
void ZodiacSynthesisCon::ClickSkipBtn() {
    ShowPart(Obj_SkipCheckMark, !IsShown(Obj_SkipCheckMark));
}
