/*
 * Runs the character window: profile, life, level, and the base stats on which free points are
 * spent. _OriginStats holds the applied stats and _AddStats the points assigned in this window
 * only. The buttons of the rows change _AddStats through Assign, and ResetStat repaints whatever
 * depends on it. Applying asks first and then sends the new totals; the refresh for stat points
 * finally clears the assignment and reads the stats anew.
 */
#include "ui/character/UICon_Charinfo.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PkGrades.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/character/CharInfo_Ability.h"
#include "ui/character/ListItem_Stat.h"
#include "ui/character/UICon_StatInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/MenuDot.h"
#include "ui/items/UICon_EquipMent.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/social/PlayerLists.h"
#include "world/LifeBars.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <numeric>

COMPONENT(UICon_Charinfo, UICon,
          FIELDS(Text_Hp, Text_Mp, Text_BonusStat, Image_Hp, Image_Shield, Image_Mp, _Image_StatCancel, Image_StatApply,
                 Character_Info, Image_Char, Img_MainTabSelected, Text_DetailStatTab, Texts_Profile, Text_PkGrade,
                 Image_PkGrade, Ability_Level, _StatList, StatCon, _Rect_EquipMent),
          ACTIONS(Set_StatCon, ClickResetButton, ClickApplyButton, ClickPreSet))
OPTIONAL(UICon_Charinfo, ClickPreSet) // for layouts with buttons for the equipment sets

using Kind = enum_UICon;

// The dot looks at the points the player really has, so it stays lit while they are only assigned
// and not applied.
static const MenuDot pointsDot{
    {.Places = {&BadgeManager_New::_obj_Badge_CharInfo, &BadgeManager_New::_obj_Badge_Menu_CharInfo},
     .Window = Kind::UICon_Charinfo,
     .IsLit = [] { return Game()._PlayData->_Stat.BonusStatPoint() > 0; },
     .Also = {Refresh::Stats}}};

// Ties a kind of news to this window, so that the list below needs only the reaction.
static bool Follows(Refresh what, void (*refresh)(UICon_Charinfo& window)) {
    return WindowKinds::RefreshesWith<UICon_Charinfo>(what, Kind::UICon_Charinfo, refresh);
}
static const bool refreshes[] = {
    Follows(Refresh::Items, [](UICon_Charinfo& window) { window.UpdateInfo(); }),
    Follows(Refresh::Stats, [](UICon_Charinfo& window) { window.UpdateInfo(); }),
    Follows(Refresh::StatPoints,
            [](UICon_Charinfo& window) {
                // This must come before UpdateInfo. If 3 assigned points have turned 10 into 13,
                // keeping them would show the 3 on top of the 13. The refresh for Stats leaves
                // them alone, so a mere change of values doesn't discard the player's choice.
                window.ForgetAssigned();
                window.UpdateInfo();
            }),
    Follows(Refresh::Exp, [](UICon_Charinfo& window) { window.SetLevel(); }),
    Follows(Refresh::Life, [](UICon_Charinfo& window) { window.SetCharInfoHp_Mp(); }),
};

static Stat& OwnStats() {
    return Game()._PlayData->_Stat;
}

// --- Opening and closing

void UICon_Charinfo::Open() {
    // The same call opens and closes the window, so a button can simply call Open.
    if (Object().ActiveSelf()) return Close();
    UICon::Open();
    ForgetAssigned();
    // This reads the current stats into _OriginStats, which Set_StatCon then hands to the panel of
    // details.
    Click_InfoType();
    Set_StatCon(0);
    if (!_Rect_EquipMent) return;
    const Ref<RectTransform> place = _Rect_EquipMent;
    // The window of equipment is placed inside this one once it is open. Both are checked again in
    // the callback, as either may be gone by then.
    UIManager::instance->UIOpen(Kind::UICon_EquipMent, [place](enum_UICon kind) {
        const auto worn = UIManager::instance->Find<UICon_EquipMent>(kind);
        if (worn && place) worn->SetRect(place);
    });
}
void UICon_Charinfo::Close() {
    UICon::Close();
    // The windows opened alongside this one would otherwise stay behind without it.
    if (UIManager::instance->IsUIConActive(Kind::UICon_EquipMent))
        UIManager::instance->dic_UICon[Kind::UICon_EquipMent]->Close();
    if (UIManager::instance->IsUIConActive(Kind::UICon_Item_Detail))
        UIManager::instance->dic_UICon[Kind::UICon_Item_Detail]->Close();
}
void UICon_Charinfo::CloseStatCon() {
    // Close also shuts the windows of equipment and item details, so it must not run while this
    // window is closed.
    if (IsShown(StatCon) && Object().ActiveSelf()) Close();
}

// --- Stats and points

void UICon_Charinfo::SetPlayerStat() {
    for (int i = 0; i < Stats; ++i) _OriginStats[i] = OwnStats().PlayerStat(CHARACTER_STAT{i});
}
void UICon_Charinfo::ForgetAssigned() {
    _AddStats = {};
}
int UICon_Charinfo::_UseStat() const {
    return std::accumulate(_AddStats.begin(), _AddStats.end(), 0);
}
// Has to follow each change of _OriginStats or _AddStats. With 5 points, 3 of them on strength, 2
// are free: each row can add, but only strength can take back. The rows of _StatList must stand in
// the order of CHARACTER_STAT.
void UICon_Charinfo::ResetStat() {
    const int free = FreePoints(), assigned = _UseStat();
    for (int i = 0; i < _StatList.Count(); ++i) {
        _StatList[i]->SetStat(CHARACTER_STAT{i}, _OriginStats[i], _AddStats[i]);
        _StatList[i]->SetButtonActive(_AddStats[i] > 0, free > 0);
    }
    if (IsShown(StatCon)) StatCon->UpdateStat(_OriginStats, _AddStats);
    WriteText(Text_BonusStat, UnspentPointsText(free));
    SetUsable(_Image_StatCancel, assigned != 0);
    SetUsable(Image_StatApply, assigned != 0);
}

// The checks here and in StatMinus keep each assignment at 0 or more and the sum within the
// player's points; Assign itself checks nothing.
void UICon_Charinfo::StatPlus(CHARACTER_STAT stat) {
    if (FreePoints() > 0) Assign(stat, 1);
}
void UICon_Charinfo::StatMinus(CHARACTER_STAT stat) {
    if (_AddStats[ToInt(stat)] > 0) Assign(stat, -1);
}
int UICon_Charinfo::FreePoints() const {
    // If the player's points drop below the assigned ones, such as 2 against 3, the result is 0
    // and not -1.
    return std::max(0, OwnStats().BonusStatPoint() - _UseStat());
}
void UICon_Charinfo::Assign(CHARACTER_STAT stat, int points) {
    if (points == 0) return;
    _AddStats[ToInt(stat)] += points;
    ResetStat();
}
void UICon_Charinfo::StatMax(CHARACTER_STAT stat) {
    // Without free points this is 0, and Assign returns at once.
    Assign(stat, FreePoints());
}
void UICon_Charinfo::ClickResetButton() {
    if (_UseStat() == 0) return;
    ForgetAssigned();
    ResetStat();
}
void UICon_Charinfo::ClickApplyButton() {
    if (_UseStat() < 1) return;
    std::string question = GameMain::GetAutoTranslate("UICon_Charinfo.ClickApplyButton.236.98") + "\n";
    // Only raised stats are listed, each with its value before and after, such as 10 and 13.
    for (int i = 0; i < Stats; ++i)
        if (const int more = _AddStats[i]; more > 0)
            question += "\n" + TextManage::GetStatName(CHARACTER_STAT{i}) + " " +
                        BeforeAndAfter(StatNumber(_OriginStats[i]), StatNumber(_OriginStats[i] + more));
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &UICon_Charinfo::StatDecision_ConfirmRecive},
                                          question);
}
void UICon_Charinfo::StatDecision_ConfirmRecive(bool bConfirm) {
    Log::Info("StatDecision_ConfirmRecive : {}", bConfirm);
    // After a no the points stay assigned, so the player can go on changing them.
    if (!bConfirm) return;
    const auto sum = [this](CHARACTER_STAT stat) { return _OriginStats[ToInt(stat)] + _AddStats[ToInt(stat)]; };
    // The server gets the new total of each stat, not the increase, and the number of points used.
    // _AddStats isn't cleared here but by the refresh for stat points.
    Game().networkMain->SendCharStatUp(sum, _UseStat());
}

// --- What is shown

void UICon_Charinfo::UpdateInfo() {
    StatUpdate();
    Set_Profile();
    SetCharInfoHp_Mp();
    SetLevel();
    ShowFigure(Dic_CharSpine, OwnFigureName());
}
void UICon_Charinfo::StatUpdate() {
    SetPlayerStat();
    ResetStat();
}

void UICon_Charinfo::Set_Profile() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    const PlayData& play = *Game()._PlayData;
    // The order is that of the labels in the layout. EnumName makes the name of the job part of
    // its text key.
    const std::string lines[] = {
        PlayerText(own->userName),
        Words("UI.CHARINFO.JOB." + std::string(EnumName(own->_Job))),
        ScoreText(play.killCnt),
        CombatPowerText(play.CombatPower()),
        fmt::format("{} ({})", ScoreText(play.tendency), PkGrades::InColour(own->tendecy)),
        ScoreText(play.exConvictCnt),
    };
    // With too few labels nothing of the profile is written, not even the grade below.
    if (Texts_Profile.Count() < static_cast<int>(std::size(lines))) return;
    for (int i = 0; const std::string& line : lines) Texts_Profile[i++]->SetText(line);
    const std::string brings = PkGrades::Effect(own->tendecy);
    ShowPart(Text_PkGrade, !brings.empty());
    Text_PkGrade->SetText(brings);
    PlayerLists::ShowStanding(Image_PkGrade, own->tendecy);
}

void UICon_Charinfo::SetLevel() {
    Ability_Level->SetOwn();
}
void UICon_Charinfo::SetCharInfoHp_Mp() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    const int64_t life = OwnStats().MaxHp(), energy = OwnStats().MaxMp();
    WriteText(Text_Hp, LifeText(own->currentHP, life));
    WriteText(Text_Mp, LifeText(own->currentMP, energy));
    // The bar of the shield lies behind that of the life and begins where the life ends, but it can't be longer than
    // the whole bar.
    const float left = PartLeft(own->currentHP, life), shield = PartLeft(own->currentShield, life);
    // Life 0.6 and shield 0.3 fill the shield's bar to 0.9. Without an image for the shield it is
    // left out, so that it can't squeeze the life bar.
    const float whole = Image_Shield ? left + shield : left;
    ShowPart(Image_Shield, shield > 0);
    if (Image_Shield) Image_Shield->SetFillAmount(std::min(whole, 1.0f));
    // If both exceed the bar, the life is measured against their sum: 0.6 and 0.6 give 0.6 of 1.2.
    // Up to 1 the scale stays 1, so missing life remains visible.
    FillLifeBar(Image_Hp, left, std::max(whole, 1.0f));
    FillEnergyBar(Image_Mp, PartLeft(own->currentMP, energy));
}

void UICon_Charinfo::Click_InfoType() {
    // The figure may be ready only after this call, so the callback checks that the window still
    // exists.
    Ref<UICon_Charinfo> self = this;
    ShowOwnFigure(Dic_CharSpine, Image_Char, [self](const std::string& name, const Ref<SceneObject>& figure) {
        if (self) KeepFigure(self->Dic_CharSpine, name, figure);
    });
    ShowPart(Character_Info, true);
    // StatCon must be shown before UpdateInfo, because ResetStat skips a hidden panel.
    ShowPart(StatCon, true);
    UpdateInfo();
}

// Only sends the request; nothing in the window changes here.
void UICon_Charinfo::ClickPreSet(int iset) {
    Game().networkMain->SendEquipSetChange(iset);
}

void UICon_Charinfo::Set_StatCon(int Index) {
    PaintTabs(Text_DetailStatTab, Img_MainTabSelected, Index);
    // The assigned points belong to the window, so they survive a change of tab.
    StatCon->Open(Index, _OriginStats, _AddStats);
}
