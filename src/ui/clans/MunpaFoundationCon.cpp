/*
 * Lets the player found a clan: its name, notice, mark and way of joining are chosen on this page,
 * and the price is paid in coins. Opening the page resets the name and the way of joining and
 * shows the terms and the ready marks. The choices then wait in iJoin, iMunpaMark and the two
 * input fields. ClickFoundation checks them and asks about the cost, and only a Yes in
 * MunpaFoundation_ConfirmRecive sends them to the server.
 */
#include "ui/clans/MunpaFoundationCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/ClanMark.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/NewNames.h"
#include "protocol/Structures.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MunpaFoundationCon, UICon,
          FIELDS(InputField_Name, InputField_Notice, Text_NeedLevel, Text_FoundationCoin, Button_Foundation,
                 list_ListItem_Munpa_Mark, Image_SelectedMark, Image_SelectedMarkBg, JoinSetting_Image,
                 JoinSetting_Text),
          ACTIONS(ClickJoinSetting, ClickFoundation))

static bool HasLevel() {
    // The least level itself is enough.
    return OwnCharacter()->level >= CP_Munpa_Make::LeastLevel;
}
static std::string WhyTooEarly() {
    return TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(ENUM_ALL_ERROR_MUNPA_MAKE_LEVEL) + " " +
           NeededLevelLine(CP_Munpa_Make::LeastLevel);
}

void MunpaFoundationCon::Open() {
    UICon::Open();
    SetMark();
}
void MunpaFoundationCon::ShowTerms() {
    Text_NeedLevel->SetText(NeededLevelLine(CP_Munpa_Make::LeastLevel));
    TextColours::PaintNeed(Text_NeedLevel, HasLevel());
    // Only a lack of coins makes the button dead. A level that is too low merely colours its line
    // here, and ClickFoundation explains it when the button is pressed.
    const bool canPay = PriceLook::ShowPrice(Text_FoundationCoin, CP_Munpa_Make::Price, enum_CostType::Coin);
    SetUsable(Button_Foundation, canPay);
    SetWhyDead(Button_Foundation, ShortageText(enum_CostType::Coin, CP_Munpa_Make::Price));
}
void MunpaFoundationCon::SetMark() {
    ShowTerms();
    InputField_Name->SetText("");
    // The value must be set before the tabs are painted, since ShowJoinSetting marks the one that
    // iJoin names.
    iJoin = 0;
    ShowJoinSetting();
    ShowReadyMarks(list_ListItem_Munpa_Mark, [this](const ListItem_Munpa_Mark& row) { MarkSelect(row); });
}

// --- How to join

void MunpaFoundationCon::ClickJoinSetting(int iJoinSetting) {
    iJoin = iJoinSetting;
    Play_Sound("Sound_UI_Check");
    ShowJoinSetting();
}
void MunpaFoundationCon::ShowJoinSetting() {
    // iJoin serves as the place of the marked tab and is also the value sent to the server, so the
    // order of the texts and images must match the values.
    PaintTabs(JoinSetting_Text, JoinSetting_Image, iJoin);
}

// --- The mark

void MunpaFoundationCon::MarkSelect(const ListItem_Munpa_Mark& row) {
    UIManager::instance->Select_ListItem(&row.Object());
    // Only the number of the ready mark is kept. ReadyMark turns it into the mark both for the
    // picture here and for the order to the server, so the two agree.
    iMunpaMark = row.MarkIDX;
    ClanMark::DrawPreset(ReadyMark(iMunpaMark), Image_SelectedMark, Image_SelectedMarkBg);
}

// --- Founding

bool MunpaFoundationCon::RefusesShortName(const std::string& name) {
    // True means that the name was refused and the player has been told. Other faults of the name
    // give false and no toast here.
    if (WhyNotName(NameKind::Clan, name) != NameFault::TooShort) return false;
    ToastWords("UI.Bangpa.ERROR.MSG6");
    return true;
}
void MunpaFoundationCon::ClickFoundation() {
    const std::string& name = InputField_Name->GetText();
    if (RefusesShortName(name)) return;
    // The checks stop at the first one that fails, so the player sees one message at a time: a
    // short name, then forbidden words in the name, then in the notice, then the level.
    if (ToastIfForbidden(name, true) || ToastIfForbidden(InputField_Notice->GetText())) return;
    if (!HasLevel()) return GameScreen::Toast(WhyTooEarly());
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("UI.Bangpa.Establish.Cost"), .Cost = CP_Munpa_Make::Price, .Currency = enum_CostType::Coin},
        {this, &MunpaFoundationCon::MunpaFoundation_ConfirmRecive}, Words("UI.Bangpa.Creat"));
}
void MunpaFoundationCon::MunpaFoundation_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    // The name, notice, mark and way of joining are read from the page only now, so they must
    // still be there when the answer comes. The camp is that of the player's character at this
    // moment.
    const auto camp = static_cast<uint32_t>(OwnCharacter()->partisan_2914K);
    Game().networkMain->MunpaFoundation(InputField_Name->GetText(), InputField_Notice->GetText(), ReadyMark(iMunpaMark),
                                        iJoin, camp);
}
